#pragma once

#include "net/protocol/Guild.h"

// What the members of the guild write to each other: short posts, and above them a notice of the master's.
// The window asks for the posts when it opens.

namespace GuildBoard {

inline List<GUILDBOARD_DATA> m_ContentsList; // as the server orders them

void SendGuildBoardInfoReq();

// The server's replies
void RecvGuildBoardInfoRes(const GUILD_BOARD_INFO_RES_S_TO_C& recv);
void RecvGuildBoardWriteRes(const GUILD_BOARD_WRITE_RES_S_TO_C& recv);
void RecvGuildBoardDeleteRes(const GUILD_BOARD_DELETE_RES_S_TO_C& recv);
void RecvGuildBoardNoticeRes(const GUILD_BOARD_NOTICE_RES_S_TO_C& recv);

}
