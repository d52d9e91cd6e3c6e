/*
 * Pays out two rewards that depend on the time since the last one. The tree turns waiting minutes
 * into gold at once, while the hourly gift is handed to the gifts for the player to find there.
 * Both store the new time only on success, so asking too early doesn't start the wait again.
 */
#include "net/protocol/Bonus.h"
#include "net/protocol/NetResult.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Gifts.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

// What the lobby gives to those who come by: the gold tree's fruit, and a gift an hour.

namespace {

using enum NET_RESULT;

// One after the other, and anew each day.
struct HourlyGift {
    std::string_view code;
    int count;
    eRewardType reward;
};
constexpr HourlyGift HourlyGifts[] = {
    {"SpPotion0", 1, eRewardType::Item}, {"IGold0000", 5'000, eRewardType::Gold},
    {"ApPotion0", 1, eRewardType::Item}, {"IHCoin000", 3, eRewardType::HeroCoin},
    {"IGem00000", 15, eRewardType::Gem},
};

Replies GiveHourlyGift() {
    // Comes before the count is read, so that everything below works with the recovered data.
    player->Recover();
    USER_DATA_S& data = player->data;
    CONNECTREWARD_TAKE_RES_S_TO_C res{.nCoinnectRewardCnt = data.nConnectRewardCnt,
                                      .tCurServerTime = I64(Now()),
                                      .tLastConnectRewardTime = data.tLastConnectReward};
    // The count of gifts taken is also the index of the next one, so it has to be checked before
    // the table is read.
    if (data.nConnectRewardCnt >= std::ssize(HourlyGifts)) {
        res.nResult = RES_CONNECTREWARD_RECEIVE_MAX;
        return res;
    }
    const HourlyGift& gift = HourlyGifts[data.nConnectRewardCnt];
    // Filled in before the time check, so a reply that comes too early still names the next gift.
    res.nRewardCnt = gift.count;
    res.szRewardCode = gift.code;
    if (Now() < data.tLastConnectReward + Hour) {
        res.nResult = RES_CONNECTREWARD_TIME_FAILED;
        return res;
    }
    // The next hour runs from now, so somebody who stays away for three hours gets one gift, not
    // three.
    res.tLastConnectRewardTime = data.tLastConnectReward = Now();
    res.nCoinnectRewardCnt = data.nConnectRewardCnt = data.nConnectRewardCnt + 1;
    Happened(eQuestGoal::Connect_Reward);
    return {res, gifts->Add({eGiftType::ConnectReward, gift.code, gift.count, gift.reward})};
}

const Answers answers{
    [](const GOLDTREE_TAKE_REQ_C_TO_S&) {
        constexpr int FullAfter = 4 * Hour;
        USER_DATA_S& data = player->data;
        std::int64_t time = std::min<std::int64_t>(Now() - data.tLastGoldTree, FullAfter);
        GOLDTREE_TAKE_RES_S_TO_C res;
        if (time < Minute) {
            res.nResult = RES_FAILED;
            return res;
        }
        // Whole minutes only, and at most four hours of them. At level 10 a minute is worth 10 + 2
        // * 10 = 30, so 90 minutes give 2700.
        res.nMoney = static_cast<int>(time / Minute) * (10 + 2 * data.byLevel);
        player->Earn(res.nMoney);
        res.nTotalMoney = data.nMoney;
        res.tCurServerTime = res.tLastGoldTree = data.tLastGoldTree = Now();
        Happened(eQuestGoal::GoldTree);
        return res;
    },
    [](const CONNECTREWARD_TAKE_REQ_C_TO_S&) { return GiveHourlyGift(); },
};

}
