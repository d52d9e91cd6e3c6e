/*
 * Steers the battle camera from two objects: the rig carries the place, its child "camera" the
 * turn and the field of view. MoveToPos, Rotate and Fov only note a goal, and OnAfterUpdate brings
 * the camera nearer to it in each frame. Update_Pose settles who may steer: first a close-up, then
 * the boss's appearance, then the noted goals, which keep their progress while they wait.
 */
#include "battle/presentation/CpCameraCtrl.h"

#include "battle/stage/Camera.h"
#include "battle/stage/Director.h"
#include "battle/units/CpActCtrl.h"
#include "core/debug/CpDebug.h"
#include "platform/scene/Collider.h"
#include "platform/tasks/Clock.h"

REGISTER(CpCameraCtrl)

void CpCameraCtrl::OnCreated() {
    m_Cam = Owner().Find("camera")->Get<Camera>();
    m_fTargetFov = m_Cam->FieldOfView();
}

void CpCameraCtrl::MoveToPos(const Vec3& pos, float fSpeed, float fDelay) {
    constexpr float WayPerSecond = 0.17f; // at speed 1
    m_MoveTargetPos = pos;
    // The start is kept, so the time depends on the speed alone and not on the distance: 0.17 of
    // the way a second takes about 5.9 seconds.
    m_CurrentPos = Owner().WorldPosition();
    m_bMove = true;
    m_LerpValue = 0;
    m_fMoveSpeed = fSpeed * WayPerSecond;
    m_fMoveDelay = Clock::Time() + fDelay;
    m_eHighlightMove = eHighlightMove::CNT;
}

void CpCameraCtrl::Rotate(const Quat& rotate, float fSpeed) {
    m_bRotate = true;
    m_TargetRotate = rotate;
    m_fRotateSpeed = fSpeed;
}

void CpCameraCtrl::Fov(float fov, float fSpeed) {
    m_fTargetFov = fov;
    m_fFovSpeed = fSpeed;
}

void CpCameraCtrl::Animate(const Vec3& pos, const Quat& rot, float fov, float moveSpeed, float rotateSpeed,
                           float fovSpeed) {
    MoveToPos(pos, moveSpeed);
    Rotate(rot, rotateSpeed);
    Fov(fov, fovSpeed);
}

void CpCameraCtrl::StopMove() {
    m_bMove = m_bRotate = false;
    // Update_Fov has no flag of its own; it rests only when the goal is the present value.
    m_fTargetFov = m_Cam->FieldOfView();
}

void CpCameraCtrl::Place(const Vec3& pos, const Quat& rotate, float fov) {
    Owner().SetWorldPosition(pos);
    SetTurn(rotate);
    SetFov(fov);
}

void CpCameraCtrl::SetFov(float fov) {
    m_Cam->SetFieldOfView(fov);
    // The goal moves along, or Update_Fov would pull the view back to the old one.
    m_fTargetFov = fov;
}

void CpCameraCtrl::ProcBossShowMove() {
    m_TargetUnit = Stage::Boss();
    Place({Stage::ExplorationPoint() - 0.9f, 5, 14}, FromAngles({20, 180, 0}), 20);
    // The same yaw as the turn set above, so Update_BossShow swings on from there without a jump.
    m_fHighlightRotateDist = 180;
}

bool CpCameraCtrl::HasTarget() const {
    return m_TargetUnit && m_TargetUnit->m_bValid && m_TargetUnit->m_GameObject;
}

// Goes by the camera's present turn, so that has to be set first. LookAt is the reverse: it needs
// the place first.
void CpCameraCtrl::StandBehind(const Vec3& aim, float fDistance) {
    Owner().SetWorldPosition(aim - m_Cam->Owner().Forward() * fDistance);
}

void CpCameraCtrl::LookAt(const Vec3& aim) { SetTurn(LookAlong(aim - Owner().WorldPosition())); }

void CpCameraCtrl::OnAfterUpdate() {
    Update_Pose();
    if (HasTarget())
        m_Cam->SetFrame({}); // it looks at him and nobody else
    else
        m_Framing.Update();
}

void CpCameraCtrl::Update_Pose() {
    if (Update_HighlightMove() || Update_BossShow() || Stage::m_eHighlightType != eHighlightType::CNT) return;
    Update_Move();
    Update_Rotate();
    Update_Fov();
}

// From where a body fills the picture from head to foot, when the camera looks at one of its places.
float CpCameraCtrl::DistanceToShow(const CpActCtrl& body, const Vec3& aim) const {
    constexpr float Margin = 1.15f;
    Ref<Collider> collider = body.Owner().Get<Collider>();
    if (!collider) return 0;
    Collider::Bounds bounds = collider->WorldBounds();
    // Half the height plus how far the aim lies off the middle reaches the farther end. A body 2
    // high, aimed at 0.5 off its middle with a view of 60 degrees, needs 1.5 * 1.15 / tan(30),
    // about 3.
    float fFarther = bounds.size.y / 2 + std::abs(bounds.centre.y - aim.y);
    return fFarther * Margin / std::tan(glm::radians(m_Cam->FieldOfView()) / 2);
}

// Swings round the boss and closes in, as far as his size allows.
bool CpCameraCtrl::Update_BossShow() {
    constexpr float LastYaw = 250, Nearest = 5, Sway = 20;
    if (!HasTarget()) return false;
    m_fHighlightRotateDist = Blend(m_fHighlightRotateDist, LastYaw, Clock::Delta());
    Vec3 turn = ToAngles(Turn());
    SetTurn({turn.x, m_fHighlightRotateDist, turn.z});
    const Ref<CpActCtrl>& body = m_TargetUnit->m_ActCtrl;
    Vec3 aim = body && body->Dummy_Center ? body->Dummy_Center->WorldPosition()
                                          : m_TargetUnit->Position() + Vec3(0, 0.5f, 0);
    // The sine runs from 0 at 180 degrees to about -0.94 at 250, which brings the distance from 15
    // down to about 5.6. DistanceToShow overrules it for a body that needs more room.
    m_fHighlightCamDist = Nearest + Sway * (std::sin(glm::radians(m_fHighlightRotateDist)) + 1) / 2;
    StandBehind(aim, std::max(m_fHighlightCamDist, body ? DistanceToShow(*body, aim) : 0));
    return true;
}

void CpCameraCtrl::Update_Move() {
    if (!m_bMove || Clock::Time() < m_fMoveDelay) return;
    m_LerpValue += m_fMoveSpeed * Clock::Delta();
    m_bMove = m_LerpValue < 1;
    Owner().SetWorldPosition(m_bMove ? Blend(m_CurrentPos, m_MoveTargetPos, m_LerpValue) : m_MoveTargetPos);
}

void CpCameraCtrl::Update_Rotate() {
    if (!m_bRotate) return;
    SetTurn(Blend(Turn(), m_TargetRotate, m_fRotateSpeed * Clock::Delta()));
    // A quaternion and its negative are the same turn, so either counts as having arrived.
    m_bRotate = !Same(Turn(), m_TargetRotate) && !Same(Turn(), -m_TargetRotate);
    if (!m_bRotate) CpDebug::Log("test");
}

void CpCameraCtrl::Update_Fov() {
    float fStep = m_fFovSpeed * Clock::Delta(), fov = m_Cam->FieldOfView();
    // Goes one step at most and can't overshoot: from 40 towards 60 with a step of 0.5 it gives
    // 40.5, and from 59.8 it gives 60.
    if (fov != m_fTargetFov) m_Cam->SetFieldOfView(std::clamp(m_fTargetFov, fov - fStep, fov + fStep));
}
