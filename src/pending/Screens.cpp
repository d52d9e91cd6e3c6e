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

PENDING void ResourceTest::CreateUnit() { NotBuiltYet(); }
PENDING void ResourceTest::UnitAni_Idle() { NotBuiltYet(); }
PENDING void ResourceTest::UnitAni_Run() { NotBuiltYet(); }
PENDING void ResourceTest::UnitAni_Attack() { NotBuiltYet(); }

PENDING bool CpUI_Reward_Quest::IsPlay() { return false; }
PENDING void CpUI_Reward_ExtractUnit::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING bool CpUI_Reward::IsPlay() { return false; }

PENDING void CpUI_QuestReward::Show(bool bShow, const CQuestData*) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_Quest::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_QuestMent::Close() {}
PENDING void CpUI_Attendance::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING void Mission::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Quest::Show(bool bShow, eWinType, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING bool Tutorial::CheckTutorial(eTutorial_0) { return true; }
PENDING void Tutorial::StartTutorial(eTutorial_0) { NotBuiltYet(); }

PENDING void TooltipItem::Close(eTTSide) {}
PENDING bool TooltipItem::IsShow(eTTSide) { return false; }
PENDING void TooltipExplore::Show(bool bShow, const CItemData*) {
    if (bShow) NotBuiltYet();
}
PENDING void TooltipSoulScroll::Show(bool bShow, eState) {
    if (bShow) NotBuiltYet();
}
PENDING bool TooltipSoulScroll::IsShow() { return false; }
PENDING void TooltipUnit::Show(bool bShow, const Shared<CUnitInfo>&, eState) {
    if (bShow) NotBuiltYet();
}
PENDING bool TooltipUnit::IsShow() { return false; }
PENDING bool TooltipUnit::IsShowRecommend() { return false; }

PENDING void AreaMap::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void WorldMap::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void BattleInfo::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void Party::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Party::ProcEnterUI() {}
PENDING void Party::MakeTempParty() {}
PENDING bool Party::ProcLeaveUI(bool) { return true; }

static InvenItem::eUISubState tab{};
PENDING InvenItem::eUISubState InvenItem::UISubState() { return tab; }
PENDING void InvenItem::Show(bool bShow, eUISubState nUIState, int, bool) {
    if (bShow) tab = nUIState;
}
PENDING void InvenItem::SendUseSpPotion(const Shared<CItem>&) { NotBuiltYet(); }
PENDING void InvenItem::SendUseApPotion(const Shared<CItem>&) { NotBuiltYet(); }
PENDING void InvenUnit::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void SoulScroll::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_Inven_SoulStone_Popup::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_RecommendItem::Show(bool bShow, const Shared<CUnitInfo>&, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void UnitUpgrade::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void UnitEvolution::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void UnitSuccession::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void UnitEnchant::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void UnitTranscendence::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING bool CpUI_UnitUpgrade::IsResult() { return false; }
PENDING void CpUI_UnitUpgrade::ShowResult(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void UnitProfile::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void MedalUpgrade::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING bool MedalUpgrade::IsShow() { return false; }

PENDING void ItemMake::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void ItemUpgrade::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING bool ItemUpgrade::IsShow() { return false; }
PENDING void CardMix::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING void CpResetItemOption::Show(bool bShow, eUIType, bool, const Shared<CItem>&) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_Reset_Item_Option::show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_Exchange_Essence::Show(bool bShow, int, int) {
    if (bShow) NotBuiltYet();
}

PENDING void Store::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING void Store::ProcSkipStoreResult() { NotBuiltYet(); }
PENDING void RefreshStore::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_Package::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_Store_Gacha::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}

PENDING void UserProfile::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Book::Show(bool bShow, int, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void VipInfo::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_LobbyPopupMenu::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_TrayUserInfo::Show(bool bShow, eUI, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void EndlessDungeon::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void EventDungeonMgr::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void DefenseDungeon::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void RaidWating::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void WantedSys::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void SelectRaid::Show(bool bShow, int, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void RealTimeRaid::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void RealTimeRaid::LeaveDungeon() { NotBuiltYet(); }
PENDING void RealTimeRaid::EnterWaitRoom() { NotBuiltYet(); }
PENDING void RealTimeRaid::LockInputLevelButton(bool) { NotBuiltYet(); }
PENDING void RaidMsg::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void BRMsg::RecvBattleRoomMsg(const BATTLE_ROOM_MSG_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void CpUI_Raid_Tutorial::Show(bool bShow, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void BattleRecord::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Labyrinth::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void TrialTower::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_BattleArena_UserInfo::Show(bool bShow, eInfoType, int) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_BattleArena_Rank::Show(bool bShow, eUIState) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_BattleArena_Record::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_BattleArena_Preview::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING void BattleArena::Show(bool bShow, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void BattleArena::SendBattleArenaUserRankReq(int) { NotBuiltYet(); }

PENDING void CpUI_LobbyGuild::Check_GuildAlarm() {}
PENDING void CpUI_Guild_War_Preview::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_Guild_War_Log::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_GuildBoard::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void Guild::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Guild::GuildManagerShow(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Guild::GuildStoreOpen(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void Guild::GuildSkillOpen(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void Guild::GuildWarOpen(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING void Guild::GuildRaidOpen(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING void Guild::GuildWarInfoOpen(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void GiftNote::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void CharBoard::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void GiftMsgBox::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING void Friend::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Chatting::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING bool Chatting::IsShow() { return false; }

PENDING void CSBox::Open(std::string_view) { NotBuiltYet(); }
PENDING void CSBox::Close() {}
