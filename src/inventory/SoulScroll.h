#pragma once

// The screen of the player's soul scrolls.

namespace SoulScroll {

void Show(bool bShow);

}
