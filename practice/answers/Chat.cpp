#include "net/protocol/Chat.h"
#include "practice/Answers.h"

// The chat, where the player hears nobody but himself.

static const Answers chat{
    [](const CHAT_CONNECT_REQ_C_TO_S&) { return CONNECT_RES_S_TO_C{.wChannel = U16(1)}; },
    [](const CHANGE_CHANNEL_REQ_C_TO_S& req) {
        return CHANGE_CHANNEL_RES_S_TO_C{.wNewChannel = req.wNewChannel};
    },
    [](const MSG_REQ_C_TO_S& req) {
        return NOTICE_MSG_S_TO_C{req.byRank, req.szSendId, req.szMsg, req.byType, req.wIdx, I64(Now())};
    },
    [](const MSG_GUILD_REQ_C_TO_S&) {},
    [](const CHAT_GUILD_CONNECT_REQ_C_TO_S&) { return CHAT_GUILD_CONNECT_RES_S_TO_C(); },
    [](const CHAT_GUILD_DISCONNECT_REQ_C_TO_S&) { return CHAT_GUILD_DISCONNECT_RES_S_TO_C(); },
    [](const LIVE_REQ_C_TO_S&) {},
};
