/*
 * Plays 3600 frames of a fight per iteration and times only those frames. StartBattle writes the
 * shared battle state by hand once, without a scene change; each iteration then creates both
 * parties and clears them again while the clock is paused. The damage they deal is summed over all
 * iterations, so a run in which nobody fought is reported as skipped.
 */
#include "Parties.h"
#include "battle/stage/Flow.h"
#include "content/OpenContent.h"
#include "platform/app/Folders.h"
#include "platform/app/Frame.h"
#include "platform/base/Random.h"
#include "platform/scene/Scene.h"
#include "player/User.h"
#include "ui/UIMgr.h"

#include <benchmark/benchmark.h>

// A minute of battle without drawing.

namespace {

constexpr float FrameLength = 1.0f / 60;
constexpr int FramesOfAMinute = 3600;

void StartBattle() {
    // Static, because the stage still points to it after this function has returned.
    static CStageData arena{.StageType = eStageType::BattleArena};
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = &arena;
    Stage::m_eState = Stage::eState::Battle;
    Stage::m_eStep = eStep::Idle;
    UIMgr::Show(eUI::Battle); // in the lobby no action ends
    User::bAutoSkill = true;
}

void MinuteOfBattle(benchmark::State& state) {
    OpenContent(Folders::BuiltIn().parent_path(), Tables::All);
    StartBattle();
    float fDamage = 0;
    for (auto _ : state) {
        state.PauseTiming();
        Random::Seed(1);
        AddParties();
        state.ResumeTiming();
        for (int i = 0; i < FramesOfAMinute; ++i) {
            AdvanceRules();
            Frame::AdvanceUnseen(FrameLength);
        }
        state.PauseTiming();
        // Has to be read before ClearAll takes the units away.
        for (const Ref<CUnit>& unit : UnitMgr::Units()) fDamage += unit->m_aStatistic[eStatistic::TotalDmg];
        UnitMgr::ClearAll();
        state.ResumeTiming();
    }
    if (fDamage == 0) state.SkipWithError("nobody has struck");
    // Inverted, the rate becomes the time of one frame: an iteration of 360 ms shows as 0.1 ms.
    state.counters["frame"] = benchmark::Counter(
        FramesOfAMinute, benchmark::Counter::kIsIterationInvariantRate | benchmark::Counter::kInvert);
    Scene::End();
}
BENCHMARK(MinuteOfBattle)->Iterations(20)->Unit(benchmark::kMillisecond);

}
