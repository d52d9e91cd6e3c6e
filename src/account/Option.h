#pragma once

// The player's options.

namespace Option {

void Show(bool bShow, bool bDestroyImmediately);
bool IsShow();

}
