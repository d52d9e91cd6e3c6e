/*
 * Lets the start, the frame loop and the console call these features and carry on. Most functions
 * report their name through NotBuiltYet and return, and the coroutines report once and end. A few
 * say nothing at all, and ToggleGoogleMenu is the one that changes state. As the Init functions
 * set nothing up, none of them depends on another having run first.
 */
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

PENDING void UnitProfile::Init() { NotBuiltYet(); }
PENDING void UserProfile::Init() { NotBuiltYet(); }
PENDING void Party::Init() { NotBuiltYet(); }
// Social.cpp has this function too, along with CoUpdate and RecvNoticeMsg, and the bodies agree.
// Building chat means dealing with both places.
PENDING void Chatting::Init() { NotBuiltYet(); }
PENDING void CardEquip::Init() { NotBuiltYet(); }
PENDING void ItemMake::Init() { NotBuiltYet(); }
PENDING void Friend::Init() { NotBuiltYet(); }
PENDING void Gift::Init() { NotBuiltYet(); }
PENDING void Note::Init() { NotBuiltYet(); }
// Store.cpp defines this as well, with the same body.
PENDING void Store::Init() { NotBuiltYet(); }
PENDING void KingdomWar::Init() { NotBuiltYet(); }
PENDING void InvenSort::Init() { NotBuiltYet(); }
PENDING void TooltipItem::Init() { NotBuiltYet(); }
PENDING void TooltipUnit::Init() { NotBuiltYet(); }
PENDING void CpUI_Reward_ExtractUnit::Init() { NotBuiltYet(); }
PENDING void CpUI_Reward_QuickBattle::Init() { NotBuiltYet(); }
PENDING void Book::Init() { NotBuiltYet(); }

// Each of the three coroutines here needs its co_return: it is what makes the function a
// coroutine, and so what produces the Task. They end right after the report, so whoever waits for
// one isn't held up and the log gets one line for each run.
PENDING Task RealTimeRaid::CoUpdate() {
    NotBuiltYet();
    co_return;
}
PENDING Task Chatting::CoUpdate() {
    NotBuiltYet();
    co_return;
}
PENDING Task GoldTree::CoUpdate() {
    NotBuiltYet();
    co_return;
}

// In each frame

PENDING void Tutorial::TutorialStoryUpdate() {}

// Keys, scenes and the end

PENDING void RealTimeRaid::Release() {}

PENDING void CpUI_Lobby::UpdatePanel_Pos(eOpenIcon) { NotBuiltYet(); }
PENDING void CpUI_Lobby::Open_EnableIcon(eOpenIcon) { NotBuiltYet(); }
// Only the flag is flipped, and nothing is redrawn here; a second call puts it back as it was.
PENDING void CpUI_TrayUserInfo::ToggleGoogleMenu() { m_bShowGoogleMenu = !m_bShowGoogleMenu; }
// Makes no report, unlike ArenaClassUp_Test below, so a call to this one can't be seen in the log.
PENDING void BattleArena::ArenaClassUp() {}

// For developers

PENDING void TooltipItem::SendUnequipItem(const Ref<Component>&, bool) { NotBuiltYet(); }
PENDING void Chatting::RecvNoticeMsg(const NOTICE_MSG_S_TO_C&) { NotBuiltYet(); }
PENDING void Tutorial::SendTutorial(int, std::int64_t) { NotBuiltYet(); }
PENDING void Tutorial::Cheat_SendTutorial(int, std::int64_t) { NotBuiltYet(); }
PENDING void BattleArena::ArenaClassUp_Test(bool) { NotBuiltYet(); }
PENDING void CpUI_Attendance::ShowNextAttendance() { NotBuiltYet(); }
