#pragma once

#include "platform/scene/Object.h"

// Asks how many of something are to be sold.

namespace SellBox {

inline Ref<Object> m_goSellBox;

}
