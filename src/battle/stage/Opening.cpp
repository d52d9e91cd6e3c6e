/*
 * Plays a raid's opening as a chain of timed steps. StartOpening puts the chain at its beginning;
 * Update_MeetEnemy_Opening counts the delay down each frame and has RunStep run the entry at
 * m_nOpeningType, from the table that fits the stage type. An entry names its successor and the
 * wait before it, and may send the chain elsewhere while it is too early. A tap or the skip option
 * jumps to the last step, which therefore can't rely on the steps before it having run. Clearing
 * m_bOpening there ends the chain.
 */
#include "battle/stage/Opening.h"

#include "account/Option.h"
#include "battle/CpUI_Battle.h"
#include "battle/presentation/CpBound.h"
#include "battle/presentation/CpCameraCtrl.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "core/resources/SoundMgr.h"
#include "data/KW.h"
#include "modes/RealTimeRaid.h"
#include "net/Net.h"
#include "platform/input/Input.h"
#include "platform/tasks/Clock.h"
#include "ui/CenterMsg.h"
#include "ui/MsgBox.h"

namespace {

using namespace Stage;

struct eOpening_Raid {
    enum { Start, Earthquake, Appear, Fly, CameraUp, Land, Battle, CNT };
};
struct eOpening_RealRaid {
    enum { Start, Focus_0, Focus_1, EnterDungeon, Appear, Land, Battle, CNT };
};
// Battle is 6 in both enums, so one constant serves both. A step added to only one of them would
// break this.
constexpr int LastStep = eOpening_Raid::Battle; // of both

struct Step {
    void (*Do)();
    int nNext;
    float fWait = 0;
    // While it is too early for this one, another step comes instead.
    bool (*IsTooEarly)() = nullptr;
    int nInstead = 0;
};

float m_fOpeningStepDelay = 0; // game seconds until the next step
float m_fOpeningSince = 0;     // in the player's time

// What both openings do

void Animate(const Vec3& pos, const Vec3& turn, float fov, float fMove, float fRotate, float fFov) {
    if (m_ActorCamera.ctrl) m_ActorCamera.ctrl->Animate(pos, FromAngles(turn), fov, fMove, fRotate, fFov);
}
void Place(const Vec3& pos, const Vec3& turn, float fov) {
    if (m_ActorCamera.ctrl) m_ActorCamera.ctrl->Place(pos, FromAngles(turn), fov);
}
void Shake(float fDist, int nCnt) {
    if (m_ActorCamera.cam) CpBound::Play(&m_ActorCamera.cam->Owner(), {1, 0, 0}, 100, fDist, nCnt);
}
void Act(const Ref<CUnit>& unit, eAniType motion) {
    if (unit && unit->m_ActCtrl) unit->m_ActCtrl->Action(motion);
}
void ShowDirectCam(bool bShow) {
    if (m_goDirectCam) m_goDirectCam->SetActive(bShow);
}

// The raid: the earth shakes, the boss roars, flies up and lands before the party.

constexpr float LandingFov = 50;

// Needs RaidBoss: HasNoBoss holds Roar back without him, and ProcSkipOpening_Raid returns early.
void ShowRaidBoss(eAniType motion) {
    if (RaidBoss->m_GameObject) RaidBoss->m_GameObject->SetActive(true);
    Act(RaidBoss, motion);
}

void Roar() {
    // Half speed lasts until EndFlight. The waits count in game time, so the 0.25 + 0.5 + 4.5 =
    // 5.25 seconds up to the landing take the player about 10.5.
    Clock::SetScale(0.5f);
    ShowRaidBoss(eAniType::ProvokeStart);
    if (m_goRaidEffect) m_goRaidEffect->SetActive(true);
}

void Fly() {
    ShowDirectCam(true);
    if (!m_ActorCamera.ctrl) return;
    m_ActorCamera.ctrl->StopMove();
    // The camera jumps to its new place but keeps the rotation it has, and turns to the landing
    // view from there.
    m_ActorCamera.ctrl->Place(BossOnGround.pos, m_ActorCamera.cam->Owner().WorldRotation(), LandingFov);
    m_ActorCamera.ctrl->Rotate(FromAngles(BossOnGround.turn), 8);
}

// Takes back the slow motion of Roar and the direct camera of Fly, both after a full flight and
// after a skip.
void EndFlight() {
    Clock::SetScale(1);
    if (m_ActorCamera.cam) m_ActorCamera.cam->SetDepth(-1);
    ShowDirectCam(false);
}

bool HasNoBoss() { return !RaidBoss; }

// The earth shakes until the boss is there. A raid in which he never comes can only be left.
void ShakeEarth() {
    // In real seconds since StartOpening. While the boss is missing the chain comes back here
    // about once a second, so the check for an open box keeps a second one from being put on top.
    constexpr float Longest = 20;
    Shake(0.5f, 30);
    if (HasNoBoss() && Clock::RealTime() > m_fOpeningSince + Longest && !MsgBox::bShow())
        MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_REFUSED"), "default", eCmd::ToLobby);
}

void EndOpening() {
    Act(RaidBoss, eAniType::Idle);
    ShowBattleMsg();
    m_fAutoTimer = 2;
    m_eStep = eStep::Idle;
    m_bOpening = false;
}

// By eOpening_Raid.
constexpr Array<Step, 7> raid{{{
    {[] { Animate(BossInAir.pos, BossInAir.turn, 40, 5, 2, 28); }, eOpening_Raid::Earthquake, 3},
    {ShakeEarth, eOpening_Raid::Appear, 1},
    {Roar, eOpening_Raid::CameraUp, 0.25f, HasNoBoss, eOpening_Raid::Earthquake},
    {Fly, eOpening_Raid::Land, 4.5f},
    {[] {
         // The path isn't the order of the table: Roar leads to this step, and only then comes
         // Fly, which stands above it.
         Animate({5.43f, 5.02f, 18.75f}, {300, 216.4f, 357.4f}, 50, 20, 4, 20);
     },
     eOpening_Raid::Fly, 0.5f},
    {[] {
         EndFlight();
         Act(RaidBoss, eAniType::Provoke);
     },
     eOpening_Raid::Battle, 2},
    {EndOpening, eOpening_Raid::Battle},
}}};

// The real-time raid: the party runs in, and the boss falls from above.

constexpr Vec3 BossPlace{0, 0, 2};
constexpr float FallsFrom = 7, FallsBy = 2; // a second

void PutBoss(float fHeight) {
    if (RaidBoss) RaidBoss->SetPosition(BossPlace + Vec3(0, fHeight, 0));
}

bool IsFalling() {
    // Asking also moves him: each call lowers him by one frame's share. From a height of 7 at 2 a
    // second the fall takes 3.5 seconds. Without a boss the landing step runs at once.
    if (!RaidBoss || RaidBoss->Position().y <= 0) return false;
    PutBoss(RaidBoss->Position().y - FallsBy * Clock::Delta());
    return true;
}

// The fight begins when everybody is ready.
void ReportReady() {
    RealTimeRaid::UpdateAISet(RealTimeRaid::m_bBattleStart);
    // Once the battle has started there is nobody left to wait for, so neither the message nor the
    // request is needed.
    if (RealTimeRaid::m_bBattleStart) return;
    CenterMsg::Show(KW::Get("STR_RAID_STRING03"), false);
    INDUN_READY_COMPLETE_REQ_C_TO_S req;
    req.nInDunIdx = RealTimeRaid::m_nIndunIdx;
    Net::Send(req);
}

// Puts everybody where the run and the fall would have ended, so it also serves after a skip from
// the middle. A running ally is stopped before he is put down.
void TakePlaces() {
    for (const Ref<CUnit>& ally : UnitMgr::Allies()) {
        if (ally->m_eUnitState == eUnitState::Die || !ally->m_ActCtrl) continue;
        ally->m_ActCtrl->StopMove();
        ally->SetPosition(GetBattlePos(ally->m_eUnitType, ally->m_ePartyPos));
        Act(ally, eAniType::Idle);
    }
    PutBoss(0);
    Act(RaidBoss, eAniType::Idle);
}

void BeginRealRaid() {
    Act(RaidBoss, eAniType::Provoke);
    Place({0, 4.571f, 21.495f}, {10, 0, 0}, 70);
    Animate({0, 4.15f, 23.7f}, {10, 0, 0}, 70, 1.5f, 1.5f, 28);
    CpUI_Battle::ProcMeetBoss(true);
}

void RunIn() {
    SoundMgr::PlayUIEffectSound("move");
    ProcWalkMyTeam(7);
    if (m_ActorCamera.ctrl) m_ActorCamera.ctrl->MoveToPos({0, 1.2f, -5}, 6);
}

void EndRealRaidOpening() {
    TakePlaces();
    ReportReady();
    Place({12.5f, 14, 5.77f}, {44.5f, 246, 0}, 25);
    Update_AutoForcusOnUnit();
    // The next step in the table is CNT, which lies past its end. It is never run, because
    // Update_MeetEnemy_Opening returns first while this is false, and StartOpening goes back to 0.
    m_bOpening = false;
}

// By eOpening_RealRaid.
constexpr Array<Step, 7> realRaid{{{
    {BeginRealRaid, eOpening_RealRaid::Focus_0, 1.7f},
    {[] {
         Animate({0, 3.49f, 20.69f}, {347.9f, 0, 0}, 70, 5, 2, 28);
     },
     eOpening_RealRaid::Focus_1, 2.75f},
    {[] {
         Animate({0, 1.2f, -24.16f}, {10, 0, 0}, 70, 30, 2, 28);
     },
     eOpening_RealRaid::EnterDungeon, 2.7f},
    {RunIn, eOpening_RealRaid::Appear, 2},
    {[] {
         Animate({0, 3.89f, -6.17f}, {33.73f, 0, 0}, 70, 5, 5, 28);
         Shake(0.2f, 60);
         PutBoss(FallsFrom);
     },
     eOpening_RealRaid::Land},
    {[] {
         // The last frame of the fall may carry him below the ground; this sets him at exactly 0.
         PutBoss(0);
         ShowBattleMsg();
     },
     eOpening_RealRaid::Battle, 2.5f, IsFalling, eOpening_RealRaid::Land},
    {EndRealRaidOpening, eOpening_RealRaid::CNT},
}}};

void RunStep() {
    const Step& step = (StageType() == eStageType::RealTimeRaid ? realRaid : raid)[m_nOpeningType];
    // A step that is too early isn't run, and its substitute follows without a wait. So Appear
    // without a boss goes back to Earthquake, which shakes again and waits a second before the
    // next try.
    bool bTooEarly = step.IsTooEarly && step.IsTooEarly();
    if (!bTooEarly) step.Do();
    m_nOpeningType = bTooEarly ? step.nInstead : step.nNext;
    m_fOpeningStepDelay = bTooEarly ? 0 : step.fWait;
}

}

namespace Stage {

void StartOpening() {
    m_bOpening = true;
    m_nOpeningType = 0;
    m_fOpeningStepDelay = 0;
    m_fOpeningSince = Clock::RealTime();
}

bool Update_MeetEnemy_Opening() {
    if (!m_bOpening) return false;
    bool bTapped = Input::Pointer().released && m_nOpeningType != LastStep;
    if (bTapped || Option::GetBossOpeningSkip()) ProcSkipOpening_Raid();
    m_fOpeningStepDelay -= Clock::Delta();
    // A skip has just set the delay to 0, so the last step runs within the same frame.
    if (m_fOpeningStepDelay <= 0) RunStep();
    // Read again after the step: if that was the last one, WaitForGroup goes on in this very
    // frame.
    return m_bOpening;
}

void ProcSkipOpening_Raid() {
    bool bRaid = StageType() == eStageType::Raid;
    // A raid can't be skipped before its boss is there, as the end has to show him. The real-time
    // raid can end without one.
    if (!m_bOpening || (bRaid && !RaidBoss)) return;
    Clock::SetScale(1);
    m_nOpeningType = LastStep;
    m_fOpeningStepDelay = 0;
    if (!bRaid) return;
    EndFlight();
    if (m_ActorCamera.ctrl) m_ActorCamera.ctrl->StopMove();
    Place(BossOnGround.pos, BossOnGround.turn, LandingFov);
    ShowRaidBoss(eAniType::Idle);
}

}
