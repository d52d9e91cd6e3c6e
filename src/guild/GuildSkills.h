#pragma once

#include "net/protocol/Guild.h"

// What the guild has learnt, which strengthens all members.

namespace Guild {

void GuildSkillOpen(bool bShow);

// The server's replies
void RecvGuildSkillReset(const GUILD_SKILL_RESET_RES_S_TO_C& recv);
void RecvGuildSkillUp(const GUILD_SKILL_UP_RES_S_TO_C& recv);

}
