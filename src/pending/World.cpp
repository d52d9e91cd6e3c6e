/*
 * Sends the arena command to NotBuiltYet() whatever number it gets.
 */
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

PENDING void Cmd_AM_OpenBattleArenaUI(int) { NotBuiltYet(); }
