#pragma once

#include "net/protocol/Store.h"
#include "practice/Account.h"

// What the changing store has on its shelves for the player. Whoever sells him something asks it when the
// article is one of eStore::Refresh:
//
//     if (!refreshStore->Sells(req)) return Refused(…);
//     …
//     replies.emplace_back(refreshStore->TakeAway(req));

struct RefreshShelves {
    REFRESH_STORE_INFO_S info;

    // The article lies where the request says, and hasn't been bought.
    bool Sells(const USE_STORE_REQ_C_TO_S& req);
    REFRESH_STORE_BUY_RES_S_TO_C TakeAway(const USE_STORE_REQ_C_TO_S& req);
    void Lend();
    FIELDS(info)
};
inline Kept<RefreshShelves> refreshStore;
