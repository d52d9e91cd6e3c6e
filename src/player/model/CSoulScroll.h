#pragma once

#include "data/tables/Effects.h"
#include "net/protocol/SoulStone.h"
#include "platform/base/Shared.h"

// A soul scroll: five soul stones that make heroes stronger in one type of stage.

class CItem;

class CSoulScroll {
public:
    // Written out, as in CUnitInfo.
    CSoulScroll();
    CSoulScroll(const CSoulScroll& other);
    CSoulScroll& operator=(const CSoulScroll& other);

    SOUL_SCROLL_DATA m_Data;
    Array<CONT_EFFECT, 132> m_aContEffect; // by eContEff, as of the last UpdateAbility
    Array<Own<CItem>, 5> m_aEquip;         // by eSoulScrollEquipSlot

    // Adds up what the stones and their sets do.
    void UpdateAbility();
};
