#pragma once

#include "core/Def.h"
#include "data/tables/ItemTbl.h"

// What mixing three cards or three soul stones costs, and what may come of it. The windows show it, and the
// practice server goes by it.

namespace Mixing {

inline constexpr int Materials = Def::CARD_MIX_MATERIAL_CNT;

// In gold
int Price(eGrade grade);
int CostOf(const List<Row<CItemData>>& chosen);
// What three of them become; none of the highest grade.
Row<CItemData> ResultOf(const CItemData& material);

struct Outcome {
    Row<CItemData> result; // none for any card
    int nRate;             // in percent
};
// Cards of one kind become the next one of their kind, the surer the more there are of them.
List<Outcome> OutcomesOf(const List<Row<CItemData>>& aCard);

}
