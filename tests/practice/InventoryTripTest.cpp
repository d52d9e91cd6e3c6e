/*
 * Sells, dismantles, exchanges and buys room in the inventory, one tab after another, and checks
 * that the next login brings back the same possessions. Each request is followed by a wait for its
 * effect on User, so the steps don't overlap and the final snapshot holds settled numbers.
 * PressTab and PressPlace find their targets in the open window, which must therefore be there
 * first.
 */
#include "inventory/CpUI_InvenItem.h"
#include "practice/Trip.h"
#include "ui/commands/Commands.h"

namespace {

using enum InvenItem::eUISubState;

// The inventory against the practice server, by touch alone.
class InventoryTripTest : public TripTest {
protected:
    void PressTab(eShowType tab) {
        Tap(&CpUI_InvenItem::m_This->m_aTabBg[tab]->Owner());
        AdvanceFor(0.5f);
    }
    // On what lies in a place, which must be in view.
    void PressPlace(eCmd command, int place) {
        const CpUI_InvenItem& window = *CpUI_InvenItem::m_This;
        // Cards lie in a list of their own, so the command decides which list translates the place
        // into a row.
        bool isCard = command == eCmd::II_ClickCardSlot;
        Press(command, (isCard ? window.m_CpUIList_Card : window.m_CpUIList_Item)->GetListIdx(place));
    }
    // What a login must bring back.
    static auto Owned() {
        // Being a set, it compares what is owned whatever the order, which the login may change.
        // Empty places and counts of 0 are left out.
        std::set<std::pair<std::int64_t, int>> owned;
        for (int tab = 0; tab < int(eShowType::CNT); ++tab)
            for (int i = 0; i < KindOf(eShowType(tab)).places(); ++i)
                if (Possession it = KindOf(eShowType(tab)).At(i); it && it.Count() > 0)
                    owned.emplace(it.Serial(), it.Count());
        return std::tuple(owned, User::data.nMoney, User::data.nGem, User::data.byItemSlotCnt);
    }
    bool Come(auto&& hasCome) { return AdvanceUntil(hasCome); }
};

}

TEST_F(InventoryTripTest, WhatFingersSellAndTakeApartIsGoneAfterTheNextLogin) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Cmd_OpenInven_Item(0);
    auto countOf = [](eShowType tab) { return KindOf(tab).CountOwned(); };
    int nItems = countOf(eShowType::ITEM), nMoney = User::data.nMoney;

    // From the best weapon or from the worst
    Press(eCmd::IS_ClickSortBtn, int(eSortItem::Grade));
    eGrade first = User::Item[0]->m_Tbl->nGrade;
    Press(eCmd::IS_ClickSortBtn, int(eSortItem::Grade));
    // The second press on the same button turns the order round. This needs a new player whose
    // best and worst items differ in grade.
    EXPECT_NE(User::Item[0]->m_Tbl->nGrade, first);

    // Ten at once, but for one that stays
    Press(eCmd::II_ShowSellMenu);
    Press(eCmd::II_SelectItem);
    auto nPicked = static_cast<int>(m_SelectList.size());
    // Pressing a picked item lets it go again. With 10 picked, 9 are sold, hence nItems - 10 + 1
    // below.
    PressPlace(eCmd::ClickItemSlot, 0);
    Press(eCmd::II_SellItem);
    Press(eCmd::II_SellItem);
    ASSERT_TRUE(Come([&] { return countOf(eShowType::ITEM) == nItems - nPicked + 1; }));
    EXPECT_GT(User::data.nMoney, nMoney);
    Press(eCmd::II_CancleSellItem);

    // The last one is taken apart
    Press(eCmd::OpenInven_Item, int(Dismantle_Item));
    Press(eCmd::II_SelectItem);
    ASSERT_FALSE(m_SelectList.empty());
    // Noted before the request, because the selection can't be relied on once the item is gone.
    std::int64_t nGone = m_SelectList.front().m_nSerial;
    Press(eCmd::II_DismantleItem);
    Press(eCmd::II_DismantleItem);
    ASSERT_TRUE(Come([&] { return !User::GetItem(nGone); }));
    Press(eCmd::PT_CloseReward);
    Tap(&CpUI_InvenItem::m_This->m_cpDismantleCancle->Owner());
    AdvanceFor(0.5f);

    // A whole stack
    PressTab(eShowType::PIECE);
    Press(eCmd::II_ShowSellMenu);
    nGone = User::Piece[0]->m_Data.Serial;
    PressPlace(eCmd::ClickItemSlot, 0);
    Press(eCmd::ClickSellBox);
    Press(eCmd::II_SellItem);
    Press(eCmd::II_SellItem);
    // The stack is looked for by serial: had part of it been left, it would still be found.
    ASSERT_TRUE(Come([&] { return !User::GetPiece(nGone); }));
    Press(eCmd::II_CancleSellItem);

    // One card, from its panel
    PressTab(eShowType::CARD);
    int nCards = countOf(eShowType::CARD);
    PressPlace(eCmd::II_ClickCardSlot, 0);
    Press(eCmd::TI_SellItem_Direct);
    Press(eCmd::TI_SellItem_Direct);
    ASSERT_TRUE(Come([&] { return countOf(eShowType::CARD) == nCards - 1; }));

    // Three essences for two others
    PressTab(eShowType::ESSENCE);
    Press(eCmd::II_ChangeEssence);
    Press(eCmd::II_ClickEssenceSlot, 0);
    Press(eCmd::II_ExEssenceSelect, 0);
    Press(eCmd::II_ExEssenceChange);
    Press(eCmd::II_ExEssenceChangeCheck);
    // Fixed numbers that rest on the new player's stock: with three taken and 6 left he began with
    // nine of Essence06, and with none of Essence09.
    ASSERT_TRUE(Come([] { return User::GetEssenceCnt("Essence09") == 2; }));
    EXPECT_EQ(User::GetEssenceCnt("Essence06"), 6);
    Press(eCmd::II_ExEssenceClose);
    Press(eCmd::OpenInven_Item, int(Essence));

    // More room
    PressTab(eShowType::ITEM);
    int nPlaces = User::data.byItemSlotCnt;
    Press(eCmd::InvenItem_AddSlot);
    Press(eCmd::InvenItem_AddSlot);
    ASSERT_TRUE(Come([&] { return User::data.byItemSlotCnt == nPlaces + 5; }));

    // Taken after the last answer has come. From here until the login nothing may be bought, sold
    // or used.
    auto owned = Owned();
    Cmd_ToLobby();
    GoToLobby(Way::LogOutAndInAgain);
    EXPECT_EQ(Owned(), owned);
}
