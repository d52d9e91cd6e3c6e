/*
 * Keeps the dungeons by StageCode, so GetData wants a stage's code; misses don't pass through
 * LogMiss.
 */
#include "data/tables/DefenseDungeonTbl.h"

#include "data/RowMap.h"

static RowMap<std::string_view, CDefenseDungeonData> dungeons;
void DefenseDungeonTbl::Add(const CDefenseDungeonData& dungeon) { dungeons.Add(dungeon.StageCode, dungeon); }
Row<CDefenseDungeonData> DefenseDungeonTbl::GetData(std::string_view Code) { return dungeons.Get(Code); }
