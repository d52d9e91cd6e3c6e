/*
 * Gives the byte layout for soul stones and scrolls: loading them, unlocking and assigning
 * scrolls, setting stones in and taking them out, and mixing. Scrolls arrive four at a time,
 * stones in lists of up to 15 with a count. The prefix of a name doesn't tell its width here,
 * since byIdx takes one byte in some records and four in others; assign field by field and never
 * copy bytes between records.
 */
#pragma once

#include "net/protocol/Data.h"

// Soul stones and the soul scrolls that they are set into.

struct SOUL_SCROLL_DATA_S {
    U8 byIdx{255};
    U8 byType{255};                 // eStageType it works in
    // Each{255} converts to an array with all five entries at 255; without it they would start at
    // 0.
    Array<U8, 5> aLock = Each{255}; // by eSoulScrollEquipSlot
    Array<I64, 5> aEquip;
};
using SOUL_SCROLL_DATA = SOUL_SCROLL_DATA_S;

struct SOULSCROLL_RES_S_TO_C : Reply {
    Array<SOUL_SCROLL_DATA_S, 4> aSoulScroll;
};

struct SOULSCROLL_UNLOCK_REQ_C_TO_S : PlayerRequest {
    // The 255 belongs to byIdx alone, and byUnlockSlot starts at 0. Both take four bytes, while
    // byIdx in the next request takes one.
    I32 byIdx{255}, byUnlockSlot;
};
struct SOULSCROLL_STAGE_REQ_C_TO_S : PlayerRequest {
    U8 byIdx{255};
    U8 byType{255}; // eStageType
};

struct SOULSTONEINVEN_REQ_C_TO_S : PlayerRequest {
    U8 byStep;
};
struct SOULSTONEINVEN_RES_S_TO_C : Reply {
    U8 byStep, bySubStep, byEnd;
    U16 wCount;
    Array<ITEM_DATA_S, 15> aSoulStone;
    COUNTED(wCount, aSoulStone)
};

struct ADD_SOUL_STONE_RES_S_TO_C {
    ITEM_DATA_S SoulStone;
};

struct EQUIP_SOULSTONE_REQ_C_TO_S : PlayerRequest {
    I32 byIdx;
    // Five serials travel at once, so fill the places that have no stone with 0.
    Array<I64, 5> aItemSerial; // by eSoulScrollEquipSlot
};
struct UNEQUIP_SOULSTONE_REQ_C_TO_S : PlayerRequest {
    I32 byIdx;
    I32 byUnequipSlot; // eSoulScrollEquipSlot
    // A single serial in spite of its prefix, unlike the five in the equip request.
    I64 aItemSerial;
};

struct SOUL_STONE_MIX_REQ_C_TO_S : PlayerRequest {
    Array<I64, 3> aSoulStoneSerial;
};
struct SOUL_STONE_MIX_RES_S_TO_C : Reply {
    ITEM_DATA_S ResultSoulStone;
    Array<I64, 3> aRemoveSoulStone;
    I32 nMoney;
};

struct ADD_SOUL_STONE_SLOT_REQ_C_TO_S : PlayerRequest {};
struct ADD_SOUL_STONE_SLOT_RES_S_TO_C : Reply {
    I32 nGem;
    U16 wCount;
};

// Laid out like SOULSCROLL_RES_S_TO_C but a type of its own, because MessageOf finds the message
// by the record's type.
struct SOULSCORLL_UNLOCK_RES_S_TO_C : Reply {
    Array<SOUL_SCROLL_DATA_S, 4> aSoulScroll;
};
struct EQUIP_SOULSTONE_RES_S_TO_C : Reply {
    I64 UnitSerial;
    U8 byEquipSlot;
    I64 EquipItemSerial, UnequipItemSerial;
};
struct UNEQUIP_SOULSTONE_RES_S_TO_C : Reply {
    I32 byIdx;
    U8 byUnequipSlot; // eSoulScrollEquipSlot
};

// The servers know this one too; this client doesn't send it.
struct SOULSCROLL_REQ_C_TO_S : PlayerRequest {};
