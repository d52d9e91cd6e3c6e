/*
 * Fills requests in their constructors with what the client already knows, so that a sender adds
 * only what is special to the occasion. The values are read from User, LogIn, Guild and others
 * when the request is built, so that state must be up to date by then. A sender may still
 * overwrite a field afterwards, as Chatting does with the guild channel.
 */
#include "account/LogIn.h"
#include "arena/BattleArena.h"
#include "core/Build.h"
#include "guild/Guild.h"
#include "net/protocol/BattleResult.h"
#include "net/protocol/Chat.h"
#include "platform/app/System.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "rewards/CpUI_Reward.h"

// What requests say of the player by themselves.

ClientRequest::ClientRequest() : c{Text<14>(User::GameID), User::data.nSessionKey} {}
// BeginSession puts byDID into User::data, so a request of this kind belongs after a login.
PlayerRequest::PlayerRequest() : byDID(User::data.byDID) {}

// Facebook and Google logins have tokens of their own. Every other type falls back to
// User::SessionToken, which registering and changing the account send as well.
static std::string TokenFor(eLogInType type) {
    if (type == eLogInType::Facebook) return LogIn::m_strFBAccessToken;
    return type == eLogInType::Google ? LogIn::m_strGoogleAuthCode : User::SessionToken;
}

// Token and user id follow CurLogInType even in a build for developers, where only the type that
// is sent becomes Default. A guest there sends his GuestId with the type Default.
LOGIN_REQ_C_TO_S::LOGIN_REQ_C_TO_S()
    : szGameId(User::GameID), szPassword(LogIn::Password), szSessionToken(TokenFor(LogIn::CurLogInType)),
      szUserId(LogIn::CurLogInType == eLogInType::Guest ? LogIn::GuestId : LogIn::PlatformId),
      szRegistrationId(LogIn::m_strRegistrationId),
      byLogInType(Build::IsForDevelopers() ? eLogInType::Default : LogIn::CurLogInType),
      byClientBuildType(Build::TYPE()) {}

REGIST_REQ_C_TO_S::REGIST_REQ_C_TO_S()
    : byOsType(System::PlatformNumber()), szSessionToken(User::SessionToken) {}
SELECT_KINGDOM_REQ_C_TO_S::SELECT_KINGDOM_REQ_C_TO_S() : szId(User::GameID), szPassword(LogIn::Password) {}
USER_ACCOUNT_CHANGE_REQ_C_TO_S::USER_ACCOUNT_CHANGE_REQ_C_TO_S() : szSessionToken(User::SessionToken) {}

RECONNECT_REQ_C_TO_S::RECONNECT_REQ_C_TO_S() : nID_Umbrick(User::data.nID_Umbrick) {}
// BeginSession sets m_byLogin to 1.
USERINFO_REQ_C_TO_S::USERINFO_REQ_C_TO_S()
    : nID_Umbrick(User::data.nID_Umbrick), byOsType(System::PlatformNumber()), byLogin(User::m_byLogin) {}

// CurArea may be null. Then 0 is sent, and tbl isn't touched.
AREA_GIFT_REQ_C_TO_S::AREA_GIFT_REQ_C_TO_S() : areaIdnx(User::CurArea ? User::CurArea->tbl->nIdx : 0) {}
START_EXPLORE_REQ_C_TO_S::START_EXPLORE_REQ_C_TO_S() : byBattleSpeed(User::byFast) {}
BATTLE_SPEED_INFO_C_TO_S::BATTLE_SPEED_INFO_C_TO_S() : byBattleSpeed(User::byFast) {}
LABYRINTH_DUNGEON_DATA_C_TO_S::LABYRINTH_DUNGEON_DATA_C_TO_S()
    : nDungeonClearData(User::data.labyrinth_clear_data) {}
// Without advice the type is 0.
static int AdviceType() {
    // Only the first piece of advice is reported. eNothing is turned into 0 whatever its own
    // number is; the others go out with their number in the enum.
    eDefeat advice = CpUI_Reward::m_eDefeat[0];
    return advice == eDefeat::eNothing ? 0 : static_cast<int>(advice);
}
DEFEATGUIDE_REQ_C_TO_S::DEFEATGUIDE_REQ_C_TO_S()
    : byFirstDefeat(User::data.byFirstDefeat), nDefeatType(AdviceType()) {}
INDUN_ENTER_WAIT_REQ_C_TO_S::INDUN_ENTER_WAIT_REQ_C_TO_S() : byOsType(System::PlatformNumber()) {}

CHAT_CONNECT_REQ_C_TO_S::CHAT_CONNECT_REQ_C_TO_S() : byGroup(User::data.byKingdom) {}
// wOldChannel is what EnterChannel recorded last. The sender has to add wNewChannel.
CHANGE_CHANNEL_REQ_C_TO_S::CHANGE_CHANNEL_REQ_C_TO_S()
    : byGroup(User::data.byKingdom), wOldChannel(User::wChatChannel) {}
// Worked out from the current ranking for each message, so a change of class shows from the next
// line on.
static eBA_Class ArenaClass() { return BattleArena::GetArenaClass(User::BattleArenaData.nRanking); }
MSG_REQ_C_TO_S::MSG_REQ_C_TO_S()
    : wChannel(User::wChatChannel), byRank(ArenaClass()), szSendId(User::GameID) {}
MSG_GUILD_REQ_C_TO_S::MSG_GUILD_REQ_C_TO_S() : byRank(ArenaClass()), szSendId(User::GameID) {}
CHAT_GUILD_CONNECT_REQ_C_TO_S::CHAT_GUILD_CONNECT_REQ_C_TO_S()
    : GuildChannel(User::m_GuildInfo.m_nGuildChannel) {}
// Chatting::GuildChannelDisconnet replaces this channel with the one it has remembered, which
// counts even if the guild's data have changed since.
CHAT_GUILD_DISCONNECT_REQ_C_TO_S::CHAT_GUILD_DISCONNECT_REQ_C_TO_S()
    : nChannel(User::m_GuildInfo.m_nGuildChannel) {}

GUILD_CREATE_REQ_C_TO_S::GUILD_CREATE_REQ_C_TO_S() : nLeaderUnit(User::m_GuildInfo.m_nLeaderUnitSerial) {}
GUILD_JOIN_REQ_C_TO_S::GUILD_JOIN_REQ_C_TO_S() : nLeaderUnit(User::m_GuildInfo.m_nLeaderUnitSerial) {}
GUILD_RECOMMEND_REQ_C_TO_S::GUILD_RECOMMEND_REQ_C_TO_S() : szGuildName(User::m_GuildInfo.m_szAskGuildName) {}
// Two guild names and a time describe the war. All three come from Guild::m_Guild and must belong
// together there before the request is built.
GUILD_LOG_WAR_RESULT_REQ_C_TO_S::GUILD_LOG_WAR_RESULT_REQ_C_TO_S()
    : szGuildName(Guild::m_Guild.szName), szWarGuildName(Guild::m_Guild.szWarName),
      tWarTime(Guild::m_Guild.tWarAskTime) {}
