#include "guild/Guild.h"

#include "pending/NotBuiltYet.h"

PENDING Shared<GUILD_MEMBER_DATA> Guild::GetMyGuildInfo() { return {}; }
PENDING bool Guild::ViceMasterCheck() { return true; }
