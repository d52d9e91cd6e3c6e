/*
 * Moves a unit's root a step each frame, lets it fall, and turns it towards its target or its way.
 * MoveToPos, StopMove and ProcAirborne only set state, which OnUpdate then works off in a fixed
 * order. m_MoveDir links the steps: it starts each frame as the side's usual direction, is
 * replaced while the unit moves, and is read last for turning.
 */
#include "battle/Stage.h"
#include "battle/units/CUnit.h"
#include "battle/units/CpActCtrl.h"
#include "platform/tasks/Clock.h"

// How a body runs, falls and turns.

namespace {

Vec3 OnGround(const Vec3& pos) { return {pos.x, 0, pos.z}; }

}

void CpActCtrl::MoveToPos(const Vec3& pos, float fMoveSpeed, eMoveStyle moveStyle, bool bMustMoveToPos) {
    // Targets lie at height 0, whatever height is passed in; rising and falling belong to
    // Update_Airborne.
    m_MoveTargetPos = OnGround(pos);
    m_bMove = true;
    m_bMustMoveToPos = bMustMoveToPos;
    m_eMoveStyle = moveStyle;
    m_fStartMoveSpeed = m_fCurMoveSpeed = fMoveSpeed;
    // Only the state changes here. Update_Animation sees Run without its clip and starts it.
    if (m_Unit) m_Unit->m_eUnitState = eUnitState::Run;
}

void CpActCtrl::StopMove() {
    m_bMove = m_bMustMoveToPos = false;
    if (!m_Unit) return;
    m_Unit->m_bKnockBack = false;
    for (const Ref<Object>& dust : {m_Unit->m_DashEffect, m_Unit->m_RunEffect})
        if (dust) dust->SetActive(false);
}

void CpActCtrl::ProcAirborne(float fValue) {
    if (!m_Unit) return;
    m_Unit->m_bAirborne = true;
    // Adds to the speed upwards, so a second push in mid-air builds on the first.
    m_fAirborne += fValue;
}

void CpActCtrl::Set_MoveDir(const Vec3& vDir) { m_MoveDir = Normalized(vDir); }

void CpActCtrl::SetRotateToDir(const Vec3& vDir) {
    Set_MoveDir(vDir);
    if (m_Root && m_MoveDir != Vec3(0)) m_Root->SetWorldRotation(LookAlong(m_MoveDir));
}

Vec3 CpActCtrl::Forward() const { return m_Root ? m_Root->Forward() : Vec3(0); }

void CpActCtrl::OnUpdate() {
    if (!m_Unit || !m_Root) return;
    Update_Animation();
    Update_MoveDir();
    // Moving and falling both work on this copy, which is written back once. Turning comes after
    // that, because it measures from the unit's new position.
    Vec3 pos = m_Root->WorldPosition(), from = pos;
    Update_Move(pos);
    Update_Airborne(pos);
    if (pos != from) m_Root->SetWorldPosition(pos);
    Update_Rotate();
}

// Each side looks at the other.
void CpActCtrl::Update_MoveDir() {
    bool bRaid = Stage::StageType() == eStageType::RealTimeRaid;
    switch (m_Unit->m_eUnitType) {
    case eUnitType::Ally: m_MoveDir = bRaid ? Vec3(0, 0, 1) : Vec3(-1, 0, 0); break;
    case eUnitType::Enemy: m_MoveDir = bRaid ? Vec3(0, 0, -1) : Vec3(1, 0, 0); break;
    case eUnitType::Lobby: m_MoveDir = FromAngles({0, RotateInUI, 0}) * Vec3(0, 0, 1); break;
    case eUnitType::Worldmap:
        // Set only while there is no direction yet, so one given from elsewhere lasts, unlike in
        // the lobby, where it is worked out anew each frame.
        if (m_MoveDir == Vec3(0)) m_MoveDir = FromAngles({0, RotateInUI, 0}) * Vec3(0, 0, 1);
        break;
    default: break;
    }
}

void CpActCtrl::Update_Move(Vec3& rPos) {
    constexpr float SlowWithin = 0.3f, Slowest = 2;
    // While time stands still, even a unit that has arrived must not drop into Idle.
    if (!m_bMove || Clock::Delta() == 0) return;
    Vec3 way = m_MoveTargetPos - rPos;
    float fLeft = glm::length(way);
    if (Same(rPos, m_MoveTargetPos)) {
        // Idle would turn Struck into Stand and cut the reaction short, so such a unit merely
        // stops.
        bool bBusy = m_Unit->m_eUnitState == eUnitState::Die || m_Unit->m_eUnitState == eUnitState::Struck;
        if (!bBusy) Action(eAniType::Idle);
        return StopMove();
    }
    m_MoveDir = Normalized(way);
    // Brakes in proportion to the way left, from the starting speed so that the braking doesn't
    // compound. With a start of 12, 0.1 left gives 4; 0.03 left would give 1.2 and is raised to 2.
    if (m_eMoveStyle == eMoveStyle::AttackToTarget && fLeft < SlowWithin)
        m_fCurMoveSpeed = std::max(m_fStartMoveSpeed * fLeft / SlowWithin, Slowest);
    float fStep = m_fCurMoveSpeed * Clock::Delta();
    // A step that would overshoot ends exactly on the target, which the next frame recognises as
    // arrival.
    rPos = fStep < fLeft ? rPos + m_MoveDir * fStep : m_MoveTargetPos;
}

void CpActCtrl::Update_Airborne(Vec3& rPos) {
    constexpr float Gravity = 22;
    if (!m_Unit->m_bAirborne) return;
    // A push of 11 is used up after about half a second, some 2.75 up, and the unit lands after
    // about one second.
    m_fAirborne -= Gravity * Clock::Delta();
    rPos.y += m_fAirborne * Clock::Delta();
    if (rPos.y >= 0) return;
    rPos.y = m_fAirborne = 0;
    m_Unit->m_bAirborne = false;
}

void CpActCtrl::Update_Rotate() {
    constexpr float Speed = 10;
    using enum eUnitState;
    eUnitState state = m_Unit->m_eUnitState;
    if (state != Stand && state != Run && state != eUnitState::Attack && state != Skill) return;
    const List<Ref<CUnit>>& aTarget = m_Unit->m_ActReserve.aTarget;
    // A skill with a single living target faces that one; with several, or none, the unit keeps to
    // its ordinary target.
    Ref<CUnit> target =
        state == Skill && aTarget.size() == 1 && IsLive(aTarget[0]) ? aTarget[0] : m_Unit->m_ActTarget;
    // Who is pushed away slides backwards.
    Vec3 way = IsLive(target) ? target->Position() - m_Unit->Position()
                              : (m_Unit->m_bKnockBack ? -m_MoveDir : m_MoveDir);
    if (Same(way, Vec3(0)) || m_Unit->m_eUnitType == eUnitType::Lobby) return;
    // The product is the share of the turn made in this frame, about a sixth at 60 frames a
    // second, so turning slows down towards its end.
    Quat turn = Blend(m_Root->WorldRotation(), LookAlong(Normalized(way)), Speed * Clock::Delta());
    Vec3 angles = ToAngles(turn);
    // The first angle is dropped to keep the body from tipping when its target is higher or lower.
    m_Root->SetWorldRotation(FromAngles({0, angles.y, angles.z}));
}
