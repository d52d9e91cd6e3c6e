/*
 * Checks how heroes are given away, by selling or extracting them: who can be chosen, what the
 * player is asked and what the server's answers change. Party::m_SelectList_Unit holds the choice
 * for both ways, and SelectSlime fills it and sorts the list by slimes until the choice is
 * cancelled. Requests are read from m_Server, and answers are handed in without a request before
 * them, so that each result can be tried by itself.
 */
#include "party/SellUnit.h"
#include "net/protocol/NetResult.h"
#include "party/CpUI_Party.h"
#include "party/EditParty.h"
#include "player/User.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

// A player with slimes, and a knight who fights.
class SellUnitTest : public PlayerWindowTest {
protected:
    // The knight has serial 1 and a place in the first party, the slimes have 2 to 5. With 12 GP
    // and 50 gold at hand, a change by a refused answer would show.
    SellUnitTest() {
        LoadTable("CharData", "wIdx\tCode\tunitDataType\tclassType\tstrBaseCode\tgrade\tnUpgradeCost\n"
                              "21\tTSlime000\tHuman\tEtc\tTSlime00\tNormal\t1000\n");
        User::AddUnit(MakeUnit(Knight, 1), false);
        for (int serial = 2; serial <= 5; ++serial) {
            UNIT_DATA slime = MakeUnit(21, serial);
            slime.byLevel = 10;
            User::AddUnit(slime, false);
        }
        User::aParty[eParty::Normal]->m_aParty[0]->m_aMember[0]->serial = 1;
        User::SetMoney(eMoneyType::GP, 12);
        User::SetMoney(eMoneyType::Gold, 50);
        m_Server.Connect(LINE::GAME);
        Party::ProcEnterUI();
    }

    void AnswerYes() {
        AdvanceFor(0.5f);
        Tap(MsgBox::Getbutton(MsgBox::eButton::Left));
    }

    Peer m_Server;
};

}

TEST_F(SellUnitTest, OnlyWhoIsNotNeededCanBeChosen) {
    Party::OpenForBattleReady(int(CpUI_Party::eState::EnterRaid));
    // The way leads through the raid's parties, where the knight isn't placed by this test. His
    // place in the normal party must protect him all the same.
    Cmd_ToParty(int(CpUI_Party::eState::HeroManagement));
    EXPECT_FALSE(Party::CanGiveAway(User::GetUnit(1)));
    User::m_GuildInfo.m_nLeaderUnitSerial = 3;
    Party::StartSellUnit();
    CpUI_Party::ListState = CpUI_Party::eListState::Pet;
    Party::SelectSlime(); // no pet is one
    // Slime 3 leads in the guild and is passed over, which leaves three of the four. At 600 each
    // they bring 1800.
    EXPECT_EQ(Party::m_SelectList_Unit, (Serials{5, 4, 2}));
    EXPECT_EQ(Party::GetSellCost(), 3 * 600);
    Party::StartExtractUnit();
    Party::SelectSlime();
    EXPECT_EQ(Party::m_SelectList_Unit.size(), 2u); // there are points for two
}

TEST_F(SellUnitTest, ChoosingSlimesKeepsTheOrdersThatThePlayerHasChosen) {
    InvenSort::Init();
    InvenSort::m_Sort_Item = eSortItem::Atk; // on the wheel, which the device doesn't remember
    InvenSort::m_Sort_Unit = eSortUnit::Health;
    Party::StartSellUnit();
    // The second touch finds the slime order already in force. If it were remembered as the
    // player's own, cancelling would bring back Slime instead of Health.
    for (int nTouch = 0; nTouch < 2; ++nTouch) Party::SelectSlime();
    EXPECT_EQ(InvenSort::m_Sort_Unit, eSortUnit::Slime);
    Party::CancleSellUnit();
    EXPECT_EQ(InvenSort::m_Sort_Unit, eSortUnit::Health);
    EXPECT_EQ(InvenSort::m_Sort_Item, eSortItem::Atk);
}

TEST_F(SellUnitTest, PlayerIsWarnedAndAskedOnce) {
    UNIT_DATA precious = MakeUnit(Archer, 9);
    // One hero gives both reasons for a warning, a favourite and a piece of equipment. They stand
    // in the same box as the question itself, so a single yes is enough, and nothing is sent
    // before it.
    precious.bChoice = 1;
    precious.Equip[3] = 70;
    User::AddUnit(precious, false);
    Party::m_SelectList_Unit = {9, 2};
    Party::SendSellUnitReq();
    std::string text = MsgBox::m_This->m_Msg->Text();
    for (std::string_view key : {"STR_MSG_WARNINGUNITFAVOURITE", "STR_MSG_WARNINGUNITEQUIP", "STR_MSG_SELL"})
        EXPECT_TRUE(text.find(KW::Get(key)) != text.npos) << key;
    EXPECT_EQ(m_Server.Rest(), List<std::string>());
    AnswerYes();
    auto req = m_Server.Expect<SELL_UNIT_REQ_C_TO_S>();
    EXPECT_EQ(req.wCount, 2);
    EXPECT_EQ(req.aSerial[0], 9);
}

TEST_F(SellUnitTest, RefusalsChangeNothing) {
    Array<I64, 10> two{I64(2), I64(3)};
    for (NET_RESULT refusal : {NET_RESULT::RES_FAILED, NET_RESULT::RES_WRONG_GP_VALUE}) {
        Reply result{I32(refusal)};
        SELL_UNIT_RES_S_TO_C sold{result};
        EXTRACT_UNIT_RES_S_TO_C extracted{result};
        // The refusals name slimes 2 and 3 as if they were gone. Whoever read the lists without
        // looking at the result first would remove them.
        sold.wCount = extracted.wRemoveCount = 2;
        sold.aSerial = extracted.aSerial = two;
        Come(sold);
        Come(extracted);
        Come(BUY_GP_RES_S_TO_C{result});
    }
    EXPECT_EQ(User::GetUnitCnt(), 5);
    EXPECT_EQ(User::data.nMoney, 50);
    EXPECT_EQ(User::data.nGp, 12);

    // With a full bag the server may have stopped half way.
    EXTRACT_UNIT_RES_S_TO_C half{{I32(NET_RESULT::RES_ITEM_INVEN_NEED_EMPTY_SLOT)}};
    // The same result with no counts is a plain refusal: its nGp of 0 must not be taken for the
    // new balance.
    Come(half);
    EXPECT_EQ(User::data.nGp, 12);
    half.nGp = 7;
    // One hero is gone and one reward has come, so this answer counts although it is an error. Two
    // serials are in the list, but only the first wRemoveCount of them hold: 5 heroes become 4.
    half.wRemoveCount = half.wRewardCount = 1;
    half.aSerial = two;
    half.aReward[0] = {.byType = U8(1), .wIdx = U16(Essence), .Serial = I64(80), .nCnt = I32(3)};
    ComeAwaited(half);
    EXPECT_EQ(User::GetUnitCnt(), 4);
    EXPECT_EQ(User::data.nGp, 7);
    // The message about the full bag comes first, and the rewards wait until it is confirmed.
    EXPECT_FALSE(CpUI_Reward_ExtractUnit::IsShow());
    AdvanceFor(0.5f);
    Tap(MsgBox::Getbutton(MsgBox::eButton::Middle));
    EXPECT_TRUE(CpUI_Reward_ExtractUnit::IsShow());
}
