/*
 * Writes small tables into the test's folder, builds them and compares the whole list of mistakes,
 * so their wording and order count as well as their number. Rows that are right stand beside the
 * wrong ones and show what must not be reported. The last test takes the game's real tables
 * instead, loads them and compares the skill effects they use with the known kinds.
 */
#include "content/BuildTables.h"

#include "core/resources/ResourceMgr.h"
#include "data/ControlTbl.h"
#include "data/Tables.h"
#include "data/tables/SkillTbl.h"
#include "support/GameTest.h"

using BuildTablesTest = GameTest;

TEST_F(BuildTablesTest, CodesThatPointNowhereHaveAPlace) {
    // The file begins with a UTF-8 byte order mark, which must not become part of the name wIdx.
    // Of the three skills, Fire exists and -1 passes without a complaint; only Ice, at index 2, is
    // reported.
    WriteFile("tables/CharData.tsv", "\xEF\xBB\xBFwIdx\tCode\taSkill\n1\tHero\tFire,-1,Ice\n");
    WriteFile("tables/SkillData.tsv", "nIdx\tcode\taActEffect\n1\tFire\n");
    // The word before a code decides where it is looked up: Hero is found as a Unit but not as an
    // Item, so only aReward[1] is wrong.
    WriteFile("tables/RandBoxData.tsv", "Code\taReward\nBox\tUnit,Hero,1; Item,Hero,1\n");
    // Dice may name Box, which is in RandBoxData and not in ItemMakeData, while the Piece's None
    // is reported. Index 3 stands twice and 2 is absent, which gives two separate mistakes. The
    // short last row is no mistake in itself.
    WriteFile("tables/ItemData.tsv", "wIdx\tcode\tmakeCode\titemType\n"
                                     "1\tPiece\tNone\tPiece\n"
                                     "3\tDice\tBox\tMagicJewel\n"
                                     "3\tGold\n");
    WriteFile("tables/Hero.tsv", "");
    WriteFile("tables/ControlData.tsv", "titles\na\tport\n");
    EXPECT_EQ(BuildTables(Folder() / "tables").mistakes,
              (List<std::string>{
                  "ControlData.tsv:2: \"port\" is no number",
                  "Hero.tsv: there is no such table",
                  "CharData.tsv:2: aSkill[2]: \"Ice\" is not in SkillData.code",
                  "ItemData.tsv:2: makeCode: \"None\" is not in ItemMakeData.code",
                  "RandBoxData.tsv:2: aReward[1].Code: \"Hero\" is not in ItemData.code",
                  "ItemData.tsv:4: wIdx: stands in ItemData.tsv:3, too",
                  "ItemData.tsv:3: wIdx: lies behind a gap, there is no 2",
              }));
}

TEST_F(BuildTablesTest, WhatTheGameReliesOnIsChecked) {
    WriteFile("bundles/effect/hits/Tear.xml", "<Object/>");
    WriteFile("figures/monsters/WolfModel.xml", "<Beast/>");
    // Wolf1 has index 2, so index 3 would have to be Wolf2, but Bear0 stands there. Tear and
    // WolfModel have the files written above; Tears, Howl and BearModel have none.
    WriteFile("tables/CharData.tsv",
              "wIdx\tCode\tunitDataType\tstrBaseCode\tResCode\tgrade\tnBook\tHitCode\taShoutSound\n"
              "1\tWolf0\tMonster\tWolf\tWolfModel\tNormal\t1\tTear\t-1\n"
              "2\tWolf1\tMonster\tWolf\tWolfModel\tMagic\t1\tTears\t-1, Howl\n"
              "3\tBear0\tMonster\tBear\tBearModel\tNormal\t-1\t-1\n");
    // The effect decides what its last cell must name: a skill for CallSkill and DotCallSkill, a
    // ResCode for ChangeShape, a strBaseCode for AddDmgToUnitBaseCode. So Bear0, a valid Code, is
    // wrong where the base code Bear is needed, and Bear is wrong where a skill is.
    WriteFile("tables/SkillData.tsv",
              "nIdx\tcode\taActEffect\taContEffect\n"
              "1\tHowl\tCallSkill, , , , Howl\tChangeShape, , , , WolfModel\n"
              "2\tBark\tCallSkill, , , , Wolf\tChangeShape, , , , Wolf\n"
              "3\tBite\t\tAddDmgToUnitBaseCode, , , , Bear0; DotCallSkill, , , , Bear\n");
    WriteFile("tables/TutorialData.tsv", "nIdx\tcmd\n1\tToLobby\n2\tToMoon\n");
    WriteFile("tables/AreaStageData.tsv", "nIdx\tCode\tStageCode\n1\tCoast\tBeach\n");
    // Only Beach is in an area. Reef is reported for that, but Cave, of type Wanted, is not.
    WriteFile("tables/StageData.tsv",
              "wIdx\tCode\tStageType\n1\tBeach\tNormal\n2\tReef\tNormal\n3\tCave\tWanted\n");
    // The order matters within one day: on day 0 the last row, with -1, comes after one that
    // starts at 19. The row of day 1 between them is no mistake.
    WriteFile("tables/WantedData.tsv",
              "nIdx\tnDayOfWeek\tnStartHour\n1\t0\t-1\n2\t0\t19\n3\t1\t-1\n4\t0\t-1\n");
    EXPECT_EQ(BuildTables(Folder() / "tables").mistakes,
              (List<std::string>{
                  "SkillData.tsv:3: aActEffect[0].strFunction: \"Wolf\" is not in SkillData.code",
                  "SkillData.tsv:3: aContEffect[0].strFunction: \"Wolf\" is not in CharData.ResCode",
                  "SkillData.tsv:4: aContEffect[0].strFunction: \"Bear0\" is not in CharData.strBaseCode",
                  "SkillData.tsv:4: aContEffect[1].strFunction: \"Bear\" is not in SkillData.code",
                  "CharData.tsv:3: HitCode: \"Tears\" is not in the bundle effect",
                  "CharData.tsv:3: aShoutSound[1]: \"Howl\" is not in the bundle Sound_Effect",
                  "CharData.tsv:4: ResCode: \"BearModel\" has no file in figures",
                  "TutorialData.tsv:3: cmd: \"ToMoon\" is no command",
                  "CharData.tsv:3: wIdx: the next grade, Wolf2, isn't the next index",
                  "StageData.tsv:3: Code: is in no area: add it to the StageCode of one in AreaStageData",
                  "WantedData.tsv:5: nStartHour: stands behind one that is closed at times",
              }));
}

// Ada has all that a hero needs, Bo nothing but his rows.
TEST_F(BuildTablesTest, ANewHeroIsToldWhatHeLacks) {
    // Bo4 borrows Ada's evolution, which exists but makes Ada5 and not Bo5. Bo5 borrows her
    // keepsake, which leads through MakeAda to Ada4. A code that merely exists is thus not enough;
    // the check follows it to the unit it makes.
    WriteFile("tables/CharData.tsv", "wIdx\tCode\tgrade\tnBook\tEvolutionCode\tstrEnchantMaterial\n"
                                     "1\tAda4\tUnique\t1\tToAda5\tOfAda\n2\tAda5\tLegend\t1\t\tOfAda\n"
                                     "3\tBo4\tUnique\t2\tToAda5\t\n4\tBo5\tLegend\t2\t\tOfAda\n");
    WriteFile("tables/EvolutionData.tsv", "nIdx\tcode\taInfo[0].resultUnit\n1\tToAda5\tAda5\n");
    WriteFile("tables/ItemData.tsv", "wIdx\tcode\titemType\tmakeCode\n1\tOfAda\tPiece\tMakeAda\n");
    WriteFile("tables/ItemMakeData.tsv", "nIdx\tcode\taInfo.nResultType\taInfo.resultItem\n"
                                         "1\tMakeAda\tUnit\tAda4\n");
    WriteFile("tables/RandBoxData.tsv", "Code\taReward\nBox\tUnit,Ada4,1\n");
    // Both rows of Bo get this text, Bo4 for an empty cell and Bo5 for a keepsake of somebody
    // else.
    std::string noKeepsake = "strEnchantMaterial: names no keepsake in ItemData whose makeCode, a row of "
                             "ItemMakeData, makes Bo2";
    // Ada5 and Bo5 are in no box either, yet only Bo4 is told so.
    EXPECT_EQ(BuildTables(Folder() / "tables").mistakes,
              (List<std::string>{
                  "CharData.tsv:4: EvolutionCode: names no row of EvolutionData that makes Bo5",
                  "CharData.tsv:4: " + noKeepsake,
                  "CharData.tsv:4: Code: is in no draw: add it to a box of its grade in RandBoxData",
                  "CharData.tsv:5: " + noKeepsake,
              }));
}

TEST_F(BuildTablesTest, ATableCanBeAFolder) {
    WriteFile("tables/StringData/guild.tsv", "code\taText[EN]\nSTR_B\tWar\n");
    // The columns are in another order than in guild.tsv, so each file must be read by its own
    // header.
    WriteFile("tables/StringData/arena.tsv", "aText[EN]\tcode\nFight\tSTR_C\nClass\tSTR_A\n");
    EXPECT_EQ(BuildTables(Folder() / "tables").mistakes, List<std::string>());
    std::string bytes = BuildTables(Folder() / "tables").files.at("_bin_StringData.bytes");
    // Rows keep the order of their files and lines, arena before guild, and are not sorted by
    // code: C, A, B.
    EXPECT_LT(bytes.find("STR_C"), bytes.find("STR_A"));
    EXPECT_LT(bytes.find("STR_A"), bytes.find("STR_B"));

    WriteFile("tables/StringData/store.tsv", "code\n\nSTR_B\n");
    EXPECT_EQ(BuildTables(Folder() / "tables").mistakes,
              List<std::string>{"StringData/store.tsv:3: code: stands in StringData/guild.tsv:2, too"});
}

TEST_F(BuildTablesTest, TheGamesTablesAreSoundAndLoad) {
    BuiltTables built = BuildTables(std::filesystem::path(__FILE__).parent_path() / "../../content/tables");
    EXPECT_EQ(built.mistakes, List<std::string>());
    // The tables load from this bundle, so it has to be in place before ControlTbl and the others.
    ResourceMgr::AddBundle("datatable", OpenBundle("datatable", MakeBundle(built.files)));
    ControlTbl::Load("ControlData");
    EXPECT_TRUE(ControlTbl::IsLoaded());
    for (const TableInfo& table : DataTblMgr::AllTables()) table.Load();
    EXPECT_FALSE(Logged("Fail"));

    // Whatever a rule of battle answers to can be met in the game. These have no rule.
    std::set<eActEff> withoutRule{eActEff::DashToTarget, eActEff::DmgToSpecialGage, eActEff::SpecialGageDrain,
                                  eActEff::Detect};
    std::set<eActEff> used;
    // The counter is an int because a 16-bit one would never pass 0xFFFF and the loop would not
    // end. Indexes without a row are skipped.
    for (int i = 0; i <= 0xFFFF; ++i)
        if (Row<CSkillData> skill = SkillTbl::GetData(static_cast<std::uint16_t>(i)))
            for (const ACT_EFFECT& effect : skill->aActEffect) used.insert(effect.eEffect);
    // Two bools that differ: each kind is either used by some skill or listed as having no rule,
    // never both. A listed kind that a skill begins to use must therefore leave the list.
    for (int kind = 0; kind < static_cast<int>(eActEff::CNT); ++kind)
        EXPECT_NE(used.contains(eActEff(kind)), withoutRule.contains(eActEff(kind))) << kind;
}
