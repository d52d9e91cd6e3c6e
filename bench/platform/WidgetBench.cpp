/*
 * Times what widgets cost at each stage: copying and showing a window, setting and measuring text,
 * arranging panels after various changes, and drawing in memory. The numbers in the names count
 * frames and labels together, so a window of 600 has 300 slots. Setup stays outside the timed
 * loops, and Scene::End clears the scene after them.
 */
#include "Samples.h"
#include "platform/app/Frame.h"
#include "platform/scene/Scene.h"
#include "platform/ui/PanelDrawing.h"

#include <benchmark/benchmark.h>

namespace {

constexpr float FrameLength = 1.0f / 60;

// The second time with all that its first drawing needs, apart from the drawing itself.
void CopyAndShowWindowOf300(benchmark::State& state) {
    Ref<Camera> camera = LookAtWindows();
    Ref<Object> original = MakeWindow(300);
    // Arranging the original first keeps work that is needed just once, such as preparing the
    // font's letters, out of the timed copies.
    PanelDrawing::Arrange();
    original->SetActive(false);
    for (auto _ : state) {
        Ref<Object> copy = Copy(original);
        copy->SetActive(true);
        if (state.range(0)) PanelDrawing::Arrange();
        // Destroying the copy and advancing a frame are not timed, but they keep copies from
        // piling up from one iteration to the next.
        state.PauseTiming();
        Destroy(copy);
        Frame::AdvanceUnseen(FrameLength);
        state.ResumeTiming();
    }
    Scene::End();
}
BENCHMARK(CopyAndShowWindowOf300)->ArgName("arranged")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

void SetEqualText(benchmark::State& state) {
    Ref<Label> label = Object::Make("label")->Add<Label>();
    // The label already has this text when timing starts, so even the first timed call sets an
    // equal one.
    label->SetText("The same text as before");
    for (auto _ : state) label->SetText("The same text as before");
    Scene::End();
}
BENCHMARK(SetEqualText);

void MeasureTwentyChangedLabels(benchmark::State& state) {
    Ref<Object> window = MakeWindow(600);
    List<Ref<Label>> labels = window->GetAllBelow<Label>();
    int count = 0;
    for (auto _ : state) {
        for (int i = 0; i < 20; ++i) {
            labels[i]->SetText(fmt::format("{} / 99", ++count));
            // Asking for the width brings the measuring into the timed part, even if SetText puts
            // it off.
            benchmark::DoNotOptimize(labels[i]->Width());
        }
    }
    Scene::End();
}
BENCHMARK(MeasureTwentyChangedLabels)->Unit(benchmark::kMicrosecond);

void ArrangeIdle600(benchmark::State& state) {
    Ref<Camera> camera = LookAtWindows();
    Ref<Object> window = MakeWindow(600);
    // The first arrangement builds everything; the loop then times one in which nothing has
    // changed.
    PanelDrawing::Arrange();
    for (auto _ : state) PanelDrawing::Arrange();
    Scene::End();
}
BENCHMARK(ArrangeIdle600)->Unit(benchmark::kMicrosecond);

void Arrange600WithTwentyChanged(benchmark::State& state) {
    Ref<Camera> camera = LookAtWindows();
    Ref<Object> window = MakeWindow(600);
    List<Ref<Label>> labels = window->GetAllBelow<Label>();
    int count = 0;
    for (auto _ : state) {
        for (int i = 0; i < 20; ++i) labels[i]->SetText(fmt::format("{} / 99", ++count));
        PanelDrawing::Arrange();
    }
    Scene::End();
}
BENCHMARK(Arrange600WithTwentyChanged)->Unit(benchmark::kMicrosecond);

void Arrange600Moved(benchmark::State& state) {
    Ref<Camera> camera = LookAtWindows();
    Ref<Object> window = MakeWindow(600);
    float x = 0;
    for (auto _ : state) {
        // Only the window's own position changes; its slots keep theirs relative to it.
        window->SetX(x += 0.25f);
        PanelDrawing::Arrange();
    }
    Scene::End();
}
BENCHMARK(Arrange600Moved)->Unit(benchmark::kMicrosecond);

void Arrange600WithOneShown(benchmark::State& state) {
    Ref<Camera> camera = LookAtWindows();
    Ref<Object> window = MakeWindow(600);
    Ref<Object> slot = window->Child(0);
    for (auto _ : state) {
        // Iterations hide and show the slot by turns, so the result is an average of both.
        slot->SetActive(!slot->IsActive());
        PanelDrawing::Arrange();
    }
    Scene::End();
}
BENCHMARK(Arrange600WithOneShown)->Unit(benchmark::kMicrosecond);

void Draw600InMemory(benchmark::State& state) {
    Ref<Camera> camera = LookAtWindows();
    Ref<Object> window = MakeWindow(600);
    Screen::ShowInMemory();
    for (auto _ : state) Frame::Advance(FrameLength);
    state.counters["draw calls"] = Screen::DrawCalls();
    Scene::End();
}
BENCHMARK(Draw600InMemory)->Unit(benchmark::kMicrosecond);

}
