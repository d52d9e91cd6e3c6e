#pragma once

#include "data/tables/ItemTbl.h"
#include "net/protocol/Data.h"
#include "platform/base/Shared.h"

// A card that the player owns. It lies in the bag or sits in a socket of an item, where two of its four
// options count.

class CCard {
public:
    CARD_DATA m_Data;
    Array<CONT_EFFECT, 4> m_aOption;
    Row<CItemData> m_Tbl; // none in an empty place

    void Init() { *this = {}; }
    bool IsValid() const { return static_cast<bool>(m_Tbl); }
    // These two do nothing for none.
    bool Copy(const Shared<CCard>& card);
    bool Swarp(const Shared<CCard>& card);

    // Turns the options of the record into effects.
    void UpdateCard();

    // What it costs to take a card of this grade out of an item.
    static int CalcUnEquipCardCost(int nGrade);
};
