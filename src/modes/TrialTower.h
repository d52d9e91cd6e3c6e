#pragma once

#include "data/tables/StageTbl.h"

// The trial tower.

namespace TrialTower {

inline std::int64_t m_tTrialTime = 0; // running time at which the entries come back, 0 for never

// Whether the party may enter: some floors ask for certain heroes.
bool TrialEnterCheck(Row<CStageData> tbl);
// Whether a hero may enter the current floor.
bool TrialEnterCheck(std::int64_t Serial);
std::string TrialConditionString(); // whom the chosen floor asks for

void Enter_Party_TrialTower(); // with the party that the player chooses then
void Show(bool bShow);

}
