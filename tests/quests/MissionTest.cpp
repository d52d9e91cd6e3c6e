/*
 * Checks which tab and page the mission window opens and which claims it lets through. The fixture
 * writes a table with two ways, knight and guild, each with a chain of 15 missions and one of 3
 * pages, so a page has five missions. Put then places the player in the chains 13 to 16, and the
 * tests read the window's static state.
 */
#include "quests/Mission.h"
#include "core/Language.h"
#include "player/User.h"
#include "support/Peer.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"

namespace {

using enum eQuestState;
using eTabType = CpUI_Mission::eTabType;

// Two ways of three pages.
class MissionTest : public PlayerWindowTest {
protected:
    MissionTest() {
        CurLanguage = eLanguage::EN;
        std::string strTable = "nIdx\tCode\teType\tnType_Slot\tnType_lv\tnTargetValue\n";
        // nIdx lives in the lambda and runs on over the four calls, 1 to 15, 16 to 18, 19 to 33
        // and 34 to 36, while the step starts at 0 in each chain.
        auto add = [&, nIdx = 0](std::string_view strType, int nChain, int nRows) mutable {
            for (int i = 0; i < nRows; ++i)
                strTable += fmt::format("{}\tQuest\t{}\t{}\t{}\t3\n", ++nIdx, strType, nChain, i);
        };
        add("Mission_0", 13, 15);
        add("MissionClear_0", 14, 3);
        add("Mission_1", 15, 15);
        add("MissionClear_1", 16, 3);
        LoadTable("QuestData", strTable);
    }
    struct Place {
        int nStep;
        eQuestState state = Play;
    };
    static void Put(int nChain, const Place& place) {
        auto quest = Shared<CQuest>::Make();
        quest->m_Data = {.byType = U8(nChain), .byStep = U8(place.nStep), .byState = U8(place.state)};
        // The step has to be in the table, 0 to 14 for missions and 0 to 2 for pages, because the
        // type is read from the row. Each chain has its own type, so the four places don't
        // overwrite each other.
        quest->m_Tbl = QuestTbl::GetData(nChain, place.nStep);
        User::QuestInfo[quest->m_Tbl->eType] = {quest};
    }
    static void Put(const Place& knight, const Place& knightPage, const Place& guild,
                    const Place& guildPage) {
        Put(13, knight), Put(14, knightPage), Put(15, guild), Put(16, guildPage);
    }
    // A refusal is known by its box, which is closed so that the next call starts without one.
    static bool Refuses(Mission::eGiftType type) {
        Mission::SendQuestRewardReq(type);
        bool bShown = MsgBox::bShow();
        MsgBox::Close(true);
        return bShown;
    }
};

}

TEST_F(MissionTest, OpensWhereThereIsSomethingToGetOrToDo) {
    // Steps count from 0, so 14 is the last mission and 2 the last page. In the cases below the
    // tab before is the wrong one, except where neither has more to offer: there it has to stay.
    // If both have rewards, the knight goes first.
    constexpr Place Busy{1}, Ready{1, Reward}, FirstPage{0}, Done{14, Clear}, LastPage{2, Clear};
    struct {
        std::string_view what;
        Place knight, knightPage, guild, guildPage;
        eTabType before, after;
    } cases[] = {
        {"both have rewards", Ready, FirstPage, Ready, FirstPage, eTabType::Guild, eTabType::Knight},
        {"only the guild has", Busy, FirstPage, Ready, FirstPage, eTabType::Knight, eTabType::Guild},
        {"the guild is done", Busy, FirstPage, Done, LastPage, eTabType::Guild, eTabType::Knight},
        {"the knight is done", Done, LastPage, Busy, FirstPage, eTabType::Knight, eTabType::Guild},
        {"neither", Busy, FirstPage, Busy, FirstPage, eTabType::Guild, eTabType::Guild},
    };
    for (const auto& each : cases) {
        Put(each.knight, each.knightPage, each.guild, each.guildPage);
        CpUI_Mission::m_tabState = each.before;
        Mission::UpdateStateInfo(true);
        EXPECT_EQ(CpUI_Mission::m_tabState, each.after) << each.what;
    }
}

TEST_F(MissionTest, PageThatWaitsForItsRewardStaysOpen) {
    Peer server;
    server.Connect(LINE::GAME);
    // Step 5 already belongs to the second page, but the first still waits for its reward. So the
    // window stays at 4, the last mission of the first page.
    Put({5}, {0, Reward}, {0}, {0});
    Mission::Show(true, 0);
    EXPECT_EQ(CpUI_Mission::m_nProcNum, 4); // though the next one is under way
    EXPECT_TRUE(Refuses(Mission::OfMission));
    // The pages go round: left of 0 comes 2, and right of 2 comes 0.
    Mission::Click_Btn_Arrow(Mission::Left);
    EXPECT_EQ(CpUI_Mission::m_nPageNum, 2);
    EXPECT_TRUE(Refuses(Mission::OfPage));
    Mission::Click_Btn_Arrow(Mission::Right);
    EXPECT_EQ(CpUI_Mission::m_nPageNum, 0);
    Mission::SendQuestRewardReq(Mission::OfPage);
    // 14 is the chain of the knight's pages, not that of his missions.
    EXPECT_EQ(server.Expect<QUEST_REWARD_REQ_C_TO_S>().byQuestType, 14);

    // Beyond the book there is nothing.
    CpUI_Mission::m_nProcNum = 99;
    CpUI_Mission::UpdateUI();
    EXPECT_FALSE(CpUI_Mission::m_This->m_goContent->IsActive());
}
