#pragma once

// The panel of the soul scrolls.

namespace TooltipSoulScroll {

// Opens the places that the player's level has reached.
void SoulScrollUnlockRefresh();

enum class eState { Default, Inventory, SoulScrollProfile, CNT };
void Show(bool bShow, eState state);
bool IsShow();

}
