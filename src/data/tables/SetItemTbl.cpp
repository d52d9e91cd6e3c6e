/*
 * Finds sets of equipment and soul stones by the set's own code.
 */
#include "data/tables/SetItemTbl.h"

#include "data/RowMap.h"

static RowMap<std::string_view, SetItemData> sets;
void SetItemTbl::Add(const SetItemData& set) { sets.Add(set.code, set); }
Row<SetItemData> SetItemTbl::GetData(std::string_view Code) { return sets.Get(Code); }
