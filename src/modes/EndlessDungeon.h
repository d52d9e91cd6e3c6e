#pragma once

// The endless dungeon.

namespace EndlessDungeon {

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
