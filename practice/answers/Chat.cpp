#include "net/protocol/Chat.h"

#include "data/tables/ItemTbl.h"
#include "data/tables/UnitTbl.h"
#include "practice/Answers.h"
#include "practice/People.h"
#include "practice/Server.h"
#include "practice/answers/Guild.h"
#include "social/ChatLine.h"

// The chat server. Each channel has its own people, who talk about something else than those next door. Now
// and then somebody has found something, and the makers of the game have news.

using namespace std::chrono_literals;

namespace {

// What a channel talks about, in turns. All channels of the same number modulo these do.
using Talk = std::initializer_list<std::string_view>;
constexpr int Topics = 4;
const Talk talks[Topics] = {
    {"Has anybody beaten the Goblin King yet?", "Twice. Bring somebody who heals!",
     "And leave the fire heroes at home.", "Thanks, that did it!"},
    {"Hello! Good to see you.", "Where do I get a pet?",
     "Win stages in the second area. And there's a free draw each day!", "Oh, I've got an owl!"},
    {"안녕하세요!",
     "오늘 시련의 탑 40층까지 올라갔어요. 그런데 보스가 너무 강해서 동료가 두 명이나 쓰러졌네요.",
     "물 속성 영웅을 앞에 세워 보세요.", "감사합니다!"},
    {"Looking for a fifth for tonight's raid.", "I'm in. Eight o'clock?", "Eight is fine. Bring soup!",
     "There is always soup."},
};

U16 channel{1}; // the player's

// Three of those who are there.
const Person& Speaker(std::size_t turn) {
    std::span<const Person> all = People::All();
    return all[(channel * 7 + turn % 3 * 11) % all.size()];
}

NOTICE_MSG_S_TO_C Said(const Person& person, std::string_view line) {
    return {.byRank = U8(person.ArenaClass()),
            .szSendId = Text<14>(person.name),
            .szMsg = Text<65>(line),
            .tTime = I64(Now())};
}

void SomebodyTalks() {
    static std::size_t turn = 0;
    const Talk& talk = talks[channel % Topics];
    Server::Tell(Said(Speaker(turn), talk.begin()[turn % talk.size()]));
    ++turn;
}

void SomebodyFinds() {
    static constexpr std::string_view heroes[] = {"Sivra0005", "Keld00005", "Mordet005", "Dunho0005"};
    static constexpr std::string_view items[] = {"WeapD0005", "CardMb005", "RingA0005", "ArmoS0005",
                                                 "NeckB0005"};
    static std::size_t turn = 0;
    NOTICE_MSG_S_TO_C found = Said(People::All()[turn * 5 % People::All().size()], "");
    bool isHero = ++turn % 2 == 0;
    found.byType = U8(isHero ? eChatting::Unit : eChatting::Item);
    found.wIdx = isHero ? UnitTbl::GetData(heroes[turn / 2 % std::size(heroes)])->wIdx
                        : ItemTbl::GetData(items[turn / 2 % std::size(items)])->wIdx;
    Server::Tell(found);
}

void GameTells() {
    static constexpr std::string_view news[] = {"The lantern festival begins on Friday!",
                                                "The changing store has new goods."};
    static std::size_t turn = 0;
    Server::Tell(NOTICE_MSG_S_TO_C{.szMsg = Text<65>(news[turn++ % std::size(news)]),
                                   .byType = U8(eChatting::Notice),
                                   .tTime = I64(Now())});
}

// One of many things, as long as the player listens. Whoever comes back is met by one crowd, not by two.
void GoOn() {
    static int crowd = 0;
    Server::Repeat(12s, [own = ++crowd, minute = 0](float) mutable {
        if (own != crowd || !Server::IsHeard(LINE::CHAT)) return false;
        ++minute % 9 == 0 ? GameTells() : minute % 3 == 0 ? SomebodyFinds() : SomebodyTalks();
        return true;
    });
}

bool IsInGuild(I64 guild) { return guild != 0 && guild == membership->guild.nSeq; }

template <class Reply> Reply Decided(bool isRight) {
    return {.byResult = U8(isRight ? Reply::RES::SUCCESS : Reply::RES::FAILED)};
}

}

static const Answers answers{
    [](const CHAT_CONNECT_REQ_C_TO_S&) {
        GoOn();
        return CONNECT_RES_S_TO_C{.wChannel = channel};
    },
    [](const CHANGE_CHANNEL_REQ_C_TO_S& req) {
        bool isChannel = req.wNewChannel >= 1 && req.wNewChannel <= U16(CHATTING_GROUP::VELMORA_END);
        auto res = Decided<CHANGE_CHANNEL_RES_S_TO_C>(isChannel);
        if (isChannel) channel = req.wNewChannel;
        res.wNewChannel = channel;
        return res;
    },
    [](const MSG_REQ_C_TO_S& req) -> Replies {
        bool isForGuild = req.byType == U8(eChatting::Guild);
        if (isForGuild && !IsInGuild(req.nGuildChannel)) return {};
        if (req.byType == U8(eChatting::Defalut)) Server::Later(2s, SomebodyTalks);
        return NOTICE_MSG_S_TO_C{req.byRank, req.szSendId, req.szMsg, req.byType, req.wIdx, I64(Now())};
    },
    [](const CHAT_GUILD_CONNECT_REQ_C_TO_S& req) {
        return Decided<CHAT_GUILD_CONNECT_RES_S_TO_C>(IsInGuild(req.GuildChannel));
    },
    [](const CHAT_GUILD_DISCONNECT_REQ_C_TO_S&) { return CHAT_GUILD_DISCONNECT_RES_S_TO_C(); },
    [](const LIVE_REQ_C_TO_S&) {},
};
