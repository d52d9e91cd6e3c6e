#pragma once

#include "player/model/CItem.h"

// The two sockets of an item that take cards, and how a locked one is opened.

namespace CardEquip {

inline Shared<CItem> Item; // whose sockets they are

void ClickCardSlot(int nIdx);

}
