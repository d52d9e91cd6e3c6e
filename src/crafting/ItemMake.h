#pragma once

#include "data/tables/ItemMakeDataTbl.h"
#include "data/tables/ItemTbl.h"

// An item is made from another one that the player owns, up to four materials and gold. Its window is
// CpUI_ItemMake.

namespace ItemMake {

void Init();
void Show(bool bShow, int nSubState, bool bDestroyImmediately);

}
