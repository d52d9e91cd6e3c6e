/*
 * Plays a scripted scene one act at a time, from a table indexed by eLoseTutorialType. A call of
 * LoseTutorial runs a single act and leaves the type of the next one, and the seconds until then,
 * in shared Stage fields; the caller has to come back with that type. Revive hides and pauses the
 * standing enemies and FightOn brings them back, so the scene must run to its last act.
 */
#include "battle/CpUI_Battle.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Highlight.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "platform/anim/Clips.h"
#include "quests/Tutorial.h"

// A new player's first defeat: a great hero appears, raises his party, and the battle goes on.

namespace {

using namespace Stage;

List<Ref<CUnit>> StandingEnemies() {
    List<Ref<CUnit>> standing;
    for (const Ref<CUnit>& enemy : UnitMgr::Enemies())
        if (enemy->CanBattle()) standing.push_back(enemy);
    return standing;
}

void Idle(CUnit& unit) {
    unit.Pause(true);
    if (unit.m_ActCtrl) unit.m_ActCtrl->Action(eAniType::Idle);
}

// Before the foremost of the enemies.
void Appear() {
    // Set before the check for the hero, so the flag stands even if there is nobody to show.
    m_bLoseTutorial = true;
    // The largest x wins: with enemies at 3 and 5 he stands at 7, with none standing at -48.
    Vec3 pos{-50, 0, 0};
    for (const Ref<CUnit>& enemy : StandingEnemies())
        if (enemy->Position().x > pos.x) pos = enemy->Position();
    if (!m_LoseTutorialUnit) return;
    Idle(*m_LoseTutorialUnit);
    m_LoseTutorialUnit->SetPosition({pos.x + 2, pos.y, 0});
    if (m_LoseTutorialUnit->m_GameObject) m_LoseTutorialUnit->m_GameObject->SetActive(true);
}

void Strike() {
    constexpr std::string_view Skill = "skill_06";
    if (!m_LoseTutorialUnit || !m_LoseTutorialUnit->m_GameObject) return;
    Ref<ClipPlayer> clips = m_LoseTutorialUnit->m_GameObject->GetBelow<ClipPlayer>();
    if (!clips) return;
    clips->SetSpeed(Skill, 0.5f);
    clips->Play(Skill);
}

void Revive() {
    for (const Ref<CUnit>& enemy : StandingEnemies()) {
        Idle(*enemy);
        if (enemy->m_GameObject) enemy->m_GameObject->SetActive(false);
    }
    // Walks a copy, so the loop holds even if a hit changes the list of allies. Each ally is both
    // source and target of his hit.
    for (const Ref<CUnit>& ally : List(UnitMgr::Allies())) {
        CUnit::ProcSendActSkillHit(ally, ally, NoSlot, SkillTbl::GetData("Tutobexa01"));
        ally->Pause(true);
        ally->m_UnitInfo->data.nSpecial = SpecialGageMax;
        CpUI_Battle::UpdateSpecialGage(ally);
    }
}

void Talk() { Tutorial::StartTutorial(eTutorial_0::Lose_Tutorial1); }

void FightOn() {
    if (m_eHighlight != eHighlight::CNT) ProcHighlight(eHighlight::End);
    m_bLoseTutorial = false;
    // Both are set directly, so the battle resumes at Idle and not at its Enter step.
    m_eState = eState::Battle;
    m_eStep = eStep::Idle;
    m_bBattle = true;
    // The shared pointer is emptied before Delete runs, so nothing called from there finds the
    // hero in it.
    UnitMgr::Delete(std::exchange(m_LoseTutorialUnit, nullptr));
    for (const Ref<CUnit>& ally : UnitMgr::Allies()) ally->Pause(false);
    for (const Ref<CUnit>& enemy : StandingEnemies()) {
        if (enemy->m_GameObject) enemy->m_GameObject->SetActive(true);
        enemy->Pause(false);
    }
}

struct Act {
    void (*play)();
    eLoseTutorialType next;
    float fDelay; // seconds until then
};
// The type is the index, so the order must be that of eLoseTutorialType.
constexpr Act acts[] = {
    {Appear, eLoseTutorialType::Start, 0.5f},
    {Strike, eLoseTutorialType::Revival, 3},
    {Revive, eLoseTutorialType::Ment, 1},
    {Talk, eLoseTutorialType::Battle, 1},
    {FightOn, eLoseTutorialType::CNT, LoseTutorialOver},
};

}

void Stage::LoseTutorial(eLoseTutorialType type) {
    // FightOn leaves CNT as the next type, so a further call with it does nothing.
    if (type >= eLoseTutorialType::CNT) return;
    const Act& act = acts[static_cast<std::size_t>(type)];
    m_eLoseTutorialType = act.next;
    m_fLoseTutorialDelay = act.fDelay;
    act.play();
}
