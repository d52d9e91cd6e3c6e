/*
 * Fixed answers stand in for the arena class lookups, which ignore their arguments and report
 * nothing.
 */
#include "arena/BattleArena.h"

#include "pending/NotBuiltYet.h"

PENDING eBA_Class BattleArena::GetArenaClass(int) { return eBA_Class::CNT; }
// The view points at a string literal, so it stays valid after the return.
PENDING std::string_view BattleArena::GetArenaClassString(eBA_Class) { return "-"; }
