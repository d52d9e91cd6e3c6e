/*
 * The practice server fails while a victory, a bounty, a party change or a quest reward is on its
 * way to it. Either it dies of the request and another one follows, or it hangs and later goes on,
 * or the test itself replaces it. The tests then check that the game reconnects or carries on and
 * that nothing is lost. Several finish with ComeBack, so that the last check sees what a fresh
 * login brings rather than what the game still remembered.
 */
#include "modes/WantedSys.h"
#include "net/protocol/BattleResult.h"
#include "net/protocol/Party.h"
#include "net/protocol/Quest.h"
#include "party/CpUI_Party.h"
#include "player/ServerDate.h"
#include "practice/StageTrip.h"
#include "quests/Quest.h"
#include "rewards/CpUI_Reward_Quest.h"

#include <unistd.h>

// The server dies or hangs at the worst moment and comes back. What the player has won or changed is there
// afterwards, and he goes on.

namespace {

class LostServerTest : public StageTripTest {
protected:
    // It dies of the request, and another one takes its place.
    template <class Request> static void ServeDespite() {
        // The temporary Program ends with this statement, so the second server starts only when
        // the first is gone. How the first one ended is not looked at.
        Program(ServeUntil<Request>).HasSucceeded();
        Serve();
    }
    // What the server knows is what counts.
    void ComeBack() { GoToLobby(Way::LogOutAndInAgain); }

    // Somebody leaves the party.
    static constexpr Step Change[] = {{eCmd::PT_EditParty}, {eCmd::ClickPartyMember, 1}};
    // Kept apart from Change so that a test can break the line between the edit and its storing.
    static constexpr Step Keep[] = {{eCmd::PT_ApplyEditParty}};
    // Serial 0 marks an empty place. Change takes out the member at place 1, and this looks at the
    // player's own first party, not at the one being edited.
    static bool IsChanged() { return User::aParty[eParty::Normal]->m_aParty[0]->m_aMember[1]->serial == 0; }
    static bool IsOnline() { return Net::eConnectState(LINE::GAME) == CONNECT_STATE::CONNECT; }
};

}

TEST_F(LostServerTest, VictoryIsPaidByTheNextOne) {
    Program server(ServeDespite<BATTLE_REWARD_REQ_C_TO_S>);
    Start(Way::NewPlayer);
    int nMoney = User::data.nMoney;
    ASSERT_TRUE(EnterBattle("Stage1000"));
    ASSERT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::Win);
    EXPECT_GE(User::data.nMoney, nMoney + RewardSys::m_nGold);
    Cmd_SC_ButtonCombine(2, 0);
    ASSERT_TRUE(ArriveAt(eUI::Lobby));
    // Read again in the lobby, so that the comparison after the login is with the final sum,
    // whatever came on top of the battle's gold.
    nMoney = User::data.nMoney;
    ComeBack();
    EXPECT_EQ(User::data.nMoney, nMoney);
}

TEST_F(LostServerTest, BountyIsPaidInFullByTheNextOne) {
    Program server(ServeDespite<BATTLE_REWARD_REQ_C_TO_S>);
    Start(Way::NewPlayer);
    // Today's first bounty is set by hand, since the battle is entered directly and not through
    // the bounty window. Its strDesc holds the sum as text, hence the comparison by ToText below.
    const auto& wanted = WantedSys::m_WantedTbl = WantedTbl::GetDataList(ServerDate(Now()).weekday)->front();
    ASSERT_TRUE(EnterBattle(wanted->strStage));
    ASSERT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::Win);
    EXPECT_EQ(ToText(RewardSys::m_aReward[0].nOverlapedCnt), wanted->strDesc);
}

TEST_F(LostServerTest, VictoryIsPaidWhenTheServerHangsLongerThanAnybodyWaits) {
    Program server(Serve);
    Start(Way::NewPlayer);
    ASSERT_TRUE(EnterBattle("Stage1000"));
    // Enemies are felled only before the last fight. With nStepCnt 3 they fall while the count is
    // 1 or 2, and the wait ends as soon as the third fight runs, with its enemies still standing.
    int nFights = Stage::m_Stage->tbl->nStepCnt;
    ASSERT_TRUE(PlayUntil([&] {
        bool bLast = Stage::m_Stage->m_Data.wCurProcCnt >= nFights;
        if (!bLast) Fell(eUnitType::Enemy);
        return bLast && Stage::m_bBattle;
    }));
    // This must come before the last blow, so that the request for the reward meets a server that
    // doesn't answer. The money is noted before that blow too, so the later growth includes this
    // victory.
    server.Hang();
    int nMoney = User::data.nMoney;
    ASSERT_TRUE(PlayUntil([] {
        Fell(eUnitType::Enemy);
        return Stage::m_bWaitRecvBattleRewardRes;
    }));
    // Long enough for the game to stop waiting and go home unanswered. The reward is expected only
    // after GoOn, when the player is already in the lobby.
    AdvanceFor(61);
    ASSERT_TRUE(ArriveAt(eUI::Lobby));
    server.GoOn();
    ASSERT_TRUE(AdvanceUntil([] { return !Stage::m_bWaitRecvBattleRewardRes; }));
    EXPECT_GT(User::data.nMoney, nMoney);
    EXPECT_TRUE(EnterBattle("Stage1001"));
}

TEST_F(LostServerTest, PartyIsStoredByTheNextOne) {
    Program server(ServeDespite<UPDATE_PARTYINFO_REQ_C_TO_S>);
    Start(Way::NewPlayer);
    Cmd_ToParty(int(CpUI_Party::eState::HeroManagement));
    ASSERT_TRUE(Way::Go(Change) && Way::Go(Keep));
    ASSERT_TRUE(IsChanged());
    // The loss has to be seen first. Waiting for IsOnline alone could succeed at once on the old
    // line.
    ASSERT_TRUE(AdvanceUntil([] { return !IsOnline(); }) && AdvanceUntil(IsOnline));
    Cmd_ToLobby();
    ComeBack();
    EXPECT_TRUE(IsChanged());
}

TEST_F(LostServerTest, PartyIsStoredByOneThatHangs) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Cmd_ToParty(int(CpUI_Party::eState::HeroManagement));
    server.Hang();
    ASSERT_TRUE(Way::Go(Change) && Way::Go(Keep));
    AdvanceFor(15);
    Cmd_ToLobby();
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Lobby);
    // The login in ComeBack needs a server that answers, so it goes on before that. The lobby
    // above had to open without it.
    server.GoOn();
    ComeBack();
    EXPECT_TRUE(IsChanged());
}

// In the town, where nothing is asked of it, and in the middle of a change
TEST_F(LostServerTest, HeGoesOnWithAnotherOneWhereverHeIs) {
    // Optional, so that the test can end one server, see the line go down, and only then start the
    // next.
    std::optional<Program> server(Serve);
    Start(Way::NewPlayer);
    // The first pass loses the server in the lobby, the second with an edit open. Keep follows
    // after the loop, so the unsaved edit has to outlive the change of servers.
    for (bool bInTown : {true, false}) {
        if (!bInTown) {
            Cmd_ToParty(int(CpUI_Party::eState::HeroManagement));
            ASSERT_TRUE(Way::Go(Change));
        }
        server.reset();
        ASSERT_TRUE(AdvanceUntil([] { return !IsOnline(); }));
        server.emplace(Serve);
        ASSERT_TRUE(AdvanceUntil(IsOnline));
    }
    ASSERT_TRUE(Way::Go(Keep));
    Cmd_ToLobby();
    ComeBack();
    EXPECT_TRUE(IsChanged());
}

TEST_F(LostServerTest, RewardIsClaimedFromTheNextOne) {
    Program server(ServeDespite<QUEST_REWARD_REQ_C_TO_S>);
    Start(Way::NewPlayer);
    auto done = std::ranges::find(User::QuestInfo[eQuestType::Daily], eQuestState::Reward,
                                  [](auto& quest) { return Quest::StateOf(*quest); });
    ASSERT_NE(done, User::QuestInfo[eQuestType::Daily].end());
    // When the line is back, all quests are loaded anew.
    auto quest = [nChain = int((*done)->m_Data.byType)] {
        // Looked up by type at each call, because a quest found before the line broke may no
        // longer be in the list. It relies on a daily quest of this type being there after
        // loading.
        return *std::ranges::find(User::QuestInfo[eQuestType::Daily], nChain,
                                  [](auto& each) { return int(each->m_Data.byType); });
    };
    // He touches the button until something comes of it.
    EXPECT_TRUE(AdvanceUntil([&, fNext = 0.0f]() mutable {
        // The first claim goes out at once, as fNext starts at 0, and the others at least three
        // seconds apart. The first server dies of a claim, so a later one has to reach its
        // successor.
        if (Clock::RealTime() >= fNext) {
            Quest::Claim(quest());
            fNext = Clock::RealTime() + 3;
        }
        return CpUI_Reward_Quest::IsPlay();
    }));
    EXPECT_EQ(Quest::StateOf(*quest()), eQuestState::Clear);
}
