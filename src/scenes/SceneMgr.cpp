#include "scenes/SceneMgr.h"

#include "battle/Stage.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/presentation/UnitResMgr.h"
#include "battle/units/UnitMgr.h"
#include "core/Game.h"
#include "core/resources/IconResMgr.h"
#include "core/resources/SoundMgr.h"
#include "lobby/CLobby.h"
#include "party/Party.h"
#include "platform/assets/Assets.h"
#include "platform/scene/Level.h"
#include "scenes/CpUI_Loading.h"

namespace {

constexpr std::string_view LOBBY = "Lobby";
constexpr std::string_view BATTLE = "Stage1000"; // for stages without a level of their own

eScene m_eScene = eScene::CNT;
bool m_bFrist = true; // the lobby hasn't been loaded yet
eUI enter_ui = eUI::Battle;
SubState m_nSubstate = 0;
Row<CStageData> m_LoadedLevelTbl; // the stage whose level is loaded
Task m_Change;                    // what is left to do of the last change

// None outside of stages, and for a stage without a level of its own.
Row<CStageData> StageWithLevel() {
    Row<CStageData> tbl = Stage::m_Stage ? Stage::m_Stage->tbl : nullptr;
    return tbl && !tbl->ResCode.empty() ? tbl : nullptr;
}

bool IsLoaded(eScene eType) {
    if (m_eScene != eType || Level::IsChanging()) return false;
    if (eType == eScene::Lobby) return true;
    Row<CStageData> tbl = StageWithLevel();
    return tbl && tbl == m_LoadedLevelTbl && tbl->ResCode == Level::Name();
}

void LeaveScene() {
    if (m_eScene == eScene::Battle) Stage::Leave();
    if (m_eScene != eScene::Lobby) return;
    UnitMgr::ClearAll();
    CLobby::Show(false);
}

// It is known before it runs, for what it does may lead on to another scene.
void GoOn(Task task) {
    m_Change = task;
    Game::m_Lasting->Start(task);
}

// One step a frame, so that the gauge moves.
Task StageLoad() {
    constexpr int LastStep = 17;
    for (int i = 0; i <= LastStep; ++i) {
        if (CpUI_Loading::m_This)
            CpUI_Loading::m_This->m_usGage->SetFillAmount(static_cast<float>(i) / LastStep);
        Guard("Stage::Enter_Step", [=] { Stage::Enter_Step(i); });
        co_await NextFrame();
    }
    CpUI_Loading::Show(false);
}

void EnterScene() {
    if (m_eScene == eScene::Lobby) SoundMgr::PlayBGM(SoundMgr::BGM_LOBBY);
    // Whatever fails here must not leave the player before the loading screen.
    Guard("UIMgr::Show", [] { UIMgr::Show(enter_ui, m_nSubstate); });
    if (m_eScene == eScene::Battle) {
        if (CpUI_Loading::m_This) {
            GoOn(StageLoad());
            return;
        }
        Guard("Stage::Enter", Stage::Enter);
    }
    CpUI_Loading::Show(false);
}

Task LoadingAndEnter(std::string strResCode) {
    co_await Level::Load(strResCode);
    EnterScene();
}

std::string_view BeginBattle() {
    CpUI_Loading::Show(true, CpUI_Loading::eLoadingType::Tutorial, true);
    Row<CStageData> tbl = StageWithLevel();
    if (!tbl) return BATTLE;
    m_LoadedLevelTbl = tbl;
    return tbl->ResCode;
}

std::string_view BeginLobby() {
    using enum CpUI_Loading::eLoadingType;
    Party::InitPartyFriend();
    CpUI_Loading::Show(true, std::exchange(m_bFrist, false) ? Tutorial : Char);
    return LOBBY;
}

void FreeWhatSceneUsed() {
    UIMgr::DestroyAllUIImmediately();
    SoundMgr::ClearAll();
    EffectMgr::ClearAll();
    IconResMgr::ClearAll();
    UnitResMgr::ClearAll();
    Assets::UnloadUnused();
}

}

eScene SceneMgr::CurScene() { return m_eScene; }

void SceneMgr::ChangeScene(eScene eType, eUI ui, bool bMustLoad, SubState nSubState) {
    if (eType != eScene::Lobby && eType != eScene::Battle) return;
    m_Change.Stop();
    bool bStays = !bMustLoad && IsLoaded(eType);
    LeaveScene();
    enter_ui = ui;
    m_nSubstate = nSubState;
    if (bStays) return EnterScene();

    m_eScene = eType;
    std::string strLevel(eType == eScene::Battle ? BeginBattle() : BeginLobby());
    FreeWhatSceneUsed();
    GoOn(LoadingAndEnter(strLevel));
}
