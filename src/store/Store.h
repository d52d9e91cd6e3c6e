#pragma once

// The store.

namespace Store {

void Show(bool bShow, int nState);
void ProcSkipStoreResult();

}
