#pragma once

#include "battle/units/CUnit.h"

// What a result does to its two units, step by step. CUnit::ProcActResult runs the steps in this order; it
// sees to it that a target which was dead before only gets the first five.

struct CActResult;

void ProcActResult_ApplyDamage(CActResult& r);
void ProcActResult_HitEffectHitSound(const CActResult& r);
void ProcActResult_DamageFont(const CActResult& r);
void ProcActResult_MonitorShake(const CActResult& r);
void ProcActResult_Struck_KnockBack_AirBorne(const CActResult& r);

void ProcActResult_TakeoffTakedown(const CActResult& r);
void ProcActResult_SpecialGage(const CActResult& r);
void ProcActResult_ReduceCooltimeByHit(const CActResult& r);

// Skills that set each other off: by a hit, a kill, a death, a blow received.
void ProcActResult_TriggeredSkills(const CActResult& r);
// The same for a unit that has lost health; CUnit::ApplyDamage calls it.
void ProcActiveSkillPerHPRate(CUnit& unit);
