/*
 * Searches the sources as plain text to keep the constants of Def.h that are used apart from those
 * that are not. AllSources joins the files, ReadNumbers collects the names behind "Def::", and the
 * test holds the declarations in Def.h against them.
 */
#include "core/UnreadDef.h"

#include <fstream>
#include <set>

// What the game's and the practice server's sources say, one after the other.
static std::string AllSources() {
    std::ostringstream all;
    for (const char* strFolder : {SOURCES, SOURCES "/../practice"})
        for (const auto& entry : std::filesystem::recursive_directory_iterator(strFolder))
            if (entry.is_regular_file()) all << std::ifstream(entry.path()).rdbuf();
    return all.str();
}

static std::set<std::string> ReadNumbers(const std::string& strAll) {
    constexpr std::string_view strDef = "Def::";
    std::set<std::string> names;
    for (std::size_t at = 0; (at = strAll.find(strDef, at)) != std::string::npos;) {
        at += strDef.size();
        // A lower-case letter ends the name, so a function such as Def::GetNationCode adds just
        // "G". For a name at the very end of the text, the huge length makes substr take the rest.
        names.insert(
            strAll.substr(at, strAll.find_first_not_of("ABCDEFGHIJKLMNOPQRSTUVWXYZ_0123456789", at) - at));
    }
    return names;
}

// So whoever looks a number up in Def.h finds one that the game goes by.
TEST(DefTest, NumbersThatNobodyReadsStandApart) {
    const std::string strAll = AllSources();
    EXPECT_EQ(strAll.find("#include \"core/UnreadDef.h\""), std::string::npos)
        << "read numbers belong in Def.h";

    const std::set<std::string> read = ReadNumbers(strAll);
    std::ifstream def(SOURCES "/core/Def.h");
    int nNumbers = 0;
    for (std::string strLine; std::getline(def, strLine);) {
        if (!strLine.starts_with("inline constexpr ")) continue;
        ++nNumbers;
        // From "inline constexpr int SIZE = 5;" this cuts at the "=", trims the blank and keeps
        // the last word, "SIZE".
        std::string strName = strLine.substr(0, strLine.find_first_of("={"));
        strName.resize(strName.find_last_not_of(' ') + 1);
        strName = strName.substr(strName.rfind(' ') + 1);
        EXPECT_TRUE(read.contains(strName)) << strName << " belongs in UnreadDef.h";
    }
    // Without this the test would pass when Def.h can't be opened or its declarations no longer
    // start as expected.
    EXPECT_GT(nNumbers, 100);
}
