/*
 * Checks the talk box that tutorial steps and quests share: its lines, the button it points at
 * afterwards, and what a touch or the back key does. TalkTest brings a few tutorial rows of its
 * own; StartTutorial opens the box, touches go from line to line, and the last one runs the step's
 * command or claims the quest's reward. StoryRewardTest prepares a story quest that lacks only its
 * reward and looks at how the lobby offers it.
 */
#include "data/KW.h"
#include "help/CpUI_HelpMsgBox.h"
#include "net/Net.h"
#include "platform/tasks/Clock.h"
#include "platform/ui/Panel.h"
#include "platform/ui/Touch.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"
#include "support/AnsweredTest.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"

namespace {

// What people say, and where a touch leads to.
class TalkTest : public PlayerWindowTest {
protected:
    // Step 1 speaks twice, the second time from side 1, and then points at a button with HelpOpen.
    // Step 2 has a chapter title before its line. Steps 16 and 32 say nothing and put their arrow
    // at the same place; they differ in their commands, Return and ToLobby.
    TalkTest() {
        LoadTable(
            "TutorialData",
            "nIdx\tnQuater\tnDir\tnX\tnY\tnWidth\tnHeight\tcmd\tnCmdVal\tEventTitle\tEventDesc\taLineInfo\n"
            "1\t0\t0\t300\t-100\t80\t-1\tHelpOpen\t3\t\t\t"
            "Name_Dunho, Story2000_1, , 0; Name_Mordet, Story6000_2, , 1\n"
            "2\t0\t-1\t\t\t\t\t\t\tChapter1_Title\tChapter1_Desc\tName_Dunho, Story2000_1, , 0\n"
            "16\t0\t0\t-600\t300\t80\t-1\tReturn\n"
            "32\t0\t0\t-600\t300\t80\t-1\tToLobby\n");
    }
    static CpUI_QuestMent& Box() { return *CpUI_QuestMent::m_This; }
    static std::string Line(int side = 0) { return Box().m_aSpeaker[side].m_ulLine->Text(); }
    void Touch() {
        Tap(&Box().m_Touch->Owner());
        AdvanceFor(0.5f);
    }
    // As far as the button that the first step points at.
    void GoToButton() {
        // Step 1 has two lines, so the second touch ends the talk and leaves the arrow.
        // ASSERT_TRUE returns from this helper alone: the calling test goes on even if the step
        // didn't start.
        ASSERT_TRUE(Tutorial::StartTutorial(0, 1));
        AdvanceFor(0.5f);
        Touch();
        Touch();
    }
};

class StoryRewardTest : public AnsweredTest {
protected:
    // But for its reward.
    static void FinishStory() {
        auto quest = Shared<CQuest>::Make();
        quest->m_Tbl = QuestTbl::GetData(10, 0);
        quest->m_Data = {.byType = U8(10), .byState = U8(eQuestState::Reward)};
        User::QuestInfo[eQuestType::Story] = {quest};
        Quest::InitQuestInfo();
    }
};

}

TEST_F(TalkTest, LessonLeadsToTheButtonThatItPointsAt) {
    GoToButton();
    EXPECT_EQ(Line(1), T_KW::Get("Story6000_2")) << "from his own side, wherever the button is";
    Vec2 button = PlaceOf(&Box().m_Touch->Owner());
    // 60 from the middle misses the button, which the row makes 80 wide, and the step stays; 15
    // from it hits and runs HelpOpen.
    Playing::Tap(button + Vec2(0, 60));
    EXPECT_FALSE(CpUI_HelpMsgBox::IsShow());
    AdvanceFor(0.5f);
    Playing::Tap(button + Vec2(0, 15));
    EXPECT_FALSE(CpUI_QuestMent::IsShow());
    EXPECT_TRUE(CpUI_HelpMsgBox::IsShow());
}

TEST_F(TalkTest, NextStepIsHeardWhileTheLastOneStillPoints) {
    GoToButton();
    CpUI_QuestMent::Show(true, {"Name_Dunho", "Story2000_1", "", 0});
    AdvanceFor(1);
    EXPECT_TRUE(Box().m_aSpeaker[0].m_ulLine->Owner().IsActive());
    EXPECT_EQ(Box().m_goTalk->Get<Panel>()->Alpha(), 1);
    EXPECT_FALSE(Box().m_goArrow->IsActive());
}

TEST_F(TalkTest, BackKeyGoesTheWayThatALessonPointsAt) {
    UIMgr::Show(eUI::Quest);
    UIMgr::Show(eUI::Friend);
    GoToButton();
    // Step 1 has HelpOpen, which is no way back, so the back key leaves it open. With step 16 the
    // key acts as Return and goes from Friend to Quest, the window opened before it.
    Tutorial::ProcReturn();
    EXPECT_TRUE(CpUI_QuestMent::IsShow()) << "it points elsewhere";
    ASSERT_TRUE(Tutorial::StartTutorial(0, 16));
    Tutorial::ProcReturn();
    EXPECT_FALSE(CpUI_QuestMent::IsShow());
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Quest);
    ASSERT_TRUE(Tutorial::StartTutorial(0, 32));
    Tutorial::ProcReturn();
    EXPECT_FALSE(CpUI_QuestMent::IsShow()) << "the same arrow leads to town";
}

TEST_F(TalkTest, WhoTalksLetsHimAnswerWhetherToReload) {
    ASSERT_TRUE(Tutorial::StartTutorial(0, 1));
    AdvanceFor(0.5f);
    Net::OfferToReload();
    AdvanceFor(0.5f);
    Ref<Object> yes = MsgBox::Getbutton(MsgBox::eButton::Left);
    // The leading colons are needed: inside the fixture the bare name Touch is its own method.
    EXPECT_EQ(::Touch::At(PlaceOf(yes)), yes);
}

TEST_F(TalkTest, ChapterGoesOnByItselfEvenWhenTheGameStandsStill) {
    ASSERT_TRUE(Tutorial::StartTutorial(0, 2));
    Clock::SetScale(0);
    // The title is still up after 3.5 seconds and gone by 7, although a scale of 0 stops the
    // game's clock.
    AdvanceFor(3.5f);
    EXPECT_TRUE(Box().m_goChapter->IsActive());
    EXPECT_FALSE(Box().m_goTalk->IsActive());
    AdvanceFor(3.5f);
    EXPECT_FALSE(Box().m_goChapter->IsActive());
    EXPECT_EQ(Line(), T_KW::Get("Story2000_1"));
}

TEST_F(TalkTest, StepThatStartedLastStartsAgainOnlyAfterAnother) {
    EXPECT_TRUE(Tutorial::StartTutorial(0, 1));
    EXPECT_FALSE(Tutorial::StartTutorial(0, 1));
    EXPECT_TRUE(Tutorial::StartTutorial(0, 2));
    EXPECT_TRUE(Tutorial::StartTutorial(0, 1));
    EXPECT_FALSE(Tutorial::StartTutorial(0, 4)); // there is none
}

TEST_F(TalkTest, LastWordOfAFinishedQuestClaimsItsReward) {
    LoadTable("QuestData", "nIdx\tCode\teType\tnType_Slot\tnType_lv\taFinish\n"
                           "1\tStoryQ000\tStory\t10\t0\t"
                           "Name_Steward, StoryQ000_0, , 0; Name_Pettrel, StoryQ000_1, , 0\n");
    Peer server;
    server.Connect(LINE::GAME);
    auto quest = Quest::m_CompleteQuest = Shared<CQuest>::Make();
    quest->m_Data.byType = 10;
    quest->m_Tbl = QuestTbl::GetData(10, 0);
    ASSERT_TRUE(Quest::ProcQuestMentStart(Quest::eMentType::Complete));
    EXPECT_FALSE(Quest::ProcQuestMentStart(Quest::eMentType::Complete)); // it is being said
    AdvanceFor(0.5f);
    Touch();
    EXPECT_EQ(Line(), Q_KW::Get("StoryQ000_1"));
    // aFinish has two lines, and the claim goes out with the touch that follows the second, not
    // before.
    EXPECT_TRUE(server.Rest().empty());
    Touch();
    EXPECT_EQ(server.Expect<QUEST_REWARD_REQ_C_TO_S>().byQuestType, 10);

    // The reward comes when he waits no more: a touch still leads on.
    AdvanceFor(30.1f);
    MsgBox::Close(true);
    QUEST_REWARD_RES_S_TO_C late;
    late.quest.byType = U8(10);
    late.quest.byStep = U8(1);
    Come(late);
    EXPECT_TRUE(CpUI_QuestMent::IsShow());
    Touch();
    EXPECT_FALSE(CpUI_QuestMent::IsShow());
}

TEST_F(StoryRewardTest, WhoeverLeftBeforeItIsOfferedItInTown) {
    FinishStory();
    EXPECT_TRUE(Quest::OfferReward());
    EXPECT_TRUE(CpUI_QuestMent::IsShow());
    Quest::ProcPopupClose();
    EXPECT_FALSE(Quest::OfferReward()) << "he would hear it each time that he comes home";
}

TEST_F(StoryRewardTest, NextLessonFollowsIt) {
    using enum eTutorial_1;
    FinishStory();
    User::data.nTutorialQuater = 1;
    // With the other bits set, Stage_Clear_1 is the step still to come. CheckTutorial tells
    // whether a step counts as done: false while the quest's talk is open, true after closing it
    // has let the lesson follow.
    User::data.nTutorialInfo = ~Tutorial::BitOf(Stage_Clear_1);
    UIMgr::Show(eUI::Lobby);
    ASSERT_TRUE(Quest::m_CurCompleteMentQuest);
    EXPECT_FALSE(Tutorial::CheckTutorial(Stage_Clear_1)) << "one after the other";
    Quest::ProcPopupClose();
    EXPECT_TRUE(Tutorial::CheckTutorial(Stage_Clear_1));
}
