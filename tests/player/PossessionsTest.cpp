/*
 * Checks how User takes in what the server sends and how its lists are searched, filled, sorted
 * and emptied. Whatever is worn goes to its owner and the rest to the bag, so owners have to be
 * received before their things: heroes before items, items before cards, scrolls before stones.
 * Lists have a fixed number of places that hold shared objects, and a reference taken by a test
 * therefore shows later changes.
 */
#include "platform/settings/Settings.h"
#include "support/PlayerTest.h"

namespace {

class PossessionsTest : public PlayerTest {
protected:
    // Heroes, Items and Cards fill a page from its start. The page is a fixed array and the copy
    // does not check its size, so the list must not be longer.
    static UNITINVEN_RES_S_TO_C Heroes(std::initializer_list<UNIT_DATA> units) {
        UNITINVEN_RES_S_TO_C page;
        page.wCount = units.size();
        std::ranges::copy(units, page.aUnit.begin());
        return page;
    }
    static ITEMINVEN_RES_S_TO_C Items(std::initializer_list<ITEM_DATA> items) {
        ITEMINVEN_RES_S_TO_C page;
        page.wCount = items.size();
        std::ranges::copy(items, page.aItem.begin());
        return page;
    }
    static CARDINVEN_RES_S_TO_C Cards(std::initializer_list<CARD_DATA> cards) {
        CARDINVEN_RES_S_TO_C page;
        page.wCount = cards.size();
        std::ranges::copy(cards, page.aCard.begin());
        return page;
    }
};

}

TEST_F(PossessionsTest, WornItemsAndTheirCardsStayWithTheirHero) {
    UNIT_DATA knight = MakeUnit(Knight, 11);
    knight.Equip[eEquipSlot::Ring] = 21;
    User::RecvUnitData(Heroes({MakeUnit(Archer, 10), knight}));
    ITEM_DATA ring = MakeItem(Ring, 21), sword = MakeItem(Sword, 22);
    ring.CardSerial = {I64(0), I64(31)};
    sword.CardSerial = {I64(32), I64(0)};
    // Items 23 and 24 have no entry in the item table and are dropped.
    User::RecvItemData(Items({ring, sword, MakeItem(0, 23), MakeItem(99, 24)}));
    User::RecvCardData(Cards({MakeCard(31), MakeCard(32), MakeCard(33)}));

    Shared<CItem> worn = User::GetUnit(11)->equip[eEquipSlot::Ring];
    EXPECT_EQ(SerialsIn(User::Item), Serials{22});
    EXPECT_EQ(SerialsIn(User::Card), Serials{33});
    EXPECT_EQ(worn->m_aCard[1]->m_Data.Serial, 31);
    EXPECT_TRUE(worn->m_aCard[1]->IsValid());
    EXPECT_EQ(User::GetItem(22)->m_aCard[0]->m_Data.Serial, 32);

    EXPECT_EQ(User::GetItem(21), worn);
    EXPECT_EQ(User::GetItem(21, eFromType::UnitEquip), worn);
    EXPECT_FALSE(User::GetItem(21, eFromType::Inven));
    // A worn item cannot be removed through the bag.
    EXPECT_FALSE(User::RemoveItem(worn, 1));
}

TEST_F(PossessionsTest, SetStonesStayInTheirScroll) {
    SOULSCROLL_RES_S_TO_C scrolls;
    // The scroll names its stone first; the stone itself comes with the next message.
    scrolls.aSoulScroll[2].aEquip[4] = 41;
    User::RecvSoulScrollData(scrolls);
    SOULSTONEINVEN_RES_S_TO_C stones;
    stones.wCount = 2;
    stones.aSoulStone[0] = MakeItem(Stone, 41);
    stones.aSoulStone[1] = MakeItem(Stone, 42);
    User::RecvSoulStoneData(stones);
    EXPECT_EQ(SerialsIn(User::SoulStone), Serials{42});
    EXPECT_EQ(User::GetSoulStone(41), User::aSoulScroll[2]->m_aEquip[4]);
    EXPECT_FALSE(User::GetSoulStone(41, eFromType::Inven));
}

TEST_F(PossessionsTest, OnlyPaidPlacesAreFilled) {
    User::data.byUnitSlotCnt = 2;
    UNITINVEN_RES_S_TO_C page = Heroes({MakeUnit(Knight, 1), MakeUnit(Knight, 2), MakeUnit(Knight, 3)});
    User::RecvUnitData(page);
    EXPECT_EQ(SerialsIn(User::m_aUnit), (Serials{1, 2}));
    EXPECT_EQ(User::FindEmptyUnitSlot(), -1);
    EXPECT_EQ(User::GetEmptyUnitSlotCnt(), 0);

    // The server grants more than there is, and says that a page has more than it can hold.
    User::data.byUnitSlotCnt = 255;
    // There are 150 places, and two are taken.
    EXPECT_EQ(User::GetEmptyUnitSlotCnt(), 148);
    page.wCount = 65535;
    User::RecvUnitData(page);
    // The count is cut to the size of the page. Heroes 1 and 2 are known by their serials and do
    // not come in twice, and 3 now finds a place.
    EXPECT_EQ(SerialsIn(User::m_aUnit), (Serials{1, 2, 3}));
}

TEST_F(PossessionsTest, ThingsGoWhereTheyBelong) {
    // Every function is offered all five kinds. AddItem takes them all, the others only their own.
    for (auto add : {User::AddItem, User::AddEssence, User::AddPiece, User::AddMedal, User::AddSoulStone})
        for (int kind : {Potion, Essence, Piece, Medal, Stone}) add(MakeItem(kind, kind), false);
    EXPECT_EQ(SerialsIn(User::Item), (Serials{Potion, Essence, Piece, Medal, Stone}));
    EXPECT_EQ(SerialsIn(User::Essence), Serials{Essence});
    EXPECT_EQ(SerialsIn(User::Piece), Serials{Piece});
    EXPECT_EQ(SerialsIn(User::Medal), Serials{Medal});
    EXPECT_EQ(SerialsIn(User::SoulStone), Serials{Stone});
    for (int i = 0; i < 20; ++i) User::AddEssence(MakeItem(Essence, 100 + i), false);
    // One was there already, so nine of the twenty fit into the ten places.
    EXPECT_EQ(User::GetEssenceCnt("Essence"), 10);
    EXPECT_EQ(User::FindEmptyEssenceSlot(), -1);
}

TEST_F(PossessionsTest, AKnownItemIsBroughtUpToDate) {
    User::AddItem(MakeItem(Sword, 1), false);
    User::AddItem(MakeItem(Potion, 2, 3), false);
    Shared<CItem> potions = User::GetItem(2);
    // The same serial means the same item: its count is replaced, not added to, and it keeps its
    // place.
    User::AddItem(MakeItem(Potion, 2, 8), true);
    EXPECT_EQ(SerialsIn(User::Item), (Serials{1, 2}));
    EXPECT_EQ(potions->m_Data.nCount, 8);
    EXPECT_EQ(Settings::Int("2"), 1); // marked as new
    EXPECT_FALSE(Settings::Has("1"));
    User::AddItem(MakeItem(99, 3), true);
    // What is not in the table is neither stored nor marked as new.
    EXPECT_FALSE(Settings::Has("3"));
}

TEST_F(PossessionsTest, AbsurdStacksAddUpToTheMost) {
    constexpr int Most = std::numeric_limits<int>::max();
    for (int serial : {1, 2, 3}) User::AddItem(MakeItem(Potion, serial, Most), false);
    // Three times the largest int would overflow, so the sum has to stop there.
    EXPECT_EQ(User::GetItemCnt(ItemTbl::GetData(Potion)), Most);
    EXPECT_EQ(User::GetItemCount(Potion), Most);
}

TEST_F(PossessionsTest, SortingMovesReferencesOnly) {
    for (int serial : {5, 9, 7}) {
        // Serial, count and date are the same number, so a mix-up of contents would show.
        ITEM_DATA item = MakeItem(Potion, serial, serial);
        item.tDate = serial;
        User::AddItem(item, false);
    }
    Shared<CItem> nine = User::GetItem(9);
    Sort(User::Item, InvenSort::Sort_Item_Date_New);
    EXPECT_EQ(SerialsIn(User::Item), (Serials{9, 7, 5}));
    EXPECT_EQ(User::Item[0], nine);
    EXPECT_EQ(nine->m_Data.nCount, 9);
}

TEST_F(PossessionsTest, WhatIsUsedUpLeavesItsPlaceEmpty) {
    User::AddItem(MakeItem(Potion, 1, 5), true);
    Shared<CItem> potions = User::GetItem(1);
    EXPECT_FALSE(User::RemoveItem(potions, 0));
    EXPECT_TRUE(User::RemoveItem(potions, 2));
    EXPECT_EQ(User::GetItemCnt(ItemTbl::GetData("Potion")), 3);
    // Asking for more than the 3 that are left takes them all, and the mark as new goes too.
    EXPECT_TRUE(User::RemoveItem(potions, 9));
    EXPECT_FALSE(potions->IsValid());
    EXPECT_FALSE(Settings::Has("1"));
    EXPECT_FALSE(User::RemoveItem(potions, 1));
    EXPECT_EQ(User::FindEmptyItemSlot(), 0);
}

// Zero means no serial, so a search for it must not come back with an empty place.
TEST_F(PossessionsTest, NothingIsFoundUnderNoSerial) {
    EXPECT_FALSE(User::GetUnit(0) || User::GetPet(0) || User::GetItem(0) || User::GetCard(0));
    EXPECT_FALSE(User::GetEssence(0) || User::GetPiece(0) || User::GetMedal(0) || User::GetSoulStone(0));
    EXPECT_EQ(User::GetItemCount(0), 0);
    EXPECT_EQ(User::GetItemCnt(nullptr) + User::GetUnitCnt(nullptr), 0);
    // 150 is one past the last place.
    EXPECT_FALSE(User::GetUnitAt(-1) || User::GetUnitAt(150));
}
