/*
 * Answers with the server's time, keeps the player's alarm choices in his record, and gives a
 * coupon an empty reply.
 */
#include "practice/Answers.h"

// The player's own record, and the time.

static const Answers user{
    [](const SERVER_TIME_REQ_C_TO_S&) { return SERVER_TIME_RES_S_TO_C{.tCurServerTime = I64(Now())}; },
    [](const USER_EVENTALRAM_REQ_C_TO_S& req) {
        // Filled by position, so the order here must stay that of the option's fields.
        player.option = {req.byEvent,   req.byRaid,   req.byBoss, req.byNote,
                         req.byQuorrin, req.byWanted, req.byGift};
    },
    [](const COUPON_REQ_C_TO_S&) { return COUPON_RES_S_TO_C(); },
};
