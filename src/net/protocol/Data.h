#pragma once

#include "net/protocol/Wire.h"

// What the messages of several features carry: heroes, what they wear, rewards, players in a ranking. Where
// the client keeps such a record it does so under the same name without _S.

enum class eKingdom { Velmora, Ostmar, CNT };

enum class eEquipSlot { Weapon, Armor, Necklace, Ring };

enum class eAbility {
    Str,
    Dex,
    Int,
    AD,
    AP,
    ADDef,
    APReg,
    AttackSpeed,
    AttackDist,
    Health_Max,
    HitRate,
    DodgeRate,
    CriticalRate,
    Tenacity,
    CNT
};

// Arena classes, best first.
enum class eBA_Class {
    GRADE_GRAND = 1,
    GRADE_CHALLENGER_1,
    GRADE_CHALLENGER_2,
    GRADE_CHALLENGER_3,
    GRADE_MASTER_1,
    GRADE_MASTER_2,
    GRADE_MASTER_3,
    GRADE_DIA_1,
    GRADE_DIA_2,
    GRADE_DIA_3,
    GRADE_PLATINUM_1,
    GRADE_PLATINUM_2,
    GRADE_PLATINUM_3,
    GRADE_GOLD_1,
    GRADE_GOLD_2,
    GRADE_GOLD_3,
    GRADE_SILVER_1,
    GRADE_SILVER_2,
    GRADE_SILVER_3,
    GRADE_BRONZE_1,
    GRADE_BRONZE_2,
    GRADE_BRONZE_3,
    CNT
};

struct UNIT_DATA_S {
    U16 wIdx;
    I64 Serial;
    U8 byLevel;
    I32 nExp;
    U8 byEnchant;
    U8 byUpgrade; // transcendence
    I32 nSpecial; // gauge of the special skill
    U8 bDeath;
    I32 nRebirthTime;
    U8 bChoice;               // marked as favourite
    Array<I64, 4> Equip;      // items, by eEquipSlot
    Array<I32, 4> EquipIndex; // their table rows
    Array<I32, 7> aSkillLevel = Each{1};
    I64 tDate;
    I32 nExSkill;
    U8 byExSkillLevel{1};
    U16 wMedalLevel{1};
    I32 nMedalExp;
};
using UNIT_DATA = UNIT_DATA_S;

struct LEADER_UNIT_DATA_S {
    U16 wIdx;
    I64 Serial;
    U8 byLevel, byEnchant, byUpgrade;
    U16 wMedalLevel;
    Array<I64, 4> Equip; // items, by eEquipSlot
};
using LEADER_UNIT_DATA = LEADER_UNIT_DATA_S;

struct ITEM_DATA_S {
    U16 wIdx;
    I64 Serial;
    I32 nExp, nCount, nValue;
    U8 byUpgrade, byState;
    I64 tDate;
    Array<U8, 2> bLock;       // card sockets
    Array<I64, 2> CardSerial; // the cards in them
    Array<U8, 4> aOptionType;
    Array<F32, 4> aOptionValue;
    Array<U8, 3> aUpExOptionType; // gained by enhancing
    Array<F32, 3> aUpExOptionValue;
};
using ITEM_DATA = ITEM_DATA_S;

struct CARD_DATA_S {
    U16 wIdx;
    I64 Serial;
    U8 byState;
    I64 tDate;
    Array<U8, 4> aOptionType = Each{255};
    Array<F32, 4> aOptionValue;
};
using CARD_DATA = CARD_DATA_S;

struct UNIT_ITEM_DATA_S {
    I64 EquipUnitSerial;
    Array<ITEM_DATA_S, 4> ItemData; // by eEquipSlot
    Array<CARD_DATA_S, 8> CardData; // two for each item
};
using UNIT_ITEM_DATA = UNIT_ITEM_DATA_S;

struct SERVER_UNIT_INFO_S {
    UNIT_DATA_S unit;
    UNIT_ITEM_DATA_S item;
    Array<F32, 14> aAbility; // by eAbility
};
using SERVER_UNIT_INFO = SERVER_UNIT_INFO_S;

struct MOB_GEN_INFO_S {
    U8 m_byLv;
    U16 m_wIdx; // hero table
    I32 m_nHp, m_nHp_Max;
    U8 m_byLeader;
};
using MOB_GEN_INFO = MOB_GEN_INFO_S;

// An item, and how many of it.
struct ITEM_S_S {
    I64 Serial;
    I32 nCnt;
};
using ITEM_S = ITEM_S_S;

struct REWARD_S {
    U8 byType; // eRewardType
    U16 wIdx;
    I64 Serial;
    I32 nValue;
    Array<U8, 4> aOptionType = Each{255};
    Array<F32, 4> aOptionValue;
    I32 nCnt, nOverlapedCnt;
    Array<U8, 2> byLock;
    I64 tDate;
};
using REWARD = REWARD_S;

struct ARENA_RANK_DATA_S {
    Text<14> szUserName;
    U8 byLevel;
    I32 nRanking, nScore, nJoinNum;
    U8 byArenaClass; // eBA_Class
    I64 tLastLogin;
    LEADER_UNIT_DATA_S LeaderUnitData;
};
using ARENA_RANK_DATA = ARENA_RANK_DATA_S;
