#include "battle/Stage.h"
#include "practice/Trip.h"
#include "quests/Tutorial.h"
#include "tour/Lessons.h"

// A beginner who touches what he is shown comes from the story's battle to the second stage.
TEST_F(TripTest, TutorialLeadsABeginnerThroughHisFirstMinutes) {
    Program server(ServeBeginner);
    Main::OpenFirstScene();
    ASSERT_TRUE(Way::Go(Way::Beginner));
    EXPECT_TRUE(Lessons::Follow([] { return Stage::CheckStageClear("Stage1000"); }));
    EXPECT_TRUE(Tutorial::CheckTutorial(eTutorial_0::Enter_Stage_0_3));
    EXPECT_TRUE(Lessons::Follow([] { return Tutorial::CheckTutorial(eTutorial_0::Enter_Stage_1_2); }));
}
