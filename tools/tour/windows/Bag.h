#pragma once

#include "inventory/InvenItem.h"

// The player's way into his bag, for whatever he meets there.

namespace Bag {

void Open(InvenItem::eUISubState page = InvenItem::eUISubState::Item);
// What lies in a place of the open tab, or the first thing with this code.
void Tap(int nPlace);
void Tap(std::string_view strCode);

}
