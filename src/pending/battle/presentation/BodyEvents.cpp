/*
 * Takes the events of an action, such as hit, bullet, effect or sound, and lets them pass without
 * any result.
 */
#include "battle/units/CpActCtrl.h"
#include "pending/NotBuiltYet.h"

PENDING void CpActCtrl::ActEvent_Hit() {}
PENDING void CpActCtrl::ActEvent_FireBullet() {}
PENDING void CpActCtrl::ActEvent_Effect(const std::string&) {}
PENDING void CpActCtrl::ActEvent_Aoe() {}
PENDING void CpActCtrl::ActEvent_Sound(const std::string&) {}
PENDING void CpActCtrl::ActEvent_Speed(float) {}
PENDING void CpActCtrl::ActEvent_ProcHighlight_Step_2() {}
