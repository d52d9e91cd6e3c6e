#pragma once

// Items are strengthened.

namespace ItemUpgrade {

void Show(bool bShow, int nSelectSlot);
bool IsShow();

}
