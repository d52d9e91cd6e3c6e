/*
 * Turns VIP tokens into grades, and grades and mileage into presents. Tokens raise fVipExp, which
 * raises nVipGrade; each grade reached opens a present, and a bit in dVipGift marks it as taken.
 * VipUpdate reads the current state, so it has to be called after the changes it should show.
 */
#include "data/tables/MileageTbl.h"
#include "data/tables/VipTbl.h"
#include "net/protocol/Bonus.h"
#include "net/protocol/Item.h"
#include "net/protocol/NetResult.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Gifts.h"
#include "practice/answers/Guild.h"
#include "practice/answers/HallOfHeroes.h"
#include "practice/answers/Player.h"
#include "practice/answers/RefreshStore.h"
#include "practice/answers/TrialTower.h"

// What the store's best customers get: a present for each VIP grade, and boxes for drawing much.

namespace {

VIP_UPDATE_RES_S_TO_C VipUpdate() {
    const USER_DATA_S& data = player->data;
    const auto& tabs = refreshStore->info.refreshInfo;
    // Null when there is no such member; the guild raid count is then sent as 0.
    const GUILD_MEMBER_DATA_S* member = membership->Player();
    return {.nVipGrade = data.nVipGrade,
            .fVipExp = data.fVipExp,
            .dVipGift = data.dVipGift,
            .byHeroSummonCnt = hall->summons.byHeroStoneRewardCount,
            .byBattleArenaCnt = data.byBattleArenaCnt,
            .byRaidCnt = data.byRaidCnt,
            .byGuildRaidCnt = member ? member->byRaidCnt : U8(),
            .byWantedCnt = data.byWantedCnt,
            .byTrialNCnt = tower->data.byTrialtower_NCnt,
            .byTrialHCnt = tower->data.byTrialtower_HCnt,
            .byTrialECnt = tower->data.byTrialtower_ECnt,
            .lLastBattleArena = data.tLastBattleArena,
            .tHeroStoneCoolTime = hall->summons.tHeroStoneCoolTime,
            .tRefreshStoreTime = {tabs[0].tTime, tabs[1].tTime, tabs[2].tTime, tabs[3].tTime, tabs[4].tTime}};
}

}

// All tokens of a place go at once.
static Replies UseTokens(const ITEM_USE_VIPEXP_REQ_C_TO_S& req) {
    const ITEM_DATA_S* token = bag->Find(req.ItemSerial);
    Row<CItemData> row = RowOf(token);
    if (!row || row->itemType != eItemType::VipExp)
        return ITEM_USE_VIPEXP_RES_S_TO_C{{I32(NET_RESULT::RES_INVALID_ITEM_SERIAL)}};
    USER_DATA_S& data = player->data;
    // Five tokens worth 10 each add 50. The total isn't used up by a grade, so one pile can climb
    // several.
    data.fVipExp = data.fVipExp + static_cast<float>(row->nFuncValue * token->nCount);
    // Looks at nVipGrade afresh on each call, so it moves along with the loop, which ends where
    // the table does.
    auto next = [&] { return VipTbl::GetData(static_cast<std::uint16_t>(data.nVipGrade + 1)); };
    while (next() && static_cast<float>(next()->nVipExp) <= data.fVipExp) data.nVipGrade += 1;
    // The count is read before the pile is spent, and token isn't used afterwards.
    bag->Spend(req.ItemSerial, token->nCount);
    return {VIP_UPDATE_RES_S_TO_C(VipUpdate()), ITEM_USE_VIPEXP_RES_S_TO_C{.ItemSerial = req.ItemSerial}};
}

static const Answers answers{
    [](const ITEM_USE_VIPEXP_REQ_C_TO_S& req) { return UseTokens(req); },
    [](const VIP_REWARD_REQ_C_TO_S& req) -> Replies {
        Row<CVipData> grade = VipTbl::GetData(static_cast<std::uint16_t>(int(req.nIdx)));
        // One bit for each index from 0 to 63; the mask keeps the shift within the 64 bits. Index
        // 3 gives 8, and a dVipGift of 6 becomes 14.
        std::int64_t bit = std::int64_t(1) << (req.nIdx & 63);
        if (!grade || req.nIdx > player->data.nVipGrade || player->data.dVipGift & bit)
            return VIP_REWARD_RES_S_TO_C{{I32(NET_RESULT::RES_FAILED)}};
        // Marked before VipUpdate is called, so the reply already shows the present as taken.
        player->data.dVipGift = player->data.dVipGift | bit;
        Replies replies{VIP_UPDATE_RES_S_TO_C(VipUpdate()), VIP_REWARD_RES_S_TO_C()};
        for (const CVipGift& gift : grade->aGift) {
            // Units go straight into the bag, while other presents become gifts with a reply of
            // their own.
            if (gift.nKind == eRewardType::Unit) {
                bag->Give(gift.Code, gift.nCount);
            } else if (gift.nKind != NoReward) {
                // The last value is the row's index less one: row 5 gives "4".
                replies.emplace_back(gifts->Add(
                    {eGiftType::Vip, gift.Code, gift.nCount, gift.nKind, std::to_string(grade->wIdx - 1)}));
            }
        }
        return replies;
    },
    [](const MILEAGE_GIFT_REQ_C_TO_S&) -> Replies {
        Row<CMileageData> reached;
        // The last tier that is met wins, so tiers have to rise and be numbered from 1 without a
        // gap. With tiers at 100, 200 and 500, a mileage of 240 gets the second.
        for (int i = 1; Row<CMileageData> tier = MileageTbl::GetData(i); ++i)
            if (player->data.nMileage >= tier->nMileage) reached = tier;
        if (!reached) return MILEAGE_GIFT_RES_S_TO_C{{I32(NET_RESULT::RES_FAILED)}};
        // All of it goes, including what exceeds the tier: 240 for a tier of 200 leaves 0, not 40.
        player->data.nMileage = 0;
        const CMileageGift& gift = reached->gift;
        return {MILEAGE_GIFT_RES_S_TO_C(),
                gifts->Add({eGiftType::Mileage, gift.Code, gift.nCount, gift.nKind})};
    },
};
