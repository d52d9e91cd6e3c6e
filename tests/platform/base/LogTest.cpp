/*
 * Checks what the two logs keep and what reaches the terminal. Log and DeveloperLog keep separate
 * lists, and both can be written from several threads at once.
 */
#include "support/GameTest.h"

using LogTest = GameTest;

TEST_F(LogTest, LinesAreReadBackInOrder) {
    ExpectError("lost");
    // The text is no format, so braces and percent signs stay as they are.
    Log::Write("{} %s {0}");
    Log::Warn("late\nand slow");
    Log::Error("lost");
    List<LogLine> lines = Log::Kept();
    ASSERT_EQ(lines.size(), 3u);
    EXPECT_EQ(lines[0].text, "{} %s {0}");
    EXPECT_EQ(lines[1].text, "late\nand slow");
    EXPECT_EQ(lines[1].level, LogLevel::Warning);
    EXPECT_EQ(lines[2].level, LogLevel::Error);
}

TEST_F(LogTest, DeveloperLogIsSilentInOtherBuilds) {
    DeveloperLog::SetEnabled(false);
    DeveloperLog::Write("secret");
    DeveloperLog::SetEnabled(true);
    DeveloperLog::Write("seen");
    EXPECT_EQ(DeveloperLog::Kept(), (List<std::string>{"seen"}));
    EXPECT_TRUE(Log::Kept().empty());
}

TEST_F(LogTest, ThreadsWriteAtTheSameTime) {
    std::vector<std::jthread> threads;
    for (int i = 0; i < 4; ++i)
        threads.emplace_back([] {
            for (int line = 0; line < 50; ++line) {
                Log::Write("working");
                DeveloperLog::Write("working");
            }
        });
    // Destroying a jthread joins it, so all 4 times 50 lines are written before they are counted.
    threads.clear();
    EXPECT_EQ(Log::Kept().size(), 200u);
    EXPECT_EQ(DeveloperLog::Kept().size(), 200u);
}

TEST_F(LogTest, NoTextReachesTheTerminalAsAControlCode) {
    testing::internal::CaptureStdout();
    // The literal is split because a hex escape would take the digit 2 as its own. U+009B begins a
    // terminal command just as escape and bracket do, and it comes here both as two bytes of UTF-8
    // and as a bare byte; either becomes one space.
    Log::Write("\x1B]0;mine\x07 \xC2\x9B"
               "2J \x9B"
               "2J 오류");
    std::string written = testing::internal::GetCapturedStdout();
    EXPECT_TRUE(written.ends_with(" ]0;mine   2J  2J 오류\n")) << written;
}
