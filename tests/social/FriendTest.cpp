/*
 * Takes friendships from a recommendation to their end, with the test answering as the server. The
 * state is in three lists of User, for friends, those invited and those who ask, and in
 * Friend::m_FindExplorer for those recommended. Replies add names to these lists or take them out,
 * and can also change the tab of CpUI_Friend. The player presses rows by place, but requests and
 * replies go by name, so the tests check who was really named after the rows have moved.
 */
#include "social/Friend.h"
#include "data/KW.h"
#include "net/protocol/Note.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "social/CpUI_Friend.h"
#include "support/AnsweredTest.h"

namespace {

using enum CpUI_Friend::eUIState;
using Friends = List<Shared<CFriend>>;

class FriendTest : public AnsweredTest {
protected:
    static std::string Names(const Friends& friends) {
        std::string strNames;
        // Each name is followed by a blank, the last one too, so expected texts end in a blank and
        // an empty list gives "".
        for (const Shared<CFriend>& who : friends) strNames += std::string(who->data.szFriendName) + ' ';
        return strNames;
    }
    static FRIEND_DATA Record(std::string_view strName, FRIEND_FLAG flag = FRIEND_FLAG::NORMAL) {
        return {.szFriendName = Text<14>(strName), .byLevel = U8(20), .byFlag = U8(flag)};
    }
    // Replaces the whole list. The names keep their order, so the place given to PressAt is the
    // place in this call.
    static void Fill(Friends& friends, std::initializer_list<std::string_view> names) {
        friends.clear();
        for (std::string_view strName : names) {
            friends.push_back(Shared<CFriend>::Make());
            friends.back()->data = Record(strName);
        }
    }
    static void PressAt(eCmd command, int nPlace) {
        // The search tab has a list of its own. The right tab must be shown before the press, or
        // the place would be looked up in the other list.
        const CpUI_Friend& window = *CpUI_Friend::m_This;
        Press(command, (CpUI_Friend::m_UIState == FriendFind ? window.m_CpUIListFind : window.m_CpUIList)
                           ->GetListIdx(nPlace));
    }
    void Show(CpUI_Friend::eUIState tab) {
        UIMgr::Show(eUI::Friend, tab);
        AdvanceFor(0.5f);
    }
};

}

TEST_F(FriendTest, WhoIsAsFarAsThePlayerIsRecommendedFirst) {
    Fill(User::FriendList, {"Friend"});
    Fill(User::FriendInviteList, {"Invited"});
    Fill(User::FriendAcceptList, {"Asking"});
    User::data.byLevel = 30;
    FIND_EXPLORER_RES_S_TO_C recv;
    int nCount = 0;
    // A level and a leader are needed for a recommendation. Unless told otherwise the leader is
    // the player's first unit, which surely exists; 65'000 stands for an index that no unit has.
    auto add = [&](std::string_view strName, int nLevel, int wIdx = User::m_aUnit[0]->data.wIdx) {
        recv.aExplorerData[nCount++] = {
            .szUserName = Text<14>(strName), .byLevel = U8(nLevel), .LeaderUnitData = {.wIdx = U16(wIdx)}};
    };
    add("Above", 31), add("Friend", 30), add("Below", 29), add("Equal", 30), add("Invited", 30);
    add("Asking", 30), add("Heroless", 30, 65'000), add("Far", 35);
    Come(recv);
    // Sorted by distance from level 30: Equal 0, Above and Below 1, Far 5. Friend, Invited and
    // Asking are left out although their level fits, because they stand in one of the player's
    // lists already.
    EXPECT_EQ(Names(Friend::m_FindExplorer), "Equal Above Below Far ");
    // A failed reply brings an empty array, which must not wipe out the four found before.
    recv.nResult = NET_RESULT::RES_FAILED;
    recv.aExplorerData = {};
    Come(recv);
    EXPECT_EQ(Friend::m_FindExplorer.size(), 4u);
}

TEST_F(FriendTest, FriendshipBeginsWhenTheOtherOneAgrees) {
    Fill(User::FriendList, {"Anselm"});
    Fill(User::FriendInviteList, {"First"});
    Fill(User::FriendAcceptList, {"Asking", "Later"});
    Fill(Friend::m_FindExplorer, {"Nobody", "Lisbet"});
    Show(FriendFind);

    PressAt(eCmd::FR_InviteFriend, 1);
    EXPECT_EQ(server.Expect<INVITE_FRIEND_REQ_C_TO_S>().szFriendName, "Lisbet");
    Come(INVITE_FRIEND_RES_S_TO_C{.data = Record("Lisbet", FRIEND_FLAG::REQUEST_WAIT)});
    // A new invitation goes to the front of its list. The name also leaves the recommendations, so
    // it can't be invited twice from there, and the window turns to the requests.
    EXPECT_EQ(Names(User::FriendInviteList), "Lisbet First ");
    EXPECT_EQ(Names(Friend::m_FindExplorer), "Nobody ");
    EXPECT_EQ(CpUI_Friend::m_UIState, FriendRequest);

    // The row of who has agreed is gone at once, so that no button of it reaches the next one.
    Come(ACCEPT_FRIEND_RES_S_TO_C{.szFriendName = Text<14>("Lisbet")});
    EXPECT_EQ(Names(User::FriendList), "Anselm Lisbet ");
    // Called for its effect: it takes the message about the new friend away before the next press.
    Told();
    AdvanceFor(0.5f);
    PressAt(eCmd::FR_RejectFriend, 0);
    // With Lisbet's row gone, place 0 belongs to First. A row left behind would have sent her name
    // instead.
    EXPECT_EQ(server.Expect<REJECT_FRIEND_REQ_C_TO_S>().szFriendName, "First");
    Come(REJECT_FRIEND_RES_S_TO_C{.szFriendName = Text<14>("First")});

    Show(FriendAccept);
    PressAt(eCmd::FR_AcceptFriend, 0);
    EXPECT_EQ(server.Expect<ACCEPT_FRIEND_REQ_C_TO_S>().szFriendName, "Asking");
    Come(ACCEPT_FRIEND_RES_S_TO_C{.szFriendName = Text<14>("Asking")});
    EXPECT_EQ(Names(User::FriendList), "Anselm Lisbet Asking ");
    EXPECT_EQ(Names(User::FriendAcceptList), "Later ");
    EXPECT_EQ(CpUI_Friend::m_UIState, FriendList);

    // A second record for a friend already in the list adds no entry: there are still three.
    Come(INVITE_FRIEND_RES_S_TO_C{.data = Record("Lisbet")}); // known already
    EXPECT_EQ(User::FriendList.size(), 3u);
}

TEST_F(FriendTest, WhoeverRefusesTheSecondTimeIsHeard) {
    Fill(User::FriendInviteList, {"Lisbet"});
    Show(FriendRequest);
    PressAt(eCmd::FR_RejectFriend, 0); // the player takes it back
    const REJECT_FRIEND_RES_S_TO_C over{.szFriendName = Text<14>("Lisbet")};
    // The first reply answers the player's own withdrawal. The second, after a new invitation,
    // comes without his doing and means that the other one refuses. It must not be skipped as a
    // repetition.
    Come(over);
    Come(INVITE_FRIEND_RES_S_TO_C{.data = Record("Lisbet", FRIEND_FLAG::REQUEST_WAIT)});
    Come(over);
    EXPECT_EQ(Names(User::FriendInviteList), "");
}

// News may put somebody else into the row while the player thinks.
TEST_F(FriendTest, RemovalAndNoteAreForWhomThePlayerWasAskedAbout) {
    Fill(User::FriendList, {"Anselm", "Mirela", "Jorund"});
    Show(FriendList);
    PressAt(eCmd::FR_DeleteFriend, 1);
    // While the question is open Anselm goes, so Mirela moves from place 1 to 0 and Jorund to 1.
    // An answer by place would remove Jorund.
    Come(DELETE_FRIEND_RES_S_TO_C{.szFriendName = Text<14>("Anselm")});
    SayYes();
    EXPECT_EQ(server.Expect<DELETE_FRIEND_REQ_C_TO_S>().szFriendName, "Mirela");

    constexpr float UntilHeIsFree = 30.1f;
    // Mirela's removal has got no reply, so she is still in the list. More than thirty seconds
    // pass before the next press on her row.
    AdvanceFor(UntilHeIsFree);
    PressAt(eCmd::FR_OpenNote, 0);
    // Now she vanishes while the note is being written. Her name and the text must go out all the
    // same, though she has no row any more.
    Come(DELETE_FRIEND_RES_S_TO_C{.szFriendName = Text<14>("Mirela")});
    MsgBox::Input()->SetText("Hello!");
    AdvanceFor(0.5f);
    SayYes();
    auto note = server.Expect<INSERT_NOTE_REQ_C_TO_S>();
    EXPECT_EQ(note.szFriendName, "Mirela");
    EXPECT_EQ(note.szMsg, "Hello!");
}

TEST_F(FriendTest, PlayerIsToldWhyNobodyIsAsked) {
    Fill(User::FriendList, {"Anselm"});
    Fill(User::FriendInviteList, {"Invited"});
    Fill(User::FriendAcceptList, {"Asking"});
    static constexpr std::pair<std::string_view, std::string_view> invitations[] = {
        {"Invited", "STR_FRIEND_31_9"}, {"Asking", "STR_MSG_FRIEND_00"}, {"Lisbet", "HT_FRIEND_7_5"}};
    // With one friend the list is full in all three rounds. Invited and Asking still get messages
    // of their own, so those lists are looked at before the limit; Lisbet is in neither and hears
    // about the limit.
    User::data.byFriendMax = 1;
    for (auto [strName, strKey] : invitations) {
        Friend::SendInviteFriendReq(std::string(strName));
        EXPECT_EQ(Told(), KW::Get(strKey));
    }

    Show(FriendFind);
    // Refused before anything is sent: no name, one of 14 letters, and the player's own. The list
    // isn't constexpr because his name is known at run time only.
    const std::pair<std::string, std::string_view> searches[] = {
        {"", "HT_FRIEND_7_13"},
        {"FourteenLetter", "HT_FRIEND_7_14"},
        {User::data.chName, "STR_FRIEND_31_7"},
    };
    for (const auto& [strName, strKey] : searches) {
        CpUI_Friend::m_This->m_InputFindFriend->SetText(strName);
        Press(eCmd::FR_FindFriend);
        EXPECT_EQ(Told(), KW::Get(strKey));
    }
    EXPECT_TRUE(server.TakeRest().empty());
    // Thirteen letters are still allowed, so this search does reach the server. The plain reply
    // finds nobody, which gives the same message as a name that is too long.
    CpUI_Friend::m_This->m_InputFindFriend->SetText("ThirteenLette");
    Press(eCmd::FR_FindFriend);
    Answer<FIND_FRIEND_REQ_C_TO_S>();
    EXPECT_EQ(Told(), KW::Get("HT_FRIEND_7_14"));
}

TEST_F(FriendTest, RecommendationsAreAskedForWhenTheyAreOld) {
    // Tells whether the press led to a request. If so it is answered with an empty result, so that
    // no open request stands in the way of the next press.
    auto isAsked = [&](eCmd command) {
        Press(command, static_cast<int>(FriendFind));
        auto asked = server.Rest();
        if (!asked.empty()) Come(FIND_EXPLORER_RES_S_TO_C());
        return !asked.empty();
    };
    Show(FriendList);
    EXPECT_TRUE(isAsked(eCmd::FR_OpenFriend));
    Show(FriendList);
    // Opening the tab again right away uses the recommendations that have just come.
    EXPECT_FALSE(isAsked(eCmd::FR_OpenFriend));

    // The button asks although the tab would not have, but it has a pause of its own: a second
    // press at once sends nothing, one two seconds later does.
    EXPECT_TRUE(isAsked(eCmd::FR_FindFriend));
    EXPECT_FALSE(isAsked(eCmd::FR_FindFriend));
    AdvanceFor(2);
    EXPECT_TRUE(isAsked(eCmd::FR_FindFriend));
}
