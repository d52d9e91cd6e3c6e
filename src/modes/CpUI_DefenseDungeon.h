#pragma once

#include "heroes/CpUI_UnitIcon.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "ui/slots/CpUI_ItemSlot.h"

// The stages of the defense dungeon, and what is known of the chosen one. See DefenseDungeon.

class CpUI_DefenseDungeon_Slot : public Component {
public:
    Ref<Label> m_Title;
    Ref<Object> m_utSelectBox;
    FIELDS(m_Title, m_utSelectBox)
};

class CpUI_DefenseDungeon : public Window<CpUI_DefenseDungeon> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_DefenseDungeon", .vPos{0, 0, -40}, .bFadeIn = false};
    static void Show(bool bShow);

    void UpdateUI_Info(); // another stage has been chosen

    Ref<CpUIList> m_CpUIList;
    Array<Ref<CpUI_DefenseDungeon_Slot>, 12> m_aItem;
    Ref<Label> m_ulTitle, m_ulPower, m_ulDesc;
    Array<Ref<CpUI_UnitIcon>, 5> m_CpUI_UnitIcon;
    Array<Ref<CpUI_ItemSlot>, 5> m_CpUI_ItemSlot;
    Ref<Object> m_utClear, m_goLock;
    Ref<Sprite> m_usBtn;
    FIELDS(m_CpUIList, m_aItem, m_ulTitle, m_ulPower, m_ulDesc, m_CpUI_UnitIcon, m_CpUI_ItemSlot, m_utClear,
           m_goLock, m_usBtn)

private:
    void UpdateUI_Slot(int nListIdx, int nDataIdx);
};
