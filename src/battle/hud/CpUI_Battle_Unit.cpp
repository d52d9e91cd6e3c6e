/*
 * Shows one unit's portrait, health, skill buttons and special gauge on the battle screen.
 * ShowHero or ShowPlayer has to come first, since they set m_Unit, from which the update methods
 * read. Health and cool times are worked out anew from the unit at each call, and IconOf finds the
 * button of a skill slot.
 */
#include "battle/hud/CpUI_Battle_Unit.h"

#include "battle/CpUI_Battle.h"
#include "platform/tasks/Clock.h"
#include "ui/commands/CpCmd.h"

REGISTER(CpUI_Battle_Unit)

namespace {

constexpr int Special = 2; // among the buttons

bool IsSpecialReady(const CUnit& hero) {
    return hero.SkillAt(SkillButtons[Special]) && hero.m_UnitInfo->data.nSpecial == SpecialGageMax;
}

// The opening wait counts only when nothing else is left.
std::pair<float, float> LeftOf(const CUnit& hero, int nSkillIdx) {
    const SKILL& skill = hero.Skill()[nSkillIdx];
    if (!skill.IsValid()) return {0, 0};
    // fCooltime is the moment at which the wait ends, not its length: with 105 at time 100, 5
    // seconds are left.
    if (skill.fCooltime > Clock::Time()) return {skill.fCooltime - Clock::Time(), skill.fTotalCooltime};
    // This goes below zero once the opening wait is over, which ShowCooltime takes for ready.
    return {skill.fAICooltime - Clock::Time(), hero.Tbl()->aCoolTime[nSkillIdx]};
}

}

void TrailHealth(Sprite& after, float fHealth) {
    constexpr float PerSecond = 0.3f;
    // A loss from 0.9 to 0.6 takes one second to catch up.
    if (after.FillAmount() > fHealth) after.SetFillAmount(after.FillAmount() - PerSecond * Clock::Delta());
}

void CpUI_Battle_Unit::ShowHero(const Ref<CUnit>& hero, int nAlly) {
    SetActive(true);
    m_Unit = hero;
    bool bSpecial = IsSpecialReady(*hero);
    for (std::size_t i = 0; i < SkillButtons.size(); ++i) {
        CpUI_SkillIcon& icon = *m_CpUI_SkillIcon[i];
        // Until the gauge is full the special button gets no skill, so SetSkill shows it as
        // locked.
        icon.SetSkill(hero, i == Special && !bSpecial ? nullptr : hero->SkillAt(SkillButtons[i]));
        Ref<CpCmd> button = icon.Owner().Get<CpCmd>();
        button->Value[0] = nAlly;
        // The button carries the slot of the unit, not its own place: the third one has
        // SpecialSkill, not 2.
        button->Value[1] = SkillButtons[i];
    }
    ShowPicture(m_UnitIcon, "UITexture_Icon_Unit", hero->Tbl()->IconCode);
    ShowPicture(m_utProfile_BG, "UITexture_Etc", "Img_skill_profile");
    UpdateSpecialGage();
    // The special button and the portrait with its background take turns: one shows when the other
    // doesn't.
    m_CpUI_SkillIcon[Special]->SetActive(bSpecial);
    m_UnitIcon->SetActive(!bSpecial);
    m_utProfile_BG->SetActive(!bSpecial);
}

void CpUI_Battle_Unit::ShowPlayer(const Ref<CUnit>& hero, std::string_view strPlayer) {
    SetActive(true);
    m_Unit = hero;
    ShowPicture(m_UnitIcon, "UITexture_Icon_Unit", hero->Tbl()->IconCode);
    m_ulPlayerName->SetText(strPlayer);
    UpdateSpecialGage();
}

void CpUI_Battle_Unit::Update_HpGage() {
    if (!IsLive(m_Unit)) return;
    float fMax = m_Unit->Ability(eAbility::Health_Max), fHealth = m_Unit->m_nCurHealth;
    // The shield is added on top: with 600 health, 200 shield and a maximum of 1000, white reaches
    // 0.8 and green 0.6.
    m_usHP_White->SetFillAmount(ShareOf(fHealth + m_Unit->Shield(), fMax));
    m_usHp_Green->SetFillAmount(ShareOf(fHealth, fMax));
    // Follows the green bar, which therefore has to be set first.
    TrailHealth(*m_usHp_Red, m_usHp_Green->FillAmount());
}

void CpUI_Battle_Unit::Update_SkillCoolTime() {
    if (!IsLive(m_Unit)) return;
    bool bCanUse = m_Unit->CanUseSkill();
    m_Skill_ActiveEfx->SetActive(bCanUse);
    for (std::size_t i = 0; i < SkillButtons.size(); ++i) {
        CpUI_SkillIcon& icon = *m_CpUI_SkillIcon[i];
        if (!bCanUse) {
            // Cover leaves the mask full, so when he can use skills again and no wait is left,
            // ShowCooltime reports the skill as just ready.
            icon.Cover();
        } else if (i != Special || IsSpecialReady(*m_Unit)) {
            auto [fLeft, fTotal] = LeftOf(*m_Unit, SkillButtons[i]);
            // ShowCooltime stands first because it also draws; behind the other test it would be
            // left out for an empty slot.
            if (icon.ShowCooltime(fLeft, fTotal) && m_Unit->SkillAt(SkillButtons[i]))
                CpUI_Battle::ProcCooltimeComplete(m_Unit, SkillButtons[i], false);
        }
    }
}

bool CpUI_Battle_Unit::UpdateSpecialGage() {
    // Read before the new amount is set, so that only the call that fills the gauge answers true.
    bool bWasFull = m_Special->FillAmount() >= 1;
    m_Special->SetFillAmount(ShareOf(m_Unit->m_UnitInfo->data.nSpecial, SpecialGageMax));
    return !bWasFull && m_Special->FillAmount() >= 1;
}

Ref<CpUI_SkillIcon> CpUI_Battle_Unit::IconOf(int nSkillIdx) const {
    auto slot = std::ranges::find(SkillButtons, nSkillIdx);
    return slot == SkillButtons.end() ? nullptr : m_CpUI_SkillIcon[slot - SkillButtons.begin()];
}
