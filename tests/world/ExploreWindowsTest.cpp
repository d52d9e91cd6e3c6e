/*
 * Checks three windows of the world: the area with its stages, the progress of exploring, and the
 * friends who get ready for it. The fixture builds one area in User::CurArea whose three stages
 * share a single table row, so a change to that row reaches all of them. Each test then opens a
 * window, lets game time pass so that it can lay itself out or run its animation, and reads the
 * labels.
 */
#include "battle/Stage.h"
#include "party/EditParty.h"
#include "platform/assets/Assets.h"
#include "platform/tasks/Clock.h"
#include "player/model/CArea.h"
#include "support/PlayerWindowTest.h"
#include "world/CpUI_Area.h"
#include "world/CpUI_Explore.h"
#include "world/CpUI_ExploreReady.h"

namespace {

// An area with three stages, of which the last is still locked.
class ExploreWindowsTest : public PlayerWindowTest {
protected:
    ExploreWindowsTest() {
        m_Area.StageCode = {"Stage0", "-1", "Stage2"};
        m_Area.nIdx = 4;
        User::CurArea = Shared<CArea>::Make();
        User::CurArea->tbl = &m_Area;
        m_Stage = {.nStepCnt = 3, .nLimitLv = 5};
        m_Stage.Name[eLanguage::KR] = "Road";
        // Levels run 4, 5, 6 against a limit of 5, so the first stage is still below it and the
        // second has reached it, which the window shows as MAX. One step of three gives 33%.
        for (int i = 0; i < 3; ++i) {
            auto stage = Shared<CStage>::Make();
            stage->tbl = &m_Stage;
            stage->bUnlock = i < 2;
            stage->m_Data.byLevel = static_cast<std::uint8_t>(4 + i);
            stage->m_Data.wCurProcCnt = 1;
            User::CurArea->aStage.push_back(stage);
        }
    }

    // The area and its stages hold bare pointers to these two, so both have to live as long as the
    // test does.
    CAreaData m_Area;
    CStageData m_Stage;
};

}

TEST_F(ExploreWindowsTest, AreaShowsItsStagesAndTheOneInTheMiddle) {
    Ref<CpUI_Area> area = CpUI_Area::Show(true);
    ASSERT_TRUE(area);
    AdvanceFor(1);
    const auto& stages = area->m_aStgBtn;
    EXPECT_TRUE(stages[2]->Owner().IsActive());
    // There are more buttons than stages; a button without a stage has to be hidden.
    EXPECT_FALSE(stages[3]->Owner().IsActive());
    EXPECT_EQ(stages[0]->m_Stage->Text(), "4-1");
    // The second stage code is "-1", which stands for no stage number, so the label stays empty.
    EXPECT_EQ(stages[1]->m_Stage->Text(), "");
    EXPECT_EQ(stages[0]->m_Lv->Text(), "4");
    EXPECT_EQ(stages[1]->m_Lv->Text(), "MAX");
    EXPECT_EQ(stages[0]->m_Process->Text(), "33%");
    EXPECT_FALSE(stages[2]->m_Info->IsActive());
    EXPECT_EQ(area->m_DI_Name->Text(), "Road");

    area->m_CpCenterOnChild->Recenter(&stages[1]->Owner());
    EXPECT_TRUE(area->m_DI_Level->Text().ends_with("Lv.6")) << area->m_DI_Level->Text();
    CpUI_Area::Show(false);
    EXPECT_FALSE(CpUI_Area::IsShow());
}

TEST_F(ExploreWindowsTest, ProgressGoesOnFromWhereItWas) {
    CpUI_Explore::LoadRes();
    Ref<Object> screen = Copy(CpUI_Explore::m_Res);
    screen->SetParent(UIMgr::UINormal());
    Ref<CpUI_Explore> explore = screen->Get<CpUI_Explore>();
    Stage::m_Stage = User::CurArea->aStage[0];
    struct Case {
        int nDone, nSteps;
        std::string_view strFrom, strTo;
    };
    // The cases build on each other and can't be reordered. 2 of 4 is set up at 50% without
    // movement, 3 of 4 then climbs from that 50% to 75%, and 1 of 4 is less than what was shown
    // last, so it starts again from 0%.
    for (const Case& c :
         {Case{2, 4, "50%", "50%"}, {3, 4, "50%", "75%"}, {1, 4, "0%", "25%"}, {150, 200, "25%", "150%"}}) {
        m_Stage.nStepCnt = c.nSteps;
        Stage::m_Stage->m_Data.wCurProcCnt = static_cast<std::uint16_t>(c.nDone);
        // Equal texts mark the case that begins afresh. The others leave this out, because they
        // need what the window remembers of the case before.
        if (c.strFrom == c.strTo) explore->Init_StageInfo();
        explore->UpdateUI_Stage();
        Advance();
        EXPECT_EQ(explore->m_ulPercent->Text(), c.strFrom);
        AdvanceFor(1.6f);
        EXPECT_EQ(explore->m_ulPercent->Text(), c.strTo);
        // The figure has to walk along with the end of the bar.
        EXPECT_NEAR(explore->m_usGauge->Owner().Scale().x, explore->m_usChar->Owner().Position().x, 0.1f);
    }
}

TEST_F(ExploreWindowsTest, FriendsComeBackFromExploring) {
    for (int i = 0; i < 2; ++i) Party::m_FriendList.push_back(Shared<CFriend>::Make());
    Ref<CpUI_ExploreReady> ready = CpUI_ExploreReady::Show(true);
    ASSERT_TRUE(ready);
    EXPECT_EQ(std::ranges::count_if(ready->m_aItem, [](auto& row) { return row->Owner().IsActive(); }), 2);
    CpUI_ExploreReady_Item& row = *ready->m_aItem[0];
    constexpr int Minute = 60, Hour = 60 * Minute;
    struct Case {
        int nLeft;
        std::string_view strLeft; // without its seconds; empty when he is there
    };
    // The 30 seconds on top keep the minutes from changing while the test runs: 1:23:30 still
    // begins with 1:23 a few seconds later.
    for (const Case& c : {Case{Hour + 23 * Minute + 30, "1:23"}, {12 * Hour + 30, "12:00"}, {-5, ""}}) {
        row.SetExploreTime(Clock::UtcSeconds() + c.nLeft);
        EXPECT_EQ(row.m_ExploreTimer->Owner().IsActiveSelf(), !c.strLeft.empty());
        // Every text starts with an empty one, so for the friend who is back only the check above
        // counts.
        EXPECT_TRUE(row.m_ExploreTimer->Text().starts_with(c.strLeft)) << row.m_ExploreTimer->Text();
    }
    // A negative cost is shown as zero.
    ready->UpdateCostSP(-3);
    EXPECT_EQ(ready->m_CostSp->Text(), "- 0");
}
