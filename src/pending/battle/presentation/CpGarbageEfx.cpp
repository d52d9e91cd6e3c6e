/*
 * Calls NotBuiltYet() for adding and for destroying all; destroying one type does nothing.
 */
#include "battle/CpGarbageEfx.h"
#include "pending/NotBuiltYet.h"

PENDING void CpGarbageEfx::Add(const Ref<Object>&, eType) { NotBuiltYet(); }
PENDING void CpGarbageEfx::Destroy(eType) {}
PENDING void CpGarbageEfx::AllDestroy() { NotBuiltYet(); }
