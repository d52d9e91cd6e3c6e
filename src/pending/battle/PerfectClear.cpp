/*
 * Keeps no record of a perfect clear: updates are ignored and the answer is false.
 */
#include "battle/PerfectClear.h"
#include "pending/NotBuiltYet.h"

PENDING void PerfectClear::Init() {}
PENDING void PerfectClear::UpdatePerfectClear(const Ref<CUnit>&, eActResultType, bool) {}
PENDING bool PerfectClear::IsPerfectClear() { return false; }
