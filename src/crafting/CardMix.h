#pragma once

// Three cards become another one.

namespace CardMix {

void Show(bool bShow, int nSelectSlot);

}
