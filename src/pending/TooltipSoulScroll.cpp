#include "tooltips/TooltipSoulScroll.h"

#include "pending/NotBuiltYet.h"

void TooltipSoulScroll::SoulScrollUnlockRefresh() { NotBuiltYet(); }
