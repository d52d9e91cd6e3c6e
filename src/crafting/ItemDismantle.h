#pragma once

#include "net/protocol/Item.h"
#include "platform/scene/Object.h"

// Turns a piece of equipment into what can be extracted from it.

namespace ItemDismantle {

// The button of the item's panel: asks, then sends.
void ProcItemDismantle(const Ref<Component>& component);
void RecvItemDismantle(const ITEM_DISMANTLE_RES_S_TO_C& recv);

}
