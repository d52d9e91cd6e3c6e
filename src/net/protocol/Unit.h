#pragma once

#include "net/protocol/Data.h"

// Heroes and pets: the lists that are loaded after login, new ones, selling, and everything that makes them
// grow.

// Possessions come in pages of up to ten replies, bySubStep 0 to 9. After the tenth the client asks for the
// next page, unless byEnd closed the list.
struct UNITINVEN_REQ_C_TO_S : PlayerRequest {
    U8 byStep;
};
struct UNITINVEN_RES_S_TO_C : Reply {
    U8 byStep, bySubStep, byEnd;
    U16 wCount;
    Array<UNIT_DATA_S, 10> aUnit;
    COUNTED(wCount, aUnit)
};

struct PETINVEN_REQ_C_TO_S : PlayerRequest {
    U8 byStep;
};
struct PETINVEN_RES_S_TO_C : Reply {
    U8 byStep, bySubStep, byEnd;
    U16 wCount;
    Array<UNIT_DATA_S, 10> aUnit;
    COUNTED(wCount, aUnit)
};

struct ADD_UNIT_RES_S_TO_C {
    U8 byType;
    UNIT_DATA_S Unit;
};

struct BUY_UNIT_CAN_REQ_C_TO_S : PlayerRequest {
    U16 wIdx;
};
struct BUY_UNIT_CAN_RES_S_TO_C : Reply {};

struct BUY_UNIT_REQ_C_TO_S : PlayerRequest {
    U16 wIdx;
};
struct BUY_UNIT_RES_S_TO_C {
    I32 nHCoin;
};

struct SELL_UNIT_REQ_C_TO_S : PlayerRequest {
    U8 byType; // 0 heroes, 1 pets
    U16 wCount;
    Array<I64, 10> aSerial;
};
struct SELL_UNIT_RES_S_TO_C : Reply {
    U8 byType;
    I32 nMoney;
    U16 wCount;
    Array<I64, 10> aSerial;
    COUNTED(wCount, aSerial)
};

struct EXTRACT_UNIT_REQ_C_TO_S : PlayerRequest {
    U8 byType; // 0 heroes, 1 pets
    U16 wCount;
    Array<I64, 10> aSerial;
};
struct EXTRACT_UNIT_RES_S_TO_C : Reply {
    U8 byType;
    I32 nGp;
    U16 wRemoveCount;
    Array<I64, 10> aSerial;
    U16 wRewardCount;
    Array<REWARD_S, 10> aReward;
    COUNTED(wRemoveCount, aSerial, wRewardCount, aReward)
};

struct UPGRADE_UNIT_REQ_C_TO_S : PlayerRequest {
    I64 UnitSerial;
    I64 ItemSerial;           // always 0
    Array<I64, 8> aMaterial;  // heroes to feed
    Array<ITEM_S_S, 8> aItem; // or items, for a pet
    U8 byType;                // 0 hero, 1 pet
};
struct UPGRADE_UNIT_RES_S_TO_C : Reply {
    I64 UpSerial, ItemSerial;
    I32 nUpExp; // its experience, all in all
    U8 byLevel;
    I32 nMoney;
    Array<I64, 8> aMaterial;
    Array<ITEM_S_S, 10> aItem;
};

struct EVOLUTION_UNIT_REQ_C_TO_S : PlayerRequest {
    U8 byType; // 0 evolution, 1 pet, 2 awakening, 3 class change
    U8 byIdx;
    I64 EvoUnit, MatUnit;
    U16 MatType; // 0 recipe, 1 slime, 8 or 9 class change with the found or a chosen hero
};
struct EVOLUTION_UNIT_RES_S_TO_C : Reply {
    I32 nMoney;
    U8 byType;
    UNIT_DATA_S EvoUnit;
    I64 MatUnit;
    Array<ITEM_S_S, 5> aMatItem;
};

struct SUCCESSION_UNIT_REQ_C_TO_S : PlayerRequest {
    U8 byType;
    I64 SuccessionUnit, MaterialUnit;
};
struct SUCCESSION_UNIT_RES_S_TO_C : Reply {
    I32 nMoney;
    U8 byType;
    UNIT_DATA_S SuccessionUnit;
    I64 MaterialUnit;
};

struct TRANSCENDENCE_UNIT_REQ_C_TO_S : PlayerRequest {
    U8 byType;
    I64 TransUnit, MaterialUnit;
};
struct TRANSCENDENCE_UNIT_RES_S_TO_C : Reply {
    I32 nMoney;
    U8 byType;
    UNIT_DATA_S TransUnit;
    I64 MaterialUnit;
};

struct UNIT_ENCHANT_REQ_C_TO_S : PlayerRequest {
    I64 EnchantUnit;
};
struct UNIT_ENCHANT_RES_S_TO_C : Reply {
    UNIT_DATA_S EnchantUnit;
    I32 nMoney;
    Array<ITEM_S_S, 2> aMatItem;
};

struct UNIT_SKILL_LV_UP_REQ_C_TO_S : PlayerRequest {
    U8 byType;
    I64 UnitSerial;
    U8 bySkillIdx;
};
struct UNIT_SKILL_LV_UP_RES_S_TO_C : Reply {
    I64 UnitSerial;
    U8 bySkillIdx, bySkillLv;
    I32 nGold;
    U8 byType;
};

// A medal, and how many of it.
struct MEDAL_S_S {
    I64 Serial;
    I32 nCnt;
};
using MEDAL_S = MEDAL_S_S;

struct MEDAL_UPGRADE_REQ_C_TO_S : PlayerRequest {
    Array<MEDAL_S_S, 6> aItem; // first the hero, then the medals
};
struct MEDAL_UPGRADE_RES_S_TO_C : Reply {
    Array<MEDAL_S_S, 6> aItem; // first the hero, then the medals
    U16 wLv;
    I32 nExp, nMoney;
};

struct ADD_UNITSLOT_REQ_C_TO_S : PlayerRequest {};
struct ADD_UNITSLOT_RES_S_TO_C : Reply {
    I32 nGem;
    U16 wCount; // slots in all
};

struct ADD_PETSLOT_REQ_C_TO_S : PlayerRequest {};
struct ADD_PETSLOT_RES_S_TO_C : Reply {
    I32 nGem;
    U16 wCount;
};
