#include "practice/answers/Gifts.h"

#include "data/tables/ItemTbl.h"
#include "data/tables/StoreTbl.h"
#include "practice/Make.h"
#include "practice/Pages.h"
#include "practice/answers/Friends.h"
#include "practice/answers/Player.h"

// What waits in the gift box.

namespace {

struct Gift {
    std::string_view title, sender, code;
    int count;
    eGiftType type;
    eRewardType reward;
};
constexpr Gift Lent[] = {
    {"Thank you for playing today!", "", "IGem00000", 30, eGiftType::Attendance, eRewardType::Gem},
    {"Mirela sends you a present.", "Mirela", "SpPotion0", 1, eGiftType::Friend, eRewardType::Item},
    {"Season reward of the arena", "", "IHCoin000", 12, eGiftType::BattleArenaSeasonmReward,
     eRewardType::HeroCoin},
};

GIFT_DATA_S MakeGift(const Gift& gift) {
    GIFT_DATA_S data;
    data.nSerial = Account::NextSerial();
    data.szSender = gift.sender;
    data.szTitle = gift.title;
    data.wIndex = ItemTbl::GetData(gift.code)->wIdx;
    data.nCount = gift.count;
    data.byGiftType = gift.type;
    data.nRewardType = static_cast<int>(gift.reward);
    data.tDate = Now() - 5 * Hour;
    return data;
}

}

void Gifts::Lend() { std::ranges::transform(Lent, std::back_inserter(waiting), MakeGift); }

ADD_GIFT_RES_S_TO_C Gifts::Add(std::string_view title, std::string_view code, int count, eRewardType reward) {
    waiting.push_back(MakeGift({title, "", code, count, eGiftType::Event, reward}));
    return {.GiftData = waiting.back()};
}

// An article of the store for a friend.
static SEND_GIFT_RES_S_TO_C SendToFriend(const SEND_GIFT_REQ_C_TO_S& req) {
    constexpr int Sent = -1;
    Row<CStoreData> goods = StoreTbl::GetData(req.wStoreIdx);
    bool isPresent = goods && goods->bPresent && req.nCount == static_cast<int>(goods->fValue);
    if (!isPresent || !friends->Has(ToText(req.szFriendName)))
        return Refused<SEND_GIFT_RES_S_TO_C>(NET_RESULT::RES_INVALID_STORE_INDEX);
    NET_RESULT paid = player->Pay(goods->emoney, static_cast<int>(goods->fCost));
    if (paid != NET_RESULT::RES_SUCCESS) return Refused<SEND_GIFT_RES_S_TO_C>(paid);
    player->TellMoney();
    SEND_GIFT_RES_S_TO_C res{.tCurServerTime = I64(Now()), .nCount = I32(1)};
    res.data[0] = {.nSerial = I64(Sent),
                   .szName = req.szFriendName,
                   .szSender = player->data.chName,
                   .nCount = I32(Sent)};
    return res;
}

static const Answers answers{
    [](const GIFTINFO_REQ_C_TO_S&) {
        GIFTINFO_RES_S_TO_C res{.byEnd = U8(1), .tCurServerTime = I64(Now())};
        res.wCount = Fill(res.aGift, gifts->waiting);
        return res;
    },
    [](const SEND_GIFT_REQ_C_TO_S& req) { return SendToFriend(req); },
};
