#include "practice/answers/Friends.h"

#include "data/tables/ExpTbl.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/User.h"
#include "practice/Pages.h"
#include "practice/People.h"

// Friends, and visits to any other player.

bool Friends::Has(std::string_view name) const {
    auto friendship = std::ranges::find(known, name, [](auto& each) { return ToText(each.szName); });
    return friendship != known.end() && friendship->byFlag == U8(FRIEND_FLAG::NORMAL);
}

void Friends::LetRest(std::string_view name) {
    constexpr int Rest = 10 * Minute;
    for (Friendship& friendship : known)
        if (friendship.szName == name) friendship.tExplore = Now() + Rest;
}

void Friends::Lend() {
    for (std::string_view name : {"Anselm", "Mirela", "새벽별", "Jorund", "Pilvi"})
        known.push_back({Text<14>(name), U8(FRIEND_FLAG::NORMAL)});
    known.push_back({Text<14>("Oswin"), U8(FRIEND_FLAG::ACCEPT_WAIT)});
    known.push_back({Text<14>("달토끼"), U8(FRIEND_FLAG::REQUEST_WAIT)});
}

namespace {

FRIEND_DATA_S RecordOf(const Person& person, const Friendship& friendship) {
    return {.szFriendName = Text<14>(person.name),
            .byLevel = U8(person.level),
            .tLastLogin = I64(person.LastLogin()),
            .byFlag = friendship.byFlag,
            .tExplore = friendship.tExplore,
            .leaderUnitData = person.Leader()};
}

VISIT_USER_RES_S_TO_C Visit(const Person& person) {
    Person::Party party = person.GetParty();
    return {.szUserName = Text<14>(person.name),
            .PartyLeaderUnitIndex = U8(party.leader),
            .Arena_Class = U8(person.ArenaClass()),
            .UnitData = party.units,
            .UnitItemData = party.equip,
            .szComment = Text<31>(person.comment),
            .nExp = I32(UserExpTbl::GetData(person.level + 1)->nPrevNeedTotalExp + 1000),
            .nLevel = I32(person.level),
            .nRanking = I32(person.rank),
            .LeaderUnitData = party.units[party.leader],
            .LeaderUnitItemData = party.equip[party.leader],
            .szGuildName = Text<16>(person.guild)};
}

}

static const Answers answers{
    [](const FRIENDINFO_REQ_C_TO_S&) {
        List<FRIEND_DATA_S> records;
        for (const Friendship& friendship : friends->known)
            if (const Person* person = People::Find(ToText(friendship.szName)))
                records.push_back(RecordOf(*person, friendship));
        FRIENDINFO_RES_S_TO_C res{.byEnd = U8(1)};
        res.wCnt = Fill(res.aFriendData, records);
        return res;
    },
    [](const VISIT_USER_REQ_C_TO_S& req) {
        const Person* person = People::Find(ToText(req.szUserName));
        return person ? Visit(*person) : VISIT_USER_RES_S_TO_C{{I32(NET_RESULT::RES_FAILED)}};
    },
};
