/*
 * Checks how the text of a bundle list becomes entries of name and version, and which versions can
 * be read as numbers. Reading takes the version as it stands; only ReadVersion judges it.
 */
#include "patch/BundleList.h"

#include "support/GameTest.h"

using BundleListTest = GameTest;

TEST_F(BundleListTest, ReadsNamesWithTheNumbersBehindThem) {
    const struct {
        const char* what;
        const char* file;
        const char* read;
    } cases[] = {
        {"all line ends", "BundleName:a\r\nVersionNumber:1\rBundleName:b\nVersionNumber: -2 ", "a=1 b= -2 "},
        {"other lines", "hello\nBundleName:a b\nVersionNumber:1\n\nVersionNumber:7", "a b=1"},
        {"a name without a number takes the next line with it", "BundleName:a\nBundleName:b\nVersionNumber:2",
         "a"},
        {"at the end", "BundleName:a", "a"},
        {"nothing", "", ""},
        {"no colon", "BundleName a\nVersionNumber:1", ""},
    };
    for (const auto& each : cases) {
        std::string read;
        // Entries are written as name=version with a blank between them, and a name alone where
        // there is no version. The blank in "b= -2" shows that the text behind the colon is kept
        // whole.
        for (const CBundleEntry& entry : ReadBundleList(each.file, "BundleName:"))
            read += (read.empty() ? "" : " ") + entry.strAssetName +
                    (entry.strVersion ? "=" + *entry.strVersion : "");
        EXPECT_EQ(read, each.read) << each.what;
    }
    EXPECT_EQ(ReadBundleList("BundleName", "BundleName").size(), 1u) << "the version file needs no colon";
}

TEST_F(BundleListTest, VersionsAreWholeNumbers) {
    int nVersion = 0;
    EXPECT_TRUE((CBundleEntry{"a", " +12 "}.ReadVersion(nVersion)));
    EXPECT_EQ(nVersion, 12);
    // The last one has only digits but is too large for an int.
    for (const char* wrong : {"", "x", "1.5", "12345678901"})
        EXPECT_FALSE((CBundleEntry{"a", wrong}.ReadVersion(nVersion))) << wrong;
}
