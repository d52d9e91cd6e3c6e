#pragma once

#include "core/Def.h"
#include "data/tables/EquipUpgradeTbl.h"
#include "data/tables/ItemTbl.h"
#include "heroes/LevelFromExp.h"

// What enhancing equipment costs and brings, by the game's tables. The window shows it, and the practice
// server goes by it.

namespace Enhancing {

inline constexpr int Materials = Def::ITEM_UPGRADE_SOURCE_CNT;

constexpr bool IsMaterial(const CItemData& item) {
    return IsEquipment(item) || item.itemType == eItemType::UpgradeStone;
}

// In gold, for each material. 0 for what can't be enhanced any further.
int Price(const CItemData& item, int nLevel);

// The experience with which the level begins and ends; none for the highest one.
std::optional<LevelSpan> SpanOf(int nLevel);
LevelReached LevelAt(int nLevel, int nExp);

// How much a material brings of its experience, by the result that it comes to.
enum class eResult { Normal, Good, Excellent, CNT };
inline constexpr Array<float, 3> Share{0.6f, 0.8f, 1};

}
