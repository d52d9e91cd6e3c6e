/*
 * Draws the profile of the hero in UnitProfile::m_UnitInfo and refuses to open when that is empty
 * or invalid. Show stores the book flag and calls UpdateUI, which goes through Redraw to the tab
 * row, the skill mark and at last the panel of the open tab. The open tab is static, so it
 * outlives the window and passes from one hero to the next.
 */
#include "heroes/CpUI_UnitProfile.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "data/tables/ChainTbl.h"
#include "heroes/UnitProfile.h"
#include "player/Possessions.h"
#include "quests/Tutorial.h"
#include "tooltips/TooltipItem.h"
#include "ui/Tabs.h"

REGISTER(CpUI_UnitProfile)

void CpUI_UnitProfile::Show(bool bShow, bool bBook) {
    if (!bShow) {
        UpdateUI_State_Reset();
        return Hide();
    }
    if (!UnitProfile::m_UnitInfo || !UnitProfile::m_UnitInfo->IsValid() || !Open()) return;
    m_This->m_bBook = bBook;
    UpdateUI();
    m_This->Check_Tutorial();
}

void CpUI_UnitProfile::UpdateUI() {
    if (IsShow() && UnitProfile::m_UnitInfo && UnitProfile::m_UnitInfo->IsValid()) m_This->Redraw();
}

// Leaves m_eUIState alone, so the next opening starts on the same tab. Show(false) may come before
// there is a window, hence the check.
void CpUI_UnitProfile::UpdateUI_State_Reset() {
    if (!m_This) return;
    m_This->m_bBook = false;
    m_This->m_udpAbility->ResetToStart();
}

void CpUI_UnitProfile::Redraw() {
    const CUnitInfo& unit = *UnitProfile::m_UnitInfo;
    m_goBook->SetActive(m_bBook);
    m_goOwn->SetActive(!m_bBook);
    UpdateUI_Tab(unit);
    UpdateUI_SkillAlram(unit);
    UpdateUI_Panel();
}

// Who belongs to nobody has no tab for it.
void CpUI_UnitProfile::UpdateUI_Tab(const CUnitInfo& unit) {
    // The tab is kept between heroes, so it may still be Chain when the next one has no chain
    // code. He falls back to Skill, and this has to happen before ShowTabs and UpdateUI_Panel read
    // the tab.
    bool bChain = std::ranges::any_of(unit.tbl->strChainCode, IsCode);
    if (!bChain && m_eUIState == eUIState::Chain) m_eUIState = eUIState::Skill;
    m_aTabImg[eUIState::Chain]->SetActive(bChain);
    ShowTabs(m_aTabImg, m_eUIState);
    for (std::size_t i = 0; i < m_aTabInfo.size(); ++i) m_aTabInfo[i]->SetActive(eUIState(i) == m_eUIState);
}

void CpUI_UnitProfile::UpdateUI_Panel() {
    if (!IsShow() || !UnitProfile::m_UnitInfo || !UnitProfile::m_UnitInfo->IsValid()) return;
    // Indexed by eUIState, so the order here has to follow the enum, and a new tab needs an entry
    // here and in the tab arrays.
    constexpr Array<void (CpUI_UnitProfile::*)(const CUnitInfo&), 4> draw{
        &CpUI_UnitProfile::UpdateUI_Skill, &CpUI_UnitProfile::UpdateUI_Ability,
        &CpUI_UnitProfile::UpdateUI_Story, &CpUI_UnitProfile::UpdateUI_Chain};
    (*m_This.*draw[m_eUIState])(*UnitProfile::m_UnitInfo);
}

void CpUI_UnitProfile::UpdateUI_Story(const CUnitInfo& unit) {
    Utility::SetTextWithFont(m_StoryText, unit.tbl->aDescription[CurLanguage]);
    std::string_view strWay = unit.tbl->aGetWay[CurLanguage];
    m_ulGetWay->SetActive(m_bBook);
    Utility::SetTextWithFont(m_ulGetWay, strWay == NoCode ? KW::Get("STR_BOOK_MET") : strWay);
}

// Those who stand together

static constexpr std::string_view Here = "[ffa900]", Missing = "[aaaaaa]";

static std::string Value(const CONT_EFFECT& effect) {
    // A flat bonus wins over a share when both are set; a share of 0.5 reads as 50%.
    return effect.fAddValue != 0 ? ToText(effect.fAddValue) : ToText(effect.fMultiValue * 100) + "%";
}

static void ShowChain(const CpUI_ChainSlot& line, const CChainData& chain) {
    std::string strHeroes;
    bool bActive = true;
    for (std::string_view strHero : chain.HeroCode) {
        Row<CUnitData> hero = UnitTbl::GetData(fmt::format("{}0", strHero)); // in his first grade
        // A code without a row is left out of the names and doesn't keep the chain from being
        // active.
        if (!hero) continue;
        bool bOwned = User::CheckChainUnit(strHero);
        // With two of three heroes owned, two names get the Here colour, while the third, the
        // chain's name and its effect get Missing.
        bActive = bActive && bOwned;
        strHeroes += fmt::format("{}{}{}", strHeroes.empty() ? "" : ", ", bOwned ? Here : Missing,
                                 hero->aName[CurLanguage]);
    }
    std::string_view strColor = bActive ? Here : Missing;
    Utility::SetTextWithFont(line.m_ulName, fmt::format("{}{}", strColor, chain.aName[CurLanguage]));
    Utility::SetTextWithFont(line.m_ulEffect, fmt::format("{}: {}{} + {}", KW::Get("STR_CHAIN_02"), strColor,
                                                          TooltipItem::GetOptionString(chain.EffData.eEffect),
                                                          Value(chain.EffData)));
    Utility::SetTextWithFont(line.m_ulCondition, fmt::format("{}: {}", KW::Get("STR_CHAIN_03"), strHeroes));
}

void CpUI_UnitProfile::UpdateUI_Chain(const CUnitInfo& unit) {
    for (std::size_t i = 0; i < m_cpChain.size(); ++i) {
        Row<CChainData> chain = ChainTbl::GetData(unit.tbl->strChainCode[i]);
        m_cpChain[i]->SetActive(static_cast<bool>(chain));
        if (chain) ShowChain(*m_cpChain[i], *chain);
    }
}

void CpUI_UnitProfile::Check_Tutorial() {
    using enum eTutorial_0;
    if (Tutorial::CheckTutorial(Skill_Upgrade_2)) {
        Tutorial::StartTutorialAfter(Upgrade_Unit_0, Upgrade_Unit_1, Upgrade_Unit_2);
    } else if (Tutorial::AreDone(Skill_Upgrade_0, Skill_Upgrade_1)) {
        // The player may have left on another tab, so Skill is opened and drawn before the
        // tutorial step starts.
        m_eUIState = eUIState::Skill;
        UpdateUI();
        Tutorial::StartTutorial(Skill_Upgrade_2);
    }
}
