#pragma once

#include "player/model/CUnitInfo.h"

// The rules of skills, for battles and for the windows that show heroes.

class CUnit;

namespace SkillSys {

// How far a hero or a pet can bring a skill, and from which level of its own. The slots are those of
// CUnitInfo.
bool CanSkillLvUp(const CUnitInfo& unitInfo, int nSkillIdx);
int NeedUnitLvForNextSkillLvUp(const CUnitInfo& unitInfo, int nSkillIdx); // -1 without a skill there
int GetSkillLvMax(int nSkillIdx, int byUpgrade);                          // of a hero
int GetSkillLvMax(int nSkillIdx, const CUnitInfo& unitInfo);

// What a skill does; false for none.
bool HaveActEff(Row<CSkillData> tbl, eActEff type);
bool HaveContEff(Row<CSkillData> tbl, eContEff type);
bool HaveContEffOnly(Row<CSkillData> tbl, eContEff type); // also when it has no lasting effect at all
bool HaveMes(Row<CSkillData> tbl);                        // takes away control over a unit

// Whether a skill may touch a unit, by its side and by whether it is alive. Nobody need be there to cast it.
bool IsValidSkillTarget(const Ref<CUnit>& actor, const Ref<CUnit>& target, Row<CSkillData> tbl);

// In the player's language, with the numbers of a level. Without a hero they are the plain ones.
std::string GetSkillDescription(const Shared<CUnitInfo>& unitInfo, Row<CSkillData> tbl, int bySkillLv);
std::string GetGuildSkillDescription(Row<CSkillData> tbl, int bySkillLv);

}
