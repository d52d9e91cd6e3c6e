#pragma once

// Who did how much in a battle. The first five battles since Init are kept, such as the sets of an arena
// match.

namespace Statistics {

void Init();

void MakeStatistics(int nIdx);
// When a battle is over.
void MakeNextStatistics();

void Show(bool bShow, int nIdx);
bool IsShow();

}
