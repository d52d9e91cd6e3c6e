/*
 * Ignores each highlight, whatever its kind, unit or number.
 */
#include "battle/stage/Highlight.h"
#include "pending/NotBuiltYet.h"

PENDING void Stage::ProcHighlight(eHighlight, const Ref<CUnit>&, eHighlightType, int) {}
