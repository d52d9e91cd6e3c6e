#pragma once

#include "player/sort/InvenSort.h"

// How the player chooses the order of his possessions: the wheel with all orders of a kind, the buttons that
// windows have for some of them, and the one that turns the list around. The window with the list follows.

namespace InvenSort {

void Show(bool bShow, eInven kind);

// What an order is called
std::string_view GetString(eSortUnit sort);
std::string_view GetString(eSortItem sort);
std::string_view GetString(eSortCard sort);

// A button for one order of m_CurInven, which the device remembers. Pressed again, it turns the list around.
void ClickSortBtn(int nKey);
void ToggleSortHighLow(eInven kind);

}
