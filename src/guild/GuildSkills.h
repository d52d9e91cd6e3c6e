#pragma once

#include "data/tables/SkillTbl.h"
#include "net/protocol/Guild.h"

// What the guild has learnt, which strengthens all members in battle.

namespace Guild {

// All that a guild can learn; GUILD_DATA::aSkill has its levels in the same order.
List<Row<CSkillData>> GuildSkills();
// What the next level costs, in guild points.
int SkillUpCost(const CSkillData& skill, int nLevel);

void GuildSkillOpen(bool bShow);

// The master raises the skill that a row of the window shows, or takes all of them back.
void SendGuild_SkillUp(int nRow);
void SendGuild_SkillReset();

// The server's replies
void RecvGuildSkillReset(const GUILD_SKILL_RESET_RES_S_TO_C& recv);
void RecvGuildSkillUp(const GUILD_SKILL_UP_RES_S_TO_C& recv);

}
