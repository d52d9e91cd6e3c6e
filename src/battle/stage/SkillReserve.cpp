/*
 * Holds the one skill the player has reserved, and starts the special skills of all ready heroes
 * together. A touch given by indices is resolved to a hero and a skill and passed to the second
 * ReserveSkillStart, which replaces the former reservation in m_SkillReserve, has its targets
 * chosen and then marks them. The marking reads the target list, so it has to come after the
 * choice.
 */
#include "battle/stage/SkillReserve.h"

#include "account/Option.h"
#include "battle/CpUI_Battle.h"
#include "battle/presentation/CpUI_SkillHighlight.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/presentation/HeadInfo.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Highlight.h"
#include "battle/units/SkillSys.h"
#include "battle/units/UnitMgr.h"
#include "core/resources/SoundMgr.h"
#include "quests/Tutorial.h"

namespace {

using namespace Stage;

// In the story's battle the player may touch a skill only between these steps, and only the one he is shown.
bool IsStoryWaitingForSkill() {
    using enum eTutorial_2;
    // A window is open while CheckTutorial holds for its first step and not yet for its second.
    static constexpr std::pair<eTutorial_2, eTutorial_2> windows[] = {{TutorialStory_2, TutorialStory_3},
                                                                      {TutorialStory_7, TutorialStory_8},
                                                                      {TutorialStory_11, TutorialStory_12}};
    return Tutorial::m_nUnitIdx != -1 && Tutorial::m_nSkillIdx != -1 &&
           std::ranges::any_of(windows, [](const auto& window) {
               return Tutorial::CheckTutorial(window.first) && !Tutorial::CheckTutorial(window.second);
           });
}

// Looks for the table row among the unit's slots, so a skill that he doesn't have gives NoSlot.
int SlotOf(const CUnit& unit, Row<CSkillData> skill) {
    std::span<SKILL> slots = unit.Skill();
    auto slot = std::ranges::find(slots, skill, &SKILL::tbl);
    return slot == slots.end() ? NoSlot : static_cast<int>(slot - slots.begin());
}

}

namespace Stage {

void ReserveSkillStart(int nUnitIdx, int nSkillIdx) {
    if (Tutorial::m_bStoryTutorial) {
        if (!IsStoryWaitingForSkill()) return;
        // In the story the caller's indices are replaced by those that are shown. Taking them
        // leaves -1 behind, so a second touch is refused until the tutorial sets new ones.
        nUnitIdx = std::exchange(Tutorial::m_nUnitIdx, -1);
        nSkillIdx = std::exchange(Tutorial::m_nSkillIdx, -1);
    }
    Ref<CUnit> ally = UnitMgr::GetAllyAt(nUnitIdx);
    Row<CSkillData> skill = ally ? ally->SkillAt(nSkillIdx) : nullptr;
    // Area skills are aimed first.
    if (skill && skill->range != eSkillRange::Area) ReserveSkillStart(ally, skill, Vec3(0));
}

void ReserveSkillStart(const Ref<CUnit>& ally, Row<CSkillData> skillTbl, const Vec3& targetPos) {
    // All checks, the one for the slot included, come before the release, so a refused request
    // leaves the present reservation as it is.
    if (!IsKnown(ally) || !skillTbl || !ally->CanUseSkill() || IsMatch() || m_eState != eState::Battle)
        return;
    int nSlot = SlotOf(*ally, skillTbl);
    if (nSlot == NoSlot) return;
    // Must come before the new reservation is filled in, since it empties the same m_SkillReserve.
    ReleaseSkillReserve();
    CpUI_Battle::UpdateUI_ReserveSkill(ally, nSlot);
    m_SkillReserve = {.actor = ally, .nSkillIdx = nSlot, .skillTbl = skillTbl, .targetPos = targetPos};
    CUnit::SelectSkillTargets(ally, skillTbl, m_SkillReserve.targetList, m_SkillReserve.targetPos, false,
                              true);
    UpdateHeadInfo_SkillReserveComplete(true);
    SoundMgr::PlayUIEffectSound("SkillSelect");
    CpUI_Battle::UpdateUI_ReserveSkill(ally, nSlot);
    CpUI_Battle::ProcSkillReserveComplete();
    // Set last, so whatever the calls above read still sees the reservation as incomplete.
    m_SkillReserve.bReserveComplete = true;
}

void ReleaseSkillReserve() {
    // Emptied before the UI is told, so that the UI finds nothing reserved.
    m_SkillReserve.Init();
    CpUI_Battle::ProcReleaseSkillReserve();
}

void UpdateHeadInfo_SkillReserveStart() {
    const CSkillReserve& reserve = m_SkillReserve;
    if (!reserve.IsValid()) return;
    // The skill's targeting decides which side is shown. In a raid enemies are left out, and a
    // skill that aims at neither side shows nobody.
    bool bAlly = reserve.skillTbl->targeting == eSkillTarget::Ally;
    bool bEnemy = reserve.skillTbl->targeting == eSkillTarget::Enemy && StageType() != eStageType::Raid;
    if (!bAlly && !bEnemy) return;
    for (const Ref<CUnit>& unit : bAlly ? UnitMgr::Allies() : UnitMgr::Enemies())
        if (unit->m_HeadInfo && SkillSys::IsValidSkillTarget(reserve.actor, unit, reserve.skillTbl))
            unit->m_HeadInfo->Show(true);
}

void UpdateHeadInfo_SkillReserveComplete(bool bShowEffect) {
    if (StageType() == eStageType::Raid) return;
    for (const Ref<CUnit>& unit : m_SkillReserve.targetList) {
        // The list dates from the moment of choosing, so each unit is checked again before it is
        // used.
        if (!IsKnown(unit) || unit->IsPet() || !unit->m_HeadInfo) continue;
        unit->m_HeadInfo->Show(true);
        bool bEnemy = unit->m_eUnitType == eUnitType::Enemy;
        if (bShowEffect) EffectMgr::CreateEffect(bEnemy ? "Effect_Select_Enemy" : "Effect_Select_Ally", unit);
    }
}

void Use_SkillCombo() {
    if (!IsBattleState()) return;
    // Between these two steps of the story the combo is held back.
    if (Tutorial::CheckTutorial(eTutorial_2::TutorialStory_12) &&
        !Tutorial::CheckTutorial(eTutorial_2::TutorialStory_13))
        return;
    int nReady = CpUI_SkillHighlight::Get_ComboCount();
    // The option decides only about the close-up; the skills below start either way.
    if (Option::GetSpecialSkill()) {
        // The count itself becomes the highlight type, so the values of that enum must follow the
        // number of heroes. Three ready heroes give type 3, while 0 or 6 gives CNT.
        bool bShown = nReady >= 1 && nReady <= 5; // 1 is Solo, then the teams
        ProcHighlight(eHighlight::Start, {},
                      bShown ? static_cast<eHighlightType>(nReady) : eHighlightType::CNT);
    }
    // Goes through a copy, so the loop stays valid if the list of allies changes while skills
    // start.
    for (const Ref<CUnit>& ally : List(UnitMgr::Allies())) {
        if (!IsLive(ally) || !ally->CanUseSkill()) continue;
        // Ends the whole combo, not just this hero's turn: the heroes after him keep their skills.
        if (CheckAllEnemyDie(ally)) return;
        if (!CpUI_SkillHighlight::IsReadyForCombo(ally)) continue;
        // Nobody aims an area skill in a combo, so its targets and its point are chosen here and
        // must be in the unit before the casting starts.
        if (Row<CSkillData> skill = ally->SkillAt(SpecialSkill); skill && skill->range == eSkillRange::Area)
            CUnit::SelectSkillTargets(ally, skill, ally->m_aTempActTarget, ally->m_ActTargetPos, true, true);
        ally->ProcStartSkillCasting(SpecialSkill);
    }
}

// Makes each skill ready at once and works out its full cooltime anew. Empty slots are skipped, as
// they have no table row to read.
void ProcResetMyTeamCoolTime() {
    for (const Ref<CUnit>& ally : UnitMgr::Allies())
        for (SKILL& slot : ally->Skill()) {
            if (!slot.IsValid()) continue;
            slot.fTotalCooltime = ally->CooltimeOf(*slot.tbl);
            slot.fCooltime = 0;
        }
}

}
