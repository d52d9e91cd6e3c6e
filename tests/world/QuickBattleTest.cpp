/*
 * Checks quick battles, alone and in runs of five, from the command to the result that comes back.
 * The commands send requests to a Peer at the other end of the game line, and the tests count or
 * read what arrives there. A run lives in static members of CpUI_WorldMap and moves on only when
 * Update_ProcQuickBattle_5 is called, which WaitOnMap does once a frame. Results are handed in
 * with Come, and until they are there further battles are held back.
 */
#include "battle/Stage.h"
#include "net/Net.h"
#include "net/protocol/BattleResult.h"
#include "party/Party.h"
#include "rewards/CpUI_Reward_QuickBattle.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_WorldMap.h"

namespace {

// Somebody with tickets for six battles chooses a stage that he has won with three stars.
class QuickBattleTest : public PlayerWindowTest {
protected:
    // Twelve tickets at two a battle are enough for six, and 100 stamina at four a battle for 25,
    // so a run of five lacks nothing. Whatever connecting sends is taken away at the end, so that
    // Sent counts only battles.
    QuickBattleTest() {
        LoadTable("ItemData", "wIdx\tcode\titemType\n20\tRaidTick0\tRaidTicket\n");
        User::AddItem(MakeItem(20, 70, 12), false);
        m_Tbl = {.wIdx = 7, .nCostSP = 4, .nBattleTicket = 2};
        Stage::m_Stage = Shared<CStage>::Make();
        Stage::m_Stage->tbl = &m_Tbl;
        Stage::m_Stage->m_Data.byRank = 3;
        User::CurArea = Shared<CArea>::Make();
        User::data.nSp = 100;
        m_Server.Connect(LINE::GAME);
        m_Server.Rest();
    }
    // How many battles have been asked for.
    std::size_t Sent() { return m_Server.Rest().size(); }
    // The map counts the time.
    void WaitOnMap(float fSeconds) {
        // The map window isn't opened in these tests, so its counting is called by hand after
        // every frame.
        for (float fTime = 0; fTime < fSeconds; fTime += FrameLength) {
            Advance();
            CpUI_WorldMap::Update_ProcQuickBattle_5();
        }
    }

    CStageData m_Tbl;
    Peer m_Server;
};

}

TEST_F(QuickBattleTest, BattleIsAskedForWithItsTickets) {
    Cmd_AM_UseQuickBattle();
    auto req = m_Server.Expect<QUICKBATTLE_REQ_C_TO_S>();
    EXPECT_EQ(req.wStageIdx, 7);
    EXPECT_EQ(req.nTicketCost, 2);
}

TEST_F(QuickBattleTest, NobodyFightsWithoutWhatItTakes) {
    // Each case takes away one thing and leaves the rest as it was: 13 tickets are wanted where he
    // has 12, two stars instead of three, 3 stamina for a price of 4, and a bag with a single
    // place, which the tickets fill.
    struct {
        std::string_view strWhat;
        std::function<void()> lack;
    } cases[] = {
        {"open stage", [] { CpUI_WorldMap::m_bBlock = true; }},
        {"tickets", [this] { m_Tbl.nBattleTicket = 13; }},
        {"stars", [] { Stage::m_Stage->m_Data.byRank = 2; }},
        {"stamina", [] { User::data.nSp = 3; }},
        {"bag", [] { User::data.byItemSlotCnt = 1; }},
    };
    for (const auto& c : cases) {
        // Copied before the lack sets in and put back at the end of the round; otherwise a later
        // case would be refused for the reason of an earlier one.
        CStageData tbl = m_Tbl;
        USER_DATA user = User::data;
        c.lack();
        Cmd_AM_UseQuickBattle();
        Cmd_AM_UseQuickBattle_5();
        EXPECT_TRUE(MsgBox::bShow()) << c.strWhat;
        EXPECT_EQ(Sent(), 0u) << c.strWhat;
        EXPECT_FALSE(CpUI_WorldMap::m_bDoingQuickBattle_5) << c.strWhat;
        MsgBox::Close(true);
        m_Tbl = tbl;
        User::data = user;
        CpUI_WorldMap::m_bBlock = false;
        Stage::m_Stage->m_Data.byRank = 3;
    }
}

TEST_F(QuickBattleTest, RunHasFiveBattlesASecondApart) {
    Cmd_AM_UseQuickBattle_5();
    // The first battle is asked for at once and the second after a second, so 1.5 seconds give
    // two. Sent takes away what it counts, so the long wait below yields only the other three.
    WaitOnMap(1.5f);
    Cmd_AM_UseQuickBattle(); // doesn't disturb it
    EXPECT_EQ(Sent(), 2u);
    WaitOnMap(10);
    EXPECT_EQ(Sent(), 3u);
    EXPECT_FALSE(CpUI_WorldMap::m_bDoingQuickBattle_5);
}

TEST_F(QuickBattleTest, StoppedRunStillTakesWhatIsOnItsWay) {
    Cmd_AM_UseQuickBattle_5();
    // Set by hand, as if one result of the run had already been shown.
    CpUI_WorldMap::m_nQuickBattleRecvCnt = 1;
    Cmd_AM_CloseQuickBattleReward();
    EXPECT_TRUE(MsgBox::bShow());
    WaitOnMap(3);
    Cmd_AM_UseQuickBattle(); // too early
    EXPECT_EQ(Sent(), 1u);
    EXPECT_EQ(CpUI_WorldMap::m_nQuickBattleRecvCnt, 1);
    // The outstanding result is what frees the way: the press before it was refused, the one after
    // it sends a battle and sets the count of received results back to 0.
    BATTLE_REWARD_RES_S_TO_C result{.byStageRank = U8(3)};
    result.nUserSp = 100;
    Come(result);
    Cmd_AM_UseQuickBattle();
    EXPECT_EQ(Sent(), 1u);
    EXPECT_EQ(CpUI_WorldMap::m_nQuickBattleRecvCnt, 0);
}

TEST_F(QuickBattleTest, SecondPressIsNoSecondBattle) {
    for (int i = 0; i < 2; ++i) Cmd_AM_UseQuickBattle();
    EXPECT_EQ(Sent(), 1u);
    // After half a minute without an answer a press brings a message rather than another request.
    AdvanceFor(30.1f);
    Cmd_AM_UseQuickBattle(); // he doesn't know whether he has paid for it
    EXPECT_EQ(Sent(), 0u);
    EXPECT_TRUE(MsgBox::bShow());
}

TEST_F(QuickBattleTest, AlikeResultsOfARunAllCount) {
    Cmd_AM_UseQuickBattle_5();
    WaitOnMap(1.5f);
    // The two results are equal to the last byte, yet both must be paid out: 5 and 5 make 10, and
    // nothing is waited for any more.
    for (int i = 0; i < 2; ++i) Come(BATTLE_REWARD_RES_S_TO_C{.nRewardMoney = I32(5), .byStageRank = U8(3)});
    EXPECT_EQ(User::data.nMoney, 10);
    EXPECT_EQ(CpUI_WorldMap::m_nQuickBattleWaitCnt, 0);
}

TEST_F(QuickBattleTest, RunEndsWithTheLine) {
    Cmd_AM_UseQuickBattle_5();
    EXPECT_EQ(Sent(), 1u);
    Net::Disconnect(LINE::GAME);
    // Long enough for the second battle to fall due, which is when the run has to notice that the
    // line is gone.
    WaitOnMap(1.5f);
    EXPECT_FALSE(CpUI_WorldMap::m_bDoingQuickBattle_5);
}

TEST_F(QuickBattleTest, RunStaysInItsStage) {
    Cmd_AM_UseQuickBattle_5();
    // A run remembers the stage where it began, so the second request too must name stage 7 and
    // not 8.
    CStageData other = {.wIdx = 8, .nBattleTicket = 1};
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = &other;
    WaitOnMap(1.5f);
    for (int i = 0; i < 2; ++i) EXPECT_EQ(m_Server.Expect<QUICKBATTLE_REQ_C_TO_S>().wStageIdx, 7);
}

TEST_F(QuickBattleTest, ResultCountsForTheStageWhereItWasFought) {
    // This handle keeps the stage within reach after Stage::m_Stage has been replaced.
    Shared<CStage> fought = Stage::m_Stage;
    Cmd_AM_UseQuickBattle();
    Stage::m_Stage = Shared<CStage>::Make(); // the player looks at another one by now
    Stage::m_Stage->tbl = &m_Tbl;
    Stage::m_Stage->m_Data.byRank = 3;
    AdvanceFor(10.1f);
    Cmd_AM_UseQuickBattle(); // and can't fight there before he has heard of the first
    Come(BATTLE_REWARD_RES_S_TO_C{.wStageExp = U16(20), .byStageLevel = U8(3), .byStageRank = U8(3)});
    EXPECT_EQ(fought->Exp(), 20);
    EXPECT_EQ(Stage::m_Stage->Exp(), 0);
}
