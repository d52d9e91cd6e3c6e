/*
 * Keeps the growth windows in step and holds what they share. Choose and SetKind write one serial
 * and one kind into the five controllers, which hold that state themselves; UpdateUI redraws the
 * windows that exist. Grow takes a reply over into the player's unit, and small helpers serve
 * pairs, prices, warnings and the picker. CpUI_GrowthTabs lays out the tab row from a table with
 * one entry for each tab.
 */
#include "heroes/Growth.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "help/CpUI_HelpMsgBox.h"
#include "heroes/AbilitySources.h"
#include "heroes/CpUI_GrowthPair.h"
#include "heroes/CpUI_UnitEnchant.h"
#include "heroes/CpUI_UnitEvolution.h"
#include "heroes/UnitEvolution.h"
#include "heroes/UnitSuccession.h"
#include "heroes/UnitTranscendence.h"
#include "heroes/UnitUpgrade.h"
#include "inventory/GivingAway.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "player/model/CItem.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/Tabs.h"

void Growth::Choose(std::int64_t Serial) {
    UnitUpgrade::m_lBaseUnit = UnitSuccession::m_lBaseUnit = UnitEvolution::m_lBaseUnit =
        UnitEnchant::m_lBaseUnit = UnitTranscendence::m_lBaseUnit = Serial;
}

void Growth::SetKind(eUnitDataType eUnit) {
    using enum UnitUpgrade::eUpGradeUnit;
    // UnitUpgrade has an enum of its own, so whatever isn't Pet counts as Unit here.
    UnitUpgrade::m_eUpGradeUnit = eUnit == eUnitDataType::Pet ? Pet : Unit;
    UnitEvolution::m_eUnit = UnitSuccession::m_eUnit = UnitEnchant::m_eUnit = UnitTranscendence::m_eUnit =
        eUnit;
}

Growth::Pair Growth::MakePair(std::int64_t lBase, const Shared<CUnitInfo>& material) {
    // Without a material its serial and the worn ones stay 0. What is worn belongs to the
    // comparison, so a change of equipment makes a different pair.
    return material ? Pair{lBase, material->data.Serial, material->data.Equip} : Pair{lBase};
}

Shared<CUnitInfo> Growth::Grow(const UNIT_DATA& grown, bool bPet) {
    Shared<CUnitInfo> unit = User::GetUnit(grown.Serial, bPet);
    if (!unit) return nullptr;
    unit->UpdateData(grown, false);
    // After UpdateData, so that the serials in data come from the items in equip and not from the
    // reply; Strengthen then works from the finished data.
    for (int i = 0; i < std::ssize(unit->equip); ++i) unit->data.Equip[i] = unit->equip[i]->m_Data.Serial;
    Strengthen(*unit);
    return unit;
}

template <class Window> static void Refresh(const Ref<Window>& window, const CpUI_GrowthResult& result) {
    if (!result.IsShow()) window->UpdateUI();
}

void Growth::UpdateUI() {
    UnitUpgrade::UpdateUI();
    if (auto& window = CpUI_UnitEvolution::m_This) Refresh(window, *window->m_Result);
    if (auto& window = CpUI_UnitEnchant::m_This) Refresh(window, *window->m_Result);
    if (auto& window = CpUI_UnitSuccession::m_This) Refresh(window, *window->m_Pair->m_Result);
    if (auto& window = CpUI_UnitTranscendence::m_This) Refresh(window, *window->m_Pair->m_Result);
}

std::string Growth::PriceText(int nGold) {
    // Exactly enough is enough: with 1000 gold a price of 1000 isn't red, 1001 is.
    return (User::data.nMoney < nGold ? "[ff0000]" : "[feb41f]") + ToText(nGold, "n0");
}

bool Growth::Wears(const CUnitInfo& unit) {
    return std::ranges::any_of(unit.equip, [](const Own<CItem>& item) { return item->IsValid(); });
}

std::string Growth::WarningOfCards(const CUnitInfo& leaver) {
    PreciousThings cards;
    for (const Own<CItem>& item : leaver.equip) cards.ConsiderCards(*item);
    return cards.Warning();
}

void Growth::PutAbove(const Ref<Component>& window) {
    if (window) Utility::SetLayer(&window->Owner(), eLayer::GUI_MID, true);
}
void Growth::OpenPicker(CpUI_InvenUnitPopUp::eUIState state) {
    TooltipItem::Close(eTTSide::Right);
    CpUI_InvenUnitPopUp::Show(true, state);
    // After Show, because there may be no picker before it; PutAbove passes over a null window.
    PutAbove(CpUI_InvenUnitPopUp::m_This);
}
void Growth::ClosePicker() { CpUI_InvenUnitPopUp::Show(false, CpUI_InvenUnitPopUp::eUIState::Default); }

REGISTER(CpUI_GrowthTabs)

namespace {

using eTopic = CpUI_HelpMsgBox::eHelpMsgState;

struct Way {
    std::string_view strHero, strPet; // pets don't grow in ways without a name
    eTopic help;
};
// Shares its order with m_aTab, so a tab's index finds its name and help topic.
constexpr Way ways[] = {
    // by eGrowthTab
    {"STR_MSG_UNITUPGRADE_04", "STR_MSG_UNITUPGRADE_04", eTopic::UnitUpgrade},
    {"STR_MSG_UNITUPGRADE_05", "STR_PET01", eTopic::UnitEvolution},
    {"HT_ITEM_4_29", "", eTopic::UnitEnchant},
    {"STR_TRANSCENDENCE_01", "STR_PET11", eTopic::UnitTranscendence},
    {"STR_AROUSAL01", "", eTopic::UnitEvolution},
    {"STR_CHANGE_HERO01", "", eTopic::UnitEvolution},
    {"STR_SUCCESSION_01", "STR_PET34", eTopic::UnitSuccession},
};

}

void CpUI_GrowthTabs::OnUpdate() {
    if (m_goHeroes) m_goHeroes->SetActive(!TooltipUnit::IsShow());
}

void CpUI_GrowthTabs::UpdateUI(eGrowthTab open, eUnitDataType eUnit) {
    ShowTabs(m_aTab, static_cast<int>(open));
    m_helpBtn->Value[0] = static_cast<int>(ways[static_cast<int>(open)].help);
    // The first tab has a name for both kinds and keeps its place, so calling this again moves
    // nothing. Hidden tabs take up no width: pets get tabs 0, 1, 3 and 6, at 0, 180, 360 and 540
    // from the first with the default m_fTabWidth.
    float fRight = m_aTab[0]->Owner().Position().x;
    for (int i = 0; i < std::ssize(m_aTab); ++i) {
        std::string_view strName = eUnit == eUnitDataType::Pet ? ways[i].strPet : ways[i].strHero;
        Object& tab = m_aTab[i]->Owner();
        tab.SetActive(!strName.empty());
        if (strName.empty()) continue;
        tab.GetBelow<Label>()->SetText(KW::Get(strName));
        tab.SetX(fRight);
        fRight += m_fTabWidth;
    }
}
