/*
 * Sells the stores' plain goods and brings the daily gems of a monthly purchase. Sell asks
 * RoomFor, then Pay, and only then hands anything over, so a refusal costs nothing. Purchases that
 * last leave a time in aPeriodTime, which goes to the game with each sale and with the player's
 * information. Goods of the changing store also pass through refreshStore, which checks them in
 * Pay and marks them as bought at the end of Sell.
 */
#include "net/protocol/Store.h"
#include "data/tables/StoreTbl.h"
#include "net/protocol/User.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Gifts.h"
#include "practice/answers/Guild.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"
#include "practice/answers/RefreshStore.h"
#include "store/RefreshStore.h"

// What the stores sell, and what the player has bought there that lasts.

namespace {

using enum NET_RESULT;

// The times mean different things: Period holds an end, while the packages' entries hold when they
// were bought, with 0 for not yet.
struct Purchases {
    Array<I64, 18> aPeriodTime; // by eStorePeriod
    I64 tGems;                  // when those of the month have come last
    void Lend() {
        aPeriodTime[eStorePeriod::Period] = BeginOf(DayOf(Now()) + 12); // a day less each midnight
        // Any time above 0 counts as bought, so Pay refuses this first package.
        aPeriodTime[eStorePeriod::UpdatePack] = Now() - 30 * Day;
    }
    FIELDS(aPeriodTime, tGems)
};
Kept<Purchases> purchases;

// Whoever has bought gems for a month finds some in his mailbox each day.
void BringGems() {
    constexpr int EachDay = 60;
    // Nothing comes after the end or twice on one day. Missed days aren't made up for: whoever
    // returns after three days finds 60 gems, not 180.
    if (purchases->aPeriodTime[eStorePeriod::Period] < Now() || DayOf(purchases->tGems) == DayOf(Now()))
        return;
    purchases->tGems = Now();
    gifts->Add({eGiftType::Period, "IGem00000", EachDay});
}

// Draws and adverts are answered in Draws.cpp.
bool IsPlain(const CStoreData& goods) {
    return goods.estore != eStore::Advertise && goods.itemType != eRewardType::Gacha &&
           goods.itemType != eRewardType::Gacha_11;
}

// What lies in the packages that cost no money; the app market's never come to this server.
struct Content {
    std::string_view package, code;
    int count;
};
constexpr Content contents[] = {{"PackWind0", "SpPotion0", 7}, {"PackWind0", "UpStone01", 7}};

NET_RESULT RoomFor(const CStoreData& goods) {
    switch (goods.itemType) {
    case eRewardType::Unit:
    case eRewardType::Item:
    case eRewardType::Card: return bag->RoomFor(goods.GachaCode);
    case eRewardType::Package:
        // Counts the entries of the package, not the pieces: PackWind0 has two, so room for 2 is
        // asked, not for 14.
        return bag->RoomFor(contents[0].code,
                            int(std::ranges::count(contents, goods.GachaCode, &Content::package)));
    default: return RES_SUCCESS;
    }
}

// When it was bought; it can't be had again.
I64& BoughtAt(const CStoreData& package) {
    constexpr int FirstPack = 18;
    // Type 18 is the entry UpdatePack itself, 19 the one after it. The result is a reference,
    // through which Pay reads the time and Open sets it.
    return purchases->aPeriodTime[int(eStorePeriod::UpdatePack) + package.nTimeType - FirstPack];
}

REWARD_S Open(const CStoreData& package) {
    BoughtAt(package) = Now();
    REWARD_S reward;
    // Everything in the package is given, but reward keeps only the last: for PackWind0 the seven
    // UpStone01.
    for (const Content& content : contents)
        if (content.package == package.GachaCode) reward = bag->Give(content.code, content.count);
    return reward;
}

// Whatever forbids the purchase is looked at before player->Pay, so money goes only when nothing
// else stands in the way.
NET_RESULT Pay(const CStoreData& goods, const USE_STORE_REQ_C_TO_S& req) {
    if (goods.itemType == eRewardType::Package && BoughtAt(goods) > 0) return RES_INVALID_STORE_INDEX;
    if (goods.estore == eStore::Guild) {
        // Someone without a guild has no member entry and is refused, as is one with too few
        // points.
        GUILD_MEMBER_DATA_S* member = membership->Player();
        if (!member || member->nGuildPoint < goods.nGuildPoint) return RES_INVALID_STORE_INDEX;
    }
    if (goods.estore != eStore::Refresh) return player->Pay(goods.emoney, static_cast<int>(goods.fCost));
    if (!refreshStore->Sells(req)) return RES_INVALID_STORE_INDEX;
    // The changing store has a price of its own that depends on the VIP grade; fCost alone isn't
    // used here.
    return player->Pay(goods.emoney, RefreshStore::PriceOf(goods, player->data.nVipGrade));
}

Replies Sell(const CStoreData& goods, const USE_STORE_REQ_C_TO_S& req) {
    NET_RESULT result = RoomFor(goods);
    // The first failure is kept, so without room nothing is paid.
    if (result == RES_SUCCESS) result = Pay(goods, req);
    if (result != RES_SUCCESS) return Refused<USE_STORE_RES_S_TO_C>(result);

    // The game learns of both from notices of their own.
    bool isPackage = goods.itemType == eRewardType::Package;
    REWARD_S reward = isPackage ? Open(goods) : bag->Give(goods.GachaCode, static_cast<int>(goods.fValue));
    player->TellMoney();
    // Built after Open, so that aPeriodTime already has the time of a package just bought.
    USE_STORE_RES_S_TO_C res{.reward = reward,
                             .byCostType = U8(static_cast<int>(goods.emoney)),
                             .nCostValue = player->Balance(goods.emoney),
                             .aPeriodTime = purchases->aPeriodTime};
    // A package that was bought is answered with this result in place of the usual success.
    if (isPackage) res.nResult = RES_STORE_PERIOD;
    Replies replies{res};
    if (goods.estore == eStore::Refresh) {
        // Allowed here because Pay has had the same request accepted by Sells.
        replies.emplace_back(refreshStore->TakeAway(req));
        Happened(eQuestGoal::Use_RefreshStore);
    }
    return replies;
}

}

static const Answers answers{
    [](const USERINFO_REQ_C_TO_S&) {
        // Comes before the reply, so a day's gems are in the mailbox once the player's information
        // is asked for.
        BringGems();
        return PERIODGOODSINFO_RES_S_TO_C{.aPeriodTime = purchases->aPeriodTime};
    },
    [](const USE_STORE_REQ_C_TO_S& req) -> Replies {
        Row<CStoreData> goods = StoreTbl::GetData(req.wStoreIdx);
        if (!goods) return Refused<USE_STORE_RES_S_TO_C>(RES_INVALID_STORE_INDEX);
        // For draws and adverts the reply is empty, which leaves them to their own answers.
        return IsPlain(*goods) ? Sell(*goods, req) : Replies();
    },
    [](const UPDATE_STORE_PACKAGE_REQ_C_TO_S& req) { player->data.aStorePackage = req.aPackage; },
    [](const CHECK_SUBSCRIBE_REQ_C_TO_S&) { return CHECK_SUBSCRIBE_RES_S_TO_C(); },
};
