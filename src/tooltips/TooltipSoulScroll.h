#pragma once

// The panel of the soul scrolls.

namespace TooltipSoulScroll {

// Opens the places that the player's level has reached.
void SoulScrollUnlockRefresh();

}
