#include "guild/Guild.h"

Shared<GUILD_MEMBER_DATA> Guild::GetMyGuildInfo() { return {}; }
bool Guild::ViceMasterCheck() { return true; }
