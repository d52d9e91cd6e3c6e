#pragma once

#include "core/Def.h"
#include "net/protocol/Guild.h"
#include "platform/base/Shared.h"

// The guild that the player has joined: its members, and who comes and goes; and for who has none, finding
// and founding one. Its other matters have headers of their own: GuildDay.h, GuildSkills.h, GuildStore.h,
// GuildRaid.h, GuildWar.h.

namespace Guild {

using Members = List<Shared<GUILD_MEMBER_DATA>>;

// The screen's faces: the home window, and the hall for members.
enum class eUIGuild { Find, Create, FindInfo, FindWarInfo, Lobby, CNT };
enum class eMemberSorting { Grade, Lv, Conncting, CNT };

inline GUILD_DATA m_Guild;               // the player's; nSeq 0: none
inline Members m_MemberList;             // the player among them
inline Members m_AskList;                // who asks to join
inline List<GUILD_DATA> m_RecommendList; // offered by the server, or found by name
inline GUILD_DATA m_FindGuild;           // looked at in detail
inline Members m_FindMemberList;
inline bool m_bGuildLoading = false; // the player's guild is known as of this visit

bool IsGuild(); // the player has one
// The player's own; none without a guild.
Shared<GUILD_MEMBER_DATA> GetMyGuildInfo();
eGuildGrade GetGuildGrade();
// eGD_CNT for who isn't in it.
eGuildGrade WhatIsHisGrade(std::string_view strName);
bool IsMyGuild(std::string_view strName); // whether a player is in it
// Whether there is room for another vice-master.
bool ViceMasterCheck();
int MostMembers(int nLv);
// "12 / 30"
std::string MemberCount(const GUILD_DATA& guild);
// "(7%)": the share of all guilds that are ahead of this place, or as good.
std::string TopPercent(int nRanking, int nLast);

void GuildMemverSorting(eMemberSorting type);

inline constexpr int FoundingLevel = Def::GUILD_FOUNDATION_LV, FoundingPrice = Def::GUILD_FOUNDATION_COST;
inline constexpr int HoursBetween = 1; // leaving a guild and joining another one

// What the guild's building does: to the hall, or to the guilds on offer.
void GuildOpen(eUIGuild state);
void AskForOffers();
// Shows a guild and its members, whoever asks for it.
void SendGuildInfoFind(std::string_view strGuildName);

void Show(bool bShow, int nState);
void GuildManagerShow(bool bShow, int nState, bool bDestroyImmediately);

// The members that a reply brings.
Members MembersOf(const GUILD_INFO_RES_S_TO_C& recv);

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
