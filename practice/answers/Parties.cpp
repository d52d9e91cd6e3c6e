#include "practice/answers/Parties.h"

#include "net/protocol/Friend.h"
#include "practice/Answers.h"
#include "practice/answers/Heroes.h"

static I64 SerialAt(const List<UNIT_DATA_S>& units, std::size_t place) {
    return place < units.size() ? units[place].Serial : I64();
}

// As many as there are heroes for, but only the first three.
void Parties::Begin() {
    constexpr int Members = 5, Filled = 3;
    for (auto& set : sets) {
        set.aFriendPos = Each{255};
        for (int i = 0; i < Filled; ++i) {
            for (int m = 0; m < Members; ++m) set.aParty[i][m] = SerialAt(heroes->units, i * Members + m);
            set.aParty[i][ePartyPos::Pet] = SerialAt(heroes->pets, i);
            set.aLeader[i] = set.aParty[i][ePartyPos::FrontLeft];
        }
    }
}

namespace {

using Set = PARTYINFO_RES_S_TO_C::Set;
constexpr U8 NoPlace{255};

// None for a kind that has none, or when there is no such party.
Set* FindSet(int type, int current) {
    if (type >= std::ssize(parties->sets) || current >= std::ssize(parties->sets[type].aParty))
        return nullptr;
    parties->sets[type].byCurPartyIdx = current;
    return &parties->sets[type];
}

bool IsOwned(I64 serial) {
    auto isHe = [&](const UNIT_DATA_S& unit) { return unit.Serial == serial; };
    return std::ranges::any_of(heroes->units, isHe) || std::ranges::any_of(heroes->pets, isHe);
}

void Take(Set& set, int party, const Array<I64, 6>& members, I64 leader, U8 friendPlace) {
    set.aParty[party] = members;
    for (I64& serial : set.aParty[party])
        if (!IsOwned(serial)) serial = 0;
    set.aLeader[party] = leader;
    set.aFriendPos[party] = friendPlace;
}

// The game is told when it was wrong about who is there.
template <class Asked> Replies Correct(int type, const Asked& asked, const Asked& taken) {
    auto same = [](const Array<I64, 6>& a, const Array<I64, 6>& b) { return std::ranges::equal(a, b); };
    if (std::ranges::equal(asked, taken, same)) return {};
    return UPDATE_PARTYINFO_RES_S_TO_C{U8(type), parties->sets[type].aParty};
}

// Whoever has made room for a friend comes back, even if the game has ended meanwhile.
void BringBack() {
    auto& away = parties->away;
    Array<I64, 6>& party = parties->sets[away.type].aParty[away.party];
    bool isThere = std::ranges::find(party, away.serial) != party.end();
    if (away.serial != 0 && !isThere && party[away.place] == 0) party[away.place] = away.serial;
    away = {};
}

}

static const Answers answers{
    [](const PARTYINFO_REQ_C_TO_S&) {
        BringBack();
        return PARTYINFO_RES_S_TO_C{.aSet = parties->sets};
    },
    [](const SELECT_PARTY_REQ_C_TO_S& req) { FindSet(req.byPartyType, req.byCurPartyIdx); },
    [](const UPDATE_PARTYLEADER_REQ_C_TO_S& req) {
        if (Set* set = FindSet(req.byPartyType, req.byCurPartyIdx)) set->aLeader = req.aLeader;
    },
    [](const UPDATE_PARTYINFO_REQ_C_TO_S& req) -> Replies {
        Set* set = FindSet(req.byPartyType, req.byCurPartyIdx);
        if (!set || req.byIdx >= std::ssize(set->aParty)) return {};
        Take(*set, req.byIdx, req.aParty, req.LeaderSerial, req.byFriend);
        if (req.UnitSerial != 0 && req.byUnitIdx < std::ssize(req.aParty))
            parties->away = {req.UnitSerial, req.byPartyType, req.byIdx, req.byUnitIdx};
        return Correct(req.byPartyType, std::span(&req.aParty, 1),
                       std::span(&std::as_const(set->aParty[req.byIdx]), 1));
    },
    [](const UPDATE_PARTYINFO_ALL_REQ_C_TO_S& req) -> Replies {
        Set* set = FindSet(req.byPartyType, req.byCurPartyIdx);
        if (!set) return {};
        for (int i = 0; i < std::ssize(req.aParty); ++i) {
            // The first place stands for none as well.
            bool isFree = req.aParty[i][req.aFriendPos[i]] == 0;
            Take(*set, i, req.aParty[i], req.aLeader[i], isFree ? req.aFriendPos[i] : NoPlace);
        }
        return Correct(req.byPartyType, req.aParty, set->aParty);
    },

    // The game knows the player's friends already.
    [](const EXPLORER_INFO_REQ_C_TO_S&) { return EXPLORER_INFO_RES_S_TO_C(); },
    [](const FRIEND_ITEM_SET_REQ_C_TO_S&) {},
};
