/*
 * Checks the parser for tab-separated lines and the control table that is filled from such a file.
 * SetTableFile supplies the text, Load reads it into static values, and the tests then look at
 * those.
 */
#include "data/ControlTbl.h"
#include "support/GameTest.h"
#include "support/Tables.h"

using ControlTblTest = GameTest;

// A tab at the end adds no field, while two in a row enclose an empty one. Quotes around a field
// protect its tabs, and doubled quotes become one, even in a field that isn't quoted.
TEST(CSVParser, FieldsAreReadAsSpreadsheetsWriteThem) {
    const std::pair<std::string, List<std::string>> lines[] = {
        {"a\tb\t", {"a", "b"}},
        {"a\t\tb", {"a", "", "b"}},
        {"\"a\tb\"\t\"\"\tc", {"a\tb", "", "c"}},
        {"\"\"\"Halt!\"\" he cried\"\tsay \"\"hi\"\"", {"\"Halt!\" he cried", "say \"hi\""}},
        {"", {}},
    };
    for (auto& [line, fields] : lines) {
        // Shows that \r\n stays out of the last field, and that a last line without a line end
        // still counts.
        CSVParser parser(line + "\r\nnext");
        ASSERT_TRUE(parser.ReadLine());
        EXPECT_EQ(parser.Fields(), fields) << line;
        EXPECT_TRUE(parser.ReadLine());
        EXPECT_FALSE(parser.ReadLine());
    }
}

TEST_F(ControlTblTest, KnowsTheLoginServerOfTheBuild) {
    SetTableFile("ControlData.txt", "titles\ntest\t1\tkorea\t2222\t\t\t\t\t\t\t\t\t\t\ttrue\tTrue\t3\t\n");
    ControlTbl::Load("ControlData");
    EXPECT_TRUE(ControlTbl::IsLoaded());
    EXPECT_EQ(ControlTbl::LogInIP(), "korea");
    EXPECT_EQ(ControlTbl::LogInPort(), 2222);
    EXPECT_EQ(ControlTbl::strWebview, "true");
    EXPECT_EQ(ControlTbl::nChannelCnt, 3);
    // The row has nothing after the 3, and a missing number reads as -1.
    EXPECT_EQ(ControlTbl::nBannerCnt, -1);
}

TEST_F(ControlTblTest, HalfATableIsNone) {
    ExpectError("\"port\" is no number");
    SetTableFile("ControlData.txt", "titles\ntest\t1\tkorea\tport\n");
    ControlTbl::Load("ControlData");
    EXPECT_FALSE(ControlTbl::IsLoaded());
    // "korea" was read before the faulty port, yet nothing of the row is kept.
    EXPECT_EQ(ControlTbl::strIP_TestServer, "");
    EXPECT_EQ(ControlTbl::nPort_TestServer, 0);

    ControlTbl::Load("Missing");
    EXPECT_TRUE(Logged("Loading FailMissing") && Logged("파일 읽기 실패임Missing"));
}
