#pragma once

#include "battle/units/UnitEnums.h"
#include "data/tables/SkillTbl.h"
#include "net/protocol/BattleAction.h"

// What a unit is doing right now: a blow or a skill, the motion that shows it, and whom it is meant for. The
// body plays it, and its events turn it into hits and bullets.

class CUnit;

struct CActReserve {
    bool bValid = false;
    std::uint8_t bySkillIdx = NoSlot;
    eAniType actType = eAniType::CNT; // Attack or a skill's
    Row<CSkillData> skillTbl;         // none of a blow
    List<Ref<CUnit>> aTarget;         // of a skill, as they were chosen; a blow goes to m_ActTarget

    void Init() { *this = {}; }
    void SetAttack();
    void SetSkill(int nSkillIdx, Row<CSkillData> tbl);
};

// The motion of the skill in a slot, and back; NoSlot for a motion that shows no skill.
constexpr eAniType SkillMotion(int nSkillIdx) {
    return static_cast<eAniType>(static_cast<int>(eAniType::Skill_0) + nSkillIdx);
}
constexpr int SkillSlotOf(eAniType eType) {
    bool bSkill = eType >= eAniType::Skill_0 && eType <= eAniType::Skill_6;
    return bSkill ? static_cast<int>(eType) - static_cast<int>(eAniType::Skill_0) : NoSlot;
}
