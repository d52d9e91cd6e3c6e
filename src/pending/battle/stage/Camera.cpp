/*
 * Answers camera questions with default values, and with 0 for the field of view and the
 * exploration point. Saving, loading and the changes of camera do nothing, so the answers are the
 * same before and after them, whatever style is asked for.
 */
#include "battle/stage/Camera.h"
#include "battle/Stage.h"
#include "battle/presentation/CCamera.h"
#include "pending/NotBuiltYet.h"

PENDING eBattleCameraStyle Stage::CurBCamStyle() { return {}; }
PENDING Vec3 Stage::GetCamPos(eBattleCameraStyle) { return {}; }
PENDING Quat Stage::GetCamRotate(eBattleCameraStyle) { return {}; }
PENDING float Stage::GetCamFOV(eBattleCameraStyle) { return 0; }
PENDING Vec3 Stage::GetCamZoomInPos(const Vec3&, eBattleCameraStyle) { return {}; }
PENDING Vec3 Stage::GetCamZoomOutPos(eBattleCameraStyle) { return {}; }
PENDING float Stage::ExplorationPoint() { return 0; }
PENDING void Stage::Save() {}
PENDING void Stage::Load() {}
PENDING void Stage::ProcChangeBattleCamera() {}
PENDING void Stage::Enter_SetCamera() {}
PENDING void Stage::InitActorCamera() {}
PENDING void CCamera::Init() {}
