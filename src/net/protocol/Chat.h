#pragma once

#include "net/protocol/Wire.h"

// Chat: the channels of the chat server and what is said there.

enum class CHATTING_TYPE { NORMAL, NOTICE, SYSTEM, EVENT, ITEM, UNIT, CNT };
enum class MSG_BROADCASTING_TYPE { ITEM, UNIT };

// The groups and the channels that belong to each.
enum class CHATTING_GROUP {
    COMMON_USE,
    OSTMAR,
    VELMORA,
    COMMON_USE_BEGIN = 1,
    COMMON_USE_END = 400,
    OSTMAR_BEGIN = 401,
    OSTMAR_END = 700,
    VELMORA_BEGIN = 701,
    VELMORA_END = 1000
};

struct CHAT_CONNECT_REQ_C_TO_S : PlayerRequest {
    CHAT_CONNECT_REQ_C_TO_S();
    U8 byGroup; // the player's kingdom
};
struct CONNECT_RES_S_TO_C {
    enum class RES { SUCCESS, FAILED };
    U8 byResult;
    U16 wChannel;
};

struct CHANGE_CHANNEL_REQ_C_TO_S : ClientRequest {
    CHANGE_CHANNEL_REQ_C_TO_S();
    U8 byGroup;      // the player's kingdom
    U16 wOldChannel; // the player's
    U16 wNewChannel;
};
struct CHANGE_CHANNEL_RES_S_TO_C {
    enum class RES { SUCCESS, FAILED };
    U8 byResult;
    U16 wNewChannel;
};

struct MSG_REQ_C_TO_S : ClientRequest {
    MSG_REQ_C_TO_S();
    I64 nGuildChannel;
    U16 wChannel;      // the player's
    U8 byRank;         // the player's arena class
    Text<14> szSendId; // the player's
    Text<16> szSenderGuild;
    Text<65> szMsg;
    U8 byType; // CHATTING_TYPE
    U16 wIdx;  // table row of an item or hero that is shown
};
// The same line once more, for the guild's chat log on the game server.
struct MSG_GUILD_REQ_C_TO_S : ClientRequest {
    MSG_GUILD_REQ_C_TO_S();
    U8 byRank;         // the player's arena class
    Text<14> szSendId; // the player's
    Text<16> szSenderGuild;
    Text<65> szMsg;
};

struct NOTICE_MSG_S_TO_C {
    U8 byRank; // arena class of the sender
    Text<14> szSendId;
    Text<65> szMsg;
    U8 byType; // CHATTING_TYPE
    U16 wIdx;  // table row of an item or hero that is shown
    I64 tTime;
};
struct BROADCASTING_MSG_S_TO_C {
    U8 byType; // MSG_BROADCASTING_TYPE
    U8 byUserRankClass;
    Text<14> szSendId;
    U16 wIdx; // table row of it
};

struct LIVE_REQ_C_TO_S : ClientRequest {};

struct CHAT_GUILD_CONNECT_REQ_C_TO_S : ClientRequest {
    CHAT_GUILD_CONNECT_REQ_C_TO_S();
    I64 GuildChannel; // the player's
};
struct CHAT_GUILD_CONNECT_RES_S_TO_C {
    enum class RES { SUCCESS, FAILED };
    U8 byResult;
};

struct CHAT_GUILD_DISCONNECT_REQ_C_TO_S : ClientRequest {
    CHAT_GUILD_DISCONNECT_REQ_C_TO_S();
    I64 nChannel; // the player's
};
struct CHAT_GUILD_DISCONNECT_RES_S_TO_C {
    enum class RES { SUCCESS, FAILED };
    U8 byResult;
};

// The servers know these too; this client neither sends nor reads them.

struct CHAT_DISCONNECT_REQ_C_TO_S : PlayerRequest {
    U16 wChannel;
};
