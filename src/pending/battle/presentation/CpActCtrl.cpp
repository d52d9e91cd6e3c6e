/*
 * Registers CpActCtrl and answers its calls with nothing done: no motion is known or playing, the
 * effect list is empty, and creation and updates leave no trace.
 */
#include "battle/units/CpActCtrl.h"
#include "pending/NotBuiltYet.h"

REGISTER(CpActCtrl)

PENDING void CpActCtrl::Init(const Ref<CUnit>&) {}
PENDING void CpActCtrl::Action(eAniType, bool) {}
PENDING void CpActCtrl::Pause(bool) {}
PENDING void CpActCtrl::UpdateAttackSpeed() {}
PENDING bool CpActCtrl::HaveMotion(eAniType) const { return false; }
PENDING bool CpActCtrl::IsPlaying(eAniType) const { return false; }
PENDING List<std::string> CpActCtrl::EffectCodes() const { return {}; }
PENDING void CpActCtrl::OnCreated() {}
PENDING void CpActCtrl::OnUpdate() {}
