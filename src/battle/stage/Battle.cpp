/*
 * Runs a fight through three steps that Update_Battle picks by m_eStep. Enter waits for the story,
 * sets delays, camera and clocks, and then switches to Idle. Idle looks at the time limit and at
 * the survivors on each update, and reports the result once a side has fallen. Exit clears buffs,
 * targets and enemies and leaves the state. Between report and answer, the allies' remaining
 * cooldowns are kept aside, so that waiting doesn't shorten them.
 */
#include "battle/CpUI_Battle.h"
#include "battle/Statistics.h"
#include "battle/presentation/CpCameraCtrl.h"
#include "battle/presentation/SkillAreaEffect.h"
#include "battle/stage/ActionReplies.h"
#include "battle/stage/BattleLines.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Defense.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Highlight.h"
#include "battle/stage/SkillReserve.h"
#include "battle/stage/Speed.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "core/Def.h"
#include "core/resources/SoundMgr.h"
#include "platform/tasks/Clock.h"
#include "quests/Tutorial.h"

// A fight: it begins, goes on until one side has fallen or the time is over, and everybody comes to rest.

namespace {

using namespace Stage;

constexpr float MatchTime = Def::BATTLE_ARENA_TIME_LIMITE,
                LastMoment = 3; // seconds, in arenas and guild wars

// Game time at which the guild's boss grows next; set when the fight begins and moved on by
// Update_GuildRaid.
float m_fNextPowerUp = 0;
float m_fAllUnitPauseEnd = 0; // game time, 0 for never

// Beginning

// The story says when its own battle begins.
bool IsHeldByStory() {
    if (!Tutorial::m_bStoryTutorial) return false;
    // Once the tutorial has been started, m_bStop alone decides how long the battle is held back.
    if (Tutorial::CheckTutorial(eTutorial_2::TutorialStory_1)) return Tutorial::m_bStop;
    SoundMgr::PlayBGM("04_Corvath");
    Tutorial::StartTutorial(eTutorial_2::TutorialStory_1);
    return true;
}

// Nobody begins with his skills.
void SetOpeningDelays() {
    // A delay of 0 sets the shared cooldown to the present moment, which clears what an earlier
    // fight has left. The delays for each skill follow below.
    ProcGlobalSkillCooltime(eUnitType::Ally, 0);
    ProcGlobalSkillCooltime(eUnitType::Enemy, 0);
    for (const Ref<CUnit>& unit : UnitMgr::Units())
        for (int i = 0; i < std::ssize(unit->Skill()); ++i)
            unit->Skill()[i].fAICooltime = Clock::Time() + unit->Tbl()->aCoolTime[i];
}

void StartMatch() {
    m_eBCamStyle_BattleArena = m_eBCamStyle_BattleArenaLoad;
    if (m_ActorCamera.ctrl) {
        // The camera starts with a field of view a tenth wider, 44 instead of 40 for example, and
        // Fov then brings it to the normal one.
        m_ActorCamera.ctrl->Place(GetCamPos(), GetCamRotate(), GetCamFOV() * 1.1f);
        m_ActorCamera.ctrl->Fov(GetCamFOV(), 10);
    }
    ShowHeadInfo_AllUnit(true, true, false, false);
    m_eTimeOverState = eTimeOverState::Battle;
    m_fTimeOverCount = MatchTime;
    if (StageType() == eStageType::GuildWar)
        CpUI_Battle::UpdateGuildWarInfo(true);
    else
        CpUI_Battle::UpdateArenaBattleInfo(true);
}

void StartByStageType() {
    switch (StageType()) {
    case eStageType::Raid:
        ProcAnimateCamera_Takedown();
        m_bAutoCamera = false;
        break;
    case eStageType::BattleArena:
    case eStageType::GuildWar: StartMatch(); break;
    case eStageType::TrialTower:
    case eStageType::GuildRaid: ChangeToBattleCamera(); break;
    case eStageType::EndlessDungeon:
        ChangeToBattleCamera();
        if (m_Stage->tbl->wIdx == 1) ProcResetMyTeamCoolTime();
        break;
    default: break;
    }
}

void Update_Battle_Enter() {
    // Nothing has been changed yet and m_eStep is still Enter, so the next update simply tries
    // again.
    if (IsHeldByStory()) return;
    for (const Ref<CUnit>& ally : UnitMgr::Allies())
        if (ally->m_RunEffect) ally->m_RunEffect->SetActive(false);
    CarryFallen();
    m_bExplore = false;
    EndlessDungeonTimer(true, false);
    if (StageType() == eStageType::GuildRaid) {
        m_GuildRaidClock.Start();
        m_fNextPowerUp = Clock::Time() + static_cast<float>(Def::GUILD_RAID_ENEMY_POWERUP_TIME);
    }
    SetOpeningDelays();
    UpdateUI_Battle();
    ReleaseSkillReserve();
    m_CurAttacker = nullptr;
    ShowTspObject(false);
    SayStageLines();
    SayLeaderLines();
    // This has to come before StartByStageType: StartMatch sets the state to Battle, and clearing
    // it afterwards would leave arenas and guild wars without a time limit.
    m_eTimeOverState = eTimeOverState::None;
    StartByStageType();
    // The loop goes over a copy of the list, so units that come or go meanwhile don't disturb it.
    for (const Ref<CUnit>& unit : List(UnitMgr::Units())) {
        unit->m_aStatistic = {}; // whoever has won a set goes on into the next
        if (IsLive(unit) && unit->CanBattle()) unit->ProcApplyItemBuff();
    }
    // Update_Battle_Idle does nothing until this is set, so it comes after all preparations.
    m_bBattle = true;
    m_eStep = eStep::Idle;
}

// Going on

// The guild's boss can't fall: it grows, and what the guild does to it counts.
void Update_GuildRaid() {
    bool bStronger = m_GuildRaidClock.IsRunning() && Clock::Time() > m_fNextPowerUp;
    if (bStronger) m_fNextPowerUp = Clock::Time() + static_cast<float>(Def::GUILD_RAID_ENEMY_POWERUP_TIME);
    for (const Ref<CUnit>& enemy : UnitMgr::Enemies()) {
        if (!IsKnown(enemy)) continue;
        if (bStronger) enemy->m_UnitInfo->SetLevel(enemy->m_UnitInfo->data.byLevel + 1);
        // Health is refilled on every update, after the level has risen, so that it matches the
        // new maximum. The raid then ends by its clock in CheckUnitCondition.
        if (!enemy->IsPet() && enemy->CanBattle()) enemy->m_nCurHealth = enemy->MaxHealth();
    }
}

void Update_Camera() {
    // A close-up has the camera to itself, so nothing moves it meanwhile.
    if (!m_bAutoCamera || m_eHighlightType != eHighlightType::CNT) return;
    switch (StageType()) {
    case eStageType::BattleArena:
    case eStageType::GuildWar:
    case eStageType::EndlessDungeon:
    case eStageType::GuildRaid: break;
    case eStageType::DefenseDungeon:
    case eStageType::RealTimeRaid: Update_AutoForcusOnUnit(); break;
    default: Update_AutoForcusOnBattle();
    }
}

// The side that has lost by time falls at once, the other goes on.
void EndMatch(bool bAlliesLose) {
    for (const Ref<CUnit>& unit : List(UnitMgr::Units())) {
        if (!IsKnown(unit)) continue;
        // If the allies lose, they fall; otherwise everybody who isn't an ally does.
        if ((unit->m_eUnitType == eUnitType::Ally) == bAlliesLose) {
            unit->Pause(false);
            // Damage as high as the health that is left. The pause is lifted first so that the
            // unit can fall.
            unit->ApplyDamage(eDmgType::Dmg, unit->m_nCurHealth);
        } else {
            unit->SoftPause(false);
        }
    }
    // With the limit gone, the next update reaches CheckUnitCondition, which finds the fallen side
    // and ends the fight as usual.
    m_eTimeOverState = eTimeOverState::None;
}

// True while nothing else happens because the time is over.
bool Update_TimeLimit() {
    if (m_eTimeOverState == eTimeOverState::None) return false;
    // The same counter serves twice. It first runs down MatchTime while the fight goes on; below 0
    // it's set to 3, TimeOverJudgment picks the loser and holds everybody, and when those 3
    // seconds are over EndMatch lets the loser fall.
    m_fTimeOverCount -= Clock::Delta();
    if (m_eTimeOverState == eTimeOverState::Battle) {
        if (m_fTimeOverCount >= 0) return false;
        m_fTimeOverCount = LastMoment;
        TimeOverJudgment();
    } else if (m_fTimeOverCount <= 0) {
        EndMatch(m_eTimeOverState == eTimeOverState::ApplyDmgAlly);
    }
    return true;
}

void Update_Battle_Idle() {
    // ProcSendBattleReward clears this flag, so a battle that waits for its answer isn't reported
    // again.
    if (!m_bBattle) return;
    Update_Camera();
    if (StageType() == eStageType::GuildRaid) Update_GuildRaid();
    // The limit comes before the survivors: while everybody is held, no result may be drawn.
    if (Update_TimeLimit()) return;
    std::optional<bool> bWin = CheckUnitCondition();
    if (!bWin) return;
    // Cooldowns are kept before the report goes out, because GoOnWithStory may restore them within
    // that same call.
    SavePrevSkillCoolTimeForNetworkDelay();
    if (m_ActorCamera.ctrl) m_ActorCamera.ctrl->SetMoveState(false);
    m_bRegenStart = false;
    ProcSendBattleReward(*bWin, false);
}

// Ending

void Rest(CUnit& unit) {
    unit.m_ActTarget = nullptr;
    unit.ClearBuff(false);
    if (unit.CanBattle()) unit.StandStill();
}

void Update_Battle_Exit() {
    SkillAreaEffect::End(false);
    Statistics::MakeNextStatistics();
    // Opponents in a match are just put to rest and stay. Elsewhere the enemies are destroyed,
    // except on normal stages, where they are left alone.
    if (IsMatch())
        for (const Ref<CUnit>& enemy : List(UnitMgr::Enemies())) Rest(*enemy);
    else if (StageType() != eStageType::Normal)
        ProcDestroyEnemy();
    // Stopping keeps the time counted so far, and a later Start adds to it.
    EndlessDungeonTimer(false, false);
    m_GuildRaidClock.Stop();
    m_CurAttacker = nullptr;
    for (const Ref<CUnit>& ally : List(UnitMgr::Allies())) {
        Rest(*ally);
        if (ally->m_SelectEffect) ally->Active_Select(false);
    }
    ClearSelection();
    ReleaseSkillReserve();
    Clock::SetScale(1);
    m_bBattle = m_bFirstHit = false;
    ProcLeaveState();
}

}

namespace Stage {

void Update_Battle() {
    switch (m_eStep) {
    case eStep::Enter: return Update_Battle_Enter();
    case eStep::Idle: return Update_Battle_Idle();
    case eStep::Exit: return Update_Battle_Exit();
    default: break;
    }
}

bool IsMatch() { return StageType() == eStageType::BattleArena || StageType() == eStageType::GuildWar; }

Ref<CUnit> Boss() {
    if (!m_Stage || !m_Stage->tbl) return {};
    // The boss belongs to the last step: with 3 steps it's looked up in aMobInfo[2]. A step count
    // outside the array, or a code outside 0 to 5, means no boss.
    int nStep = m_Stage->tbl->nStepCnt;
    if (nStep < 1 || nStep > std::ssize(m_Stage->tbl->aMobInfo)) return {};
    int nPos = m_Stage->tbl->aMobInfo[nStep - 1].nBossCode;
    return nPos >= 0 && nPos <= 5 ? UnitMgr::GetEnemy(static_cast<ePartyPos>(nPos)) : nullptr;
}

bool IsLastStep() { return m_Stage && m_Stage->tbl && m_Stage->CurProcCnt() == m_Stage->tbl->nStepCnt; }

void UpdateUI_Battle() { CpUI_Battle::UpdateUI(); }

void EndlessDungeonTimer(bool bShow, bool) {
    bShow ? m_EndlessDungeonClock.Start() : m_EndlessDungeonClock.Stop();
}

void AllUnitPause(bool bPause, float fDelay) {
    m_bAllUnitPause = bPause;
    // An end of 0 means that the pause lasts until somebody lifts it. Each call replaces the end
    // set by the one before.
    m_fAllUnitPauseEnd = fDelay > 0 ? Clock::Time() + fDelay : 0;
    for (const Ref<CUnit>& unit : UnitMgr::Units())
        if (unit->m_eUnitType == eUnitType::Ally || unit->m_eUnitType == eUnitType::Enemy)
            unit->Pause(bPause);
}
void Update_AllUnitPause() {
    if (m_bAllUnitPause && m_fAllUnitPauseEnd != 0 && Clock::Time() >= m_fAllUnitPauseEnd)
        AllUnitPause(false);
}

void ProcGlobalSkillCooltime(eUnitType type, float fGlobalCooltime) {
    for (const Ref<CUnit>& unit : UnitMgr::Units())
        if (unit->m_eUnitType == type) unit->m_fGlobalSkillCooltime = Clock::Time() + fGlobalCooltime;
}

// While the server thinks, skills don't get ready.
static Array<Array<float, 7>, 6> m_aSavePrevSkillTime; // what is left, by place among the allies

template <class Change> static void ForEachSkillOfAllies(const Change& change) {
    // The place among the allies is the row in the array, so saving and restoring fit together as
    // long as the allies keep their order. The array has six rows, hence the limit.
    for (int i = 0; i < std::min<int>(UnitMgr::GetAllyCnt(), 6); ++i) {
        Ref<CUnit> ally = UnitMgr::GetAllyAt(i);
        if (!IsLive(ally) || !ally->CanBattle()) continue;
        for (int slot = 0; slot < std::ssize(ally->Skill()); ++slot)
            if (ally->Skill()[slot].IsValid())
                change(ally->Skill()[slot].fCooltime, m_aSavePrevSkillTime[i][slot]);
    }
}
void SavePrevSkillCoolTimeForNetworkDelay() {
    // Keeps what is left rather than the moment of readiness: a skill ready at 104.5 has 4.5
    // seconds left at 100. One that is ready already gets 0.
    ForEachSkillOfAllies(
        [](float fCooltime, float& rLeft) { rLeft = std::max(fCooltime - Clock::Time(), 0.0f); });
    CpUI_Battle::m_bCanUpdateSkillCoolTime = false;
}
// Goes with one save before it. The 4.5 seconds kept at 100 make the skill ready at 107.5 if the
// answer comes at 103. The kept values aren't cleared, so another call would start the same
// cooldowns anew.
void AdjustSkillCoolTimeForNetworkDelay() {
    CpUI_Battle::m_bCanUpdateSkillCoolTime = true;
    ForEachSkillOfAllies([](float& rCooltime, float fLeft) {
        if (fLeft > 0) rCooltime = Clock::Time() + fLeft;
    });
}

}
