/*
 * Times a frame of touch input: the finger goes down once before the loop, then each iteration
 * applies the given action, samples the input and sends the events.
 */
#include "Samples.h"
#include "platform/input/Input.h"
#include "platform/scene/Scene.h"
#include "platform/ui/Button.h"

#include <benchmark/benchmark.h>

namespace {

constexpr int Finger = 1;

// A window with 600 buttons, and what the finger does in every frame.
void TouchWindowOf600(benchmark::State& state, void (*touch)(int frame)) {
    Ref<Camera> camera = LookAtWindows();
    Ref<Object> window = MakeWindow(1200);
    for (Object* slot : window->Children()) {
        slot->Add<Collider>();
        slot->Add<Button>();
    }
    Input::FingerDown(Finger, {640, 380});
    int frame = 0;
    for (auto _ : state) {
        touch(++frame);
        Input::Sample();
        Touch::SendEvents();
    }
    Scene::End();
}

BENCHMARK_CAPTURE(TouchWindowOf600, rests, [](int) {})->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(TouchWindowOf600, moves, [](int frame) {
    // x runs through 640 to 649 and starts again, so the finger is in another place in every
    // frame.
    Input::FingerMove(Finger, {640 + frame % 10, 380});
})->Unit(benchmark::kMicrosecond);
// The first call lifts the finger; the later frames measure input with no finger down.
BENCHMARK_CAPTURE(TouchWindowOf600, isUp, [](int) {
    Input::FingerUp(Finger);
})->Unit(benchmark::kMicrosecond);

}
