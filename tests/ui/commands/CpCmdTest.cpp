/*
 * Checks the way from a button to its command: the name in the template becomes an eCmd, a tap
 * runs it, and the effect shows in UIMgr's state or in the log. The fixture starts an idle game in
 * the Lobby with a camera. Presses are counted by the log lines of their sound, which tells a
 * press that was heard from one that did something.
 */
#include "ui/commands/CpCmd.h"

#include "game/Main.h"
#include "platform/render/Camera.h"
#include "scenes/SceneMgr.h"
#include "support/GameTest.h"
#include "ui/UIMgr.h"

namespace {

class CpCmdTest : public GameTest {
protected:
    CpCmdTest() {
        MakeBuild(DeveloperBuild);
        // The level has to be there before ChangeScene asks for the Lobby. The camera is made
        // last, after the change has had a second to finish.
        WriteFile("content/Levels/Lobby.xml", "<Object/>");
        Main::MakeIdle();
        SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, true, 0);
        AdvanceFor(1);
        Object::Make("camera")->Add<Camera>()->SetFlatHeight(720);
    }

    Ref<CpCmd> MakeButton(std::string_view strCmd) {
        Ref<Object> button = Make(fmt::format(R"(<CpCmd UICmd="{}" Collider.size="50 50"/>)", strCmd));
        // Buttons are 50 wide and stand 100 apart, so a tap on one can't hit its neighbour.
        button->SetX(static_cast<float>(m_made++) * 100);
        return button->Get<CpCmd>();
    }
    void Click(const Ref<CpCmd>& button) { Tap(&button->Owner()); }

    // The sound of a press since it was last asked; its bundle isn't there.
    int Clicks() {
        int heard = 0;
        for (const std::string& line : DeveloperLog::Kept()) heard += line.ends_with(" - asnd_ObjectSelect");
        // The log keeps older lines, so the new total is compared with the last one: totals of 1,
        // 1 and 2 give 1, 0 and 1.
        return heard - std::exchange(m_heard, heard);
    }

private:
    int m_heard = 0;
    int m_made = 0;
};

}

TEST_F(CpCmdTest, CommandsAreKnownByTheNamesThatTemplatesUse) {
    // Names must match exactly, with case and the odd spellings that templates use:
    // BA_Init_Cooltime is known, but the enum's own BA_Init_CoolTime is not. CNT stands for no
    // command.
    const std::pair<std::string_view, eCmd> cases[] = {
        {"GoogleAuthFailed", eCmd::GoogleAuthFailed},
        {"Destroy", eCmd::Destroy},
        {"BA_Init_Cooltime", eCmd::BA_Init_CoolTime},
        {"Vertiacl_Option_Send", eCmd::Vertical_Option_Send},
        {"BA_Init_CoolTime", eCmd::CNT},
        {"ProcSendItemMake", eCmd::CNT},
        {"Default", eCmd::CNT},
        {"destroy", eCmd::CNT},
        {"", eCmd::CNT},
    };
    for (auto [name, command] : cases) EXPECT_EQ(CpCmd::GetCmdFromString(name), command) << name;
    EXPECT_EQ(static_cast<int>(eCmd::Vertical_Option_Send), 615);
}

TEST_F(CpCmdTest, PressInQuickSuccessionCountsOnce) {
    Ref<CpCmd> toBattle = MakeButton("ToBattle"), toLobby = MakeButton("ToLobby");
    Click(toBattle);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Battle);
    EXPECT_EQ(Clicks(), 1);

    AdvanceFor(0.1f);
    Click(toBattle);
    // The same button pressed again after 0.1 seconds isn't even heard, unlike the other button
    // below.
    EXPECT_EQ(Clicks(), 0);
    Click(toLobby); // is heard, but does nothing
    EXPECT_EQ(Clicks(), 1);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Battle);

    AdvanceFor(0.25f); // the refused press doesn't make the others wait
    // By now 0.35 seconds have passed since the press that counted, but 0.25 since the refused
    // ones.
    Click(toBattle);
    EXPECT_EQ(Clicks(), 1);
    // A command run directly isn't held back by the press just before it; the wait applies to
    // taps.
    CpCmd::ProcessCmd(eCmd::ToLobby);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Lobby);
}

TEST_F(CpCmdTest, OnlyAnEnabledButtonForClicksActs) {
    Ref<CpCmd> disabled = MakeButton("ToBattle"), other = MakeButton("ToBattle");
    disabled->SetEnabled(false);
    // This button is enabled, but its trigger is not the click, so a tap must leave it silent too.
    other->m_Trigger = CpCmd::Trigger::OnPress;
    Click(disabled);
    Click(other);
    EXPECT_EQ(Clicks(), 0);
    EXPECT_EQ(UIMgr::CurUIState(), eUI::Lobby);
}

TEST_F(CpCmdTest, ButtonHasFiveIntegersHoweverManyItsTemplateNames) {
    Ref<CpCmd> button = Make(R"(<CpCmd UICmd="ToBattle" Value="7, 8"/>)")->Get<CpCmd>();
    // Places that the template doesn't name are filled with 0.
    EXPECT_EQ(button->Value, (Array<int, 5>{7, 8, 0, 0, 0}));
}

TEST_F(CpCmdTest, ButtonWithoutCommandSaysWhereItIs) {
    Make(R"(<Object name="pf_Store"><CpCmd name="buy" UICmd="Buy"/></Object>)");
    // The message comes when the button is made, before any tap, and gives the path from the root.
    EXPECT_TRUE(Logged("Wrong CmdBuy: pf_Store(Clone) / buy"));
    Click(MakeButton("Default"));
    EXPECT_EQ(Clicks(), 1);
}

// There is nothing to compare: the test passes if the calls return, with too few integers, with
// CNT and with bare numbers cast to eCmd.
TEST_F(CpCmdTest, WhatIsMissingIsNoFault) {
    CpCmd::ProcessCmd(eCmd::HelpOpen); // an effect without integers
    CpCmd::ProcessCmd(eCmd::ClickMsgBox, Array<int, 1>{2});
    CpCmd::ProcessCmd(eCmd::CNT);
    CpCmd::ProcessCmd(static_cast<eCmd>(616));
    CpCmd::ProcessCmd(static_cast<eCmd>(-1));
}

TEST_F(CpCmdTest, StepClockBeginsWithEachCommand) {
    CpCmd::ProcessCmd(eCmd::ShowExpended);
    // The first call after a command gives 0 and later ones the time since the call before, up to
    // a limit: 2.5 seconds count as 1.
    EXPECT_EQ(CpCmd::UpdateRealTimeDelta(), 0);
    Advance(0.25f);
    EXPECT_EQ(CpCmd::UpdateRealTimeDelta(), 0.25f);
    Advance(2.5f);
    EXPECT_EQ(CpCmd::UpdateRealTimeDelta(), 1);
}
