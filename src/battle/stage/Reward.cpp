/*
 * Closes a battle in two phases, driven by Update_Reward. While the step is Enter, BeginReward is
 * tried each frame until nobody is falling any more; then it starts the reactions to the result,
 * sets m_fStateDelayTime and puts the step on Idle. From then on GoOnWithReward waits for that
 * time and calls ShowResult once, which picks the window by stage type and result.
 */
#include "battle/CpUI_Battle.h"
#include "battle/CpUI_BattleOption.h"
#include "battle/RewardSys.h"
#include "battle/stage/BattleLines.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "core/Language.h"
#include "core/resources/SoundMgr.h"
#include "modes/EndlessDungeon.h"
#include "modes/Labyrinth.h"
#include "platform/tasks/Clock.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Tutorial.h"

// After a battle: the last ones fall, the winners rejoice, and the result is shown.

namespace {

using namespace Stage;

bool m_bResultShown = false;
float m_fStateDelayTime = 0; // when it is, in game time

bool IsBossFloor() {
    return StageType() == eStageType::EndlessDungeon && m_Stage->tbl->bossType == eBossType::Boss;
}

// Pets don't count, so their death motion never holds up the result.
bool IsSomebodyFalling() {
    return std::ranges::any_of(UnitMgr::Units(), [](const Ref<CUnit>& unit) {
        return IsLive(unit) && !unit->IsPet() && !unit->CanBattle() && !unit->CheckDieMotionEnd();
    });
}

// Leaders only speak Korean. Who speaks for a fallen one does so everywhere.
void Rejoice() {
    Ref<CUnit> speaker, leader;
    for (const Ref<CUnit>& ally : UnitMgr::Allies()) {
        if (!IsKnown(ally) || !ally->CanBattle()) continue;
        if (ally->m_ActCtrl) ally->m_ActCtrl->Action(eAniType::Win);
        if (!speaker) speaker = ally;
        if (ally->m_bLeader) leader = ally;
    }
    // A standing leader keeps the others silent in other languages too. If he has fallen, the
    // first ally able to fight speaks in any language.
    if (leader && CurLanguage != eLanguage::KR) return;
    if (leader) speaker = leader;
    if (speaker) SoundMgr::PlayGameEffectSound(speaker->Tbl()->BattleWinSound);
}
void Lament() {
    if (CurLanguage != eLanguage::KR) return;
    // Unlike in Rejoice, the leader needn't be able to fight, as after a defeat he may have fallen
    // himself.
    for (const Ref<CUnit>& ally : UnitMgr::Allies())
        if (IsKnown(ally) && ally->m_bLeader)
            return SoundMgr::PlayGameEffectSound(ally->Tbl()->BattleDefeatSound);
}

void BeginReward() {
    // The step stays at Enter, so this is asked again in the next frame. After a time-over nobody
    // is waited for.
    if (m_eTimeOverState == eTimeOverState::None && IsSomebodyFalling()) return;
    m_Result.bWin ? Rejoice() : Lament();
    m_bExplore = false;
    ShowBattle(false, 0, false);
    if (IsBossFloor()) {
        EndlessDungeon::ActiveObject(eObjectAniType::Die);
        SoundMgr::PlayUIEffectSound("EndDestroy");
    }
    if (StageType() == eStageType::EndlessDungeon) {
        m_bEndlessEnd = true;
        ChangeToExploreCamera();
    }
    m_fAutoTimer = 0;
    // A win waits 1.8 seconds, on a boss floor 1.8 + 3 = 4.8, which leaves time for the
    // destruction started above. A defeat doesn't wait.
    m_fStateDelayTime = Clock::Time() + (m_Result.bWin ? 1.8f + (IsBossFloor() ? 3 : 0) : 0);
    m_bResultShown = false;
    m_eStep = eStep::Idle;
    std::string_view strTalk = m_Stage->tbl->strClearEvent;
    if (m_Result.bWin && StageType() != eStageType::EndlessDungeon && !IsHeard(strTalk))
        Tutorial::StartStageTutorial(strTalk);
}

// The windows that aren't simply of a win or a loss.
struct Outcome {
    eStageType type;
    RewardSys::eType win, lose;
};
constexpr Outcome outcomes[] = {
    {eStageType::BattleArena, RewardSys::eType::BattleArena_Win, RewardSys::eType::BattleArena_Lose},
    {eStageType::GuildRaid, RewardSys::eType::GuildRaid, RewardSys::eType::GuildRaid},
    {eStageType::GuildWar, RewardSys::eType::GuildWar_Win, RewardSys::eType::GuildWar_Lose},
    {eStageType::HallOfHeroes, RewardSys::eType::HallOfHeros_Win, RewardSys::eType::HallOfHeros_Lose},
    {eStageType::EndlessDungeon, RewardSys::eType::EndlessWin, RewardSys::eType::EndlessLose},
    {eStageType::RealTimeRaid, RewardSys::eType::Win, RewardSys::eType::RealRaid_Lose},
};
void ShowResult() {
    CpUI_BattleOption::Show(false, true); // time must go on, or its buttons never come
    if (StageType() == eStageType::Labyrinth && m_Result.bWin) Labyrinth::CheckNeedSendClearData();
    auto found = std::ranges::find(outcomes, StageType(), &Outcome::type);
    // A type without an entry gets the plain windows for a win or a loss.
    Outcome outcome = found == std::end(outcomes)
                          ? Outcome{StageType(), RewardSys::eType::Win, RewardSys::eType::Lose}
                          : *found;
    RewardSys::Begin(m_Result.bWin ? outcome.win : outcome.lose);
}

void GoOnWithReward() {
    // A talk pushes the time back by as much as passes, so the rest of the wait is kept: with 1.8
    // seconds left when it opens, 1.8 are still left when it closes.
    if (CpUI_QuestMent::IsShow()) m_fStateDelayTime += Clock::Delta();
    // The time is tested first; otherwise the flag would be set in the first frame and the result
    // never shown.
    if (Clock::Time() >= m_fStateDelayTime && !std::exchange(m_bResultShown, true)) ShowResult();
}

}

void Stage::Update_Reward() {
    // BeginReward and IsBossFloor read m_Stage->tbl without a check, so they rely on this one.
    if (!m_Stage || !m_Stage->tbl || ProcLeaveState()) return;
    m_eStep == eStep::Enter ? BeginReward() : GoOnWithReward();
}
