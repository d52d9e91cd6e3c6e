/*
 * Puts heroes and pets in order. CompareUnits picks the entry of the chosen eSortUnit and leaves
 * the rest to Compare, and Sort_Unit applies it to both of the player's lists. The order by party
 * looks into the normal parties while it compares, so these must be up to date before sorting.
 */
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CPartyInfo.h"
#include "player/sort/Orders.h"

namespace {

using Hero = const CUnitInfo&;

int Newest(Hero lhs, Hero rhs) { return HigherFirst(lhs.data.tDate, rhs.data.tDate); }
int BestGrade(Hero lhs, Hero rhs) { return HigherFirst(lhs.tbl->grade, rhs.tbl->grade); }
int HighestLevel(Hero lhs, Hero rhs) { return HigherFirst(lhs.data.byLevel, rhs.data.byLevel); }
// The lower attribute number comes first, as the sides are swapped.
int Element(Hero lhs, Hero rhs) { return HigherFirst(rhs.tbl->attribute, lhs.tbl->attribute); }
int Favourites(Hero lhs, Hero rhs) { return HigherFirst(lhs.data.bChoice != 0, rhs.data.bChoice != 0); }
template <eAbility ability> int Strongest(Hero lhs, Hero rhs) {
    // Calculated at each comparison instead of read from aAbility, which is only as of the last
    // UpdateAbility.
    return HigherFirst(CUnitInfo::Calc_Ability(lhs, ability), CUnitInfo::Calc_Ability(rhs, ability));
}

// Those who are there to be fed to others.
constexpr std::string_view slimes[] = {"FSlime00", "TSlime00", "WSlime00", "MSlime00", "ESlilme00"};
constexpr std::string_view expSlimes[] = {"EventCh00", "EventCh01", "EventCh02", "EventCh03"};
// The list is a template argument, so that each list yields a plain function that fits SortKey.
template <const auto& codes> int AmongThese(Hero lhs, Hero rhs) {
    auto isOne = [](Hero hero) { return std::ranges::find(codes, hero.tbl->strBaseCode) != std::end(codes); };
    return HigherFirst(isOne(lhs), isOne(rhs));
}

// The hero's place in the first of the normal parties that has him, counted through all of them; -1 for none.
int PlaceInParties(Hero hero) {
    int nPlace = 0;
    for (const auto& party : User::aParty[eParty::Normal]->m_aParty)
        for (const auto& member : party->m_aMember) {
            if (member->serial == hero.data.Serial) return nPlace;
            // Empty places are counted too. With six places to a party, the third place of the
            // second party is 6 + 2 = 8.
            ++nPlace;
        }
    return -1;
}
int Members(Hero lhs, Hero rhs) { return HigherFirst(PlaceInParties(lhs) >= 0, PlaceInParties(rhs) >= 0); }
// The lower place comes first. Members must decide before this key, since a hero in no party has
// -1 and would otherwise come before place 0. Two such heroes are equal here and go on to the
// grade.
int FirstInParties(Hero lhs, Hero rhs) { return HigherFirst(PlaceInParties(rhs), PlaceInParties(lhs)); }

// By eSortUnit.
const SortOrder<CUnitInfo> orders[] = {
    {{Newest}, {Reversed<Newest>}},
    {{BestGrade}, {Reversed<BestGrade>}},
    {{HighestLevel}, {Reversed<HighestLevel>}},
    {{Strongest<eAbility::AD>}, {Reversed<Strongest<eAbility::AD>>}},
    {{Strongest<eAbility::ADDef>}, {Reversed<Strongest<eAbility::ADDef>>}},
    {{Strongest<eAbility::Health_Max>}, {Reversed<Strongest<eAbility::Health_Max>>}},
    {{Element}, {Element}},
    {{Favourites}, {Favourites}},
    {{Members, FirstInParties, BestGrade}, {Reversed<Members>, FirstInParties, BestGrade}},
    {{AmongThese<slimes>, BestGrade, Element}, {AmongThese<slimes>, BestGrade, Element}},
    {{AmongThese<expSlimes>}, {AmongThese<expSlimes>}},
    {{Newest}, {Newest}},
};

}

int InvenSort::CompareUnits(eSortUnit key, eHighLow direction, const Shared<CUnitInfo>& lhs,
                            const Shared<CUnitInfo>& rhs) {
    // Where both lists of an entry are the same, as for Attribute and Favorite, the direction
    // changes nothing. For Party, Low brings those outside forward but keeps the order within the
    // parties.
    return Compare(OrderAt(orders, key), direction, lhs, rhs);
}

int InvenSort::Sort_Unit_Food(const Shared<CUnitInfo>& lhs, const Shared<CUnitInfo>& rhs) {
    // The second list, for Low, may stay empty because the call below always passes High.
    static const SortOrder<CUnitInfo> food{{AmongThese<expSlimes>, Newest}, {}};
    return Compare(food, eHighLow::High, lhs, rhs);
}

void InvenSort::Sort_Unit() {
    // Each list is sorted by itself, so heroes and pets follow the same choice without mixing.
    for (List<Shared<CUnitInfo>>* units : {&User::m_aUnit, &User::m_aPet})
        ::Sort(*units, [](const Shared<CUnitInfo>& lhs, const Shared<CUnitInfo>& rhs) {
            return CompareUnits(m_Sort_Unit, m_Sort_Unit_HighLow, lhs, rhs);
        });
}
