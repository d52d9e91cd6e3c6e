/*
 * Checks which quest numbers leave the current screen in place and which bring the quest screen,
 * and that the story's command claims a completed quest.
 */
#include "ui/commands/Commands.h"
#include "battle/RewardSys.h"
#include "player/User.h"
#include "quests/Quest.h"
#include "support/Peer.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"

using QuestCommandsTest = PlayerWindowTest;

TEST_F(QuestCommandsTest, EventsOpenOverTheScreenAndOtherQuestsAreAScreen) {
    UIMgr::Show(eUI::Friend);
    Cmd_QU_OpenQuest(7);
    Cmd_QU_OpenQuest(11);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Friend);
    Cmd_QU_OpenQuest(12);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Quest);
}

TEST_F(QuestCommandsTest, CompletedQuestOfTheStoryIsClaimedOnce) {
    Peer server;
    server.Connect(LINE::GAME);
    Cmd_QU_RequestStoryQuest(); // none is completed
    Quest::m_CompleteQuest = Shared<CQuest>::Make();
    Quest::m_CompleteQuest->m_Data.byType = 10;
    // Static, because the quest keeps a bare pointer to the row and m_CompleteQuest outlives this
    // function.
    static const CQuestData row;
    Quest::m_CompleteQuest->m_Tbl = &row;
    Cmd_QU_RequestStoryQuest();
    EXPECT_EQ(server.Expect<QUEST_REWARD_REQ_C_TO_S>().byQuestType, 10);
    // One request after two calls: the first, without a completed quest, sent nothing.
    EXPECT_TRUE(server.TakeRest().empty());
}
