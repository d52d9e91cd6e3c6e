#pragma once

#include "net/protocol/Guild.h"
#include "platform/base/Shared.h"

// The guild that the player has joined: its members, and who comes and goes. Its other matters have headers
// of their own: GuildDay.h, GuildSkills.h, GuildStore.h, GuildRaid.h, GuildWar.h.

namespace Guild {

inline GUILD_DATA m_Guild;                           // nSeq 0: none
inline List<Shared<GUILD_MEMBER_DATA>> m_MemberList; // the player among them
inline bool m_bGuildLoading = false;

// The player's own; none without a guild.
Shared<GUILD_MEMBER_DATA> GetMyGuildInfo();
bool IsMyGuild(std::string_view strName); // whether a player is in it
// Whether there is room for another vice-master.
bool ViceMasterCheck();

void Show(bool bShow, int nState, bool bDestroyImmediately);
void GuildManagerShow(bool bShow, int nState, bool bDestroyImmediately);

// The server's replies
void RecvGuildInfo(const GUILD_INFO_RES_S_TO_C& recv);
void RecvFindGuild(const GUILD_INFO_RES_S_TO_C& recv);
void RecvFindGuildInfo(const GUILD_INFO_RES_S_TO_C& recv);
void RecvGuildAskList(const GUILD_INFO_RES_S_TO_C& recv);
void RecvGuildFristConnectInfo(const GUILD_INFO_RES_S_TO_C& recv);
void RecvGuildRecommend(const GUILD_RECOMMEND_RES_S_TO_C& recv);
void RecvGuildJoin(const GUILD_JOIN_RES_S_TO_C& recv);
void RecvGuildJoinCancle();
void RecvGuildStateChange(const GUILD_STATE_CHANGE_RES_S_TO_C& recv);
void RecvGuildAccept(const GUILD_ACCEPT_RES_S_TO_C& recv);
void RecvGuildRefusal(const GUILD_REFUSAL_RES_S_TO_C& recv);
void RecvGuildSecede(const GUILD_SECEDE_RES_S_TO_C& recv);
void RecvGuildIntroduce(const GUILD_INTRODUCE_CHANGE_RES_S_TO_C& recv);
void RecvGuildNotice(const GUILD_NOTICE_CHANGE_RES_S_TO_C& recv);
void RecvGuildMemberKick(const GUILD_MEMBER_KICK_RES_S_TO_C& recv);
void RecvGuildGradeChange(const GUILD_GRADE_CHANGE_RES_S_TO_C& recv);
void RecvGuildServerNotice(const GUILD_SERVER_NOTICE_RES_S_TO_C& recv);

}
