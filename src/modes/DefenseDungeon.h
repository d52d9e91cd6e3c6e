#pragma once

#include "data/tables/SkillTbl.h"

// The defense dungeon: the party holds out against wave after wave, and the player himself has ten skills.

namespace DefenseDungeon {

void Show(bool bShow);

inline List<Row<CStageData>> m_DefenseList; // its stages, filled when the window opens
inline Row<CStageData> m_DefenseTbl;        // the chosen one
void ProcClickDefense(int nUIIdx);          // chooses the stage of a row
void EnterDefense();                        // with the party that he chooses then
std::string DefenseStageIdx();              // which one it is, from "00" to "14"

// Those of the chosen stage, from the moment when the player goes there. Their fCooltime is what is left of
// it, in seconds.
inline Array<SKILL, 10> m_aDefenseSkill;
void TakeSkillsOf(const CStageData& stage);
int DefenseSkillIdx(Row<CSkillData> skill); // -1 when it isn't one of them
void InitDefenseSkillCoolTime();

}
