#pragma once

#include "data/tables/VipTbl.h"
#include "heroes/CpUI_UnitIcon.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The window of the VIP grades: above the player's own, below one at a time with what it brings and its gift.

// One of the things that a grade gives: a hero or an item, and how many.
class CpUI_VipReward : public Component {
public:
    Ref<CpUI_UnitIcon> m_Unit;
    Ref<CpUI_ItemSlot> m_Item;
    Ref<Label> m_ulCnt;
    FIELDS(m_Unit, m_Item, m_ulCnt)
};

class CpUI_VipInfo : public Window<CpUI_VipInfo> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_VipInfo"};
    // Begins with the player's own grade.
    static void Show(bool bShow);

    void UpdateUI();

    int m_nCurGrade = 0; // the one below, by VipTbl

    Ref<CpUI_UnitIcon> m_LeaderUnit;
    Ref<Label> m_ulGrade, m_ulNext2;
    Ref<Object> m_goNext; // the way to the next one
    Ref<Sprite> m_ulGauge;
    Ref<Label> m_ulTitle, m_ulDesc, m_ulRewardTitle;
    Array<Ref<CpUI_VipReward>, 3> m_aReward;
    Ref<Object> m_goReward; // says that it has been taken
    Ref<Sprite> m_usBtn;
    FIELDS(m_LeaderUnit, m_ulGrade, m_ulNext2, m_goNext, m_ulGauge, m_ulTitle, m_ulDesc, m_ulRewardTitle,
           m_aReward, m_goReward, m_usBtn)

private:
    void ShowOwn();
    void ShowReward(const CVipData& grade);
};
