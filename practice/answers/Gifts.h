#pragma once

#include "data/tables/RewTbl.h"
#include "net/protocol/Gift.h"
#include "practice/Account.h"
#include "practice/Line.h"
#include "practice/Make.h"

// The gift box, to which rewards come that can wait, and presents of friends.

struct Present {
    eGiftType type; // says what it is for
    std::string_view code;
    int count = 1;
    eRewardType reward = eRewardType::Item;
    std::string_view sender = "";
    Line title = {};
    int lasts = -1; // seconds, or for ever
};

struct Gifts {
    List<GIFT_DATA_S> waiting;
    I64 tFromFriend; // when somebody has thought of him last

    // Something for the player. He is told by the reply.
    ADD_GIFT_RES_S_TO_C Add(const Present& present, std::int64_t date = Now());
    // The same from a friend, whose present is announced.
    SEND_GIFT_RES_S_TO_C AddFromFriend(const Present& present);
    // What he has earned and not taken while there was time: a reward, or all those of a place in a ranking.
    ADD_GIFT_RES_S_TO_C Keep(Present reward, const Line& title);
    void Keep(const CRankRewData& tier, const Line& title);
    void Lend();
    FIELDS(waiting, tFromFriend)
};
inline Kept<Gifts> gifts;
