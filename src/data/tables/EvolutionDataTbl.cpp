/*
 * Keeps the evolution recipes by code; both ways a hero can go sit in the one row that GetData
 * finds.
 */
#include "data/tables/EvolutionDataTbl.h"

#include "data/RowMap.h"

static RowMap<std::string_view, CEvolutionData> recipes;
void EvolutionDataTbl::Add(const CEvolutionData& recipe) { recipes.Add(recipe.code, recipe); }
Row<CEvolutionData> EvolutionDataTbl::GetData(std::string_view Code) {
    return LogMiss(recipes.Get(Code), "CEvolutionData 진화 정보 없음", Code);
}
