/*
 * Picks the best item for a slot, tells whether a slot has one at all, and sums up an effect over
 * an item. GetBestItem sorts the shared Item list itself, so places in that list don't hold beyond
 * a call.
 */
#include "player/Possessions.h"
#include "player/model/CItem.h"

namespace User {

Shared<CItem> GetBestItem(const Shared<CUnitInfo>& unit, eEquipSlot slot, eSortBestItem sort) {
    if (slot > eEquipSlot::Ring || sort >= eSortBestItem::CNT) return nullptr;
    Row<CUnitData> hero = unit ? unit->tbl : nullptr;
    auto compare = [&](auto& lhs, auto& rhs) {
        return InvenSort::Sort_Item_Best(hero, slot, sort, lhs, rhs);
    };
    Sort(Item, compare);
    const Shared<CItem>& best = Item[0];
    // Only the first item is looked at, which relies on the comparison putting those for this slot
    // foremost.
    bool isForSlot = best->IsValid() && int(best->m_Tbl->itemType) == int(slot);
    if (!isForSlot) return nullptr;
    if (!unit) return best;
    if (unit->IsValid() && !CUnitInfo::CanEquip(unit->tbl, best->m_Tbl)) return nullptr;
    // A negative result puts the worn item first, so there is nothing better to offer. On a tie
    // the best is still returned.
    return compare(unit->equip[slot], best) < 0 ? nullptr : best;
}

bool HasEquipmentFor(eEquipSlot slot) {
    return std::ranges::any_of(Item, [&](const Shared<CItem>& item) {
        return item->IsValid() && int(item->m_Tbl->itemType) == int(slot);
    });
}

float GetBestItemOptValue(eContEff eff, const Shared<CItem>& item, bool bAddValue) {
    if (!item || !item->IsValid() || eff == eContEff::CNT) return 0;
    float sum = 0;
    for (std::span<const CONT_EFFECT> effects : item->Effects())
        for (const CONT_EFFECT& effect : effects)
            if (effect.eEffect == eff) sum += bAddValue ? effect.fAddValue : effect.fMultiValue;
    return sum;
}

}
