/*
 * Checks how the practice server counts, pays and renews quests, asking it directly without a
 * client. Happened reports a deed to the server, Claim asks for the reward of a chain, and the
 * quest in the reply shows the step, count and state that follow. The tests rely on the order of
 * the two, as a claim before the goal is met is refused.
 */
#include "arena/BattleArena.h"
#include "content/OpenContent.h"
#include "data/tables/QuestTbl.h"
#include "data/tables/VipTbl.h"
#include "net/protocol/NetResult.h"
#include "net/protocol/Quest.h"
#include "net/protocol/User.h"
#include "platform/assets/Files.h"
#include "platform/base/Durations.h"
#include "player/User.h"
#include "practice/Answers.h"
#include "practice/Make.h"
#include "practice/answers/Gifts.h"
#include "practice/answers/Player.h"
#include "practice/answers/Quests.h"
#include "support/GameTest.h"

namespace {

class QuestRulesTest : public GameTest {
protected:
    QuestRulesTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        Account::Begin("Mira");
    }
    // The type in the request is the number of the chain, not of a step: the server itself knows
    // which step the player is at.
    static QUEST_REWARD_RES_S_TO_C Claim(int nChain) {
        QUEST_REWARD_REQ_C_TO_S req;
        req.byQuestType = nChain;
        return Answers::To(PACKET(req)).front().As<QUEST_REWARD_RES_S_TO_C>();
    }
};

}

TEST_F(QuestRulesTest, LongQuestsGoOnFromWhereTheyAre) {
    constexpr int Monsters = 40;
    EXPECT_EQ(Claim(Monsters).nResult, NET_RESULT::RES_FAILED);
    Happened(eQuestGoal::Kill_Mob, 1000);
    QUEST_REWARD_RES_S_TO_C res = Claim(Monsters);
    // The step goes from 0 to 1 and continues with a count of 100, so neither from nothing nor
    // with all 1000 kills.
    EXPECT_EQ(res.quest.byStep, 1);
    EXPECT_EQ(res.quest.nGoalCnt, 100);
    EXPECT_NE(res.aGacha[0].wIdx, 0);
}

TEST_F(QuestRulesTest, FightsThatTodaysQuestHasCountedHaveUsedUpTries) {
    int nMost =
        User::MostEntries(BattleArena::Fights, eVipContentsType::eVCT_BattleArena, player->data.nVipGrade);
    auto res = Answers::To(PACKET(USERINFO_REQ_C_TO_S()));
    // The request for the user's data is answered with several packets, and the quests are found
    // among them by message number.
    auto quests = std::ranges::find(res, MessageOf<QUESTINFO_RES_S_TO_C>(), &PACKET::What);
    ASSERT_NE(quests, res.end());
    constexpr int Rivals = 4;
    const QUEST_DATA_S quest = quests->As<QUESTINFO_RES_S_TO_C>().aQuest[Rivals];
    EXPECT_EQ(QuestTbl::GetData(quest.byType, quest.byStep)->ePurpose, eQuestGoal::Play_BattleArena);
    // The player's record holds the tries left and the quest those made. With 5 allowed and 3
    // left, for example, the quest must stand at 2.
    EXPECT_EQ(nMost - player->data.byBattleArenaCnt, quest.nGoalCnt);
}

TEST_F(QuestRulesTest, PageOfMissionsIsPaidWhenAllOfThemAre) {
    constexpr int GuildMissions = 15, GuildPages = 16;
    // The four missions 6 to 9 make up the page. Before each of them the page is still refused,
    // and each claim moves the chain on by one, up to step 10.
    for (int nMission = 6; nMission < 10; ++nMission) {
        EXPECT_EQ(Claim(GuildPages).nResult, NET_RESULT::RES_FAILED);
        Happened(QuestTbl::GetData(GuildMissions, nMission)->ePurpose, 1000);
        EXPECT_EQ(Claim(GuildMissions).quest.byStep, nMission + 1);
    }
    QUEST_REWARD_RES_S_TO_C page = Claim(GuildPages);
    EXPECT_EQ(page.nResult, NET_RESULT::RES_SUCCESS);
    EXPECT_EQ(page.quest.byStep, 2);
    // The next page is open but not ready, since its own missions are still to be done.
    EXPECT_EQ(page.quest.byState, eQuestState::Play);
}

TEST_F(QuestRulesTest, MissionCountsWhatWasDoneBeforeItsTurn) {
    constexpr int GuildMissions = 15, First = 6;
    // The second mission's deed comes first, while it isn't yet that mission's turn. Once the
    // first is claimed, the second must already be waiting to be paid.
    Happened(QuestTbl::GetData(GuildMissions, First + 1)->ePurpose);
    Happened(QuestTbl::GetData(GuildMissions, First)->ePurpose);
    QUEST_DATA_S next = Claim(GuildMissions).quest;
    EXPECT_EQ(next.byStep, First + 1);
    EXPECT_EQ(next.byState, eQuestState::Reward);
}

// Missions stand in a row, and one that can't be done would hold up all the others.
TEST_F(QuestRulesTest, NoQuestWaitsForWhatNeverHappens) {
    std::set<std::string> answers; // their words
    for (auto& file : std::filesystem::directory_iterator(SOURCES "/../practice/answers")) {
        std::string text = ReadFile(file.path()).value_or("");
        // Leaves only letters, digits and underscores, so eQuestGoal::Kill_Mob falls into the
        // words eQuestGoal and Kill_Mob. The unsigned char matters, as isalnum isn't defined for
        // negative values.
        std::ranges::replace_if(
            text, [](unsigned char c) { return !std::isalnum(c) && c != '_'; }, ' ');
        for (std::string& word : Split(text, ' ')) answers.insert(std::move(word));
    }
    for (int nChain = 0; nChain <= 80; ++nChain)
        for (int nStep = 0; Row<CQuestData> quest = QuestTbl::GetData(nChain, nStep); ++nStep)
            // Pages of missions have none: they count those.
            EXPECT_TRUE(quest->ePurpose == eQuestGoal::CNT ||
                        answers.contains(std::string(NameOf(quest->ePurpose))))
                << quest->Name[eLanguage::EN];
}

TEST_F(QuestRulesTest, UnclaimedDailyQuestsCountForTheDaysBonus) {
    Row<CQuestData> bonus;
    // Fulfils the first step of each daily quest, claiming none, and remembers the one that counts
    // the others.
    for (int nChain = 0; nChain <= 80; ++nChain) {
        Row<CQuestData> quest = QuestTbl::GetData(nChain, 0);
        if (!quest || quest->eType != eQuestType::Daily) continue;
        if (quest->ePurpose == eQuestGoal::DailyQuestClear)
            bonus = quest;
        else
            Happened(quest->ePurpose, quest->nTargetValue);
    }
    ASSERT_TRUE(bonus);
    // Gifts are told apart by their amount alone. Others may have the same, so only the growth
    // from before to after says anything.
    auto countOf = [&] {
        return std::ranges::count(gifts->waiting, bonus->aReward[0].nCnt, &GIFT_DATA_S::nCount);
    };
    auto nBefore = countOf();
    Clock::SetUtcSeconds(Now() + Day);
    // The reply isn't needed. The request is there for what the server does when the player comes
    // back on a new day, which is to send the bonus.
    Answers::To(PACKET(USERINFO_REQ_C_TO_S()));
    EXPECT_GT(countOf(), nBefore);
}

TEST_F(QuestRulesTest, CountOfAWindowIsWhatThePlayerSeesDoneThere) {
    // Returns the count kept by the quest that counts the others, and beside it the number of
    // those others no longer in Play. A quest counts as done whether or not its reward was taken.
    auto count = [](eQuestType type, eQuestGoal what) {
        int nDone = 0, nCounted = 0;
        Replies replies = Answers::To(PACKET(USERINFO_REQ_C_TO_S()));
        auto info = std::ranges::find(replies, MessageOf<QUESTINFO_RES_S_TO_C>(), &PACKET::What)
                        ->As<QUESTINFO_RES_S_TO_C>();
        for (const QUEST_DATA_S& quest : info.aQuest) {
            Row<CQuestData> row = QuestTbl::GetData(quest.byType, quest.byStep);
            if (!row || row->eType != type) continue;
            if (row->ePurpose == what)
                nCounted = quest.nGoalCnt;
            else
                nDone += quest.byState != eQuestState::Play;
        }
        return std::pair(nCounted, nDone);
    };
    for (auto [type, what] : {std::pair(eQuestType::Daily, eQuestGoal::DailyQuestClear),
                              std::pair(eQuestType::Weekly, eQuestGoal::WeeklyQuestClear),
                              std::pair(eQuestType::Monthly, eQuestGoal::MonthlyQuestClear)}) {
        auto [nCounted, nDone] = count(type, what);
        EXPECT_EQ(nCounted, nDone) << NameOf(type);
    }
    Happened(eQuestGoal::Win_Labyrinth, 30);
    // The 30 wins complete two monthly quests at once, and the counting quest must have noticed
    // both.
    EXPECT_EQ(count(eQuestType::Monthly, eQuestGoal::MonthlyQuestClear), std::pair(2, 2));
}
