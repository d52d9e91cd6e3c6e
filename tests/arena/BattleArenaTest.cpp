/*
 * Plays the server for the arena and checks when a fight, a purchase or a refresh may go out. A
 * start first asks for the counts, and only a fitting answer to that request leads on to the
 * request for the stage. Opening the arena is a longer chain: rank, opponents, then their
 * equipment party by party. Requests are taken with Expect or TakeRest, so an empty rest proves
 * that nothing more was sent.
 */
#include "arena/BattleArena.h"

#include "arena/CpUI_BattleArena.h"
#include "arena/CpUI_BattleArena_Preview.h"
#include "net/protocol/Explore.h"
#include "net/protocol/NetResult.h"
#include "party/Party.h"
#include "player/User.h"
#include "practice/People.h"
#include "support/AnsweredTest.h"
#include "ui/commands/Commands.h"

namespace {

using enum NET_RESULT;

class BattleArenaTest : public AnsweredTest {
protected:
    BattleArenaTest() {
        for (std::string_view name : {"Anselm", "Oswin"}) {
            auto enemy = Shared<CBAUserInfo>::Make();
            enemy->strName = name;
            BattleArena::m_aEnemy.push_back(enemy);
        }
        // Chooses Oswin, the second of the two opponents made above, whose name the request for
        // the stage must carry.
        BattleArena::m_nEIdx = 1;
    }
    // With the default values a fight is allowed: three are left and there is no waiting time. The
    // end of the wait is sent as Now plus nCoolTime, beside Now itself, so the client can work out
    // what remains from the server's own clock.
    void SendCounts(NET_RESULT result, int nType, int nRemain = 3, int nCoolTime = 0) {
        constexpr std::int64_t Now = 1'700'000'000;
        server.Send(ARENA_UPDATE_COUNT_RES_S_TO_C{
            {I32(result)}, U8(nType), I32(nRemain), I64(Now + nCoolTime), {}, {}, I32(40), {}, I64(Now)});
        // The answer is handled before this returns, so the caller can check its effects at once.
        server.AdvanceUntilHandled();
    }
};

}

TEST_F(BattleArenaTest, MorePartiesFightInBetterClasses) {
    // The ranks stand at both edges of each step: 5 parties up to rank 5, then 4 up to 20, 3 up to
    // 200, 2 up to 800 and 1 beyond.
    constexpr std::pair<int, int> steps[] = {{1, 5},   {5, 5},   {6, 4},   {20, 4},  {21, 3},
                                             {200, 3}, {201, 2}, {800, 2}, {801, 1}, {99'999, 1}};
    for (auto [nRank, nParties] : steps)
        EXPECT_EQ(BattleArena::CalcBattleArenaPartyCnt(nRank), nParties) << nRank;
}

TEST_F(BattleArenaTest, StartPressedTwiceAndCrossedByRefreshesIsOneFight) {
    // One refresh is already on its way when the start is pressed twice, and another follows. The
    // four calls together make a single request, whose answer must still lead to the fight: the -1
    // of the later refresh must not wipe out the chosen opponent.
    BattleArena::SendBattleArenaCountUpdateReq(2, -1);
    Cmd_EnterBattleArena();
    Cmd_EnterBattleArena();
    BattleArena::SendBattleArenaCountUpdateReq(2, -1);
    server.Expect<ARENA_UPDATE_COUNT_REQ_C_TO_S>();
    SendCounts(RES_UPDATE_BATTLE_ARENA_INFO, 2);
    EXPECT_EQ(server.Expect<ENTER_STAGE_REQ_C_TO_S>().szTargetUserName, "Oswin");
    EXPECT_TRUE(server.TakeRest().empty());
}

TEST_F(BattleArenaTest, OnlyTheAnswerToAStartBeginsAFight) {
    // Each row spoils the start in some way: by the opponent, the result, the type, the counts or
    // the money. In the fifth row no fight is left and the wait isn't over either, and
    // STR_MSG_BA01 shows that the missing fights are looked at first.
    struct {
        int nEnemyIdx;
        NET_RESULT result;
        int nType, nRemain, nCoolTime;
        std::string_view strTold;
    } const cases[] = {
        {-1, RES_UPDATE_BATTLE_ARENA_INFO, 2, 3, 0, ""},
        {2, RES_UPDATE_BATTLE_ARENA_INFO, 2, 3, 0, ""}, // there is no such opponent
        {0, RES_SUCCESS, 2, 3, 0, ""},
        {0, RES_UPDATE_BATTLE_ARENA_INFO, 0, 3, 0, ""},
        {0, RES_UPDATE_BATTLE_ARENA_INFO, 2, 0, 60, "STR_MSG_BA01"},
        {0, RES_UPDATE_BATTLE_ARENA_INFO, 2, 3, 60, "STR_MSG_BA00"},
        {0, RES_NEED_MORE_GEM, 2, 3, 0, "STR_MESSAGE_27_6"},
    };
    for (const auto& test : cases) {
        BattleArena::SendBattleArenaCountUpdateReq(2, test.nEnemyIdx);
        server.Expect<ARENA_UPDATE_COUNT_REQ_C_TO_S>();
        SendCounts(test.result, test.nType, test.nRemain, test.nCoolTime);
        EXPECT_EQ(Told(), test.strTold.empty() ? "" : KW::Get(test.strTold));
        // However the count request ends, no request for the stage may follow.
        EXPECT_TRUE(server.TakeRest().empty());
    }
}

TEST_F(BattleArenaTest, NumbersThatNameNoPlaceAreLeftOut) {
    BattleArena::SendBattleArenaUserRankReq(0);
    Answer<ARENA_USER_RANK_REQ_C_TO_S>();
    server.Expect<ARENA_FIND_MATCH_UNIT_REQ_C_TO_S>();
    const Person& person = *People::Find("Anselm");
    ARENA_FIND_MATCH_UNIT_RES_S_TO_C opponent{
        .nRank = I32(7), .szName = Text<14>("Anselm"), .wUserLv = U16(70)};
    // Slot 6 names no place in a party, so the first party gets no leader, while slot 1 gives the
    // second one its leader. Both hold the same units, so only the slot makes the difference.
    opponent.byLeaderIdx = {U8(6), U8(1)};
    opponent.aParty_Unit[0] = opponent.aParty_Unit[1] = person.GetParty().units;
    Come(opponent);
    // Opponent 4 ends the list even though he is refused. The one that was accepted stays, and the
    // client goes on to ask for equipment.
    Come(ARENA_FIND_MATCH_UNIT_RES_S_TO_C{{I32(1)}, U8(4)}); // the last one is refused
    ASSERT_EQ(BattleArena::m_aEnemy.size(), 1u);
    const CPartyInfo& parties = BattleArena::m_aEnemy[0]->m_Party;
    EXPECT_FALSE(parties.m_aParty[0]->Leader());
    EXPECT_TRUE(parties.m_aParty[1]->Leader());

    server.Expect<ARENA_FIND_MATCH_ITEM_REQ_C_TO_S>();
    // The parties are numbered 0 to 4. An answer for party 5 neither brings the next question nor
    // opens the arena.
    Come(ARENA_FIND_MATCH_ITEM_RES_S_TO_C{.szName = Text<14>("Anselm"), .byPartyIdx = U8(5)});
    EXPECT_TRUE(server.TakeRest().empty());
    EXPECT_FALSE(CpUI_BattleArena::IsShow());
    // Missing opponents have no equipment either, but the arena opens.
    for (int i = 0; i < 4; ++i) Come(ARENA_FIND_MATCH_ITEM_RES_S_TO_C{{I32(i % 2)}, {}, U8(i), U8(4)});
    // Two of the four answers are refusals, as i % 2 alternates the result between 0 and 1, yet
    // each one brings the next question.
    EXPECT_EQ(server.TakeRest().size(), 4u);
    // Party 4 of opponent 4 is the last step of the chain, and its answer opens the arena.
    const ARENA_FIND_MATCH_ITEM_RES_S_TO_C last{.byEnemyIdx = U8(4), .byPartyIdx = U8(4)};
    Come(last);
    EXPECT_TRUE(CpUI_BattleArena::IsShow());
    EXPECT_EQ(server.TakeRest().size(), 1u); // what is left today

    // He has paid for others.
    SendCounts(RES_UPDATE_BATTLE_ARENA_INFO, 2);
    ComeAwaited(last);
    server.Expect<ARENA_UPDATE_COUNT_REQ_C_TO_S>();
}

TEST_F(BattleArenaTest, WhoComesBackWithinTwoSecondsIsIgnoredUnlessABoxIsOpen) {
    // Tells whether a rank request went out. If so, it is refused, which leaves a box open, and
    // that open box lets the next call through without a wait.
    auto isLetIn = [&] {
        BattleArena::SendBattleArenaUserRankReq(0);
        if (server.TakeRest().empty()) return false;
        Come(ARENA_USER_RANK_RES_S_TO_C{{I32(1)}}); // refused, in a box
        return true;
    };
    EXPECT_TRUE(isLetIn());
    EXPECT_TRUE(isLetIn());
    EXPECT_EQ(Told(), KW::Get("STR_REFUSED"));
    // Told has dealt with the box, so the two seconds count again and this call sends nothing.
    EXPECT_FALSE(isLetIn());
    AdvanceFor(2.1f);
    // The ignored call isn't made up for later: even after the wait, a request goes out only when
    // he asks again.
    EXPECT_TRUE(server.TakeRest().empty());
    EXPECT_TRUE(isLetIn());
}

TEST_F(BattleArenaTest, PurchaseWaitsUntilTheServerHasCountedAndIsPaidOnce) {
    auto buy = [] {
        // The gems are filled up on each call, so what was spent before can't be the reason why a
        // second purchase sends nothing.
        User::SetMoney(eMoneyType::Gem, 1000);
        for (int i = 0; i < 3; ++i) Cmd_BattleArena_Init_RemainCnt(); // asked, agreed, and pressed again
    };
    // This refresh, type 2, is still unanswered while the player buys. The purchase, type 1, is
    // therefore held back and goes out after the answer.
    BattleArena::SendBattleArenaCountUpdateReq(2, -1);
    buy();
    EXPECT_EQ(server.Expect<ARENA_UPDATE_COUNT_REQ_C_TO_S>().byType, 2);
    EXPECT_TRUE(server.TakeRest().empty());
    SendCounts(RES_UPDATE_BATTLE_ARENA_INFO, 2);
    EXPECT_EQ(server.Expect<ARENA_UPDATE_COUNT_REQ_C_TO_S>().byType, 1);
    // The first purchase is on its way but not answered, so three more presses must not send
    // another. The connecting window stays until the answer comes.
    buy();
    EXPECT_TRUE(CpUI_Connecting::IsShow());
    SendCounts(RES_SUCCESS, 1);
    EXPECT_FALSE(CpUI_Connecting::IsShow());
    EXPECT_TRUE(server.TakeRest().empty());
}

TEST_F(BattleArenaTest, ServerIsAskedOnceWhenTheRestIsOver) {
    BattleArena::m_tCoolTime = User::RunningTime() + 2;
    // Fights are left, so only the waiting time can keep the preview shut.
    User::data.byBattleArenaCnt = 3;
    CpUI_BattleArena::Show(true);
    AdvanceFor(1);
    EXPECT_TRUE(CpUI_BattleArena::m_This->m_goCoolTime->IsActive());
    Cmd_BA_Show_Preview(0);
    EXPECT_FALSE(CpUI_BattleArena_Preview::IsShow());
    EXPECT_EQ(Told(), "");
    EXPECT_TRUE(server.TakeRest().empty());
    // Three seconds have now gone by and the wait of two is over. The window is drawn again and
    // again meanwhile, yet the end of the wait may cause one request only.
    AdvanceFor(2);
    EXPECT_FALSE(CpUI_BattleArena::m_This->m_goCoolTime->IsActive());
    EXPECT_EQ(server.TakeRest().size(), 1u);
}

TEST_F(BattleArenaTest, FirstVisitorFightsWithThePartyOfHisAdventures) {
    auto isIn = [](eParty type) { return Party::GetFirstPartyIdx(type) == 0; };
    // Empties the arena's party. Opening the arena then fills it from the party of type Normal and
    // sends one request to store it.
    User::aParty[eParty::BattleArena]->Init(true);
    CpUI_BattleArena::Show(true);
    EXPECT_TRUE(isIn(eParty::BattleArena));
    EXPECT_EQ(server.TakeRest().size(), 1u);

    // Without one, nothing is stored, however often the server brings news.
    CpUI_BattleArena::Show(false);
    User::aParty[eParty::BattleArena]->Init(true);
    User::aParty[eParty::Normal]->Init(true);
    CpUI_BattleArena::Show(true);
    // Both parties are empty now, so there is nothing to copy. News of the arena party must not
    // start a request either, and three messages in a row show that none adds up.
    for (int i = 0; i < 3; ++i) Come(UPDATE_PARTYINFO_RES_S_TO_C{U8(eParty::BattleArena)});
    EXPECT_TRUE(server.TakeRest().empty());
}
