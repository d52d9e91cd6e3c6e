#pragma once

#include "net/protocol/SoulStone.h"

// Three soul stones become another one.

namespace SoulStoneMix {

void RecvSoulStoneMix(const SOUL_STONE_MIX_RES_S_TO_C& recv);

}
