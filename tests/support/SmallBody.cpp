/*
 * Stands in for an animated body by counting time. Action begins a motion: it sets the unit's
 * state and the motion's length and puts the time back to 0. OnUpdate then turns, moves and drops
 * the unit, calls Strike when the time passes the middle of the motion, and End once it is over.
 * The state in m_Unit is shared with the rules of battle, which can change it between two frames,
 * so End goes by that state and not by the motion.
 */
#include "support/SmallBody.h"

#include "battle/units/CUnit.h"

REGISTER(SmallBody)

void SmallBody::Init(const Ref<CUnit>& Unit) {
    m_Unit = Unit;
    // With no skeleton, all these points are the body's own object.
    Dummy_Fire = Dummy_Head = Dummy_Center = Dummy_Hit = &Owner();
    m_vForward = {Unit->m_eUnitType == eUnitType::Enemy ? 1 : -1, 0, 0};
}

// An early return refuses the motion and lets the current one go on: Idle doesn't wake the dead,
// and Struck interrupts only standing, attacking or another Struck, unless bIgnoreCheck is set.
// Motions under default leave the state as the caller has set it.
void SmallBody::Action(eAniType eType, bool bIgnoreCheck) {
    eUnitState& state = m_Unit->m_eUnitState;
    switch (eType) {
    case eAniType::Idle:
        if (state == eUnitState::Die) return;
        state = eUnitState::Stand;
        break;
    case eAniType::Run: state = eUnitState::Run; break;
    case eAniType::Attack: state = eUnitState::Attack; break;
    case eAniType::Struck: {
        bool bFree = state == eUnitState::Stand || state == eUnitState::Attack || state == eUnitState::Struck;
        if (!bFree && !bIgnoreCheck) return;
        state = eUnitState::Struck;
        break;
    }
    case eAniType::Die: state = eUnitState::Die; break;
    default: break;
    }
    m_CurAniType = eType;
    m_nCurAttackIdx = eType == eAniType::Attack ? 0 : -1;
    m_fPlayed = 0;
    // Measured once at the start, so a new attack speed counts from the next attack on.
    m_fLength = LengthOf(eType);
}

float SmallBody::LengthOf(eAniType eType) const {
    // At length 0 there is no middle to pass, so Strike isn't called, and End is asked in every
    // frame.
    if (eType == eAniType::Idle || eType == eAniType::Run || eType == eAniType::Casting) return 0;
    if (eType != eAniType::Attack) return 0.5f;
    // The ability is in thousandths of a second: 1500 makes an attack of 1.5 seconds. Zero or less
    // falls back to half a second.
    float fInterval = m_Unit->Ability(eAbility::AttackSpeed) * 0.001f;
    return fInterval > 0 ? fInterval : 0.5f;
}

void SmallBody::MoveToPos(const Vec3& pos, float fMoveSpeed, eMoveStyle, bool bMustMoveToPos) {
    m_MoveTargetPos = {pos.x, 0, pos.z};
    m_fMoveSpeed = fMoveSpeed;
    m_bMove = true;
    m_bMustMoveToPos = bMustMoveToPos;
    m_Unit->m_eUnitState = eUnitState::Run;
}

void SmallBody::StopMove() { m_bMove = m_bMustMoveToPos = m_Unit->m_bKnockBack = false; }

void SmallBody::ProcAirborne(float fValue) {
    m_Unit->m_bAirborne = true;
    // Added, not set, so a second push in the air makes the unit rise faster still.
    m_fRise += fValue;
}

void SmallBody::OnUpdate() {
    if (!m_Unit || m_bPause) return;
    // A target on the very same spot is left out, for a direction of length 0 can't be normalized.
    if (IsLive(m_Unit->m_ActTarget) && m_Unit->m_ActTarget->Position() != m_Unit->Position())
        SetRotateToDir(m_Unit->m_ActTarget->Position() - m_Unit->Position());
    if (m_bMove) Run();
    if (m_Unit->m_bAirborne) Fall();

    // Comparing the time before and after this frame makes the blow fall once. With a length of
    // 0.5, the frame that goes from 0.24 to 0.26 strikes, and the next one starts behind the
    // middle.
    float fBefore = std::exchange(m_fPlayed, m_fPlayed + Clock::Delta());
    if (fBefore < m_fLength / 2 && m_fPlayed >= m_fLength / 2) Strike();
    if (m_fPlayed >= m_fLength) End();
}

void SmallBody::Run() {
    Vec3 pos = m_Unit->Position(), way = m_MoveTargetPos - Vec3(pos.x, 0, pos.z);
    float fStep = m_fMoveSpeed * Clock::Delta();
    // Distance is measured on the ground, so height stays as it is. At speed 4 and 0.05 seconds a
    // step is 0.2; with 0.1 left, the unit lands exactly on the target instead of overshooting.
    if (glm::length(way) > fStep) return m_Unit->SetPosition(pos + glm::normalize(way) * fStep);
    m_Unit->SetPosition(pos + way);
    StopMove();
    // A unit that was struck or began to attack on its way keeps that state.
    if (m_Unit->m_eUnitState == eUnitState::Run) Action(eAniType::Idle);
}

void SmallBody::Fall() {
    constexpr float Gravity = 22;
    // A push of 11 rises for half a second, to a height of about 2.75, and lands after about one
    // second.
    m_fRise -= Gravity * Clock::Delta();
    Vec3 pos = m_Unit->Position() + Vec3(0, m_fRise * Clock::Delta(), 0);
    if (pos.y < 0) {
        pos.y = m_fRise = 0;
        m_Unit->m_bAirborne = false;
    }
    m_Unit->SetPosition(pos);
}

void SmallBody::Strike() {
    int nSkillIdx = SkillSlotOf(m_CurAniType);
    if (m_CurAniType == eAniType::Attack) {
        bool bShoots = m_Unit->Tbl()->attackType == eAttackType::Range;
        bShoots ? m_Unit->ProcFireBullet(0) : m_Unit->ProcHit(aAttack_Cnt[0], 0);
    } else if (nSkillIdx != NoSlot) {
        Row<CSkillData> skill = m_Unit->m_ActReserve.skillTbl;
        // A skill without a row counts as a blow, not a shot.
        bool bShoots = skill && skill->bullet != NoCode;
        bShoots ? m_Unit->ProcFireBullet(0) : m_Unit->ProcHit(aSkillAtkCnt[nSkillIdx], 0);
    }
}

// What comes after the motion, or after the time that a skill is cast.
void SmallBody::End() {
    switch (m_Unit->m_eUnitState) {
    case eUnitState::Casting:
        // A cast lasts until its end time, however often End is called before; 0 means that no
        // time is set yet.
        if (m_Unit->m_fCastingEndTime == 0 || Clock::Time() < m_Unit->m_fCastingEndTime) return;
        m_Unit->ProcAct_Skill();
        m_Unit->m_fCastingEndTime = 0;
        break;
    case eUnitState::Attack:
        // The state changes before ProcActEnd, so that whatever the unit begins in there isn't
        // overwritten. The same order holds for skills below.
        m_Unit->m_eUnitState = eUnitState::Stand;
        m_Unit->ProcActEnd();
        break;
    case eUnitState::Skill:
        Action(eAniType::Idle);
        m_Unit->ProcActEnd();
        break;
    case eUnitState::Struck: Action(eAniType::Idle); break;
    default: break;
    }
}
