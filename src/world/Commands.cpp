#include "core/resources/SoundMgr.h"
#include "player/User.h"
#include "scenes/SceneMgr.h"
#include "ui/commands/Commands.h"
#include "world/WorldMap.h"

// The buttons of the world map, and the ways to it.

void Cmd_ToArea(const std::string& strArea, int nSubState) {
    if (User::GetArea(strArea)) WorldMap::m_strCurAreaCode = strArea;
    SoundMgr::PlayBGM(SoundMgr::BGM_LOBBY);
    SceneMgr::ChangeScene(eScene::Lobby, eUI::World, false, nSubState);
}
