#pragma once

#include "net/protocol/Data.h"

// Quests and missions: progress, rewards and the chapter that is shown.

enum class eQuestState { Play, Reward, Clear, CNT };

struct QUEST_DATA_S {
    U8 byType{255}; // eQuestType
    U8 byStep;
    I32 nGoalCnt;
    U8 byState; // eQuestState
    U8 byChapter;
    I64 tClearTime;
    U8 byRepeatCnt;
};
using QUEST_DATA = QUEST_DATA_S;

struct QUESTINFO_RES_S_TO_C : Reply {
    Array<QUEST_DATA_S, 81> aQuest;
};
struct QUEST_UPDATE_RES_S_TO_C {
    Array<QUEST_DATA_S, 12> aQuest;
};

struct QUEST_REWARD_REQ_C_TO_S : PlayerRequest {
    U8 byQuestType; // eQuestType
};
struct QUEST_REWARD_RES_S_TO_C : Reply {
    QUEST_DATA_S quest;
    Array<REWARD_S, 3> aGacha;
};

struct QUEST_UPDATE_CHAPTER_C_TO_S : ClientRequest {
    U8 byQuestType; // eQuestType
    U8 byChapter;
    U8 byDID = PlayerRequest().byDID;
};
struct QUEST_UPDATE_CHAPTER_S_TO_C : Reply {
    U8 byQuestType; // eQuestType
    U8 byChapter;
};

// The servers know these too; this client neither sends nor reads them.

struct QUESTINFO_REQ_C_TO_S : PlayerRequest {};
