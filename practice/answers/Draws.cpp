/*
 * Carries out the store's random draws, one or eleven at a time, and gives the reward for an
 * advert. Both sizes of draw go through DrawSeveral, which checks the room, lets PayFor take the
 * price or use up a free chance, and only then rolls for the rewards. The player's data holds the
 * times from which a free draw or an advert is available again.
 */
#include "practice/answers/Draws.h"

#include "data/tables/StoreTbl.h"
#include "net/protocol/Store.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

// The store's draws, and what it gives for watching an advert.

namespace {

using enum NET_RESULT;

// Picks an entry with a chance of its nRate out of the sum of all. With rates of 50, 30 and 20, a
// roll of 65 drops to 15 and then to -15, so the second is taken. The search must run from the
// front, as the lambda counts down, and the result refers into entries, which must outlive it.
template <class Entries> const auto& ByRate(const Entries& entries) {
    int nSum = 0;
    for (const auto& entry : entries) nSum += entry.nRate;
    int nLeft = Roll(nSum);
    return *std::ranges::find_if(entries, [&](const auto& entry) { return (nLeft -= entry.nRate) < 0; });
}

}

// Rolls twice, first for a box and then for a reward inside it, so the chance of a reward is its
// rate in the box times that of the box.
const sRewardInfo& Draw(const CGachaData& draw) {
    return ByRate(RandBoxTbl::GetData(ByRate(draw.aGacha).Code)->aReward);
}

// Null when the box has no content, nNum lies outside the list or the entry there has a count of
// 0, so the result must be checked before use.
const sRewardInfo* Choose(const CItemData& box, int nNum) {
    Row<CRandBoxData> content = RandBoxTbl::GetData(box.makeCode);
    bool isThere =
        content && nNum >= 0 && nNum < std::ssize(content->aReward) && content->aReward[nNum].nCnt > 0;
    return isThere ? &content->aReward[nNum] : nullptr;
}

namespace {

constexpr int Free = 1, Beginner = 4, Watched = 13; // what the game says of how it takes an article

// Until when there is no free draw of this kind, by the article's nTimeType.
I64* FreeDraw(int nTimeType) {
    USER_DATA_S& data = player->data;
    // Kinds 1, 2 and 3 have a time each; 0 and everything outside the list give null. The pointer
    // leads into the player's data, so PayFor can set the time through it.
    I64* due[] = {nullptr, &data.tLastStoreFreeUnit, &data.tLastStoreFreeItem, &data.tLastStoreFreeCard};
    return nTimeType >= 0 && nTimeType < std::ssize(due) ? due[nTimeType] : nullptr;
}

// Success has already changed the player: money, the single beginner's draw or the free one is
// gone. Whatever else could refuse the draw must therefore be checked earlier.
NET_RESULT PayFor(const CStoreData& goods, int how) {
    if (how == Beginner) {
        if (player->data.nTutorialQuater != 0 || player->data.byGachaUnitFirst != 0)
            return RES_INVALID_STORE_INDEX;
        player->data.byGachaUnitFirst = 1;
        return RES_SUCCESS;
    }
    if (how != Free) return player->Pay(goods.emoney, static_cast<int>(goods.fCost));
    // Those on the first shelf are the same ones, and stand before them.
    Row<CStoreData> timed = goods.estore == eStore::RandBox ? StoreTbl::GetData(goods.nIdx + 1) : nullptr;
    std::int64_t pause = timed ? timed->tCoolTime : goods.tCoolTime;
    I64* due = FreeDraw(goods.nTimeType);
    // A pause of 0 means no free draw, as it would otherwise be available again at once.
    if (!due || *due > Now() || pause == 0) return RES_INVALID_STORE_INDEX;
    *due = Now() + pause;
    return RES_SUCCESS;
}

// The results of so many draws; none, and a reason, when the player can't have them.
NET_RESULT DrawSeveral(const CStoreData& goods, int how, std::span<REWARD_S> won) {
    const CGachaData& draw = *GachaTbl::GetData(goods.GachaCode);
    // What will be won is unknown until after paying, so the first reward of the first box stands
    // for all of them when asking for room.
    std::string_view example = RandBoxTbl::GetData(draw.aGacha[0].Code)->aReward[0].Code;
    if (NET_RESULT room = bag->RoomFor(example, static_cast<int>(won.size())); room != RES_SUCCESS)
        return room;
    if (NET_RESULT paid = PayFor(goods, how); paid != RES_SUCCESS) return paid;
    for (REWARD_S& reward : won) {
        const sRewardInfo& drawn = Draw(draw);
        reward = bag->Win(drawn.Code, drawn.nCnt);
    }
    // The mileage is added once per purchase, even for eleven draws, while the quest counts every
    // draw.
    player->data.nMileage += goods.nMileage;
    Happened(eQuestGoal::Use_Gacha, static_cast<int>(won.size()));
    return RES_SUCCESS;
}

// To be called after paying, since it reports the balance that is left.
template <class Reply> Reply Costs(const CStoreData& goods) {
    Reply res;
    res.byCostType = static_cast<int>(goods.emoney);
    res.nCostValue = player->Balance(goods.emoney);
    res.nMileage = player->data.nMileage;
    return res;
}

Replies DrawOnce(const CStoreData& goods, int how) {
    REWARD_S won;
    if (NET_RESULT result = DrawSeveral(goods, how, {&won, 1}); result != RES_SUCCESS)
        return Refused<USE_STORE_GACHA_RES_S_TO_C>(result);
    auto res = Costs<USE_STORE_GACHA_RES_S_TO_C>(goods);
    const USER_DATA_S& data = player->data;
    res.Gacha = won;
    res.tLastStoreFreeUnit = data.tLastStoreFreeUnit;
    res.tLastStoreFreeItem = data.tLastStoreFreeItem;
    res.tLastStoreFreeCard = data.tLastStoreFreeCard;
    res.tCurServerTime = Now();
    return res;
}

Replies DrawEleven(const CStoreData& goods, int how) {
    Array<REWARD_S, 11> won;
    if (NET_RESULT result = DrawSeveral(goods, how, won); result != RES_SUCCESS)
        return Refused<USE_STORE_GACHA_11_RES_S_TO_C>(result);
    auto res = Costs<USE_STORE_GACHA_11_RES_S_TO_C>(goods);
    res.aGacha = won;
    return res;
}

Replies WatchAdvert(const CStoreData& goods, int how) {
    constexpr int First = 28;
    // The places count from nTimeType 28, so 30 is place 2. What is kept is the end of the pause,
    // not the moment of watching; due is a reference, so setting it also updates the times sent in
    // the second reply.
    I64& due = player->data.tLastClickAd[goods.nTimeType - First];
    if (how != Watched || due > Now()) return Refused<USE_STORE_RES_S_TO_C>(RES_INVALID_STORE_INDEX);
    if (NET_RESULT room = bag->RoomFor(goods.GachaCode); room != RES_SUCCESS)
        return Refused<USE_STORE_RES_S_TO_C>(room);
    due = Now() + goods.tCoolTime;
    REWARD_S given = bag->Give(goods.GachaCode, static_cast<int>(goods.fValue));
    return {
        USE_STORE_RES_S_TO_C{.reward = given, .byCostType = U8(static_cast<int>(goods.emoney))},
        USE_ADVERTISE_RES_S_TO_C{.tLastClickAd = player->data.tLastClickAd, .tCurServerTime = I64(Now())}};
}

}

static const Answers answers{
    // Other goods are answered in Store.cpp.
    [](const USE_STORE_REQ_C_TO_S& req) -> Replies {
        Row<CStoreData> goods = StoreTbl::GetData(req.wStoreIdx);
        if (!goods) return {};
        if (goods->estore == eStore::Advertise) return WatchAdvert(*goods, req.nTimeType);
        if (goods->itemType == eRewardType::Gacha) return DrawOnce(*goods, req.nTimeType);
        if (goods->itemType == eRewardType::Gacha_11) return DrawEleven(*goods, req.nTimeType);
        return {};
    },
};
