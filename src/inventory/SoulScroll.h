#pragma once

// The player's soul scrolls.

namespace SoulScroll {

void Show(bool bShow);

}
