#pragma once

#include "net/protocol/Data.h"

// Guilds: membership, attendance, skills, raid, war, board and the guild's chat log. Most replies name their
// success with a result code of their own.

// Whether requests to join wait for the master.
enum class eGuildState { eGDS_Auto, eGDS_NotAuto };
enum class eGuildGrade { eGD_Master, eGD_ViceMaster, eGD_NewMember, eGD_CNT };
enum class eGuildSkill {
    eGS_AD,
    eGS_AP,
    eGS_ADDF,
    eGS_APDF,
    eGS_ADAP,
    eGS_ADAPDF,
    eGS_GOLD,
    eGS_ITEM,
    eGS_EXP,
    eGS_TEST0,
    eGS_TEST1,
    eGS_TEST2,
    eGS_TEST3,
    eGS_TEST4,
    eGS_TEST5,
    eGS_CNT
};

struct GUILD_DATA_S {
    I64 nSeq;
    Text<16> szName;
    Text<31> szIntroduce, szNotice;
    U8 byType; // eGuildState
    I32 nLv;
    I64 nExp, nPoint;
    I32 nMemberCnt;
    Text<14> szMaster;
    U8 byMasterLv;
    UNIT_DATA_S leaderUnitData;
    I32 nRaidPoint;
    I32 nRaidOldPoint; // of the last period; a reward waits unless 0
    I32 nWarPoint;
    U16 wWin, wLose;
    U16 wBeforeAttend; // in the last period; a reward waits unless 0
    U16 wNowAttend;
    U8 bySkillPoint;
    Array<U8, 15> aSkill; // by eGuildSkill
    Text<16> szWarName;   // the guild it fights
    U8 byWarState;        // 0 none, 1 asked for a match, 2 matched
    I64 tWarAskTime, tWarRankTime;
    Text<46> szBoardNotice;
};
using GUILD_DATA = GUILD_DATA_S;

struct GUILD_MEMBER_DATA_S {
    Text<14> szName;
    U8 byLv, byState;
    I32 nGrade; // eGuildGrade
    UNIT_DATA_S leaderUnitData;
    I64 nLastLogin;
    I32 nGuildPoint;
    U8 byAttend, byAttendReward, byContribute, byRaidCnt, byWarCnt;
    I32 nRaidPoint, nTopRaidPoint, nWarPoint;
    U8 byRaidReward, byWarReward;
    Text<14> szWarEnemy1, szWarEnemy2;
    I32 nArenaRank;
};
using GUILD_MEMBER_DATA = GUILD_MEMBER_DATA_S;

struct GUILD_INFO_S {
    I64 m_nLeaderUnitSerial, m_nGuildChannel;
    Text<16> m_szGuildName;
    I64 m_tmSecedeGuildTime;   // when the last one was left
    Text<16> m_szAskGuildName; // the one asked to join
};
using GUILD_INFO = GUILD_INFO_S;

// Also sent as three messages of the guild: for the two sides of the guild war, and after login.
struct GUILD_INFO_REQ_C_TO_S : PlayerRequest {
    I64 nSeq;
    Text<16> szGuildName;
};
// Answers every question about a guild; only nResult tells which: the player's own guild, one that was
// searched for, the players that ask to join, the two sides of the guild war.
struct GUILD_INFO_RES_S_TO_C : Reply {
    I32 nCnt, nMoney;
    GUILD_DATA_S GuildData;
    Array<GUILD_MEMBER_DATA_S, 35> aGuildMemberData;
    COUNTED(nCnt, aGuildMemberData)
};

struct GUILD_DATA_INFO_RES_S_TO_C : Reply {
    GUILD_INFO_S guildInfo;
};
// Comes unasked; nResult says whether the player was accepted, refused or removed.
struct GUILD_SERVER_NOTICE_RES_S_TO_C : Reply {
    GUILD_DATA_S GuildData;
};

struct GUILD_CREATE_REQ_C_TO_S : PlayerRequest {
    GUILD_CREATE_REQ_C_TO_S();
    I64 nLeaderUnit; // the player's
    Text<16> szGuildName;
    Text<31> szIntroduce;
};

struct GUILD_RECOMMEND_REQ_C_TO_S : PlayerRequest {
    GUILD_RECOMMEND_REQ_C_TO_S();
    Text<16> szGuildName; // the one the player asked to join, or none
};
struct GUILD_RECOMMEND_RES_S_TO_C : Reply {
    I32 nCnt;
    Array<GUILD_DATA_S, 10> aGuildData;
    COUNTED(nCnt, aGuildData)
};

struct GUILD_FIND_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
};
struct GUILD_FIND_INFO_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
};

struct GUILD_JOIN_REQ_C_TO_S : PlayerRequest {
    GUILD_JOIN_REQ_C_TO_S();
    I32 nLv;
    I64 nLeaderUnit; // the player's
    Text<16> szGuildName;
};
struct GUILD_JOIN_RES_S_TO_C : Reply {
    Text<16> szGuildName;
    I64 tJoinTime;
};

struct GUILD_JOIN_CANCLE_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
};
struct GUILD_JOIN_CANCLE_RES_S_TO_C : Reply {};

struct GUILD_ASK_LIST_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
};

struct GUILD_ACCEPT_REQ_C_TO_S : PlayerRequest {
    I32 nLv;
    Text<16> szGuildName;
    Text<14> szTargetName;
    I64 Seq;
};
struct GUILD_ACCEPT_RES_S_TO_C : Reply {
    GUILD_MEMBER_DATA_S MemberData;
};

struct GUILD_REFUSAL_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
    Text<14> szTargetName;
};
struct GUILD_REFUSAL_RES_S_TO_C : Reply {
    Text<14> szTargetName;
};

struct GUILD_SECEDE_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
    I32 nGrade; // eGuildGrade
};
struct GUILD_SECEDE_RES_S_TO_C : Reply {
    I64 nSecedeTime;
};

struct GUILD_STATE_CHANGE_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
    U8 byType; // eGuildState
};
struct GUILD_STATE_CHANGE_RES_S_TO_C : Reply {
    U8 byType; // eGuildState
};

struct GUILD_INTRODUCE_CHANGE_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
    Text<31> szIntroduce;
};
struct GUILD_INTRODUCE_CHANGE_RES_S_TO_C : Reply {
    Text<31> szIntroduce;
};

struct GUILD_NOTICE_CHANGE_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
    Text<31> szNotice;
};
struct GUILD_NOTICE_CHANGE_RES_S_TO_C : Reply {
    Text<31> szNotice;
};

struct GUILD_MEMBER_KICK_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
    Text<14> szTargetName;
};
struct GUILD_MEMBER_KICK_RES_S_TO_C : Reply {
    Text<14> szTargetName;
};

struct GUILD_GRADE_CHANGE_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
    Text<14> szTargetName;
    I32 nMyGrade;     // eGuildGrade
    I32 nTargetGrade; // eGuildGrade
    I64 LeaderUnit;
};
struct GUILD_GRADE_CHANGE_RES_S_TO_C : Reply {
    Text<14> szTargetName;
    I32 nTargetGrade; // eGuildGrade
};

struct GUILD_ATTEND_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
};
struct GUILD_ATTEND_RES_S_TO_C : Reply {};

struct GUILD_ATTEND_REWARD_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
};
struct GUILD_ATTEND_REWARD_RES_S_TO_C : Reply {
    U16 wAttendNum; // sets the size of the reward
};

struct GUILD_CONTRIBUTE_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
    U8 byContributeGrade; // 0 to 2
};
struct GUILD_CONTRIBUTE_RES_S_TO_C : Reply {
    U8 byContributeNum;
    U8 byContributeGrade; // 0 to 2
};

struct GUILD_UPDATE_EXP_POINT_RES_S_TO_C : Reply {
    I32 nGExp, nGPoint;
};
struct GUILD_UPDATE_REPUTE_RES_S_TO_C : Reply {
    I32 nGRepute;
};

struct GUILD_SKILL_UP_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
    Text<10> szSkillCode;
    I32 nIndex; // eGuildSkill
    Array<U8, 15> aSkill;
};
struct GUILD_SKILL_UP_RES_S_TO_C : Reply {
    I32 nPoint;
    U8 bySkillPoint;
    Array<U8, 15> aSkill; // by eGuildSkill
};

struct GUILD_SKILL_RESET_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
};
struct GUILD_SKILL_RESET_RES_S_TO_C : Reply {
    I32 nPoint;
    U8 bySkillPoint;
};

struct GUILD_LV_UP_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
    I32 nLv;
};
struct GUILD_LV_UP_RES_S_TO_C : Reply {
    I32 nLv, nExp;
    U8 bySkillPoint;
};

struct GUILD_RANK_DATA_S {
    I32 nRanking, nOldRanking;
    Text<16> szGuildName;
    I32 nLv, nPoint;
    U16 wWin, wLose;
    I32 nLastRank, nLastOldRank;
};
using GUILD_RANK_DATA = GUILD_RANK_DATA_S;

struct GUILD_RANK_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
};
struct GUILD_RANK_RES_S_TO_C : Reply {
    Array<GUILD_RANK_DATA_S, 10> aRankData;
    GUILD_RANK_DATA_S myRankData;
    U8 byGuildWarState;
};

struct GUILD_RAID_ENTER_REQ_C_TO_S : PlayerRequest {};
struct GUILD_RAID_ENTER_RES_S_TO_C : Reply {
    I64 tTime;
};

struct GUILD_INIT_REMAIN_RAID_CNT_REQ_C_TO_S : PlayerRequest {};
struct GUILD_INIT_REMAIN_RAID_CNT_RES_S_TO_C : Reply {
    I32 nGem;
    U8 byRaidCnt;
};

struct GUILD_RAID_POINT_UPDATE_RES_S_TO_C : Reply {
    I32 nGuildRaidPoint, nMemberRaidPoint, nMemberTopRaidPoint;
};

struct GUILD_RAID_RANK_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
};
struct GUILD_RAID_RANK_RES_S_TO_C : Reply {
    Array<GUILD_RANK_DATA_S, 10> aRankData;
    GUILD_RANK_DATA_S myRankData;
};

struct GUILD_RAID_REWARD_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
};
struct GUILD_RAID_REWARD_RES_S_TO_C : Reply {
    I32 nRaidPoint; // sets the size of the reward
};

struct GUILD_WAR_MATCHING_REQ_C_TO_S : PlayerRequest {
    I32 nMemberCnt, nWarPoint;
    Text<16> szGuildName;
    Array<GUILD_MEMBER_DATA_S, 35> aGuildMemberData =
        Blank<Array<GUILD_MEMBER_DATA_S, 35>>(); // only the names
};
struct GUILD_WAR_MATCHING_RES_S_TO_C : Reply {
    I64 tWarTime;
};

struct GUILD_BATTLE_ROOM_USER_DATA_S {
    Text<14> szUser;
    U8 byFlag;
    I64 tBattleTime;
};
using GUILD_BATTLE_ROOM_USER_DATA = GUILD_BATTLE_ROOM_USER_DATA_S;

struct GUILD_BATTLE_ROOM_DATA_S {
    Text<16> szMyGuildName, szTargetGuildName;
    I64 nWarTime;
    I32 nRank;
    Array<GUILD_BATTLE_ROOM_USER_DATA_S, 35> aUserData;
};
using GUILD_BATTLE_ROOM_DATA = GUILD_BATTLE_ROOM_DATA_S;

struct GUILD_WAR_BATTLEROOM_REQ_C_TO_S : PlayerRequest {
    Text<16> szMyGuildName, szWarGuildName;
};
struct GUILD_WAR_BATTLEROOM_RES_S_TO_C : Reply {
    GUILD_BATTLE_ROOM_DATA_S MyBattleRoom, WarBattleRoom;
};

struct GUILD_LOG_DATA_S {
    Text<16> szGuildName;
    I32 nLv;
    I64 nWarPoint;
    U8 byWinLose; // not 0: the player's guild won
    Text<14> szAttackName, szDeffenseName;
    U8 byStealFlag; // flags taken
};
using GUILD_LOG_DATA = GUILD_LOG_DATA_S;

// Asks for the log of the war or, sent as _GUILD_LOG_WAR_MEMBER_RESULT_REQ_C_TO_S, for that of its members.
struct GUILD_LOG_WAR_RESULT_REQ_C_TO_S : PlayerRequest {
    GUILD_LOG_WAR_RESULT_REQ_C_TO_S();
    Text<16> szGuildName, szWarGuildName; // the player's, and the one it fights
    I64 tWarTime;                         // when the player's asked for the war
};
struct GUILD_LOG_WAR_RESULT_RES_S_TO_C : Reply {
    Array<GUILD_LOG_DATA_S, 30> aLogData;
};

struct GUILD_WAR_MATCH_PARTY_REQ_C_TO_S : PlayerRequest {
    Text<14> szName;
};
struct GUILD_WAR_MATCH_PARTY_RES_S_TO_C : Reply {
    Text<14> szName;
    U16 wUserLv;
    Array<U8, 3> byLeaderIdx;
    Array<Array<UNIT_DATA_S, 6>, 3> aParty_Unit;
};

struct GUILD_WAR_MATCH_ITEM_REQ_C_TO_S : PlayerRequest {
    U8 byPartyIdx;
};
struct GUILD_WAR_MATCH_ITEM_RES_S_TO_C : Reply {
    Text<14> szName;
    U8 byPartyIdx;
    Array<UNIT_ITEM_DATA_S, 6> aEquip;
    Array<ITEM_DATA_S, 5> aSoulStone;
};

struct GUILD_WAR_ENEMY_CHECK_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
    Text<14> szTargetName;
};
struct GUILD_WAR_ENEMY_CHECK_RES_S_TO_C : Reply {};

struct GUILD_WAR_REWARD_REQ_C_TO_S : PlayerRequest {
    Text<16> szGuildName;
};
struct GUILD_WAR_REWARD_RES_S_TO_C : Reply {
    Array<REWARD_S, 3> aGacha;
};

struct GUILDBOARD_DATA_S {
    Text<14> szName;
    Text<40> szContents;
    U8 byLv;
    I32 nGrade; // eGuildGrade
    I64 tLogTime;
    U8 byLast;
};
using GUILDBOARD_DATA = GUILDBOARD_DATA_S;

struct GUILD_BOARD_INFO_REQ_C_TO_S : PlayerRequest {};
struct GUILD_BOARD_INFO_RES_S_TO_C : Reply {
    Array<GUILDBOARD_DATA_S, 50> aGuildBoardData;
};

struct GUILD_BOARD_WRITE_REQ_C_TO_S : PlayerRequest {
    Text<40> szContents;
};
struct GUILD_BOARD_WRITE_RES_S_TO_C : Reply {
    Array<GUILDBOARD_DATA_S, 50> aGuildBoardData;
};

struct GUILD_BOARD_DELETE_REQ_C_TO_S : PlayerRequest {
    Text<14> szName;
    I64 tLogTime;
};
struct GUILD_BOARD_DELETE_RES_S_TO_C : Reply {
    Array<GUILDBOARD_DATA_S, 50> aGuildBoardData;
};

struct GUILD_BOARD_NOTICE_REQ_C_TO_S : PlayerRequest {
    Text<46> szNotice;
};
struct GUILD_BOARD_NOTICE_RES_S_TO_C : Reply {
    Text<46> szNotice;
};

struct GUILDCHAT_DATA_S {
    U8 byRank;
    Text<14> szName;
    Text<65> szMsg;
    I64 tLogTime;
};
using GUILDCHAT_DATA = GUILDCHAT_DATA_S;

struct GUILD_CHAT_INFO_REQ_C_TO_S : ClientRequest {
    Text<16> szGuildName;
};
struct GUILD_CHAT_INFO_RES_S_TO_C : Reply {
    Array<GUILDCHAT_DATA_S, 41> aGuildChatData;
};
