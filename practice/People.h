#pragma once

#include "net/protocol/Party.h"
#include "practice/Line.h"
#include "practice/Make.h"

// The other players: friends, members of guilds, opponents, partners, whoever stands in a ranking. A line of
// People.cpp describes each, and what the messages say of them is made from that:
//
//     record.leaderUnitData = People::Find("Anselm")->Leader();

struct Person {
    std::string_view name;
    int level = 1;
    int rank = 0; // in the arena
    int team = 0; // of People.cpp's
    int hoursAway = 0;
    std::string_view guild = "";
    Line comment = {""};

    eBA_Class ArenaClass() const;
    std::int64_t LastLogin() const;
    // For a ranking that began then: everybody fights once, each at his own hour of the first day, and for so
    // many seconds.
    bool HasFoughtSince(std::int64_t begin, std::int64_t seconds) const;

    // One of his parties, each with heroes of its own. All are as good as his level.
    struct Party {
        int leader = 0;                   // his place
        Array<UNIT_DATA_S, 6> units;      // by ePartyPos
        Array<UNIT_ITEM_DATA_S, 6> equip; // what they wear
    };
    Party GetParty(int number = 0) const;
    Array<ITEM_DATA_S, 5> SoulStones() const; // that all of them profit from
    // The hero who stands for him: the leader of his first party.
    UNIT_DATA_S Leader() const;
};

namespace People {

std::span<const Person> All(); // the best of the arena first
// None when there is nobody of that name.
const Person* Find(std::string_view name);
List<const Person*> OfGuild(std::string_view guild);
// Whoever writes, sends or fights has been here. Who isn't one of the players can't be anywhere.
void WasHere(std::string_view name, std::int64_t time = Now());

eBA_Class ArenaClassAt(int rank);
// Who comes after so many of them. Between those whom the game knows by name there are many others.
int RankAt(std::size_t place);
// The part of all who take part that isn't behind a rank; 100 for none.
int PercentAt(int rank);
// What rankings say of a hero.
LEADER_UNIT_DATA_S InRanking(const UNIT_DATA_S& hero);

}
