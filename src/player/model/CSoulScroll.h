#pragma once

#include "data/tables/Effects.h"
#include "net/protocol/SoulStone.h"
#include "platform/base/Shared.h"

// A soul scroll: five soul stones that make heroes stronger in one type of stage.

class CItem;

// When the places of the player's four scrolls open, by page and eSoulScrollEquipSlot: at a level, or earlier
// for gems, one after the other.
struct SoulScrollPlace {
    int nLevel, nGem;
};
inline constexpr SoulScrollPlace SoulScrollPlaces[4][5] = {
    {{0, 0}, {25, 125}, {30, 150}, {35, 175}, {40, 200}},
    {{50, 500}, {55, 275}, {60, 300}, {65, 325}, {70, 350}},
    {{70, 700}, {75, 375}, {80, 400}, {85, 425}, {90, 450}},
    {{100, 1000}, {105, 525}, {110, 550}, {115, 575}, {120, 600}},
};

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
