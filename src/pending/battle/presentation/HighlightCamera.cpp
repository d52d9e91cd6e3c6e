/*
 * Ignores highlight moves and answers the default highlight style for any unit.
 */
#include "battle/presentation/CpCameraCtrl.h"
#include "pending/NotBuiltYet.h"

PENDING void CpCameraCtrl::ProcHighlightMove(eHighlight) {}
PENDING eUnitHighlightStyle CpCameraCtrl::GetHighlightUnitStyle(const Ref<CUnit>&) { return {}; }
