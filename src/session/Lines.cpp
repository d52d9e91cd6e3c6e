/*
 * Decides what follows when a line connects or fails. The callback of the game line goes by
 * User::m_NetState: a loaded player reconnects and catches up, anyone else starts the load from
 * its first request, and then the chat line is connected. Features add their catch-up calls to one
 * list, which runs in the order they were added.
 */
#include "session/Lines.h"

#include "core/Build.h"
#include "net/Net.h"
#include "net/protocol/Chat.h"
#include "net/protocol/User.h"
#include "player/User.h"

namespace Net {

void ConnectCallback(bool bConnect, LINE nLine, bool) {
    switch (nLine) {
    case LINE::LOGIN:
        Log::Write(bConnect ? "LoginServer Connected" : "LoginServer Connect fail");
        if (bConnect)
            m_eLastLine = LINE::LOGIN;
        else
            Disconnect(LINE::LOGIN);
        break;
    case LINE::CHAT:
        if (bConnect) return Greet(LINE::CHAT, [] { Send(CHAT_CONNECT_REQ_C_TO_S()); });
        Log::Write("ChattingServer Connect fail");
        Disconnect(LINE::CHAT);
        break;
    default: break;
    }
}

bool ConnectLogIn(const std::string& strAddr, int nPort) {
    if (strAddr == "127.0.0.1" && m_nLogInPort != 0) nPort = m_nLogInPort;
    return Connect(LINE::LOGIN, strAddr, strAddr, nPort, ConnectCallback);
}

static void SendReconnect() {
    RECONNECT_REQ_C_TO_S req;
    req.c.szName = std::string(User::data.chName);
    req.c.nSessionKey = User::data.nSessionKey;
    Log::Write("Reconnect try");
    Send(req);
}

static void BeginToLoad() {
    User::ReConnect();
    USERINFO_REQ_C_TO_S req;
    req.byMarket = Build::GAME_MARKET_ID;
    Send(req);
    User::m_byLogin = 1;
    // From here on, an automatic reconnect counts as a load that was cut off, until the state
    // changes.
    User::m_NetState = eNetState::WaitUserInfo;
}

// Half of it has come, and the rest never will.
static void ForgetWhatWasLoaded() {
    // Read before User::Init() and put back after it, so that the kingdom outlives the reset.
    std::uint8_t byKingdom = User::data.byKingdom;
    User::ReConnect_Save();
    User::Init();
    User::data.byKingdom = byKingdom;
    Clear(LINE::GAME);
}

static List<void (*)()>& Features() {
    // A static inside the function exists from the first call on, so LostLines objects in other
    // files can register before main, whatever their order.
    static List<void (*)()> features;
    return features;
}
LostLines::LostLines(void (*catchUp)()) { Features().push_back(catchUp); }

static void CatchUp() {
    for (auto catchUp : Features()) catchUp();
}

void GameLineCallback(bool bConnect, LINE, bool bAuto) {
    if (!bConnect) return; // the line goes on trying
    m_eLastLine = LINE::GAME;
    bool bLoading = User::m_NetState == eNetState::WaitUserInfo;
    bool bLoaded = User::m_NetState == eNetState::UserInfoRecvComplete;
    // A connect that wasn't automatic does nothing once loading has begun; the chat line is left
    // alone too.
    if (!bAuto && (bLoading || bLoaded)) return;
    if (bLoaded) {
        Greet(LINE::GAME, SendReconnect, CatchUp);
        TellOfLostReplies(LINE::GAME);
        LoadAgain(); // what the server has said meanwhile, and what has come of the requests before
    } else {
        // What came of the broken load must go before the first request is sent again.
        if (bLoading) ForgetWhatWasLoaded();
        BeginToLoad();
    }
    Connect(LINE::CHAT, m_ChatServer.szDomainName, m_ChatServer.szAddr, m_ChatServer.wChatPort,
            ConnectCallback);
}

}
