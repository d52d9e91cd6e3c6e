#pragma once

#include "net/protocol/Wire.h"

// Logging in, registering, and the session with the game server: the messages of the login line and those
// that open and end a session.

enum class eLogInType { Default, Umbrick, Tollaven, Google, Facebook, Guest, CNT };

// Filled with what the player has entered or the outside login has given.
struct LOGIN_REQ_C_TO_S {
    LOGIN_REQ_C_TO_S();
    Text<14> szGameId, szPassword;
    Text<256> szSessionToken; // from the account platform or the outside login
    Text<31> szUserId;        // account of the outside login, or the guest id
    Text<250> szRegistrationId;
    U8 byLogInType;       // eLogInType
    U8 byClientBuildType; // eClientBuildType
    I32 nChannel;
};
struct LOGIN_RES_S_TO_C {
    I32 nResult{-1};
    Text<14> szName;
    U64 nSessionkey;
    I32 nID_Umbrick;
    U8 byDID;
    U8 byKingdom;   // eKingdom
    U16 wServerIdx; // these three name entries of the server list
    U16 wChatServerIdx, wBattleServerIdx;
};

struct REGIST_REQ_C_TO_S {
    REGIST_REQ_C_TO_S();
    Text<14> szId, szPassword;
    Text<14> szName; // the game id again
    Text<14> szFriendName;
    Text<12> szPhoneNum;
    U8 byKingdom{255}; // eKingdom
    Text<250> szRegistrationId;
    U8 byOsType; // 11 Android, 8 iPhone
    U8 byMarket;
    Text<256> szSessionToken; // the player's
    I32 nChannel;
    U8 byPlatformType; // eLogInType
    Text<31> szPlatformId;
    Text<31> szAuthKey;   // for an account that moves here
    U8 byPublisherChange; // 1: the player agreed to move the account
};
struct REGIST_RES_S_TO_C {
    I32 nResult{-1};
    U8 byPlatformType; // eLogInType
    Text<31> szPlatformId;
};

struct SELECT_KINGDOM_RES_S_TO_C {
    I32 nResult{-1};
    U8 byKingdom; // eKingdom
};

struct SERVER_DATA_S {
    U16 wIndex;
    U8 byWorldID, byType;
    Text<16> szAddr;
    U16 wPort{1}, wChatPort{1}, wChatBegin{1}, wChatEnd{1};
    Text<50> szDomainName; // takes the place of the address unless empty
};
using SERVER_DATA = SERVER_DATA_S;

struct SERVER_INFO_NOTICE_S_TO_C {
    U8 byEnd;
    U16 wCount;
    Array<SERVER_DATA_S, 30> aData;
    COUNTED(wCount, aData)
};

struct GAME_VERSION_CHECK_REQ_C_TO_S {
    I32 nVersionCode;
};
struct GAME_VERSION_CHECK_RES_S_TO_C : Reply {};

struct AUTHORIZE_KEY_REQ_C_TO_S : ClientRequest {};
struct AUTHORIZE_KEY_RES_S_TO_C : Reply {
    Text<31> szAuthorizeKey;
};

struct RECONNECT_REQ_C_TO_S : ClientRequest {
    RECONNECT_REQ_C_TO_S();
    I32 nID_Umbrick; // the player's
};

// Ends the session on any line; nResult is a RES.
struct CLOSE_SOCKET_NOTICE_S_TO_C : Reply {
    enum class RES { NONEXISTENT_USER, INVALID_SESSIONKEY, CHECK_SERVICE, SERVER_ERROR };
};

// The servers know these too; this client neither sends nor reads them.

struct SELECT_KINGDOM_REQ_C_TO_S {
    SELECT_KINGDOM_REQ_C_TO_S();
    Text<14> szId;       // the player's
    Text<14> szPassword; // the player's
    U8 byKingdom{255};   // eKingdom
};
struct LOGOUT_REQ_C_TO_S : PlayerRequest {};
struct INVALIDATE_REQ_C_TO_S : PlayerRequest {};
struct UPDATE_REGISTRATIONID_REQ_C_TO_S : ClientRequest {
    Text<250> szRegistrationId;
};
struct REGISTRATIONID_REQ_C_TO_S : PlayerRequest {};
struct REGISTRATIONID_RES_S_TO_C : Reply {
    Text<250> szRegistrationId;
};
struct USER_ACCOUNT_CHANGE_REQ_C_TO_S : PlayerRequest {
    USER_ACCOUNT_CHANGE_REQ_C_TO_S();
    Text<256> szSessionToken; // the player's
    U8 byUserType;
};
struct USER_ACCOUNT_CHANGE_RES_S_TO_C : Reply {};
