#include "practice/answers/Gifts.h"

#include "data/tables/ItemTbl.h"
#include "data/tables/StoreTbl.h"
#include "data/tables/UnitTbl.h"
#include "practice/Make.h"
#include "practice/Pages.h"
#include "practice/answers/Friends.h"
#include "practice/answers/Player.h"

// What waits in the gift box.

namespace {

constexpr Present Lent[] = {
    {eGiftType::Attendance, "IGem00000", 30, eRewardType::Gem},
    {eGiftType::Friend, "SpPotion0", 1, eRewardType::Item, "Mirela"},
    {eGiftType::BattleArenaSeasonmReward, "IHCoin000", 12, eRewardType::HeroCoin},
};

int IndexOf(const Present& present) {
    if (present.reward == eRewardType::Unit) return UnitTbl::GetData(present.code)->wIdx;
    return ItemTbl::GetData(present.code)->wIdx;
}

GIFT_DATA_S Wrap(const Present& present, std::int64_t date) {
    return {.nSerial = I64(Account::NextSerial()),
            .szName = Text<14>(Account::Name()),
            .szSender = Text<14>(present.sender),
            .wIndex = U16(IndexOf(present)),
            .nCount = I32(present.count),
            .tDate = I64(date),
            .byGiftType = U8(present.type),
            .nRewardType = I32(static_cast<int>(present.reward)),
            .tTimeLift = I64(present.lasts),
            .szTitle = Text<50>(present.title)};
}

}

void Gifts::Lend() {
    for (const Present& present : Lent) waiting.push_back(Wrap(present, Now() - 5 * Hour));
}

ADD_GIFT_RES_S_TO_C Gifts::Add(const Present& present) {
    return {.GiftData = waiting.emplace_back(Wrap(present, Now()))};
}

SEND_GIFT_RES_S_TO_C Gifts::AddFromFriend(const Present& present) {
    SEND_GIFT_RES_S_TO_C res{.tCurServerTime = I64(Now()), .nCount = I32(1)};
    res.data[0] = waiting.emplace_back(Wrap(present, Now()));
    return res;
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
