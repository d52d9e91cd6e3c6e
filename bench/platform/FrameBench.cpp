/*
 * Times a frame of a battle-sized scene without drawing it, and compares the memory in use before
 * and after a window is copied, shown and destroyed 100,000 times. Both build their scenes from
 * the samples and end them with Scene::End.
 */
#include "Samples.h"
#include "platform/app/Frame.h"
#include "platform/scene/Scene.h"

#include <benchmark/benchmark.h>

#include <fstream>

namespace {

constexpr float FrameLength = 1.0f / 60;

int CountBelow(Object& object) {
    int count = 1;
    for (Object* child : object.Children()) count += CountBelow(*child);
    return count;
}

// A battle with its window: 3,000 objects, 600 labels of which 20 change, and twelve heroes that fight.
void FrameWithoutDrawing(benchmark::State& state) {
    Ref<Camera> camera = LookAtWindows();
    Ref<Object> window = MakeWindow(1200);
    List<Ref<Label>> labels = window->GetAllBelow<Label>();
    MakeTwelveUnits(true);
    int count = 0;
    for (Object* root : Scene::Roots()) count += CountBelow(*root);
    // The window has 1,201 objects, the units 252 and the camera one; scenery makes up the rest.
    // The count then goes on as the labels' number, so their text differs in every frame.
    for (; count < 3000; ++count) Object::Make("scenery");
    for (auto _ : state) {
        for (int i = 0; i < 20; ++i) {
            labels[i]->SetText(fmt::format("{} / 99", ++count));
            benchmark::DoNotOptimize(labels[i]->Width());
        }
        Frame::AdvanceUnseen(FrameLength);
    }
    state.counters["labels"] = static_cast<double>(labels.size());
    Scene::End();
}
BENCHMARK(FrameWithoutDrawing)->Unit(benchmark::kMicrosecond);

double MegabytesInUse() {
    std::size_t all = 0, resident = 0;
    // The second figure is the resident size in pages. With pages of 4,096 bytes, 25,000 of them
    // are 102.4 MB.
    std::ifstream("/proc/self/statm") >> all >> resident;
    return static_cast<double>(resident) * 4096 / 1e6;
}

void OpenAndCloseWindow100000Times(benchmark::State& state) {
    Ref<Camera> camera = LookAtWindows();
    Ref<Object> original = MakeWindow(300);
    original->SetActive(false);
    auto openAndClose = [&] {
        Ref<Object> window = Copy(original);
        window->SetActive(true);
        Frame::Advance(FrameLength);
        Destroy(window);
    };
    // A thousand rounds come before the first measurement, so that what is allocated once and kept
    // does not look like growth.
    for (int i = 0; i < 1000; ++i) openAndClose();
    double before = MegabytesInUse();
    for (auto _ : state) {
        for (int i = 0; i < 100'000; ++i) openAndClose();
    }
    state.counters["MB before"] = before;
    state.counters["MB after"] = MegabytesInUse();
    Scene::End();
}
BENCHMARK(OpenAndCloseWindow100000Times)->Iterations(1)->Unit(benchmark::kSecond);

}
