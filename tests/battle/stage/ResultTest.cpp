/*
 * Checks the window that follows a battle: which one opens, how soon, and what its buttons do. End
 * puts a stage straight into the Reward state with a chosen outcome, so no fight is needed, and
 * ShowResult runs frames until RewardSys::m_eType leaves CNT, the value it has while no result is
 * shown. Buttons are pressed by number through Button_Combine, after which the tests look at the
 * window, the message box and the requests sent.
 */
#include "battle/CpUI_BattleOption.h"
#include "battle/RewardSys.h"
#include "battle/stage/Director.h"
#include "platform/tasks/Clock.h"
#include "player/model/CPartyInfo.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Quest.h"
#include "rewards/CpUI_Reward.h"
#include "support/StageTest.h"
#include "ui/MsgBox.h"

namespace {

class ResultTest : public StageTest {
protected:
    // Enter has to come first, because the state and step of the stage it sets up are then
    // overwritten. With the step at Enter, the next frames begin the result as after a real fight.
    void End(eStageType type, bool bWin) {
        Enter(type);
        Stage::m_eState = Stage::eState::Reward;
        Stage::m_eStep = eStep::Enter;
        Stage::m_Result.bWin = bWin;
    }
    // Seconds until the result is shown.
    float ShowResult(eStageType type, bool bWin) {
        End(type, bWin);
        // The clock is read only after End, so the time spent on entering the stage doesn't count.
        float fBefore = Clock::Time();
        EXPECT_TRUE(AdvanceUntil([] { return RewardSys::m_eType != RewardSys::eType::CNT; }));
        return Clock::Time() - fBefore;
    }
};

}

TEST_F(ResultTest, EachStageHasItsWindow) {
    using enum RewardSys::eType;
    struct {
        eStageType type;
        RewardSys::eType win, lose;
        // A win is shown after 1.8 seconds unless the row says otherwise, as the endless dungeon
        // does with 4.8. A defeat is expected at once in every row.
        float fWinAfter = 1.8f;
    } cases[] = {
        {eStageType::Normal, Win, Lose},
        {eStageType::Labyrinth, Win, Lose},
        {eStageType::BattleArena, BattleArena_Win, BattleArena_Lose},
        {eStageType::GuildRaid, GuildRaid, GuildRaid},
        {eStageType::GuildWar, GuildWar_Win, GuildWar_Lose},
        {eStageType::HallOfHeroes, HallOfHeros_Win, HallOfHeros_Lose},
        {eStageType::RealTimeRaid, Win, RealRaid_Lose},
        {eStageType::EndlessDungeon, EndlessWin, EndlessLose, 4.8f},
    };
    m_Tbl.bossType = eBossType::Boss;
    for (auto [type, win, lose, fWinAfter] : cases) {
        EXPECT_NEAR(ShowResult(type, true), fWinAfter, 0.1f) << NameOf(type);
        EXPECT_EQ(RewardSys::m_eType, win) << NameOf(type);
        EXPECT_NEAR(ShowResult(type, false), 0, 0.1f) << NameOf(type);
        EXPECT_EQ(RewardSys::m_eType, lose) << NameOf(type);
    }
}

TEST_F(ResultTest, EndsAPauseThatItsButtonsWouldWaitFor) {
    End(eStageType::Normal, false);
    CpUI_BattleOption::Show(true, true);
    // The rest proves something only if the options really have stopped the clock. The result must
    // come up at a scale of 0 all the same, close the options and set the scale back to 1.
    ASSERT_EQ(Clock::Scale(), 0);
    EXPECT_TRUE(AdvanceUntil([] { return RewardSys::m_eType != RewardSys::eType::CNT; }));
    EXPECT_EQ(Clock::Scale(), 1);
    EXPECT_FALSE(CpUI_BattleOption::IsShow());
}

TEST_F(ResultTest, ButtonsCloseItWhenTheyLeadOn) {
    // The values are the numbers handed to Button_Combine, so their order must not change. The
    // tests below use the same ones, 6 for Continue and 3 for ToWorld.
    enum Button { Replay, NextStage, ToLobby, ToWorld, BattleList, NextFloor, Continue, ToGuildRaid };
    struct {
        Button button;
        eStageType type;
        int nStamina;
        bool bCloses, bAsks;
    } cases[] = {
        {Replay, eStageType::Normal, 5, true, false},
        {Replay, eStageType::Normal, 4, false, true},
        {NextStage, eStageType::Normal, 0, true, false},
        {ToLobby, eStageType::Normal, 0, true, false},
        {ToWorld, eStageType::Normal, 0, true, false},
        {BattleList, eStageType::HallOfHeroes, 0, true, false},
        {NextFloor, eStageType::EndlessDungeon, 5, true, false},
        {NextFloor, eStageType::EndlessDungeon, 4, false, true},
        {Continue, eStageType::Normal, 0, false, true},
        {ToGuildRaid, eStageType::GuildRaid, 0, false, false},
    };
    // The next floor costs 5, as the stage itself does. With 5 points Replay and NextFloor go
    // ahead and close the window; with 4 it stays open under a box.
    LoadTable("EndlessDungeonData", "wIdx\tCode\tStageType\tnCostSP\n"
                                    "8\tFloor8\tEndlessDungeon\t5\n");
    m_Tbl.nCostSP = 5;
    User::AddUnit(MakeUnit(Knight, 1), false); // nobody goes there again without a party
    User::aParty[eParty::Normal]->m_aParty[0]->m_aMember[0]->serial = 1;
    for (auto [button, type, nStamina, bCloses, bAsks] : cases) {
        ShowResult(type, false);
        User::data.nSp = nStamina;
        RewardSys::Button_Combine(button);
        EXPECT_EQ(RewardSys::m_eType == RewardSys::eType::CNT, bCloses) << button;
        // Once the window has closed, a box doesn't matter. Where it stays open, a box must be
        // there exactly if bAsks says so; ToGuildRaid is the case with neither.
        EXPECT_TRUE(bCloses || MsgBox::bShow() == bAsks) << button;
        MsgBox::Close(true);
    }
}

// He may say no to the price, and needs the result then.
TEST_F(ResultTest, NobodySpeaksOfAQuestBeforeThePlayerHasGivenUp) {
    constexpr int Continue = 6, ToWorld = 3;
    LoadTable("QuestData", "nIdx\tCode\teType\tnType_Slot\tnType_lv\taFinish\n"
                           "1\tStoryQ000\tStory\t10\t0\tName_Steward, StoryQ000_0, , 0\n");
    for (int nButton : {Continue, ToWorld}) {
        ShowResult(eStageType::Normal, false);
        // The finished quest is put in place only when the result is already up. Its type 10 fits
        // the row loaded above, which is fetched by slot 10 and level 0.
        Quest::m_CompleteQuest = Shared<CQuest>::Make();
        Quest::m_CompleteQuest->m_Data.byType = 10;
        Quest::m_CompleteQuest->m_Tbl = QuestTbl::GetData(10, 0);
        RewardSys::Button_Combine(nButton);
        // Continue only asks about the price, so the result stays and the talk has to wait.
        // ToWorld gives up the stage, so the talk begins and the result is gone.
        EXPECT_EQ(CpUI_QuestMent::IsShow(), nButton == ToWorld);
        EXPECT_EQ(CpUI_Reward::IsPlay(), nButton == Continue);
        MsgBox::Close(true);
    }
}

TEST_F(ResultTest, NoLaterTalkLeadsWhereAButtonHasLedAlready) {
    constexpr int ToWorld = 3;
    ShowResult(eStageType::Normal, false);
    RewardSys::Button_Combine(ToWorld);
    Come(LEAVE_STAGE_RES_S_TO_C{.wLeaveType = U16(eStageLeaveType::ToWorld)});
    Arrive();
    // The request sent by the button itself is dropped here, so the list at the end shows only
    // what closing the talk would add.
    m_Server.Rest();
    Quest::ProcPopupClose(); // in the town
    EXPECT_EQ(m_Server.Rest(), List<std::string>());
}
