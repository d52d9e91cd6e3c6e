/*
 * Answers what a unit has and where it stands. Without a record there are no effects and no
 * skills, and without a model the position is zero, so rules can ask a released unit as well.
 */
#include "battle/units/CUnit.h"

#include "battle/units/CpActCtrl.h"

const CONT_EFFECT& CUnit::ContEffect(eContEff effect) const {
    // Static, because the caller gets a reference that has to outlive this call.
    static const CONT_EFFECT none;
    return m_UnitInfo ? m_UnitInfo->aContEffect[effect] : none;
}
float CUnit::Shield() const {
    return ContEffect(eContEff::AbsorbDmg).fAddValue + ContEffect(eContEff::AbsorbDmgAD).fAddValue +
           ContEffect(eContEff::AbsorbDmgAP).fAddValue;
}

std::span<SKILL> CUnit::Skill() const {
    // A view into the record, not a copy: it holds only as long as the record does.
    return m_UnitInfo ? std::span<SKILL>(m_UnitInfo->aSkill) : std::span<SKILL>();
}
Row<CSkillData> CUnit::SkillAt(int nSkillIdx) const {
    return nSkillIdx >= 0 && nSkillIdx < std::ssize(Skill()) ? Skill()[nSkillIdx].tbl : nullptr;
}

Vec3 CUnit::Position() const { return m_GameObject ? m_GameObject->WorldPosition() : Vec3(0); }
void CUnit::SetPosition(const Vec3& position) {
    if (m_GameObject) m_GameObject->SetWorldPosition(position);
}
Vec3 CUnit::HitPosition() const {
    bool bMiddle = IsGiant() && m_ActCtrl && m_ActCtrl->Dummy_Center;
    return bMiddle ? m_ActCtrl->Dummy_Center->WorldPosition() : Position();
}
Vec3 CUnit::Forward() const {
    if (m_ActCtrl) return m_ActCtrl->Forward();
    return m_GameObject ? m_GameObject->Forward() : Vec3(0);
}

float CUnit::Distance(const Vec3& lhs, const Ref<CUnit>& unit) { return Distance(lhs, unit->HitPosition()); }
// Height is left out: from (0, 9, 0) to (3, 0, 4) it is 5.
float CUnit::Distance(const Vec3& lhs, const Vec3& rhs) { return std::hypot(lhs.x - rhs.x, lhs.z - rhs.z); }
