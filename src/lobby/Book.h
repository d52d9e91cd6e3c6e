#pragma once

// The collection book.

namespace Book {

void Init();

void Show(bool bShow, int nUIState, int nUnitIdx, bool bDestroyImmediately);

}
