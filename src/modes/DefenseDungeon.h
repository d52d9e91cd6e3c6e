#pragma once

#include "data/tables/SkillTbl.h"

// The defense dungeon: the party holds out against wave after wave, and the player himself has ten skills.

namespace DefenseDungeon {

// Their fCooltime is what is left of it, in seconds.
inline Array<SKILL, 10> m_aDefenseSkill;
int DefenseSkillIdx(Row<CSkillData> skill); // -1 when it isn't one of them
void InitDefenseSkillCoolTime();
std::string DefenseStageIdx(); // the chosen stage, from "00" to "14"

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
