#include "practice/answers/Parties.h"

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

static const Answers answers{
    [](const PARTYINFO_REQ_C_TO_S&) { return PARTYINFO_RES_S_TO_C{.aSet = parties->sets}; },
};
