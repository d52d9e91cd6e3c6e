#include "player/Possessions.h"

namespace User {

Shared<CItem> GetBestItem(const Shared<CUnitInfo>& unit, eEquipSlot slot, eSortBestItem sort) {
    if (slot > eEquipSlot::Ring || sort >= eSortBestItem::CNT) return nullptr;
    auto compare = [&](auto& lhs, auto& rhs) { return InvenSort::Sort_Item_Best(slot, sort, lhs, rhs); };
    Sort(Item, compare);
    const Shared<CItem>& best = Item[0];
    bool isForSlot = best->IsValid() && int(best->m_Tbl->itemType) == int(slot);
    if (!isForSlot) return nullptr;
    if (!unit) return best;
    if (unit->IsValid() && !CUnitInfo::CanEquip(unit->tbl, best->m_Tbl)) return nullptr;
    return compare(unit->equip[slot], best) < 0 ? nullptr : best;
}

float GetBestItemOptValue(eContEff eff, const Shared<CItem>& item, bool bAddValue) {
    if (!item || !item->IsValid() || eff == eContEff::CNT) return 0;
    float sum = 0;
    auto add = [&](std::span<const CONT_EFFECT> effects) {
        for (const CONT_EFFECT& effect : effects)
            if (effect.eEffect == eff) sum += bAddValue ? effect.fAddValue : effect.fMultiValue;
    };
    add(item->m_aOption);
    add(item->m_aUpExOption);
    // A card has two options for weapons and rings, and two for armour and necklaces.
    eItemType type = item->m_Tbl->itemType;
    std::size_t first = type == eItemType::Weapon || type == eItemType::Ring ? 0 : 2;
    for (const Own<CCard>& card : item->m_aCard)
        if (card->IsValid()) add(std::span(card->m_aOption).subspan(first, 2));
    return sum;
}

}
