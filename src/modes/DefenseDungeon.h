#pragma once

// The defense dungeon.

namespace DefenseDungeon {

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
