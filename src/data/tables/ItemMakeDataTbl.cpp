/*
 * Indexes recipes by number, by code and by what they make; Add feeds all three maps, so the
 * lookups agree on the same rows.
 */
#include "data/tables/ItemMakeDataTbl.h"

#include "data/RowMap.h"

namespace ItemMakeDataTbl {

static RowMap<int, CItemMakeData> byIndex;
static RowMap<std::string_view, CItemMakeData> byCode;
static Map<std::string_view, Row<CItemMakeData>> byResult;

void Add(const CItemMakeData& recipe) {
    byIndex.Add(recipe.nIdx, recipe);
    byCode.Add(recipe.code, recipe);
    // Keeps the row's address, so the row must outlive the map. emplace leaves an existing entry
    // alone: the first recipe added for a result wins.
    byResult.emplace(recipe.aInfo.resultItem, &recipe);
}

Row<CItemMakeData> GetData(std::string_view Code) { return byCode.Get(Code); }
Row<CItemMakeData> GetData(int nidx) { return LogMiss(byIndex.Get(nidx), "CItemMakeData 정보 없음", nidx); }
Row<CItemMakeData> GetDataByResultItem(std::string_view strResultItem) {
    const Row<CItemMakeData>* found = strResultItem.empty() ? nullptr : byResult.Find(strResultItem);
    return found ? *found : nullptr;
}
int CountData() { return byIndex.Count(); }

}
