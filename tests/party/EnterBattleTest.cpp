/*
 * Follows the way into a battle: the explorer request, the party window it opens, the press that
 * asks for the stage, and the automatic repeat. The fixture puts one knight into the first party
 * of two kinds, gives the current stage a table row of its own and connects the game line. Tests
 * change that row or the user's data, hand in answers with Come, and let time pass with
 * AdvanceFor, because several waits end by the clock.
 */
#include "battle/Stage.h"
#include "net/protocol/NetResult.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "player/User.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/PlayerWindowTest.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"

namespace {

using eState = CpUI_Party::eState;

class EnterBattleTest : public PlayerWindowTest {
protected:
    EnterBattleTest() {
        User::AddUnit(MakeUnit(Knight, 1), false);
        for (eParty type : {eParty::Normal, eParty::Raid}) {
            CPartyInfo::CParty::CMember& knight = *User::aParty[type]->m_aParty[0]->m_aMember[0];
            knight.serial = 1;
            knight.bLeader = true;
        }
        // The stage only points at m_Tbl, so whatever a test writes there later counts at once.
        Stage::m_Stage = Shared<CStage>::Make();
        Stage::m_Stage->tbl = &m_Tbl;
        m_Server.Connect(LINE::GAME);
    }

    CStageData m_Tbl;
    Peer m_Server;
};

}

TEST_F(EnterBattleTest, LostAnswerBlocksTheWayForTenSeconds) {
    Party::SendExplorerInfoReq(7);
    // A second request is swallowed while the first is unanswered. After 10.1 seconds the wait has
    // run out, and an answer frees the way immediately.
    Party::SendExplorerInfoReq(7);
    EXPECT_EQ(m_Server.TakeRest().size(), 1u);
    AdvanceFor(10.1f);
    Party::SendExplorerInfoReq(7);
    EXPECT_EQ(m_Server.TakeRest().size(), 1u);
    Come(EXPLORER_INFO_RES_S_TO_C());
    Party::SendExplorerInfoReq(7);
    EXPECT_EQ(m_Server.TakeRest().size(), 1u);
}

TEST_F(EnterBattleTest, EachStageOpensTheWindowInItsState) {
    // The order of the rows matters: BattleArena sets no state here, so it shows the EnterWanted
    // that the row before it has left.
    struct {
        eStageType type;
        eState state;
        eParty party = eParty::Normal;
    } cases[] = {
        {eStageType::Normal, eState::SelectFriend},
        {eStageType::Raid, eState::EnterRaid, eParty::Raid},
        {eStageType::Wanted, eState::EnterWanted},
        {eStageType::BattleArena, eState::EnterWanted}, // stays as it was
        {eStageType::Labyrinth, eState::EnterLabyrinth},
        {eStageType::HallOfHeroes, eState::EnterHallOfHeroes},
    };
    for (auto [type, state, party] : cases) {
        m_Tbl.StageType = type;
        Party::SendExplorerInfoReq(1);
        Come(EXPLORER_INFO_RES_S_TO_C());
        EXPECT_EQ(CpUI_Party::UIState, state);
        EXPECT_EQ(Party::m_eParty, party);
    }
}

TEST_F(EnterBattleTest, AnswerThatNobodyWaitsForOpensNothing) {
    // The refusal ends the first wait, so the good answer behind it finds nobody waiting. The
    // second wait has run out before its answer comes.
    EXPLORER_INFO_RES_S_TO_C refusal;
    refusal.nResult = 1;
    Party::SendExplorerInfoReq(7);
    Come(refusal);
    EXPECT_TRUE(MsgBox::bShow());
    Come(EXPLORER_INFO_RES_S_TO_C()); // twice
    Party::SendExplorerInfoReq(7);
    AdvanceFor(10.1f);
    Come(EXPLORER_INFO_RES_S_TO_C()); // too late
    EXPECT_FALSE(CpUI_Party::IsShow());
}

TEST_F(EnterBattleTest, RewardsNeedRoom) {
    // A sword needs room among the items and a knight among the units, and room for units doesn't
    // help a piece. Essence and card pass with both bags at 0, while the code Nothing is refused
    // with both open.
    struct {
        eRewardType kind;
        std::string_view code;
        bool bItems, bUnits, bHasRoom; // which bags have room
    } cases[] = {
        {eRewardType::Item, "Sword", true, false, true},   {eRewardType::Item, "Sword", false, true, false},
        {eRewardType::Item, "Piece", false, true, false},  {eRewardType::Item, "Essence", false, false, true},
        {eRewardType::Item, "Card", false, false, true},   {eRewardType::Unit, "Knight", true, false, false},
        {eRewardType::Item, "Nothing", true, true, false},
    };
    for (auto [kind, code, bItems, bUnits, bHasRoom] : cases) {
        m_Tbl.nMaxlv_Kind = kind;
        m_Tbl.Maxlv_Code = code;
        User::data.byItemSlotCnt = bItems ? 10 : 0;
        User::data.byUnitSlotCnt = bUnits ? 10 : 0;
        EXPECT_EQ(Party::CheckInvenForStageMaxReward(&m_Tbl), bHasRoom) << code;
        MsgBox::Close(true);
    }
}

TEST_F(EnterBattleTest, BattleIsRepeatedUntilABagIsFullOrThePlayerStopsIt) {
    Party::OpenForBattleReady(int(eState::EnterLabyrinth));
    // The request is due between 2.9 and 3.1 seconds, so this stops just short of it, and the 0.2
    // seconds that follow decide what happens.
    auto repeat = [&] {
        Party::StartReEnter();
        EXPECT_TRUE(User::bAutoReplay);
        AdvanceFor(2.9f);
        EXPECT_EQ(m_Server.TakeRest().size(), 0u);
    };
    repeat();
    AdvanceFor(0.2f);
    EXPECT_EQ(m_Server.Rest(), List<std::string>{"ENTER_STAGE_REQ_C_TO_S"});
    Connecting::Show(false); // he has been there

    repeat();
    Party::StopReEnter();
    AdvanceFor(0.2f);
    EXPECT_EQ(m_Server.TakeRest().size(), 0u);
    EXPECT_TRUE(User::bAutoReplay); // goes on with the next floor

    repeat();
    // The room vanishes during the wait, so it has to be checked again when the wait ends.
    User::data.byItemSlotCnt = 0;
    AdvanceFor(0.2f);
    EXPECT_FALSE(User::bAutoReplay);
    EXPECT_TRUE(MsgBox::bShow());
    EXPECT_EQ(m_Server.TakeRest().size(), 0u);
}

TEST_F(EnterBattleTest, EmptyPartyGivesWayToTheFirstOneThatCanFight) {
    Party::OpenForBattleReady(int(eState::SelectFriend));
    // Only party 0 has a hero. The press must move the choice from 2 to 0 and still send its
    // request, without a second press.
    Press(eCmd::SelectParty, 2);
    m_Server.Rest();
    Press(eCmd::PT_EnterBattle);
    EXPECT_EQ(Party::m_TempParty.m_byCurPartyIdx, 0);
    EXPECT_EQ(m_Server.Rest(), List<std::string>{"ENTER_STAGE_REQ_C_TO_S"});
}

TEST_F(EnterBattleTest, WhoeverCannotRepeatABattleCanStillPrepareIt) {
    m_Tbl.StageType = eStageType::Normal;
    m_Tbl.nCostSP = 5;
    Party::OpenForBattleReady(int(eState::SelectFriend));
    ENTER_STAGE_RES_S_TO_C refusal;
    refusal.wStageIdx = m_Tbl.wIdx;
    // nSp picks both the refusal and the party pressed afterwards. With 0 it is RES_NEED_MORE_SP,
    // the repeat stays on and party 1 is pressed; with 5, exactly the cost, it is a plain refusal,
    // the repeat ends and party 2 is pressed (1 + 5 / 5).
    for (int nSp : {0, 5}) { // he is offered more, or just refused
        User::data.nSp = nSp;
        refusal.nResult = nSp == 0 ? int(NET_RESULT::RES_NEED_MORE_SP) : 1;
        Press(eCmd::AP_ProcAutoPlay);
        Come(refusal);
        EXPECT_EQ(User::bAutoReplay, nSp == 0);
        EXPECT_EQ(CpUI_Party::m_This->m_AutoReplayEffect->IsActive(), nSp == 0);
        MsgBox::Close(true);
        Press(eCmd::SelectParty, 1 + nSp / 5);
        EXPECT_EQ(Party::m_TempParty.m_byCurPartyIdx, 1 + nSp / 5);
        Press(eCmd::SelectParty, 0);
        User::bAutoReplay = false;
    }
}

TEST_F(EnterBattleTest, SecondPressIsNoSecondBattle) {
    Party::OpenForBattleReady(int(eState::EnterLabyrinth));
    m_Tbl.StageType = eStageType::Labyrinth;
    m_Server.Rest();
    // No answer comes between the taps, so the first request is still open and the other two must
    // send nothing.
    for (int i = 0; i < 3; ++i) {
        Tap(&CpUI_Party::m_This->m_usBattleStart->Owner());
        AdvanceFor(1);
    }
    EXPECT_EQ(m_Server.Rest(), List<std::string>{"ENTER_STAGE_REQ_C_TO_S"});
}
