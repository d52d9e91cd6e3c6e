#include "guild/CpUI_GuildBoard.h"
#include "guild/GuildBoard.h"
#include "guild/GuildRaid.h"
#include "guild/Guild.h"
#include "guild/CpUI_Guild_Manager.h"
#include "guild/CpUI_Guild_War_Log.h"
#include "guild/CpUI_Guild_War_Preview.h"
#include "guild/CpUI_LobbyGuild.h"
#include "guild/GuildDay.h"
#include "guild/GuildSkills.h"
#include "guild/GuildStore.h"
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
PENDING void Guild::RecvGuildAttend() { NotBuiltYet(); }
PENDING void Guild::RecvGuildAttendReward(const GUILD_ATTEND_REWARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildContribute(const GUILD_CONTRIBUTE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildUpdateExpPoint(const GUILD_UPDATE_EXP_POINT_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildUpdateRepute(const GUILD_UPDATE_REPUTE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildSkillReset(const GUILD_SKILL_RESET_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildSkillUp(const GUILD_SKILL_UP_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildLvUp(const GUILD_LV_UP_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Guild::GuildManagerShow(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}
PENDING void Guild::GuildStoreOpen(bool bShow) {
    if (bShow) NotBuiltYet();
}
PENDING void Guild::GuildSkillOpen(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_Guild_War_Log::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_Guild_War_Preview::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_LobbyGuild::Check_GuildAlarm() {}
PENDING void CpUI_LobbyGuild::Show(bool bShow) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_Guild_Manager::Show(bool bShow, SubState) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_Guild_Manager::Redraw() {}
PENDING void CpUI_Guild_Manager::Redraw(eUIGuildManager) {}
PENDING Shared<GUILD_MEMBER_DATA> CpUI_Guild_Manager::AskerAt(int) { return nullptr; }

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
PENDING void Cmd_GD_Store_Open() { NotBuiltYet(); }
PENDING void Cmd_GD_Store_SelectSlot(int) { NotBuiltYet(); }
PENDING void Cmd_GD_Return_Lobby() { NotBuiltYet(); }
PENDING void Cmd_GD_ContributeHelp() { NotBuiltYet(); }
PENDING void Cmd_GD_Contribute(int) { NotBuiltYet(); }
PENDING void Cmd_GD_AttendHelp() { NotBuiltYet(); }
PENDING void Cmd_GD_AttendReward() { NotBuiltYet(); }
PENDING void Cmd_GD_Attend() { NotBuiltYet(); }
PENDING void Cmd_GD_SkillOpen() { NotBuiltYet(); }
PENDING void Cmd_GD_SkillReset() { NotBuiltYet(); }
PENDING void Cmd_GD_SkillUp(int) { NotBuiltYet(); }
PENDING void Cmd_GD_NoticeIntroTap(int) { NotBuiltYet(); }
PENDING void Cmd_GD_LvUp() { NotBuiltYet(); }
PENDING void Cmd_GD_MemberSorting(int) { NotBuiltYet(); }
PENDING void Cmd_GD_Log_Close() { NotBuiltYet(); }
PENDING void Cmd_GD_CoinTap() { NotBuiltYet(); }

