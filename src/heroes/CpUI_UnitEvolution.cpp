/*
 * Draws three tabs, evolution, awakening and change of calling, from one plan that UnitEvolution
 * works out. UIState holds both the tab and the step on it; Show sets it, and Tab and UpdateUI
 * derive the rest from its number. UpdateUI then shows either the base unit, the outcome and the
 * materials, or the celebration in m_Result. Celebrate brings the window into the result state of
 * the tab concerned.
 */
#include "heroes/CpUI_UnitEvolution.h"

#include "data/KW.h"
#include "player/User.h"
#include "ui/commands/CpCmd.h"

REGISTER(CpUI_UnitEvolution)

using UnitEvolution::eKind;

// Each tab has four states in the same order, the result third: Awaken_Result is 6, and 6 % 4 is
// 2. New states have to keep this pattern, as Tab and the way back from a result count on it too.
static constexpr int StatesOfTab = 4;
static bool IsResult(CpUI_UnitEvolution::eState state) { return static_cast<int>(state) % StatesOfTab == 2; }

eGrowthTab CpUI_UnitEvolution::Tab() {
    constexpr eGrowthTab tabs[] = {eGrowthTab::Evolution, eGrowthTab::Awaken, eGrowthTab::Change};
    // Change_Material is 9, and 9 / 4 gives 2, the last tab. The limit keeps CNT, which would give
    // 3, inside the array.
    return tabs[std::min(static_cast<int>(UIState) / StatesOfTab, 2)];
}

void CpUI_UnitEvolution::Show(bool bShow, eState state, bool bDestroyImmediately) {
    // Set before the window opens, because UpdateUI reads it. Closing goes back to the first tab,
    // so no old result is left over.
    UIState = bShow ? state : eState::Evolution_BaseUnit;
    if (!bShow) return Close(bDestroyImmediately);
    if (Open()) m_This->UpdateUI();
}

void CpUI_UnitEvolution::UpdateUI() {
    UnitEvolution::Plan plan = UnitEvolution::CurPlan();
    Shared<CUnitInfo> base = UnitEvolution::Base();
    m_Tabs->UpdateUI(Tab(), UnitEvolution::m_eUnit);
    UpdateUI_KW(plan.kind);
    if (IsResult(UIState) && base) {
        // Whole division drops the step: Change_Result is 10, and 10 / 4 * 4 is 8, which is
        // Change_BaseUnit. A touch thus leads back to the start of the same tab.
        int nBack = static_cast<int>(UIState) / StatesOfTab * StatesOfTab;
        m_SelectUnit->UpdateUI({});
        m_ResultUnit->UpdateUI({});
        m_UIMaterialUnit->SetActive(false); // stands nearer than the place that he is in
        return m_Result->Show(base->tbl, eCmd::UE_OpenUnitEvolution, nBack);
    }
    m_Result->Hide();
    m_SelectUnit->UpdateUI(base);
    m_ResultUnit->UpdateUI(plan.result);
    UpdateUI_Material(plan);
    // Without a result in the plan the arrow stays off, however much gold there is.
    bool bReady = plan.result && User::data.nMoney >= plan.nGold;
    m_goArrowEnable->SetActive(bReady);
    m_goArrowDisable->SetActive(!bReady);
    m_Cost->SetText(Growth::PriceText(plan.nGold));
}

void CpUI_UnitEvolution::UpdateUI_Material(const UnitEvolution::Plan& plan) {
    constexpr float Beside = 90; // of two places; a single one is in the middle
    bool bHeroHelps = plan.kind == eKind::Evolution || plan.kind == eKind::Change;
    // Only Evolution uses both places, at -90 and 90. For the other kinds one of them is hidden
    // and the other moves to 0.
    float fBeside = plan.kind == eKind::Evolution ? Beside : 0;
    m_goMaterialSlot_0->SetActive(bHeroHelps);
    m_goMaterialSlot_0->SetX(-fBeside);
    m_goMaterialSlot_1->SetX(fBeside);
    m_UIMaterialUnit->SetActive(bool(plan.helper));
    if (plan.helper) m_UIMaterialUnit->UpdateUI(plan.helper, true, true, true);
    // A slime can be taken back; without a companion there is no new calling.
    m_UIMaterialUnit->Owner().Get<CpCmd>()->Value[1] = plan.kind == eKind::Change ? 1 : 0;

    // The place for the item; a change of calling takes a companion instead.
    m_goMaterialSlot_1->SetActive(plan.kind != eKind::Change);
    m_UIMaterialItem->SetActive(bool(plan.item));
    if (!plan.item) return;
    m_UIMaterialItem->UpdateData(plan.item);
    // Too few are written in red, and the colour ends before the slash: 3 of 5 becomes
    // "[ff0000]3[ffffff]/5".
    int nOwned = UnitEvolution::GetCountOf(plan.item);
    m_UIMaterialItem->m_Count->SetText(
        fmt::format("{}{}[ffffff]/{}", nOwned < plan.nItemCnt ? "[ff0000]" : "", nOwned, plan.nItemCnt));
}

void CpUI_UnitEvolution::UpdateUI_KW(eKind kind) {
    struct Words {
        std::string_view strSelect, strResult, strCost, strButton;
    };
    // Indexed by eKind, so the rows have to follow the order of its values, as do the results in
    // Celebrate.
    constexpr Array<Words, 4> words{
        Words{"STR_MSG_EVOLUTION_00", "STR_MSG_EVOLUTION_01", "STR_MSG_EVOLUTION_02", "STR_MSG_EVOLUTION_03"},
        Words{"STR_PET04", "STR_PET30", "STR_PET31", "STR_PET01"},
        Words{"STR_MSG_EVOLUTION_00", "STR_AROUSAL02", "STR_AROUSAL03", "STR_AROUSAL01"},
        Words{"STR_MSG_EVOLUTION_00", "STR_CHANGE_HERO02", "STR_CHANGE_HERO03", "STR_CHANGE_HERO01"}};
    m_ulSelectHero->SetText(KW::Get(words[kind].strSelect));
    m_ulResultHero->SetText(KW::Get(words[kind].strResult));
    m_ulUpGradeCost->SetText(KW::Get(words[kind].strCost));
    m_ulUpGradeButton->SetText(KW::Get(words[kind].strButton));
}

// In the state of the tab that it was about.
void CpUI_UnitEvolution::Celebrate(eKind kind) {
    using enum eState;
    // The first two kinds share the Evolution tab. Being static, the table is still there when the
    // callback runs later, and only kind has to be captured.
    static constexpr Array<eState, 4> results{Evolution_Result, Evolution_Result, Awaken_Result,
                                              Change_Result};
    m_Result->Announce([kind] { UIMgr::Show(eUI::UnitEvolution, results[kind]); });
}
