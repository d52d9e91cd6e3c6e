#pragma once

#include "net/protocol/Guild.h"

// The war between guilds: who is matched with whom, the rooms in which members fight, what it gives.

namespace Guild {

// Asks for both guilds' rooms: after each battle.
void SendGuild_WarBattleRoomData();

void GuildWarOpen(bool bShow, int nValue);
void GuildWarInfoOpen(bool bShow);

// The server's replies
void RecvGuildWarMatching(const GUILD_WAR_MATCHING_RES_S_TO_C& recv);
void RecvGuildWarMyGuild(const GUILD_INFO_RES_S_TO_C& recv);
void RecvGuildWarGuild(const GUILD_INFO_RES_S_TO_C& recv);
void RecvGuildWarBattleRoom(const GUILD_WAR_BATTLEROOM_RES_S_TO_C& recv);
void RecvGuildWarLog(const GUILD_LOG_WAR_RESULT_RES_S_TO_C& recv);
void RecvGuildWarMemberLog(const GUILD_LOG_WAR_RESULT_RES_S_TO_C& recv);
void RecvGuildWarMatchParty(const GUILD_WAR_MATCH_PARTY_RES_S_TO_C& recv);
void RecvGuildWarMatchPartyItem(const GUILD_WAR_MATCH_ITEM_RES_S_TO_C& recv);
void RecvGuildWarEnemyCheckData(const GUILD_WAR_ENEMY_CHECK_RES_S_TO_C& recv);
void RecvGuildWarReward(const GUILD_WAR_REWARD_RES_S_TO_C& recv);
void RecvGuildRankData(const GUILD_RANK_RES_S_TO_C& recv);

}
