/*
 * Checks the orders of items, cards, pieces and soul stones. Each test fills a list of User, sets
 * the key and the direction that InvenSort keeps for that list, sorts it and compares the serials.
 * The constructor loads a small item table, so that grade, type and effects are known. One sort
 * starts from what the sort before has left, so ties must be settled by the order itself and not
 * by where things lay.
 */
#include "support/PlayerTest.h"

namespace {

using enum eHighLow;

class ItemOrdersTest : public PlayerTest {
protected:
    // Items and soul stones by their serials, from the oldest on:
    //      1 blade     Normal  strong
    //      4 stones    Rare    three of them
    //      2 ring      Legend  hard
    //      5 apples    Normal  nine of them, for pets
    //      3 stone     Rare
    ItemOrdersTest() {
        LoadTable("ItemData", "wIdx\tcode\titemType\tnGrade\taEffect\n"
                              "101\tBlade\tWeapon\tNormal\tAD, 10\n"
                              "102\tBand\tRing\tLegend\tADDef, 5\n"
                              "103\tRuby\tSoulStone\tRare\n"
                              "104\tItem00007\tEtc\tNormal\n"
                              "105\tShard\tPiece\tNormal\n"
                              "201\tFox\tCard\tNormal\tADDef, 2\n"
                              "202\tOwl\tCard\tNormal\tAD, 1\n"
                              "203\tElk\tCard\tLegend\n");
    }

    static ITEM_DATA Item(int wIdx, std::int64_t serial, std::int64_t tDate, int nCount = 1) {
        ITEM_DATA item = MakeItem(wIdx, serial, nCount);
        item.tDate = tDate;
        return item;
    }
    static void AddCard(int wIdx, std::int64_t serial, std::int64_t tDate) {
        CARD_DATA card = MakeCard(serial);
        card.wIdx = wIdx;
        card.tDate = tDate;
        User::AddCard(card, false);
    }
};

}

TEST_F(ItemOrdersTest, ItemsStandInTheOrderThatWasChosen) {
    for (const ITEM_DATA& item : {Item(101, 1, 100), Item(102, 2, 300), Item(103, 3, 500),
                                  Item(103, 4, 200, 3), Item(104, 5, 400, 9)}) {
        // The place has to be filled before the next search, or the same one would be found again.
        Shared<CItem> place = User::Item[User::FindEmptyItemSlot()];
        place->UpdateItem(item, ItemTbl::GetData(item.wIdx));
    }
    User::RemoveItem(User::GetItem(1), 1); // empty places go to the end
    // The helper Item has to be called up here, since eSortItem has an Item of its own that hides
    // it below.
    User::AddItem(Item(101, 1, 100), false);
    using enum eSortItem;
    struct Case {
        eSortItem key;
        Serials high, low;
    };
    // Grade leaves 1, 2 and 5 where they are and turns only the two stones round. With Atk and
    // Def, the items without that effect stand newest first in both directions: for Atk, 3, 5, 2,
    // 4 have the dates 500, 400, 300, 200. The PetUpgrade orders begin with the apples both ways.
    // Count with High begins with the smallest stack, and equal stacks stay newest first. An
    // unknown key gives the newest first, whatever the direction.
    for (const Case& c : {
             Case{Grade, {1, 2, 5, 4, 3}, {1, 2, 5, 3, 4}},
             Case{Date, {3, 5, 2, 4, 1}, {1, 4, 2, 5, 3}},
             Case{Type, {1, 2, 5, 3, 4}, {4, 3, 5, 2, 1}},
             Case{Atk, {1, 3, 5, 2, 4}, {3, 5, 2, 4, 1}},
             Case{Def, {2, 3, 5, 4, 1}, {3, 5, 4, 1, 2}},
             Case{eSortItem::Item, {1, 2, 5, 3, 4}, {1, 2, 5, 3, 4}},
             Case{PetUpgradeDate, {5, 3, 2, 4, 1}, {5, 1, 4, 2, 3}},
             Case{PetUpgradeGrade, {5, 1, 2, 4, 3}, {5, 1, 2, 3, 4}},
             Case{Count, {3, 2, 1, 4, 5}, {5, 4, 3, 2, 1}},
             Case{eSortItem(42), {3, 5, 2, 4, 1}, {3, 5, 2, 4, 1}},
         })
        for (auto [direction, expected] : {std::pair{High, c.high}, std::pair{Low, c.low}}) {
            InvenSort::m_Sort_Item = c.key;
            InvenSort::m_Sort_Item_HighLow = direction;
            InvenSort::Sort(eInven::eItem);
            EXPECT_EQ(SerialsIn(User::Item), expected) << static_cast<int>(c.key);
        }
}

TEST_F(ItemOrdersTest, CardsOfAKindLieSideBySide) {
    AddCard(202, 1, 100);
    AddCard(201, 2, 200);
    AddCard(203, 3, 300);
    AddCard(201, 4, 400);
    using enum eSortCard;
    struct Case {
        eSortCard key;
        Serials high, low;
    };
    // Cards 2 and 4 are the same fox. Grade keeps them together ahead of the owl of the same
    // grade, and Def does so too, since they have the same effect. For Atk they count as cards
    // without the effect, so Elk, dated between them, separates them.
    for (const Case& c : {
             Case{Grade, {3, 4, 2, 1}, {4, 2, 1, 3}},
             Case{Date, {4, 3, 2, 1}, {1, 2, 3, 4}},
             Case{Atk, {1, 4, 3, 2}, {4, 3, 2, 1}},
             Case{Def, {4, 2, 3, 1}, {3, 1, 4, 2}},
         })
        for (auto [direction, expected] : {std::pair{High, c.high}, std::pair{Low, c.low}}) {
            InvenSort::m_Sort_Card = c.key;
            InvenSort::m_Sort_Card_HighLow = direction;
            InvenSort::Sort(eInven::eCard);
            EXPECT_EQ(SerialsIn(User::Card), expected) << static_cast<int>(c.key);
        }
}

TEST_F(ItemOrdersTest, PiecesAndStonesHaveTwoOrdersAndAreNewestFirstOtherwise) {
    for (std::int64_t serial : {1, 2, 3}) {
        // Pieces 1, 2, 3 get the counts 9, 8, 10, so that order by count differs from order by
        // date.
        User::AddPiece(Item(105, serial, serial * 100, static_cast<int>(10 - serial % 3)), false);
        // The dates run against the serials, 900, 800, 700, so newest first is not the same as
        // highest serial first.
        User::AddSoulStone(Item(103, serial, 1000 - serial * 100), false);
    }
    auto pieces = [](eSortItem key, eHighLow direction) {
        InvenSort::m_Sort_Piece = key;
        InvenSort::m_Sort_Piece_HighLow = direction;
        InvenSort::Sort(eInven::ePiece);
        return SerialsIn(User::Piece);
    };
    EXPECT_EQ(pieces(eSortItem::Date, Low), (Serials{1, 2, 3}));
    EXPECT_EQ(pieces(eSortItem::Count, High), (Serials{2, 1, 3})); // 8, 9, 10
    // Pieces know Date and Count. Type falls back to the newest first, and Low does not turn that
    // round.
    EXPECT_EQ(pieces(eSortItem::Type, Low), (Serials{3, 2, 1}));

    auto stones = [](eSortItem key, eHighLow direction) {
        InvenSort::m_Sort_SoulStone = key;
        InvenSort::m_Sort_SoulStone_HighLow = direction;
        InvenSort::Sort(eInven::eSoulStone);
        return SerialsIn(User::SoulStone);
    };
    EXPECT_EQ(stones(eSortItem::Date, Low), (Serials{3, 2, 1}));
    // All are of one grade, so the tie decides, and with High the oldest comes first.
    EXPECT_EQ(stones(eSortItem::Grade, High), (Serials{3, 2, 1}));
    // Stones know Date and Grade, so Count gives the newest first: 900, 800, 700.
    EXPECT_EQ(stones(eSortItem::Count, Low), (Serials{1, 2, 3}));
}
