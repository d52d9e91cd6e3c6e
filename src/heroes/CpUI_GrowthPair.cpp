/*
 * Drives the two windows in which one hero grows by means of another. Each reads the chosen base
 * and material from its own class, works out a preview of the result and the price, and hands all
 * of it as a View to the CpUI_GrowthPair that draws both windows. Once the growth is done,
 * Celebrate empties the cards and shows the result over them, until the next UpdateUI hides it
 * again.
 */
#include "heroes/CpUI_GrowthPair.h"

#include "data/KW.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_GrowthPair)
REGISTER(CpUI_UnitTranscendence)
REGISTER(CpUI_UnitSuccession)

void CpUI_GrowthPair::UpdateUI(const View& view) {
    m_Result->Hide();
    m_Tabs->UpdateUI(view.tab, view.eUnit);
    UpdateUI_KW(view);
    m_SelectUnit->UpdateUI(view.base);
    m_MaterialUnit->UpdateUI(view.material);
    m_ResultUnit->UpdateUI(view.result);
    // One of the two arrows shows at any time: the enabled one only when there is a result to
    // point at.
    m_goArrowEnable->SetActive(bool(view.result));
    m_goArrowDisable->SetActive(!view.result);
    m_Cost->SetText(Growth::PriceText(view.nGold));
}

void CpUI_GrowthPair::UpdateUI_KW(const View& view) {
    struct Words {
        eGrowthTab tab;
        bool bPet;
        std::string_view strResult, strCost, strButton;
    };
    using enum eGrowthTab;
    constexpr Words words[] = {
        {Succession, false, "STR_SUCCESSION_05", "STR_SUCCESSION_04", "STR_SUCCESSION_01"},
        {Succession, true, "STR_PET29", "STR_PET28", "STR_PET34"},
        {Transcendence, false, "STR_TRANSCENDENCE_05", "STR_TRANSCENDENCE_04", "STR_TRANSCENDENCE_01"},
        {Transcendence, true, "STR_PET12", "STR_PET10", "STR_PET11"},
    };
    bool bPet = view.eUnit == eUnitDataType::Pet;
    // The search result is used without a check, so a tab needs a row for heroes and one for pets
    // before it may come here.
    const Words& word = *std::ranges::find_if(
        words, [&](const Words& row) { return row.tab == view.tab && row.bPet == bPet; });
    for (const Ref<Label>& hint : {m_ulSelectHero, m_ulMaterialHero})
        hint->SetText(KW::Get(bPet ? "STR_PET04" : "STR_MSG_EVOLUTION_00"));
    m_ulResultHero->SetText(KW::Get(word.strResult));
    m_ulCost->SetText(KW::Get(word.strCost));
    m_ulButton->SetText(KW::Get(word.strButton));
}

void CpUI_GrowthPair::Celebrate(Row<CUnitData> unitTbl, eCmd back) {
    // The cards are emptied first, so that the pair from before the growth no longer stands there.
    // The command in back is handed on to the result screen.
    for (const auto& card : {m_SelectUnit, m_MaterialUnit, m_ResultUnit}) card->UpdateUI({});
    m_Result->Show(unitTbl, back);
}

// Transcendence

void CpUI_UnitTranscendence::Show(bool bShow) {
    if (!bShow) return Close(true);
    if (Open()) m_This->UpdateUI();
}

void CpUI_UnitTranscendence::UpdateUI() {
    Shared<CUnitInfo> base = UnitTranscendence::Base(), material = UnitTranscendence::Material(), result;
    if (base && material) {
        // The preview is a copy, because raising the level on the base itself would change the
        // player's hero before anything is paid.
        result = Shared<CUnitInfo>::Make(*base);
        result->data.byUpgrade += 1;
    }
    m_Pair->UpdateUI({.tab = eGrowthTab::Transcendence,
                      .eUnit = UnitTranscendence::m_eUnit,
                      .base = base,
                      .material = material,
                      .result = result,
                      .nGold = result ? UnitTranscendence::CostOf(base->data.byUpgrade) : 0});
}

void CpUI_UnitTranscendence::Celebrate(const CUnitInfo& unit) {
    m_Pair->Celebrate(unit.tbl, eCmd::UT_OpenUnitTranscendence);
}

// Succession

void CpUI_UnitSuccession::Show(bool bShow) {
    if (!bShow) return Close(true);
    if (Open()) m_This->UpdateUI();
}

void CpUI_UnitSuccession::UpdateUI() {
    Shared<CUnitInfo> base = UnitSuccession::Base(), material = UnitSuccession::Material();
    bool bBoth = base && material;
    // The skill rows belong to the celebration of a pet. Every update hides them, and only
    // Celebrate brings them back.
    m_TargetPetSkill.m_goParent->SetActive(false);
    m_ResultPetSkill.m_goParent->SetActive(false);
    // Without both partners there is no result. A pet's price is known from the base alone, which
    // then also takes the place of the material because CostOf wants two units; a single hero
    // costs 0 for now.
    m_Pair->UpdateUI(
        {.tab = eGrowthTab::Succession,
         .eUnit = UnitSuccession::m_eUnit,
         .base = base,
         .material = material,
         .result = bBoth ? Shared<CUnitInfo>::Make(UnitSuccession::Succeeded(*base, *material)) : nullptr,
         .nGold = bBoth || (base && base->IsPet()) // for pets it is always the same
                      ? UnitSuccession::CostOf(*base, bBoth ? *material : *base)
                      : 0});
}

void CpUI_UnitSuccession::SkillRow::Show(const CUnitInfo& pet) const {
    m_goParent->SetActive(true);
    int nSlot = 0;
    for (const SKILL& skill : pet.aSkill) {
        // Empty skills are passed over without using up a place, so skills in slots 0 and 2 appear
        // side by side in places 0 and 1. When all places are taken, further skills are left out.
        if (!skill.tbl || nSlot == std::ssize(m_ulSkillName)) continue;
        CpTweenCmd::Texture(m_utSkillIcon[nSlot], "UITexture_Icon_Skill", skill.tbl->icon);
        m_ulSkillName[nSlot++]->SetText(skill.tbl->aName[CurLanguage]);
    }
    // Places without a skill are hidden, also those that a pet shown earlier had filled.
    for (int i = 0; i < std::ssize(m_ulSkillName); ++i) {
        m_utSkillIcon[i]->SetActive(i < nSlot);
        m_ulSkillName[i]->SetActive(i < nSlot);
    }
}

void CpUI_UnitSuccession::Celebrate(const CUnitInfo& before, const CUnitInfo& after) {
    m_Pair->Celebrate(after.tbl, eCmd::US_OpenUnitSuccession);
    // Heroes need no comparison of skills, so before matters for pets only. It has to hold the
    // state from before the succession, or both rows would look alike.
    if (!after.IsPet()) return;
    m_TargetPetSkill.Show(before);
    m_ResultPetSkill.Show(after);
}
