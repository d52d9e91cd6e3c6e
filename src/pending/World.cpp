#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_WorldMap.h"
#include "world/WorldMap.h"

PENDING void Cmd_AM_OpenBattleArenaUI(int) { NotBuiltYet(); }
PENDING void Cmd_AM_ToStageInfo(int) { NotBuiltYet(); }
PENDING void Cmd_CU_OpenCollection() { NotBuiltYet(); }
PENDING void Cmd_GU_OpenGuild() { NotBuiltYet(); }
PENDING void Cmd_AU_OpenAuction() { NotBuiltYet(); }
