/*
 * Changes nothing on a hit: damage, broken motions, shakes and knock-backs pass without effect.
 * ProcActResult_ApplyDamage gets its result by mutable reference but leaves it as it was.
 */
#include "battle/units/ActResultSteps.h"
#include "battle/units/CUnit.h"
#include "pending/NotBuiltYet.h"

PENDING void CUnit::ApplyDamage(eDmgType, int, int) {}
PENDING void CUnit::ProcMotionBroken() {}
PENDING void CUnit::ClearBuff(bool) {}
PENDING void ProcActResult_ApplyDamage(CActResult&) {}
PENDING void ProcActResult_HitEffectHitSound(const CActResult&) {}
PENDING void ProcActResult_MonitorShake(const CActResult&) {}
PENDING void ProcActResult_Struck_KnockBack_AirBorne(const CActResult&) {}
PENDING void ProcActResult_TakeoffTakedown(const CActResult&) {}
PENDING void ProcActResult_SpecialGage(const CActResult&) {}
