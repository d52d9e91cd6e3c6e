/*
 * Checks what can be done to equipment from its tooltip: new runes for gold or a ticket, and
 * dismantling. Run shows the tooltip and gives a command from it, SayYes confirms, and Answer gets
 * the expected request answered. The tests then compare items, money and abilities with values
 * noted before, because the answer changes the player's data in place.
 */
#include "crafting/CpUI_Reset_Item_Option.h"
#include "heroes/AbilitySources.h"
#include "net/protocol/Item.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "rewards/CpUI_Store_Reward.h"
#include "store/Store.h"
#include "support/AnsweredTest.h"
#include "tooltips/TooltipItem.h"

namespace {

using enum eTTSide;

// What becomes of a weapon in the bag, and of one that a hero wears.
class ItemOptionsTest : public AnsweredTest {
protected:
    // The code has to be among the player's items, since the search result is dereferenced as it
    // is.
    static Shared<CItem> Find(std::string_view strCode) {
        return *std::ranges::find_if(User::Item,
                                     [&](auto& it) { return it->m_Tbl && it->m_Tbl->code == strCode; });
    }
    // The command gets its item from the tooltip that is passed as the sender, so the tooltip has
    // to be shown first.
    void Run(eCmd command, const Shared<CItem>& item) {
        TooltipItem::Show(item, TooltipItem::eUIState::Default, Right);
        CpCmd::ProcessCmd(command, {}, {}, TooltipItem::GetThis(Right));
        AdvanceFor(0.5f);
    }
    static int CountOf(std::string_view strCode) { return User::GetItemCnt(ItemTbl::GetData(strCode)); }
};

}

TEST_F(ItemOptionsTest, GoldBuysNewRunesEachTimeForMore) {
    Shared<CItem> sabre = Find("WeapA0002");
    // The price doubles with each purchase, and the amounts are what the two rounds have to cost
    // one after the other.
    for (int nPrice : {20000, 40000}) {
        ITEM_DATA before = sabre->m_Data;
        int nMoney = User::data.nMoney;
        Run(eCmd::TI_ItemResetOption, sabre);
        Press(eCmd::ItemResetOp, 0);
        SayYes();
        Answer<ITEM_RESET_OPTION_REQ_C_TO_S>();
        EXPECT_EQ(User::data.nMoney, nMoney - nPrice);
        EXPECT_NE(sabre->m_Data.aOptionValue, before.aOptionValue);
        // The store's base item keeps the old runes although the sabre itself has changed.
        EXPECT_EQ(Store::m_BaseItem->m_Data.aOptionValue, before.aOptionValue);
        EXPECT_TRUE(CpUI_Store_Reward::IsShow());
        CpUI_Store_Reward::Show(false, eRewardType::CNT);
    }
    // After 20,000 and 40,000 the third time costs 80,000, and this is one coin less.
    User::SetMoney(eMoneyType::Gold, 79'999);
    Run(eCmd::TI_ItemResetOption, sabre);
    Press(eCmd::ItemResetOp, 0);
    EXPECT_EQ(Told(), "You need 80,000 gold for new runes.");
}

TEST_F(ItemOptionsTest, TicketIsTakenWhereverItLiesAndWhateverIsPressedMeanwhile) {
    Shared<CItem> ticket = Find("OptReset0");
    int nTickets = ticket->m_Data.nCount, nMoney = User::data.nMoney;
    Run(eCmd::TI_ItemResetOption, Find("WeapA0002"));
    Press(eCmd::ItemResetOp, 1);
    SayYes();
    // The ticket lies in another place by the time the answer comes, so a remembered index would
    // take something else.
    std::ranges::reverse(User::Item);
    Run(eCmd::TI_ItemResetOption, Find("WeapA0002"));
    // Choosing gold in a second window must not change how the first request, still unanswered, is
    // paid.
    Press(eCmd::ItemResetOp, 0);
    MsgBox::Close(true);
    Answer<ITEM_RESET_OPTION_REQ_C_TO_S>();
    EXPECT_EQ(ticket->m_Data.nCount, nTickets - 1);
    EXPECT_EQ(User::data.nMoney, nMoney);
}

TEST_F(ItemOptionsTest, RefusalKeepsRunesGoldAndTicket) {
    Shared<CItem> sabre = Find("WeapA0002");
    // A result other than 0 is a refusal. The remaining fields keep their defaults, so if they
    // were copied anyway, the runes and the gold would change.
    ITEM_RESET_OPTION_RES_S_TO_C res{{I32(3)}};
    res.ItemData.Serial = sabre->m_Data.Serial;
    ITEM_DATA before = sabre->m_Data;
    int nMoney = User::data.nMoney;
    Come(res);
    EXPECT_EQ(sabre->m_Data.aOptionType, before.aOptionType);
    EXPECT_EQ(User::data.nMoney, nMoney);
}

TEST_F(ItemOptionsTest, EquipmentBecomesItsSource) {
    Shared<CUnitInfo> hero = User::m_aUnit[0];
    Strengthen(*hero);
    const struct {
        Shared<CItem> item;
        std::int64_t nWearer;
        int nSlot;
    } cases[] = {{Find("WeapA0002"), 0, 255}, {hero->equip[1], hero->data.Serial, 1}};
    // An item from the bag is requested with wearer 0 and slot 255, a worn one with the hero's
    // serial and its slot.
    for (const auto& [item, nWearer, nSlot] : cases) {
        std::int64_t nSerial = item->m_Data.Serial;
        int nBefore = CountOf("Source002") + CountOf("Source004");
        float fDefence = hero->aAbility[eAbility::ADDef];
        Run(eCmd::TI_ItemDismantle, item);
        // Nothing goes to the server before the player has agreed.
        EXPECT_TRUE(server.Rest().empty());
        SayYes();
        auto req = Answer<ITEM_DISMANTLE_REQ_C_TO_S>();
        EXPECT_EQ(std::pair(std::int64_t(req.UnitSerial), int(req.byEquipSlot)), std::pair(nWearer, nSlot));
        EXPECT_FALSE(User::GetItem(nSerial));
        // Both kinds of source are counted together, so the test fixes the sum of three and not
        // how it is divided.
        EXPECT_EQ(CountOf("Source002") + CountOf("Source004"), nBefore + 3);
        // For the worn item the defence has to fall. For the one from the bag both sides are
        // false, so it must not.
        EXPECT_EQ(hero->aAbility[eAbility::ADDef] < fDefence, nWearer != 0);
        EXPECT_EQ(Told(), "This is what was in it.");
    }
}

TEST_F(ItemOptionsTest, WhatHasNoSourceStaysWhole) {
    Run(eCmd::TI_ItemDismantle, Find("SpPotion0"));
    EXPECT_FALSE(MsgBox::bShow());
    User::data.byItemSlotCnt = 0; // no room for what a hero takes off
    Run(eCmd::TI_ItemDismantle, User::m_aUnit[0]->equip[0]);
    EXPECT_FALSE(MsgBox::bShow());
}
