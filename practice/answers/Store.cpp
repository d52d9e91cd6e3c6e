#include "net/protocol/Store.h"

#include "net/protocol/User.h"
#include "practice/Answers.h"

// What the store has on offer, and the player's subscriptions.

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) { return PERIODGOODSINFO_RES_S_TO_C(); },
};
