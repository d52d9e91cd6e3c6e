#include "battle/presentation/CpCameraCtrl.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Camera.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "platform/scene/Collider.h"
#include "platform/tasks/Clock.h"

// Keeps the fight in view by itself. The party goes towards smaller x, so that is where the front is.

namespace {

using namespace Stage;

constexpr float Farthest = std::numeric_limits<float>::max();

// How far a row of units reaches along the way.
struct Reach {
    float fFront = Farthest, fBack = -Farthest;

    bool IsEmpty() const { return fFront > fBack; }
};
Reach ReachOf(const List<Ref<CUnit>>& units) {
    Reach reach;
    for (const Ref<CUnit>& unit : units) {
        if (!unit->m_bValid || unit->m_eUnitState == eUnitState::Die) continue;
        reach.fFront = std::min(reach.fFront, unit->Position().x);
        reach.fBack = std::max(reach.fBack, unit->Position().x);
    }
    return reach;
}

// Whoever goes beyond these marks takes the camera along.
float m_fPrevFrontUnitPosX, m_fPrevBackUnitPosX;

void GoAlong() {
    constexpr float Speed = 5;
    if (m_ActorCamera.ctrl) m_ActorCamera.ctrl->MoveToPos(GetCamPos(), Speed);
}

// How far beyond a mark somebody is, which follows him; no farther than the camera may go.
float TakeStep(float& fMark, float fNow, float fRoom) {
    float fBeyond = std::abs(fMark - fNow);
    if (fBeyond == 0 || fRoom <= 0) return 0;
    fMark = fNow;
    return std::min(fBeyond, fRoom);
}

// A step towards the middle of all, as long as they are close together.
float Centring(const Reach& all) {
    constexpr float Together = 6, Near = 0.75f, Step = 0.45f;
    float fAway = -(all.fFront + all.fBack) / 2 - m_fCurExploreDist;
    if (all.fBack > all.fFront + Together || std::abs(fAway) <= Near) return 0;
    return fAway < 0 ? -Step : Step;
}

// The middle of everybody who is there; the origin when nobody is.
Vec3 MiddleOfUnits(bool bDieUnit) {
    Vec3 low(Farthest), high(-Farthest);
    for (const Ref<CUnit>& unit : UnitMgr::Units()) {
        bool bIsThere = unit->m_GameObject && unit->m_GameObject->IsActive();
        if (!bIsThere || (!bDieUnit && unit->m_eUnitState == eUnitState::Die)) continue;
        low = glm::min(low, unit->Position());
        high = glm::max(high, unit->Position());
    }
    return low.x > high.x ? Vec3(0) : (low + high) * 0.5f;
}

bool SeesEverybodyFrom(const Vec3& pos) {
    Object& root = *m_ActorCamera.root;
    Vec3 now = root.WorldPosition();
    root.SetWorldPosition(pos);
    bool bAll = std::ranges::all_of(UnitMgr::Units(), [](const Ref<CUnit>& unit) {
        Ref<Collider> body = unit->m_ActCtrl ? unit->m_ActCtrl->Owner().Get<Collider>() : nullptr;
        if (!body || unit->m_eUnitState == eUnitState::Die) return true;
        Collider::Bounds bounds = body->WorldBounds();
        return m_ActorCamera.cam->Sees(bounds.centre, bounds.size);
    });
    root.SetWorldPosition(now);
    return bAll;
}

}

namespace Stage {

void InitAutoForcusCameraValue() {
    m_fPrevFrontUnitPosX = -Farthest;
    m_fPrevBackUnitPosX = Farthest;
}

bool Update_SetMeetPos() {
    constexpr float TooFar = 15;
    Reach allies = ReachOf(UnitMgr::Allies()), enemies = ReachOf(UnitMgr::Enemies());
    if (allies.IsEmpty() || enemies.IsEmpty()) return false;
    InitAutoForcusCameraValue();
    float fGap = std::abs(allies.fFront - enemies.fBack);
    if (fGap >= TooFar) return true;
    m_fCurExploreDist = fGap / 2 - allies.fFront;
    GoAlong();
    return true;
}

void Update_AutoForcusOnBattle() {
    constexpr float FrontRoom = 3.2f, BackRoom = 3.5f; // how far from the middle somebody may take it
    Reach all = ReachOf(UnitMgr::Units());
    if (all.IsEmpty()) return;
    m_fPrevFrontUnitPosX = std::max(m_fPrevFrontUnitPosX, all.fFront);
    m_fPrevBackUnitPosX = std::min(m_fPrevBackUnitPosX, all.fBack);
    float fStep = TakeStep(m_fPrevFrontUnitPosX, all.fFront, FrontRoom - m_fCurExploreDist - all.fBack) -
                  TakeStep(m_fPrevBackUnitPosX, all.fBack, BackRoom + m_fCurExploreDist + all.fFront);
    if (fStep == 0) fStep = Centring(all);
    if (fStep == 0) return;
    m_fCurExploreDist += fStep;
    GoAlong();
}

void Update_AutoForcusOnUnit(const Vec3& camPos, float fCamSpeed, bool bDieUnit) {
    constexpr float LookRound = 1.5f, Close = 3; // real seconds between two looks, and from where
    static float m_fZoomDelayTime = -LookRound, m_fZoomDist = 0;
    if (!m_ActorCamera.ctrl) return;
    m_vDefenseCameraSet = MiddleOfUnits(bDieUnit);
    Vec3 away = Normalized(camPos);
    if (Clock::RealTime() > m_fZoomDelayTime + LookRound) {
        m_fZoomDelayTime = Clock::RealTime();
        m_ActorCamera.ctrl->Rotate(LookAlong(-away), 1);
        if (!SeesEverybodyFrom(m_vDefenseCameraSet + away * Close)) m_fZoomDist = 5;
    }
    m_fZoomDist = std::clamp(m_fZoomDist + 9, 10.0f, 20.0f);
    m_ActorCamera.ctrl->MoveToPos(m_vDefenseCameraSet + away * m_fZoomDist, fCamSpeed);
}

}
