#pragma once

// Who did how much in a battle.

namespace Statistics {

void Init();

void MakeStatistics(int nIdx);
void Show(bool bShow, int nIdx);
bool IsShow();

}
