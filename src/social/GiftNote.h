#pragma once

// Gifts and notes.

namespace GiftNote {

void Show(bool bShow, int nSubstate, bool bDestroyImmediately);

}
