#pragma once

#include "data/tables/StoreTbl.h"
#include "net/protocol/Guild.h"
#include "platform/base/Shared.h"

// The guild that the player has joined.

namespace Guild {

inline GUILD_DATA m_Guild; // nSeq 0: none
inline bool m_bGuildLoading = false;

// The player among the members; none without a guild.
Shared<GUILD_MEMBER_DATA> GetMyGuildInfo();
// Whether there is room for another vice-master.
bool ViceMasterCheck();

void Show(bool bShow, int nState, bool bDestroyImmediately);
void GuildManagerShow(bool bShow, int nState, bool bDestroyImmediately);
void GuildStoreOpen(bool bShow);
void GuildSkillOpen(bool bShow);
void GuildWarOpen(bool bShow, int nValue);
void GuildRaidOpen(bool bShow, int nValue);
void GuildWarInfoOpen(bool bShow);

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
void RecvGuildAttend();
void RecvGuildAttendReward(const GUILD_ATTEND_REWARD_RES_S_TO_C& recv);
void RecvGuildContribute(const GUILD_CONTRIBUTE_RES_S_TO_C& recv);
void RecvGuildUpdateExpPoint(const GUILD_UPDATE_EXP_POINT_RES_S_TO_C& recv);
void RecvGuildUpdateRepute(const GUILD_UPDATE_REPUTE_RES_S_TO_C& recv);
void RecvGuildSkillReset(const GUILD_SKILL_RESET_RES_S_TO_C& recv);
void RecvGuildSkillUp(const GUILD_SKILL_UP_RES_S_TO_C& recv);
void RecvGuildLvUp(const GUILD_LV_UP_RES_S_TO_C& recv);
void RecvGuild_RaidEnterRes(const GUILD_RAID_ENTER_RES_S_TO_C& recv);
void RecvGuild_InitRemainRaidCntRes(const GUILD_INIT_REMAIN_RAID_CNT_RES_S_TO_C& recv);
void RecvGuildRaidPointUpdate(const GUILD_RAID_POINT_UPDATE_RES_S_TO_C& recv);
void RecvGuildRaidRankData(const GUILD_RAID_RANK_RES_S_TO_C& recv);
void RecvGuildRaidReward(const GUILD_RAID_REWARD_RES_S_TO_C& recv);
void RecvGuildRankData(const GUILD_RANK_RES_S_TO_C& recv);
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

}
