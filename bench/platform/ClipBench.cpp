/*
 * Times ClipTime::AdvanceAll for twelve units whose clips move their parts, and for a thousand
 * clip players that were given no clip.
 */
#include "Samples.h"
#include "platform/scene/Scene.h"

#include <benchmark/benchmark.h>

namespace {

void ClipsOfTwelveUnits(benchmark::State& state) {
    List<Ref<Object>> units = MakeTwelveUnits(state.range(0));
    for (auto _ : state) {
        Clock::Step(1 / 60.0f);
        ClipTime::AdvanceAll();
        // As drawing does: the next move has to tell every part again.
        for (Ref<Object>& unit : units) {
            for (Object* row : unit->Children()) benchmark::DoNotOptimize(row->WorldMatrix());
        }
    }
    Scene::End();
}
// With 0 the units play the idle clip alone; with 1 they also play the attack, which
// MakeTwelveUnits puts in layer 1.
BENCHMARK(ClipsOfTwelveUnits)->ArgName("strikes")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

void IdleClipPlayers(benchmark::State& state) {
    List<Ref<Object>> units;
    for (int i = 0; i < 1000; ++i) units.emplace_back(Object::Make("unit"))->Add<ClipPlayer>();
    for (auto _ : state) ClipTime::AdvanceAll();
    Scene::End();
}
BENCHMARK(IdleClipPlayers)->Unit(benchmark::kMicrosecond);

}
