#include "net/protocol/Chat.h"

#include "data/tables/ItemTbl.h"
#include "data/tables/UnitTbl.h"
#include "practice/Answers.h"
#include "practice/People.h"
#include "practice/Server.h"
#include "practice/Talk.h"
#include "practice/answers/Guild.h"
#include "social/ChatLine.h"

// The chat server. Each channel has its own people, who talk about something else than those next door, and
// so do the others of the player's guild. Now and then somebody has found something, and the makers of the
// game have news.

using namespace std::chrono_literals;

namespace {

U16 channel{1}; // the player's

// One of those who are there; in the first channel, one of them befriends beginners, too.
const Person& Speaker(std::size_t turn) {
    std::span<const Person> all = People::All();
    return all[(channel * 7 + turn % Talk::Speakers * 12) % all.size()];
}

NOTICE_MSG_S_TO_C Said(const Person& person, std::string_view line) {
    People::WasHere(person.name);
    return {.byRank = U8(person.ArenaClass()),
            .szSendId = Text<14>(person.name),
            .szMsg = Text<65>(line),
            .tTime = I64(Now())};
}

void SomebodyTalks() {
    constexpr std::size_t Apart = 5; // of what is said in two channels
    static std::size_t turn = 0;
    Server::Tell(Said(Speaker(turn), Talk::InChannel((channel - 1) * Apart + turn)));
    ++turn;
}

void GuildTalks() {
    static std::size_t turn = 0;
    List<const Person*> members;
    if (membership->guild.nSeq != 0) members = People::OfGuild(ToText(membership->guild.szName));
    if (members.empty()) return;
    NOTICE_MSG_S_TO_C line = Said(*members[turn % Talk::Speakers % members.size()], Talk::InGuild(turn));
    line.byType = U8(eChatting::Guild);
    Server::Tell(line);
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
    static std::size_t turn = 0;
    Server::Tell(NOTICE_MSG_S_TO_C{
        .szMsg = Text<65>(Talk::News(turn++)), .byType = U8(eChatting::Notice), .tTime = I64(Now())});
}

// One of many things, as long as the player listens. Whoever comes back is met by one crowd, not by two.
void GoOn() {
    static int crowd = 0;
    Server::Repeat(20s, [own = ++crowd, turn = 0](float) mutable {
        if (own != crowd || !Server::IsHeard(LINE::CHAT)) return false;
        ++turn;
        turn % 20 == 0   ? GameTells()
        : turn % 10 == 5 ? SomebodyFinds()
        : turn % 4 == 2  ? GuildTalks()
                         : SomebodyTalks();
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
        if (isForGuild) Server::Later(2s, GuildTalks);
        return NOTICE_MSG_S_TO_C{req.byRank, req.szSendId, req.szMsg, req.byType, req.wIdx, I64(Now())};
    },
    [](const CHAT_GUILD_CONNECT_REQ_C_TO_S& req) {
        return Decided<CHAT_GUILD_CONNECT_RES_S_TO_C>(IsInGuild(req.GuildChannel));
    },
    [](const CHAT_GUILD_DISCONNECT_REQ_C_TO_S&) { return CHAT_GUILD_DISCONNECT_RES_S_TO_C(); },
    [](const LIVE_REQ_C_TO_S&) {},
};
