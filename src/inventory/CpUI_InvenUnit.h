#pragma once

#include "player/sort/InvenSort.h"
#include "ui/Window.h"

// The window with the player's heroes.

class CpUI_InvenUnit : public Window<CpUI_InvenUnit> {
public:
    enum class eState {
        Default,
        Select_Up_Unit,
        Select_Up_Material,
        Select_PartyMember,
        Sell,
        Select_Equip_Unit,
        Select_Evolution_Unit,
        Select_Evolution_Material_Unit,
        CNT
    };
    static inline eState UIState = eState::Default;

    void UpdateUI();
    // Orders the open window; nothing happens while it is closed.
    static void Update_Sort(eSortUnit sort);
};
