/*
 * Follows quests from the server's packets to the windows: they are entered, make progress, are
 * claimed and give way to the next step of their chain. The tests play the server by handing
 * packets in, with Come for those that arrive unasked or too late and ComeAwaited for an answer
 * that the game waits for. Two statics carry state from step to step: Quest::m_CompleteQuest holds
 * the quest that waits for its claim, and RewardSys::m_Cmd the way on after the reward. Both are
 * set by hand where a test begins in the middle.
 */
#include "quests/Quest.h"
#include "battle/RewardSys.h"
#include "battle/Stage.h"
#include "core/Language.h"
#include "net/protocol/NetResult.h"
#include "player/User.h"
#include "quests/CpUI_Attendance.h"
#include "quests/CpUI_Quest.h"
#include "rewards/CpUI_Reward_Quest.h"
#include "support/Packets.h"
#include "support/Peer.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"
#include "world/WorldMap.h"

namespace {

using enum eQuestState;

class QuestTest : public PlayerWindowTest {
protected:
    QuestTest() {
        CurLanguage = eLanguage::EN;
        LoadTable("ItemData", "wIdx\tcode\titemType\n60\tSword0001\tWeapon\n61\tCard00001\tCard\n");
        LoadTable("CharData", "wIdx\tCode\tunitDataType\n60\tKnight001\tHuman\n");
        LoadTable("StageData", "wIdx\tCode\n1\tStage1000\n2\tStage1001\n");
        LoadTable("AreaStageData", "nIdx\tCode\tareaType\tareaNumber\tStageCode\n"
                                   "5\tMeadow\tExplore\t1\tStage1000,Stage1001\n");
        // nType_Slot is the chain and nType_lv the step in it, which the packets call byType and
        // byStep. So At(10, 2, 0) is Story2, and At(40, 1, 0) is Long1.
        LoadTable("QuestData",
                  "nIdx\tCode\teType\tnType_Slot\tnType_lv\tnTargetValue\teNaviType\tstrClearCode\taReward\t"
                  "EventTitle\n"
                  "1\tDaily\tDaily\t0\t0\t5\tStage\tStage1000\tUnit, Knight001, 1; Item, Sword0001, 1\n"
                  "2\tRaid\tDaily\t1\t0\t5\tRaid\n"
                  "3\tLong0\tBattle\t40\t0\t5\tNaviNotUse\n"
                  "4\tLong1\tBattle\t40\t1\t50\tNaviNotUse\n"
                  "5\tStory0\tStory\t10\t0\t1\tStage\tStage1000\n"
                  "6\tStory1\tStory\t10\t1\t1\tStage\tStage1001\tUnit, Knight001, 1\n"
                  "7\tStory2\tStory\t10\t2\t1\tStage\tStage1001\t\tChapter\n");
        // The player's data is kept across Init, so only the rest of User starts over.
        USER_DATA player = User::data;
        User::Init();
        User::data = player;
    }

    static QUEST_DATA At(int nChain, int nStep, int nCnt, eQuestState state = Play) {
        return {.byType = U8(nChain), .byStep = U8(nStep), .nGoalCnt = I32(nCnt), .byState = U8(state)};
    }
    static void Enter(std::initializer_list<QUEST_DATA> quests) {
        QUESTINFO_RES_S_TO_C recv;
        int nPlace = 20; // the first ones are special
        for (const QUEST_DATA& quest : quests) recv.aQuest[nPlace++] = quest;
        Come(recv);
    }
    // Updates fill the packet from its first place on, other than the list in Enter.
    static void Update(std::initializer_list<QUEST_DATA> quests) {
        QUEST_UPDATE_RES_S_TO_C recv;
        std::ranges::copy(quests, recv.aQuest.begin());
        Come(recv);
    }
    // The type needs at least one quest, as front of an empty list is undefined.
    static const CQuest& First(eQuestType type) { return *User::QuestInfo[type].front(); }

    void OpenWindow(int nState) {
        CpUI_Quest::Show(true, nState);
        AdvanceFor(0.5f);
    }
    // What the open box says; empty without one. Closes it.
    static std::string BoxSays() {
        if (!MsgBox::bShow()) return {};
        std::string text = MsgBox::m_This->m_Msg->Text();
        MsgBox::Close(true);
        return text;
    }
};

}

TEST_F(QuestTest, ProgressReachesItsQuestAndTheStorySpeaksFirst) {
    Enter({At(0, 0, 1), At(10, 2, 0)});
    // Two quests become ready, and m_CompleteQuest takes the story's. Chain 7 isn't in the table,
    // so its progress has no quest to go to.
    Update({At(10, 2, 1, Reward), At(0, 0, 5, Reward), At(7, 0, 9)});
    EXPECT_EQ(First(eQuestType::Daily).m_Data.nGoalCnt, 5);
    EXPECT_EQ(Quest::m_CompleteQuest->m_Tbl->Code, "Story2");
    EXPECT_TRUE(Quest::CheckStoryQuestIng());
    // The steps that are behind the player have nothing to do with it.
    EXPECT_TRUE(Quest::CheckQuestClear("Story0"));
    // Waiting for the reward isn't enough: the step counts as cleared only when it has been
    // claimed.
    EXPECT_FALSE(Quest::CheckQuestClear("Story2"));
}

TEST_F(QuestTest, RewardThatWasNotClaimedWaitsAfterTheNextLogin) {
    Enter({At(10, 1, 1, Reward)});
    // No update was needed: a list that comes with the quest in the state Reward is enough.
    EXPECT_TRUE(Quest::CheckStoryQuestIng());
    Enter({});
    // The second list is empty, so nothing of the first login may be left to claim.
    Quest::InitQuestInfo();
    EXPECT_FALSE(Quest::CheckQuestIng());
}

TEST_F(QuestTest, ClaimedQuestGivesWayToTheNextStep) {
    Enter({At(40, 0, 5, Reward), At(10, 0, 1, Reward)});
    // The answer carries the step that follows, not the one that was claimed: chain 40 goes from 0
    // to 1, and Long1 takes the place of Long0.
    ComeAwaited(QUEST_REWARD_RES_S_TO_C{.quest = At(40, 1, 5)});
    EXPECT_EQ(First(eQuestType::Battle).m_Tbl->Code, "Long1");
    EXPECT_TRUE(CpUI_Reward_Quest::IsPlay());
    EXPECT_TRUE(Quest::m_CompleteQuest); // the story's reward still waits

    RewardSys::m_Cmd = eCmd::SC_ToWorld;
    // An ordinary step leaves the chosen way in m_Cmd alone. Story2, which has a title in its row,
    // replaces it below.
    ComeAwaited(QUEST_REWARD_RES_S_TO_C{.quest = At(10, 1, 0)});
    EXPECT_EQ(Quest::m_StartQuest->m_Tbl->Code, "Story1");
    EXPECT_TRUE(Quest::CheckQuestClear("Story0"));
    EXPECT_EQ(RewardSys::m_Cmd, eCmd::SC_ToWorld);
    ComeAwaited(QUEST_REWARD_RES_S_TO_C{.quest = At(10, 2, 0)});
    EXPECT_EQ(RewardSys::m_Cmd, eCmd::ToLobby); // where the chapter begins
    // Two claims after Story0 there are three quests in the list: the steps behind the player stay
    // in it.
    EXPECT_EQ(User::QuestInfo[eQuestType::Story].size(), 3u);
}

TEST_F(QuestTest, EndOfTheStoryIsToldOnce) {
    Enter({At(10, 2, 1, Reward)});
    // The table ends with step 2, so the answer names a step that has no row. Story2 has to count
    // as cleared all the same, and no new quest may begin.
    ComeAwaited(QUEST_REWARD_RES_S_TO_C{.quest = At(10, 3, 0)});
    EXPECT_TRUE(Quest::CheckQuestClear("Story2"));
    Quest::InitQuestInfo(); // the next battle
    Quest::RemindOfStory();
    EXPECT_FALSE(Quest::CheckQuestIng());
}

TEST_F(QuestTest, LateRewardOpensNothing) {
    Enter({At(10, 1, 1, Reward)});
    RewardSys::m_Cmd = eCmd::CNT;
    // It comes by Come, when nobody waits for it any more. The story still moves on to Story2, but
    // no window opens.
    Come(QUEST_REWARD_RES_S_TO_C{.quest = At(10, 2, 0)});
    EXPECT_EQ(Quest::m_StartQuest->m_Tbl->Code, "Story2");
    EXPECT_FALSE(CpUI_Reward_Quest::IsPlay());
    EXPECT_EQ(RewardSys::m_Cmd, eCmd::CNT) << "later it would lead him to the town";
    EXPECT_FALSE(Quest::m_CompleteQuest) << "it can't be claimed again";
}

TEST_F(QuestTest, WayThatWasChosenAfterTheBattleGoesOnBehindTheReward) {
    Enter({At(10, 0, 1, Reward)});
    Quest::m_CurCompleteMentQuest = Quest::m_CompleteQuest;
    RewardSys::m_Cmd = eCmd::AC_OpenAttendance;
    ComeAwaited(QUEST_REWARD_RES_S_TO_C{.quest = At(10, 1, 0)});
    EXPECT_FALSE(CpUI_Attendance::m_This);
    // The chosen command waits in m_Cmd while the reward is shown, and closing the reward carries
    // it out.
    Cmd_CloseReward();
    EXPECT_TRUE(CpUI_Attendance::m_This);
    EXPECT_FALSE(CpUI_Reward_Quest::IsPlay() || Quest::CheckQuestIng());
}

TEST_F(QuestTest, RefusedClaimChangesNothingAndSaysSo) {
    struct {
        NET_RESULT result;
        std::string_view says;
    } cases[] = {{NET_RESULT::RES_QUEST_REPEAT_MAX_OVER, "This quest can be done 20 times at most."},
                 {NET_RESULT::RES_FAILED, "That didn't work. Please try again."},
                 {NET_RESULT::RES_ITEM_INVEN_NEED_EMPTY_SLOT, "That didn't work. Please try again."}};
    for (const auto& [result, says] : cases) {
        Enter({At(40, 0, 5, Reward)});
        // The refusal carries step 1 as a success would. The game has to go by nResult, or Long1
        // would take the place of Long0.
        QUEST_REWARD_RES_S_TO_C recv{.quest = At(40, 1, 0)};
        recv.nResult = result;
        ComeAwaited(recv);
        EXPECT_EQ(BoxSays(), says);
        EXPECT_EQ(First(eQuestType::Battle).m_Tbl->Code, "Long0");
        EXPECT_FALSE(CpUI_Reward_Quest::IsPlay());
        User::Init();
    }
}

TEST_F(QuestTest, WhoHasNoRoomIsLedOnAfterTheStory) {
    Enter({At(0, 0, 5, Reward)});
    Shared<CQuest> quest = User::QuestInfo[eQuestType::Daily].front();
    EXPECT_TRUE(Quest::CanGetReward(quest));
    // The reward is a unit and a sword. Without a slot for the unit the quest can't be claimed at
    // all.
    User::data.byUnitSlotCnt = 0;
    User::m_aUnit.clear();
    EXPECT_FALSE(Quest::CanGetReward(quest));

    Quest::m_CompleteQuest = Quest::m_CurCompleteMentQuest = quest;
    RewardSys::m_Cmd = eCmd::SC_ToWorld;
    Quest::Claim(quest);
    ASSERT_TRUE(MsgBox::bShow());
    // The box has to offer the way that waited in m_Cmd, since no reward window comes that would
    // lead on.
    EXPECT_TRUE(
        std::ranges::any_of(MsgBox::Btn(), [](auto& button) { return button.cmd == eCmd::SC_ToWorld; }));
    EXPECT_FALSE(Quest::CheckQuestIng());
}

TEST_F(QuestTest, StoryGoesOnAfterTheNextBattleWhenThereIsRoomAgain) {
    Enter({At(10, 1, 1, Reward)});
    // Story1 gives a unit, so the units and their slots are both taken away, and kept to be put
    // back below.
    auto places = std::exchange(User::m_aUnit, {});
    int nPlaces = std::exchange(User::data.byUnitSlotCnt, U8(0));
    Quest::Claim(Quest::m_CompleteQuest);
    EXPECT_EQ(BoxSays(), KW::Get("STR_QUEST_30_2"));
    Quest::RemindOfStory();
    EXPECT_FALSE(Quest::CheckQuestIng()) << "he would only hear the same again";
    User::m_aUnit = places;
    User::data.byUnitSlotCnt = nPlaces;
    // The same call that kept silent without room now brings the quest up. No claim was answered
    // in between, so its state is still Reward.
    Quest::RemindOfStory();
    EXPECT_TRUE(Quest::CheckStoryQuestIng());
}

TEST_F(QuestTest, ButtonsOfARowSpeakOfItsQuest) {
    Peer server;
    server.Connect(LINE::GAME);
    Enter({At(0, 0, 0), At(1, 0, 5, Reward), At(40, 0, 9)});
    OpenWindow(CpUI_Quest::Daily);
    int nFirst = CpUI_Quest::m_This->m_Normal.m_list->GetListIdx(0);
    // Chain 1 was entered second, but its reward moves it to the first row.
    Press(eCmd::QU_ProcReward, nFirst); // what can be claimed stands first
    EXPECT_EQ(server.Expect<QUEST_REWARD_REQ_C_TO_S>().byQuestType, 1);
    Quest::SendQuestRewardReq(nFirst); // before the answer comes
    // The second row is still in play, and a third doesn't exist on this tab, which has two
    // quests. Neither sends anything or opens a box.
    Quest::SendQuestRewardReq(nFirst + 1);
    Quest::SendQuestRewardReq(nFirst + 2);
    EXPECT_TRUE(server.Rest().empty());
    EXPECT_EQ(BoxSays(), "");

    // Nobody does more than he was asked for.
    OpenWindow(CpUI_Quest::Battle);
    // The count came as 9 of 5 with the state Play. With the window open it is 5, and the quest
    // can be claimed.
    EXPECT_EQ(First(eQuestType::Battle).m_Data.nGoalCnt, 5);
    EXPECT_EQ(First(eQuestType::Battle).m_Data.byState, Reward);
    // The same count in a quest that is already cleared must not make it claimable again.
    User::QuestInfo[eQuestType::Battle].front()->m_Data = At(40, 0, 9, Clear);
    OpenWindow(CpUI_Quest::Battle);
    EXPECT_EQ(First(eQuestType::Battle).m_Data.byState, Clear);
    const CpUIList& list = *CpUI_Quest::m_This->m_Normal.m_list;
    EXPECT_TRUE(CpUI_Quest::m_This->m_Normal.m_aItem[list.GetListIdx(0)]->m_BtnReward->Owner().IsActive());
}

TEST_F(QuestTest, WayLeadsToOpenStagesAndModes) {
    Enter({At(0, 0, 0), At(1, 0, 0)});
    OpenWindow(CpUI_Quest::Daily);
    int nFirst = CpUI_Quest::m_This->m_Normal.m_list->GetListIdx(0);
    // Both quests are in play, so they stand by nIdx, and the second row is the one that leads to
    // the raids.
    Quest::ProcNavigating(nFirst + 1);
    EXPECT_EQ(BoxSays(), "Beat the boss of area 5 to open the raids.");

    for (bool bUnlock : {false, true}) {
        // First the stage is locked, then open. The same question comes both times, and its left
        // button says yes, but only the open stage gets into Stage::m_Stage.
        User::aArea[0]->aStage[0]->bUnlock = bUnlock;
        Quest::ProcNavigating(nFirst);
        EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_MESSAGE_87"));
        MsgBox::ProcBtnCmd(MsgBox::eButton::Left, MsgBox::m_This);
        EXPECT_EQ(BoxSays(), "");
        ASSERT_EQ(static_cast<bool>(Stage::m_Stage), bUnlock);
    }
    EXPECT_EQ(Stage::m_Stage->code, "Stage1000");
    EXPECT_EQ(WorldMap::m_strCurAreaCode, "Meadow");
}

TEST_F(QuestTest, QuestsWithRewardsStandFirstAndUnknownOnesLast) {
    // The order that is expected. Rewards come first even with the high index 50, then quests in
    // play by index, 1 before 9, then cleared ones. The quest without a row comes last, though it
    // has a reward.
    struct {
        int nIdx; // 0: the table doesn't know it
        eQuestState state;
    } order[] = {{50, Reward}, {1, Play}, {9, Play}, {2, Clear}, {0, Reward}};
    // Has its full size from the start, because the quests keep pointers to its elements, which
    // growing would make invalid.
    List<CQuestData> rows(std::size(order));
    List<Shared<CQuest>> quests;
    for (int i = 0; i < std::ssize(order); ++i) {
        rows[i].nIdx = order[i].nIdx;
        // Putting each at the front turns the order round, so the sort has something to do.
        quests.insert(quests.begin(), Shared<CQuest>::Make());
        quests.front()->m_Data.byState = order[i].state;
        if (order[i].nIdx != 0) quests.front()->m_Tbl = &rows[i];
    }
    Sort(quests, Quest::Sort_Quest);
    for (int i = 0; i < std::ssize(order); ++i)
        EXPECT_EQ(quests[i]->m_Tbl ? quests[i]->m_Tbl->nIdx : 0, order[i].nIdx);
}
