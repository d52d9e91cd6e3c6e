#include "net/protocol/Store.h"
#include "data/tables/StoreTbl.h"
#include "net/protocol/User.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Player.h"
#include "practice/answers/RefreshStore.h"
#include "store/RefreshStore.h"

// What the stores sell, and what the player has bought there that lasts.

namespace {

using enum NET_RESULT;

struct Purchases {
    Array<I64, 18> aPeriodTime; // by eStorePeriod
    void Lend() {
        aPeriodTime[eStorePeriod::Period] = Now() + 12 * Day;
        aPeriodTime[eStorePeriod::UpdatePack] = Now() - 30 * Day;
    }
    FIELDS(aPeriodTime)
};
Kept<Purchases> purchases;

// Draws and adverts are answered in Draws.cpp.
bool IsPlain(const CStoreData& goods) {
    return goods.estore != eStore::Advertise && goods.itemType != eRewardType::Gacha &&
           goods.itemType != eRewardType::Gacha_11;
}

NET_RESULT Pay(const CStoreData& goods, const USE_STORE_REQ_C_TO_S& req) {
    if (goods.estore != eStore::Refresh) return player->Pay(goods.emoney, static_cast<int>(goods.fCost));
    if (!refreshStore->Sells(req)) return RES_INVALID_STORE_INDEX;
    return player->Pay(goods.emoney, RefreshStore::PriceOf(goods, player->data.nVipGrade));
}

Replies Sell(const CStoreData& goods, const USE_STORE_REQ_C_TO_S& req) {
    NET_RESULT result = bag->RoomFor(goods.GachaCode);
    if (result == RES_SUCCESS) result = Pay(goods, req);
    if (result != RES_SUCCESS) return Refused<USE_STORE_RES_S_TO_C>(result);

    // The game learns of both from notices of their own.
    REWARD_S reward = bag->Give(goods.GachaCode, static_cast<int>(goods.fValue));
    player->TellMoney();
    Replies replies{USE_STORE_RES_S_TO_C{.reward = reward,
                                         .byCostType = U8(static_cast<int>(goods.emoney)),
                                         .nCostValue = player->Balance(goods.emoney),
                                         .aPeriodTime = purchases->aPeriodTime}};
    if (goods.estore == eStore::Refresh) replies.emplace_back(refreshStore->TakeAway(req));
    return replies;
}

}

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) {
        return PERIODGOODSINFO_RES_S_TO_C{.aPeriodTime = purchases->aPeriodTime};
    },
    [](const USE_STORE_REQ_C_TO_S& req) -> Replies {
        Row<CStoreData> goods = StoreTbl::GetData(req.wStoreIdx);
        if (!goods) return Refused<USE_STORE_RES_S_TO_C>(RES_INVALID_STORE_INDEX);
        return IsPlain(*goods) ? Sell(*goods, req) : Replies();
    },
    [](const CHECK_SUBSCRIBE_REQ_C_TO_S&) { return CHECK_SUBSCRIBE_RES_S_TO_C(); },
};
