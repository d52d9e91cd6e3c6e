/*
 * Carries out the world map's commands, most of them by handing the call to WorldMap or
 * CpUI_WorldMap. Some check first: opening the map depends on what is going on, and the ships look
 * at which stages are cleared.
 */
#include "ui/commands/Commands.h"
#include "battle/BattleMsg.h"
#include "battle/Stage.h"
#include "core/resources/SoundMgr.h"
#include "data/KW.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "scenes/SceneMgr.h"
#include "ui/MsgBox.h"
#include "world/CpUI_WorldMap.h"
#include "world/WorldMap.h"

// The buttons of the world map, and the ways to it.

void Cmd_ToArea(const std::string& strArea, int nSubState) {
    // A code that the player has no area for leaves the current area as it was; the scene changes
    // all the same.
    if (User::GetArea(strArea)) WorldMap::m_strCurAreaCode = strArea;
    SoundMgr::PlayBGM(SoundMgr::BGM_LOBBY);
    SceneMgr::ChangeScene(eScene::Lobby, eUI::World, false, nSubState);
}

void Cmd_OpenArea(int nSubState) {
    if (BattleMsg::IsPlay() || Stage::m_bExplore || !User::CurArea) return;
    UIMgr::Show(eUI::World, nSubState);
}

// The way back leads to the map, and the panel stays closed.
void Cmd_AM_CloseStageInfo() { UIMgr::Show(eUI::World, CpUI_WorldMap::eUISubState::Area, false); }
void Cmd_AM_NextArea() { WorldMap::NextArea(); }
void Cmd_AM_PrevArea() { WorldMap::PrevArea(); }
void Cmd_AM_ToggleDifficultLv() { CpUI_WorldMap::Show_StageToggle(); }
void Cmd_AM_SelectDifficultLv(int nValue) { CpUI_WorldMap::SelectDifficultLv(nValue); }

// The ships

void Cmd_AM_MoveWorld(const std::string& strArea, int) {
    // Both must hold, or the player gets a notice and stays where he is.
    bool bSails =
        Tutorial::CheckTutorial(eTutorial_3::Tutorial_Glacemoor1) && Stage::CheckStageClear("StagL6009");
    if (!bSails) return MsgBox::Notice(KW::Get("STR_World_Basin00"));
    WorldMap::MoveWorld(strArea);
}
void Cmd_AM_ToValcrest() {
    // Clearing StagL7000 moves the destination from AreaL0005 to AreaL0006.
    WorldMap::MoveWorld(Stage::CheckStageClear("StagL7000") ? "AreaL0006" : "AreaL0005");
}

void Cmd_AM_Gift_Win(int nValue) { WorldMap::Open_Gift_Win(nValue != 0); }
void Cmd_AM_Get_Gift() { WorldMap::Get_Gift(); }
