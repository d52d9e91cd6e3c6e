#pragma once

#include "data/tables/StageTbl.h"
#include "net/protocol/Explore.h"

// How far the player has come in one stage. The stage that is being played has a record of its own; what is
// set there also counts for the same stage of the current area.

class CStage {
public:
    enum class eType { New, Default, ExpX2, DropX2, CNT }; // New: opened, but never entered

    std::string code;
    bool bUnlock = false;
    eType type = eType::Default;
    STAGE_DATA m_Data;
    Row<CStageData> tbl;

    // It has reached its last level and all its experience: a reward waits, and then it begins anew.
    bool HasMaxReward() const { return Level() >= tbl->nLimitLv && Exp() >= tbl->nDungeonExp; }

    int Level() const { return m_Data.byLevel; }
    void SetLevel(int byLevel);
    int Exp() const { return m_Data.wExp; }
    void SetExp(int wExp);
    int CurProcCnt() const { return m_Data.wCurProcCnt; }
    void SetCurProcCnt(int wCurProcCnt);
    int BossClear() const { return m_Data.byBossClear; }
    void SetBossClear(int byBossClear);
};
