#include "guild/Guild.h"
#include "guild/CpUI_GuildBoard.h"
#include "guild/CpUI_Guild_War_Log.h"
#include "guild/CpUI_Guild_War_Preview.h"
#include "guild/GuildBoard.h"
#include "guild/GuildRaid.h"
#include "guild/GuildWar.h"
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

PENDING bool Guild::ViceMasterCheck() { return true; }
PENDING bool Guild::IsGuild() { return false; }
PENDING eGuildGrade Guild::GetGuildGrade() { return eGuildGrade::eGD_CNT; }
PENDING eGuildGrade Guild::WhatIsHisGrade(std::string_view) { return eGuildGrade::eGD_CNT; }
PENDING int Guild::MostMembers(int) { return 30; }
PENDING std::string Guild::MemberCount(const GUILD_DATA&) { return ""; }
PENDING void Guild::GuildMemverSorting(eMemberSorting) { NotBuiltYet(); }
PENDING void Guild::GuildOpen(eUIGuild) { NotBuiltYet(); }
PENDING void Guild::SendGuildInfoFind(std::string_view) { NotBuiltYet(); }
PENDING Guild::Members Guild::MembersOf(const GUILD_INFO_RES_S_TO_C&) { return {}; }
PENDING void Guild::RecvGuildInfo(const GUILD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvFindGuild(const GUILD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvFindGuildInfo(const GUILD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildAskList(const GUILD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildFristConnectInfo(const GUILD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildRecommend(const GUILD_RECOMMEND_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildJoin(const GUILD_JOIN_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildJoinCancle() { NotBuiltYet(); }
PENDING void Guild::RecvGuildStateChange(const GUILD_STATE_CHANGE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildAccept(const GUILD_ACCEPT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildRefusal(const GUILD_REFUSAL_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildSecede(const GUILD_SECEDE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildIntroduce(const GUILD_INTRODUCE_CHANGE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildNotice(const GUILD_NOTICE_CHANGE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildMemberKick(const GUILD_MEMBER_KICK_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildGradeChange(const GUILD_GRADE_CHANGE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildServerNotice(const GUILD_SERVER_NOTICE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuild_RaidEnterRes(const GUILD_RAID_ENTER_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuild_InitRemainRaidCntRes(const GUILD_INIT_REMAIN_RAID_CNT_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void Guild::RecvGuildRaidPointUpdate(const GUILD_RAID_POINT_UPDATE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildRaidRankData(const GUILD_RAID_RANK_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildRaidReward(const GUILD_RAID_REWARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Guild::GuildManagerShow(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Guild::GuildRaidOpen(bool bShow, int) {
    if (bShow) ScreenNotBuiltYet();
}

PENDING void GuildBoard::RecvGuildBoardInfoRes(const GUILD_BOARD_INFO_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void GuildBoard::RecvGuildBoardWriteRes(const GUILD_BOARD_WRITE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void GuildBoard::RecvGuildBoardDeleteRes(const GUILD_BOARD_DELETE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void GuildBoard::RecvGuildBoardNoticeRes(const GUILD_BOARD_NOTICE_RES_S_TO_C&) { NotBuiltYet(); }

PENDING void CpUI_GuildBoard::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_Guild_War_Log::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_Guild_War_Preview::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}



PENDING void Cmd_GD_Open(int) { NotBuiltYet(); }
PENDING void Cmd_GD_Create() { NotBuiltYet(); }
PENDING void Cmd_GD_RecommendRefresh() { NotBuiltYet(); }
PENDING void Cmd_GD_Find() { NotBuiltYet(); }
PENDING void Cmd_GD_FindGuild(int) { NotBuiltYet(); }
PENDING void Cmd_GD_Join(int) { NotBuiltYet(); }
PENDING void Cmd_GD_SelectJoin() { NotBuiltYet(); }
PENDING void Cmd_GD_JoinCancle(int) { NotBuiltYet(); }
PENDING void Cmd_GD_MGR_Open(int) { NotBuiltYet(); }
PENDING void Cmd_GD_State_Change() { NotBuiltYet(); }
PENDING void Cmd_GD_Accept(int) { NotBuiltYet(); }
PENDING void Cmd_GD_Refusal(int) { NotBuiltYet(); }
PENDING void Cmd_GD_Secede() { NotBuiltYet(); }
PENDING void Cmd_GD_NoticeChange() { NotBuiltYet(); }
PENDING void Cmd_GD_KickMember() { NotBuiltYet(); }
PENDING void Cmd_GD_ChangeGrade() { NotBuiltYet(); }
PENDING void Cmd_GD_Enter_Raid() { NotBuiltYet(); }
PENDING void Cmd_GD_Open_War(int) { NotBuiltYet(); }
PENDING void Cmd_GD_Enter_War() { UIMgr::Show(eUI::GuildWar); }
PENDING void Cmd_GD_InitRemainRaidCnt() { NotBuiltYet(); }
PENDING void Cmd_GD_Open_Raid(int) { NotBuiltYet(); }
PENDING void Cmd_GD_Raid_Tab(int) { NotBuiltYet(); }
PENDING void Cmd_GD_Request_RaidRank() { NotBuiltYet(); }
PENDING void Cmd_GD_Log_Close() { NotBuiltYet(); }
PENDING void Cmd_GD_FindGuildRaid(int) { NotBuiltYet(); }
PENDING void Cmd_GD_Raid_Reward() { NotBuiltYet(); }
PENDING void Cmd_GB_Open() { NotBuiltYet(); }
PENDING void Cmd_GB_Writing() { NotBuiltYet(); }
PENDING void Cmd_GB_Delete() { NotBuiltYet(); }
PENDING void Cmd_GB_ClickDelete(int) { NotBuiltYet(); }
PENDING void Cmd_GB_Close() { NotBuiltYet(); }
PENDING void Cmd_GB_NoticeWriting() { NotBuiltYet(); }

