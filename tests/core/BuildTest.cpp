/*
 * Checks what Build returns with and without a settings file, and the language suffixes that Def
 * gives for pictures and words.
 */
#include "core/Build.h"

#include "core/Def.h"
#include "core/Language.h"
#include "support/GameTest.h"

using BuildTest = GameTest;

TEST_F(BuildTest, HasDefaultsWithoutItsFile) {
    EXPECT_EQ(Build::VERSION(), 324);
    EXPECT_EQ(Build::TYPE(), eClientBuildType::KOREA);
}

TEST_F(BuildTest, NamesWebPagesAndServices) {
    // The value runs to the end of the line: the blank inside it stays and the carriage return
    // goes. A name without a value reads like an unknown one.
    WriteFile("content/buildsettings.txt", "FORUM_PAGE https://example.com/a b\r\nSTORE_PAGE\n");
    EXPECT_EQ(Build::Setting("FORUM_PAGE"), "https://example.com/a b");
    for (const char* name : {"STORE_PAGE", "OPENING_PAGE", ""}) EXPECT_EQ(Build::Setting(name), "");
}

TEST_F(BuildTest, LocalisedPicturesExistInThreeLanguages) {
    CurLanguage = eLanguage::JP;
    EXPECT_EQ(Def::GetNationCode(), "_JP");
    CurLanguage = eLanguage::TW;
    // TW has no picture suffix of its own here and falls back to the English one.
    EXPECT_EQ(Def::GetNationCode(), "_EN");
    EXPECT_EQ(Def::GetWordCode(), "_EN");
    CurLanguage = eLanguage::DE;
    EXPECT_EQ(Def::GetWordCode(), "_DE");
}
