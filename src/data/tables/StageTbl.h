#pragma once

#include "data/tables/Rewards.h"
#include "data/tables/UnitTbl.h"

// Every place where heroes can fight: the stages of the world map, the floors of dungeons, raids, arenas. A
// row says what entering costs, who waits there and what there is to win.

enum class eStageType {
    Normal,
    Labyrinth,
    Raid,
    Wanted,
    BattleArena,
    TrialTower,
    GuildRaid,
    Tutorial,
    GuildWar,
    HallOfHeroes,
    EndlessDungeon,
    EventDungeon,
    DefenseDungeon,
    RealTimeRaid,
    CNT
};
enum class eBossType { Normal, Boss, CNT };
// What a perfect victory takes.
enum class eStageClearType {
    None,
    All_Survive,
    Keep_Party_Hp,
    Not_All_Mem,
    None_Active,
    None_Special,
    Kill_Boss_Skill,
    Kill_Boss_Special,
    Party_Make_Mon,
    CNT
};

namespace StageTbl {

inline constexpr int MOB_GEN_POS_CNT = 5;

}

// The enemies of one battle.
struct CMobGenInfo {
    int nBaseLv = 0;
    int nBossCode = -1;                  // the boss's position, -1 for none
    Array<std::string_view, 6> aMobCode; // by position; nobody comes at the last one
    std::string_view strMobRegenCode;    // MobRegenTbl
    int nExp = 0;

    FIELDS(nBaseLv, nBossCode, First<StageTbl::MOB_GEN_POS_CNT>(aMobCode), strMobRegenCode, nExp)
};

struct CStageRewardInfo {
    std::string_view strReward;
    int nRate = 0;
    FIELDS(strReward, nRate)
};

struct CStageData {
    std::uint16_t wIdx = 0;
    std::string_view Code;
    LocalText Name;
    std::string_view strReqStage; // the stage to clear before this one
    eStageType StageType = eStageType::Normal;
    eBossType bossType = eBossType::Normal;
    std::string_view areaBuffCode; // SkillTbl
    int nBuffApplyType = 0;
    int nCostType = 0; // stamina (0) or action points (1)
    int nCostSP = 0;
    int nBattleTicket = 0; // tickets for one quick battle
    int nStepCnt = 0;
    eAttribute attribute = eAttribute::Tree;
    eStageClearType nClearProc = eStageClearType::None;
    float fClearProc = 0;
    Array<int, 8> aEventRate{}; // depends on the kind of stage
    int nRewardSp = 0, nRewardAp = 0, nRewardMoney = 0;
    int nPower = 0; // recommended for the party
    int nDungeonExp = 0;
    eRewardType nMaxlv_Kind = NoReward; // for bringing the stage to its last level
    std::string_view Maxlv_Code;
    int nMaxlv_Count = 0;
    int nLimitLv = 0;

    Array<CMobGenInfo, 4> aMobInfo;
    Array<std::string_view, 6> aFirst_Reward;
    Array<CStageRewardInfo, 6> aReward;
    int nLvAdjust = 0;
    std::string_view strFailReward;

    std::string_view ResCode;             // the scene of the battle
    Array<std::string_view, 5> aMobIcon;  // UnitTbl
    Array<std::string_view, 5> aItemIcon; // ItemTbl
    std::string_view strStartEvent;       // StoryTbl
    std::string_view strClearEvent;       // StoryTbl
    std::string_view strStageIcon;
    std::int64_t nClearPoint = 0;
    std::int64_t tLimitTime = 0;
    int nLabyrinthFloor = -1; // from 1, -1 outside the labyrinth

    // What the rewards are stands inside the first group of enemies.
    FIELDS(wIdx, Code, Lines(Name), strReqStage, StageType, bossType, areaBuffCode, nBuffApplyType, nCostType,
           nCostSP, nBattleTicket, nStepCnt, attribute, nClearProc, fClearProc, aEventRate, nRewardSp,
           nRewardAp, nRewardMoney, nPower, nDungeonExp, nMaxlv_Kind, Maxlv_Code, nMaxlv_Count, nLimitLv,
           aMobInfo[0].nBaseLv, aMobInfo[0].nBossCode, First<StageTbl::MOB_GEN_POS_CNT>(aMobInfo[0].aMobCode),
           aMobInfo[0].strMobRegenCode, aFirst_Reward, aReward, nLvAdjust, strFailReward, aMobInfo[0].nExp,
           aMobInfo[1], aMobInfo[2], aMobInfo[3], ResCode, aMobIcon, aItemIcon, strStartEvent, strClearEvent,
           strStageIcon, nClearPoint, tLimitTime, nLabyrinthFloor)
};

namespace StageTbl {

Row<CStageData> GetData(std::uint16_t wIdx);
Row<CStageData> GetData(std::string_view Code);

extern List<Row<CStageData>> m_aRealTimeRaid, m_aLabyrinth;

// Battles of these kinds can be fought again and again by themselves.
constexpr bool CanReplay(eStageType type) {
    return type == eStageType::Labyrinth || type == eStageType::EndlessDungeon ||
           type == eStageType::EventDungeon;
}

void Add(const CStageData& stage);

}
