/*
 * Puts items, pieces, soul stones and cards in order. The number of the chosen order picks an
 * entry in itemOrders or cardOrders, whose keys Compare asks one after the other until one
 * decides. The Sort functions apply this to the player's lists with the current choices.
 * Sort_Item_Best uses no such table but a fixed chain of its own, made for one hero and one slot.
 */
#include "player/Possessions.h"
#include "player/model/CItem.h"
#include "player/sort/Orders.h"

namespace {

// Of items and cards alike
template <class T> int Newest(const T& lhs, const T& rhs) {
    return HigherFirst(lhs.m_Data.tDate, rhs.m_Data.tDate);
}
template <class T> int BestGrade(const T& lhs, const T& rhs) {
    return HigherFirst(lhs.m_Tbl->nGrade, rhs.m_Tbl->nGrade);
}
// By what all of their kind do, without their own options.
template <eContEff effect, class T> int Strongest(const T& lhs, const T& rhs) {
    // An effect that stands twice in the row counts with both values.
    auto strength = [](const T& thing) {
        float fSum = 0;
        for (const CONT_EFFECT& has : thing.m_Tbl->aEffect)
            if (has.eEffect == effect) fSum += has.fAddValue;
        return fSum;
    };
    return HigherFirst(strength(lhs), strength(rhs));
}

using Item = const CItem&;

// The sides are swapped, so the lower number comes first: for types 1 and 3, HigherFirst(3, 1)
// gives -1 and lhs leads. Fewest and Kind do the same.
int Type(Item lhs, Item rhs) { return HigherFirst(rhs.m_Tbl->itemType, lhs.m_Tbl->itemType); }
int Fewest(Item lhs, Item rhs) { return HigherFirst(rhs.m_Data.nCount, lhs.m_Data.nCount); }
// Equal soul stones lie side by side, whenever they came.
int NewestButStones(Item lhs, Item rhs) {
    // With 0 the decision passes to the end of Compare, which goes by kind and then by serial.
    // Only lhs is asked, so this key must come after Type, when both are known to be of one type.
    return lhs.m_Tbl->itemType == eItemType::SoulStone ? 0 : Newest(lhs, rhs);
}

bool HasGrade(Item item) { return item.m_Tbl->nGrade >= eGrade::Normal && item.m_Tbl->nGrade < eGrade::CNT; }
bool IsWorn(Item item) { return IsEquipment(*item.m_Tbl); }
bool IsPetFood(Item item) {
    constexpr std::string_view codes[] = {"ItemUp000", "Item00008", "Item00007"};
    return std::ranges::find(codes, item.m_Tbl->code) != std::end(codes);
}
// True counts as higher than false, so the things that pass the test come first.
template <bool (*is)(Item)> int These(Item lhs, Item rhs) { return HigherFirst(is(lhs), is(rhs)); }

// Stands before Newest in the order by grade, so that equal cards lie together whatever their
// dates.
int Kind(const CCard& lhs, const CCard& rhs) { return HigherFirst(rhs.m_Tbl->wIdx, lhs.m_Tbl->wIdx); }

using enum eContEff;

// One entry for each eSortItem in the order of its numbers, with the keys for High and then for
// Low; a new value needs its entry at the same position. Low turns round the key that gives the
// order its name, while keys such as Type in the order by grade stay. The entry for CNT must
// remain last, because OrderAt falls back on it.
const SortOrder<CItem> itemOrders[] = {
    {{Type, BestGrade, NewestButStones}, {Type, Reversed<BestGrade<CItem>>, Newest}},
    {{Newest}, {Reversed<Newest<CItem>>}},
    {{Type, Newest}, {Reversed<Type>, NewestButStones}},
    {{Strongest<AD>, Newest}, {Reversed<Strongest<AD, CItem>>, Newest}},
    {{Strongest<ADDef>, Newest}, {Reversed<Strongest<ADDef, CItem>>, Newest}},
    // What the player misses least, for him to give away
    {{These<HasGrade>, These<IsWorn>, Reversed<BestGrade<CItem>>, Newest},
     {These<HasGrade>, These<IsWorn>, Reversed<BestGrade<CItem>>, Newest}},
    {{These<IsPetFood>, Newest}, {These<IsPetFood>, Reversed<Newest<CItem>>}},
    {{These<IsPetFood>, Type, BestGrade, NewestButStones},
     {These<IsPetFood>, Type, Reversed<BestGrade<CItem>>, Newest}},
    {{Fewest, Newest}, {Reversed<Fewest>, Newest}},
    {{Newest}, {Newest}},
};

// By eSortCard, under the same rules as itemOrders.
const SortOrder<CCard> cardOrders[] = {
    {{BestGrade, Kind, Newest}, {Reversed<BestGrade<CCard>>, Kind, Newest}},
    {{Newest}, {Reversed<Newest<CCard>>}},
    {{Strongest<AD>, Newest}, {Reversed<Strongest<AD, CCard>>, Newest}},
    {{Strongest<ADDef>, Newest}, {Reversed<Strongest<ADDef, CCard>>, Newest}},
    {{Newest}, {Newest}},
};

void SortItems(List<Shared<CItem>>& items, eSortItem key, eHighLow direction) {
    Sort(items, [&](const Shared<CItem>& lhs, const Shared<CItem>& rhs) {
        return InvenSort::CompareItems(key, direction, lhs, rhs);
    });
}
// Some lists have only a few of the orders, and no other one means anything there.
eSortItem OneOf(std::initializer_list<eSortItem> keys, eSortItem key) {
    // CNT leads to the last entry, newest first in both directions. Pieces with Type chosen, for
    // example, are listed by date even when the direction is Low.
    return std::ranges::find(keys, key) == keys.end() ? eSortItem::CNT : key;
}

}

namespace InvenSort {

int CompareItems(eSortItem key, eHighLow direction, const Shared<CItem>& lhs, const Shared<CItem>& rhs) {
    return Compare(OrderAt(itemOrders, key), direction, lhs, rhs);
}
int CompareCards(eSortCard key, eHighLow direction, const Shared<CCard>& lhs, const Shared<CCard>& rhs) {
    return Compare(OrderAt(cardOrders, key), direction, lhs, rhs);
}
int Sort_Item_Date_New(const Shared<CItem>& lhs, const Shared<CItem>& rhs) {
    return CompareItems(eSortItem::Date, eHighLow::High, lhs, rhs);
}

void Sort_Item() { SortItems(User::Item, m_Sort_Item, m_Sort_Item_HighLow); }
void Sort_Piece() {
    SortItems(User::Piece, OneOf({eSortItem::Date, eSortItem::Count}, m_Sort_Piece), m_Sort_Piece_HighLow);
}
void Sort_SoulStone() {
    SortItems(User::SoulStone, OneOf({eSortItem::Date, eSortItem::Grade}, m_Sort_SoulStone),
              m_Sort_SoulStone_HighLow);
}
void Sort_Card() {
    ::Sort(User::Card, [](const Shared<CCard>& lhs, const Shared<CCard>& rhs) {
        return CompareCards(m_Sort_Card, m_Sort_Card_HighLow, lhs, rhs);
    });
}

}

// What a hero of each class needs most, by eClassType. Others need nothing more than the rest.
static constexpr Array<eContEff, 4> classOptions{eContEff::Health_Max, eContEff::AD, eContEff::AddHeal,
                                                 eContEff::AP};
// By eSortBestItem.
static constexpr Array<eContEff, 4> gainOptions{eContEff::CNT, eContEff::GainGold, eContEff::GainItem,
                                                eContEff::GainUnitExp};

int InvenSort::Sort_Item_Best(Row<CUnitData> hero, eEquipSlot slot, eSortBestItem sort,
                              const Shared<CItem>& lhs, const Shared<CItem>& rhs) {
    // Two empty places count as equal and leave at once, because everything below reads the table
    // rows.
    int valid = HigherFirst(lhs->IsValid(), rhs->IsValid());
    if (valid != 0 || !lhs->IsValid()) return valid;

    const CItemData &l = *lhs->m_Tbl, &r = *rhs->m_Tbl;
    // Compares bare numbers, so eItemType and eEquipSlot must number the equipment alike.
    auto isForSlot = [&](const CItemData& item) { return int(item.itemType) == int(slot); };
    if (int order = HigherFirst(isForSlot(l), isForSlot(r))) return order;

    // Without a hero CanEquip is false for both sides, and this decides nothing.
    if (int order = HigherFirst(CUnitInfo::CanEquip(hero, &l), CUnitInfo::CanEquip(hero, &r))) return order;

    auto higherSum = [&](eContEff option, bool bAddValue) {
        return HigherFirst(User::GetBestItemOptValue(option, lhs, bAddValue),
                           User::GetBestItemOptValue(option, rhs, bAddValue));
    };
    // What the player looks for outranks the grade: if the values for GainGold are 5 and 3, the
    // item with 5 comes first even when the other has the higher grade.
    if (int order = higherSum(gainOptions[sort], false)) return order;
    if (int order = HigherFirst(l.nGrade, r.nGrade)) return order;
    // Comes after the grade, so the option that suits the class only decides between items of
    // equal grade. The check against Etc also keeps the index within the four entries of
    // classOptions.
    if (sort == eSortBestItem::Standard && hero && hero->classType < eClassType::Etc)
        if (int order = higherSum(classOptions[hero->classType], true)) return order;
    if (int order = HigherFirst(lhs->m_Data.nValue, rhs->m_Data.nValue)) return order;
    if (int order = HigherFirst(lhs->m_Data.byUpgrade, rhs->m_Data.byUpgrade)) return order;
    // Ends in the order by date, with its own fallback to kind and serial, so that equally good
    // items still have a fixed order.
    return Sort_Item_Date_New(lhs, rhs);
}
