/*
 * Keeps the list of friendships and plays the other side of it. Each entry in known has one flag:
 * a friend, somebody waiting for the player, or somebody whose answer he awaits. Wait adds a
 * pending entry, Befriend turns it into a friend, and End removes it, each returning the message
 * that tells the game. What other people do runs later through Server::Later, so these steps look
 * at the entry again before they act.
 */
#include "practice/answers/Friends.h"

#include "data/tables/ExpTbl.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/User.h"
#include "practice/Pages.h"
#include "practice/People.h"
#include "practice/Server.h"
#include "practice/answers/Guild.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

// Friends: who asks whom, what becomes of it, and visits to any other player.

using namespace std::chrono_literals;
using enum FRIEND_FLAG;

// The pointer leads into known, so it must not be used after an entry has been added or removed.
Friendship* Friends::Find(std::string_view name) {
    auto found = std::ranges::find(known, name, [](auto& each) { return ToText(each.szName); });
    return found == known.end() ? nullptr : &*found;
}
Friendship* Friends::Find(std::string_view name, FRIEND_FLAG how) {
    Friendship* found = Find(name);
    return found && found->byFlag == U8(how) ? found : nullptr;
}

int Friends::Count(FRIEND_FLAG how) const {
    return static_cast<int>(std::ranges::count(known, U8(how), &Friendship::byFlag));
}

void Friends::LetRest(std::string_view name) {
    constexpr int Rest = 10 * Minute;
    Friendship* helper = Find(name, NORMAL);
    if (!helper) return;
    // The time stored is when the rest ends, not when it began.
    helper->tExplore = Now() + Rest;
    Server::Tell(EXPLORE_WITH_FRIEND_RES_S_TO_C{.szFriendName = helper->szName, .date = helper->tExplore});
}

void Friends::Lend() {
    for (std::string_view name : {"Anselm", "Mirela", "새벽별", "Jorund", "Pilvi"})
        known.push_back({Text<14>(name), U8(NORMAL)});
    known.push_back({Text<14>("Oswin"), U8(ACCEPT_WAIT)});
    known.push_back({Text<14>("달토끼"), U8(REQUEST_WAIT)});
}

namespace {

FRIEND_DATA_S RecordOf(const Person& person, const Friendship& friendship) {
    return {.szFriendName = Text<14>(person.name),
            .byLevel = U8(person.level),
            .tLastLogin = I64(person.LastLogin()),
            .byFlag = friendship.byFlag,
            .tHCoin = friendship.tHCoin,
            .tExplore = friendship.tExplore,
            .leaderUnitData = person.Leader()};
}

ARENA_RANK_DATA_S Recommend(const Person& person) {
    return {.szUserName = Text<14>(person.name),
            .byLevel = U8(person.level),
            .tLastLogin = I64(person.LastLogin()),
            .LeaderUnitData = People::InRanking(person.Leader())};
}

// Entries that still wait for an answer take no place; the limit comes from the row of the
// player's level.
bool IsFull() { return friends->Count(NORMAL) >= UserExpTbl::GetData(player->data.byLevel)->nFriend; }

// Waits for an answer, his own or the player's; the latest stands first.
INVITE_FRIEND_RES_S_TO_C Wait(const Person& person, FRIEND_FLAG how) {
    Friendship friendship{Text<14>(person.name), U8(how)};
    friends->known.insert(friends->known.begin(), friendship);
    return {.data = RecordOf(person, friendship)};
}

// The name is taken by value, because the entry it may come from is erased here. A name that isn't
// in the list changes nothing, and the reply is the same.
template <class Reply> Reply End(Text<14> name) {
    std::erase_if(friends->known, [&](auto& each) { return each.szName == name; });
    return {.szFriendName = name};
}

ACCEPT_FRIEND_RES_S_TO_C Befriend(Text<14> name) {
    // The waiting entry goes first, so that the name doesn't stand in the list twice.
    auto res = End<ACCEPT_FRIEND_RES_S_TO_C>(name);
    friends->known.push_back({name, U8(NORMAL)});
    Happened(eQuestGoal::Accept_Friend);
    Happened(eQuestGoal::Friend_Count);
    return res;
}

// Others decide. Whoever is far ahead has more friends than he can look after, and rivals soon have seen
// enough.

void Leave(Text<14> name) {
    // Two minutes have passed, and the player may have ended the friendship himself.
    if (friends->Has(ToText(name))) Server::Tell(End<DELETE_FRIEND_RES_S_TO_C>(name));
}

void Answer(const Person& person) {
    constexpr int Far = 25;
    Text<14> name(person.name);
    // Several timers can be running for one request, as each look at the friend list starts
    // another. The first to come settles it, and the others stop here.
    if (!friends->Find(person.name, REQUEST_WAIT)) return;
    People::WasHere(person.name);
    // For a player of level 20, somebody of level 45 still accepts and one of level 46 declines.
    if (person.level > player->data.byLevel + Far) return Server::Tell(End<REJECT_FRIEND_RES_S_TO_C>(name));
    Server::Tell(Befriend(name));
    if (person.guild == "Tidecallers") Server::Later(2min, [=] { Leave(name); });
}

// 23 hours away counts as daily, 24 doesn't.
bool ComesDaily(const Person& person) { return person.hoursAway * Hour < Day; }

void AnswerLater(const Person& person, std::chrono::seconds time) {
    // Anyone who doesn't come daily gives no answer, and the request stays open. The timer holds a
    // reference, so person has to outlive it and must not be a temporary copy.
    if (ComesDaily(person)) Server::Later(time, [&person] { Answer(person); });
}

List<const Person*> Strangers() {
    List<const Person*> strangers;
    for (const Person& person : People::All())
        if (!friends->Find(person.name)) strangers.push_back(&person);
    return strangers;
}

// Somebody who has seen the player look around, as long as nobody else waits for him. He doesn't wait for
// ever.
void SomebodyInvites() {
    List<const Person*> strangers = Strangers();
    std::erase_if(strangers, [](const Person* person) { return !ComesDaily(*person); });
    // Has to come before the roll, which needs at least one person to choose from.
    if (friends->Count(ACCEPT_WAIT) > 0 || strangers.empty()) return;
    const Person& person = *strangers[Roll(int(strangers.size()))];
    People::WasHere(person.name);
    Server::Tell(Wait(person, ACCEPT_WAIT));
    Server::Later(10min, [&person] {
        // If the player has accepted or declined meanwhile, there is nothing left to withdraw.
        if (friends->Find(person.name, ACCEPT_WAIT))
            Server::Tell(End<REJECT_FRIEND_RES_S_TO_C>(Text<14>(person.name)));
    });
}

// The player decides

Replies Invite(const INVITE_FRIEND_REQ_C_TO_S& req) {
    using Reply = INVITE_FRIEND_RES_S_TO_C;
    std::string name = ToText(req.szFriendName);
    const Person* person = People::Find(name);
    // Asked first so that an existing friend gets his own result; the line below would refuse him
    // too, but as a plain failure.
    if (friends->Has(name)) return Refused<Reply>(NET_RESULT::RES_EXIST_FRIEND);
    if (!person || friends->Find(name) || IsFull()) return Refused<Reply>(NET_RESULT::RES_FAILED);
    AnswerLater(*person, 8s);
    return Wait(*person, REQUEST_WAIT);
}

// What he may only do to somebody whom he knows in this way.
template <class Reply> Reply EndIf(bool isTrue, Text<14> name) {
    return isTrue ? End<Reply>(name) : Refused<Reply>(NET_RESULT::RES_FAILED);
}

HCOIN_TO_FRIEND_RES_S_TO_C SendHeroCoin(Text<14> name) {
    using Reply = HCOIN_TO_FRIEND_RES_S_TO_C;
    Friendship* receiver = friends->Find(ToText(name), NORMAL);
    if (!receiver) return Refused<Reply>(NET_RESULT::RES_FAILED);
    // Calendar days are compared, not 24 hours: after a coin at 23:50 the next can go at 00:10.
    if (DayOf(receiver->tHCoin) == DayOf(Now())) return Refused<Reply>(NET_RESULT::RES_HCOIN_TIME_LIMIT);
    receiver->tHCoin = Now();
    return {.szFriendName = name, .date = receiver->tHCoin};
}

VISIT_USER_RES_S_TO_C Visit(const Person& person) {
    Person::Party party = person.GetParty();
    Row<CUserExpData> next = UserExpTbl::GetData(person.level + 1);
    return {.szUserName = Text<14>(person.name),
            .PartyLeaderUnitIndex = U8(party.leader),
            .Arena_Class = U8(person.ArenaClass()),
            .UnitData = party.units,
            .UnitItemData = party.equip,
            .szComment = Text<31>(person.comment),
            .nExp = I32((next->nPrevNeedTotalExp + next->nNeedTotalExp) / 2),
            .nLevel = I32(person.level),
            .nRanking = I32(person.rank),
            .LeaderUnitData = party.units[party.leader],
            .LeaderUnitItemData = party.equip[party.leader],
            .szGuildName = Guilds::Of(person)};
}

}

static const Answers answers{
    [](const FRIENDINFO_REQ_C_TO_S&) {
        List<FRIEND_DATA_S> records;
        for (const Friendship& friendship : friends->known) {
            const Person* person = People::Find(ToText(friendship.szName));
            if (!person) continue;
            records.push_back(RecordOf(*person, friendship));
            // Requests still open get a new timer whenever the list is asked for, so one whose
            // timer was lost is answered all the same.
            if (friendship.byFlag == U8(REQUEST_WAIT)) AnswerLater(*person, 1min);
        }
        FRIENDINFO_RES_S_TO_C res{.byEnd = U8(1)};
        res.wCnt = Fill(res.aFriendData, records);
        return res;
    },
    [](const FIND_EXPLORER_REQ_C_TO_S&) {
        FIND_EXPLORER_RES_S_TO_C res;
        List<const Person*> strangers = Strangers();
        for (ARENA_RANK_DATA_S& record : res.aExplorerData) {
            if (strangers.empty()) break;
            auto next = strangers.begin() + Roll(int(strangers.size()));
            record = Recommend(**next);
            // Taken out so that nobody is recommended twice. With too few strangers the remaining
            // records stay empty.
            strangers.erase(next);
        }
        Server::Later(20s, SomebodyInvites);
        return res;
    },
    [](const FIND_FRIEND_REQ_C_TO_S& req) {
        const Person* person = People::Find(ToText(req.szFriendName));
        if (!person) return Refused<FIND_FRIEND_RES_S_TO_C>(NET_RESULT::RES_FAILED);
        return FIND_FRIEND_RES_S_TO_C{.data = RecordOf(*person, {})};
    },
    [](const INVITE_FRIEND_REQ_C_TO_S& req) { return Invite(req); },
    [](const ACCEPT_FRIEND_REQ_C_TO_S& req) {
        if (!friends->Find(ToText(req.szFriendName), ACCEPT_WAIT) || IsFull())
            return Refused<ACCEPT_FRIEND_RES_S_TO_C>(NET_RESULT::RES_FAILED);
        return Befriend(req.szFriendName);
    },
    [](const REJECT_FRIEND_REQ_C_TO_S& req) {
        std::string name = ToText(req.szFriendName);
        // Covers both kinds of waiting, so the player can decline an invitation or take back his
        // own request. A friend has to be removed by the request below.
        return EndIf<REJECT_FRIEND_RES_S_TO_C>(friends->Find(name) && !friends->Has(name), req.szFriendName);
    },
    [](const DELETE_FRIEND_REQ_C_TO_S& req) {
        return EndIf<DELETE_FRIEND_RES_S_TO_C>(friends->Has(ToText(req.szFriendName)), req.szFriendName);
    },
    [](const HCOIN_TO_FRIEND_REQ_C_TO_S& req) { return SendHeroCoin(req.szFriendName); },
    [](const VISIT_USER_REQ_C_TO_S& req) {
        const Person* person = People::Find(ToText(req.szUserName));
        return person ? Visit(*person) : VISIT_USER_RES_S_TO_C{{I32(NET_RESULT::RES_FAILED)}};
    },
};
