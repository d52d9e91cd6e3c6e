#pragma once

// The map of the world.

namespace WorldMap {

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
