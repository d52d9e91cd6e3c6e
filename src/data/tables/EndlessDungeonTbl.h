#pragma once

#include "data/tables/StageTbl.h"

// The floors of the endless dungeon, one index after the other. They are stages, in a table of their own.

struct CEndlessFloorData : CStageData {
    FIELDS(wIdx, Code, Name, strReqStage, StageType, bossType, areaBuffCode, nBuffApplyType, nCostType,
           nCostSP, nBattleTicket, nStepCnt, attribute, aEventRate, nRewardSp, nRewardAp, nRewardMoney,
           nPower, nDungeonExp, nMaxlv_Kind, Maxlv_Code, nMaxlv_Count, nLimitLv, aMobInfo[0].nBaseLv,
           aMobInfo[0].nBossCode, First<StageTbl::MOB_GEN_POS_CNT>(aMobInfo[0].aMobCode),
           aMobInfo[0].strMobRegenCode, aFirst_Reward, aReward, nLvAdjust, strFailReward, aMobInfo[0].nExp,
           aMobInfo[1], aMobInfo[2], aMobInfo[3], ResCode, aMobIcon, aItemIcon, strStartEvent, strClearEvent)
};

namespace EndlessDungeonTbl {

Row<CStageData> GetData(std::uint16_t wIdx);
Row<CStageData> GetData(std::string_view Code);

void Add(const CEndlessFloorData& floor);

}
