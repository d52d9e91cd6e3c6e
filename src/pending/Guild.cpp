#include "guild/Guild.h"
#include "guild/CpUI_GuildBoard.h"
#include "guild/CpUI_Guild_Manager.h"
#include "guild/CpUI_Guild_War_Log.h"
#include "guild/CpUI_Guild_War_Preview.h"
#include "guild/CpUI_LobbyGuild.h"
#include "guild/GuildBoard.h"
#include "guild/GuildDay.h"
#include "guild/GuildRaid.h"
#include "guild/GuildSkills.h"
#include "guild/GuildStore.h"
#include "guild/GuildWar.h"
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

PENDING void CpUI_Guild_War_Log::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_Guild_War_Preview::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void Cmd_GD_Log_Close() { NotBuiltYet(); }
