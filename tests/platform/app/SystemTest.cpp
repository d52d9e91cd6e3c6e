/*
 * Checks how the language is derived from the locale in the environment, and which addresses are
 * passed on to be opened outside the game.
 */
#include "platform/app/System.h"
#include "support/GameTest.h"

TEST_F(GameTest, SystemLanguageKeepsTheKindsOfChineseApart) {
    const std::pair<const char*, SystemLanguage> cases[] = {
        {"ko_KR.UTF-8", SystemLanguage::Korean},
        {"pt_BR.UTF-8", SystemLanguage::Portuguese},
        {"vi", SystemLanguage::Vietnamese},
        {"zh", SystemLanguage::Chinese},
        {"zh_CN.UTF-8", SystemLanguage::SimplifiedChinese},
        {"zh_TW.UTF-8", SystemLanguage::TraditionalChinese},
        {"ru_RU.UTF-8", SystemLanguage::Other},
        {"C", SystemLanguage::Other},
        {"", SystemLanguage::Other},
    };
    // In the usual order of lookup LANGUAGE outranks LANG, so a value from the machine running the
    // test could hide the cases below.
    unsetenv("LANGUAGE");
    for (auto [locale, language] : cases) {
        setenv("LANG", locale, 1);
        EXPECT_EQ(NameOf(System::Language()), NameOf(language)) << locale;
    }
}

TEST_F(GameTest, OnlyPagesMailAndTheMarketOpenOutside) {
    const List<std::string> good{"https://forum.example/a?b=c&d=%20", "HTTP://a.example",
                                 "mailto:help@game.example", "market://details?id=game"};
    for (const std::string& address : good) System::OpenAddress(address);
    EXPECT_EQ(System::OpenedAddresses(), good);
    for (const char* address :
         {"", "forum.example", "file:///etc/passwd", "javascript:alert(1)", "--help",
          "https://a.example/ --help", "https://a.example/\"$(date)\"", "https://a.example/\n"})
        System::OpenAddress(address);
    // The list is still the same as before, so a refused address leaves no entry. A good beginning
    // isn't enough: a space, a quote or a line break further on also has it refused.
    EXPECT_EQ(System::OpenedAddresses(), good);
}
