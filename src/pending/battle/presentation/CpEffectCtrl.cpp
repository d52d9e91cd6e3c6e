/*
 * Registers CpEffectCtrl; its first frame, its updates and End do nothing.
 */
#include "battle/presentation/CpEffectCtrl.h"
#include "pending/NotBuiltYet.h"

REGISTER(CpEffectCtrl)

PENDING void CpEffectCtrl::End() {}
PENDING void CpEffectCtrl::OnFirstFrame() {}
PENDING void CpEffectCtrl::OnUpdate() {}
