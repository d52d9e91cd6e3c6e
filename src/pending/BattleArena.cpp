#include "arena/BattleArena.h"

eBA_Class BattleArena::GetArenaClass(int) { return eBA_Class::CNT; }
std::string_view BattleArena::GetArenaClassString(eBA_Class) { return "-"; }
