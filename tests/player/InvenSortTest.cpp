/*
 * Checks the orders in which heroes and pets are shown, and how the chosen order is stored. Sorted
 * puts the key and the direction into the variables of InvenSort, sorts the lists of User in place
 * and returns the serials from first to last. The constructor fills the bag with five heroes who
 * differ in grade, attribute, level, health and date, with two alike to show how ties end.
 */
#include "platform/settings/Settings.h"
#include "player/model/CPartyInfo.h"
#include "support/PlayerTest.h"

namespace {

class InvenSortTest : public PlayerTest {
protected:
    // Heroes by their serials:
    //      1 Sivra      water  Normal  level 9  oldest
    //      2 Falgrove   tree   Legend  level 1  a favourite
    //      3 slime      fire   Normal  level 1
    //      4, 5 books   tree   Rare    level 5  the same day
    InvenSortTest() {
        LoadTable("CharData", "wIdx\tCode\tunitDataType\tstrBaseCode\tgrade\tattribute\tfHealth\n"
                              "101\tSivra0\tHuman\tSivra\tNormal\tWater\t100\n"
                              "102\tFalgrove5\tHuman\tFalgrove\tLegend\tTree\t900\n"
                              "103\tFSlime000\tHuman\tFSlime00\tNormal\tFire\t10\n"
                              "104\tEventCh00\tHuman\tEventCh00\tRare\tTree\t50\n"
                              "105\tPetCat\tPet\tPetCat\tNormal\tIron\t1\n");
        Add(101, 1, 9, 100);
        Add(102, 2, 1, 200);
        Add(103, 3, 1, 300);
        Add(104, 4, 5, 400);
        Add(104, 5, 5, 400);
        User::GetUnit(2)->data.bChoice = 1;
    }

    static void Add(int wIdx, std::int64_t serial, int nLevel, std::int64_t tDate) {
        UNIT_DATA unit = MakeUnit(wIdx, serial);
        unit.byLevel = static_cast<std::uint8_t>(nLevel);
        unit.tDate = tDate;
        User::AddUnit(unit, false);
    }

    static Serials Sorted(eSortUnit key, eHighLow direction = eHighLow::High) {
        InvenSort::m_Sort_Unit = key;
        InvenSort::m_Sort_Unit_HighLow = direction;
        InvenSort::Sort(eInven::eUnit);
        return SerialsIn(User::m_aUnit);
    }

    // Writes only the serial into the place; the hero himself is not touched.
    static void Join(int nParty, int nPlace, std::int64_t serial) {
        User::aParty[eParty::Normal]->m_aParty[nParty]->m_aMember[nPlace]->serial = serial;
    }
};

}

TEST_F(InvenSortTest, HeroesStandInTheOrderThatWasChosen) {
    using enum eSortUnit;
    Join(3, 0, 1);
    Join(1, 4, 3);
    // Hero 1 is in parties 1 and 3. If party 3 counted for him, hero 3 would stand before him
    // under Party.
    Join(1, 2, 1); // the first party counts
    struct Case {
        eSortUnit key;
        Serials high, low;
    };
    // Heroes 4 and 5 differ only by serial, and 5 comes first in both directions, so Low is not
    // simply High read backwards. Attribute, Favorite, Slime and ExpSlime ignore the direction.
    // Party with Low puts those without a party first, but 1 and 3 keep the order of their places.
    // An unknown key such as 42 gives the newest first.
    for (const Case& c : {
             Case{Date, {5, 4, 3, 2, 1}, {1, 2, 3, 5, 4}},
             Case{Grade, {2, 5, 4, 1, 3}, {1, 3, 5, 4, 2}},
             Case{Level, {1, 5, 4, 2, 3}, {2, 3, 5, 4, 1}},
             Case{Health, {2, 1, 5, 4, 3}, {3, 5, 4, 1, 2}},
             Case{Attribute, {2, 5, 4, 3, 1}, {2, 5, 4, 3, 1}},
             Case{Favorite, {2, 1, 3, 5, 4}, {2, 1, 3, 5, 4}},
             Case{Party, {1, 3, 2, 5, 4}, {2, 5, 4, 1, 3}},
             Case{Slime, {3, 2, 5, 4, 1}, {3, 2, 5, 4, 1}},
             Case{ExpSlime, {5, 4, 1, 2, 3}, {5, 4, 1, 2, 3}},
             Case{eSortUnit(42), {5, 4, 3, 2, 1}, {5, 4, 3, 2, 1}},
         }) {
        EXPECT_EQ(Sorted(c.key), c.high) << static_cast<int>(c.key);
        EXPECT_EQ(Sorted(c.key, eHighLow::Low), c.low) << static_cast<int>(c.key);
    }
}

TEST_F(InvenSortTest, WhoComesBeforeOneComesNeverBehindHim) {
    // NaN is neither less than, greater than nor equal to any number, so a plain comparison would
    // contradict itself, and a sort may not be given such an order.
    User::GetUnit(1)->aContEffect[eContEff::Health_Max].fMultiValue = NAN; // a broken table
    // CNT itself is tried too, as a key that names no order.
    for (int key = 0; key <= static_cast<int>(eSortUnit::CNT); ++key)
        for (eHighLow direction : {eHighLow::High, eHighLow::Low})
            for (int i = 0; i < 7; ++i)
                for (int j = 0; j <= i; ++j) {
                    auto compare = [&](int lhs, int rhs) {
                        return InvenSort::CompareUnits(eSortUnit(key), direction, User::m_aUnit[lhs],
                                                       User::m_aUnit[rhs]);
                    };
                    EXPECT_EQ(compare(i, j), -compare(j, i)) << key << ": " << i << " and " << j;
                }
}

TEST_F(InvenSortTest, PetsFollowTheSameOrderAndLeaveNoGap) {
    for (std::int64_t serial : {11, 12, 13}) User::AddPet(MakeUnit(105, serial), false);
    User::RemovePet(12);
    // Sorting the heroes sorts the pets along with them.
    Sorted(eSortUnit::Date);
    EXPECT_EQ(SerialsIn(User::m_aPet), (Serials{13, 11}));
}

TEST_F(InvenSortTest, TheChoiceIsRemembered) {
    using namespace InvenSort;
    Init();
    // With nothing stored, Init writes the defaults at once.
    EXPECT_EQ(Settings::Text("NEW_INVEN_SORT"), "1,0,0,0,0,0,1,0,1,0");
    m_Sort_Unit = eSortUnit::Level;
    m_Sort_SoulStone_HighLow = eHighLow::Low;
    Save();
    // Not saved, so the next Init has to bring back Level.
    m_Sort_Unit = eSortUnit::Party; // a window's own
    Init();
    EXPECT_EQ(m_Sort_Unit, eSortUnit::Level);
    EXPECT_EQ(m_Sort_SoulStone_HighLow, eHighLow::Low);

    // Of a damaged one, what can be read
    Settings::Set("NEW_INVEN_SORT", "8,,5,x");
    Init();
    // Fields that cannot be read leave their settings alone: the direction of the soul stones is
    // still the Low that was loaded before.
    EXPECT_EQ(m_Sort_Unit, eSortUnit::Party);
    EXPECT_EQ(m_Sort_Item, eSortItem::Item);
    EXPECT_EQ(m_Sort_SoulStone_HighLow, eHighLow::Low);
}
