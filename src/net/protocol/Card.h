/*
 * Moves cards between the player's store and the sockets of his items, and trades them away. Cards
 * and items are named by serial, and replies give the serials concerned so that the client can
 * update its own lists. The full list comes in steps of at most 15 cards, with byEnd for the last.
 */
#pragma once

#include "net/protocol/Data.h"

// Cards: the list that is loaded after login, new ones, putting them into items, selling and mixing them.

struct CARDINVEN_REQ_C_TO_S : PlayerRequest {
    U8 byStep;
};
struct CARDINVEN_RES_S_TO_C : Reply {
    U8 byStep, bySubStep, byEnd;
    U16 wCount;
    Array<CARD_DATA_S, 15> aCard;
    COUNTED(wCount, aCard)
};

struct ADD_CARD_RES_S_TO_C {
    CARD_DATA_S Card;
};

struct EQUIP_CARD_REQ_C_TO_S : PlayerRequest {
    I64 ItemSerial;
    // An item has two sockets, see bLock and CardSerial in ITEM_DATA_S.
    U8 byEquipSlot; // socket
    I64 CardSerial;
};
struct EQUIP_CARD_RES_S_TO_C : Reply {
    I64 ItemSerial;
    U8 byEquipSlot; // socket
    // Putting a card into a filled socket swaps them, so the reply names the card that went in and
    // the one that came out.
    I64 EquipCardSerial, UnequipCardSerial;
};

struct UNEQUIP_CARD_REQ_C_TO_S : PlayerRequest {
    I64 ItemSerial;
    U8 byUnequipSlot; // socket
};
struct UNEQUIP_CARD_RES_S_TO_C : Reply {
    I64 ItemSerial;
    U8 byUnequipSlot; // socket
    I32 nMoney;
};

struct SELL_CARD_REQ_C_TO_S : PlayerRequest {
    U16 wCount;
    // At most ten cards go in one sale; wCount says how many of the places are meant.
    Array<I64, 10> aSerial;
};
struct SELL_CARD_RES_S_TO_C : Reply {
    I32 nMoney;
    U16 wCount;
    Array<I64, 10> aSerial;
    COUNTED(wCount, aSerial)
};

struct CARD_MIX_REQ_C_TO_S : PlayerRequest {
    Array<I64, 3> aCardSerial;
};
struct CARD_MIX_RES_S_TO_C : Reply {
    CARD_DATA_S ResultCard;
    Array<I64, 3> aRemoveCard;
    I32 nMoney;
};

struct ADD_CARDSLOT_REQ_C_TO_S : PlayerRequest {};
struct ADD_CARDSLOT_RES_S_TO_C : Reply {
    I32 nGem;
    U16 wCount;
};

struct ADD_ITEM_CARDSLOT_REQ_C_TO_S : PlayerRequest {
    I64 ItemSerial;
    U8 byEquipSlot; // socket
};
struct ADD_ITEM_CARDSLOT_RES_S_TO_C : Reply {
    I64 ItemSerial;
    U8 byEquipSlot; // socket
    I32 nGem;
};
