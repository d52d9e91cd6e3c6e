/*
 * Leads the game from the login to the server it plays on. A login looks up the account and, when
 * there is a name, sends the session along with the list of servers. Without one it is refused,
 * and a registration can begin the account.
 */
#include "net/protocol/Login.h"
#include "net/protocol/NetResult.h"
#include "practice/Answers.h"
#include "practice/Server.h"
#include "practice/answers/Player.h"

// From the login to the game. The practice server lets everybody in; whom it can't know is asked for a name.

static constexpr int ServerIndex = 1; // one server is everything

static SERVER_INFO_NOTICE_S_TO_C ServerList() {
    // The list has a single entry and ends at once; game and chat share one port.
    SERVER_INFO_NOTICE_S_TO_C list{.byEnd = U8(1), .wCount = U16(1)};
    list.aData[0] = {.wIndex = U16(ServerIndex),
                     .szAddr = Text<16>("127.0.0.1"),
                     .wPort = U16(Server::Port()),
                     .wChatPort = U16(Server::Port()),
                     .wChatEnd = U16(100)};
    return list;
}

static const Answers answers{
    [](const LOGIN_REQ_C_TO_S& req) -> Replies {
        Account::Meet(std::string(req.szGameId));
        LOGIN_RES_S_TO_C res;
        // Meet must have run before the name is asked for. A login without any id is refused even
        // when a name is known.
        if (Account::Name().empty() || (req.szGameId.Empty() && req.szUserId.Empty())) {
            res.nResult = NET_RESULT::RES_LOGIN_FAIL_ID_NOT_FOUND;
            return res;
        }
        res.nResult = NET_RESULT::RES_SUCCESS;
        res.szName = Account::Name();
        res.nSessionkey = 1;
        res.nID_Umbrick = 1;
        res.byKingdom = player->data.byKingdom;
        // Game, chat and battle all point to the index that ServerList gives its only entry, so
        // these must stay equal.
        res.wServerIdx = res.wChatServerIdx = res.wBattleServerIdx = ServerIndex;
        return {res, ServerList()};
    },
    [](const REGIST_REQ_C_TO_S& req) {
        bool isMoved = req.byPublisherChange != 0; // to another login, by its key
        // Moving to another login keeps the account as it is; only a real registration begins one.
        if (!isMoved) Account::Begin(std::string(req.szId));
        REGIST_RES_S_TO_C res{.nResult = I32(NET_RESULT::RES_SUCCESS), .byPlatformType = req.byPlatformType};
        bool isGuest = static_cast<eLogInType>(req.byPlatformType) == eLogInType::Guest;
        // Guests all get the same fixed id, others get back the one they sent.
        res.szPlatformId = isGuest ? "guest1" : std::string(req.szPlatformId);
        return res;
    },
    [](const GAME_VERSION_CHECK_REQ_C_TO_S&) { return GAME_VERSION_CHECK_RES_S_TO_C(); },
    [](const RECONNECT_REQ_C_TO_S&) {},
    [](const AUTHORIZE_KEY_REQ_C_TO_S&) {
        return AUTHORIZE_KEY_RES_S_TO_C{.szAuthorizeKey = Text<31>("PRACTICE-1")};
    },
};
