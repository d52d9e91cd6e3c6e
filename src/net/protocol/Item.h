#pragma once

#include "net/protocol/Data.h"

// Items, essences, pieces and medals: the lists that are loaded after login, new ones, wearing, selling,
// making, enhancing and using them.

struct ITEMINVEN_REQ_C_TO_S : PlayerRequest {
    U8 byStep;
};
struct ITEMINVEN_RES_S_TO_C : Reply {
    U8 byStep, bySubStep, byEnd;
    U16 wCount;
    Array<ITEM_DATA_S, 15> aItem;
    COUNTED(wCount, aItem)
};

struct PIECEINVEN_REQ_C_TO_S : PlayerRequest {
    U8 byStep;
};
struct PIECEINVEN_RES_S_TO_C : Reply {
    U8 byStep, bySubStep, byEnd;
    U16 wCount;
    Array<ITEM_DATA_S, 15> aPiece;
    COUNTED(wCount, aPiece)
};

struct ESSENCEINVEN_RES_S_TO_C : Reply {
    U16 wCnt;
    Array<ITEM_DATA_S, 10> aEssence;
    COUNTED(wCnt, aEssence)
};
struct MEDALINVEN_RES_S_TO_C : Reply {
    U16 wCnt;
    Array<ITEM_DATA_S, 10> aMedal;
    COUNTED(wCnt, aMedal)
};

struct ADD_ITEM_RES_S_TO_C {
    ITEM_DATA_S Item;
};
struct ADD_ESSENCE_RES_S_TO_C {
    ITEM_DATA_S Essence;
};
struct ADD_PIECE_RES_S_TO_C {
    ITEM_DATA_S Piece;
};
struct ADD_MEDAL_RES_S_TO_C {
    ITEM_DATA_S Medal;
};

struct EQUIP_ITEM_REQ_C_TO_S : PlayerRequest {
    I64 UnitSerial;
    Array<I64, 4> aItemSerial; // by eEquipSlot
};
struct UNEQUIP_ITEM_REQ_C_TO_S : PlayerRequest {
    I64 UnitSerial;
    U8 byUnequipSlot; // eEquipSlot
};

struct SELL_ITEM_REQ_C_TO_S : PlayerRequest {
    U8 byType;
    U16 wCount;
    Array<ITEM_S_S, 10> aItem;
};
struct SELL_ITEM_RES_S_TO_C : Reply {
    U8 byType;
    I32 nMoney;
    U16 wCount;
    Array<ITEM_S_S, 10> aItem;
    COUNTED(wCount, aItem)
};

struct DISMANTLE_ITEM_REQ_C_TO_S : PlayerRequest {
    U8 byType;
    U16 wCnt;
    Array<I64, 10> aSerial;
};
struct DISMANTLE_ITEM_RES_S_TO_C {
    U8 byType;
    I32 nResult;
    U16 wRemoveCnt;
    Array<I64, 10> aRemoveItem;
    U16 wRewardCnt;
    Array<REWARD_S, 10> aReward;
    COUNTED(wRemoveCnt, aRemoveItem, wRewardCnt, aReward)
};

struct ITEM_MAKE_REQ_C_TO_S : PlayerRequest {
    U8 byMakeIdx;          // 0 from a design, 1 straight from materials, 2 an essence from a design
    Array<I64, 5> aSerial; // first the design, or for 1 the table row; then the materials
};
struct ITEM_MAKE_RES_S_TO_C : Reply {
    U8 byMakeIdx;
    I32 nMoney;
    ITEM_DATA_S Create;
    I32 nCreateCnt;
    Array<ITEM_S_S, 10> aItem; // what is left of the materials
    Array<I64, 4> aSerial;     // heroes used up
    I32 nResultType;           // 0 a hero, 1 an item
    U16 wResultUnit;           // table row of the hero
};

struct ITEM_UPGRADE_REQ_C_TO_S : PlayerRequest {
    I64 UpgradeItemSerial;
    Array<I64, 5> aMaterialSerial;
};
struct ITEM_UPGRADE_RES_S_TO_C : Reply {
    I32 nMoney;
    ITEM_DATA_S Upgrade;
    Array<ITEM_S_S, 5> aMaterialItem; // what is left of the materials
    Array<I32, 5> aGainExp;
    Array<U8, 5> aResultType; // 0 normal, 1 good, 2 excellent
};

struct ITEM_DISMANTLE_REQ_C_TO_S : PlayerRequest {
    I64 UnitSerial;      // who wears it
    U8 byEquipSlot{255}; // eEquipSlot; 255 in the bag
    I64 SourceSerial;
};
struct ITEM_DISMANTLE_RES_S_TO_C : Reply {
    I64 UnitSerial;
    U8 byEquipSlot{255}; // eEquipSlot; 255 in the bag
    ITEM_DATA_S ResultItem;
    I64 RemoveItem;
};

struct ITEM_RESET_OPTION_REQ_C_TO_S : PlayerRequest {
    I64 ItemSerial;
    U8 byUseFlag; // pays with 0 gold, 1 the ticket
    I64 TicketSerial;
};
struct ITEM_RESET_OPTION_RES_S_TO_C : Reply {
    ITEM_DATA_S ItemData;
    I32 nMoney;
};

struct MAKE_PIECE_REQ_C_TO_S : PlayerRequest {
    Array<I64, 5> aSerial;
};
struct MAKE_PIECE_RES_S_TO_C : Reply {
    ITEM_S_S Item; // what is left of it
    U16 wIdx;      // what it became
};

struct EXCHANGE_ESSENCE_REQ_C_TO_S : PlayerRequest {
    ITEM_S_S ChangeEssence;
    U16 wChangedEssenceIdx, wChangedEssenceCount;
    U16 wChangeIdx; // table row of the essence given
};

struct USE_AP_POTION_REQ_C_TO_S : PlayerRequest {
    I64 Serial;
};
struct USE_AP_POTION_RES_S_TO_C : Reply {
    I32 nAp;
    I64 UseItem;
};

struct USE_SP_POTION_REQ_C_TO_S : PlayerRequest {
    I64 Serial;
};
struct USE_SP_POTION_RES_S_TO_C : Reply {
    I32 nSp;
    I64 UseItem;
};

struct ITEM_USE_RANDOMBOX_REQ_C_TO_S : PlayerRequest {
    I64 ItemSerial;
};
struct ITEM_USE_RANDOMBOX_RES_S_TO_C : Reply {
    ITEM_S_S randomBox; // what is left of it
    Array<REWARD_S, 6> aReward;
};

struct ITEM_USE_SELECTMBOX_REQ_C_TO_S : PlayerRequest {
    I32 nNum; // the entry chosen
    I64 ItemSerial;
};

struct ITEM_USE_VIPEXP_REQ_C_TO_S : PlayerRequest {
    I64 ItemSerial;
};
struct ITEM_USE_VIPEXP_RES_S_TO_C : Reply {
    I64 ItemSerial;
};

struct ADD_ITEMSLOT_REQ_C_TO_S : PlayerRequest {};
struct ADD_ITEMSLOT_RES_S_TO_C : Reply {
    I32 nGem;
    U16 wCount;
};

// The servers know these too; this client neither sends nor reads them.

struct ESSENCEINVEN_REQ_C_TO_S : PlayerRequest {};
struct MEDALINVEN_REQ_C_TO_S : PlayerRequest {
    U8 byStep;
};
struct EQUIP_ITEM_RES_S_TO_C : Reply {
    I64 UnitSerial;
    U8 byEquipSlot; // eEquipSlot
    I64 EquipItemSerial, UnequipItemSerial;
};
struct UNEQUIP_ITEM_RES_S_TO_C : Reply {
    I64 UnitSerial;
    U8 byUnequipSlot; // eEquipSlot
};
struct EXCHANGE_ESSENCE_RES_S_TO_C : Reply {};
