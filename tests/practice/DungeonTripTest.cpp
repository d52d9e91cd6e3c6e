/*
 * Fights in three kinds of dungeon by touch and checks what a win, a loss or leaving does to the
 * player's progress. Enter leads from a mode's window through the party into the battle, Finish
 * ends it for one side, and the tests then return to the mode's window to look at the new state.
 * Later fights rely on the floor reached by earlier ones. The last test follows the lessons about
 * the endless dungeon to their end.
 */
#include "lobby/CpUI_Lobby.h"
#include "modes/EndlessDungeon.h"
#include "modes/EventDungeonMgr.h"
#include "modes/Labyrinth.h"
#include "practice/StageTrip.h"
#include "quests/Tutorial.h"
#include "support/WindowTest.h"
#include "tour/Lessons.h"

// The labyrinth, the event dungeons and the endless dungeon, by touch alone.

namespace {

class DungeonTripTest : public StageTripTest {
protected:
    // From the window of the mode through that of the party.
    void Enter(eCmd toParty) {
        Press(toParty);
        Press(eCmd::PT_EnterBattle);
        // A failure here leaves just this helper; the test that called it goes on.
        ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle; }));
    }
    // Anywhere on the screen; in its middle there is advice.
    void TouchBesideAdvice(eCmd way) {
        constexpr Vec2 margin{20, 20};
        // Waits until the button for the way back exists, but then taps near the corner instead of
        // on it, since the advice lies in the middle.
        ASSERT_TRUE(PlayUntil([&] { return static_cast<bool>(Windows::Find(way)); }));
        AdvanceFor(1);
        Playing::Tap(margin);
    }
};

}

TEST_F(DungeonTripTest, LabyrinthIsClimbedAndRepeated) {
    Program server(Serve);
    Start(Way::NewPlayer);
    CpUI_Lobby::UpdatePanel_Pos(CpUI_Lobby::eOpenIcon::Labyrinth);
    Press(eCmd::ToLabyrinth);
    int nRecord = User::data.labyrinth_clear_data[0];
    EXPECT_EQ(Labyrinth::m_nCurFloor, nRecord);
    int nAp = User::data.nAp;
    Enter(eCmd::PT_OpenLabyrinth);
    // Entering already costs the action point, before anybody has won.
    EXPECT_EQ(User::data.nAp, nAp - 1) << "he may leave before there is a result";
    EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::Win);
    EXPECT_EQ(User::data.labyrinth_clear_data[0], nRecord + 1);
    Touch(eCmd::ToLabyrinth);
    ASSERT_TRUE(PlayUntil([] { return UIMgr::CurUIState() == eUI::Labyrinth; }));

    // What is cleared goes on by itself, until he loses.
    EXPECT_EQ(Labyrinth::m_nCurFloor, nRecord);
    Press(eCmd::PT_OpenLabyrinth);
    Press(eCmd::AP_ProcAutoPlay);
    // Two wins without a touch in between show that the next battle starts on its own. The loss in
    // the third ends the series.
    for (int nTime = 0; nTime < 2; ++nTime) {
        ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle; }));
        EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::Win);
    }
    ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle; }));
    EXPECT_EQ(Finish(eUnitType::Ally), RewardSys::eType::Lose);
    // One more than at the start, from the first win alone: repeating a cleared floor does not
    // raise the record.
    EXPECT_EQ(User::data.labyrinth_clear_data[0], nRecord + 1);
}

TEST_F(DungeonTripTest, EventDungeonOpensFloorByFloor) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Press(eCmd::ToEventDungeon);
    // Dungeon and floor are set directly instead of being picked in the window, so they must be in
    // place before the party is opened.
    EventDungeonMgr::m_nCurDungeonType = 1;
    EventDungeonMgr::m_nCurFloor = User::data.byEventDungeon[1];
    ASSERT_EQ(EventDungeonMgr::m_nCurFloor, 1);
    Enter(eCmd::PT_OpenEventDungeon);
    EXPECT_EQ(Finish(eUnitType::Ally), RewardSys::eType::Lose);
    // A loss leaves the floor where it was, while the win below opens floor 2.
    EXPECT_EQ(User::data.byEventDungeon[1], 1);
    TouchBesideAdvice(eCmd::ToEventDungeon);
    ASSERT_TRUE(PlayUntil([] { return UIMgr::CurUIState() == eUI::EventDungeon; }));

    Enter(eCmd::PT_OpenEventDungeon);
    EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::Win);
    EXPECT_EQ(User::data.byEventDungeon[1], 2);
    Touch(eCmd::ToEventDungeon);
    ASSERT_TRUE(PlayUntil([] { return UIMgr::CurUIState() == eUI::EventDungeon; }));
}

TEST_F(DungeonTripTest, EndlessDungeonIsClimbedUntilNobodyIsLeft) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Press(eCmd::ED_OpenEndlessDungeonInfo);
    Press(eCmd::PT_OpenPartyForBattleReady, 8);
    Press(eCmd::PT_EnterEndlessDungeon);
    // Read after entering, and one higher only after the defeat below, so climbing to the next
    // floor must not count as a run of its own.
    int nRuns = User::EndlessDungeon.nJoinNum;
    EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::EndlessWin);
    EXPECT_EQ(Stage::m_Stage->tbl->wIdx, 5);
    Touch(eCmd::SC_GoToNextFloor);
    ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle && Stage::m_Stage->tbl->wIdx == 6; }));
    EXPECT_EQ(Finish(eUnitType::Ally), RewardSys::eType::EndlessLose);
    EXPECT_EQ(User::EndlessDungeon.nJoinNum, nRuns + 1);

    // Once more, but he has enough of it.
    Touch(eCmd::SC_ButtonCombine, 0);
    // A new run begins at stage 1 again, although the last one ended at 6.
    ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle && Stage::m_Stage->tbl->wIdx == 1; }));
    Press(eCmd::Opt_ShowBattle, 1);
    Press(eCmd::Opt_ToArea);
    ASSERT_TRUE(PlayUntil([] { return UIMgr::CurUIState() == eUI::EndlessDungeon; }));
    // Who leaves through the options gets neither a win nor a loss; CNT stands for no result.
    EXPECT_EQ(RewardSys::m_eType, RewardSys::eType::CNT);
}

TEST_F(DungeonTripTest, EndlessDungeonIsTaught) {
    using enum eTutorial_1;
    Program server(Serve);
    Start(Way::NewPlayer);
    User::data.nTutorialQuater = 1;
    // Sets all bits except those that Bits gives for these lessons, so that they are the ones
    // still open when the tutorial starts.
    User::data.nTutorialInfo = ~Tutorial::Bits(Endless_Dungeon_0, Endless_Dungeon_6);
    Tutorial::StartTutorial(Endless_Dungeon_0);
    EXPECT_TRUE(Lessons::Follow([] { return Tutorial::CheckTutorial(Endless_Dungeon_6); }));
}
