/*
 * Opens the window over the battlefield and keeps its general parts up to date: gauges of the
 * stage and the boss, banners, the picture of the defence dungeon and the tooltips of skills. Show
 * sets UIState and then has UpdateUI choose by it what is refreshed, while OnUpdate moves cool
 * times and health bars. Most static methods can be called at any time, since they return at once
 * while m_This is empty.
 */
#include "battle/CpUI_Battle.h"

#include "battle/Stage.h"
#include "battle/hud/CpUI_Battle_Unit.h"
#include "battle/hud/ModePanels.h"
#include "battle/hud/StagePanels.h"
#include "battle/stage/Director.h"
#include "battle/units/SkillSys.h"
#include "core/Utility.h"
#include "core/resources/ResourceMgr.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_Battle)

void CpUI_Battle::LoadRes() { m_Res = ResourceMgr::Load("UI", Plan.strTemplate, eLoadType::AssetBundle); }
void CpUI_Battle::ReleaseRes() { m_Res = nullptr; }

void CpUI_Battle::Show(bool bShow, eUIState uiState, bool bDestroyImmediately) {
    if (!bShow) return Close(bDestroyImmediately);
    // Without a kind of stage, or when the window can't be opened, UIState keeps its old value.
    if (Stage::StageType() == eStageType::CNT || !Open()) return;
    // The state must be set before UpdateUI, which reads it.
    UIState = uiState;
    UpdateUI();
    UpdateUI_KW();
    m_This->CheckTutorial();
}

void CpUI_Battle::OnCreated() {
    CpUI_SkillIcon::m_DelayTime = 0; // of a finger that the last battle has left behind
    m_goStageInfo->Init();
}

void CpUI_Battle::UpdateUI() {
    if (!m_This) return;
    m_This->ShowParts();
    // While the boss is being met, the skills and the switches are not refreshed; the layout below
    // still is.
    if (UIState != eUIState::MeetBoss) {
        m_This->UpdateUI_Skill();
        m_This->UpdateUI_DefenseSkill();
        UpdateUI_AutoSkill();
        UpdateUI_AllSelect();
        UpdateUI_DoubleSpeed();
        UpdateUI_AutoReplay();
    }
    m_This->UpdateUI_Layout();
}

void CpUI_Battle::UpdateUI_KW() {
    if (m_This) m_This->m_goStageInfo->UpdateUI_KW();
}

void CpUI_Battle::OnUpdate() {
    // The flag halts only the cool times. The health bars below go on moving, those of the raid's
    // players only while their panel is shown.
    if (m_bCanUpdateSkillCoolTime) {
        Update_ReserveCoolTime();
        for (const Ref<CpUI_Battle_Unit>& row : m_aUnit) row->Update_SkillCoolTime();
        if (Stage::StageType() == eStageType::DefenseDungeon) Update_DefenseSkillCoolTime();
    }
    for (const Ref<CpUI_Battle_Unit>& row : m_aUnit) row->Update_HpGage();
    if (m_goUnitInfo_RTR->IsActive())
        for (const Ref<CpUI_Battle_Unit>& row : m_aUnit_RTR) row->Update_HpGage();
}

// The stage

void CpUI_Battle::ProcUpdateStageStep(float fGageUpdateDuration) {
    if (!m_This) return;
    m_This->m_goStageGauge->UpdateStep(fGageUpdateDuration);
    // All of this must hold at once for the boss's gauge: a boss stage at its last step, a boss
    // that lives, and the state of meeting him. Called in any other state, it hides the gauge
    // again.
    bool bBoss = Stage::m_Stage->tbl->bossType == eBossType::Boss && Stage::IsLastStep() &&
                 IsLive(Stage::Boss()) && Stage::m_eState == Stage::eState::MeetEnemy &&
                 Stage::StageType() != eStageType::Raid; // whose panel shows him already
    m_This->m_goBossGauge->SetActive(bBoss);
    if (!bBoss) return;
    m_This->m_goStageGauge->SetActive(false);
    m_This->m_goBossGauge->ShowBoss();
}

void CpUI_Battle::ProcMeetBoss(bool bComesAndGoes) {
    if (m_This) m_This->m_goMeetBoss->SlideIn(bComesAndGoes);
}

void CpUI_Battle::UpdateArenaBattleInfo(bool bShow) {
    if (!m_This) return;
    // The panel is filled before it appears; when it is being hidden there is no need to fill it.
    if (bShow) m_This->m_goArenaBattle->UpdateUI();
    m_This->m_goArenaBattle->SetActive(bShow);
}
void CpUI_Battle::UpdateGuildWarInfo(bool bShow) { UpdateArenaBattleInfo(bShow); }

// How the defence dungeon goes is told once.
void CpUI_Battle::CheckTutorial() {
    if (Stage::StageType() != eStageType::DefenseDungeon) return m_utDefenceInfo->SetActive(false);
    if (Tutorial::CheckTutorial(eTutorial_IgnoreQuter::Defence_Dungeon_0)) return;
    Tutorial::SendTutorial(eTutorial_IgnoreQuter::Defence_Dungeon_0);
    constexpr std::pair<eLanguage, std::string_view> pictures[] = {
        {eLanguage::KR, "Kr"}, {eLanguage::CH, "Ch"}, {eLanguage::JP, "Jp"}, {eLanguage::DE, "De"}};
    // A language without a picture of its own gets the English one: DE leads to
    // Img_DefenseDungeon_Tuto_De, a language outside the list to Img_DefenseDungeon_Tuto_En.
    auto own = std::ranges::find(pictures, CurLanguage, &std::pair<eLanguage, std::string_view>::first);
    m_utDefenceInfo->SetActive(true);
    CpTweenCmd::Texture(
        m_utDefenceInfo, "UITexture_Etc",
        fmt::format("Img_DefenseDungeon_Tuto_{}", own == std::end(pictures) ? "En" : own->second));
}
bool CpUI_Battle::IsShowDefenceInfo() { return m_This && m_This->m_utDefenceInfo->Owner().IsActive(); }
void CpUI_Battle::CloseDefenceInfo() {
    if (m_This) m_This->m_utDefenceInfo->SetActive(false);
}

// What skills do

static std::string Describe(const Ref<CUnit>& unit, Row<CSkillData> skill) {
    // Without a unit there is neither a hero nor a level to reckon with, so the text is made for
    // level 0.
    if (!unit) return SkillSys::GetSkillDescription(nullptr, skill, 0);
    std::span<SKILL> slots = unit->Skill();
    // The level belongs to the slot and not to the skill, so the slot is looked up first: a skill
    // in the third slot takes the level at index 2. A skill that the unit doesn't have falls back
    // to slot 0.
    auto slot = std::ranges::find(slots, skill, &SKILL::tbl);
    int nLevel = unit->SkillLevel(slot == slots.end() ? 0 : static_cast<int>(slot - slots.begin()));
    return SkillSys::GetSkillDescription(unit->m_UnitInfo, skill, nLevel);
}

bool CpUI_Battle::IsShowToolTip() { return m_This && m_This->m_SkillSlotToolTip->IsActive(); }

void CpUI_Battle::ShowToolTip(bool bShow, const Ref<CUnit>& unit, Row<CSkillData> skill) {
    constexpr int AroundText = 90;
    if (!m_This) return;
    // Hiding comes before the checks on unit and skill, since callers that hide pass neither.
    if (!bShow) return m_This->m_SkillSlotToolTip->SetActive(false);
    if (!unit || !skill || Tutorial::m_bStoryTutorial) return;
    Utility::SetTextWithFont(m_This->label_title, skill->aName[CurLanguage]);
    Utility::SetTextWithFont(m_This->label_desc, Describe(unit, skill));
    // The height is taken from the label after its text is set, so the background grows with the
    // description: a text 60 high gives 150.
    m_This->sprite_bg->SetHeight(static_cast<float>(m_This->label_desc->Height() + AroundText));
    m_This->m_SkillSlotToolTip->SetActive(true);
}

void CpUI_Battle::UpdateUI_SkillAreaTooltip(bool bShow, const Ref<CUnit>& unit, Row<CSkillData> tbl) {
    if (!m_This) return;
    m_This->m_goDefenseTooltip->SetActive(bShow);
    // From here on tbl must be set, while unit may be empty, which Describe allows for.
    if (!bShow) return;
    Utility::SetTextWithFont(m_This->m_ulDefenseTitle, fmt::format("[FFA900]{}", tbl->aName[CurLanguage]));
    Utility::SetTextWithFont(m_This->m_ulDefenseDesc, Describe(unit, tbl));
}
