#pragma once

#include "data/tables/ItemOptionTbl.h"
#include "data/tables/SetItemTbl.h"
#include "player/model/CCard.h"

// An item of any kind that the player owns: equipment, a potion, an essence, a soul stone. Lists, heroes and
// windows share the same object, and an empty place holds an empty one.

class CItem {
public:
    ITEM_DATA m_Data; // Serial 0: an empty place
    Array<CONT_EFFECT, 4> m_aOption;
    Array<Own<CCard>, 2> m_aCard; // the sockets
    float m_fUpAddValue = 0;      // what enhancing has added to the main value
    Array<CONT_EFFECT, 3> m_aUpExOption;
    Row<CItemData> m_Tbl;
    Row<SetItemData> m_SetTbl;

    void Init();
    bool IsValid() const { return static_cast<bool>(m_Tbl); }
    // These two do nothing for none.
    void Copy(const Shared<CItem>& item);
    bool Swarp(const Shared<CItem>& item);

    void SetCount(int nCount); // what is left of a stack; below 1 the place is empty
    // Takes over what the server says about the item. A place that another item takes is cleared before.
    void UpdateItem(const ITEM_DATA& data, Row<CItemData> tbl);

    // Puts the card into the socket that has its serial; false when there is none.
    bool TakeCard(const CARD_DATA& card);

    // What it does to who wears it, beside its main value: its options, those of its cards that count in such
    // an item, and those that enhancing has brought. Effects of no kind are among them.
    Array<std::span<const CONT_EFFECT>, 4> Effects() const;
    // What items bring that are worn together: one effect of their set for the second, and for each further.
    static List<CONT_EFFECT> SetEffects(std::span<const Own<CItem>> worn);

    // What an option does; cards have the same ones. Nothing when there is no such kind.
    static CONT_EFFECT ConvertOptionEffToContEff(eOptionEff type, float fValue);
    // The gold that new options cost, by the item's grade, its level and how often they were changed before.
    static int CalcResetOptionCost(int nGrade, int nUpRate, int nResetCount);

private:
    void UpdateUpgrade();
};
