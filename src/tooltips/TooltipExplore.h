#pragma once

#include "data/tables/ItemTbl.h"

// Where an item is to be found.

namespace TooltipExplore {

void Show(bool bShow, const CItemData* data);

}
