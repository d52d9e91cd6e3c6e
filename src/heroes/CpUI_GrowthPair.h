#pragma once

#include "heroes/CpUI_GrowthResult.h"
#include "heroes/CpUI_TooltipUnitEvolution.h"
#include "heroes/Growth.h"
#include "ui/Window.h"

// One hero grows and another one goes for it: succession and transcendence show both, what becomes of them,
// and what it costs.

class CpUI_GrowthPair : public Component {
public:
    struct View {
        eGrowthTab tab;
        eUnitDataType eUnit;
        Shared<CUnitInfo> base, material, result; // none where there is nobody
        int nGold = 0;
    };
    void UpdateUI(const View& view);
    // Until the player touches the screen.
    void Celebrate(Row<CUnitData> unitTbl, eCmd back);

    Ref<CpUI_GrowthTabs> m_Tabs;
    Ref<CpUI_TooltipUnitEvolution> m_SelectUnit, m_MaterialUnit, m_ResultUnit;
    Ref<Label> m_ulSelectHero, m_ulMaterialHero; // on the places where nobody stands yet
    Ref<Label> m_ulResultHero, m_ulCost, m_ulButton;
    Ref<Object> m_goArrowEnable, m_goArrowDisable;
    Ref<Label> m_Cost;
    Ref<CpUI_GrowthResult> m_Result;
    FIELDS(m_Tabs, m_SelectUnit, m_MaterialUnit, m_ResultUnit, m_ulSelectHero, m_ulMaterialHero,
           m_ulResultHero, m_ulCost, m_ulButton, m_goArrowEnable, m_goArrowDisable, m_Cost, m_Result)

private:
    void UpdateUI_KW(const View& view);
};

class CpUI_UnitTranscendence : public Window<CpUI_UnitTranscendence> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "UnitTranscendence"};
    static void Show(bool bShow);
    void UpdateUI();
    void Celebrate(const CUnitInfo& unit);

    Ref<CpUI_GrowthPair> m_Pair;
    FIELDS(m_Pair)
};

class CpUI_UnitSuccession : public Window<CpUI_UnitSuccession> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_UnitSuccession"};
    static void Show(bool bShow);
    void UpdateUI();
    void Celebrate(const CUnitInfo& before, const CUnitInfo& after);

    // What a pet can do, before and after it has learned from another one
    struct SkillRow {
        Ref<Object> m_goParent;
        Array<Ref<Picture>, 4> m_utSkillIcon;
        Array<Ref<Label>, 4> m_ulSkillName;
        FIELDS(m_goParent, m_utSkillIcon, m_ulSkillName)

        void Show(const CUnitInfo& pet) const;
    } m_TargetPetSkill, m_ResultPetSkill;

    Ref<CpUI_GrowthPair> m_Pair;
    FIELDS(m_TargetPetSkill, m_ResultPetSkill, m_Pair)
};
