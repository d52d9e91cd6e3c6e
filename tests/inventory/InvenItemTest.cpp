/*
 * Checks the bag window: when things stop being new, how its tabs are sorted, when a selection is
 * dropped and what more places cost. The tests fill User first, then open the bag on a tab and
 * look at DB, the sort settings, the selection or the packets that reach a Peer. Opening another
 * tab counts as leaving the one before, so the order of the Open calls is part of what is tested.
 */
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenSort.h"
#include "net/Net.h"
#include "player/DB.h"
#include "player/User.h"
#include "support/Peer.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"

namespace {

using InvenItemTest = PlayerWindowTest;
using Bag = InvenItem::eUISubState;
void Open(Bag state) { InvenItem::Show(true, state); }

}

TEST_F(InvenItemTest, WhatIsNewIsSoUntilThePlayerLeavesItsTab) {
    User::AddItem(MakeItem(Sword, 51), true);
    User::AddCard(MakeCard(100), true);
    Open(Bag::Item);
    // Selling shows the same items, so this change of state does not count as leaving the tab.
    Open(Bag::Sell_Item);
    EXPECT_TRUE(DB::IsNew("51"));
    Open(Bag::Card);
    EXPECT_FALSE(DB::IsNew("51"));
    EXPECT_TRUE(DB::IsNew("100"));
    InvenItem::Show(false);
    EXPECT_FALSE(DB::IsNew("100"));

    Open(Bag::Item);
    InvenItem::Show(false);
    // Added after the item tab was closed. Opening the cards must not clear marks of a tab that
    // was left earlier.
    User::AddItem(MakeItem(Sword, 52), true);
    Open(Bag::Card);
    EXPECT_TRUE(DB::IsNew("52")); // nobody has seen it
}

TEST_F(InvenItemTest, WhatLiesBeyondThePlacesDoesNotStayNew) {
    for (std::int64_t Serial : {51, 52}) User::AddItem(MakeItem(Sword, Serial), true);
    // One place for two swords: the second has no place of its own, but leaving the tab clears its
    // mark as well.
    User::data.byItemSlotCnt = 1;
    Open(Bag::Item);
    InvenItem::Show(false);
    EXPECT_FALSE(DB::IsNew("51") || DB::IsNew("52"));
}

TEST_F(InvenItemTest, EverythingIsInOrderWheneverTheBagIsOpened) {
    InvenSort::m_Sort_Item = InvenSort::m_Sort_SoulStone = eSortItem::Date;
    // The older ones are added first, so newest first is the reverse of the order in which they
    // came.
    for (int nNewer : {1, 2}) {
        ITEM_DATA sword = MakeItem(Sword, 50 + nNewer), stone = MakeItem(Stone, 90 + nNewer);
        sword.tDate = stone.tDate = nNewer;
        User::AddItem(sword, false);
        User::AddSoulStone(stone, false);
    }
    InvenItem::m_bSort = false; // as after a use that came to nothing
    Open(Bag::Item);
    EXPECT_EQ(SerialsIn(User::Item), (Serials{52, 51}));
    EXPECT_EQ(SerialsIn(User::SoulStone), (Serials{92, 91})) << "others offer them, too";
}

TEST_F(InvenItemTest, TheWheelOfOrdersIsThatOfTheTab) {
    for (Bag tab : {Bag::Item, Bag::Card}) {
        Open(tab);
        Tap(&CpUI_InvenItem::m_This->m_aSortBg[3]->Owner());
        AdvanceFor(1);
        // The same entry is pressed twice while the menu is open, and the second press has to
        // leave it closed.
        for (int nTap = 0; nTap < 2; ++nTap) Press(eCmd::ClickSortMenu, 2);
        EXPECT_FALSE(CpUI_InvenSort::IsShow());
    }
    // Checked after both rounds, which shows that sorting the cards has not overwritten the
    // setting of the items.
    EXPECT_EQ(InvenSort::m_Sort_Item, eSortItem::Type);
    EXPECT_EQ(InvenSort::m_Sort_Card, eSortCard::Atk);
    Open(Bag::SoulStone);
    EXPECT_FALSE(CpUI_InvenItem::m_This->m_aSortBg[3]->Owner().IsActive());
}

TEST_F(InvenItemTest, NothingIsSoldThatWasPickedForSomethingElse) {
    User::AddItem(MakeItem(Sword, 51), false);
    Open(Bag::Sell_Item);
    Press(eCmd::II_SelectItem);
    EXPECT_EQ(m_SelectList.size(), 1u);
    // Opening the same state again keeps the selection. Changing the purpose empties it, so
    // nothing picked for sale gets dismantled.
    Open(Bag::Sell_Item);
    EXPECT_EQ(m_SelectList.size(), 1u);
    Open(Bag::Dismantle_Item);
    EXPECT_TRUE(m_SelectList.empty());
}

TEST_F(InvenItemTest, MoreRoomCostsMoreEachTime) {
    using enum InvenItem::eAddSlot;
    // The member pointer lets one loop serve five kinds of places. The rows 149 and 150 lie on
    // both sides of the items' limit: 240 gems for the last step, then nothing more to buy.
    const struct {
        InvenItem::eAddSlot kind;
        U8 USER_DATA::*places;
        int nPlaces, nPrice; // 0 for no more
    } cases[] = {
        {Item, &USER_DATA::byItemSlotCnt, 30, 10},  {Item, &USER_DATA::byItemSlotCnt, 149, 240},
        {Item, &USER_DATA::byItemSlotCnt, 150, 0},  {Unit, &USER_DATA::byUnitSlotCnt, 149, 200},
        {Pet, &USER_DATA::byPetSlotCnt, 45, 60},    {Pet, &USER_DATA::byPetSlotCnt, 50, 0},
        {Card, &USER_DATA::byCardSlotCnt, 99, 140}, {SoulStone, &USER_DATA::bySoulStoneSlotCnt, 95, 160},
    };
    Peer server;
    server.Connect(LINE::GAME);
    for (auto [kind, places, nPlaces, nPrice] : cases) {
        Net::Clear(LINE::GAME); // nobody answers the one before
        User::data.*places = static_cast<std::uint8_t>(nPlaces);
        // One gem short must send nothing, the exact price must send one request. At a price of 0
        // neither round sends any.
        for (int nShort : {1, 0}) {
            // An open box would turn the first ProcAddSlot below into the answer instead of the
            // question.
            MsgBox::Close(true);
            User::SetMoney(eMoneyType::Gem, nPrice - nShort);
            for (int i = 0; i < 2; ++i) InvenItem::ProcAddSlot(kind); // the second one is the "yes"
            EXPECT_EQ(server.TakeRest().size(), nPrice > 0 && nShort == 0 ? 1u : 0u) << nPlaces;
        }
    }
}
