#include "battle/ClientBattleSys.h"
#include "battle/stage/Flow.h"
#include "battle/units/UnitMgr.h"
#include "content/OpenContent.h"
#include "platform/app/Folders.h"
#include "platform/app/Frame.h"
#include "platform/base/Random.h"
#include "platform/scene/Scene.h"
#include "player/User.h"
#include "ui/UIMgr.h"

#include <benchmark/benchmark.h>

// A minute of battle between two full parties of the game's own heroes, each with a pet, without drawing.
// Whoever falls gets up again, so that all twelve fight until the end.

namespace {

constexpr float FrameLength = 1.0f / 60;
constexpr int FramesOfAMinute = 3600;

constexpr std::string_view allies[] = {"Keld00005", "Mordet005", "Sivra0005", "Dunho0005", "Isaura005"};
constexpr std::string_view enemies[] = {"Brannoc05", "Tavoch005", "Yaskel005", "Nimmet005", "Bexa000005"};

void Add(eUnitType side, ePartyPos place, std::string_view strCode) {
    UNIT_DATA data;
    data.wIdx = UnitTbl::GetData(strCode)->wIdx;
    for (auto& level : data.aSkillLevel) level = 30;
    auto info = Shared<CUnitInfo>::Make();
    info->UpdateData(data, false);
    info->SetLevel(60);
    UnitMgr::CreateUnit(info, side, place);
}

void AddParties() {
    for (int i = 0; i < std::ssize(allies); ++i) {
        Add(eUnitType::Ally, static_cast<ePartyPos>(i), allies[i]);
        Add(eUnitType::Enemy, static_cast<ePartyPos>(i), enemies[i]);
    }
    Add(eUnitType::Ally, ePartyPos::Pet, "PetOwl005");
    Add(eUnitType::Enemy, ePartyPos::Pet, "PetFox005");
}

void StartBattle() {
    static CStageData arena{.StageType = eStageType::BattleArena};
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = &arena;
    Stage::m_eState = Stage::eState::Battle;
    Stage::m_eStep = eStep::Idle;
    UIMgr::Show(eUI::Battle); // in the lobby no action ends
    User::bAutoSkill = true;
}

void AdvanceBattle() {
    ClientBattleSys::Update();
    UnitMgr::Update();
    Frame::AdvanceUnseen(FrameLength);
    for (const Ref<CUnit>& unit : UnitMgr::Units())
        if (!unit->CanBattle()) unit->ApplyDamage(eDmgType::Resurrect, unit->MaxHealth());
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
        for (int i = 0; i < FramesOfAMinute; ++i) AdvanceBattle();
        state.PauseTiming();
        for (const Ref<CUnit>& unit : UnitMgr::Units()) fDamage += unit->m_aStatistic[eStatistic::TotalDmg];
        UnitMgr::ClearAll();
        state.ResumeTiming();
    }
    if (fDamage == 0) state.SkipWithError("nobody has struck");
    state.counters["frame"] = benchmark::Counter(
        FramesOfAMinute, benchmark::Counter::kIsIterationInvariantRate | benchmark::Counter::kInvert);
    Scene::End();
}
BENCHMARK(MinuteOfBattle)->Iterations(20)->Unit(benchmark::kMillisecond);

}
