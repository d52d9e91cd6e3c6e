/*
 * Turns the player's belongings into money or materials, restores his points with potions and
 * sells him more room. Lists in a request are handled entry by entry: whatever is in use or can't
 * be found is passed over, and the reply names only what really went. Things leave the bag before
 * anything is earned for them, except cards, whose price is read from the entry itself. The five
 * kinds of places share SellPlaces, the two potions share Drink.
 */
#include "core/Def.h"
#include "data/tables/ExpTbl.h"
#include "inventory/InvenItem.h"
#include "net/protocol/Card.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/SoulStone.h"
#include "net/protocol/Unit.h"
#include "practice/Answers.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Heroes.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

// What the player sells, takes apart and drinks, and the places that he buys.

namespace {

// A hero wears it, or a scroll holds it.
bool IsUsed(I64 serial) {
    // An empty place in a scroll holds 0, so serial 0 is found there too.
    auto holds = [&](auto& stones) { return std::ranges::find(stones, serial) != stones.end(); };
    return heroes->Wear(serial) || std::ranges::any_of(bag->soulScrolls, holds, &SOUL_SCROLL_DATA_S::aEquip);
}

// Whetstones for equipment, the dust of their element for soul stones: the better it was, the more.
REWARD_S TakeApart(const CItemData& item) {
    if (item.itemType == eItemType::SoulStone) {
        constexpr Array<std::string_view, 5> dust{"Essence01", "Essence04", "Essence00", "Essence03",
                                                  "Essence02"}; // by eSoulScrollEquipSlot
        // A stone of grade 2 gives 5 * (1 + 2) = 15.
        return bag->Win(dust[item.nSubType], 5 * (1 + int(item.nGrade)));
    }
    constexpr std::pair<std::string_view, int> stones[] = {{"UpStone00", 1}, {"UpStone00", 2},
                                                           {"UpStone00", 4}, {"UpStone01", 2},
                                                           {"UpStone01", 4}, {"UpStone02", 2}}; // by eGrade
    // Grade 3 gives two UpStone01.
    auto [code, count] = stones[int(item.nGrade)];
    return bag->Win(code, count);
}

// The count is also the index of the next free entry. Nothing is checked, so a caller mustn't
// append an eleventh.
template <class T> void Append(Array<T, 10>& entries, U16& rCount, const T& entry) {
    entries[rCount] = entry;
    rCount += 1;
}

template <class Reply>
Reply SellPlaces(U8 USER_DATA_S::*places, InvenItem::eAddSlot kind, int most, int more) {
    Reply reply;
    U8& count = player->data.*places;
    // Asked before Pay, so nobody loses gems when he already has the most places.
    if (count >= most)
        reply.nResult = NET_RESULT::RES_FAILED;
    else if (!player->Pay(&USER_DATA_S::nGem, InvenItem::GetSlotPrice(kind, count)))
        reply.nResult = NET_RESULT::RES_NEED_MORE_GEM;
    else
        count += more;
    // Balance and count are sent after a refusal too, and then show that nothing has changed.
    reply.nGem = player->data.nGem;
    reply.wCount = count;
    return reply;
}

// The new balance of what the potion fills up; one that restores nothing fills it.
int Drink(I64 serial, eItemType type, I32 USER_DATA_S::*points, int most, I32& rResult) {
    // Comes before the points are read, so that the potion adds to the balance Recover leaves.
    player->Recover();
    Row<CItemData> row = RowOf(bag->Find(serial));
    // Spend stands last, so a potion of the wrong type is refused without being used up.
    if (!row || row->itemType != type || !bag->Spend(serial, 1)) {
        rResult = NET_RESULT::RES_INVALID_ITEM_SERIAL;
        return player->data.*points;
    }
    Happened(eQuestGoal::Use_Potion);
    int restored = row->nFuncValue;
    // With 30 points and a most of 100, a potion of 20 gives 50, and one of 0 gives 100. Adding
    // may go beyond the most, and filling never lowers: 130 points stay 130.
    player->data.*points =
        restored > 0 ? player->data.*points + restored : std::max<int>(player->data.*points, most);
    return player->data.*points;
}
Row<CUserExpData> Level() { return UserExpTbl::GetData(player->data.byLevel); }

}

static const Answers answers{
    [](const SELL_ITEM_REQ_C_TO_S& req) {
        SELL_ITEM_RES_S_TO_C res{.byType = req.byType};
        for (const ITEM_S_S& sold : Valid(req.aItem, req.wCount)) {
            // Looked up before Use, since the price is needed when the item may already be gone
            // from the bag.
            Row<CItemData> row = RowOf(bag->Find(sold.Serial));
            // A used item gets an empty result, whose serial 0 makes the next line skip it just
            // like one that couldn't be taken.
            ITEM_S_S left = IsUsed(sold.Serial) ? ITEM_S_S() : bag->Use(sold.Serial, sold.nCnt);
            if (left.Serial == 0) continue;
            player->Earn(row->priceInfo.nSellPrice * sold.nCnt);
            Append(res.aItem, res.wCount, left);
        }
        // A failure only if nothing at all was sold; otherwise the list shows what was.
        if (res.wCount == 0) res.nResult = NET_RESULT::RES_INVALID_ITEM_SERIAL;
        res.nMoney = player->data.nMoney;
        return res;
    },
    [](const SELL_CARD_REQ_C_TO_S& req) {
        SELL_CARD_RES_S_TO_C res;
        for (I64 serial : Valid(req.aSerial, req.wCount)) {
            auto card = std::ranges::find(bag->cards, serial, &CARD_DATA_S::Serial);
            // A card in a socket is kept, or the socket would refer to a card that no longer
            // exists.
            if (card == bag->cards.end() || bag->IsInSocket(serial)) continue;
            // The price has to be read before erase, after which card no longer points to
            // anything.
            player->Earn(ItemTbl::GetData(card->wIdx)->priceInfo.nSellPrice);
            bag->cards.erase(card);
            Append(res.aSerial, res.wCount, serial);
        }
        res.nMoney = player->data.nMoney;
        return res;
    },
    [](const DISMANTLE_ITEM_REQ_C_TO_S& req) {
        DISMANTLE_ITEM_RES_S_TO_C res{.byType = req.byType};
        for (I64 serial : Valid(req.aSerial, req.wCnt)) {
            Row<CItemData> row = RowOf(bag->Find(serial));
            bool isWhole = row && (IsEquipment(*row) || row->itemType == eItemType::SoulStone);
            // Spend is tried only when all else is fine, and only its success leads to a reward.
            if (!isWhole || IsUsed(serial) || !bag->Spend(serial, 1)) continue;
            Append(res.aRemoveItem, res.wRemoveCnt, serial);
            Append(res.aReward, res.wRewardCnt, TakeApart(*row));
        }
        return res;
    },
    [](const ADD_ITEMSLOT_REQ_C_TO_S&) {
        return SellPlaces<ADD_ITEMSLOT_RES_S_TO_C>(&USER_DATA_S::byItemSlotCnt, InvenItem::eAddSlot::Item,
                                                   Def::ITEM_SLOT_MAX, Def::ITEM_ADD_SLOT_CNT);
    },
    [](const ADD_UNITSLOT_REQ_C_TO_S&) {
        return SellPlaces<ADD_UNITSLOT_RES_S_TO_C>(&USER_DATA_S::byUnitSlotCnt, InvenItem::eAddSlot::Unit,
                                                   Def::UNIT_SLOT_MAX, Def::UNIT_ADD_SLOT_CNT);
    },
    [](const ADD_PETSLOT_REQ_C_TO_S&) {
        return SellPlaces<ADD_PETSLOT_RES_S_TO_C>(&USER_DATA_S::byPetSlotCnt, InvenItem::eAddSlot::Pet,
                                                  Def::PET_SLOT_MAX, Def::UNIT_ADD_SLOT_CNT);
    },
    [](const ADD_CARDSLOT_REQ_C_TO_S&) {
        return SellPlaces<ADD_CARDSLOT_RES_S_TO_C>(&USER_DATA_S::byCardSlotCnt, InvenItem::eAddSlot::Card,
                                                   Def::CARD_SLOT_MAX, Def::CARD_ADD_SLOT_CNT);
    },
    [](const ADD_SOUL_STONE_SLOT_REQ_C_TO_S&) {
        return SellPlaces<ADD_SOUL_STONE_SLOT_RES_S_TO_C>(
            &USER_DATA_S::bySoulStoneSlotCnt, InvenItem::eAddSlot::SoulStone, Def::SOUL_STONE_SLOT_MAX,
            Def::SOUL_STONE_ADD_SLOT_CNT);
    },
    [](const USE_SP_POTION_REQ_C_TO_S& req) {
        USE_SP_POTION_RES_S_TO_C res{.UseItem = req.Serial};
        res.nSp = Drink(req.Serial, eItemType::SpPotion, &USER_DATA_S::nSp, Level()->nSp, res.nResult);
        return res;
    },
    [](const USE_AP_POTION_REQ_C_TO_S& req) {
        USE_AP_POTION_RES_S_TO_C res{.UseItem = req.Serial};
        res.nAp = Drink(req.Serial, eItemType::ApPotion, &USER_DATA_S::nAp, Level()->nAp, res.nResult);
        return res;
    },
};
