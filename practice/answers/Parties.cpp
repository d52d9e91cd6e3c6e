#include "practice/answers/Parties.h"

#include "net/protocol/Friend.h"
#include "practice/Answers.h"
#include "practice/answers/Heroes.h"

static I64 SerialAt(const List<UNIT_DATA_S>& units, std::size_t place) {
    return place < units.size() ? units[place].Serial : I64();
}

// As many as there are heroes for, but only the first three.
static void Fill(PARTYINFO_RES_S_TO_C::Set& set) {
    constexpr int Members = 5, Filled = 3;
    for (int i = 0; i < Filled; ++i) {
        for (int m = 0; m < Members; ++m) set.aParty[i][m] = SerialAt(heroes->units, i * Members + m);
        set.aParty[i][ePartyPos::Pet] = SerialAt(heroes->pets, i);
        set.aLeader[i] = set.aParty[i][ePartyPos::FrontLeft];
    }
}

// A beginner has no parties where he can't fight yet: they would only bind his heroes.
void Parties::Begin() {
    for (auto& set : sets) set.aFriendPos = Each{255};
    Fill(sets[eParty::Normal]);
}
void Parties::Lend() {
    Begin();
    std::ranges::for_each(sets, Fill);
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

// False when the game was wrong about somebody.
bool Take(Set& set, int party, const Array<I64, 6>& members, I64 leader, U8 friendPlace) {
    set.aParty[party] = members;
    set.aLeader[party] = leader;
    set.aFriendPos[party] = friendPlace;
    auto& away = parties->away;
    if (friendPlace == NoPlace && &set == &parties->sets[away.type] && party == away.party) away = {};
    auto isWrong = [](I64 serial) { return serial != 0 && !IsOwned(serial); };
    bool isRight = std::ranges::none_of(members, isWrong);
    std::ranges::replace_if(set.aParty[party], isWrong, I64());
    return isRight;
}

// Whoever makes room for a friend hands the lead on. The game says it again when the line was lost, and by
// then another one leads.
bool HasLed(const Set& set, const UPDATE_PARTYINFO_REQ_C_TO_S& req) {
    const auto& away = parties->away;
    bool isSaidAgain =
        away.serial == req.UnitSerial && away.type == req.byPartyType && away.party == req.byIdx;
    return isSaidAgain ? away.wasLeader != 0 : set.aLeader[req.byIdx] == req.UnitSerial;
}

Replies Correct(int type) { return UPDATE_PARTYINFO_RES_S_TO_C{U8(type), parties->sets[type].aParty}; }

}

void Parties::BringBack() {
    auto back = std::exchange(away, {});
    Set& set = sets[back.type];
    Array<I64, 6>& party = set.aParty[back.party];
    bool isThere = std::ranges::find(party, back.serial) != party.end();
    if (back.serial == 0 || isThere || party[back.place] != 0) return;
    party[back.place] = back.serial;
    if (back.wasLeader) set.aLeader[back.party] = back.serial;
}

static const Answers answers{
    [](const PARTYINFO_REQ_C_TO_S&) {
        parties->BringBack();
        return PARTYINFO_RES_S_TO_C{.aSet = parties->sets};
    },
    [](const SELECT_PARTY_REQ_C_TO_S& req) { FindSet(req.byPartyType, req.byCurPartyIdx); },
    [](const UPDATE_PARTYLEADER_REQ_C_TO_S& req) {
        if (Set* set = FindSet(req.byPartyType, req.byCurPartyIdx)) set->aLeader = req.aLeader;
    },
    [](const UPDATE_PARTYINFO_REQ_C_TO_S& req) -> Replies {
        Set* set = FindSet(req.byPartyType, req.byCurPartyIdx);
        if (!set || req.byIdx >= std::ssize(set->aParty)) return {};
        if (req.UnitSerial != 0 && req.byUnitIdx < std::ssize(req.aParty))
            parties->away = {req.UnitSerial, req.byPartyType, req.byIdx, req.byUnitIdx,
                             U8(HasLed(*set, req))};
        bool isRight = Take(*set, req.byIdx, req.aParty, req.LeaderSerial, req.byFriend);
        return isRight ? Replies() : Correct(req.byPartyType);
    },
    [](const UPDATE_PARTYINFO_ALL_REQ_C_TO_S& req) -> Replies {
        Set* set = FindSet(req.byPartyType, req.byCurPartyIdx);
        if (!set) return {};
        bool isRight = true;
        for (int i = 0; i < std::ssize(req.aParty); ++i) {
            // The first place stands for none as well.
            bool isFree = req.aParty[i][req.aFriendPos[i]] == 0;
            U8 friendPlace = isFree ? req.aFriendPos[i] : NoPlace;
            isRight &= Take(*set, i, req.aParty[i], req.aLeader[i], friendPlace);
        }
        return isRight ? Replies() : Correct(req.byPartyType);
    },

    // The game knows the player's friends already.
    [](const EXPLORER_INFO_REQ_C_TO_S&) { return EXPLORER_INFO_RES_S_TO_C(); },
    [](const FRIEND_ITEM_SET_REQ_C_TO_S&) {},
};
