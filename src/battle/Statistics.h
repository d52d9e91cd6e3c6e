#pragma once

// Who did how much in a battle.

namespace Statistics {

void Show(bool bShow, int nIdx);
bool IsShow();

}
