/*
 * The tower and the defence are played from the lobby into their battles and back. GoToParty opens
 * the party window in the state that belongs to the mode, Fight enters and ends the battle, and
 * GoesHomeTo waits for the mode's own screen. Between these steps the tests check messages,
 * entries and the record: a defeat or an early way out must leave it as it was, a victory must
 * raise it.
 */
#include "data/KW.h"
#include "modes/DefenseDungeon.h"
#include "modes/TrialTower.h"
#include "net/protocol/Friend.h"
#include "party/CpUI_Party.h"
#include "practice/StageTrip.h"
#include "practice/answers/TrialTower.h"
#include "support/WindowTest.h"
#include "ui/MsgBox.h"

namespace {

// Game modes from the lobby into their battles and back, by touch alone.
class ModesTripTest : public StageTripTest {
protected:
    static void ServeTwoEntries() {
        // Caps the entries at two and leaves a smaller number alone. The defeat and the victory
        // use them up, so the third attempt is refused. The object has to live as long as Serve
        // runs.
        Answers few{[](const EXPLORER_INFO_REQ_C_TO_S&) {
            tower->data.byTrialtower_HCnt = std::min<int>(tower->data.byTrialtower_HCnt, 2);
        }};
        Serve();
    }
    static std::string_view Told() {
        // Without a box the text is empty, so an old message can't pass for a new one.
        return MsgBox::bShow() ? MsgBox::m_This->m_Msg->Text() : std::string_view();
    }
    void GoToParty(eCmd enter, CpUI_Party::eState state) {
        Press(enter);
        ASSERT_TRUE(AdvanceUntil([&] { return CpUI_Party::IsShow() && CpUI_Party::UIState == state; }));
    }
    // The battlefield is still there behind it.
    bool GoesHomeTo(eUI screen) {
        return PlayUntil([&] { return UIMgr::CurUIState() == screen; });
    }
    void Fight(eUnitType loser, RewardSys::eType result) {
        Press(eCmd::PT_EnterBattle);
        // The battle may run before any enemy has appeared, and Finish needs somebody to fell.
        ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle && UnitMgr::GetEnemyCnt() > 0; }));
        EXPECT_EQ(Finish(loser), result);
    }
};

}

TEST_F(ModesTripTest, TowerIsClimbedFloorByFloor) {
    using enum CpUI_Party::eState;
    Program server(ServeTwoEntries);
    Start(Way::NewPlayer);
    Press(eCmd::ToTrialTower);
    GoToParty(eCmd::PT_OpenTrialTower, EnterTrialTower);
    Press(eCmd::PT_EnterBattle);
    ASSERT_EQ(Told(), KW::Get("STR_MSG_TRIALTOWER02")); // floor 14 admits no close fighters
    Press(eCmd::CloseMsgBox);
    Press(eCmd::Return);

    Press(eCmd::TrialModeSelect, 0);
    Press(eCmd::TrialModeSelect, 2);
    for (auto [loser, result] :
         {std::pair(eUnitType::Ally, RewardSys::eType::Lose), {eUnitType::Enemy, RewardSys::eType::Win}}) {
        // Checked before each fight: in the second pass it shows that the defeat was not recorded.
        EXPECT_EQ(TrialTower::Record(), 0);
        GoToParty(eCmd::PT_OpenTrialTower, EnterTrialTower);
        Fight(loser, result);
        Press(eCmd::ToTrialTower);
        ASSERT_TRUE(GoesHomeTo(eUI::TrialTower));
    }
    EXPECT_EQ(TrialTower::Record(), 1);
    Press(eCmd::PT_OpenTrialTower);
    EXPECT_EQ(Told(), KW::Get("STR_MSG_WANTED01"));
}

TEST_F(ModesTripTest, DefenceIsHeldAndLeft) {
    // Longer frames mean fewer of them: a minute of play takes 480.
    m_fFrame = 1.0f / 8; // the last monsters come late
    Program server(Serve);
    Start(Way::NewPlayer);
    Press(eCmd::DD_Open);
    GoToParty(eCmd::DD_Enter, CpUI_Party::eState::EnterDefenseDungeon);
    Press(eCmd::PT_EnterBattle);
    ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle && UnitMgr::GetEnemyCnt() > 0; }));

    // Onto a place of the battlefield
    SKILL& arrows = DefenseDungeon::m_aDefenseSkill[0];
    for (int i = 0; i < 2; ++i) {
        Drag(&Windows::Find(eCmd::UseDefenseSkill, 0)->Owner(), {300, 300});
        // The cooldown runs down from its total. With a total of 30 it must still be above 28
        // after each drag, so both fall into the same first seconds.
        EXPECT_GT(arrows.fCooltime, arrows.fTotalCooltime - 2) << i; // the second time nothing happens
    }
    EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::Win);
    Press(eCmd::SC_ButtonCombine, 8);
    ASSERT_TRUE(GoesHomeTo(eUI::DefenseDungeon));
    EXPECT_EQ(User::data.nDefenseClear, 1001);

    Press(eCmd::DD_Select, 3);
    GoToParty(eCmd::DD_Enter, CpUI_Party::eState::EnterDefenseDungeon);
    Press(eCmd::PT_EnterBattle);
    ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle; }));
    // This battle is left through the options without a result, so nDefenseClear has to stay at
    // the 1001 of the victory before.
    Press(eCmd::Opt_ShowBattle, 1);
    Press(eCmd::Opt_ToArea);
    ASSERT_TRUE(GoesHomeTo(eUI::DefenseDungeon));
    EXPECT_EQ(User::data.nDefenseClear, 1001);
}
