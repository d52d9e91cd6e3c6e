/*
 * Puts a card into a socket of a piece of equipment, takes it out again for money, and unlocks a
 * locked socket for gems. The item itself keeps the lock and the serial of the card for each
 * socket, with 0 for an empty one, while the card stays in bag->cards throughout. Each answer
 * checks the item, the socket and, where there is one, the card, and pays only after that.
 */
#include "net/protocol/Card.h"
#include "net/protocol/NetResult.h"
#include "player/model/CCard.h"
#include "practice/Answers.h"
#include "practice/answers/Bag.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"

// The sockets of equipment, and the cards in them.

namespace {

enum { Open, Locked };

// None when the player has no such item, or it no such socket.
ITEM_DATA_S* FindItem(I64 serial, int socket) {
    // The socket number comes from the request and later indexes bLock and CardSerial, so anything
    // but 0 and 1 has to end here.
    ITEM_DATA_S* item = socket == 0 || socket == 1 ? bag->Find(serial) : nullptr;
    return item && IsEquipment(*RowOf(item)) ? item : nullptr;
}
// In the bag and not yet in a socket, so that one card can't serve two items.
bool IsFreeCard(I64 serial) {
    return std::ranges::find(bag->cards, serial, &CARD_DATA_S::Serial) != bag->cards.end() &&
           !bag->IsInSocket(serial);
}

}

static const Answers answers{
    [](const EQUIP_CARD_REQ_C_TO_S& req) -> EQUIP_CARD_RES_S_TO_C {
        ITEM_DATA_S* item = FindItem(req.ItemSerial, req.byEquipSlot);
        if (!item || item->bLock[req.byEquipSlot] != Open || item->CardSerial[req.byEquipSlot] != 0 ||
            !IsFreeCard(req.CardSerial))
            return {{I32(NET_RESULT::RES_FAILED)}};
        item->CardSerial[req.byEquipSlot] = req.CardSerial;
        Happened(eQuestGoal::Equip_Card);
        return {
            .ItemSerial = req.ItemSerial, .byEquipSlot = req.byEquipSlot, .EquipCardSerial = req.CardSerial};
    },
    [](const UNEQUIP_CARD_REQ_C_TO_S& req) -> UNEQUIP_CARD_RES_S_TO_C {
        ITEM_DATA_S* item = FindItem(req.ItemSerial, req.byUnequipSlot);
        // No item and an empty socket both search for serial 0, which relies on no card having
        // that serial.
        auto card = std::ranges::find(bag->cards, item ? item->CardSerial[req.byUnequipSlot] : I64(0),
                                      &CARD_DATA_S::Serial);
        if (card == bag->cards.end()) return {{I32(NET_RESULT::RES_FAILED)}};
        if (bag->FreePlacesForCards() < 1) return {{I32(NET_RESULT::RES_CARD_INVEN_NEED_EMPTY_SLOT)}};
        if (!player->Pay(&USER_DATA_S::nMoney,
                         CCard::CalcUnEquipCardCost(int(ItemTbl::GetData(card->wIdx)->nGrade))))
            return {{I32(NET_RESULT::RES_NEED_MORE_MONEY)}};
        item->CardSerial[req.byUnequipSlot] = 0;
        return {
            .ItemSerial = req.ItemSerial, .byUnequipSlot = req.byUnequipSlot, .nMoney = player->data.nMoney};
    },
    [](const ADD_ITEM_CARDSLOT_REQ_C_TO_S& req) -> ADD_ITEM_CARDSLOT_RES_S_TO_C {
        constexpr int Gems = 10;
        ITEM_DATA_S* item = FindItem(req.ItemSerial, req.byEquipSlot);
        if (!item || item->bLock[req.byEquipSlot] == Open) return {{I32(NET_RESULT::RES_FAILED)}};
        if (!player->Pay(&USER_DATA_S::nGem, Gems)) return {{I32(NET_RESULT::RES_NEED_MORE_GEM)}};
        item->bLock[req.byEquipSlot] = Open;
        return {.ItemSerial = req.ItemSerial, .byEquipSlot = req.byEquipSlot, .nGem = player->data.nGem};
    },
};
