#pragma once

#include "net/protocol/Item.h"

// Turns an item into what can be extracted from it.

namespace ItemDismantle {

void RecvItemDismantle(const ITEM_DISMANTLE_RES_S_TO_C& recv);

}
