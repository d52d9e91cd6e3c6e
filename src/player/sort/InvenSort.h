#pragma once

#include "player/model/CItem.h"

// The orders in which the player's possessions are listed, to be given to Sort. Below 0: lhs comes first.
// Empty places come last.

enum class eSortBestItem { Standard, GainGold, GainItem, GainExp, CNT };

namespace InvenSort {

void Init();

int Sort_Item_Date_New(const Shared<CItem>& lhs, const Shared<CItem>& rhs);

// The best for one place of a hero's equipment: the strongest for him, or what gains most gold, items or
// experience.
int Sort_Item_Best(Row<CUnitData> hero, eEquipSlot slot, eSortBestItem sort, const Shared<CItem>& lhs,
                   const Shared<CItem>& rhs);

}
