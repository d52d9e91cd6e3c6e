/*
 * Turns a reward into a possession or a new balance. AddReward chooses by type; for units, items
 * and cards a helper copies the reward into the same kind of record that the login lists use and
 * passes it to the matching Add function, with bNew true so that it is marked. Announcements
 * follow the adding and depend on the table row alone.
 */
#include "core/debug/CpDebug.h"
#include "player/Possessions.h"
#include "player/User.h"

namespace User {

static void AddUnitReward(const REWARD& reward) {
    Row<CUnitData> row = UnitTbl::GetData(reward.wIdx);
    if (!row) return;
    UNIT_DATA unit;
    unit.wIdx = reward.wIdx;
    unit.Serial = reward.Serial;
    // The reward's level is not read; a new unit starts at 1.
    unit.byLevel = 1;
    unit.tDate = reward.tDate;
    // Heroes and pets arrive under one reward type, and the table row tells them apart.
    if (row->unitDataType == eUnitDataType::Pet)
        AddPet(unit, true);
    else
        AddUnit(unit, true);
    if (row->byChatting == 1) Announce(row);
}

// Relies on the grades being declared in rising order.
static bool IsAnnounced(Row<CItemData> row) { return row->nGrade >= eGrade::Unique; }

static void AddItemReward(const REWARD& reward) {
    Row<CItemData> row = ItemTbl::GetData(reward.wIdx);
    if (!row) return;
    ITEM_DATA item;
    item.wIdx = reward.wIdx;
    item.Serial = reward.Serial;
    item.nCount = reward.nCnt;
    item.nValue = reward.nValue;
    item.tDate = reward.tDate;
    item.bLock = reward.byLock;
    item.aOptionType = reward.aOptionType;
    item.aOptionValue = reward.aOptionValue;
    switch (row->itemType) {
    // These cases return, so such items are never announced; only the default case goes on to the
    // check below.
    case eItemType::Essence: return AddEssence(item, true);
    case eItemType::Piece: return AddPiece(item, true);
    case eItemType::Medal: return AddMedal(item, true);
    case eItemType::SoulStone: return AddSoulStone(item, true);
    case eItemType::GiftTicket: return; // it comes as a gift
    default: AddItem(item, true);
    }
    if (IsAnnounced(row)) Announce(row);
}

static void AddCardReward(const REWARD& reward) {
    CARD_DATA card;
    card.wIdx = reward.wIdx;
    card.Serial = reward.Serial;
    card.tDate = reward.tDate;
    card.aOptionType = reward.aOptionType;
    card.aOptionValue = reward.aOptionValue;
    AddCard(card, true);
    // AddCard looks up the row itself; here it only decides about the announcement.
    Row<CItemData> row = ItemTbl::GetData(reward.wIdx);
    if (!row || !IsAnnounced(row)) return;
    CpDebug::Log("Chatting Send");
    Announce(row);
}

void AddReward(const REWARD& reward) {
    // Holds for currencies too: a gold reward with index 0 changes nothing.
    if (reward.wIdx == 0) return;
    switch (eRewardType(reward.byType)) {
    case eRewardType::Unit: return AddUnitReward(reward);
    case eRewardType::Item: return AddItemReward(reward);
    case eRewardType::Card: return AddCardReward(reward);
    // nCnt is the balance after the reward, not the gain: 500 gold and 100 won arrive as 600.
    // Adding it would count the old balance twice.
    case eRewardType::Gold: SetMoney(eMoneyType::Gold, reward.nCnt); break;
    case eRewardType::HeroCoin: SetMoney(eMoneyType::HeroCoin, reward.nCnt); break;
    case eRewardType::Gem: SetMoney(eMoneyType::Gem, reward.nCnt); break;
    case eRewardType::GP: SetMoney(eMoneyType::GP, reward.nCnt); break;
    case eRewardType::SP: data.nSp = reward.nCnt; break;
    case eRewardType::AP: data.nAp = reward.nCnt; break;
    case eRewardType::GCoin: SetMoney(eMoneyType::GuildCoin, reward.nCnt); break;
    default: break; // what it holds comes by itself
    }
}

}
