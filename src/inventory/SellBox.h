#pragma once

#include "platform/scene/Object.h"
#include "player/model/CItem.h"

// Asks how many of a stack are to be sold.

namespace SellBox {

// Passes the count on, from 1 to the whole stack. Takes the place of a box that is open.
using TakeCount = void (*)(const Shared<CItem>& item, int nCount);
void Open(const Shared<CItem>& item, TakeCount take);
void Close();

inline Ref<Object> m_goSellBox; // the open box; none from the moment it begins to close

}
