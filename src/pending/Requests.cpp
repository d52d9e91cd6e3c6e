#include "net/protocol/BattleResult.h"
#include "net/protocol/Bonus.h"
#include "net/protocol/Chat.h"
#include "net/protocol/Explore.h"
#include "net/protocol/Guild.h"
#include "net/protocol/Login.h"
#include "net/protocol/Raid.h"
#include "net/protocol/User.h"

// What requests take from the player's state when they are made. That state doesn't exist yet, so they name
// nobody; beside each constructor stands what it will read.

ClientRequest::ClientRequest() {} // User: GameID, data.nSessionKey
PlayerRequest::PlayerRequest() {} // User: data.byDID

// Main: m_byOsType, m_byMarket
constexpr std::uint8_t Android = 11;

LOGIN_REQ_C_TO_S::LOGIN_REQ_C_TO_S() {}                             // LogIn, User, Build: all but nChannel
REGIST_REQ_C_TO_S::REGIST_REQ_C_TO_S() : byOsType(Android) {}       // User: SessionToken
SELECT_KINGDOM_REQ_C_TO_S::SELECT_KINGDOM_REQ_C_TO_S() {}           // User: GameID; LogIn: Password
RECONNECT_REQ_C_TO_S::RECONNECT_REQ_C_TO_S() {}                     // User: data.nID_Umbrick
USERINFO_REQ_C_TO_S::USERINFO_REQ_C_TO_S() : byOsType(Android) {}   // User: data.nID_Umbrick, m_byLogin
USER_ACCOUNT_CHANGE_REQ_C_TO_S::USER_ACCOUNT_CHANGE_REQ_C_TO_S() {} // User: SessionToken
AREA_GIFT_REQ_C_TO_S::AREA_GIFT_REQ_C_TO_S() {}                     // User: CurArea, its nIdx, or 0
START_EXPLORE_REQ_C_TO_S::START_EXPLORE_REQ_C_TO_S() {}             // User: byFast
BATTLE_SPEED_INFO_C_TO_S::BATTLE_SPEED_INFO_C_TO_S() {}             // User: byFast
LABYRINTH_DUNGEON_DATA_C_TO_S::LABYRINTH_DUNGEON_DATA_C_TO_S() {}   // User: data.labyrinth_clear_data
DEFEATGUIDE_REQ_C_TO_S::DEFEATGUIDE_REQ_C_TO_S() {} // User: data.byFirstDefeat; CpUI_Reward: m_eDefeat[0]
INDUN_ENTER_WAIT_REQ_C_TO_S::INDUN_ENTER_WAIT_REQ_C_TO_S() : byOsType(Android) {}
CHAT_CONNECT_REQ_C_TO_S::CHAT_CONNECT_REQ_C_TO_S() {}     // User: data.byKingdom
CHANGE_CHANNEL_REQ_C_TO_S::CHANGE_CHANNEL_REQ_C_TO_S() {} // User: data.byKingdom, wChatChannel
MSG_REQ_C_TO_S::MSG_REQ_C_TO_S() {}             // User: wChatChannel, GameID; BattleArena: GetArenaClass
MSG_GUILD_REQ_C_TO_S::MSG_GUILD_REQ_C_TO_S() {} // User: GameID; BattleArena: GetArenaClass
CHAT_GUILD_CONNECT_REQ_C_TO_S::CHAT_GUILD_CONNECT_REQ_C_TO_S() {}       // User: m_GuildInfo.m_nGuildChannel
CHAT_GUILD_DISCONNECT_REQ_C_TO_S::CHAT_GUILD_DISCONNECT_REQ_C_TO_S() {} // User: m_GuildInfo.m_nGuildChannel
GUILD_CREATE_REQ_C_TO_S::GUILD_CREATE_REQ_C_TO_S() {}                 // User: m_GuildInfo.m_nLeaderUnitSerial
GUILD_JOIN_REQ_C_TO_S::GUILD_JOIN_REQ_C_TO_S() {}                     // User: m_GuildInfo.m_nLeaderUnitSerial
GUILD_RECOMMEND_REQ_C_TO_S::GUILD_RECOMMEND_REQ_C_TO_S() {}           // User: m_GuildInfo.m_szAskGuildName
GUILD_LOG_WAR_RESULT_REQ_C_TO_S::GUILD_LOG_WAR_RESULT_REQ_C_TO_S() {} // Guild: m_Guild.szName, szWarName
