#pragma once

#include "heroes/CpUI_GrowthResult.h"
#include "heroes/CpUI_TooltipUnitEvolution.h"
#include "heroes/Growth.h"
#include "heroes/UnitEvolution.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The window in which heroes and pets reach the next grade, awaken and take up new callings: on the left who
// it is about, on the right what would become of him, and between them what it takes.

class CpUI_UnitEvolution : public Window<CpUI_UnitEvolution> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "UnitEvolution"};

    // The tab, and how far the player has come on it
    enum class eState {
        Evolution_BaseUnit,
        Evolution_Material,
        Evolution_Result,
        Evolution_Default,
        Awaken_BaseUnit,
        Awaken_Material,
        Awaken_Result,
        Awaken_Default,
        Change_BaseUnit,
        Change_Material,
        Change_Result,
        Change_Default,
        CNT
    };
    static inline eState UIState = eState::Evolution_BaseUnit;
    static eGrowthTab Tab();

    static void Show(bool bShow, eState state, bool bDestroyImmediately);
    void UpdateUI();
    void Celebrate(UnitEvolution::eKind kind);

    Ref<CpUI_GrowthTabs> m_Tabs;
    Ref<CpUI_TooltipUnitEvolution> m_SelectUnit, m_ResultUnit;
    Ref<Label> m_ulSelectHero, m_ulResultHero, m_ulUpGradeCost, m_ulUpGradeButton;
    // Who helps and what is used up, in the places that the kind has for them
    Ref<Object> m_goMaterialSlot_0, m_goMaterialSlot_1;
    Ref<CpUI_UnitIcon> m_UIMaterialUnit;
    Ref<CpUI_ItemSlot> m_UIMaterialItem;
    Ref<Object> m_goArrowEnable, m_goArrowDisable;
    Ref<Label> m_Cost;
    Ref<CpUI_GrowthResult> m_Result;
    FIELDS(m_Tabs, m_SelectUnit, m_ResultUnit, m_ulSelectHero, m_ulResultHero, m_ulUpGradeCost,
           m_ulUpGradeButton, m_goMaterialSlot_0, m_goMaterialSlot_1, m_UIMaterialUnit, m_UIMaterialItem,
           m_goArrowEnable, m_goArrowDisable, m_Cost, m_Result)

private:
    void UpdateUI_KW(UnitEvolution::eKind kind);
    void UpdateUI_Material(const UnitEvolution::Plan& plan);
};
