#pragma once

// The map of an area.

namespace AreaMap {

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
