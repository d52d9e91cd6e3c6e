/*
 * Holds no buffs: AddBuff drops what it gets and returns an empty pointer, the lookups find
 * nothing, and RemoveBuff answers false. Callers must test the pointer before using it.
 */
#include "battle/units/CBuffCtrl.h"
#include "pending/NotBuiltYet.h"

PENDING Shared<CBuff> CBuffCtrl::AddBuff(const Shared<CBuff>&) { return {}; }
PENDING Shared<CBuff> CBuffCtrl::GetBuff(Row<CSkillData>) const { return {}; }
PENDING Shared<CBuff> CBuffCtrl::GetBuff(eContEff) const { return {}; }
PENDING bool CBuffCtrl::HaveDebuff() const { return false; }
PENDING bool CBuffCtrl::RemoveBuff(Row<CSkillData>) { return false; }
PENDING void CBuffCtrl::ClearBuff(bool) {}
PENDING void CBuffCtrl::Update() {}
PENDING void ApplyConEffImmune(const CUnitInfo&, CBuff&) {}
