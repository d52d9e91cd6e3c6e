/*
 * Checks selling and dismantling from the first touch to the server's reply. The player picks
 * things in the bag or starts from a panel, says how many in SellBox if it is a stack, and answers
 * a question in MsgBox; m_Server then receives the request, and Come plays the reply. Requests
 * name the count to sell, whereas replies to a sale name the count that is left. Waiting times
 * between the presses matter, so the helpers advance the clock.
 */
#include "inventory/CpUI_InvenItem.h"
#include "inventory/SellBox.h"
#include "net/protocol/NetResult.h"
#include "player/User.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/PlayerWindowTest.h"
#include "tooltips/TooltipItem.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

using enum InvenItem::eUISubState;

constexpr int Rapier = 31, Sceptre = 32, Tonic = 33, Rune = 34;

// The inventory of a player who has a bit of everything.
class SellingTest : public PlayerWindowTest {
protected:
    SellingTest() {
        // The prices give sums that can be followed: 7 tonics at 20 make 140, and 3 runes at
        // 1,000,000,000 exceed a 32-bit number.
        LoadTable("ItemData", "wIdx\tcode\titemType\tnGrade\tnOverlap\tpriceInfo.nSellPrice\n"
                              "31\tRapier\tWeapon\tRare\t1\t300\n"
                              "32\tSceptre\tWeapon\tLegend\t1\t5000\n"
                              "33\tTonic\tSpPotion\tNormal\t99\t20\n"
                              "34\tRune\tSoulStone\tNormal\t99\t1000000000\n");
        User::AddItem(MakeItem(Tonic, 50, 7), false);
        User::AddItem(MakeItem(Rapier, 51), false);
        User::AddItem(MakeItem(Sceptre, 52), false);
        User::AddSoulStone(MakeItem(Rune, 90, 3), false);
        User::AddCard(MakeCard(100), false);
        User::data.bySoulStoneSlotCnt = 20;
        // Requests can be checked only with a connected peer, so each test starts with one.
        m_Server.Connect(LINE::GAME);
    }

    // A touch on the thing with this serial.
    static void Touch(std::int64_t serial) {
        // The open tab decides which list is searched, so the bag must be open and the serial must
        // lie in that tab: the search ends only at a match.
        const Kind& kind = KindOf(OpenState().tab);
        const CpUI_InvenItem& window = *CpUI_InvenItem::m_This;
        int nPlace = 0;
        while (kind.At(nPlace).Serial() != serial) ++nPlace;
        CpCmd::ProcessCmd(
            eCmd::ClickItemSlot,
            std::array{(kind.aItem ? window.m_CpUIList_Item : window.m_CpUIList_Card)->GetListIdx(nPlace)});
    }
    // Not static like the touch of a single thing, since it has to advance the fixture's clock.
    void Touch(std::initializer_list<std::int64_t> serials) {
        for (std::int64_t serial : serials) Touch(serial);
        AdvanceFor(0.5f); // the next button would be too soon
    }
    // Left is the "yes" and Right the "no" in the tests below.
    void Answer(MsgBox::eButton button) {
        AdvanceFor(0.5f);
        Tap(MsgBox::Getbutton(button));
        AdvanceFor(0.5f);
    }
    // Needs an open SellBox. The text goes through the input field, so its limits apply before the
    // button is pressed.
    void Confirm(std::string_view strCount) {
        AdvanceFor(0.5f);
        SellBox::m_This->m_uiSellInput->SetText(strCount);
        Press(eCmd::ClickSellBox, 0);
        AdvanceFor(0.5f);
    }

    Peer m_Server;
};

}

TEST_F(SellingTest, PlayerSellsWhatHeHasPickedAndSeenTheSumOf) {
    InvenItem::Show(true, Sell_Item);
    const CpUI_InvenItem& window = *CpUI_InvenItem::m_This;
    // 50 comes last because it is a stack: touching it opens the count box that Confirm answers.
    Touch({51, 52, 50});
    Confirm("2");
    Press(eCmd::II_SellItem);
    EXPECT_NE(MsgBox::m_This->m_Msg->Text().find("★★★★★★"), std::string::npos);
    Answer(MsgBox::eButton::Right);
    EXPECT_EQ(m_Server.Rest(), List<std::string>());
    // A second touch takes the sceptre out again. What remains is one rapier and two tonics, 300 +
    // 2 * 20 = 340.
    Touch({52});
    EXPECT_EQ(window.m_Menu_Sell_Count->Text(), "2 / 10");
    EXPECT_EQ(window.m_Menu_Sell_CostText->Text(), "340");

    Press(eCmd::II_SellItem);
    Answer(MsgBox::eButton::Left);
    auto req = m_Server.Expect<SELL_ITEM_REQ_C_TO_S>();
    // The count is the number of entries, not of pieces. They stand in the order in which they
    // were picked, without a gap where the sceptre was.
    EXPECT_EQ(req.wCount, 2);
    EXPECT_EQ(std::pair(req.aItem[0].Serial, req.aItem[0].nCnt), std::pair(I64(51), I32(1)));
    EXPECT_EQ(std::pair(req.aItem[1].Serial, req.aItem[1].nCnt), std::pair(I64(50), I32(2)));
    Press(eCmd::II_SellItem); // impatiently, as there is no reply yet
    EXPECT_EQ(m_Server.Rest(), List<std::string>());

    SELL_ITEM_RES_S_TO_C res;
    res.nMoney = 900;
    res.wCount = 3;
    // 0 left removes the rapier, and 5 left is 7 - 2 tonics. Serial 4711 is nothing the player
    // owns and must do no harm.
    res.aItem = {ITEM_S{I64(51), I32(0)}, ITEM_S{I64(50), I32(5)}, ITEM_S{I64(4711), I32(1)}};
    Come(res);
    EXPECT_EQ(User::data.nMoney, 900);
    EXPECT_FALSE(User::GetItem(51));
    EXPECT_EQ(User::GetItem(50)->m_Data.nCount, 5);
    EXPECT_EQ(InvenItem::UISubState(), Sell_Item); // he goes on
    EXPECT_EQ(window.m_Menu_Sell_Count->Text(), "0 / 10");
}

TEST_F(SellingTest, TheQuestionsNameTheCardsThatWouldGo) {
    LoadTable("ItemData", "wIdx\tcode\titemType\taName[EN]\n35\tFox\tCard\tFox Card\n");
    User::GetItem(51)->m_aCard[1]->m_Tbl = ItemTbl::GetData("Fox");
    // Plain function pointers suffice because the lambdas capture nothing, which works only as
    // long as the Touch for one serial is static.
    void (*ways[])() = {
        [] {
            InvenItem::Show(true, Sell_Item);
            Touch(51);
            Cmd_II_SellItem();
        },
        [] {
            InvenItem::Show(true, Dismantle_Item);
            Touch(51);
            Cmd_II_DismantleItem();
        },
        [] { InvenItem::SendSellItem(User::GetItem(51), {}); },
    };
    for (auto ask : ways) {
        ask();
        EXPECT_NE(MsgBox::m_This->m_Msg->Text().find("Fox Card"), std::string::npos);
        // A box left open would make the next way count as the answer instead of a new question.
        MsgBox::Close(true);
    }
}

TEST_F(SellingTest, WhatAPanelSellsIsSoldAlone) {
    InvenItem::Show(true, Sell_Item);
    // This selection must not slip into the request below, which is why wCount is checked to be 1.
    Touch({51});
    // A stack says how many, and is sold at once.
    InvenItem::SendSellItem(User::GetItem(50), {});
    Confirm("3");
    auto some = m_Server.Expect<SELL_ITEM_REQ_C_TO_S>();
    EXPECT_EQ(some.wCount, 1);
    EXPECT_EQ(std::pair(some.aItem[0].Serial, some.aItem[0].nCnt), std::pair(I64(50), I32(3)));
    // Anything else asks. The panel's button comes back with the box open.
    InvenItem::SendSellCard(User::GetCard(100), {});
    EXPECT_TRUE(MsgBox::bShow());
    EXPECT_EQ(m_Server.Rest(), List<std::string>());
    // The first call asked and sent nothing; the same call with the box open is taken as the
    // "yes".
    InvenItem::SendSellCard(User::GetCard(100), {});
    auto card = m_Server.Expect<SELL_CARD_REQ_C_TO_S>();
    EXPECT_EQ(std::pair(card.wCount, card.aSerial[0]), std::pair(U16(1), I64(100)));
    // Closed first, as otherwise the call for the rune would be taken as an answer, too.
    MsgBox::Close(true);
    // Sums end where numbers do.
    InvenItem::SendSellItem(User::GetSoulStone(90), {});
    // 3 * 1,000,000,000 does not fit, so the sum stops at the largest 32-bit number instead of
    // turning negative.
    EXPECT_TRUE(MsgBox::m_This->m_Msg->Text().find(" 2,147,483,647 ") != std::string::npos);
}

TEST_F(SellingTest, WornEquipmentStaysWithItsHero) {
    User::AddUnit(MakeUnit(Knight, 1), false);
    Shared<CUnitInfo> knight = User::GetUnit(1);
    knight->equip[0]->UpdateItem(MakeItem(Rapier, 77), ItemTbl::GetData("Rapier"));
    InvenItem::SendSellItem(knight->equip[0], {});
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_EQUIPERR_18_1"));
    // For other things a second call would confirm. Here it must not, because the first one was a
    // refusal and not a question.
    InvenItem::SendSellItem(knight->equip[0], {});
    EXPECT_EQ(m_Server.Rest(), List<std::string>());
}

TEST_F(SellingTest, ALateReplyTakesWhatWasSoldAndNothingElse) {
    User::AddUnit(MakeUnit(Knight, 1), false);
    InvenItem::Show(true, Sell_Item);
    // While the server was busy, the player has put it on and has picked something else.
    Shared<CUnitInfo> knight = User::GetUnit(1);
    knight->equip[0]->Swarp(User::GetItem(51));
    // The hero keeps his equipment twice, as an item and as a serial. Both are set here, and the
    // reply has to clear both.
    knight->data.Equip[0] = 51;
    Touch({52});
    SELL_ITEM_RES_S_TO_C res{.wCount = U16(1)};
    res.aItem[0].Serial = 51;
    Come(res);
    EXPECT_FALSE(knight->equip[0]->IsValid());
    EXPECT_EQ(knight->data.Equip[0], 0);
    // The sceptre was picked after the request and is not in the reply, so it stays picked.
    EXPECT_EQ(CpUI_InvenItem::m_This->m_Menu_Sell_Count->Text(), "1 / 10");
}

TEST_F(SellingTest, CountIsBetweenOneAndTheWholeStack) {
    auto Gold = [](int nMoney) { return fmt::format("{} {}", nMoney, KW::Get("STR_GOLD_ENG")); };
    int nSold = 0;
    SellBox::Open(User::GetItem(50), [&](auto&, int nCount) { nSold += nCount; });
    const SellBox& box = *SellBox::m_This;
    EXPECT_EQ(box.m_ulSellMoney->Text(), Gold(140));
    const struct {
        std::string_view typed, shown;
        int nMoney;
    } cases[] = {{"3", "3", 60}, {"12", "7", 140}, {"-2", "7", 140}, {"", "", 140}, {"0", "0", 0}};
    // 12 is more than the stack and becomes 7, and -2 becomes 7 as well. An empty field stays
    // empty, so that one can go on typing, but is priced as the whole stack. 0 may be typed and is
    // worth 0.
    for (auto [typed, shown, nMoney] : cases) {
        box.m_uiSellInput->SetText(typed);
        EXPECT_EQ(box.m_uiSellInput->Text(), shown) << typed;
        EXPECT_EQ(box.m_ulSellMoney->Text(), Gold(nMoney)) << typed;
    }
    // A count of 0 sells nothing: the box puts the whole stack back into the field.
    Confirm("0");
    EXPECT_EQ(box.m_uiSellInput->Text(), "7"); // it stays open
    // Looked up before the first press, while the box is open. Three presses must sell once, so
    // the sum is 7 and not 21.
    Ref<CpCmd> yes = Windows::Find(eCmd::ClickSellBox, 0);
    for (int i = 0; i < 3; ++i) yes->ProcessCmd(); // also while it fades
    EXPECT_EQ(nSold, 7);
}

TEST_F(SellingTest, WhatIsTakenApartShowsWhatWasInIt) {
    InvenItem::Show(true, Dismantle_Item);
    Touch({50, 51}); // nobody takes a potion apart
    Press(eCmd::II_DismantleItem);
    Answer(MsgBox::eButton::Left);
    auto req = m_Server.Expect<DISMANTLE_ITEM_REQ_C_TO_S>();
    EXPECT_EQ(req.byType, int(Dismantle_Item));
    // Both were touched, but only the rapier is in the request.
    EXPECT_EQ(std::pair(req.wCnt, req.aSerial[0]), std::pair(U16(1), I64(51)));

    DISMANTLE_ITEM_RES_S_TO_C res{.byType = req.byType, .wRemoveCnt = U16(1), .aRemoveItem = req.aSerial};
    res.wRewardCnt = 2;
    // Two rewards for the same stack: nCnt is 9 and then 10, nOverlapedCnt 1 and then 2. The stack
    // ends at 10, and the reward window joins the two into one entry of 1 + 2 = 3.
    for (int i = 0; i < 2; ++i)
        res.aReward[i] = {.byType = U8(eRewardType::Item),
                          .wIdx = U16(Tonic),
                          .Serial = I64(50),
                          .nCnt = I32(9 + i),
                          .nOverlapedCnt = I32(1 + i)};
    Come(res);
    EXPECT_FALSE(User::GetItem(51));
    EXPECT_EQ(User::GetItem(50)->m_Data.nCount, 10);
    EXPECT_EQ(CpUI_Reward_ExtractUnit::m_aRewardItem[0]->m_Data.nCount, 3);
    EXPECT_EQ(CpUI_Reward_ExtractUnit::m_This->m_ulTitle->Text(), KW::Get("STR_ITEMBREAK_00"));
    EXPECT_TRUE(m_SelectList.empty());
}

TEST_F(SellingTest, AnEarlierSaleIsFeltInTheCountBoxAndTheOpenPanel) {
    // Plays a reply that leaves nCount of the tonics, then lets the windows catch up before they
    // are checked.
    auto Leave = [this](int nCount) {
        SELL_ITEM_RES_S_TO_C res{.wCount = U16(1)};
        res.aItem[0] = {I64(50), I32(nCount)};
        Come(res);
        Advance();
    };
    // Panel and count box show the same stack at once, and a single reply has to reach both.
    TooltipItem::Show(User::GetItem(50), TooltipItem::eUIState::Default, eTTSide::Left);
    InvenItem::SendSellItem(User::GetItem(50), {});
    EXPECT_EQ(SellBox::m_This->m_uiSellInput->Text(), "7");
    Leave(2);
    EXPECT_EQ(SellBox::m_This->m_uiSellInput->Text(), "2");
    EXPECT_EQ(TooltipItem::aItem[eTTSide::Left]->m_Data.nCount, 2);
    // With the last piece gone there is nothing left to count or to show, so both windows close by
    // themselves.
    Leave(0);
    EXPECT_FALSE(SellBox::IsShow());
    EXPECT_FALSE(TooltipItem::IsShow(eTTSide::Left));
}
