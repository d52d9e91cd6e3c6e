/*
 * Keeps two independent tables: the costs and gains of upgrades by code, and the experience for
 * each level by nLevel.
 */
#include "data/tables/EquipUpgradeTbl.h"

#include "data/RowMap.h"

static RowMap<std::string_view, CEquipUpgradeData> upgrades;
void EquipUpgradeTbl::Add(const CEquipUpgradeData& upgrade) { upgrades.Add(upgrade.code, upgrade); }
Row<CEquipUpgradeData> EquipUpgradeTbl::GetData(std::string_view Code) {
    return LogMiss(upgrades.Get(Code), "CEquipUpgradeData 정보 없음", Code);
}

static RowMap<int, CEquipUpgradeRateData> levels;
// The key is the level that the row names, not its place, unlike in the tables of ExpTbl.
void EquipUpgradeRateTbl::Add(const CEquipUpgradeRateData& level) { levels.Add(level.nLevel, level); }
Row<CEquipUpgradeRateData> EquipUpgradeRateTbl::GetData(int wLevel) { return levels.Get(wLevel); }
int EquipUpgradeRateTbl::GetCount() { return levels.Count(); }
