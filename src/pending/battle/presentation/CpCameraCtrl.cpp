/*
 * Registers CpCameraCtrl and ignores each request to move, turn, zoom, animate or place the
 * camera. No target is stored, so StopMove and OnAfterUpdate have nothing to stop or carry on.
 */
#include "battle/presentation/CpCameraCtrl.h"
#include "pending/NotBuiltYet.h"

REGISTER(CpCameraCtrl)

PENDING void CpCameraCtrl::MoveToPos(const Vec3&, float, float) {}
PENDING void CpCameraCtrl::Rotate(const Quat&, float) {}
PENDING void CpCameraCtrl::Fov(float, float) {}
PENDING void CpCameraCtrl::Animate(const Vec3&, const Quat&, float, float, float, float) {}
PENDING void CpCameraCtrl::StopMove() {}
PENDING void CpCameraCtrl::SetMoveState(bool) {}
PENDING void CpCameraCtrl::Place(const Vec3&, const Quat&, float) {}
PENDING void CpCameraCtrl::ProcBossShowMove() {}
PENDING void CpCameraCtrl::OnCreated() {}
PENDING void CpCameraCtrl::OnAfterUpdate() {}
