/*
 * Keeps the reward tiers of four rankings in maps of one row type, so callers read them all alike.
 * The namespaces differ in their map and in how a missing tier is reported: LogMiss for the
 * endless dungeon, DebugMiss for the others.
 */
#include "data/tables/RewTbl.h"

#include "data/RowMap.h"

static RowMap<int, CRankRewData> endlessTiers, raidTiers, realRaidTiers, guildWarTiers;

void EndRewTbl::Add(const CRankRewData& tier) { endlessTiers.Add(tier.nIdx, tier); }
Row<CRankRewData> EndRewTbl::GetData(int nIdx) {
    return LogMiss(endlessTiers.Get(nIdx), "Not Found RaidRewardInfo", nIdx);
}

// CRaidRewData adds no data to its base, just other FIELDS for reading, so the map can hold it as
// CRankRewData.
void RaidRewTbl::Add(const CRaidRewData& tier) { raidTiers.Add(tier.nIdx, tier); }
Row<CRankRewData> RaidRewTbl::GetData(int nIdx) {
    return DebugMiss(raidTiers.Get(nIdx), "Not Found RaidRewardInfo", nIdx);
}

void RealRaidRewTbl::Add(const CRaidRewData& tier) { realRaidTiers.Add(tier.nIdx, tier); }
Row<CRankRewData> RealRaidRewTbl::GetData(int nIdx) {
    return DebugMiss(realRaidTiers.Get(nIdx), "Not Found RaidRewardInfo", nIdx);
}

void GWarRewTbl::Add(const CRankRewData& tier) { guildWarTiers.Add(tier.nIdx, tier); }
Row<CRankRewData> GWarRewTbl::GetData(int nIdx) {
    return DebugMiss(guildWarTiers.Get(nIdx), "Not Found GWarRewardInfo", nIdx);
}
