/*
 * Keeps three lists of User in step with the server: friends, invitations that the player has
 * sent, and those that wait for his answer. The window's commands turn a row into a name and send
 * a request about it. The lists change here when the reply arrives, and the window is then mostly
 * redrawn or brought to the fitting tab. People who were found or recommended go to m_FindExplorer
 * instead. The name is the key throughout: a row number is used up at once, since rows may move
 * before the answer comes.
 */
#include "social/Friend.h"

#include "battle/BattleMsg.h"
#include "battle/Stage.h"
#include "core/Def.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "lobby/UserProfile.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "platform/base/Sort.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "social/CpUI_Friend.h"
#include "social/Note.h"
#include "ui/CenterBox.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

using eUIState = CpUI_Friend::eUIState;
using enum eUIState;

namespace {

using Friends = List<Shared<CFriend>>;

// Holds the name by reference, so the test must be used up while the string lives, as all the
// calls here do within one expression.
auto IsCalled(const std::string& strName) {
    return [&](const Shared<CFriend>& who) { return who->data.szFriendName == strName; };
}
bool Has(const Friends& friends, const std::string& strName) {
    return std::ranges::any_of(friends, IsCalled(strName));
}
// None when nobody there is called so.
Shared<CFriend> TakeOut(Friends& friends, const std::string& strName) {
    auto found = std::ranges::find_if(friends, IsCalled(strName));
    if (found == friends.end()) return nullptr;
    // This copy keeps the friend alive when erase drops the list's own pointer.
    Shared<CFriend> who = *found;
    friends.erase(found);
    return who;
}

// LeaderUnit has to be filled from the record as well: the record alone does not do it, and
// RecvFindExplorerRes asks that unit whether it is valid.
Shared<CFriend> Describe(const FRIEND_DATA& record, eFriendType type) {
    auto who = Shared<CFriend>::Make();
    who->data = record;
    who->type = type;
    who->LeaderUnit->UpdateData(record.leaderUnitData, false);
    return who;
}

// An open invitation counts as much as a friendship, in either direction.
bool IsKnown(const std::string& strName) {
    return Has(User::FriendList, strName) || Has(User::FriendAcceptList, strName) ||
           Has(User::FriendInviteList, strName);
}

// A name that is there already keeps its old entry, so a repeated reply makes no second row.
void AddFriend(const Shared<CFriend>& who) {
    if (!Has(User::FriendList, who->data.szFriendName)) User::FriendList.push_back(who);
}

// Only for who waits for it. For all others the list that they look at is drawn anew.
void ShowTab(eUIState tab) { Net::IsAwaited() ? CpUI_Friend::ShowTab(tab) : CpUI_Friend::Redraw(); }

// Counts friends only, not open invitations. The comparison also holds for a list that is already
// longer than the limit.
bool IsListFull() { return std::ssize(User::FriendList) >= User::data.byFriendMax; }

// Serves any request that has a szFriendName. The result of SendOnce is passed on, so that
// SendInviteFriendReq announces an invitation only when it is true.
template <class Request> bool SendAbout(const std::string& strName) {
    Request req;
    req.szFriendName = strName;
    return Net::SendOnce(req);
}
// Whoever stands in this row of the window.
template <class Request> void SendAbout(int nIdx) {
    // A row without a friend sends nothing.
    if (Shared<CFriend> who = CpUI_Friend::FriendAt(nIdx)) SendAbout<Request>(who->data.szFriendName);
}

}

void Friend::Show(bool bShow, int nState) { CpUI_Friend::Show(bShow, eUIState(nState)); }

void Friend::UpdateFriendAlarm() { CpUI_TrayUserInfo::UpdateUI_Alram(); }

void Cmd_FR_OpenFriend(int nTab) {
    if (BattleMsg::IsBattling()) return;
    // Worked out before the window is shown, as that may set m_UIState to the new tab; afterwards
    // a change of tab could no longer be told.
    bool bFind = eUIState(nTab) == FriendFind && CpUI_Friend::m_UIState != FriendFind;
    if (!BattleMsg::IsArenaBattle()) {
        UIMgr::Show(eUI::Friend, nTab);
        CpUI_Friend::ClearInput();
    }
    // Recommendations are fetched on coming to the tab and then kept, for RecvFindExplorerRes sets
    // m_bProventRefresh. A search by name clears it, because its result takes their place, and the
    // next visit asks again.
    if (bFind && !CpUI_Friend::m_bProventRefresh) Net::Ask(FIND_EXPLORER_REQ_C_TO_S());
}

void Cmd_FR_CloseFriend() {
    if (!BattleMsg::IsPlay() && !Stage::m_bExplore && !BattleMsg::IsArenaBattle()) UIMgr::Return();
}

void Cmd_FR_VisitFriend(int nIdx) {
    if (Shared<CFriend> who = CpUI_Friend::FriendAt(nIdx)) Friend::SendChatUserReq(who->data.szFriendName);
}
void Friend::SendChatUserReq(const std::string& strName) { UserProfile::SendVisitUserReq(strName); }

// Finding

static void SendFindFriendReq() {
    constexpr int LongestName = Def::NAME_LEN - 1;
    if (!CpUI_Friend::IsShow()) return;
    const std::string& strName = CpUI_Friend::m_This->m_InputFindFriend->Text();
    if (strName.empty()) return MsgBox::Notice(KW::Get("HT_FRIEND_7_13"));
    // Measured in UTF-16 units and not in bytes: a name of three Hangul syllables counts as 3,
    // though it takes 9 bytes in UTF-8.
    if (ToUtf16(strName).size() > LongestName) return MsgBox::Notice(KW::Get("HT_FRIEND_7_14"));
    if (User::data.chName == strName) return MsgBox::Notice(KW::Get("STR_FRIEND_31_7"));
    CpUI_Friend::m_bProventRefresh = false;
    SendAbout<FIND_FRIEND_REQ_C_TO_S>(strName);
}

// Asks at most once in two seconds. A click at 10.0 sets fNext to 12.0, so one at 11.5 does
// nothing and one at 12.0 asks again. As fNext begins at 0, the first click goes through.
static void RecommendOthers() {
    constexpr float Rest = 2;
    static float fNext = 0;
    if (Clock::RealTime() < fNext) return;
    fNext = Clock::RealTime() + Rest;
    Net::Ask(FIND_EXPLORER_REQ_C_TO_S());
    CpUI_Friend::ClearInput();
}

// One command for two buttons: with the find tab's number it asks for other recommendations, with
// any other it looks for the name that was typed.
void Cmd_FR_FindFriend(int nTab) { eUIState(nTab) == FriendFind ? RecommendOthers() : SendFindFriendReq(); }

void Friend::RecvFindFriendRes(const FIND_FRIEND_RES_S_TO_C& recv) {
    // Replaces the whole list, so the one who was looked for stands there alone.
    m_FindExplorer = {Describe(recv.data, eFriendType::FindResult)};
    ShowTab(FriendFind);
}

// Recommended players come as records of the arena's ranking. They are put into the form of a
// friend's record, so that Describe and the window treat both alike; fields that are not named
// here keep their defaults.
static FRIEND_DATA RecordOf(const ARENA_RANK_DATA& who) {
    const LEADER_UNIT_DATA& leader = who.LeaderUnitData;
    return {.szFriendName = who.szUserName,
            .byLevel = who.byLevel,
            .tLastLogin = who.tLastLogin,
            .leaderUnitData = {.wIdx = leader.wIdx,
                               .byLevel = leader.byLevel,
                               .byUpgrade = leader.byUpgrade,
                               .Equip = leader.Equip}};
}

void Friend::RecvFindExplorerRes(const FIND_EXPLORER_RES_S_TO_C& recv) {
    m_FindExplorer.clear();
    for (const ARENA_RANK_DATA& data : recv.aExplorerData) {
        Shared<CFriend> who = Describe(RecordOf(data), eFriendType::FindResult);
        // Leaves out records without a level or a valid leader, and everybody who is already a
        // friend or has an invitation open.
        if (who->data.byLevel > 0 && who->LeaderUnit->IsValid() && !IsKnown(who->data.szFriendName))
            m_FindExplorer.push_back(who);
    }
    // Whoever is about as far as the player comes first.
    auto gap = [](const Shared<CFriend>& who) { return std::abs(who->data.byLevel - User::data.byLevel); };
    // The comparison gives the difference of the gaps, below 0 when a comes first. For a player of
    // level 30, levels 45, 28 and 31 have gaps of 15, 2 and 1 and end up as 31, 28, 45.
    Sort(m_FindExplorer, [&](auto& a, auto& b) { return gap(a) - gap(b); });
    ShowTab(FriendFind);
    CpUI_Friend::m_bProventRefresh = true;
}

// Inviting

void Cmd_FR_InviteFriend(int nIdx) {
    if (Shared<CFriend> who = CpUI_Friend::FriendAt(nIdx))
        Friend::SendInviteFriendReq(who->data.szFriendName);
}

void Friend::SendInviteFriendReq(const std::string& strName) {
    // The first reason that applies is the one the player reads, and then nothing is sent. The
    // second is for somebody whose own invitation already waits for the player's answer.
    if (Has(User::FriendInviteList, strName)) return MsgBox::Notice(KW::Get("STR_FRIEND_31_9"));
    if (Has(User::FriendAcceptList, strName)) return MsgBox::Notice(KW::Get("STR_MSG_FRIEND_00"));
    if (IsListFull()) return MsgBox::Notice(KW::Get("HT_FRIEND_7_5"));
    if (SendAbout<INVITE_FRIEND_REQ_C_TO_S>(strName)) MsgBox::Notice(KW::Get("STR_CHATTING02"));
}

// Takes an older entry of the same name out first, so a repeated invitation moves to the top with
// its new data instead of standing there twice.
static void Insert(Friends& friends, const Shared<CFriend>& who) {
    TakeOut(friends, who->data.szFriendName);
    friends.insert(friends.begin(), who);
}

// Answers to the player's invitations, and those of others.
void Friend::RecvInviteFriendRes(const INVITE_FRIEND_RES_S_TO_C& recv) {
    Shared<CFriend> who = Describe(recv.data, eFriendType::Friend);
    // He is no stranger any more, and IsKnown would keep him out of the next recommendations, too.
    TakeOut(m_FindExplorer, who->data.szFriendName);
    switch (FRIEND_FLAG(int(recv.data.byFlag))) {
    case FRIEND_FLAG::NORMAL: AddFriend(who); break;
    case FRIEND_FLAG::REQUEST_WAIT: Insert(User::FriendInviteList, who); break;
    case FRIEND_FLAG::ACCEPT_WAIT:
        Insert(User::FriendAcceptList, who);
        UpdateFriendAlarm();
        CenterBox::Open(KW::Get("STR_FRIEND_31_8"));
        // Somebody else's invitation comes unasked, so the player stays on the tab that he is
        // looking at.
        return CpUI_Friend::Redraw();
    }
    ShowTab(FriendRequest);
}

void Cmd_FR_AcceptFriend(int nIdx) {
    // Only accepting makes the list longer, so refusing has no such check.
    if (IsListFull()) return MsgBox::Notice(KW::Get("HT_FRIEND_7_5"));
    SendAbout<ACCEPT_FRIEND_REQ_C_TO_S>(nIdx);
}

// The player has accepted somebody, or somebody the player.
void Friend::RecvAcceptFriendRes(const ACCEPT_FRIEND_RES_S_TO_C& recv) {
    // The list that holds the name tells who has accepted. In FriendAcceptList it was the player,
    // who is then led to his friends; in FriendInviteList it was the other one, and the window is
    // merely redrawn.
    if (Shared<CFriend> who = TakeOut(User::FriendAcceptList, recv.szFriendName)) {
        AddFriend(who);
        UpdateFriendAlarm();
        ShowTab(FriendList);
    }
    if (Shared<CFriend> who = TakeOut(User::FriendInviteList, recv.szFriendName)) {
        AddFriend(who);
        CpUI_Friend::Redraw();
    }
}

// Refuses an invitation, or takes one back.
void Cmd_FR_RejectFriend(int nIdx) { SendAbout<REJECT_FRIEND_REQ_C_TO_S>(nIdx); }

void Friend::RecvRejectFriendRes(const REJECT_FRIEND_RES_S_TO_C& recv) {
    // Both lists are tried, since a refusal may concern an invitation in either direction. Where
    // the name is missing, TakeOut changes nothing.
    TakeOut(User::FriendAcceptList, recv.szFriendName);
    TakeOut(User::FriendInviteList, recv.szFriendName);
    UpdateFriendAlarm();
    CpUI_Friend::Redraw();
}

// Those whom the player has

void Cmd_FR_DeleteFriend(int nIdx, const std::string& strFriend) {
    // Runs twice. The first time it comes from a row, asks the player and puts the name on the
    // box's left button; that button gives the same command again, and the open box marks this
    // second run. The name is carried over because the row may hold somebody else by then.
    if (MsgBox::bShow()) {
        SendAbout<DELETE_FRIEND_REQ_C_TO_S>(strFriend);
        return;
    }
    Shared<CFriend> who = CpUI_Friend::FriendAt(nIdx);
    if (!who) return;
    std::string strName = who->data.szFriendName;
    MsgBox::Ask(Format(KW::Get("STR_FRIEND_31_1"), strName), eCmd::FR_DeleteFriend);
    MsgBox::Btn()[MsgBox::eButton::Left].cmdStrValue = strName;
}

void Friend::RecvDeleteFriendRes(const DELETE_FRIEND_RES_S_TO_C& recv) {
    TakeOut(User::FriendList, recv.szFriendName);
    CpUI_Friend::Redraw();
}

void Cmd_FR_HCoinToFriend(int nIdx) { SendAbout<HCOIN_TO_FRIEND_REQ_C_TO_S>(nIdx); }

// The pointer to a member chooses which of the friend's times is set. A name that is no longer in
// the list is passed over.
static void SetTime(const std::string& strName, I64 FRIEND_DATA::*time, std::int64_t tWhen) {
    auto who = std::ranges::find_if(User::FriendList, IsCalled(strName));
    if (who != User::FriendList.end()) (*who)->data.*time = tWhen;
}
void Friend::RecvHCoinToFriendRes(const HCOIN_TO_FRIEND_RES_S_TO_C& recv) {
    SetTime(recv.szFriendName, &FRIEND_DATA::tHCoin, recv.date);
}
void Friend::RecvExploreWithFriendRes(const EXPLORE_WITH_FRIEND_RES_S_TO_C& recv) {
    SetTime(recv.szFriendName, &FRIEND_DATA::tExplore, recv.date);
}

// Notes. The name goes with the question, for the window may show others by the time it is answered.

void Cmd_FR_OpenNote(int nIdx) {
    if (Shared<CFriend> who = CpUI_Friend::FriendAt(nIdx)) Friend::ChatNoteShow(who->data.szFriendName);
}
// Opens the box for the text first and then puts the name on its left button, which hands it to
// Cmd_CT_OpenNote.
void Friend::ChatNoteShow(const std::string& strName) {
    Note::AskForText(eCmd::CT_OpenNote);
    MsgBox::Btn()[MsgBox::eButton::Left].cmdStrValue = strName;
}
void Cmd_CT_OpenNote(const std::string& strName) { Note::Send(strName); }
