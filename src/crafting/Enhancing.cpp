/*
 * Works out the price and the experience span of an enhancing step from table rows, where the row
 * for the next level describes the step that leads to it.
 */
#include "crafting/Enhancing.h"

#include "core/Def.h"

int Enhancing::Price(const CItemData& item, int nLevel) {
    Row<CEquipUpgradeData> tbl =
        nLevel < Def::ITEM_UPGRADE_MAX ? EquipUpgradeTbl::GetData(item.UpgradeCode) : nullptr;
    // From level 2 the adjustment counts 3 * 3 = 9 times.
    return tbl ? tbl->nPriceBase + (nLevel + 1) * (nLevel + 1) * tbl->nPriceAdjust : 0;
}

std::optional<LevelSpan> Enhancing::SpanOf(int nLevel) {
    Row<CEquipUpgradeRateData> next = EquipUpgradeRateTbl::GetData(nLevel + 1);
    if (!next) return {};
    return LevelSpan{next->nPrevAccumExp, next->nNeedAccumExp};
}

LevelReached Enhancing::LevelAt(int nLevel, int nExp) {
    return LevelFromExp(nLevel, Def::ITEM_UPGRADE_MAX, nExp, SpanOf);
}
