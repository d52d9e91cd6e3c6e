#pragma once

#include "net/protocol/Card.h"

// Three cards become another one.

namespace CardMix {

void Show(bool bShow, int nSelectSlot);

void RecvCardMix(const CARD_MIX_RES_S_TO_C& recv);

}
