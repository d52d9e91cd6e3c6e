/*
 * Stocks the shelves of the changing store, one for each tab, and sells from them. A shelf names a
 * row of RefreshStoreTbl in nIdx, keeps the time of its draw in tTime and has a bit in info for
 * each place already bought. Sells has to accept a request before TakeAway marks the place.
 * Shelves that are old enough are restocked free and start their time anew; a paid renewal leaves
 * the time alone and counts towards the next price.
 */
#include "practice/answers/RefreshStore.h"

#include "data/tables/RefreshStoreTbl.h"
#include "data/tables/StoreTbl.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/User.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Player.h"
#include "store/RefreshStore.h"

namespace {

constexpr int Fresh = 3 * Hour;

// Tabs come from requests, so a number outside the array gives null instead of an entry.
REFRESH_STORE_S* TabOf(int tab) {
    return tab >= 0 && tab < std::ssize(refreshStore->info.refreshInfo) ? &refreshStore->info.refreshInfo[tab]
                                                                        : nullptr;
}

// Other goods than those that lie there.
void Restock(int tab, REFRESH_STORE_S& rShelf) {
    List<Row<CRefreshStoreData>> sets;
    Row<CRefreshStoreData> set;
    // Reads from 1 up to the first index without a row, so sets behind a gap in the table would
    // never be drawn.
    for (std::uint16_t i = 1; (set = RefreshStoreTbl::GetData(i)); ++i)
        if (set->eType == static_cast<eRefreshStore>(tab) && i != rShelf.nIdx) sets.push_back(set);
    // If the tab has no other set, the same goods stay, but clearing info makes them all available
    // again.
    if (!sets.empty()) rShelf.nIdx = sets[Roll(static_cast<int>(sets.size()))]->wIdx;
    rShelf.info = 0;
}

// The game's clock may be a little ahead.
bool IsOld(const REFRESH_STORE_S& shelf) {
    constexpr int Ahead = 5;
    // Goods drawn at 12:00:00 count as old from 14:59:55.
    return shelf.tTime + Fresh <= Now() + Ahead;
}

// Null when the shelf's set doesn't exist or has no such place.
Row<CStoreData> ArticleAt(const REFRESH_STORE_S& shelf, int place) {
    Row<CRefreshStoreData> set = RefreshStoreTbl::GetData(static_cast<std::uint16_t>(int(shelf.nIdx)));
    bool isThere = set && place >= 0 && place < std::ssize(set->strCode);
    return isThere ? StoreTbl::GetData(set->strCode[place]) : nullptr;
}

}

// Some goods were drawn a while ago, and one of them has been bought.
void RefreshShelves::Lend() {
    for (int tab = 0; tab < std::ssize(info.refreshInfo); ++tab) {
        Restock(tab, info.refreshInfo[tab]);
        info.refreshInfo[tab].tTime = Now() - 40 * Minute;
    }
    // Has to follow Restock, which clears the bits. Bit 1 is the second place of the first tab.
    info.refreshInfo[0].info = 1 << 1;
}

bool RefreshShelves::Sells(const USE_STORE_REQ_C_TO_S& req) {
    const REFRESH_STORE_S* shelf = TabOf(req.nRefreshStoreTabIdx);
    Row<CStoreData> article = shelf ? ArticleAt(*shelf, req.nRefreshStoreItemIdx) : nullptr;
    // Comparing the index refuses a request for goods that have been replaced since. The shift
    // comes last, when ArticleAt has shown that the place exists.
    return article && article->nIdx == req.wStoreIdx && !(shelf->info >> req.nRefreshStoreItemIdx & 1);
}

// Neither tab nor place is checked here, so call it only for a request that Sells has accepted.
REFRESH_STORE_BUY_RES_S_TO_C RefreshShelves::TakeAway(const USE_STORE_REQ_C_TO_S& req) {
    REFRESH_STORE_S& shelf = *TabOf(req.nRefreshStoreTabIdx);
    // With place 1 bought, info is 2; buying place 3 makes it 2 | 8 = 10.
    shelf.info = shelf.info | std::int64_t(1) << req.nRefreshStoreItemIdx;
    return {.nStoreIdx = req.nRefreshStoreTabIdx, .refreshStore = shelf};
}

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) {
        return REFRESH_STORE_INFO_RES_S_TO_C{.refreshStore = refreshStore->info};
    },
    [](const REFRESH_STORE_GACHA_REQ_C_TO_S& req) {
        REFRESH_STORE_GACHA_RES_S_TO_C res;
        for (int tab : req.aIdx) {
            REFRESH_STORE_S* shelf = TabOf(tab);
            // A tab named twice is skipped the second time, as its tTime is then new.
            if (!shelf || !IsOld(*shelf)) continue;
            Restock(tab, *shelf);
            shelf->tTime = Now();
            refreshStore->info.byRefreshCnt[tab] = 0;
            res.aRefresh[tab] = 1;
        }
        res.refreshStore = refreshStore->info.refreshInfo;
        // The first one says that renewing them is cheap again.
        return Replies{REFRESH_STORE_INFO_RES_S_TO_C{.refreshStore = refreshStore->info}, res};
    },
    // Other goods at once, for more gems each time. Their three hours go on.
    [](const REFRESH_STORE_RENEWAL_REQ_C_TO_S& req) {
        REFRESH_STORE_S* shelf = TabOf(req.nStoreIdx);
        if (!shelf) return Refused<REFRESH_STORE_RENEWAL_RES_S_TO_C>(NET_RESULT::RES_FAILED);
        // A reference: the price is taken from the old count, and the raised one is both kept and
        // sent back.
        U8& renewals = refreshStore->info.byRefreshCnt[req.nStoreIdx];
        if (!player->Pay(&USER_DATA_S::nGem, RefreshStore::PriceOfRenewal(renewals)))
            return Refused<REFRESH_STORE_RENEWAL_RES_S_TO_C>(NET_RESULT::RES_NEED_MORE_GEM);
        Restock(req.nStoreIdx, *shelf);
        renewals += 1;
        return REFRESH_STORE_RENEWAL_RES_S_TO_C{.nStoreIdx = req.nStoreIdx,
                                                .refreshStore = *shelf,
                                                .nGem = player->data.nGem,
                                                .byRefreshCnt = renewals};
    },
};
