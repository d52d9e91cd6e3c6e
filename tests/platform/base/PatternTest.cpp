/*
 * Checks searching and replacing with regular expressions that ignore case, also beyond ASCII.
 * Faulty patterns and hostile texts must neither raise nor take long.
 */
#include "platform/base/Pattern.h"
#include "platform/base/Text.h"
#include "support/GameTest.h"

using PatternTest = GameTest;

TEST_F(PatternTest, BannedWordsAreFoundAnywhereInAnyCase) {
    EXPECT_TRUE(Pattern("troll").IsIn("xXTrOlLXx"));
    EXPECT_TRUE(Pattern("дурак|ΣΟΦ").IsIn("ДУРАК"));
    EXPECT_TRUE(Pattern("ΣΟΦ").IsIn("σοφός"));
    EXPECT_TRUE(Pattern("바.").IsIn("이 바보야"));
    EXPECT_FALSE(Pattern("^troll$").IsIn("a troll"));
    EXPECT_TRUE(Pattern("troll").IsIn("\xED\xA0\xBDtroll\xFF"));
}

TEST_F(PatternTest, EveryPlaceIsReplacedByTheTextAsItIs) {
    EXPECT_EQ(Pattern("troll").Replace("Troll, TROLL!", "*****"), "*****, *****!");
    // Backslashes and "$1" in the new text do not refer to groups.
    EXPECT_EQ(Pattern("(a)").Replace("bab", "\\1$1\\"), "b\\1$1\\b");
}

TEST_F(PatternTest, FaultyPatternsAreLoggedOnceAndMatchNothing) {
    // The searched text contains some of these patterns literally, so falling back to a plain
    // search would show. The nested counts ask for a million million copies.
    for (std::string_view faulty : {"", "(", "a**", "((((a{1000}){1000}){1000}){1000})", "\xFF"}) {
        EXPECT_FALSE(Pattern(faulty).IsIn("(a**")) << faulty;
        EXPECT_EQ(Pattern(faulty).Replace("(a**", "-"), "(a**");
    }
    // Each pattern was built twice, so the log must remember across objects which ones it has
    // reported.
    EXPECT_EQ(Log::Kept().size(), 5u);
}

TEST_F(PatternTest, NoPatternTakesLong) {
    std::string text(100'000, 'a');
    // An engine that backtracks would try a number of ways that grows exponentially with the text.
    EXPECT_FALSE(Pattern("(a*)*b").IsIn(text));
    EXPECT_FALSE(Pattern("(a|a)*c$").IsIn(text));
}
