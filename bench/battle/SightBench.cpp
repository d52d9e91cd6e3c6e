/*
 * Measures fetching the unit resources, then a running battle with and without drawing.
 * StartBattle opens the content once per process, but on each call it goes through the lobby into
 * the battle scene and adds the parties. The two battle benchmarks then advance the rules before
 * each frame, since the frame alone doesn't call them here.
 */
#include "Display.h"
#include "Parties.h"
#include "battle/Stage.h"
#include "battle/presentation/UnitResMgr.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "content/OpenContent.h"
#include "platform/app/Folders.h"
#include "platform/app/Frame.h"
#include "platform/base/Random.h"
#include "platform/scene/Scene.h"
#include "player/User.h"
#include "practice/Enter.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"

// Six against six on a battlefield as the player sees them: what a frame takes before anything is drawn, and
// with drawing. A display is used when there is one, else a picture in memory.

namespace {

constexpr float FrameLength = 1.0f / 60;

void StartBattle() {
    // The exchange gives back the old value, so only the first call enters.
    static bool bEntered = false;
    if (!std::exchange(bEntered, true)) {
        OpenContent(Folders::BuiltIn().parent_path(), Tables::All);
        EnterAsSamplePlayer();
    }
    Random::Seed(1);
    // A later call begins in the battle of the one before. Without the way back to the lobby, the
    // loop below could find the battle scene already current and not wait for the new one.
    SceneMgr::ChangeScene(eScene::Lobby, eUI::World, false, 0);
    for (int i = 0; i < 60; ++i) Frame::AdvanceUnseen(FrameLength);
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = StageTbl::GetData("Stage6009");
    Stage::m_Stage->code = "Stage6009";
    SceneMgr::ChangeScene(eScene::Battle, eUI::Battle, false, 0);
    do Frame::AdvanceUnseen(FrameLength);
    while (SceneMgr::CurScene() != eScene::Battle || CpUI_Loading::IsShow());
    AddParties();
    // Set only when loading is over and the parties are there.
    Stage::m_eState = Stage::eState::Battle;
    Stage::m_eStep = eStep::Idle;
    Stage::m_bBattle = User::bAutoSkill = true;
}

// With the pictures that they are drawn with, for the first time.
void LoadAllBodies(benchmark::State& state) {
    OpenContent(Folders::BuiltIn().parent_path(), Tables::All);
    std::set<std::string_view> codes;
    // Tries each index from 0 to 39,999 and passes over those without a row. The set keeps a code
    // that several rows share only once.
    for (int i = 0; i < 40'000; ++i)
        if (Row<CUnitData> row = UnitTbl::GetData(static_cast<std::uint16_t>(i))) codes.insert(row->ResCode);
    for (auto _ : state)
        for (std::string_view code : codes) UnitResMgr::GetData(code);
    state.counters["bodies"] = static_cast<double>(codes.size());
}
// A second iteration would ask for the same codes again, no longer for the first time.
BENCHMARK(LoadAllBodies)->Iterations(1)->Unit(benchmark::kMillisecond);

void BattleBeforeDrawing(benchmark::State& state) {
    StartBattle();
    for (auto _ : state) {
        AdvanceRules();
        Frame::AdvanceUnseen(FrameLength);
    }
}
BENCHMARK(BattleBeforeDrawing)->Iterations(1800)->Unit(benchmark::kMicrosecond);

void BattleDrawn(benchmark::State& state) {
    StartBattle();
    SDL_Window* window = state.range(0) ? OpenDisplay(state) : nullptr;
    // OpenDisplay has already marked the run as skipped. With the argument 0 there is no window by
    // choice, and the picture goes to memory.
    if (state.range(0) && !window) return;
    if (!window) Screen::ShowInMemory();
    int nMostCalls = 0;
    for (auto _ : state) {
        AdvanceRules();
        Frame::Advance(FrameLength);
        nMostCalls = std::max(nMostCalls, Screen::DrawCalls());
    }
    state.counters["most draw calls"] = nMostCalls;
    // The screen lets go of the window before it is destroyed.
    Screen::ShowIn(nullptr);
    if (window) SDL_DestroyWindow(window);
}
BENCHMARK(BattleDrawn)->ArgName("display")->Arg(0)->Arg(1)->Iterations(300)->Unit(benchmark::kMillisecond);

}
