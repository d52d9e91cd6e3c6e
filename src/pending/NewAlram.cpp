/*
 * Logs a new last time for the battle arena without storing it.
 */
#include "lobby/NewAlram.h"

#include "pending/NotBuiltYet.h"

PENDING void NewAlram::Update_BattleArenaLastTime(std::int64_t) { NotBuiltYet(); }
