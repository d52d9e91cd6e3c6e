#pragma once

// The collection book.

namespace Book {

void Show(bool bShow, int nUIState, int nUnitIdx, bool bDestroyImmediately);

}
