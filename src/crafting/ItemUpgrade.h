#pragma once

#include "net/protocol/Item.h"

// Items are strengthened.

namespace ItemUpgrade {

void Show(bool bShow, int nSelectSlot);
bool IsShow();

void RecvItemUpgrade(const ITEM_UPGRADE_RES_S_TO_C& recv);

}
