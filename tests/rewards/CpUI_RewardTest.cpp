/*
 * Checks the window that follows a battle: what it shows, when it shows it and where its buttons
 * lead. A test sets gold, rewards, ranks or records first, because Show makes a new Stage::m_Stage
 * and calls RewardSys::Begin, which brings up the result. AdvanceFor then moves its timed
 * appearance on, and the test looks at texts, visible parts and the commands that Windows::Find
 * can reach. Most of this state is static, so a second Show in the same test can still meet what
 * the first one was given.
 */
#include "rewards/CpUI_Reward.h"

#include "battle/CpUI_Tutorial_Lose.h"
#include "battle/Statistics.h"
#include "battle/stage/Flow.h"
#include "battle/stage/SetMatch.h"
#include "platform/tasks/Clock.h"
#include "platform/ui/Tapping.h"
#include "player/User.h"
#include "rewards/result/Endless.h"
#include "rewards/result/Match.h"
#include "rewards/result/Victory.h"
#include "support/PlayerWindowTest.h"
#include "ui/Connecting.h"
#include "ui/CpTweenCmd.h"
#include "ui/MsgBox.h"

namespace {

using enum RewardSys::eType;

class CpUI_RewardTest : public PlayerWindowTest {
protected:
    CpUI_RewardTest() {
        LoadTable(
            "EndlessDungeonData", "wIdx\tCode\tStageType\tnCostSP\n" + [] {
                std::string strRows;
                for (int i = 1; i <= 20; ++i)
                    strRows += fmt::format("{}\tFloor{}\tEndlessDungeon\t5\n", i, i);
                return strRows;
            }());
        User::aParty[eParty::Normal] = Shared<CPartyInfo>::Make();
        row.nCostSP = 5;
    }

    // The stage only points at row, so row has to outlive it, and a new Show also changes what an
    // older stage would read. nStage becomes wIdx, which is the floor in the endless dungeon.
    void Show(RewardSys::eType result, eStageType type = eStageType::Normal, int nStage = 1) {
        row.StageType = type;
        row.wIdx = static_cast<std::uint16_t>(nStage);
        Stage::m_Stage = Shared<CStage>::Make();
        Stage::m_Stage->tbl = &row;
        RewardSys::Begin(result);
    }
    // Fills the first nItems places and leaves those after them untouched, so a smaller number
    // after a larger one takes nothing away by itself.
    static void Win(int nItems) {
        for (int i = 0; i < nItems; ++i) {
            RewardSys::m_aReward[i].byType = U8(eRewardType::Item);
            RewardSys::m_aReward[i].wIdx = U16(Sword);
        }
    }
    static CpUI_Reward& Window() { return *CpUI_Reward::m_This; }
    template <class T> static bool Sees(const Ref<T>& part) { return TweenTarget(part)->IsActive(); }

    CStageData row;
};

}

TEST_F(CpUI_RewardTest, GoldCountsUpToTheWholeSum) {
    for (auto [nGold, strFirst] : {std::pair(95, "+14"), {7, "+7"}}) {
        RewardSys::m_nGold = nGold;
        // Win alone would name the fixture's method here, which hides the enumerator; hence the
        // full name.
        Show(RewardSys::eType::Win);
        const Ref<Label>& gold = Window().m_Win_Root->m_ulRewardValue;
        AdvanceFor(2.3f);
        EXPECT_FALSE(Sees(gold));
        AdvanceFor(0.38f);
        EXPECT_EQ(gold->Text(), strFirst);
        AdvanceFor(0.5f);
        EXPECT_EQ(gold->Text(), fmt::format("+{}", nGold));
    }
}

TEST_F(CpUI_RewardTest, RewardsStandInARowAroundTheMiddle) {
    // This row is a list of x positions and hides the fixture's stage row. The order counts too:
    // of three rewards the first stands in the middle and the others 260 to either side, while
    // five go from left to right, 150 apart.
    for (const List<float>& row : {List<float>{0}, {-140, 140}, {0, -260, 260}, {-300, -150, 0, 150, 300}}) {
        Win(static_cast<int>(row.size()));
        Show(RewardSys::eType::Win);
        AdvanceFor(2.5f);
        List<float> seen;
        for (const Ref<CpUI_Win_Reward>& reward : Window().m_WinReward)
            if (Sees(reward->m_Slot)) seen.push_back(reward->Owner().Position().x);
        EXPECT_EQ(seen, row);
    }
}

TEST_F(CpUI_RewardTest, AllIsThereInTimeAtAnySpeedAlsoAfterAHastyTouch) {
    constexpr float AllIsThere = 4;
    for (float fSpeed : {1.0f, 2.0f}) {
        Clock::SetScale(fSpeed);
        Win(3);
        RewardSys::m_nGold = 95;
        Show(RewardSys::eType::Win);
        // Nothing of the first run may get in the way of the second. Rewards and gold aren't set
        // anew, yet they must be there again.
        RewardSys::End();
        Show(RewardSys::eType::Win);
        // AdvanceFor counts time before scaling, so 4 seconds of the game take 2 at double speed.
        AdvanceFor(AllIsThere / fSpeed);
        EXPECT_EQ(std::ranges::count_if(Window().m_WinReward, [](auto& reward) { return Sees(reward); }), 3);
        EXPECT_TRUE(Sees(Window().m_Win_Root->m_ulRewardValue));
        EXPECT_EQ(Window().m_Win_Root->m_ulRewardValue->Text(), "+95");
        EXPECT_TRUE(Windows::Find(eCmd::SC_ButtonCombine, 2));
    }
    Clock::SetScale(1);
}

TEST_F(CpUI_RewardTest, NobodyLearnsBeyondTheHighestLevel) {
    // The gauge is measured by the row of the next level. At level 2 with 150 that is row 3, from
    // 100 to 300: (150 - 100) / (300 - 100) = 0.25. Level 3 has no next row and shows MAX with a
    // full gauge.
    LoadTable("UserExpData", "nLv\tnPrevNeedTotalExp\tnNeedTotalExp\n1\t0\t0\n2\t0\t100\n3\t100\t300\n");
    struct {
        int nLevel, nExp;
        const char *strLevel, *strExp;
        float fGauge;
    } cases[] = {{1, 50, "1", "50%", 0.5f},
                 {2, 150, "2", "25%", 0.25f},
                 {3, 300, "MAX", "100%", 1}}; // the table ends here
    for (auto [nLevel, nExp, strLevel, strExp, fGauge] : cases) {
        User::data.byLevel = nLevel;
        User::data.nExp = nExp;
        Show(RewardSys::eType::Win);
        const CpUI_UserExp& player = *Window().m_Win_Root->m_goUserInfo;
        EXPECT_EQ(player.m_ulUserLv->Text(), strLevel);
        EXPECT_EQ(player.m_ulExp->Text(), strExp);
        EXPECT_EQ(player.m_usExpGauge->FillAmount(), fGauge);
    }
}

TEST_F(CpUI_RewardTest, EachResultLeadsOnInItsWay) {
    using enum eStageType;
    using Button = std::pair<eCmd, int>;
    constexpr eCmd SC = eCmd::SC_ButtonCombine;
    // A row names the buttons that must be found; whatever else the loops below try must be
    // absent. A lobby event leaves a normal victory only SC 2 out of four.
    struct {
        RewardSys::eType result;
        eStageType type;
        List<Button> buttons;
        bool bLobbyEvent = false;
    } cases[] = {
        {RewardSys::eType::Win, Normal, {{SC, 0}, {SC, 1}, {SC, 2}, {SC, 3}}},
        {RewardSys::eType::Win, Normal, {{SC, 2}}, true},
        {RewardSys::eType::Win, Labyrinth, {{SC, 0}, {SC, 2}, {eCmd::ToLabyrinth, 0}}},
        {RewardSys::eType::Win, EventDungeon, {{SC, 0}, {SC, 2}, {eCmd::ToEventDungeon, 0}}},
        {RewardSys::eType::Win, DefenseDungeon, {{SC, 0}, {SC, 2}, {SC, 8}}},
        {RewardSys::eType::Win, Raid, {{eCmd::OpenRaidInfo, 0}}},
        {RewardSys::eType::Win, RealTimeRaid, {{eCmd::OpenRaidInfo, 11}}},
        {RewardSys::eType::Win, TrialTower, {{eCmd::ToTrialTower, 0}}},
        {Lose, Normal, {{SC, 0}, {SC, 2}, {SC, 3}, {SC, 6}}},
        {Lose, Labyrinth, {{eCmd::ToLabyrinth, 0}}},
        {Lose, Wanted, {{eCmd::ToWanted, 0}}},
        {Lose, DefenseDungeon, {{SC, 0}, {SC, 2}, {SC, 8}}},
        {BattleArena_Lose, BattleArena, {{eCmd::ToBattleArena, 0}, {eCmd::ST_OpenStatistics, 0}}},
        {GuildWar_Lose, GuildWar, {{eCmd::GD_Enter_War, 0}, {eCmd::ST_OpenStatistics, 0}}},
        {HallOfHeros_Win, HallOfHeroes, {{SC, 4}}},
        {RealRaid_Lose, RealTimeRaid, {{eCmd::OpenRaidInfo, 11}}},
        {RewardSys::eType::GuildRaid, eStageType::GuildRaid, {{SC, 7}}}, // also without a guild
        {EndlessLose, EndlessDungeon, {{SC, 0}, {SC, 2}}},
    };
    for (const auto& [result, type, buttons, bLobbyEvent] : cases) {
        RewardSys::m_bLobbyEvent = bLobbyEvent;
        Show(result, type);
        AdvanceFor(2.6f);
        // Nine commands with the numbers 0 to 11 are tried for each case, 108 in all. 11 is the
        // highest in the table, so a button with a higher number or another command goes unnoticed
        // unless these loops are widened.
        for (eCmd command :
             {SC, eCmd::ToLabyrinth, eCmd::ToEventDungeon, eCmd::OpenRaidInfo, eCmd::ToTrialTower,
              eCmd::ToWanted, eCmd::ToBattleArena, eCmd::GD_Enter_War, eCmd::ST_OpenStatistics})
            for (int nValue = 0; nValue < 12; ++nValue)
                EXPECT_EQ(static_cast<bool>(Windows::Find(command, nValue)),
                          std::ranges::find(buttons, Button(command, nValue)) != buttons.end())
                    << NameOf(result) << " " << NameOf(type) << " " << NameOf(command) << " " << nValue;
    }
}

TEST_F(CpUI_RewardTest, NoTouchEndsTheRepetitionOfTheLabyrinth) {
    // Without automatic replay the same defeat offers ToLabyrinth, as the table in
    // EachResultLeadsOnInItsWay has it.
    User::bAutoReplay = true;
    Show(Lose, eStageType::Labyrinth);
    AdvanceFor(3);
    EXPECT_FALSE(Windows::Find(eCmd::ToLabyrinth));
}

// It asks for stamina when it comes.
TEST_F(CpUI_RewardTest, StageBeginsAgainOnceAndOnlyWhileTheResultIsOpen) {
    User::bAutoReplay = true;
    MsgBox::Ask("Enough?", eCmd::AP_SetAutoReplayFalse); // the result ends the question
    Show(Lose);
    AdvanceFor(2);
    // A second Begin starts the wait of about 4 seconds anew; counted from the first one, the
    // question would come 2 seconds from here. The flag has done its work in Begin, so clearing it
    // afterwards doesn't stop this replay.
    RewardSys::Begin(Lose);
    User::bAutoReplay = false; // too late for this time
    AdvanceFor(3.9f);
    EXPECT_FALSE(MsgBox::bShow());
    AdvanceFor(0.2f);
    EXPECT_TRUE(MsgBox::bShow());

    MsgBox::Close(true);
    User::bAutoReplay = true;
    RewardSys::Begin(Lose);
    AdvanceFor(3.9f);
    // End has to stop a replay that is a tenth of a second away, or the question would still come.
    RewardSys::End();
    AdvanceFor(1);
    EXPECT_FALSE(MsgBox::bShow());
    EXPECT_FALSE(UIMgr::UINormal()->Find("pf_Reward(Clone)"));
}

TEST_F(CpUI_RewardTest, NextFloorComesByItselfWithTheGoldSoFar) {
    Stage::m_nAccmulateGoldInStage = 100;
    RewardSys::m_nGold = 50;
    Show(EndlessWin, eStageType::EndlessDungeon, 5);
    // Begin has now run twice and must not add the gold twice: 100 + 50 stays 150.
    RewardSys::Begin(EndlessWin);
    const CpUI_EndlessVictory& window = *Window().m_EndlessWin_Root;
    EXPECT_EQ(window.m_ulEndlessGold->Text(), "150");
    std::string strSecond(KW::Get("STR_SECOND"));
    AdvanceFor(0.1f);
    // Seconds are rounded up: 5 is shown at 0.1 and 1 at 4.1, and the next floor is tried by 5.1.
    EXPECT_EQ(window.m_ulEndlessNextFloorCost->Text(), "5" + strSecond);
    AdvanceFor(4);
    EXPECT_EQ(window.m_ulEndlessNextFloorCost->Text(), "1" + strSecond);
    EXPECT_FALSE(MsgBox::bShow());
    AdvanceFor(1);
    EXPECT_TRUE(MsgBox::bShow()); // there is no stamina for it

    Show(EndlessWin, eStageType::EndlessDungeon, 20);
    EXPECT_FALSE(Sees(window.m_goEndlessNextBtn));
}

TEST_F(CpUI_RewardTest, NothingComesByItselfWhileThePlayerIsAskedOrWaits) {
    Show(EndlessWin, eStageType::EndlessDungeon, 5);
    const Label& left = *Window().m_EndlessWin_Root->m_ulEndlessNextFloorCost;
    AdvanceFor(1.5f);
    std::string strLeft(left.Text());
    MsgBox::Ask("Really?", eCmd::CloseMsgBox);
    // Seven seconds are more than the whole count of five, so it would run out here if the
    // question didn't hold it.
    AdvanceFor(7);
    EXPECT_EQ(left.Text(), strLeft);
    MsgBox::Close();
    Connecting::Show(true);
    AdvanceFor(7);
    EXPECT_EQ(left.Text(), strLeft);
    Connecting::Show(false);
    AdvanceFor(1);
    EXPECT_NE(left.Text(), strLeft);
}

TEST_F(CpUI_RewardTest, EndlessDungeonRemembersTheLastFloorThatWasWon) {
    // The floor fought last was lost, so nFloor - 1 is the last one won, written in blocks of
    // five: 7 gives 6, hence 2-1, and 11 gives 10, hence 2-5. With 5 to beat, the new record
    // starts at nFloor 7.
    Stage::m_nRecordToBeat = 5;
    for (auto [nFloor, strRecord] :
         {std::pair(1, "1-0"), {2, "1-1"}, {6, "1-5"}, {7, "2-1"}, {11, "2-5"}, {12, "3-1"}}) {
        Show(EndlessLose, eStageType::EndlessDungeon, nFloor);
        EXPECT_EQ(Window().m_goEndlessLose_Root->m_ulEndlessRecordFloor->Text(), strRecord);
        EXPECT_EQ(Sees(Window().m_goEndlessLose_Root->m_usNewRecord), nFloor > 6) << nFloor;
    }
}

TEST_F(CpUI_RewardTest, RankOfTheArenaRunsUp) {
    User::BattleArenaData.nOldRanking = 120;
    User::BattleArenaData.nRanking = 80;
    Show(BattleArena_Win, eStageType::BattleArena);
    const CpUI_MatchVictory& window = *Window().m_ArenaWin_Root;
    AdvanceFor(2.2f);
    EXPECT_FALSE(Sees(window.m_goArenaRank));
    EXPECT_EQ(window.m_ulNewRank->Text(), "120");
    // The text is looked at once a frame and kept when it has changed. 120 down to 82 are 39
    // numbers and 80 makes 40, so 81 is passed over.
    List<std::string> ranks{"120"};
    for (int i = 0; i < 150; ++i, Advance())
        if (window.m_ulNewRank->Text() != ranks.back()) ranks.push_back(window.m_ulNewRank->Text());
    EXPECT_EQ(ranks.size(), 40u);
    EXPECT_EQ(ranks.end()[-2], "82");
    EXPECT_EQ(ranks.back(), "80");
    AdvanceFor(0.4f);
    EXPECT_TRUE(Sees(window.m_ulCompare));

    // The rank has dropped from 70 to 80. It stands there at once, and arrow and difference are
    // empty, or the joined text would be longer than the number.
    User::BattleArenaData.nOldRanking = 70;
    RewardSys::Begin(BattleArena_Win);
    EXPECT_EQ(window.m_ulNewRank->Text() + window.m_ulArrow_New->Text() + window.m_ulCompare->Text(), "80");
}

TEST_F(CpUI_RewardTest, TutorialTakesThePlaceOfSomeDefeats) {
    // The flag keeps the result window away until the lesson has been shown and closed; the next
    // defeat is an ordinary one.
    Tutorial::m_bLoseTutorial = true;
    Show(Lose);
    EXPECT_FALSE(CpUI_Reward::IsPlay());
    CpUI_Tutorial_Lose::Show(true);
    CpUI_Tutorial_Lose::Show(false);
    Show(Lose);
    EXPECT_TRUE(CpUI_Reward::IsPlay());
}

TEST_F(CpUI_RewardTest, VictoryHasItsButtonsAtOnceAndATouchAnywhereLater) {
    Playing::Tap(Vec2(1)); // the last one of the fight
    Tapping::End();
    for (bool bLobbyEvent : {false, true}) {
        RewardSys::m_bLobbyEvent = bLobbyEvent;
        Show(RewardSys::eType::Win);
        EXPECT_EQ(static_cast<bool>(Windows::Find(eCmd::SC_ButtonCombine, 2)), !bLobbyEvent);
    }
    AdvanceFor(2.4f);
    EXPECT_FALSE(Windows::Find(eCmd::SC_ButtonCombine, 2));
    AdvanceFor(0.2f);
    EXPECT_TRUE(Windows::Find(eCmd::SC_ButtonCombine, 2));
}

TEST_F(CpUI_RewardTest, WhoeverStillTapsAsInTheFightChoosesNothing) {
    constexpr float AllIsThere = 3.6f, Pause = 1.5f;
    struct {
        RewardSys::eType result;
        eStageType type;
        eCmd button;
        int nValue;
        bool bLobbyEvent = false;
    } cases[] = {{BattleArena_Lose, eStageType::BattleArena, eCmd::ST_OpenStatistics, 0},
                 {Lose, eStageType::Normal, eCmd::SC_ButtonCombine, 2},
                 {RewardSys::eType::Win, eStageType::Normal, eCmd::SC_ButtonCombine, 2},
                 {RewardSys::eType::Win, eStageType::Normal, eCmd::SC_ButtonCombine, 2, true}};
    // A button that leads on ends the result and leaves CNT in m_eType; the one for the statistics
    // is known by the window it opens.
    auto isChosen = [] { return RewardSys::m_eType == RewardSys::eType::CNT || Statistics::IsShow(); };
    for (auto [result, type, button, nValue, bLobbyEvent] : cases) {
        RewardSys::m_bLobbyEvent = bLobbyEvent;
        Show(result, type);
        AdvanceFor(AllIsThere);
        Vec2 place = PlaceOf(&Windows::Find(button, nValue)->Owner());
        // These gaps are shorter than Pause, so tapping at such a pace keeps the buttons shut even
        // after everything is there. The 1.5 seconds without a touch further down open them.
        for (float fBetween : {0.3f, 0.7f, 1.1f}) {
            Playing::Tap(Vec2(1)); // the last one of the fight
            Tapping::End();
            RewardSys::Begin(result);
            for (float fTime = 0; fTime < AllIsThere + 1; fTime += fBetween) {
                AdvanceFor(fBetween);
                Playing::Tap(place);
                EXPECT_FALSE(isChosen()) << NameOf(result) << " " << fBetween;
            }
        }
        AdvanceFor(Pause);
        Playing::Tap(place);
        EXPECT_TRUE(isChosen()) << NameOf(result);
        // Statistics left open would make isChosen true in the next case before any tap.
        Statistics::Show(false, 0);
    }
}
