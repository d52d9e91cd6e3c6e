#pragma once

// A player as others see them.

namespace UserProfile {

void Init();

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
