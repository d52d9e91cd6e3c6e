#pragma once

#include "data/tables/StageTbl.h"

// The trial tower: fifty floors, and that three times, each harder than the last. A player climbs floor by
// floor, a few times a day, and every floor has its own idea of whom it admits.

namespace TrialTower {

enum class eTrialTowerLevel { Normal, Hard, Extreme, CNT };
inline constexpr int Floors = 50;

void Show(bool bShow);

// The tower that the player looks at. Its floors count from 0.
inline eTrialTowerLevel m_eTrialTowerLevel = eTrialTowerLevel::Normal;
std::string_view NameOf(eTrialTowerLevel level);
Row<CStageData> FloorAt(int nFloor);
int FloorOf(const CStageData& tbl);
int Record(); // the floors that he has cleared
int EntriesLeft();

inline Row<CStageData> m_CurTrialTowerData; // the floor that he has chosen there
void Enter_Party_TrialTower();              // with the party that he chooses then
std::string TrialConditionString();         // whom that floor asks for

inline std::int64_t m_tTrialTime = 0; // running time at which the entries come back, 0 for never

// Whom a floor lets in: a hero, and a party. A friend's hero, who has no row here, counts without being
// looked at.
bool Admits(const CStageData& floor, const CUnitData& hero);
bool Admits(const CStageData& floor, const List<Row<CUnitData>>& party);
// Whether the party that the player changes may enter a floor, and a hero of his the current one.
bool TrialEnterCheck(Row<CStageData> tbl);
bool TrialEnterCheck(std::int64_t Serial);

}
