#include "tour/Playing.h"

#include "platform/app/Frame.h"
#include "platform/input/Input.h"
#include "platform/render/Camera.h"
#include "platform/scene/Collider.h"
#include "platform/tasks/Clock.h"
#include "ui/Connecting.h"

#include <fstream>
#include <unistd.h>

using namespace std::chrono_literals;
using Wall = std::chrono::steady_clock;

// Whoever waits for bytes, a lock or another thread has nothing to do.
static bool DoOtherThreadsWork() {
    const std::string own = std::to_string(gettid());
    std::error_code error;
    for (std::filesystem::directory_iterator at("/proc/self/task", error), end; !error && at != end;
         at.increment(error)) {
        if (at->path().filename() == own) continue;
        std::string line; // "17 (its name) S …"
        std::getline(std::ifstream(at->path() / "stat"), line);
        std::size_t nameEnd = line.rfind(')');
        if (nameEnd != line.npos && line.compare(nameEnd, 3, ") S") != 0) return true;
    }
    return false;
}

namespace Playing {

void AdvanceFor(float seconds) {
    for (float end = Clock::RealTime() + seconds; Clock::RealTime() < end;) Frame::Advance(FrameLength);
}

bool AdvanceUntil(const std::function<bool()>& condition) {
    constexpr std::chrono::duration<float> frame(FrameLength);
    for (auto end = Wall::now() + 50s; !condition();) {
        auto began = Wall::now();
        if (began > end) return false;
        Frame::Advance(FrameLength);
        // The game doesn't wait for ever, and counts in its own time. So that runs ahead of the clock on the
        // wall only while nobody is at work for it: no thread, and no server, which may be another program.
        do std::this_thread::sleep_for(1ms);
        while (Wall::now() < began + frame && (CpUI_Connecting::IsShow() || DoOtherThreadsWork()));
    }
    return true;
}

void WaitForOthers() {
    // Bytes that are on their way wake their reader a moment later.
    for (int quiet = 0; quiet < 5; quiet = DoOtherThreadsWork() ? 0 : quiet + 1)
        std::this_thread::sleep_for(1ms);
}

Vec2 PlaceOf(const Ref<Object>& object) {
    Ref<Camera> frontmost;
    for (const Ref<Camera>& camera : Camera::InOrder()) {
        if (camera->Shows(object->Layer())) frontmost = camera;
    }
    Ref<Collider> collider = object->Get<Collider>();
    return frontmost->ToScreen(collider ? collider->WorldBounds().centre : object->WorldPosition());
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
