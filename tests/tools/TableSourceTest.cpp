/*
 * Feeds tab-separated text to ReadSource for the StageData table and checks its two results, the
 * rows and the list of mistakes that the caller hands in. The first test takes good text all the
 * way round: the rows are written out as bytes and read back into a CStageData. The other two look
 * at the mistakes alone, so their wording, place and order are fixed here.
 */
#include "content/TableSource.h"
#include "data/tables/StageTbl.h"

namespace {

const TableInfo& Stages() {
    auto tables = DataTblMgr::EarlyTables();
    return *std::ranges::find(tables, "StageData", &TableInfo::name);
}

}

TEST(TableSource, CellsBecomeRows) {
    List<std::string> mistakes;
    // The gap in "Mob000001,,Mob000002" keeps its place, so the second code lands in entry 2. "A,
    // 3; B" makes two rewards, the first with a rate of 3. The line of bare tabs makes no row and
    // the last line may stop early, hence two rows from three lines.
    TableSource source =
        ReadSource(Stages(),
                   {{"StageData.tsv",
                     "wIdx\tCode\tName[EN]\tName[KR]\tStageType\taMobInfo[1].aMobCode\taReward\taItemIcon\n"
                     "7\tStage1000\tOld\\nMill\t방앗간\tRaid\tMob000001,,Mob000002\tA, 3; B\t\n"
                     "\t\t\n"
                     "8\tStage1001\n"}},
                   mistakes);
    EXPECT_EQ(mistakes, List<std::string>());
    ASSERT_EQ(source.rows.size(), 2u);

    std::string bytes = source.Bytes();
    TableReader reader(bytes);
    CStageData stage;
    source.layout.Read(reader, &stage);
    EXPECT_EQ(stage.wIdx, 7);
    EXPECT_EQ(stage.StageType, eStageType::Raid);
    EXPECT_EQ(stage.Name[eLanguage::KR], "방앗간");
    // No column gives VI, so it gets the English text, where the typed backslash and n have become
    // a line break.
    EXPECT_EQ(stage.Name[eLanguage::VI], "Old\nMill");
    EXPECT_EQ(stage.aMobInfo[1].aMobCode[2], "Mob000002");
    EXPECT_EQ(stage.aReward[0].nRate, 3);
    EXPECT_EQ(stage.aReward[1].strReward, "B");
    EXPECT_EQ(stage.nLabyrinthFloor, -1);
    // This goes on where the first Read stopped; the end must follow at once, so the bytes hold
    // two rows and no more.
    source.layout.Read(reader, &stage);
    EXPECT_EQ(stage.Code, "Stage1001");
    EXPECT_TRUE(reader.AtEnd());
}

TEST(TableSource, MistakesHaveAPlace) {
    List<std::string> mistakes;
    ReadSource(Stages(),
               {{"StageData.tsv", "wIdx\tName\tStageTyp\tStageType\taMobIcon\n"
                                  "70000\tx\ty\tRiad\t1,2,3,4,5,6\tmore\n"
                                  "\"1\t2\n"}},
               mistakes);
    EXPECT_EQ(mistakes, (List<std::string>{
                            "StageData.tsv:1: Name: needs a language, Name[EN]",
                            "StageData.tsv:1: StageTyp: the table has no such column",
                            "StageData.tsv:2: wIdx: \"70000\" is no short unsigned int",
                            "StageData.tsv:2: StageType: \"Riad\" is no eStageType",
                            "StageData.tsv:2: aMobIcon: has more than 5 entries",
                            "StageData.tsv:2: more: has no column",
                            "StageData.tsv:3: Invalid CSV format: \"1\t2",
                        }));
}

TEST(TableSource, LanguagesHaveTheSamePlaceholders) {
    List<std::string> mistakes;
    ReadSource(Stages(),
               {{"StageData.tsv", "wIdx\tName[EN]\tName[KR]\tName[DE]\n"
                                  "1\t{0} of {1}\t{1}회 중 {0}회\t\n"
                                  "2\t<aa0> damage to {0}\t{0}에게 <ca0>의 피해\t<aa0> Schaden\n"}},
               mistakes);
    EXPECT_EQ(mistakes, (List<std::string>{
                            "StageData.tsv:3: Name[KR]: has other placeholders than the English text",
                            "StageData.tsv:3: Name[DE]: has other placeholders than the English text",
                        }));
}
