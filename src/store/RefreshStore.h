#pragma once

// The store whose goods change.

namespace RefreshStore {

void Show(bool bShow, int nState);

}
