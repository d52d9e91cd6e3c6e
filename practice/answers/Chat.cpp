#include "net/protocol/Chat.h"

#include "practice/Answers.h"
#include "practice/People.h"
#include "practice/Server.h"

// The chat, where somebody always has an answer for the player.

using namespace std::chrono_literals;

static constexpr std::pair<std::string_view, std::string_view> Talk[] = {
    {"Mirela", "Hello! Good to see you."},
    {"Edmund", "Has anybody beaten the Goblin King yet?"},
    {"하늘다람쥐", "안녕하세요!"},
    {"Bartolo", "Where do I get a pet?"},
};

static void Reply() {
    static std::size_t next = 0;
    auto [name, line] = Talk[next++ % std::size(Talk)];
    Server::Tell(NOTICE_MSG_S_TO_C{.byRank = U8(People::Find(name)->ArenaClass()),
                                   .szSendId = Text<14>(name),
                                   .szMsg = Text<65>(line),
                                   .tTime = I64(Now())});
}

static const Answers answers{
    [](const CHAT_CONNECT_REQ_C_TO_S&) { return CONNECT_RES_S_TO_C{.wChannel = U16(1)}; },
    [](const CHANGE_CHANNEL_REQ_C_TO_S& req) {
        return CHANGE_CHANNEL_RES_S_TO_C{.wNewChannel = req.wNewChannel};
    },
    [](const MSG_REQ_C_TO_S& req) {
        if (req.nGuildChannel == 0) Server::Later(2s, Reply);
        return NOTICE_MSG_S_TO_C{req.byRank, req.szSendId, req.szMsg, req.byType, req.wIdx, I64(Now())};
    },
    [](const CHAT_GUILD_CONNECT_REQ_C_TO_S&) { return CHAT_GUILD_CONNECT_RES_S_TO_C(); },
    [](const CHAT_GUILD_DISCONNECT_REQ_C_TO_S&) { return CHAT_GUILD_DISCONNECT_RES_S_TO_C(); },
    [](const LIVE_REQ_C_TO_S&) {},
};
