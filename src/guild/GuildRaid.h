#pragma once

#include "net/protocol/Guild.h"

// The boss that a guild fights together: entries, points, ranking and reward.

namespace Guild {

void GuildRaidOpen(bool bShow, int nValue);

// The day by the server's calendar, as of the last entry: the boss is another one each day.
enum class eUIGuildDay { Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday, CNT };
inline eUIGuildDay m_eToday = eUIGuildDay::CNT;
inline int m_nGuildRaidTopScore = 0; // the player's own best damage when he last entered

// The server's replies
void RecvGuild_RaidEnterRes(const GUILD_RAID_ENTER_RES_S_TO_C& recv);
void RecvGuild_InitRemainRaidCntRes(const GUILD_INIT_REMAIN_RAID_CNT_RES_S_TO_C& recv);
void RecvGuildRaidPointUpdate(const GUILD_RAID_POINT_UPDATE_RES_S_TO_C& recv);
void RecvGuildRaidRankData(const GUILD_RAID_RANK_RES_S_TO_C& recv);
void RecvGuildRaidReward(const GUILD_RAID_REWARD_RES_S_TO_C& recv);

}
