#pragma once

#include "data/tables/SkillTbl.h"
#include "platform/base/Shared.h"

// The buffs and debuffs on a unit, and its passive skills.

class CpEffectCtrl;
class CUnit;
class CUnitInfo;

struct CBuff {
    Row<CSkillData> tbl; // the skill that laid it
    float fActTime = 0;  // game time of its next tick
    float fEndTime = 0;  // game time; 0 when it has ended and only waits for its removal
    int nOverlapCnt = 0; // how often it has been laid once more
    Ref<CUnit> attacker; // who laid it, if anybody
    Ref<CUnit> target;   // whom it is on
    std::uint8_t bySkillLv = 0;
    Array<CONT_EFFECT, 3> aContEff; // what it does, grown with level and stacks
    Ref<CpEffectCtrl> effect;       // what it looks like

    bool IsValid() const { return static_cast<bool>(tbl); }
};

// What a skill does for as long as the unit has it. Whatever calculates the unit's abilities fills it.
struct CPassive {
    Row<CSkillData> tbl; // none when the slot holds no such skill
    Array<CONT_EFFECT, 3> aContEff;

    void Init() { *this = {}; }
    bool IsValid() const { return static_cast<bool>(tbl); }
};

class CBuffCtrl {
public:
    explicit CBuffCtrl(CUnit& unit) : m_Unit(unit) {}

    // In the order in which they came. A skill that is cast meanwhile can lay another one, so walk a copy.
    List<Shared<CBuff>> m_BuffList;

    // Gives the buff that now has the effects: a new one, or one that was there. None when it came to
    // nothing.
    Shared<CBuff> AddBuff(const Shared<CBuff>& addBuff);
    // The first one of a skill, or of any skill with such an effect; none when there is none.
    Shared<CBuff> GetBuff(Row<CSkillData> tbl) const;
    Shared<CBuff> GetBuff(eContEff eff) const;
    bool HaveDebuff() const;

    // False when there was none. Whoever changes the buffs calculates the unit's abilities anew.
    bool RemoveBuff(Row<CSkillData> tbl);
    // Absolute ones outlast a battle.
    void ClearBuff(bool bClearAbsolute);

    // Once a frame: one buff ticks or ends.
    void Update();

private:
    CUnit& m_Unit;
};

// What protects from one way of losing control, and from which.
inline constexpr std::pair<eContEff, eContEff> Immunities[] = {
    {eContEff::ImmuneStun, eContEff::Stun},   {eContEff::ImmuneSlience, eContEff::Slience},
    {eContEff::ImmuneBlind, eContEff::Blind}, {eContEff::ImmuneChangeShape, eContEff::ChangeShape},
    {eContEff::ImmuneFear, eContEff::Fear},
};
// Takes out of a new buff what its target is immune to.
void ApplyConEffImmune(const CUnitInfo& info, CBuff& buff);
