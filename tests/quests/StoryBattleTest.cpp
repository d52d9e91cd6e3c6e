/*
 * Starts the tutorial's story battle with tables that lack its stage, or its steps and heroes, and
 * checks that the player still lands in the lobby. Each test fills the tables, calls
 * TutorialStoryStart and then leaves, either through Ends, which lets time pass, or by the menu
 * command.
 */
#include "quests/CpUI_QuestMent.h"
#include "quests/Tutorial.h"
#include "scenes/SceneMgr.h"
#include "support/StageTest.h"
#include "ui/commands/Commands.h"

namespace {

// The story's own battle where it lacks something. The whole of it is played in FirstMinutesTest.
class StoryBattleTest : public StageTest {
protected:
    // The flag is looked at before the time, so one step of a second fits in even with a limit of
    // 0: Ends(0) gives up when waited is 1 and the battle still runs.
    bool Ends(float limit) {
        for (float waited = 0; Tutorial::m_bStoryTutorial; waited += 1) {
            if (waited > limit) return false;
            AdvanceFor(1);
            if (CpUI_QuestMent::IsShow()) Tutorial::ProcTutorial();
        }
        Arrive();
        return IsInLobby() && UIMgr::CurUIState() == eUI::Lobby;
    }
};

}

TEST_F(StoryBattleTest, LeadsHomeWithoutItsStage) {
    LoadTable("StageData", "wIdx\tCode\n1\tStage1000\n");
    Tutorial::m_bStoryTutorial = true;
    Tutorial::TutorialStoryStart();
    EXPECT_TRUE(Ends(0));
}

TEST_F(StoryBattleTest, LeadsHomeWithoutStepsAndHeroes) {
    LoadTable("StageData",
              "wIdx\tCode\tStageType\tnStepCnt\tResCode\n645\tTuto00001\tTutorial\t1\tCorridor\n");
    LoadTable("TutorialData", "nIdx\tnQuater\n1\t1\n");
    Tutorial::TutorialStoryStart();
    Arrive();
    EXPECT_TRUE(Ends(240));
    EXPECT_EQ(User::data.nTutorialQuater, 0);
    EXPECT_EQ(User::data.nTutorialInfo, 0);
}

TEST_F(StoryBattleTest, WhoeverLeavesItHasSkippedIt) {
    LoadTable("StageData",
              "wIdx\tCode\tStageType\tnStepCnt\tResCode\n645\tTuto00001\tTutorial\t1\tCorridor\n");
    Tutorial::TutorialStoryStart();
    Arrive();
    Cmd_SC_Option_ToWorld();
    EXPECT_FALSE(Tutorial::m_bStoryTutorial);
    Arrive();
    EXPECT_TRUE(IsInLobby());
}
