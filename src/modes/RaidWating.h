#pragma once

// Where the members of a real-time raid wait for each other.

namespace RaidWating {

void Show(bool bShow, int nState, bool bDestroyImmediately);

}
