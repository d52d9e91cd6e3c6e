#pragma once

#include "player/model/CItem.h"

// The orders in which the player's possessions are listed, to be given to Sort. Below 0: lhs comes first.
// Empty places come last.

enum class eSortBestItem { Standard, GainGold, GainItem, GainExp, CNT };

// Settings keep these numbers.
enum class eInven { eUnit, eItem, eCard, eUnitUpgrade, ePiece, eSoulStone, CNT };
enum class eHighLow { High, Low };
enum class eSortUnit {
    Date,
    Grade,
    Level,
    Atk,
    Def,
    Health,
    Attribute,
    Favorite,
    Party,
    Slime,
    ExpSlime,
    CNT
};

namespace InvenSort {

void Init();

inline eSortUnit m_Sort_Unit = eSortUnit::Date; // the player's choice
inline eHighLow m_Sort_Unit_HighLow = eHighLow::High;
// Lists one kind of possessions as the player has chosen.
void Sort(eInven eType);

int Sort_Item_Date_New(const Shared<CItem>& lhs, const Shared<CItem>& rhs);

// The best for one place of a hero's equipment: the strongest for him, or what gains most gold, items or
// experience.
int Sort_Item_Best(Row<CUnitData> hero, eEquipSlot slot, eSortBestItem sort, const Shared<CItem>& lhs,
                   const Shared<CItem>& rhs);

}
