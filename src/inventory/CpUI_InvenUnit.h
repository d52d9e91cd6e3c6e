#pragma once

#include "heroes/CpUI_UnitSlot.h"
#include "player/sort/InvenSort.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// The window of InvenUnit.

class CpUI_InvenUnit : public Window<CpUI_InvenUnit> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "Inven_Unit"};

    enum class eState {
        Default,
        Select_Up_Unit,
        Select_Up_Material,
        Select_PartyMember, // two rows more, for nobody and for a friend
        Sell,
        Select_Equip_Unit,
        Select_Evolution_Unit,
        Select_Evolution_Material_Unit,
        CNT
    };
    static inline eState UIState = eState::Default;

    static void Show(bool bShow, eState state, bool bDestroyImmediately);
    void UpdateUI();
    // Orders the open window; nothing happens while it is closed.
    static void Update_Sort(eSortUnit sort);
    // After a touch: the marks and what the chosen ones cost or bring.
    void UpdateUI_Select();

    void OnCreated() override;

    Ref<CpUIList> m_CpUIList;
    Ref<Label> m_SortText;
    Ref<Sprite> m_SortHighLowImg;
    Ref<Label> m_SlotCnt;
    Ref<Object> m_Menu_Default, m_Menu_Sell, m_Ok, m_Cost;
    Ref<Label> m_GoldText, m_CostText; // how many are chosen, and their price
    Ref<Object> m_btnReturn, m_btnToParty;
    FIELDS(m_CpUIList, m_SortText, m_SortHighLowImg, m_SlotCnt, m_Menu_Default, m_Menu_Sell, m_Ok, m_Cost,
           m_GoldText, m_CostText, m_btnReturn, m_btnToParty)

private:
    void UpdateUI_Slot(int nListIdx, int nDataIdx);

    Array<Ref<CpUI_UnitSlot>, 48> m_aSlot;
};
