#pragma once

#include "battle/units/UnitEnums.h"
#include "data/tables/SkillTbl.h"
#include "net/protocol/BattleAction.h"

// What one hit does to one unit. The battle server's replies become these, and CUnit::ProcActResult applies
// them. A bullet carries one of its own until it arrives.

class CUnit;

// What the hit comes from; eSkill_Sp_0 is the special skill.
enum class eActResultType {
    eAttack,
    eSkill_0,
    eSkill_1,
    eSkill_2,
    eSkill_3,
    eSkill_4,
    eSkill_5,
    eSkill_Sp_0,
    CNT
};
// None, CNT, outside of the seven slots.
constexpr eActResultType ResultOfSlot(int nSkillIdx) {
    return nSkillIdx >= 0 && nSkillIdx <= 6 ? static_cast<eActResultType>(nSkillIdx + 1)
                                            : eActResultType::CNT;
}

struct CActResult {
    Ref<CUnit> actor; // none for what nobody does, such as poison whose caster is gone
    Ref<CUnit> target;
    eActResultType type = eActResultType::CNT;
    std::uint8_t bySkillIdx = NoSlot; // only bullets have one
    Row<CSkillData> skillTbl;         // none of a blow
    // Another skill or a buff has cast it, not a slot: it sets off no further ones of its kind.
    bool bTriggered = false;
    DMG_INFO DmgInfo; // as it came, see ClientBattleSys.h

    bool IsFirstHit() const { return DmgInfo.byCurHit == 0; }
    bool IsLastHit() const { return DmgInfo.byCurHit + 1 == DmgInfo.byHitCntMax; }
};
