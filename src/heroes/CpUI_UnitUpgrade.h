#pragma once

#include "heroes/CpUI_GrowthResult.h"
#include "heroes/CpUI_TooltipUnitEvolution.h"
#include "heroes/CpUI_UnitSlot.h"
#include "heroes/Growth.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The window in which heroes and pets are fed: on the left who is fed and what would become of him, on the
// right what he gets and what there is besides. It plays what has become of him.

// His numbers before and after.
class CpUI_UnitUpgrade_Result : public Component {
public:
    void ShowBefore(const CUnitInfo& before);
    void ShowAfter(const CUnitInfo& after);

    Array<Ref<Label>, 7> m_aPrev, m_aNext; // level, power, and then as in the source file
    FIELDS(m_aPrev, m_aNext)

private:
    static void Fill(const Array<Ref<Label>, 7>& labels, const CUnitInfo& info);
};

class CpUI_UnitUpgrade : public Window<CpUI_UnitUpgrade> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_UnitUpgrade"};

    // Without a target, with one, and with heroes that were chosen elsewhere
    enum class eState { Default, BaseUnit, MaterialUnit, UpgradeResult, CNT };
    static void Show(bool bShow, bool bDestroyImmediately);

    void UpdateUI();
    void UpdateUI_CpUIList(); // after there is more or less to choose from
    // The hero or item in a row; null when there is none.
    template <class Entries>
    static const typename Entries::value_type* EntryAt(int nRow, const Entries& entries) {
        return m_This ? EntryOf(m_This->CurList(), nRow, entries) : nullptr;
    }

    void Celebrate(const CUnitInfo& before, const Shared<CUnitInfo>& target);
    static bool IsResult();
    static void ShowResult(bool bShow);

    void OnCreated() override;
    void OnUpdate() override;

    Ref<CpUI_GrowthTabs> m_Tabs;
    Ref<CpUI_TooltipUnitEvolution> m_Unit;
    Ref<Label> m_ulDefault, m_ulHero; // instead of him
    Ref<Object> m_Material_Root;
    Ref<Label> m_Cost;
    Ref<CpUIList> m_CpUIList_Unit, m_CpUIList_Item;
    Array<Ref<Sprite>, 2> m_aSortBg; // for items: by date, by grade
    Ref<Object> m_MsgBlock;
    Ref<CpUI_GrowthResult> m_Result;
    Ref<CpUI_UnitUpgrade_Result> m_UIResult;
    FIELDS(m_Tabs, m_Unit, m_ulDefault, m_ulHero, m_Material_Root, m_Cost, m_CpUIList_Unit, m_CpUIList_Item,
           m_aSortBg, m_MsgBlock, m_Result, m_UIResult)

private:
    void Redraw();
    const Ref<CpUIList>& CurList() const;
    void UpdateUI_Slot_Unit(int nListIdx, int nDataIdx);
    void UpdateUI_Slot_Item(int nListIdx, int nDataIdx);
    void UpdateUI_MaterialUnitInfo();
    void UpdateUI_UnitUpgradeInfo();
    void ShowLevel(const CUnitInfo& unit, int nLevel, float fShare);

    Task Play(CUnitInfo before, Shared<CUnitInfo> target);
    Task FillGauge(CUnitInfo before, Shared<CUnitInfo> target);

    Array<Ref<CpUI_UnitSlot>, 30> m_aUnit;
    Array<Ref<CpUI_ItemSlot>, 56> m_aItem;
    Array<Ref<CpUI_UnitIcon>, 8> m_UnitIcon;
    Array<Ref<CpUI_ItemSlot>, 8> m_ItemIcon;
    Task m_Celebration;
};
