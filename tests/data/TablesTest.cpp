/*
 * Loads small tables written as text and checks how their rows are found, filed into books and
 * lists, and reported when missing. LoadTable fills the static tables and their lists, after which
 * the look-ups can run; what builds on tables, such as Labyrinth::Init, has to come after the
 * loading. Cells that a row leaves out get default values, which keeps the samples short. Several
 * tests also compare the log, whose texts are part of what is expected.
 */
#include "support/Tables.h"
#include "data/KW.h"
#include "data/tables/AreaTbl.h"
#include "data/tables/BArenaTbl.h"
#include "data/tables/ChainTbl.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "data/tables/EvolutionDataTbl.h"
#include "data/tables/ExpTbl.h"
#include "data/tables/ItemMakeDataTbl.h"
#include "data/tables/ItemTbl.h"
#include "data/tables/QuestTbl.h"
#include "data/tables/RewTbl.h"
#include "data/tables/SkillTbl.h"
#include "data/tables/SlangTbl.h"
#include "data/tables/StoreTbl.h"
#include "data/tables/TutorialTbl.h"
#include "data/tables/WantedTbl.h"
#include "guild/Guild.h"
#include "modes/Labyrinth.h"
#include "net/Net.h"
#include "support/GameTest.h"

#include "core/Language.h"

namespace {

class TablesTest : public GameTest {
protected:
    TablesTest() { MakeBuild(DeveloperBuild); }

    // The lines that a look-up wrote to the engine's log.
    template <class Call> List<std::string> LinesOf(const Call& call) {
        // The number of lines known before the call is cut off the front afterwards, so messages
        // from loading the tables don't count. This relies on the log only growing during the
        // call.
        std::size_t known = Log::Kept().size();
        call();
        List<std::string> lines;
        for (const LogLine& line : Log::Kept()) lines.push_back(line.text);
        lines.erase(lines.begin(), lines.begin() + known);
        return lines;
    }
    // Gives the last line of the developer's log, or an empty text if there is none. Older lines
    // aren't cut off as in LinesOf, so the call has to write a line itself.
    template <class Call> std::string DebugLineOf(const Call& call) {
        call();
        return DeveloperLog::Kept().empty() ? "" : DeveloperLog::Kept().back();
    }
};

// Row types name their key either Code or code. The choice is made at compile time, and the branch
// that doesn't fit the type is never compiled for it.
template <class T> List<std::string> CodesOf(const List<Row<T>>& rows) {
    List<std::string> codes;
    for (Row<T> row : rows) {
        if constexpr (requires { row->Code; })
            codes.emplace_back(row->Code);
        else
            codes.emplace_back(row->code);
    }
    return codes;
}
using Codes = List<std::string>;

}

TEST_F(TablesTest, TextsComeInTheChosenLanguage) {
    LoadTable("StringData", "code\taText[EN]\taText[KR]\nSTR_OK\tOK\\nthen\t확인\n");
    LoadTable("StoryStrData", "code\taText[EN]\nline\tone\\ntwo\n");
    LoadTable("TutorialStrData", "code\tnType\tstrText[EN]\nhello\t1\tHello {0}!\n");
    EXPECT_EQ(KW::Get("STR_OK"), "확인");
    CurLanguage = eLanguage::FR;
    // The table has no French column, so the English text stands in. Its written \n is now a line
    // break, whereas S_KW below leaves it as it is.
    EXPECT_EQ(KW::Get("STR_OK"), "OK\nthen");
    EXPECT_EQ(KW::Get(eLanguage::KR, "STR_OK"), "확인");
    EXPECT_EQ(S_KW::Get("line"), "one\\ntwo");
    EXPECT_EQ(T_KW::GetStrType("hello"), 1);

    // The second failed look-up must not overwrite the text that the first returned, since the
    // caller still holds a view of it.
    std::string_view unknown = KW::Get("STR_X");
    KW::Get("STR_Y");
    EXPECT_EQ(unknown, "Error : string Null (STR_X)");
    // Numbers outside the languages, on either side, must not be used as an index; they give
    // "NONE".
    EXPECT_EQ(KW::Get(eLanguage(13), "STR_OK"), "NONE");
    EXPECT_EQ(KW::Get(eLanguage(-1), "STR_OK"), "NONE");
    EXPECT_EQ(Q_KW::Get("STR_OK"), "NONE");
    EXPECT_EQ(T_KW::Get(""), "NONE");
    EXPECT_EQ(T_KW::GetStrType("line"), -1);
}

// The rows show what decides a unit's book. HeroRare shares nBook 3 with Hero but is left out for
// its grade, and Secret for its -1. The group goes before the type: Santa is a Gorzan in the Event
// book, and Demon a Pet in the one for EvilRegion.
TEST_F(TablesTest, UnitsAreFoundAndFiledInTheBook) {
    LoadTable(
        "CharData",
        "wIdx\tCode\tnBook\tgrade\tunitGroup\tunitDataType\taSkill\taCoolTime\taName[EN]\taDescription[EN]\n"
        "1\tHero\t3\tNormal\tNormal\tHuman\tA,,C\t1,2,3\ta\\nb\ta\\nb\n"
        "2\tHeroRare\t3\tRare\tNormal\tHuman\n"
        "3\tSecret\t-1\tNormal\tNormal\tHuman\n"
        "4\tWolf\t1\tNormal\tNormal\tMonster\n"
        "5\tCat\t1\tNormal\tNormal\tPet\n"
        "6\tBoss\t1\tNormal\tNormal\tGorzan\n"
        "7\tSanta\t1\tNormal\tEvent\tGorzan\n"
        "65535\tDemon\t1\tNormal\tEvilRegion\tPet\n");
    EXPECT_EQ(CodesOf(UnitTbl::m_aBook_Hero), Codes{"Hero"});
    EXPECT_EQ(CodesOf(UnitTbl::m_aBook_Monster), Codes{"Wolf"});
    EXPECT_EQ(CodesOf(UnitTbl::m_aBook_Pet), Codes{"Cat"});
    EXPECT_EQ(CodesOf(UnitTbl::m_aBook_Event), Codes{"Santa"});
    EXPECT_EQ(CodesOf(UnitTbl::m_aBook_EvilRegion), Codes{"Demon"});

    Row<CUnitData> hero = UnitTbl::GetData(1);
    EXPECT_EQ(hero, UnitTbl::GetData("Hero"));
    EXPECT_EQ(hero->aSkill[2], "C");
    // The empty part between the commas keeps its place and reads as "-1", so C stays at index 2
    // beside its time 3.
    EXPECT_EQ(hero->aSkill[1], "-1");
    EXPECT_EQ(hero->aCoolTime[1], 2);
    EXPECT_EQ(hero->aName[eLanguage::EN], "a\\nb");
    EXPECT_EQ(hero->aDescription[eLanguage::EN], "a\nb");
    EXPECT_FALSE(UnitTbl::GetData(""));
    EXPECT_FALSE(UnitTbl::GetData(9));
}

TEST_F(TablesTest, SkillsAreFoundByTheLowHalfOfTheirIndex) {
    LoadTable("SkillData",
              "nIdx\tcode\tinvokeEffect\thitEffect\thitSound\tLastHitSound\taContEffect\tnCooltimeReset\n"
              "70000\tStorm\ti\th\ts\tl\tStun, 1, 2, 3, x, 0, 4; AddFixedDamageToUnitBaseCode\t3\n");
    // 70000 doesn't fit 16 bits: 70000 - 65536 = 4464 is the key that remains.
    Row<CSkillData> storm = SkillTbl::GetData(4464);
    ASSERT_TRUE(storm);
    EXPECT_EQ(storm, SkillTbl::GetData("Storm"));
    EXPECT_EQ(
        fmt::format("{}{}{}{}", storm->invokeEffect, storm->hitEffect, storm->hitSound, storm->LastHitSound),
        "ihsl");
    EXPECT_EQ(storm->nCooltimeReset, 3.0f);
    // A semicolon parts the effects and a comma the values in them; the last value of the first
    // effect, 4, lands in fIncrease. Places that the cell doesn't fill hold CNT.
    EXPECT_EQ(storm->aContEffect[0].eEffect, eContEff::Stun);
    EXPECT_EQ(storm->aContEffect[0].fIncrease, 4);
    EXPECT_EQ(static_cast<int>(storm->aContEffect[1].eEffect), 130);
    EXPECT_EQ(storm->aContEffect[2].eEffect, eContEff::CNT);
    EXPECT_FALSE(storm->aContEffect[0].IsActive());
}

TEST_F(TablesTest, ItemsAreFoundAndFiledInTheBook) {
    LoadTable("ItemData", "wIdx\tcode\titemType\tnGrade\tnBook\tnSubType\taEffect\n"
                          "1\tSword\tWeapon\tLegend\t3\t0\tAD, 10\n"
                          "2\tStick\tWeapon\tUnique\t3\n"
                          "3\tHidden\tWeapon\tLegend\t-1\n"
                          "4\tHeroCard\tCard\tNormal\t500\n"
                          "5\tWolfCard\tCard\tNormal\t501\n"
                          "6\tRareCard\tCard\tMagic\t1\n"
                          "7\tIronStone\tSoulStone\tRare\t1\t3\n"
                          "8\tOddStone\tSoulStone\tRare\t1\t5\n");
    // Sword is filed, but Stick isn't because of its grade, nor Hidden because of its -1. For
    // normal cards nBook decides: 500 goes to the heroes and 501 to the monsters.
    EXPECT_EQ(CodesOf(ItemTbl::m_aBook_Weapon), Codes{"Sword"});
    EXPECT_EQ(CodesOf(ItemTbl::m_aBook_card_hero), Codes{"HeroCard"});
    EXPECT_EQ(CodesOf(ItemTbl::m_aBook_card_monster), Codes{"WolfCard"});
    EXPECT_EQ(CodesOf(ItemTbl::m_aBook_SoulStone[eSoulScrollEquipSlot::Iron]), Codes{"IronStone"});
    // Rows that are in no book still count and can be looked up.
    EXPECT_EQ(ItemTbl::CountData(), 8);
    EXPECT_EQ(ItemTbl::GetData(1)->aEffect[0].fAddValue, 10);
    EXPECT_EQ(ItemTbl::GetData(1)->aEffect[0].nKind, 0);

    // Index 0 and the empty code mean "no item" and stay silent; other unknown keys are logged,
    // with the key right behind the message.
    EXPECT_EQ(LinesOf([] {
                  ItemTbl::GetData(0);
                  ItemTbl::GetData("");
                  ItemTbl::GetData(99);
                  ItemTbl::GetData("Axe");
              }),
              (Codes{"CItemData 정보 없음99", "CItemData 정보 없음Axe"}));
}

TEST_F(TablesTest, AreasHaveTheirPlaceOnTheMap) {
    LoadTable("AreaStageData", "nIdx\tCode\tareaType\tName[EN]\n"
                               "15\tForest\tExplore\ta\\nb\n"
                               "22\tCave\n"
                               "38\tIsland\n"
                               "27\tFire\tLabyrinth\n"
                               "32\tOdd\tLabyrinth\n");
    EXPECT_EQ(CodesOf(AreaTbl::Data()), (Codes{"Forest", "Cave", "Island", "Fire", "Odd"}));
    EXPECT_EQ(AreaTbl::GetData("Forest")->vPos(), Vec3(2127.4f, 561, 0));
    EXPECT_EQ(AreaTbl::GetData("Forest")->Name[eLanguage::EN], "a\\nb");
    EXPECT_EQ(AreaTbl::GetData("Cave")->vPos(), Vec3(0));
    EXPECT_EQ(AreaTbl::GetData("Island")->vPos(), Vec3(5, -590, 0));
    // Must follow the loading, because it links the labyrinth's areas to rows. Fire, index 27,
    // gets place 0, while place 4 stays without a row although Odd is a labyrinth too.
    Labyrinth::Init();
    EXPECT_EQ(Labyrinth::m_aArea[0]->tbl, AreaTbl::GetData("Fire"));
    EXPECT_FALSE(Labyrinth::m_aArea[4]->tbl);
    EXPECT_EQ(LinesOf([] {
                  AreaTbl::GetData("Moon");
                  AreaTbl::GetData({});
              }),
              Codes{"스테이지 정보 없음Moon"});
}

TEST_F(TablesTest, LabyrinthFloorsComeInAnyOrder) {
    LoadTable("StageData", "wIdx\tCode\tattribute\tnLabyrinthFloor\n"
                           "1999\tA\n2999\tB\n2000\tC\n3000\tD\n"
                           "1\tThird\tFire\t3\n"
                           "2\tFirst\tFire\t1\n"
                           "3\tOdd\t7\t4\n"
                           "4\tCellar\tWater\t0\n"
                           "5\tSky\tWater\t2000000000\n");
    // Indices from 2000 to 2999 count as raids, both ends included. A with 1999 and D with 3000
    // fall just outside, and the list keeps the order of the file.
    EXPECT_EQ(CodesOf(StageTbl::m_aRealTimeRaid), (Codes{"B", "C"}));
    Labyrinth::Init();
    auto& floors = Labyrinth::m_aArea[0]->aStage;
    ASSERT_EQ(floors.size(), 4u);
    // Floor n stands at place n - 1 whatever the order of the rows: Third, floor 3, is at place 2.
    // No row has floor 2, so place 1 exists without a row.
    EXPECT_EQ(floors[0]->tbl, StageTbl::GetData("First"));
    EXPECT_FALSE(floors[1]->tbl);
    EXPECT_EQ(floors[2]->tbl, StageTbl::GetData(1));
    EXPECT_TRUE(StageTbl::GetData("Cellar"));
    // Neither floor 0 nor floor 2000000000 gets a place. The limit matters because the list grows
    // with the highest floor, and such a number would ask for a huge one.
    EXPECT_TRUE(Labyrinth::m_aArea[1]->aStage.empty());
}

TEST_F(TablesTest, EndlessFloorsAreStages) {
    LoadTable("EndlessDungeonData", "wIdx\tCode\tName[EN]\taEventRate\taMobInfo[3].nExp\tstrClearEvent\n"
                                    "1\tEdg000000\ta\\nb\t5,6\t9\tend\n"
                                    "2\tEdg000001\n");
    // The rows have the type of ordinary stages but are looked up in a table of their own. A
    // heading such as aMobInfo[3].nExp fills one field of one element.
    Row<CStageData> floor = EndlessDungeonTbl::GetData(1);
    EXPECT_EQ(floor->Name[eLanguage::EN], "a\\nb");
    EXPECT_EQ(floor->aEventRate[1], 6);
    EXPECT_EQ(floor->aMobInfo[3].nExp, 9);
    EXPECT_EQ(floor->strClearEvent, "end");
    EXPECT_TRUE(EndlessDungeonTbl::GetData("Edg000001"));
    EXPECT_FALSE(EndlessDungeonTbl::GetData(3));
}

TEST_F(TablesTest, QuestsStandInChainsAndLists) {
    LoadTable("QuestData", "Code\teType\tnType_Slot\tnType_lv\tPurpose[EN]\taStart\n"
                           "Old\tDaily\t3\t2\n"
                           "New\tDaily\t3\t2\ta\\nb\tSmith, line\\n0, Face, 1\n"
                           "Last\tMission_1\t80\t199\n"
                           "Free\tMission_1\t-1\n"
                           "Odd\tStory\t81\t0\n");
    // Old and New share slot 3, level 2, and here the later row wins.
    EXPECT_EQ(QuestTbl::GetData(3, 2)->Code, "New");
    EXPECT_EQ(QuestTbl::GetData(3, 2)->Purpose[eLanguage::EN], "a\nb");
    EXPECT_EQ(QuestTbl::GetData(3, 2)->aStart[0].line, "line\\n0");
    // An element that the cell doesn't reach has "-1" as its line.
    EXPECT_EQ(QuestTbl::GetData(3, 2)->aStart[1].line, "-1");
    EXPECT_EQ(QuestTbl::GetData(80, 199)->Code, "Last");
    // Slot 80 and level 199 are still found above, while slot 81 and level 200 are refused. Slot
    // 0, level 0 holds no quest.
    EXPECT_FALSE(QuestTbl::GetData(81, 0) || QuestTbl::GetData(0, 200) || QuestTbl::GetData(0, 0));
    // Free has slot -1, so it can't be found by slot, but the list of its type still contains it.
    EXPECT_EQ(CodesOf(QuestTbl::m_aMission1), (Codes{"Last", "Free"}));
}

TEST_F(TablesTest, LevelsAreFoundByTheirPlace) {
    for (std::string_view table : {"UserExpData", "CharExpData", "GradeData", "GuildExpData"})
        LoadTable(table, "nLv\n7\n8\n");
    // The value of nLv plays no part: 7 and 8 stand at the first and second place. Players and
    // units count from 1, guilds from 0.
    EXPECT_EQ(UserExpTbl::GetData(1)->nLv, 7);
    EXPECT_EQ(UnitExpTbl::GetData(2)->nLv, 8);
    EXPECT_EQ(GuildExpTbl::GetData(0)->nLv, 7);
    EXPECT_FALSE(UserExpTbl::GetData(0) || UserExpTbl::GetData(3) || GuildExpTbl::GetData(2));
    // Taking 1 from the smallest int would overflow, so the check of the range has to hold without
    // that.
    EXPECT_FALSE(UnitMedalExpTbl::GetData(std::numeric_limits<int>::min()));
}

TEST_F(TablesTest, ArenaGiftsBelongToAWorld) {
    LoadTable("BArenaGiftData",
              "Code\tnType\tnStart_Rank\tnEnd_Rank\nA\t1\t1\t10\nB\t2\t1\t10\nC\t2\t5\t20\n");
    // Has to be set before the look-up, which takes only gifts whose nType is this world. A covers
    // rank 10 as well but belongs to world 1.
    BArenaGiftTbl::m_nWorldID = 2;
    // Both B (1 to 10) and C (5 to 20) cover rank 10, and the first row wins. The end rank still
    // belongs to the range, so C starts to count at 11.
    EXPECT_EQ(BArenaGiftTbl::GetDataByRank(10)->Code, "B");
    EXPECT_EQ(BArenaGiftTbl::GetDataByRank(11)->Code, "C");
    EXPECT_FALSE(BArenaGiftTbl::GetDataByRank(21));
}

TEST_F(TablesTest, BountiesHaveTheirDay) {
    LoadTable("WantedData", "nIdx\tCode\tnDayOfWeek\n1\tA\t0\n2\tB\t6\n3\tC\t0\n4\tD\t7\n");
    EXPECT_EQ(CodesOf(*WantedTbl::GetDataList(0)), (Codes{"A", "C"}));
    // A day without bounties has an empty list, but a number that is no day has no list, so
    // callers must check before they use the result.
    EXPECT_TRUE(WantedTbl::GetDataList(1)->empty());
    EXPECT_FALSE(WantedTbl::GetDataList(7) || WantedTbl::GetDataList(-1));
    // Day 7 puts D in no list, yet its index still finds it.
    EXPECT_EQ(WantedTbl::GetData(4)->Code, "D");
}

TEST_F(TablesTest, TutorialStepsAreBitsOfAQuarter) {
    LoadTable("TutorialData",
              "nIdx\tnQuater\tCode\n64\t0\tA\n64\t1\tB\n-9223372036854775808\t1\tC\n1\t5\tOdd\n");
    // The quarter is part of the key, since 64 stands in both quarter 0 and quarter 1. The
    // smallest 64-bit number is the highest bit alone, and must work as a step like the others.
    EXPECT_EQ(TutorialTbl::GetData(1, 64)->Code, "B");
    EXPECT_EQ(TutorialTbl::GetData(1, std::numeric_limits<std::int64_t>::min())->Code, "C");
    EXPECT_EQ(DebugLineOf([] { TutorialTbl::GetData(2, 64); }), "튜토리얼 정보 없음 nIdx = 64, nQuater = 2");
    EXPECT_FALSE(TutorialTbl::GetData(5, 1));
}

TEST_F(TablesTest, RankRewardsOfRaidsHaveLinesInCodes) {
    for (std::string_view table : {"EndRewData", "RaidRewData"})
        LoadTable(table, "nIdx\taReward[2].Code\tDescript\n1\ta\\nb\ta\\nb\n");
    // The same cell is read in two ways: one table keeps the written \n in the reward's code, the
    // other makes a line break of it.
    EXPECT_EQ(EndRewTbl::GetData(1)->aReward[2].Code, "a\\nb");
    EXPECT_EQ(RaidRewTbl::GetData(1)->aReward[2].Code, "a\nb");
    EXPECT_EQ(EndRewTbl::GetData(1)->Descript, "a\nb");
    EXPECT_EQ(LinesOf([] { EndRewTbl::GetData(16); }), Codes{"Not Found RaidRewardInfo16"});
    EXPECT_EQ(DebugLineOf([] { GWarRewTbl::GetData(0); }), "Not Found GWarRewardInfo0");
}

TEST_F(TablesTest, RecipesAreFoundByWhatTheyMake) {
    LoadTable("ItemMakeData", "nIdx\tcode\taInfo.resultItem\n1\tA\tSword\n2\tB\tSword\n");
    // Two recipes make a Sword, and the first is given. An empty name matches none.
    EXPECT_EQ(ItemMakeDataTbl::GetDataByResultItem("Sword")->code, "A");
    EXPECT_FALSE(ItemMakeDataTbl::GetDataByResultItem(""));
    EXPECT_EQ(ItemMakeDataTbl::CountData(), 2);
}

TEST_F(TablesTest, GuildGoodsAlsoStandInTheGuildsList) {
    LoadTable("StoreData", "nIdx\tCode\testore\n3\tA\tGuild\n1\tB\tGem\n2\tC\tGuild\n");
    // Guild goods are in both lists, and both follow the file, not nIdx, which runs 3, 1, 2.
    EXPECT_EQ(CodesOf(StoreTbl::m_aGuildStore), (Codes{"A", "C"}));
    EXPECT_EQ(CodesOf(StoreTbl::m_mapData.Rows()), (Codes{"A", "B", "C"}));
}

// IsBanned goes by strID and IsBannedHere by the words of the current language, hence the language
// is set first. Both ignore case. "(" is no valid pattern and is logged, but the word beside it
// still works.
TEST_F(TablesTest, BannedWordsAreRefusedOrMasked) {
    LoadTable("SlangData", "strID\tstrWord[EN]\nhello\thello\ntroll\ttroll\n(\tor[ck]\n");
    CurLanguage = eLanguage::EN;
    EXPECT_TRUE(Logged("pattern \"(\""));
    EXPECT_TRUE(SlangTbl::IsBanned("xTROLLx"));
    EXPECT_FALSE(SlangTbl::IsBanned("hello orc"));
    EXPECT_TRUE(SlangTbl::IsBannedHere("Orc"));
    // The number of stars is the length of the pattern, not of the word found: "or[ck]" has six
    // characters, so "ork" becomes six stars. "hello" is left alone although the table has it.
    EXPECT_EQ(SlangTbl::Masked("Hello Troll, hello ork"), "Hello *****, hello ******");
}
