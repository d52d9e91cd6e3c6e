#include "platform/anim/Clips.h"
#include "platform/scene/Scene.h"

#include <benchmark/benchmark.h>

namespace {

constexpr int Units = 12;
constexpr int Tracks = 20;

std::unique_ptr<Clip> MakeClip(const std::string& name, int tracks) {
    std::string text = "<Clip length='1' loop='true'><Event time='0.5' call='Hit'/>";
    for (int i = 0; i < tracks; ++i)
        text +=
            fmt::format("<Part name='{}' {}/>", i,
                        i % 4 ? "turn='0: 0, 0.3: 40, 0.6: -20, 1: 0'" : "move='0: 0 0, 0.5: 4 8, 1: 0 0'");
    return Clip::Read({.name = name, .bytes = text + "</Clip>"});
}

// Twelve heroes, each of twenty parts that hang on one another in rows of four.
void ClipsOfTwelveUnits(benchmark::State& state) {
    bool strikes = state.range(0);
    static const auto idle = MakeClip("idle", Tracks), attack = MakeClip("attack", Tracks);
    List<Ref<Object>> units;
    for (int i = 0; i < Units; ++i) {
        Ref<Object> unit = units.emplace_back(Object::Make("unit"));
        Ref<Object> part;
        for (int j = 0; j < Tracks; ++j) part = Object::Make(std::to_string(j), j % 4 ? part : unit);
        Ref<ClipPlayer> player = unit->Add<ClipPlayer>();
        player->AddClip(idle.get());
        player->AddClip(attack.get());
        player->SetLayer("attack", 1);
        player->Play("idle");
        if (strikes) player->Play("attack");
    }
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
BENCHMARK(ClipsOfTwelveUnits)->ArgName("strikes")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

void IdleClipPlayers(benchmark::State& state) {
    List<Ref<Object>> units;
    for (int i = 0; i < 1000; ++i) units.emplace_back(Object::Make("unit"))->Add<ClipPlayer>();
    for (auto _ : state) ClipTime::AdvanceAll();
    Scene::End();
}
BENCHMARK(IdleClipPlayers)->Unit(benchmark::kMicrosecond);

}
