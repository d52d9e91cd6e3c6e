/*
 * Checks the final message of the game, which has to stay readable and pressable until its button
 * ends the program. It is shown in a MsgBox, so the tests look at that box after other windows
 * have come and gone.
 */
#include "ui/LastWord.h"

#include "core/Game.h"
#include "platform/app/App.h"
#include "platform/ui/Touch.h"
#include "quests/CpUI_QuestMent.h"
#include "support/WindowTest.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

class LastWordTest : public WindowTest {
protected:
    static std::string Shown() { return MsgBox::m_This ? MsgBox::m_This->m_Msg->Text() : ""; }
    // Gives nothing when something else lies over the middle of the button, since the touch is
    // resolved as for a real finger.
    Ref<Object> ButtonInReach() {
        Ref<Object> button = MsgBox::Getbutton(MsgBox::eButton::Middle);
        return Touch::At(PlaceOf(button)) == button ? button : nullptr;
    }
};

}

TEST_F(LastWordTest, IsReadAndPressedWhateverElseIsGoingOn) {
    Game::m_bGameOut = true;
    // An ordinary question is open already; the last word has to take its place.
    MsgBox::Ask("Buy it?", eCmd::CloseMsgBox);
    LastWord::Tell("The end", eCmd::Destroy);
    const std::function<void()> others[] = {
        [] { CpUI_QuestMent::Show(true); }, // somebody talks
        [] { MsgBox::Notice("Something else"); },
        [] { MsgBox::Close(true); },
        [] { UIMgr::Show(eUI::Lobby); },
        [] { UIMgr::DestroyAllUIImmediately(); }, // on the way into a battle
    };
    // The events add up, because nothing is cleared between them. The number logged with a failure
    // tells which one it was.
    for (const auto& happen : others) {
        happen();
        AdvanceFor(0.5f);
        EXPECT_EQ(Shown(), "The end") << &happen - others;
        EXPECT_TRUE(ButtonInReach()) << &happen - others;
    }
    EXPECT_FALSE(App::HasQuit());
    Tap(ButtonInReach());
    EXPECT_TRUE(App::HasQuit());
    EXPECT_FALSE(LastWord::IsTold());
}

TEST_F(LastWordTest, BackKeyPressesItsButton) {
    Game::m_bGameOut = true;
    LastWord::Tell("The end", eCmd::Destroy);
    Cmd_Return();
    EXPECT_TRUE(App::HasQuit());
}
