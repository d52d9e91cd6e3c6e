#pragma once

#include "data/tables/ItemTbl.h"

// Makes an item from one that the player owns, up to four materials and gold: the older way, in a window of
// its own. Whoever opens it says from what:
//
//     ItemMake::m_BaseItemTbl = design;
//     ItemMake::Show(true, ItemMake::eUISubState::BaseItem);

namespace ItemMake {

enum class eUISubState { Default, BaseItem, Result, CNT };
void Show(bool bShow, eUISubState nSubState, bool bDestroyImmediately = false);

inline Row<CItemData> m_BaseItemTbl;

// The make button asks, and "yes" sends. There is one thing to make, with number 0.
void ProcSendItemMake(int nResultItemIdx);
void ProcSendItemMake();
// The server has made something: the window shows what is left.
void ItemMakeComplete();

}
