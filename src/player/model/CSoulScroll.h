#pragma once

#include "net/protocol/SoulStone.h"
#include "player/model/CItem.h"

// A soul scroll: five soul stones that make heroes stronger in one type of stage.

class CSoulScroll {
public:
    SOUL_SCROLL_DATA m_Data;
    Array<CONT_EFFECT, 132> m_aContEffect; // by eContEff, as of the last UpdateAbility
    Array<Own<CItem>, 5> m_aEquip;         // by eSoulScrollEquipSlot

    // Adds up what the stones and their sets do.
    void UpdateAbility();
};
