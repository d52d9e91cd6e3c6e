#pragma once

#include "data/tables/StageTbl.h"
#include "net/protocol/BattleRoom.h"

// A room of the hall of heroes that the player has opened or joined.

class CBattleRoomData {
public:
    BATTLE_ROOM_DATA m_BattleRoomData;
    Row<CUnitData> m_BossTbl;
    Row<CStageData> m_StageTbl;

    // Finds the rows of the boss and the stage.
    void UpdateData();
};
