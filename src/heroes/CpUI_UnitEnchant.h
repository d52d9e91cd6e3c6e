#pragma once

#include "heroes/CpUI_GrowthResult.h"
#include "heroes/CpUI_TooltipUnitEvolution.h"
#include "heroes/Growth.h"
#include "heroes/UnitEnchant.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The window in which heroes are enchanted: on the left who it is about, on the right how strong he would be,
// and between them what it takes.

class CpUI_UnitEnchant : public Window<CpUI_UnitEnchant> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "UnitEnchant"};

    enum class eState { BaseUnit, Result = 2 };
    static void Show(bool bShow, eState state);
    void UpdateUI(eState state = eState::BaseUnit);
    void Celebrate();

    Ref<CpUI_GrowthTabs> m_Tabs;
    Ref<CpUI_TooltipUnitEvolution> m_SelectUnit, m_ResultUnit;
    Ref<CpUI_ItemSlot> m_UIMaterialItem, m_UlMasterPiece; // his own pieces, and those for everybody
    Ref<Label> m_ulCount;                                 // how many there are of those that it takes
    Ref<Label> m_Cost;
    Ref<Object> m_goArrowEnable, m_goArrowDisable;
    Ref<CpUI_GrowthResult> m_Result;
    FIELDS(m_Tabs, m_SelectUnit, m_ResultUnit, m_UIMaterialItem, m_UlMasterPiece, m_ulCount, m_Cost,
           m_goArrowEnable, m_goArrowDisable, m_Result)

private:
    void UpdateUI_Material(const UnitEnchant::Need& need);
};
