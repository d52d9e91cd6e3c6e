/*
 * Gives the byte layout of the player's record and of the messages that change parts of it.
 * USERINFO_RES_S_TO_C brings the whole USER_DATA_S; the smaller messages carry single values
 * again, under the same or similar names, for the client to put into its copy. Their heads differ:
 * some start with Reply, some with the player's CLIENT_PACKET and byDID, and some with the value
 * itself. So nResult isn't at the same place in all of them, and code that handles replies in
 * general can't assume a Reply in front.
 */
#pragma once

#include "net/protocol/Data.h"

// The player's own record, and what changes it outside of the features: currencies, comment, options,
// tutorial.

struct STORE_PACKAGE_S {
    U8 byState, byGoal;
};
using STORE_PACKAGE = STORE_PACKAGE_S;

// Takes 874 bytes without gaps. Swapping two fields of equal width keeps that size, so a check of
// the size won't notice, yet both values would be read wrongly.
struct USER_DATA_S {
    U8 byDID;
    I32 nID_Umbrick;
    Text<14> chName;
    U64 nSessionKey;
    U8 byLevel;
    I32 nExp;
    U8 byKingdom; // eKingdom
    // One byte each, so none can hold more than 255.
    U8 byUnitSlotCnt, byPetSlotCnt, byItemSlotCnt, byCardSlotCnt, bySoulStoneSlotCnt;
    U8 byFriendCnt, byFriendMax;
    I32 nMoney, nHCoin, nGem, nGuildCoin, nFriendPoint, nGp;
    I32 nSp, nSpMax, nAp, nApMax;
    I64 nPointSaveDate;
    I32 nCurArea, nCurStage;
    Text<31> chComment;
    I64 tLastLogin;
    U8 byWantedCnt, byWantedResetCnt, byWantedDailyCheck; // entries left today, resets bought today
    U8 byBattleArenaCnt;                                  // battles left
    I64 tLastBattleArena;
    U8 byBattleArena_CountInit_Cnt, byBattleArena_TimeInit_Cnt; // resets bought
    I32 nBattleArena_MaxRanking;
    U8 byBattleArena_Class;      // eBA_Class
    U8 byRaidCnt, byRealRaidCnt; // entries left
    U8 byVIPGrade;               // the rules read nVipGrade
    I32 nTutorialQuater;
    // Build masks in 64 bits: 1 << 40 overflows an int, while std::int64_t{1} << 40 reaches the
    // bit. The same goes for dVipGift.
    I64 nTutorialInfo; // a bit for each finished step
    U8 byTutorialClear;
    // Fills 500 of the record's 874 bytes and holds up to 249 units.
    Text<250> szRegistrationId;
    U8 byGachaUnitFirst;
    I64 tQuadRuple; // end of the fourfold speed
    I64 nTutorial_IgnoreQuater;
    I64 tLastStoreFreeUnit, tLastStoreFreeItem, tLastStoreFreeCard;
    I64 tLastGoldTree, tLastConnectReward;
    I32 nConnectRewardCnt;
    U8 byFirstDefeat;
    U8 byLvUpPack_0, byLvUpPack_1;
    Array<STORE_PACKAGE_S, 3> aStorePackage; // by eStorePackage
    Array<U16, 5> labyrinth_clear_data;
    U8 byLabyrinthArea, byLabyrinthFloor;
    Array<U8, 5> byEventDungeon;
    I32 nDefenseClear;
    // The 1 is for a record made here; in a received one that ends before this field, it is 0.
    I32 nVipGrade{1};
    F32 fVipExp;
    I64 dVipGift; // a bit for each gift taken
    I64 m_nClearGiftInfo;
    I32 nMileage;
    Array<I64, 5> tLastClickAd; // adverts 1 to 5
};
using USER_DATA = USER_DATA_S;

struct USERINFO_REQ_C_TO_S : PlayerRequest {
    USERINFO_REQ_C_TO_S();
    I32 nID_Umbrick; // the player's
    U8 byOsType;     // 11 Android, 8 iPhone
    U8 byMarket;
    U8 byLogin; // the player's
};
struct USERINFO_RES_S_TO_C : Reply {
    I64 tCurSeverTime;
    Text<3> chNationCode;
    // Starts at byte 18, after nResult (4), the time (8) and the code (6), which has room for two
    // units and the closing 0.
    USER_DATA_S u;
};

// Without a Reply in front, these four bytes look just like a bare nResult. What tells them apart
// is the message in the header, so check PACKET::What before As.
struct AP_UPDATE_RES_S_TO_C {
    I32 nAp;
};
struct SP_UPDATE_RES_S_TO_C {
    I32 nSp;
};
struct GP_UPDATE_RES_S_TO_C {
    I32 nGp;
};

// Opens like a request: 28 bytes of name, 8 of session key and 1 of byDID come before nSp at byte
// 37, and there is no nResult.
struct USER_DATA_UPDATE_RES_S_TO_C {
    CLIENT_PACKET c;
    U8 byDID;
    I32 nSp, nAp, nMoney, nHCoin, nGem, nGp, nGuildCoin;
    U8 byFirstDefeat;
};

struct USER_UPDATE_CLASS_UP_S_TO_C : Reply {
    U8 byArenaClass; // eBA_Class
};

struct UPDATE_STORE_PACKAGE_REQ_C_TO_S : PlayerRequest {
    Array<STORE_PACKAGE_S, 3> aPackage; // by eStorePackage
};

struct SERVER_TIME_REQ_C_TO_S : PlayerRequest {
    U8 byFlag;
};
struct SERVER_TIME_RES_S_TO_C : Reply {
    Array<U8, 5> byEvent;
    I64 tCurServerTime;
};

struct BUY_GP_REQ_C_TO_S : PlayerRequest {};
struct BUY_GP_RES_S_TO_C : Reply {
    I32 nGp, nGem;
};

struct UPDATE_COMMENT_REQ_C_TO_S : PlayerRequest {
    Text<31> szComment;
};
struct UPDATE_COMMENT_RES_S_TO_C : Reply {
    Text<31> szComment;
};

struct LEADER_UNIT_UPDATE_REQ_C_TO_S : PlayerRequest {
    I64 nLeaderUnitSerial;
};
struct LEADER_UNIT_UPDATE_RES_S_TO_C : Reply {
    I64 nLeaderUnitSerial;
};

struct VISIT_USER_REQ_C_TO_S : PlayerRequest {
    Text<14> szUserName;
};
struct VISIT_USER_RES_S_TO_C : Reply {
    Text<14> szUserName;
    // A byte can say up to 255 and UnitData has six places, so check that it is below 6 before
    // using it.
    U8 PartyLeaderUnitIndex; // in UnitData
    U8 Arena_Class;          // eBA_Class
    Array<UNIT_DATA_S, 6> UnitData;
    Array<UNIT_ITEM_DATA_S, 6> UnitItemData;
    Text<31> szComment;
    I32 nExp, nLevel, nRanking;
    UNIT_DATA_S LeaderUnitData;
    UNIT_ITEM_DATA_S LeaderUnitItemData;
    Text<16> szGuildName;
};

struct TUTORIAL_REQ_C_TO_S : PlayerRequest {
    I64 tutorialInfo;
    I32 nQuater;
    U8 byTutorialClear;
};
struct TUTORIAL_RES_S_TO_C {
    CLIENT_PACKET c;
    U8 byDID;
    // Stands at byte 37, behind the player, and not at 0 as in a Reply.
    I32 nResult;
    I64 nTutorialInfo;
    I32 nQuater;
    U8 byTutorialClear;
};

// Lacks the nQuater of TUTORIAL_REQ_C_TO_S, so byTutorialClear follows tutorialInfo directly and
// the two requests aren't interchangeable.
struct TUTORIAL_IGNORE_QUATER_REQ_C_TO_S : PlayerRequest {
    I64 tutorialInfo;
    U8 byTutorialClear;
};
struct TUTORIAL_IGNORE_QUATER_RES_S_TO_C {
    CLIENT_PACKET c;
    U8 byDID;
    I32 nResult;
    I64 nTutorialInfo;
    I32 nQuater;
    U8 byTutorialClear;
};

// The order differs from USER_EVENTALRAM_REQ_C_TO_S: the second byte is the raid alarm here and
// the note alarm there. Both are seven bytes long, so a raw copy would compile and mix them up;
// assign by name.
struct OPTION_INFO_S {
    U8 byAlarm_Event, byAlarm_Raid, byAlarm_BattleRoom, byAlarm_Note, byAlarm_Battle;
    U8 byAlarm_Wanted, byAlarm_Gift;
};
using OPTION_INFO = OPTION_INFO_S;

struct OPTIONINFO_RES_S_TO_C : Reply {
    OPTION_INFO_S option;
};

// The alarms that the player wants: 0 or 1 each.
struct USER_EVENTALRAM_REQ_C_TO_S : PlayerRequest {
    U8 byEvent, byNote, byRaid, byQuorrin, byBoss, byWanted, byGift;
};

enum class eGooglePlayType {
    eGPT_Leaderboard_Exp,
    eGPT_Leaderboard_Gold,
    eGPT_Leaderboard_Arena,
    eGPT_Achievement_Stage,
    eGPT_Achievement_Weapon,
    eGPT_Achievement_Amor,
    eGPT_Achievement_Card,
    eGPT_Achievement_Unit,
    eGPT_Achievement_BossKill,
    eGPT_Achievement_Level,
    // Comes to 10, the length of aGoogleData.
    GOOGLEPLAY_TYPE_CNT
};

// Counts from 0 again, so a number alone is ambiguous: 2 is eGPT_Leaderboard_Arena in the other
// enum and eGPT_Quest_HeroSummon here. The message that brought the entry decides.
enum class eGooglePlayQuestType {
    eGPT_Quest_EndlessDungeon,
    eGPT_Quest_EndlessDungeon_2,
    eGPT_Quest_HeroSummon,
    eGPT_Quest_HeroSummon_2,
    eGPT_Quest_ArenaChallenge,
    eGPT_Quest_ArenaChallenge_2,
    eGPT_Quest_WantedChallenge,
    eGPT_Quest_WantedChallenge_2,
    eGPT_Quest_RaidChallenge,
    eGPT_Quest_RaidChallenge_2
};

struct GOOGLEPLAY_DATA_S {
    // 10 lies just past both enums, whose values end at 9, so a fresh entry matches none of them.
    // One that is received and cut short reads 0, which is a real type.
    U8 byType{10}; // eGooglePlayType or eGooglePlayQuestType
    I32 nTotalCount;
    U8 bySendState;
    Text<20> szQuestPID;
};
using GOOGLEPLAY_DATA = GOOGLEPLAY_DATA_S;

struct GOOGLEPLAY_DATA_RES_S_TO_C {
    Array<GOOGLEPLAY_DATA_S, 10> aGoogleData; // by eGooglePlayType
};
struct GOOGLEPLAY_QUEST_DATA_RES_S_TO_C {
    // Two places for ten quest types, so go by byType and not by the index.
    Array<GOOGLEPLAY_DATA_S, 2> aGoogleQuestData;
};

// The servers know these too; this client neither sends nor reads them.

struct OPTIONINFO_REQ_C_TO_S : PlayerRequest {};
struct USER_EVENTALRAM_RES_S_TO_C {
    U8 byEvent, byNote, byRaid, byQuorrin, byBoss, byWanted, byGift;
    // Comes last, at byte 7, so this can't be read as a Reply.
    I32 nResult;
};
struct GOOGLEPLAY_QUEST_REWARD_REQ_C_TO_S : PlayerRequest {
    Text<20> sQuestID;
    Array<I32, 10> nGoogleQuestReward;
};
