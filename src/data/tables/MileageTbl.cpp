/*
 * Looks up mileage presents by their number, not by the mileage they need.
 */
#include "data/tables/MileageTbl.h"

#include "data/RowMap.h"

static RowMap<int, CMileageData> rewards;
void MileageTbl::Add(const CMileageData& reward) { rewards.Add(reward.wIdx, reward); }
Row<CMileageData> MileageTbl::GetData(int nIdx) { return rewards.Get(nIdx); }
