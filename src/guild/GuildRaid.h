#pragma once

#include "net/protocol/Guild.h"

// The boss that a guild fights together, another one each day. It can't fall: the damage that all members do
// ranks the guild, and the next day there is a reward for everybody.

namespace Guild {

// On a tab of its window: members, or guilds.
void GuildRaidOpen(bool bShow, int nValue);

// The day by the server's calendar, as of the last entry.
enum class eUIGuildDay { Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday, CNT };
inline eUIGuildDay m_eToday = eUIGuildDay::CNT;
inline int m_nGuildRaidTopScore = 0; // the player's own best damage when he last entered

inline List<GUILD_RANK_DATA> m_aGuildRaidRankData; // the best guilds
inline GUILD_RANK_DATA m_MyGuildRaidRankData;      // nRanking 0: no place yet

// The server's replies
void RecvGuild_RaidEnterRes(const GUILD_RAID_ENTER_RES_S_TO_C& recv);
void RecvGuild_InitRemainRaidCntRes(const GUILD_INIT_REMAIN_RAID_CNT_RES_S_TO_C& recv);
void RecvGuildRaidPointUpdate(const GUILD_RAID_POINT_UPDATE_RES_S_TO_C& recv);
void RecvGuildRaidRankData(const GUILD_RAID_RANK_RES_S_TO_C& recv);
void RecvGuildRaidReward(const GUILD_RAID_REWARD_RES_S_TO_C& recv);

}
