/*
 * Ignores requests to move, stop, lift or turn a body, so Forward answers the same default vector
 * whatever direction was set.
 */
#include "battle/units/CpActCtrl.h"
#include "pending/NotBuiltYet.h"

PENDING void CpActCtrl::MoveToPos(const Vec3&, float, eMoveStyle, bool) {}
PENDING void CpActCtrl::StopMove() {}
PENDING void CpActCtrl::ProcAirborne(float) {}
PENDING void CpActCtrl::Set_MoveDir(const Vec3&) {}
PENDING void CpActCtrl::SetRotateToDir(const Vec3&) {}
PENDING Vec3 CpActCtrl::Forward() const { return {}; }
