/*
 * Runs cheats through the open console: the text goes into its input field first, because
 * ProcCheat gets only the cheat's number. What a cheat did is read from global state, which later
 * runs in the same test build on.
 */
#include "game/Cheat.h"

#include "platform/tasks/Clock.h"
#include "platform/ui/InputField.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "support/WindowTest.h"

namespace {

class CheatTest : public WindowTest {
protected:
    static void Run(Cheat::eCheat cheat, std::string_view strText = "") {
        Cheat::Show(true);
        Cheat::m_This->Find("Input")->Get<InputField>()->SetText(strText);
        Cheat::ProcCheat(static_cast<int>(cheat));
    }
};

}

TEST_F(CheatTest, GameSpeedIsANumberOrTheOtherOfTwo) {
    // The first two runs pass the same text, yet expect 5 and then 1, so their order matters; -3
    // ends at 1.
    for (auto [text, speed] : {std::pair("", 5), std::pair("", 1), std::pair("2", 2), std::pair("-3", 1)}) {
        Run(Cheat::eCheat::GameSpeed, text);
        Advance();
        EXPECT_FLOAT_EQ(Clock::Scale(), static_cast<float>(speed)) << text;
    }
}

TEST_F(CheatTest, TutorialStepsCountFromOne) {
    Tutorial::m_bLockInput = true;
    Run(Cheat::eCheat::Tutorial, "0  13");
    // Step n sets the n lowest bits: 13 gives 0x1FFF, and 64 fills the whole number, which reads
    // as -1.
    EXPECT_EQ(User::data.nTutorialInfo, 0x1FFF);
    EXPECT_FALSE(Tutorial::m_bLockInput);
    Run(Cheat::eCheat::Tutorial, "0 64");
    EXPECT_EQ(User::data.nTutorialInfo, -1);
    for (const char* wrong : {"13", "0 65", "0 0", "x 3"}) Run(Cheat::eCheat::Tutorial, wrong);
    EXPECT_EQ(User::data.nTutorialInfo, -1);
    Run(Cheat::eCheat::Tutorial);
    EXPECT_TRUE(Cheat::m_bTutorialSkip);
}
