/*
 * Holds the items by number and by code, and sorts those for the collection book into groups as
 * they are added. Add stores the addresses of rows in the groups, so rows must stay where they
 * are. The groups keep the order of the Add calls.
 */
#include "data/tables/ItemTbl.h"

#include "data/RowMap.h"

namespace ItemTbl {

static constexpr std::string_view Miss = "CItemData 정보 없음";

static RowMap<std::uint16_t, CItemData> byIndex;
static RowMap<std::string_view, CItemData> byCode;

List<Row<CItemData>> m_aBook_Weapon, m_aBook_Armor, m_aBook_Necklace, m_aBook_Ring;
Array<List<Row<CItemData>>, 5> m_aBook_SoulStone;
List<Row<CItemData>> m_aBook_card_hero, m_aBook_card_monster;

// Null means that the item is in no group. Equipment needs at least Legend, while soul stones must
// be below it and cards exactly Normal.
static List<Row<CItemData>>* BookGroupOf(const CItemData& item) {
    static constexpr int LastHeroCard = 500;
    if (item.nBook == -1) return nullptr;
    bool isLegend = item.nGrade >= eGrade::Legend;
    switch (item.itemType) {
    case eItemType::Weapon: return isLegend ? &m_aBook_Weapon : nullptr;
    case eItemType::Armor: return isLegend ? &m_aBook_Armor : nullptr;
    case eItemType::Necklace: return isLegend ? &m_aBook_Necklace : nullptr;
    case eItemType::Ring: return isLegend ? &m_aBook_Ring : nullptr;
    case eItemType::SoulStone:
        // The subtype becomes an index into the five lists, so anything outside 0 to 4 is turned
        // away first.
        if (isLegend || item.nSubType < 0 || item.nSubType >= std::ssize(m_aBook_SoulStone)) return nullptr;
        return &m_aBook_SoulStone[item.nSubType];
    case eItemType::Card:
        if (item.nGrade != eGrade::Normal) return nullptr;
        // Card 500 still goes to the heroes, 501 to the monsters.
        return item.nBook <= LastHeroCard ? &m_aBook_card_hero : &m_aBook_card_monster;
    default: return nullptr;
    }
}

void Add(const CItemData& item) {
    if (auto* group = BookGroupOf(item)) group->push_back(&item);
    byIndex.Add(item.wIdx, item);
    byCode.Add(item.code, item);
}

// Number 0, like an empty code below, stands for no item and gives null without a logged miss.
Row<CItemData> GetData(std::uint16_t wIdx) { return wIdx ? LogMiss(byIndex.Get(wIdx), Miss, wIdx) : nullptr; }
Row<CItemData> GetData(std::string_view Code) {
    return Code.empty() ? nullptr : LogMiss(byCode.Get(Code), Miss, Code);
}
int CountData() { return byIndex.Count(); }
const List<Row<CItemData>>& Data() { return byIndex.Rows(); }

}
