#include "tour/Playing.h"

#include "platform/app/Frame.h"
#include "platform/input/Input.h"
#include "platform/render/Camera.h"
#include "platform/scene/Collider.h"
#include "platform/tasks/Clock.h"

namespace Playing {

void AdvanceFor(float seconds) {
    for (float end = Clock::RealTime() + seconds; Clock::RealTime() < end;) Frame::Advance(FrameLength);
}

bool AdvanceUntil(const std::function<bool()>& condition) {
    auto end = std::chrono::steady_clock::now() + std::chrono::seconds(20);
    while (!condition()) {
        if (std::chrono::steady_clock::now() > end) return false;
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        Frame::Advance(FrameLength);
    }
    return true;
}

Vec2 PlaceOf(const Ref<Object>& object) {
    Ref<Camera> frontmost;
    for (const Ref<Camera>& camera : Camera::InOrder()) {
        if (camera->Shows(object->Layer())) frontmost = camera;
    }
    return frontmost->ToScreen(object->Get<Collider>()->WorldBounds().centre);
}

void Drag(Vec2 place, Vec2 way, int frames) {
    constexpr int finger = 1;
    Input::FingerDown(finger, place);
    Frame::Advance(FrameLength);
    for (int i = 1; i <= frames; ++i) {
        Input::FingerMove(finger, place + way * (static_cast<float>(i) / static_cast<float>(frames)));
        Frame::Advance(FrameLength);
    }
    Input::FingerUp(finger);
    Frame::Advance(FrameLength);
}

void Tap(Vec2 place) { Drag(place, {0, 0}, 1); }

}
