#pragma once

#include "player/model/CItem.h"

// The two sockets of an item that take cards, and how a locked one is opened.

namespace CardEquip {

void Init();

inline Shared<CItem> Item; // whose sockets they are

void ClickCardSlot(int nIdx);
// Asks, and opens the socket when the player has agreed.
void ProcUnlockCardSlot(int nIdx);

}
