/*
 * Runs the close-up as a chain of steps, all of which go through ProcHighlight. It drops calls
 * that don't count, stores the step, then lets Begin set the scene, the middle steps move the
 * camera and Finish put everything back. Light and unit looks are worked out from the stored step,
 * kind and hero, so these must be set before anything is drawn anew. A small close-up goes from
 * Start to Step_1 by itself, and its Step_2 leads straight to End.
 */
#include "battle/stage/Highlight.h"

#include "battle/Stage.h"
#include "battle/presentation/CpCameraCtrl.h"
#include "battle/presentation/CpUI_SkillHighlight.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/presentation/HeadInfo.h"
#include "battle/presentation/SkillAreaEffect.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Director.h"
#include "battle/stage/SkillReserve.h"
#include "battle/stage/Speed.h"
#include "battle/units/UnitMgr.h"
#include "platform/render/Lighting.h"
#include "platform/render/Material.h"

namespace {

using namespace Stage;

// What everybody gets who has struck in a team.
Row<CSkillData> BonusOf(eHighlightType type) {
    // Counted from Team_2: it gets SPBonus00, and Team_5 gets SPBonus03. For the other kinds the
    // number is not used.
    int nTeam = static_cast<int>(type) - static_cast<int>(eHighlightType::Team_2);
    return IsTeam(type) ? SkillTbl::GetData(fmt::format("SPBonus{:02}", nTeam)) : nullptr;
}

bool IsIgnored(eHighlight highlight, const Ref<CUnit>& attacker, eHighlightType type) {
    if (attacker && attacker->m_eUnitType == eUnitType::Enemy) return true;
    if (StageType() == eStageType::Raid || StageType() == eStageType::RealTimeRaid) return true;
    // Looks at the close-up that is on, while type is the one asked for: a small one can't push a
    // large one aside, but a large one may replace a small one.
    bool bLarge = m_eHighlightType == eHighlightType::Solo || IsTeamHighlight();
    if (type == eHighlightType::NormalSolo && bLarge) return true;
    // One of nobody would never end.
    if (highlight == eHighlight::Start && !attacker && !IsTeam(type)) return true;
    // Drops the same step of the same kind. Calls that name no kind come as Solo, so for a small
    // or a team close-up this never holds them back.
    return highlight == m_eHighlight && type == m_eHighlightType;
}

void ShowBackdrop(bool bShow) {
    if (m_HighlightMap) {
        m_HighlightMap->SetActive(bShow);
        // Moved back by the distance explored: after 12.5 it stands at -12.5.
        if (bShow) m_HighlightMap->SetX(-m_fCurExploreDist);
    }
    for (const sMapSector& sector : m_MapSector)
        if (sector.gameObject) sector.gameObject->SetActive(!bShow);
}

void ApplyUnitShaders() {
    for (const Ref<CUnit>& unit : UnitMgr::Units()) unit->ApplyUnitShader();
}

void MoveCamera(eHighlight highlight) {
    if (m_ActorCamera.ctrl) m_ActorCamera.ctrl->ProcHighlightMove(highlight);
}

Ref<CpEffectCtrl> m_Circle; // under the hero, as long as he is marked

void EndCircle() {
    if (m_Circle) m_Circle->End();
}

// He and his targets shine in the dark.
void Mark(const Ref<CUnit>& hero) {
    AllUnitPause(true, 0.3f);
    m_Circle = EffectMgr::CreateEffect("Effect_Casting_Default", hero);
    ApplyUnitShaders();
    for (const Ref<CUnit>& unit : UnitMgr::Units())
        if (unit != hero && !hero->IsTargetUnit(unit) && unit->m_HeadInfo) unit->m_HeadInfo->Show(false);
    // Finish sets it back to 1. Both need ChangeSpeed afterwards to take effect.
    m_fHighlightSpeed = 0.7f;
    ChangeSpeed();
}

void Begin(const Ref<CUnit>& attacker, eHighlightType type, int nSkillIdx) {
    EndCircle(); // of a small one that this one replaces
    m_HighlightUnit = attacker;
    m_byHighlightSkillIdx = nSkillIdx;
    m_eHighlightType = type;
    // Reads the kind that has just been set, so it can't come earlier.
    ApplyLight();
    if (type == eHighlightType::NormalSolo) {
        // The hero is there: IsIgnored lets a Start without one through for teams only.
        Mark(attacker);
        return ProcHighlight(eHighlight::Step_1);
    }
    ApplyUnitShaders();
    ShowBackdrop(true);
    ShowHeadInfo_AllUnit(false, false, false, true);
    MoveCamera(eHighlight::Start);
    // A team has no hero but still gets portraits; an enemy wouldn't. When nothing is played, the
    // first step follows at once, otherwise it has to be asked for later.
    bool bPortraits = !attacker || attacker->m_eUnitType == eUnitType::Ally;
    if (!bPortraits || !CpUI_SkillHighlight::Play(attacker ? attacker->Tbl() : nullptr))
        ProcHighlight(eHighlight::Step_1);
}

void Finish() {
    // The step is End by now, so light and looks already count the close-up as over, although the
    // hero is cleared only further down.
    EndCircle();
    ApplyLight();
    ApplyUnitShaders();
    ShowBackdrop(false);
    ShowHeadInfo_AllUnit(true, true, false, false);
    // The head displays have just been set for all units, so the reserved skill's own comes after
    // that.
    if (m_SkillReserve.IsValid())
        m_SkillReserve.bReserveComplete ? UpdateHeadInfo_SkillReserveComplete(false)
                                        : UpdateHeadInfo_SkillReserveStart();
    MoveCamera(eHighlight::End);
    m_fHighlightSpeed = 1;
    ChangeSpeed();
    m_HighlightUnit = nullptr;
    m_byHighlightSkillIdx = NoSlot;
    m_eHighlight = eHighlight::CNT;
    // Needs the kind, which is why that is cleared last. There is no striker; the targets are the
    // valid allies who can still fight.
    if (Row<CSkillData> bonus = BonusOf(m_eHighlightType)) {
        List<Ref<CUnit>> aTarget;
        std::ranges::copy_if(UnitMgr::Allies(), std::back_inserter(aTarget),
                             [](const Ref<CUnit>& ally) { return ally->m_bValid && ally->CanBattle(); });
        CUnit::ProcSendActSkillHit({}, aTarget, NoSlot, bonus);
    }
    m_eHighlightType = eHighlightType::CNT;
}

}

// Labyrinth and hall of heroes have a look of their own for enemies.
eHighlightLook Stage::HighlightLookOf(const Ref<CUnit>& unit) {
    using enum eHighlightLook;
    bool bEnemy = unit->m_eUnitType == eUnitType::Enemy;
    // CNT lies behind End, so this covers both a finished close-up and none. A team has no hero
    // and changes nobody's look.
    if (m_eHighlight >= eHighlight::End || !m_HighlightUnit) return AsEver;
    if (!bEnemy && unit->m_eUnitType != eUnitType::Ally) return AsEver;
    if (bEnemy && StageType() == eStageType::HallOfHeroes) return AsEver;
    // Targets of an action that is still reserved count as well.
    bool bShown = unit == m_HighlightUnit || m_HighlightUnit->IsTargetUnit(unit) ||
                  m_HighlightUnit->m_ActReserve.aTarget.Contains(unit);
    if (m_eHighlightType == eHighlightType::Solo) return bShown ? AsEver : Faint;
    bool bOwnLook = bEnemy && StageType() == eStageType::Labyrinth;
    // In a small close-up an enemy who is aimed at glows; in the labyrinth the same enemy looks as
    // ever.
    return m_eHighlightType == eHighlightType::NormalSolo && bShown && !bOwnLook ? Glowing : AsEver;
}

// A large close-up is seen in full light, whatever the player does meanwhile.
void Stage::ApplyLight() {
    constexpr Color Dark{0.3f, 0.3f, 0.3f, 1};
    bool bCloseUp = m_eHighlight < eHighlight::End, bSmall = m_eHighlightType == eHighlightType::NormalSolo;
    bool bAims = SkillAreaEffect::AimedAt().has_value();
    // During a close-up only its size counts, otherwise only whether the player aims.
    if (bCloseUp ? !bSmall : !bAims) return ShowLightmaps(true);
    const Color& light = m_SceneAmbientLight;
    Lighting::SetBaked({});
    // Aiming halves the place's own light, 0.8 to 0.4, also during a small close-up; without
    // aiming it is the fixed dark.
    Lighting::SetSurrounding(bAims ? Color{light.r / 2, light.g / 2, light.b / 2, 1} : Dark);
}

void Stage::ProcHighlight(eHighlight highlight, const Ref<CUnit>& attacker, eHighlightType type,
                          int bySkillIdx) {
    if (IsIgnored(highlight, attacker, type)) return;
    // Stored before the step is carried out, since Begin, Finish and ApplyLight go by it.
    m_eHighlight = highlight;
    bool bSmall = m_eHighlightType == eHighlightType::NormalSolo;
    switch (highlight) {
    case eHighlight::Start: return Begin(attacker, type, bySkillIdx);
    case eHighlight::Step_2:
        if (bSmall) return ProcHighlight(eHighlight::End);
        [[fallthrough]];
    case eHighlight::Step_1:
        if (!bSmall) MoveCamera(highlight);
        break;
    default: Finish();
    }
}
