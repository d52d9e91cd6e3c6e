#pragma once

// The bounty hunts.

namespace WantedSys {

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
