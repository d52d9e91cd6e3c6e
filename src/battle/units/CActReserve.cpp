/*
 * Both setters go through Init first, so no row or target of an earlier action is left over.
 */
#include "battle/units/CActReserve.h"

void CActReserve::SetAttack() {
    Init();
    bValid = true;
    actType = eAniType::Attack;
}

void CActReserve::SetSkill(int nSkillIdx, Row<CSkillData> tbl) {
    Init();
    bValid = true;
    bySkillIdx = static_cast<std::uint8_t>(nSkillIdx);
    actType = SkillMotion(nSkillIdx);
    skillTbl = tbl;
}
