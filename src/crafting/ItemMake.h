#pragma once

// Items are made from others.

namespace ItemMake {

void Init();

void Show(bool bShow, int nSubState, bool bDestroyImmediately);

}
