#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena_Preview.h"
#include "arena/CpUI_BattleArena_Rank.h"
#include "arena/CpUI_BattleArena_Record.h"
#include "arena/CpUI_BattleArena_UserInfo.h"
#include "crafting/CardMix.h"
#include "crafting/CpResetItemOption.h"
#include "crafting/CpUI_Exchange_Essence.h"
#include "crafting/CpUI_Reset_Item_Option.h"
#include "crafting/ItemMake.h"
#include "crafting/ItemUpgrade.h"
#include "game/ResourceTest.h"
#include "guild/CpUI_GuildBoard.h"
#include "guild/CpUI_Guild_War_Log.h"
#include "guild/CpUI_Guild_War_Preview.h"
#include "guild/CpUI_LobbyGuild.h"
#include "guild/Guild.h"
#include "heroes/CpUI_UnitUpgrade.h"
#include "heroes/MedalUpgrade.h"
#include "heroes/UnitEnchant.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitProfile.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "inventory/CpUI_Inven_SoulStone_Popup.h"
#include "inventory/CpUI_RecommendItem.h"
#include "inventory/InvenItem.h"
#include "inventory/InvenUnit.h"
#include "inventory/SoulScroll.h"
#include "lobby/Book.h"
#include "lobby/CpUI_LobbyPopupMenu.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "lobby/UserProfile.h"
#include "lobby/VipInfo.h"
#include "modes/BRMsg.h"
#include "modes/BattleRecord.h"
#include "modes/CpUI_Raid_Tutorial.h"
#include "modes/DefenseDungeon.h"
#include "modes/EndlessDungeon.h"
#include "modes/EventDungeonMgr.h"
#include "modes/Labyrinth.h"
#include "modes/RaidMsg.h"
#include "modes/RaidWating.h"
#include "modes/RealTimeRaid.h"
#include "modes/SelectRaid.h"
#include "modes/TrialTower.h"
#include "modes/WantedSys.h"
#include "party/Party.h"
#include "patch/CpUI_Patch.h"
#include "pending/NotBuiltYet.h"
#include "quests/CpUI_Attendance.h"
#include "quests/CpUI_Quest.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/CpUI_QuestReward.h"
#include "quests/Mission.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Reward.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "rewards/CpUI_Reward_Quest.h"
#include "social/CharBoard.h"
#include "social/Chatting.h"
#include "social/Friend.h"
#include "social/GiftMsgBox.h"
#include "social/GiftNote.h"
#include "store/CpUI_Package.h"
#include "store/CpUI_Store_Gacha.h"
#include "store/RefreshStore.h"
#include "store/Store.h"
#include "tooltips/TooltipExplore.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipSoulScroll.h"
#include "tooltips/TooltipUnit.h"
#include "ui/CSBox.h"
#include "world/AreaMap.h"
#include "world/BattleInfo.h"
#include "world/WorldMap.h"

// What the screens, the way back and the general commands call of features that aren't built yet. Whoever
// builds one takes it out of here.

void ResourceTest::CreateUnit() { NotBuiltYet(); }
void ResourceTest::UnitAni_Idle() { NotBuiltYet(); }
void ResourceTest::UnitAni_Run() { NotBuiltYet(); }
void ResourceTest::UnitAni_Attack() { NotBuiltYet(); }

bool CpUI_Reward_Quest::IsPlay() { return false; }
void CpUI_Reward_ExtractUnit::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
bool CpUI_Reward::IsPlay() { return false; }

void CpUI_QuestReward::Show(bool bShow, const CQuestData*) {
    if (bShow) NotBuiltYet();
}
void CpUI_Quest::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void CpUI_QuestMent::Close() {}
void CpUI_Attendance::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
void Mission::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void Quest::Show(bool bShow, eWinType, int, bool) {
    if (bShow) NotBuiltYet();
}
bool Tutorial::CheckTutorial(eTutorial_0) { return true; }
void Tutorial::StartTutorial(eTutorial_0) { NotBuiltYet(); }

void TooltipItem::Close(eTTSide) {}
bool TooltipItem::IsShow(eTTSide) { return false; }
void TooltipExplore::Show(bool bShow, const CItemData*) {
    if (bShow) NotBuiltYet();
}
void TooltipSoulScroll::Show(bool bShow, eState) {
    if (bShow) NotBuiltYet();
}
bool TooltipSoulScroll::IsShow() { return false; }
void TooltipUnit::Show(bool bShow, const Shared<CUnitInfo>&, eState) {
    if (bShow) NotBuiltYet();
}
bool TooltipUnit::IsShow() { return false; }
bool TooltipUnit::IsShowRecommend() { return false; }

void AreaMap::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void WorldMap::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void BattleInfo::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

void Party::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void Party::ProcEnterUI() {}
void Party::MakeTempParty() {}
bool Party::ProcLeaveUI(bool) { return true; }

static InvenItem::eUISubState tab{};
InvenItem::eUISubState InvenItem::UISubState() { return tab; }
void InvenItem::Show(bool bShow, eUISubState nUIState, int, bool) {
    if (bShow) tab = nUIState;
}
void InvenItem::SendUseSpPotion(const Shared<CItem>&) { NotBuiltYet(); }
void InvenItem::SendUseApPotion(const Shared<CItem>&) { NotBuiltYet(); }
void InvenUnit::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void SoulScroll::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
void CpUI_Inven_SoulStone_Popup::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
void CpUI_RecommendItem::Show(bool bShow, const Shared<CUnitInfo>&, int, bool) {
    if (bShow) NotBuiltYet();
}

void UnitUpgrade::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void UnitEvolution::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void UnitSuccession::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void UnitEnchant::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void UnitTranscendence::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
bool CpUI_UnitUpgrade::IsResult() { return false; }
void CpUI_UnitUpgrade::ShowResult(bool bShow) {
    if (bShow) NotBuiltYet();
}
void UnitProfile::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void MedalUpgrade::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
bool MedalUpgrade::IsShow() { return false; }

void ItemMake::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void ItemUpgrade::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
bool ItemUpgrade::IsShow() { return false; }
void CardMix::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
void CpResetItemOption::Show(bool bShow, eUIType, bool, const Shared<CItem>&) {
    if (bShow) NotBuiltYet();
}
void CpUI_Reset_Item_Option::show(bool bShow) {
    if (bShow) NotBuiltYet();
}
void CpUI_Exchange_Essence::Show(bool bShow, int, int) {
    if (bShow) NotBuiltYet();
}

void Store::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
void Store::ProcSkipStoreResult() { NotBuiltYet(); }
void RefreshStore::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
void CpUI_Package::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
void CpUI_Store_Gacha::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}

void UserProfile::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void Book::Show(bool bShow, int, int, bool) {
    if (bShow) NotBuiltYet();
}
void VipInfo::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
void CpUI_LobbyPopupMenu::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
void CpUI_TrayUserInfo::Show(bool bShow, eUI, int, bool) {
    if (bShow) NotBuiltYet();
}

void EndlessDungeon::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void EventDungeonMgr::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void DefenseDungeon::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void RaidWating::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void WantedSys::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void SelectRaid::Show(bool bShow, int, int, bool) {
    if (bShow) NotBuiltYet();
}
void RealTimeRaid::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void RealTimeRaid::LeaveDungeon() { NotBuiltYet(); }
void RealTimeRaid::EnterWaitRoom() { NotBuiltYet(); }
void RealTimeRaid::LockInputLevelButton(bool) { NotBuiltYet(); }
void RaidMsg::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
void BRMsg::RecvBattleRoomMsg(const BATTLE_ROOM_MSG_RES_S_TO_C&) { NotBuiltYet(); }
void CpUI_Raid_Tutorial::Show(bool bShow, bool) {
    if (bShow) NotBuiltYet();
}
void BattleRecord::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void Labyrinth::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void TrialTower::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}

void CpUI_BattleArena_UserInfo::Show(bool bShow, eInfoType, int) {
    if (bShow) NotBuiltYet();
}
void CpUI_BattleArena_Rank::Show(bool bShow, eUIState) {
    if (bShow) NotBuiltYet();
}
void CpUI_BattleArena_Record::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
void CpUI_BattleArena_Preview::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
void BattleArena::Show(bool bShow, bool) {
    if (bShow) NotBuiltYet();
}
void BattleArena::SendBattleArenaUserRankReq(int) { NotBuiltYet(); }

void CpUI_LobbyGuild::Check_GuildAlarm() {}
void CpUI_Guild_War_Preview::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
void CpUI_Guild_War_Log::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
void CpUI_GuildBoard::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
void Guild::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void Guild::GuildManagerShow(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void Guild::GuildStoreOpen(bool bShow) {
    if (bShow) NotBuiltYet();
}
void Guild::GuildSkillOpen(bool bShow) {
    if (bShow) NotBuiltYet();
}
void Guild::GuildWarOpen(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
void Guild::GuildRaidOpen(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
void Guild::GuildWarInfoOpen(bool bShow) {
    if (bShow) NotBuiltYet();
}

void GiftNote::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void CharBoard::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void GiftMsgBox::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
void Friend::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
void Chatting::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
bool Chatting::IsShow() { return false; }

void CSBox::Open(std::string_view) { NotBuiltYet(); }
void CSBox::Close() {}
