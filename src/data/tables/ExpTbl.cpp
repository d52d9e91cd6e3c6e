/*
 * Keeps four lists of levels in which a row's place stands for its level, so rows must be added in
 * rising order without gaps. Players, heroes and medals start at level 1, guilds at level 0.
 */
#include "data/tables/ExpTbl.h"

#include "data/RowMap.h"

// With nFrom 100 and nTo 300, an nExp of 150 gives ShareOf(50, 200). The way behind is subtracted
// in 64 bits, before float could round it.
static float ShareOfWay(std::int64_t nExp, int nFrom, int nTo) {
    float fShare = ShareOf(static_cast<float>(nExp - nFrom), static_cast<float>(nTo - nFrom));
    return std::clamp(fShare, 0.0f, 1.0f);
}
float CUserExpData::ShareOfWay(int nExp) const {
    // Without the ::, the name would find this method itself.
    return ::ShareOfWay(nExp, nPrevNeedTotalExp, nNeedTotalExp);
}
float CGuildExpData::ShareOfWay(std::int64_t nExp) const {
    return ::ShareOfWay(nExp, nPrevGuildExp, nGuildExp);
}

static List<Row<CUserExpData>> userLevels;
void UserExpTbl::Add(const CUserExpData& level) { userLevels.push_back(&level); }
// Level 1 is at place 0; widening first keeps the subtraction from overflowing at the lowest int.
Row<CUserExpData> UserExpTbl::GetData(int nLv) { return RowAt(userLevels, std::int64_t(nLv) - 1); }

static List<Row<CUnitExpData>> unitLevels;
void UnitExpTbl::Add(const CUnitExpData& level) { unitLevels.push_back(&level); }
Row<CUnitExpData> UnitExpTbl::GetData(int nLv) { return RowAt(unitLevels, std::int64_t(nLv) - 1); }

static List<Row<CUnitMedalExpData>> medalLevels;
void UnitMedalExpTbl::Add(const CUnitMedalExpData& level) { medalLevels.push_back(&level); }
Row<CUnitMedalExpData> UnitMedalExpTbl::GetData(int nLv) { return RowAt(medalLevels, std::int64_t(nLv) - 1); }

static List<Row<CGuildExpData>> guildLevels;
void GuildExpTbl::Add(const CGuildExpData& level) { guildLevels.push_back(&level); }
Row<CGuildExpData> GuildExpTbl::GetData(int nLv) { return RowAt(guildLevels, nLv); }
