/*
 * Each test plays a stretch of a player's life by commands that Press sends, while the practice
 * server answers. After a command that needs an answer, AdvanceUntil runs the game until the reply
 * shows in User, Friend or Stage, and the next command builds on that state. The first test goes
 * through the list of friends, the other two take a friend into battle. The first and the last
 * finish with a new login, to see that the outcome outlives the session.
 */
#include "lobby/UserProfile.h"
#include "net/protocol/BattleResult.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "practice/StageTrip.h"
#include "social/Friend.h"
#include "world/WorldMap.h"

namespace {

// Friends against the practice server, by touch alone.
class FriendTripTest : public StageTripTest {
protected:
    static constexpr int FirstRow = 2; // two more wait above the view

    // Looks at the client's list as it is at the moment of the call, so it can serve as the
    // condition of a wait.
    static bool Has(std::string_view strName) {
        return std::ranges::any_of(User::FriendList,
                                   [=](auto& who) { return who->data.szFriendName == strName; });
    }
};

}

TEST_F(FriendTripTest, PlayerFindsInvitesAcceptsAndRemovesFriends) {
    Program server(ServeQuickly);
    Start(Way::NewPlayer);
    Press(eCmd::FR_OpenFriend);
    Press(eCmd::FR_OpenNote, FirstRow);
    Press(eCmd::CT_OpenNote, 0, "Farewell!");
    // Counted before the wait, so that notes which are already there can't end it. The answer is
    // then expected at the front of the list.
    auto nNotes = User::NoteList.size();
    EXPECT_TRUE(AdvanceUntil([=] { return User::NoteList.size() > nNotes; }));
    EXPECT_EQ(User::NoteList.front()->strSender, "Anselm");
    Press(eCmd::FR_DeleteFriend, FirstRow);
    Press(eCmd::FR_DeleteFriend); // he means it
    EXPECT_TRUE(AdvanceUntil([] { return !Has("Anselm"); }));

    Press(eCmd::FR_OpenFriend, 1);
    Press(eCmd::FR_AcceptFriend, FirstRow);
    EXPECT_TRUE(AdvanceUntil([] { return Has("Oswin"); }));

    Press(eCmd::FR_OpenFriend, 3);
    Press(eCmd::FR_FindFriend, 0, "Lisbet");
    ASSERT_TRUE(AdvanceUntil([] { return Friend::m_FindExplorer.size() == 1; }));
    Press(eCmd::FR_VisitFriend, FirstRow);
    ASSERT_TRUE(AdvanceUntil([] { return UserProfile::m_strUserName == "Lisbet"; }));
    // The name of the visited player is there before this second begins; it gives his window time
    // before Return leaves it.
    AdvanceFor(1);
    Press(eCmd::Return);
    Press(eCmd::FR_InviteFriend, FirstRow);
    Press(eCmd::CloseMsgBox);
    EXPECT_TRUE(AdvanceUntil([] { return Has("Lisbet"); }));

    // He has looked around, and somebody has seen him.
    ASSERT_TRUE(AdvanceUntil([] { return !User::FriendAcceptList.empty(); }));
    AdvanceFor(1);
    Press(eCmd::FR_OpenFriend, 1);
    Press(eCmd::FR_RejectFriend, FirstRow);
    // One rejection has to empty the list, so this holds only while a single request is waiting.
    EXPECT_TRUE(AdvanceUntil([] { return User::FriendAcceptList.empty(); }));

    Press(eCmd::Return);
    GoToLobby(Way::LogOutAndInAgain);
    EXPECT_TRUE(Has("Oswin") && Has("Lisbet") && !Has("Anselm"));
}

TEST_F(FriendTripTest, HelperFightsOnceAndRests) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Press(eCmd::ToArea);
    Press(eCmd::EnterMission, 0);
    Press(eCmd::AM_ClickMission);
    ASSERT_TRUE(AdvanceUntil([] { return CpUI_Party::UIState == CpUI_Party::eState::SelectFriend; }));
    // A reference and not a copy: the check after the battle has begun reads the same friend's new
    // time. The entry must therefore stay in place until then.
    const CFriend& Anselm = *User::FriendList[0];
    // A time in the past means that he is free. Once he has come along it lies in the future,
    // which the last line checks.
    EXPECT_LT(Anselm.data.tExplore, Clock::UtcSeconds());
    Press(eCmd::AM_SelectFriend, CpUI_Party::m_This->m_CpUIList_Friend->GetListIdx(0));
    Press(eCmd::ClickPartyMember, 0);
    Press(eCmd::PT_EnterBattle);
    // The helper is known by his table entry, and the side is compared too, so an enemy with the
    // same entry doesn't count.
    auto isHis = [&](const Ref<CUnit>& unit) {
        return unit->m_eUnitType == eUnitType::Ally && unit->m_UnitInfo->tbl == Anselm.LeaderUnit->tbl;
    };
    ASSERT_TRUE(ArriveAt(Stage::eState::Battle));
    EXPECT_TRUE(std::ranges::any_of(UnitMgr::Units(), isHis));
    EXPECT_GT(Anselm.data.tExplore, Clock::UtcSeconds());
}

// The game's parties have no place for the friend any more, and nobody in the place of who made room for him.
TEST_F(FriendTripTest, HelperFightsOnWhenTheLineIsLostAndTheOneInWhosePlaceHeStoodComesBack) {
    Program server([] {
        // Installed before Serve, so it holds from the first request. The counter moves for reward
        // requests alone, because && stops before it for others: the first makes it 1 and is cut,
        // the second makes it 2 and passes.
        Server::trouble = [](Message request) {
            static int nFight = 0;
            bool bCut = request == MessageOf<BATTLE_REWARD_REQ_C_TO_S>() && ++nFight == 1;
            return bCut ? Server::Trouble::CutAfter : Server::Trouble::None;
        };
        Serve();
    });
    Start(Way::NewPlayer);
    constexpr int Place = 2, StageOfThreeFights = 8;
    WorldMap::m_strCurAreaCode = "AreaN0005";
    UIMgr::Show(eUI::World);
    Press(eCmd::EnterMission, StageOfThreeFights);
    Press(eCmd::AM_ClickMission);
    ASSERT_TRUE(AdvanceUntil([] { return CpUI_Party::UIState == CpUI_Party::eState::SelectFriend; }));
    // The serial of his own hero has to be read before the friend takes that place, since it is
    // compared in battle and again after the login.
    const std::int64_t lOwn = Party::m_TempParty.CurParty()->m_aMember[Place]->serial;
    Press(eCmd::AM_SelectFriend, CpUI_Party::m_This->m_CpUIList_Friend->GetListIdx(0));
    Press(eCmd::ClickPartyMember, Place);
    Press(eCmd::PT_EnterBattle);
    ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle; }));
    Ref<CUnit> helper = UnitMgr::GetAlly(ePartyPos(Place));
    ASSERT_NE(helper->m_UnitInfo->data.Serial, lOwn);
    // The same unit is held through all the fights. If it were set up anew from other data after
    // the cut, its greatest health would be likely to differ.
    const float fHealth = helper->MaxHealth();
    EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::Win);
    EXPECT_EQ(helper->MaxHealth(), fHealth);

    Cmd_ToLobby();
    ASSERT_TRUE(ArriveAt(eUI::Lobby));
    GoToLobby(Way::LogOutAndInAgain);
    EXPECT_EQ(User::aParty[eParty::Normal]->CurParty()->m_aMember[Place]->serial, lOwn);
}
