#pragma once

#include "data/tables/Rewards.h"
#include "net/protocol/Gift.h"
#include "practice/Account.h"

// The gift box, to which rewards come that can wait.

struct Gifts {
    List<GIFT_DATA_S> waiting;

    // Something for the player. He is told by the reply.
    ADD_GIFT_RES_S_TO_C Add(std::string_view title, std::string_view code, int count, eRewardType reward);
    void Lend();
    FIELDS(waiting)
};
inline Kept<Gifts> gifts;
