#pragma once

// The heroes and pets that the player owns.

namespace InvenUnit {

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
