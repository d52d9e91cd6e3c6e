/*
 * Checks how tutorial progress is stored, sent to the server and tidied up at login. Progress is a
 * quarter in nTutorialQuater and a mask of its steps in nTutorialInfo, and a bit means something
 * only together with its quarter. The tests write both with SetProgress, call Tutorial or let a
 * reply come in, and read the result back. First, Second and Third are the steps of quarters 0, 1
 * and 3.
 */
#include "quests/Tutorial.h"

#include "player/model/CArea.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/PlayerTest.h"

namespace {

using First = eTutorial_0;
using Second = eTutorial_1;
using Third = eTutorial_3;
using Tutorial::BitOf, Tutorial::Bits;

class TutorialTest : public PlayerTest {
protected:
    static void SetProgress(int quarter, std::int64_t steps) {
        User::data.nTutorialQuater = quarter;
        User::data.nTutorialInfo = steps;
    }
    static std::int64_t Steps() { return User::data.nTutorialInfo; }
};

}

TEST_F(TutorialTest, EarlierQuartersAreDoneAndLaterOnesAreNot) {
    // The step's enum type tells its quarter. Below the stored 1 a step counts as done whatever
    // the mask holds, above it as not done, and within quarter 1 the bit decides.
    SetProgress(1, BitOf(Second::Promote_Grade));
    EXPECT_TRUE(Tutorial::CheckTutorial(First::Beginner_Package2));
    EXPECT_TRUE(Tutorial::CheckTutorial(Second::Promote_Grade));
    EXPECT_FALSE(Tutorial::CheckTutorial(Second::Endless_Dungeon_0));
    EXPECT_FALSE(Tutorial::CheckTutorial(Third::Tutorial_Glacemoor1));
}

TEST_F(TutorialTest, ServerHearsOfEachStepButNotOfTheStory) {
    Peer server;
    server.Connect(LINE::GAME);
    SetProgress(0, BitOf(First::Enter_Stage_0_0));
    Tutorial::SendTutorial(1, BitOf(Second::Endless_Dungeon_0));
    Tutorial::SendTutorial(1, BitOf(Second::Endless_Dungeon_1));
    // The messages hold what has been gathered in quarter 1: 2 for the first step, then 2 | 4 = 6
    // with the second. The step that quarter 0 had isn't carried over.
    for (int steps : {2, 6}) {
        auto told = server.Expect<TUTORIAL_REQ_C_TO_S>();
        EXPECT_EQ(told.nQuater, 1);
        EXPECT_EQ(told.tutorialInfo, steps);
    }
    Tutorial::SendTutorial(2, BitOf(eTutorial_2::TutorialStory_1));
    EXPECT_EQ(Steps(), 1);
    EXPECT_TRUE(server.Rest().empty());
}

TEST_F(TutorialTest, RefusalTakesNothingAway) {
    SetProgress(0, 7);
    // A result other than 0 is a refusal, and taking over its empty mask would wipe out the 7. The
    // reply that leaves nResult alone replaces the mask with 15.
    Come(TUTORIAL_RES_S_TO_C{.nResult = I32(1)});
    EXPECT_EQ(Steps(), 7);
    Come(TUTORIAL_RES_S_TO_C{.nTutorialInfo = I64(15)});
    EXPECT_EQ(Steps(), 15);
}

TEST_F(TutorialTest, LateReplyOfTheLastQuarterTeachesNothing) {
    SetProgress(1, BitOf(Second::Endless_Dungeon_0));
    // Taken over, these bits of quarter 0 would pass for steps of quarter 1.
    Come(TUTORIAL_RES_S_TO_C{.nTutorialInfo = I64(Bits(First::Enter_Stage_0_0, First::Quest_Reward_3))});
    EXPECT_EQ(User::data.nTutorialQuater, 1);
    EXPECT_EQ(Steps(), BitOf(Second::Endless_Dungeon_0));
}

TEST_F(TutorialTest, OnlyTheLessonThatWasBegunCanBeLeft) {
    constexpr std::int64_t All = Bits(First::Upgrade_Unit_0, First::Upgrade_Unit_9);
    const struct {
        int quarter;
        std::int64_t before, after;
    } cases[] = {{0, BitOf(First::Upgrade_Unit_0), All},
                 {0, BitOf(First::Edit_Party_0), BitOf(First::Edit_Party_0)},
                 {1, BitOf(Second::Endless_Dungeon_0), BitOf(Second::Endless_Dungeon_0)},
                 {3, BitOf(First::Upgrade_Unit_0), BitOf(First::Upgrade_Unit_0)}};
    // Leaving fills in the steps from Upgrade_Unit_0 to Upgrade_Unit_9, but only in quarter 0 and
    // with the lesson's first bit set. In the last case the same bit belongs to quarter 3, so the
    // mask stays.
    for (const auto& test : cases) {
        SetProgress(test.quarter, test.before);
        Tutorial::Tutorial_Exception(First::Upgrade_Unit_0);
        EXPECT_EQ(Steps(), test.after) << test.quarter;
    }
}

// Whoever has left in the middle of a lesson isn't asked to finish it.
TEST_F(TutorialTest, LessonsThatWereBegunAreOverAfterTheLogin) {
    struct Case {
        int quarter;
        std::int64_t before;
        int quarterAfter;
        std::int64_t after;
    };
    // Init fills a begun lesson to its end, and a lesson may span several names: Upgrade_Item_3
    // leads to the whole range from Stage_Clear_0 to Upgrade_Item_6. Labyyinth_Dungeon_0 moves
    // quarter 1 on to 3, past the story's quarter 2, with its mask unchanged. Quarter 4 is left as
    // it is.
    const Case cases[] = {
        {0, BitOf(First::Enter_Stage_0_0), 0, Bits(First::Enter_Stage_0_0, First::Enter_Stage_0_3)},
        {0, BitOf(First::Use_Battle_Skill), 0, BitOf(First::Use_Battle_Skill)},
        {0, BitOf(First::Skill_Upgrade_0) | BitOf(First::Enter_Stage_1_0), 0,
         Bits(First::Skill_Upgrade_0, First::Enter_Stage_1_2)},
        {0, Bits(First::Equip_Item_0, First::Equip_Item_3), 0,
         Bits(First::Equip_Item_0, First::Equip_Item_11)},
        {0, BitOf(First::Beginner_Package0), 0, Bits(First::Beginner_Package0, First::Beginner_Package2)},
        {1, BitOf(Second::Upgrade_Item_3), 1, Bits(Second::Stage_Clear_0, Second::Upgrade_Item_6)},
        {1, BitOf(Second::Move_World_0), 1, Bits(Second::Move_World_0, Second::Move_World_3)},
        {1, BitOf(Second::Wanted_Area_0), 1, Bits(Second::Wanted_Area_0, Second::Wanted_Area_1)},
        {1, BitOf(Second::Labyyinth_Dungeon_0), 3, BitOf(Second::Labyyinth_Dungeon_0)},
        {3, BitOf(Third::Ostmere_0), 3, Bits(Third::Ostmere_0, Third::Ostmere_1)},
        {4, 1, 4, 1},
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(fmt::format("{} {}", each.quarter, each.before));
        SetProgress(each.quarter, each.before);
        Tutorial::Init();
        EXPECT_EQ(User::data.nTutorialQuater, each.quarterAfter);
        EXPECT_EQ(Steps(), each.after);
    }
}

TEST_F(TutorialTest, NextQuarterBeginsWithTheEndlessDungeonButNotBeforeTheFreeDraw) {
    // The stage is won in both halves, so byGachaUnitFirst alone decides. While it is unset, Init
    // clears the steps of the draw and stays in quarter 0. Once it is 1, quarter 1 begins with its
    // first lesson already filled in.
    auto area = Shared<CArea>::Make();
    area->aStage.push_back(Shared<CStage>::Make());
    area->aStage[0]->code = "Stage1009";
    area->aStage[0]->m_Data.byBossClear = 1;
    User::aArea = {area};
    SetProgress(0, Bits(First::Gacha_Unit_0, First::Gacha_Unit_2));
    Tutorial::Init();
    EXPECT_EQ(User::data.nTutorialQuater, 0);
    EXPECT_EQ(Steps(), 0) << "he is asked again to fetch it";

    SetProgress(0, Bits(First::Gacha_Unit_0, First::Gacha_Unit_2));
    User::data.byGachaUnitFirst = 1;
    Tutorial::Init();
    EXPECT_EQ(User::data.nTutorialQuater, 1);
    EXPECT_EQ(Steps(), Bits(Second::Endless_Dungeon_0, Second::Endless_Dungeon_7));
}
