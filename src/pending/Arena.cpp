#include "arena/BattleArena.h"
#include "arena/CpUI_BattleArena_Rank.h"
#include "arena/CpUI_BattleArena_Record.h"
#include "arena/KingdomWar.h"
#include "arena/CpUI_BattleArena_Preview.h"
#include "arena/CpUI_BattleArena_UserInfo.h"
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

