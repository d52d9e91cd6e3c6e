/*
 * Runs the time between the arrival of the enemies and the battle, frame by frame.
 * Update_MeetEnemy picks a Begin and a Wait function by the stage type. Begin is called while
 * m_eStep is Enter; once its delay has passed it sets up the meeting, and the step becomes Idle.
 * From then on Wait is called until it changes the state to Battle. The functions share the timers
 * m_EnemyMeetDelay, m_fStepDelay and m_fAutoTimer, so what one leaves there is what the next
 * counts from.
 */
#include "arena/CpUI_BattleArenaUserInfo.h"
#include "battle/CpUI_Battle.h"
#include "battle/presentation/CCamera.h"
#include "battle/presentation/CpBound.h"
#include "battle/presentation/CpCameraCtrl.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/presentation/HeadInfo.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Defense.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Opening.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "core/resources/SoundMgr.h"
#include "modes/RealTimeRaid.h"
#include "platform/tasks/Clock.h"
#include "quests/CpUI_QuestMent.h"
#include "ui/UIMgr.h"

// How both sides meet, until they fight.

namespace {

using namespace Stage;

// What happens once while they meet.
bool m_bMeetBoss = false;       // the boss has appeared, and the fight waits for him
bool m_bBattleRun = false;      // both sides are still to walk in
bool m_bBattleArenaEfx = false; // it is still to be shown who fights whom
bool m_bCanPlayMoveSound = false;

void ShowScreen(CpUI_Battle::eUIState state) { UIMgr::Show(eUI::Battle, state); }

bool IsBossStep() { return m_Stage->tbl->bossType == eBossType::Boss && IsLastStep(); }

// Leaving Enter is what hands over from Begin to Wait. As m_bMeetBoss is cleared too, this must
// come before AnnounceBoss, or the boss's meeting would never be finished.
void BeginMeeting() {
    m_bExplore = m_bMeetBoss = false;
    m_eStep = eStep::Idle;
}

void BeginBattle(bool bShowScreen) {
    if (bShowScreen) ShowScreen(CpUI_Battle::eUIState::Default);
    ProcChangeState(eState::Battle);
}

// Whoever waits for an opponent who never comes waits for ever; the end of the battle decides then.
bool HaveMet() {
    auto isEmpty = [](const List<Ref<CUnit>>& side) {
        return std::ranges::none_of(side, [](const Ref<CUnit>& unit) { return unit->CanBattle(); });
    };
    bool bSomebodyComes = StageType() == eStageType::DefenseDungeon && !IsRegenOver();
    // Update_SetMeetPos stands first so that it is called on every check, whatever the sides look
    // like. In the defence dungeon an empty enemy side doesn't count while more are to come.
    return Update_SetMeetPos() || isEmpty(UnitMgr::Allies()) ||
           (isEmpty(UnitMgr::Enemies()) && !bSomebodyComes);
}

// A boss

void AnnounceBoss(float fWait) {
    ShowHeadInfo_AllUnit(false, false, false, true);
    // IsBossStillThere falls back on this time for a boss without a Provoke motion.
    m_EnemyMeetDelay = Clock::Time() + fWait;
    m_bMeetBoss = true;
    ShowScreen(CpUI_Battle::eUIState::MeetBoss);
}

void PresentBoss(const Ref<CUnit>& boss) {
    AnnounceBoss(4);
    // In the real-time raid the opening announces him and makes him provoke, so neither is
    // repeated here.
    if (StageType() == eStageType::RealTimeRaid) return;
    bool bOpening = StageType() == eStageType::Raid; // his name mustn't lie over all of it
    CpUI_Battle::ProcMeetBoss(bOpening);
    if (m_ActorCamera.ctrl) m_ActorCamera.ctrl->ProcBossShowMove();
    if (boss->m_ActCtrl) boss->m_ActCtrl->Action(eAniType::Provoke);
}

// A boss who can provoke holds up the fight until the motion ends, one who can't until the 4
// seconds from PresentBoss are over. With no boss there is nothing to wait for.
bool IsBossStillThere(const Ref<CUnit>& boss) {
    if (!boss) return false;
    if (!boss->m_ActCtrl || !boss->m_ActCtrl->HaveMotion(eAniType::Provoke))
        return Clock::Time() < m_EnemyMeetDelay;
    bool bPlays = boss->m_ActCtrl->IsPlaying(eAniType::Provoke);
    // There the server says when the battle begins.
    return StageType() == eStageType::RealTimeRaid ? !RealTimeRaid::m_bBattleStart : bPlays;
}

void FinishBossMeeting() {
    InitActorCamera();
    CpUI_Battle::ProcUpdateStageStep(1.5f);
    // The waiting functions test this flag, so clearing it makes the meeting end just once.
    m_bMeetBoss = false;
    ShowScreen(CpUI_Battle::eUIState::BattleStart);
}

// Most stages

void MeetGroup() {
    if (Clock::Time() < m_EnemyMeetDelay) return;
    BeginMeeting();
    ProcCreateEnemy();
    // The tower's extra second is for a group without a presented boss. With one the 4 seconds
    // stand, and WaitForGroup waits them out even if his motion is shorter.
    if (Ref<CUnit> boss = Boss(); boss && IsBossStep())
        PresentBoss(boss);
    else if (StageType() == eStageType::TrialTower)
        m_EnemyMeetDelay = Clock::Time() + 1;
}

void WaitForGroup() {
    // The opening comes first, then the boss, then any quest talk; the raid's timer below runs
    // only when none of them holds things up.
    if (Update_MeetEnemy_Opening()) return;
    if (IsBossStep()) {
        if (IsBossStillThere(Boss())) return;
        if (m_bMeetBoss) {
            StageType() == eStageType::RealTimeRaid ? ShowHeadInfo_Ally(true, true, false, false)
                                                    : ShowHeadInfo_AllUnit(true, true, false, false);
            FinishBossMeeting();
        }
    }
    if (CpUI_QuestMent::IsShow()) return;
    if (StageType() == eStageType::Raid) {
        // EndOpening leaves this timer at 2, so after a raid's opening it needs 3.5 - 2 = 1.5
        // seconds more.
        m_fAutoTimer += Clock::Delta();
        if (m_fAutoTimer < 3.5f) return;
        m_fAutoTimer = 0;
        return BeginBattle(true);
    }
    if (StageType() == eStageType::TrialTower && Clock::Time() < m_EnemyMeetDelay) return;
    if (HaveMet()) BeginBattle(false);
}

// The endless dungeon: the next ones are there, and the party walks up to them.

void MeetFloor() {
    if (Clock::Time() < m_fStepDelay) return;
    BeginMeeting();
    // WaitForFloor counts on to 2.5, but only after the step delay of 1 second. So the battle
    // begins about 1 + 0.5 = 1.5 seconds from here, or later if a quest talk stops the timer.
    m_fAutoTimer = 2;
    m_fStepDelay = Clock::Time() + 1;
    ProcCreateEnemy();
    m_bCanPlayMoveSound = true;
}

void WaitForFloor() {
    if (Clock::Time() < m_fStepDelay) return;
    if (std::exchange(m_bCanPlayMoveSound, false)) SoundMgr::PlayUIEffectSound("move");
    ProcWalkMyTeam();
    if (CpUI_QuestMent::IsShow()) return;
    m_fAutoTimer += Clock::Delta();
    if (m_fAutoTimer < 2.5f) return;
    m_fAutoTimer = 0;
    BeginBattle(true);
}

// Matches: both sides walk in, and it is shown who fights whom.

void MeetOpponent() {
    if (Clock::Time() < m_EnemyMeetDelay) return;
    StageType() == eStageType::GuildWar ? ProcCreateGuildWarUnits() : ProcCreateBattleArenaUnits();
    BeginMeeting();
    m_EnemyMeetDelay = Clock::Time() + 2;
    m_fAutoTimer = 0;
    m_bBattleArenaEfx = m_bBattleRun = true;
}

void WalkIn() {
    SoundMgr::PlayUIEffectSound("move");
    // Takes both sides at once; GetBattlePos finds each unit's goal from its side and its place in
    // the party.
    for (const Ref<CUnit>& unit : UnitMgr::Units()) {
        if (!unit->m_GameObject || unit->m_eUnitState == eUnitState::Die) continue;
        unit->m_GameObject->SetActive(true);
        if (unit->m_ActCtrl)
            unit->m_ActCtrl->MoveToPos(GetBattlePos(unit->m_eUnitType, unit->m_ePartyPos), 5,
                                       CpActCtrl::eMoveStyle::Normal);
        bool bAlly = unit->m_eUnitType == eUnitType::Ally;
        if (bAlly && unit->m_HeadInfo && !unit->IsPet()) unit->m_HeadInfo->Show(true);
    }
}

void WaitForOpponent() {
    // The time is tested before the flag, as the exchange would otherwise use the flag up too
    // early. With the 2 seconds from MeetOpponent they walk in after 1.5, and the window follows
    // after 2.
    if (Clock::Time() > m_EnemyMeetDelay - 0.5f && std::exchange(m_bBattleRun, false)) WalkIn();
    if (Clock::Time() < m_EnemyMeetDelay) return;
    if (std::exchange(m_bBattleArenaEfx, false)) CpUI_BattleArenaUserInfo::Show(true);
    if (!CpUI_BattleArenaUserInfo::m_This && !CpUI_QuestMent::IsShow()) BeginBattle(true);
}

// The guild's boss rises out of the ground.

void MeetGuildBoss() {
    if (Clock::Time() < m_EnemyMeetDelay) return;
    BeginMeeting();
    ProcCreateEnemy();
    if (m_ActorCamera.cam) CpBound::Play(&m_ActorCamera.cam->Owner(), {0, 1, 0}, 100, 0.2f, 80);
    Ref<CUnit> boss = Boss();
    if (!boss) return;
    if (IsBossStep()) AnnounceBoss(1);
    // The place on the ground is kept for the effect before he is sunk to -12. WaitForGuildBoss
    // lifts him by 3 a second, so he needs 12 / 3 = 4 seconds.
    Vec3 pos = boss->Position();
    EffectMgr::CreateEffect("Effect_SummonRaidBoss", pos);
    boss->SetPosition({pos.x, -12, pos.z});
}

void WaitForGuildBoss() {
    if (Ref<CUnit> boss = Boss(); boss && boss->Position().y < 0) {
        Vec3 pos = boss->Position();
        // The minimum stops him at exactly 0, which the comparison below relies on. That starts
        // the last second once, since from the next frame he is no longer below the ground.
        pos.y = std::min(pos.y + 3 * Clock::Delta(), 0.0f);
        boss->SetPosition(pos);
        if (pos.y == 0) m_fStepDelay = Clock::Time() + 1;
        return;
    }
    if (Clock::Time() < m_fStepDelay) return;
    if (IsBossStep() && m_bMeetBoss) FinishBossMeeting();
    if (!CpUI_QuestMent::IsShow() && HaveMet()) BeginBattle(false);
}

// The defence dungeon: they come one by one.

void PrepareDefense() {
    if (Clock::Time() < m_EnemyMeetDelay) return;
    BeginMeeting();
    // No enemy is created here. HaveMet allows for that by not taking the empty side for an end
    // before IsRegenOver says so.
    m_bRegenStart = true;
}

void WaitForFirstMonster() {
    if (!CpUI_QuestMent::IsShow() && HaveMet()) BeginBattle(false);
}

struct Meeting {
    void (*Begin)();
    void (*Wait)();
};
Meeting MeetingOf(eStageType type) {
    switch (type) {
    case eStageType::EndlessDungeon: return {MeetFloor, WaitForFloor};
    case eStageType::BattleArena:
    case eStageType::GuildWar: return {MeetOpponent, WaitForOpponent};
    case eStageType::GuildRaid: return {MeetGuildBoss, WaitForGuildBoss};
    case eStageType::DefenseDungeon: return {PrepareDefense, WaitForFirstMonster};
    default: return {MeetGroup, WaitForGroup};
    }
}

}

void Stage::Update_MeetEnemy() {
    // The functions of a meeting read m_Stage->tbl without a check of their own, so this one must
    // come before them.
    if (!m_Stage || !m_Stage->tbl || ProcLeaveState()) return;
    Meeting meeting = MeetingOf(StageType());
    m_eStep == eStep::Enter ? meeting.Begin() : meeting.Wait();
}
