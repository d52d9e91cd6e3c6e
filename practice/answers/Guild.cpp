#include "net/protocol/Guild.h"

#include "core/Def.h"
#include "net/protocol/Chat.h"
#include "net/protocol/NetResult.h"
#include "practice/Pages.h"
#include "practice/People.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Player.h"

// The player's guild and what is said in it.

namespace {

constexpr std::string_view LentGuild = "Lanternwatch", Master = "Anselm";
constexpr int Number = 1; // also that of its channel in the chat

struct Membership {
    GUILD_DATA_S guild; // without a number: none
    List<GUILDCHAT_DATA_S> chat;

    void Lend();
    void Say(const GUILDCHAT_DATA_S& line);
    FIELDS(guild, chat)
};
Kept<Membership> membership;

GUILD_MEMBER_DATA_S RecordOf(const Person& person) {
    return {.szName = Text<14>(person.name),
            .byLv = U8(person.level),
            .nGrade = I32(person.name == Master ? eGuildGrade::eGD_Master : eGuildGrade::eGD_NewMember),
            .leaderUnitData = person.Leader(),
            .nLastLogin = I64(person.LastLogin()),
            .nArenaRank = I32(person.rank)};
}

GUILD_MEMBER_DATA_S RecordOfPlayer() {
    return {.szName = player->data.chName,
            .byLv = player->data.byLevel,
            .nGrade = I32(eGuildGrade::eGD_NewMember),
            .leaderUnitData = heroes->units[0],
            .nLastLogin = I64(Now())};
}

}

void Membership::Lend() {
    const Person& master = *People::Find(Master);
    guild = {.nSeq = I64(Number),
             .szName = Text<16>(LentGuild),
             .szIntroduce = Text<31>("Friendly, and up late"),
             .szNotice = Text<31>("Raid on Saturday!"),
             .nLv = I32(4),
             .szMaster = Text<14>(Master),
             .byMasterLv = U8(master.level),
             .leaderUnitData = master.Leader()};
    Say({U8(master.ArenaClass()), Text<14>(Master), Text<65>("Who comes along tonight?"),
         I64(Now() - 2 * Hour)});
}

void Membership::Say(const GUILDCHAT_DATA_S& line) {
    chat.push_back(line);
    if (chat.size() > Def::GUILD_CHATTING_CNT) chat.erase(chat.begin());
}

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) {
        return GUILD_DATA_INFO_RES_S_TO_C{.guildInfo = {.m_nLeaderUnitSerial = heroes->face,
                                                        .m_nGuildChannel = membership->guild.nSeq,
                                                        .m_szGuildName = membership->guild.szName}};
    },
    On(MSGT_GUILD::_GUILD_FRIST_CONNECT_INFO_REQ_C_TO_S,
       [](const GUILD_INFO_REQ_C_TO_S&) {
           List<GUILD_MEMBER_DATA_S> members{RecordOfPlayer()};
           for (const Person* person : People::OfGuild(ToText(membership->guild.szName)))
               members.push_back(RecordOf(*person));
           GUILD_INFO_RES_S_TO_C res{{I32(NET_RESULT::RES_GUILD_FRIST_CONNECT_SUCCESS)}};
           res.GuildData = membership->guild;
           res.nCnt = res.GuildData.nMemberCnt = Fill(res.aGuildMemberData, members);
           return res;
       }),
    [](const GUILD_CHAT_INFO_REQ_C_TO_S&) {
        GUILD_CHAT_INFO_RES_S_TO_C res{{I32(NET_RESULT::RES_GUILD_CHAT_INFO_SUCCESS)}};
        Fill(res.aGuildChatData, membership->chat);
        return res;
    },
    [](const MSG_GUILD_REQ_C_TO_S& req) {
        membership->Say({req.byRank, req.szSendId, req.szMsg, I64(Now())});
    },
};
