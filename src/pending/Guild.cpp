/*
 * Covers the guild raid and the guild board: the server's replies, the opening of their screens
 * and the commands behind their buttons. Replies and commands are logged and their arguments left
 * unread. Opening the raid goes another way than the rest, through ScreenNotBuiltYet, which sends
 * the player home.
 */
#include "guild/Guild.h"
#include "guild/CpUI_GuildBoard.h"
#include "guild/CpUI_Guild_Manager.h"
#include "guild/CpUI_LobbyGuild.h"
#include "guild/GuildBoard.h"
#include "guild/GuildDay.h"
#include "guild/GuildRaid.h"
#include "guild/GuildSkills.h"
#include "guild/GuildStore.h"
#include "guild/GuildWar.h"
#include "pending/NotBuiltYet.h"
#include "ui/commands/Commands.h"

// The replies about raid and board have weak definitions in Receivers.cpp too. Weak copies link
// together and one of them is kept, so both have to do the same.
PENDING void Guild::RecvGuild_RaidEnterRes(const GUILD_RAID_ENTER_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuild_InitRemainRaidCntRes(const GUILD_INIT_REMAIN_RAID_CNT_RES_S_TO_C&) {
    NotBuiltYet();
}
PENDING void Guild::RecvGuildRaidPointUpdate(const GUILD_RAID_POINT_UPDATE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildRaidRankData(const GUILD_RAID_RANK_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Guild::RecvGuildRaidReward(const GUILD_RAID_REWARD_RES_S_TO_C&) { NotBuiltYet(); }
// With bShow false it returns at once; otherwise closing a raid screen would send the player home
// as well.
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

PENDING void Cmd_GD_Enter_Raid() { NotBuiltYet(); }
PENDING void Cmd_GD_InitRemainRaidCnt() { NotBuiltYet(); }
PENDING void Cmd_GD_Open_Raid(int) { NotBuiltYet(); }
PENDING void Cmd_GD_Raid_Tab(int) { NotBuiltYet(); }
PENDING void Cmd_GD_Request_RaidRank() { NotBuiltYet(); }
PENDING void Cmd_GD_FindGuildRaid(int) { NotBuiltYet(); }
PENDING void Cmd_GD_Raid_Reward() { NotBuiltYet(); }
PENDING void Cmd_GB_Open() { NotBuiltYet(); }
PENDING void Cmd_GB_Writing() { NotBuiltYet(); }
PENDING void Cmd_GB_Delete() { NotBuiltYet(); }
PENDING void Cmd_GB_ClickDelete(int) { NotBuiltYet(); }
PENDING void Cmd_GB_Close() { NotBuiltYet(); }
PENDING void Cmd_GB_NoticeWriting() { NotBuiltYet(); }
