#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_WorldMap.h"
#include "world/WorldMap.h"

PENDING void WorldMap::RecvAreaGift(const AREA_GIFT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void WorldMap::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void Cmd_OpenArea(int) { NotBuiltYet(); }
PENDING void Cmd_PT_OpenLabyrinth() { NotBuiltYet(); }
PENDING void Cmd_PT_OpenTrialTower() { NotBuiltYet(); }
PENDING void Cmd_PT_OpenEventDungeon() { NotBuiltYet(); }
PENDING void Cmd_AM_StartExplore() { NotBuiltYet(); }
PENDING void Cmd_AM_SelectFriend(int) { NotBuiltYet(); }
PENDING void Cmd_AM_OpenBattleArenaUI(int) { NotBuiltYet(); }
PENDING void Cmd_AM_CloseStageInfo() { NotBuiltYet(); }
PENDING void Cmd_AM_NextArea() { NotBuiltYet(); }
PENDING void Cmd_AM_PrevArea() { NotBuiltYet(); }
PENDING void Cmd_AM_ToStageInfo(int) { NotBuiltYet(); }
PENDING void Cmd_AM_ToggleDifficultLv() { NotBuiltYet(); }
PENDING void Cmd_AM_SelectDifficultLv(int) { NotBuiltYet(); }
PENDING void Cmd_AM_MoveWorld(const std::string&, int) { NotBuiltYet(); }
PENDING void Cmd_AM_ToValcrest() { NotBuiltYet(); }
PENDING void Cmd_AM_Gift_Win(int) { NotBuiltYet(); }
PENDING void Cmd_AM_Get_Gift() { NotBuiltYet(); }
PENDING void Cmd_PT_OpenPartyTutorial() { NotBuiltYet(); }
PENDING void Cmd_PT_OpenPartyForBattleReady(int, int) { NotBuiltYet(); }
PENDING void Cmd_PT_StartSellUnit() { NotBuiltYet(); }
PENDING void Cmd_PT_SellUnit() { NotBuiltYet(); }
PENDING void Cmd_PT_CancleSellUnit() { NotBuiltYet(); }
PENDING void Cmd_PT_EditParty() { NotBuiltYet(); }
PENDING void Cmd_PT_ApplyEditParty() { NotBuiltYet(); }
PENDING void Cmd_PT_CancleEditParty() { NotBuiltYet(); }
PENDING void Cmd_PT_StartExtractUnit() { NotBuiltYet(); }
PENDING void Cmd_PT_ApplyExtractUnit() { NotBuiltYet(); }
PENDING void Cmd_PT_CancleExtractUnit() { NotBuiltYet(); }
PENDING void Cmd_PT_BuyGP() { NotBuiltYet(); }
PENDING void Cmd_PT_ShowExtractReward() { NotBuiltYet(); }
PENDING void Cmd_PT_CloseReward() { NotBuiltYet(); }
PENDING void Cmd_ToParty(int) { NotBuiltYet(); }
PENDING void Cmd_NextParty() { NotBuiltYet(); }
PENDING void Cmd_PrevParty() { NotBuiltYet(); }
PENDING void Cmd_SelectParty(int) { NotBuiltYet(); }
PENDING void Cmd_ClickPartyMember(int) { NotBuiltYet(); }
PENDING void Cmd_PT_AutoParty() { NotBuiltYet(); }
PENDING void Cmd_PT_SimpleAutoParty() { NotBuiltYet(); }
PENDING void Cmd_PT_ClickUnitSlot(int) { NotBuiltYet(); }
PENDING void Cmd_PT_EnterBattle() { NotBuiltYet(); }
PENDING void Cmd_PT_EnterEndlessDungeon() { NotBuiltYet(); }
PENDING void Cmd_PT_SelectSlime() { NotBuiltYet(); }
PENDING void Cmd_PT_SelectTab(int) { NotBuiltYet(); }
PENDING void Cmd_CU_OpenCollection() { NotBuiltYet(); }
PENDING void Cmd_GU_OpenGuild() { NotBuiltYet(); }
PENDING void Cmd_AU_OpenAuction() { NotBuiltYet(); }

PENDING Ref<CpUI_WorldMap> CpUI_WorldMap::Show(bool, eUISubState, std::string_view) {
    NotBuiltYet();
    return {};
}
PENDING void CpUI_WorldMap::UpdateUI() {}
PENDING void CpUI_WorldMap::Show_StageToggle() { NotBuiltYet(); }
PENDING void CpUI_WorldMap::SelectDifficultLv(int) { NotBuiltYet(); }
PENDING void CpUI_WorldMap::Set_ClearGift_Win(bool) { NotBuiltYet(); }
PENDING Vec3 CpUI_WorldMap::GetStagePos(int, int) { return Vec3(0); }

PENDING void WorldMap::NextArea() { NotBuiltYet(); }
PENDING void WorldMap::PrevArea() { NotBuiltYet(); }
PENDING void WorldMap::MoveWorld(const std::string&) { NotBuiltYet(); }
PENDING int WorldMap::GetEnterAreaIdx() { return 0; }
PENDING int WorldMap::Get_CanMaxAreaIdx() { return 0; }
PENDING bool WorldMap::IsValcrest() { return true; }
PENDING int WorldMap::Load_UserAreaIdx() { return -1; }
PENDING int WorldMap::Load_LastPlayStage() { return -1; }
PENDING int WorldMap::Get_AreaIdxFromStage_Trans(std::string_view) { return -1; }
PENDING int WorldMap::get_StageIdxFromStage_Trans(std::string_view) { return -1; }
PENDING int WorldMap::Get_AreaIdxFromStage_Pure(std::string_view) { return -1; }
PENDING int WorldMap::Get_StageIdxFromStage_Pure(std::string_view) { return -1; }
PENDING std::string WorldMap::Get_StageIcon(int, int) { return {}; }
PENDING bool WorldMap::Get_CanStageEnter(std::string_view) { return false; }
PENDING std::string WorldMap::Get_LastStage_Code() { return {}; }
PENDING void WorldMap::Set_ClearGift_Data() {}
PENDING void WorldMap::Open_Gift_Win(bool) { NotBuiltYet(); }
PENDING void WorldMap::Get_Gift() { NotBuiltYet(); }
PENDING void WorldMap::Save_UserAreaIdx() {}
PENDING void WorldMap::Save_LastPlayStage(int) {}
PENDING void CpUI_WorldMap::UpdateUI_ToggleLvMenu() {}
PENDING void CpUI_WorldMap::UpdateUI_StageReward(int, int) {}
