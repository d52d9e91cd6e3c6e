#pragma once

#include "data/tables/RewTbl.h"
#include "guild/Guild.h"
#include "platform/ui/Sprite.h"
#include "player/model/CBAUserInfo.h"

// The war between guilds: for seven hours the members of two guilds fight each other's parties for the three
// flags that everybody guards. The guild's points rank it, and the rank is rewarded when the period ends.

namespace Guild {

enum class eGuildWarState { Normal, Ask, Fight };
inline constexpr int AttacksOfEach = 2; // members, in one war

// Both guilds as of the last look at the battle map: who takes part, and the flags that are left to whom.
inline GUILD_DATA m_WarGuild; // the opponent; the player's own is m_Guild
inline GUILD_BATTLE_ROOM_DATA m_MyBattleRoom, m_WarBattleRoom;
inline Members m_MyWarMemberList, m_WarMemberList;
int FindGuildUserFlag(std::string_view strName);    // of the player's guild; 0 for who isn't in the war
int FindWarGuildUserFlag(std::string_view strName); // of the opponent's
bool IsInWarBattle(std::string_view strName);       // a member of the opponent's whom somebody is fighting
// On the three flags that windows show for a player.
void ShowFlags(std::span<const Ref<Sprite>> aFlag, int nFlag);

// Whom the player wants to attack, as the server sends him in pieces. The preview opens with the first.
inline Shared<CBAUserInfo> m_WarEnemyParty = Shared<CBAUserInfo>::Make();

inline List<GUILD_RANK_DATA> m_aGuildRankData; // the best guilds
inline GUILD_RANK_DATA m_MyGuildRankData;
inline List<Row<CRankRewData>> m_aGuildWarRewData;
inline List<GUILD_LOG_DATA>
    m_aGuildWarLogData; // the guild's wars, or the fights of this one: what was asked last

std::int64_t GetWarTime(); // seconds in which members can still attack, 0 outside of a war

// Asks for the ranking and opens the war's window with it.
void SendGuild_RankData();
// Goes to the battle map while there is a war, and applies for one otherwise.
void SendGuildWarMatching();
// Asks for both guilds and opens the battle map: also after each battle.
void SendGuild_WarBattleRoomData();
void SendGuild_WarLogData();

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
