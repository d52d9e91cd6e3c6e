/*
 * Maps the codes that items name to their options, filled by Add before lookups.
 */
#include "data/tables/ItemOptionTbl.h"

#include "data/RowMap.h"

static RowMap<std::string_view, CItemOptionData> options;
void ItemOptionTbl::Add(const CItemOptionData& option) { options.Add(option.code, option); }
Row<CItemOptionData> ItemOptionTbl::GetData(std::string_view Code) { return options.Get(Code); }
