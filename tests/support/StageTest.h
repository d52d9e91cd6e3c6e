#pragma once

#include "battle/stage/Flow.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/PlayerWindowTest.h"

// A player who is in a stage of any kind, without anybody to fight with or against: what becomes of what he
// and the server ask and answer there.
//
//     TEST_F(StageTest, LeavingLeadsHome) {
//         Enter(eStageType::Normal);
//         Stage::SendLeaveStage(eStageLeaveType::ToWorld);
//         Come(LEAVE_STAGE_RES_S_TO_C{.wLeaveType = U16(eStageLeaveType::ToWorld)});
//         Arrive();
//         EXPECT_EQ(UIMgr::CurUIState(), eUI::World);
//     }

class StageTest : public PlayerWindowTest {
protected:
    StageTest();

    // From the lobby, without asking; he begins to explore.
    void Enter(eStageType type);
    // He has fought there, and the server knows how it ended.
    void Fight(eStageType type, bool bWin = true);
    // A change of scenes comes to its end.
    void Arrive();
    static bool IsInLobby();

    CStageData m_Tbl; // of the stage; its number is 7
    Peer m_Server;    // stands at the other end of the game line
};
