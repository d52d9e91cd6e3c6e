/*
 * Sorts short lists of names by the rules of several languages and expects the order in which a
 * reader of each would look for them.
 */
#include "platform/base/Collate.h"
#include "platform/base/Sort.h"
#include "support/GameTest.h"

using CollateTest = GameTest;

TEST_F(CollateTest, NamesStandWhereReadersOfTheLanguageLookForThem) {
    struct {
        const char* language;
        List<std::string> names;
    } orders[] = {
        {"de", {"ahorn", "Äpfel", "Zoe"}}, {"ko", {"가람", "나리", "Anna"}}, {"es", {"nube", "ñandú", "oca"}},
        {"vi", {"da", "đa", "ea"}},        {"", {"", "\xED\xA0\xBD"}},
    };
    for (const auto& [language, expected] : orders) {
        // The names start out reversed. As Sort keeps equal entries in place, a comparison that
        // finds all names equal would fail here.
        List<std::string> names(expected.rbegin(), expected.rend());
        Sort(names, [language](auto& a, auto& b) { return CompareNames(a, b, language); });
        EXPECT_EQ(names, expected) << language;
    }
    EXPECT_EQ(CompareNames("Zoe", "Zoe", "fr"), 0);
}
