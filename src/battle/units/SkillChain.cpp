/*
 * Reads the replacement from the buff's effect: fMultiValue is the slot replaced, fAddValue the
 * slot of the motion, strFunction the new skill.
 */
#include "battle/units/SkillChain.h"

#include "battle/units/CUnit.h"

std::optional<SkillChain> FindSkillChain(const CUnit& unit, int nSkillIdx) {
    Shared<CBuff> buff = unit.m_BuffCtrl.GetBuff(eContEff::SkillChain);
    if (!buff || !buff->IsValid()) return std::nullopt;
    const CONT_EFFECT* chain = FindEffect(buff->aContEff, eContEff::SkillChain);
    // With fFunc 3, an nOverlapCnt of 2 is enough.
    if (!chain || buff->nOverlapCnt < chain->fFunc - 1) return std::nullopt;
    if (ToWhole<int>(chain->fMultiValue) != nSkillIdx) return std::nullopt;
    return SkillChain{SkillTbl::GetData(chain->strFunction), ToWhole<int>(chain->fAddValue), buff->tbl};
}
