#include "arena/BattleArena.h"
#include "arena/KingdomWar.h"
#include "battle/ClientBattleSys.h"
#include "battle/RewardSys.h"
#include "battle/Stage.h"
#include "battle/Statistics.h"
#include "battle/presentation/HeadInfo.h"
#include "battle/units/UnitMgr.h"
#include "crafting/ItemMake.h"
#include "heroes/UnitProfile.h"
#include "inventory/CardEquip.h"
#include "lobby/Book.h"
#include "lobby/CpUI_Lobby.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "lobby/GoldTree.h"
#include "lobby/UserProfile.h"
#include "modes/RealTimeRaid.h"
#include "party/Party.h"
#include "pending/NotBuiltYet.h"
#include "player/sort/InvenSort.h"
#include "quests/CpUI_Attendance.h"
#include "quests/Tutorial.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "rewards/CpUI_Reward_QuickBattle.h"
#include "social/Chatting.h"
#include "social/Friend.h"
#include "social/Gift.h"
#include "social/Note.h"
#include "store/Store.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"

// What the start, the frames after it and the developer's console call of features that aren't built yet.
// Whoever builds one takes it out of here.

void Stage::Init() { NotBuiltYet(); }
void UnitProfile::Init() { NotBuiltYet(); }
void UserProfile::Init() { NotBuiltYet(); }
void Party::Init() { NotBuiltYet(); }
void Chatting::Init() { NotBuiltYet(); }
void CardEquip::Init() { NotBuiltYet(); }
void ItemMake::Init() { NotBuiltYet(); }
void Friend::Init() { NotBuiltYet(); }
void Gift::Init() { NotBuiltYet(); }
void Note::Init() { NotBuiltYet(); }
void Store::Init() { NotBuiltYet(); }
void KingdomWar::Init() { NotBuiltYet(); }
void RewardSys::Init() { NotBuiltYet(); }
void InvenSort::Init() { NotBuiltYet(); }
void TooltipItem::Init() { NotBuiltYet(); }
void TooltipUnit::Init() { NotBuiltYet(); }
void CpUI_Reward_ExtractUnit::Init() { NotBuiltYet(); }
void CpUI_Reward_QuickBattle::Init() { NotBuiltYet(); }
void CUnit::Initialize() { NotBuiltYet(); }
void HeadInfo::Init() { NotBuiltYet(); }
void Statistics::Init() { NotBuiltYet(); }
void Book::Init() { NotBuiltYet(); }

Task RealTimeRaid::CoUpdate() {
    NotBuiltYet();
    co_return;
}
Task Chatting::CoUpdate() {
    NotBuiltYet();
    co_return;
}
Task GoldTree::CoUpdate() {
    NotBuiltYet();
    co_return;
}

// In each frame

void ClientBattleSys::Update() {}
void Stage::Update() {}
bool Stage::ProcInput() { return false; }
void UnitMgr::Update() {}
void Tutorial::TutorialStoryUpdate() {}

// Keys, scenes and the end

void RealTimeRaid::Release() {}

void Stage::Enter() { NotBuiltYet(); }
void Stage::Enter_Step(int) { NotBuiltYet(); }
void Stage::Leave() { NotBuiltYet(); }
void Stage::Release() { m_Stage = nullptr; }
void Stage::ShowLightmaps(bool) { NotBuiltYet(); }
void UnitMgr::ClearAll() {}
int UnitMgr::GetAllyCnt() { return 0; }
int UnitMgr::GetEnemyCnt() { return 0; }
Ref<CUnit> UnitMgr::GetAllyAt(int) { return {}; }
Ref<CUnit> UnitMgr::GetEnemyAt(int) { return {}; }
void CUnit::ApplyDamage(eDmgType, int, int) { NotBuiltYet(); }

void CpUI_Lobby::UpdatePanel_Pos(eOpenIcon) { NotBuiltYet(); }
void CpUI_Lobby::Open_EnableIcon(eOpenIcon) { NotBuiltYet(); }
void CpUI_TrayUserInfo::ToggleGoogleMenu() { m_bShowGoogleMenu = !m_bShowGoogleMenu; }
void BattleArena::ArenaClassUp() {}

// For developers

void Statistics::MakeStatistics(int) { NotBuiltYet(); }
void TooltipItem::SendUnequipItem(const Ref<Component>&, bool) { NotBuiltYet(); }
void Chatting::RecvNoticeMsg(const NOTICE_MSG_S_TO_C&) { NotBuiltYet(); }
void Tutorial::SendTutorial(int, std::int64_t) { NotBuiltYet(); }
void Tutorial::Cheat_SendTutorial(int, std::int64_t) { NotBuiltYet(); }
void BattleArena::ArenaClassUp_Test(bool) { NotBuiltYet(); }
void CpUI_Attendance::ShowNextAttendance() { NotBuiltYet(); }
