#pragma once

// The player's missions.

namespace Mission {

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
