/*
 * Reports a refresh of the soul scroll's unlocks and changes nothing; Tooltips.cpp holds the same
 * function with the same body.
 */
#include "tooltips/TooltipSoulScroll.h"

#include "pending/NotBuiltYet.h"

PENDING void TooltipSoulScroll::SoulScrollUnlockRefresh() { NotBuiltYet(); }
