/*
 * Links the store's server messages to the functions that take them in, and clears what is kept of
 * the store between uses. Both jobs are done by static objects that are built as the program
 * starts, so nothing here is called by name. Each row of the table gives a message type, a name
 * and a receiver, and may add options on which results are let through.
 */
#include "player/Replies.h"
#include "net/Handler.h"
#include "player/Forgets.h"
#include "store/Package.h"
#include "store/RefreshStore.h"
#include "store/Store.h"

namespace Net {

using enum NET_RESULT;

// Whatever isn't a success says why not, and the player can go on.
static const ReplyOptions SoldOrReason{
    .only = RES_SUCCESS,
    .besides = {RES_STORE_PERIOD, RES_STORE_SUBSCRIBE, RES_STORE_LV_UP_PACK_0, RES_STORE_LV_UP_PACK_1},
    .release = NothingWaits};

static const Handlers store{
    On<REFRESH_STORE_INFO_RES_S_TO_C>("Net_RefreshStoreInfo", RefreshStore::RecvInfo),
    On<PERIODGOODSINFO_RES_S_TO_C>("Net_PeriodGoodsInfo", User::RecvPeriodGoodsInfo),
    On<MILEAGE_GIFT_RES_S_TO_C>("Net_MileageGift", Store::RecvMileageGift, OrReason),
    On<USE_STORE_RES_S_TO_C>("Net_UseStoreRes", Store::RecvUseStoreRes, SoldOrReason),
    On<USE_STORE_GACHA_RES_S_TO_C>("Net_UseStoreGachaRes", Store::RecvUseStoreGachaRes, OrReason),
    On<USE_STORE_GACHA_11_RES_S_TO_C>("Net_UseStoreGacha11Res", Store::RecvUseStoreGacha11Res, OrReason),
    On<CHECK_SUBSCRIBE_RES_S_TO_C>("Net_CheckSubscribeRes", Store::RecvCheckSubscribeRes,
                                   {.hide = eHide::Before, .only = RES_SUCCESS, .release = NothingWaits}),
    On<USE_ADVERTISE_RES_S_TO_C>("Net_UseAdvertiseRes", Store::RecvUseAdevertiseRes, OrReason),
    On<REFRESH_STORE_GACHA_RES_S_TO_C>("Net_RefreshStoreGachaRes", RefreshStore::RecvStoreGacha,
                                       {.hide = eHide::Before, .only = RES_SUCCESS, .release = NothingWaits}),
    On<REFRESH_STORE_BUY_RES_S_TO_C>("Net_RefreshStoreBuyRes", RefreshStore::RecvBuyItem, OrReason),
    On<REFRESH_STORE_RENEWAL_RES_S_TO_C>("Net_RefreshStoreRenewalRes", RefreshStore::RecvRenewalItem,
                                         OrReason),
};

// Store::m_aItem isn't cleared, as Init builds it from the tables and not from what the player
// has. RefreshStore and Package clear their own state.
static const Forgets forgets{[] {
    Store::m_StoreData = nullptr;
    Store::m_aEventUnitTbl.clear();
    // Both are shared pointers, so this also gives up the store's hold on the items.
    Store::m_BaseItem = Store::m_ResetItem = nullptr;
    RefreshStore::Forget();
    Package::Forget();
}};

}
