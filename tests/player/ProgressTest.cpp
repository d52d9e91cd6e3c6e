/*
 * Feeds server answers about the map, parties, quests, friends and gifts to the player's state and
 * compares what User holds afterwards. Each test fills a packet by hand, hands it to the matching
 * Recv method or to Come, and reads the static lists of User. Small tables written in the test
 * stand for the game's data, and they have to be loaded before the packet comes, because its
 * indices are looked up in them. The map tests share LoadMap and Progress.
 */
#include "battle/Stage.h"
#include "net/protocol/NetResult.h"
#include "player/model/CArea.h"
#include "player/model/CFriend.h"
#include "player/model/CGift.h"
#include "player/model/CPartyInfo.h"
#include "quests/Quest.h"
#include "support/Packets.h"
#include "support/PlayerTest.h"

namespace {

class ProgressTest : public PlayerTest {
protected:
    // Two areas to explore and a raid; the forest has a stage more than can be read.
    void LoadMap() {
        // Stage indices are 1 to 3, so an index like 99 in a message belongs to no stage.
        LoadTable("StageData",
                  "wIdx\tCode\tnStepCnt\n1\tStage1000\t20\n2\tStage1001\t30\n3\tStage2000\t40\n");
        // The rows are out of order on purpose. Stage9999 and Stage200 are missing from the stage
        // table, and Stage2000 stands fifth in the forest's list, so the forest is left with
        // Stage1000 and Stage1001.
        LoadTable("AreaStageData",
                  "nIdx\tCode\tareaType\tareaNumber\tStageCode\n"
                  "5\tRaid\tRaid\t1\n"
                  "6\tCave\tExplore\t9\tStage2000\n"
                  "7\tForest\tExplore\t2\tStage1000,Stage9999,Stage1001,Stage200,Stage2000\n");
        // Builds the areas from the tables, so it has to come after both of them.
        User::Init();
    }
    static STAGE_DATA Progress(int wIdx, int steps) {
        STAGE_DATA record;
        record.wIdx = wIdx;
        record.byState = CStage::eType::ExpX2;
        record.wCurProcCnt = steps;
        return record;
    }
};

}

TEST_F(ProgressTest, TheMapIsInOrder) {
    LoadMap();
    List<std::string> codes;
    for (const Shared<CArea>& area : User::aArea) codes.push_back(area->code);
    // The type of an area counts before its number: the raid has number 1 and still comes after
    // Forest with 2 and Cave with 9.
    EXPECT_EQ(codes, (List<std::string>{"Forest", "Cave", "Raid"}));
    ASSERT_EQ(User::aArea[0]->aStage.size(), 2u);
    EXPECT_EQ(User::aArea[0]->aStage[1]->code, "Stage1001");
    EXPECT_EQ(User::GetArea(6), User::GetArea("Cave"));
    EXPECT_FALSE(User::GetArea("Moon") || User::GetArea(99));
}

TEST_F(ProgressTest, ReachedStagesAreOpen) {
    LoadMap();
    STAGEINFO_RES_S_TO_C info;
    info.wCount = 2;
    info.aStage[0] = Progress(2, 7);
    // A stage that no table knows is passed over, and the rest of the message still counts.
    info.aStage[1] = Progress(99, 7);
    User::RecvStageInfo(info);
    Shared<CArea> forest = User::GetArea("Forest"), cave = User::GetArea("Cave");
    // A stage that the message leaves out stays closed, even if a later one of the same area is
    // open.
    EXPECT_FALSE(forest->aStage[0]->bUnlock);
    EXPECT_TRUE(forest->aStage[1]->bUnlock && forest->bUnlock);
    EXPECT_EQ(forest->aStage[1]->type, CStage::eType::ExpX2);
    EXPECT_EQ(forest->aStage[1]->CurProcCnt(), 7);
    EXPECT_FALSE(cave->bUnlock);

    // Beating the boss opens the next one and finishes the one that is played, there and on the map.
    Shared<CStage> played = Shared<CStage>::Make();
    // A copy apart from the map's own stage, so the map has to find its stage by the code.
    played->code = "Stage1001";
    played->tbl = StageTbl::GetData("Stage1001");
    User::CurArea = forest;
    ADD_STAGE_RES_S_TO_C added;
    added.Stage = Progress(3, 0);
    User::RecvAddStage(added, played);
    EXPECT_TRUE(cave->bUnlock && cave->aStage[0]->bUnlock);
    EXPECT_EQ(forest->aStage[1]->BossClear(), 1);
    // The finished stage gets its full number of steps: it stood at 7 and goes to 30, the nStepCnt
    // of Stage1001.
    EXPECT_EQ(forest->aStage[1]->CurProcCnt(), 30);

    // Without a played stage the message must still be taken.
    User::RecvAddStage(added, nullptr);
}

TEST_F(ProgressTest, PartiesHaveTheirMembersAndLeaders) {
    PARTYINFO_RES_S_TO_C recv;
    recv.aSet[0].byCurPartyIdx = 2;
    recv.aSet[2].byCurPartyIdx = 3;
    // The third set is the arena's. Places without a hero have serial 0, and the leader is named
    // by serial, not by place: 11 is at place 2.
    recv.aSet[2].aParty[3] = {I64(10), I64(0), I64(11), I64(0), I64(0), I64(12)};
    recv.aSet[2].aLeader[3] = 11;
    User::RecvPartyInfo(recv);
    Shared<CPartyInfo> arena = User::aParty[eParty::BattleArena];
    EXPECT_EQ(User::aParty[eParty::Normal]->m_byCurPartyIdx, 2);
    // The arena doesn't take over the 3 that was sent as its current party, while the normal set
    // does take its 2.
    EXPECT_EQ(arena->m_byCurPartyIdx, 0);
    EXPECT_EQ(arena->Item(3)->Item(5)->serial, 12);
    EXPECT_TRUE(arena->Item(3)->Item(2)->bLeader);
    // An empty place is no leader.
    EXPECT_FALSE(arena->Item(0)->Item(0)->bLeader);

    // The last page of pets finds out who they are.
    User::AddUnit(MakeUnit(Knight, 11), false);
    PETINVEN_RES_S_TO_C pets;
    pets.byEnd = 1;
    // The parties came before the heroes, so their members had only serials until now. Serial 11
    // is found, while 10 belongs to nobody and its place stays invalid.
    User::RecvPetData(pets);
    EXPECT_EQ(arena->Item(3)->Leader(), User::GetUnit(11));
    EXPECT_FALSE(arena->Item(3)->Item(0)->IsValid());
}

TEST_F(ProgressTest, QuestsStandWhereThePlayerIs) {
    // Story has no row for step 2, and the highest steps are 0 for Event, 3 for Story and 1 for
    // Short.
    LoadTable("QuestData", "Code\teType\tnType_Slot\tnType_lv\tnTargetValue\n"
                           "Event\tEvent_0\t2\t0\n"
                           "Story0\tStory\t10\t0\t5\nStory1\tStory\t10\t1\t6\nStory3\tStory\t10\t3\n"
                           "Short\tBattle\t20\t1\n");
    QUESTINFO_RES_S_TO_C recv;
    // The place in the array is independent of the type: the quest is found by byType, which
    // matches nType_Slot.
    auto set = [&](int place, int type, int step) {
        recv.aQuest[place].byType = type;
        recv.aQuest[place].byStep = step;
    };
    set(0, 2, 5);
    set(10, 10, 3);
    set(11, 20, 4);
    Come(recv);
    EXPECT_EQ(User::QuestInfo[eQuestType::Event_0][0]->m_Tbl->Code, "Event");

    auto& story = User::QuestInfo[eQuestType::Story];
    ASSERT_EQ(story.size(), 3u);
    EXPECT_EQ(Quest::m_LobbyQuest, story[0]);
    // The current step comes first and the finished ones follow from the newest to the oldest. At
    // step 3 that gives Story3, Story1 and Story0, as the missing step 2 is left out.
    EXPECT_EQ(story[0]->m_Tbl->Code, "Story3");
    EXPECT_EQ(story[0]->m_Data.byState, eQuestState::Play);
    EXPECT_EQ(story[1]->m_Tbl->Code, "Story1");
    EXPECT_EQ(story[1]->m_Data.nGoalCnt, 6);
    EXPECT_EQ(story[2]->m_Data.byState, eQuestState::Clear);
    // Emptied, so that the three quests counted below come from the second message.
    story.clear();
    set(10, 10, 4);
    Come(recv); // the story is over
    ASSERT_EQ(story.size(), 3u);
    EXPECT_EQ(story[0]->m_Data.byState, eQuestState::Clear);

    Shared<CQuest> finished = User::QuestInfo[eQuestType::Battle][0];
    // The step of the server is kept, though the table ends at 1; being past the end makes the
    // quest finished.
    EXPECT_EQ(finished->m_Data.byStep, 4);
    EXPECT_EQ(finished->m_Data.byState, eQuestState::Clear);
}

TEST_F(ProgressTest, FriendsStandInTheirLists) {
    FRIENDINFO_RES_S_TO_C recv;
    recv.wCnt = 6;
    recv.byEnd = 1;
    // Six entries but four names: A comes three times, and the lists below have four rows
    // together.
    const std::pair<const char*, int> friends[] = {{"A", 0}, {"A", 0}, {"A", 1},
                                                   {"B", 2}, {"C", 3}, {"D", 0}};
    for (int i = 0; i < 6; ++i) {
        recv.aFriendData[i].szFriendName = friends[i].first;
        recv.aFriendData[i].byFlag = friends[i].second;
        recv.aFriendData[i].leaderUnitData = MakeUnit(Wizard, 1);
    }
    Come(recv);
    EXPECT_EQ(User::FriendList.size(), 2u);
    EXPECT_EQ(User::FriendInviteList.size(), 1u);
    EXPECT_EQ(User::FriendAcceptList.size(), 1u);
    EXPECT_EQ(User::FriendList[1]->LeaderUnit->tbl->Code, "Wizard");
    EXPECT_TRUE(User::FriendList[1]->LeaderUnit->aSkill[0].IsValid()); // his power counts them
}

TEST_F(ProgressTest, NewestGiftsComeFirst) {
    GIFTINFO_RES_S_TO_C recv;
    recv.wCount = 3;
    // Out of order, so that the list has to sort them.
    for (int i = 0; i < 3; ++i) recv.aGift[i].tDate = Array<int, 3>{5, 9, 7}[i];
    User::RecvGiftInfo(recv);
    recv.byEnd = 1;
    // The second page is added to the first, which makes six gifts, each date twice.
    User::RecvGiftInfo(recv);
    List<std::int64_t> dates;
    for (const Shared<CGift>& gift : User::GiftList) dates.push_back(gift->date);
    EXPECT_EQ(dates, (List<std::int64_t>{9, 9, 7, 7, 5, 5}));
    recv.nResult = NET_RESULT::RES_REFRESH_GIFT;
    recv.wCount = 0;
    // A refresh starts the list anew, and with no gifts in the message it ends up empty.
    User::RecvGiftInfo(recv);
    EXPECT_TRUE(User::GiftList.empty());
}
