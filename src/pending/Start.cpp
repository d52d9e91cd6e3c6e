#include "arena/BattleArena.h"
#include "arena/KingdomWar.h"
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
void InvenSort::Init() { NotBuiltYet(); }
void TooltipItem::Init() { NotBuiltYet(); }
void TooltipUnit::Init() { NotBuiltYet(); }
void CpUI_Reward_ExtractUnit::Init() { NotBuiltYet(); }
void CpUI_Reward_QuickBattle::Init() { NotBuiltYet(); }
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

void Tutorial::TutorialStoryUpdate() {}

// Keys, scenes and the end

void RealTimeRaid::Release() {}

void CpUI_Lobby::UpdatePanel_Pos(eOpenIcon) { NotBuiltYet(); }
void CpUI_Lobby::Open_EnableIcon(eOpenIcon) { NotBuiltYet(); }
void CpUI_TrayUserInfo::ToggleGoogleMenu() { m_bShowGoogleMenu = !m_bShowGoogleMenu; }
void BattleArena::ArenaClassUp() {}

// For developers

void TooltipItem::SendUnequipItem(const Ref<Component>&, bool) { NotBuiltYet(); }
void Chatting::RecvNoticeMsg(const NOTICE_MSG_S_TO_C&) { NotBuiltYet(); }
void Tutorial::SendTutorial(int, std::int64_t) { NotBuiltYet(); }
void Tutorial::Cheat_SendTutorial(int, std::int64_t) { NotBuiltYet(); }
void BattleArena::ArenaClassUp_Test(bool) { NotBuiltYet(); }
void CpUI_Attendance::ShowNextAttendance() { NotBuiltYet(); }
