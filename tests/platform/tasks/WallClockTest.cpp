#include "platform/assets/Files.h"

// What asks the system for the time by itself fails at midnight, and only then.
TEST(WallClockTest, NobodyElseAsksTheSystem) {
    const std::filesystem::path project = std::filesystem::path(SOURCES).parent_path();
    for (std::string_view folder : {"src", "practice", "tools", "tests"})
        for (const auto& entry : std::filesystem::recursive_directory_iterator(project / folder)) {
            if (!entry.is_regular_file() || entry.path().stem().string().starts_with("WallClock")) continue;
            std::string text = ReadFile(entry).value_or("");
            for (std::string_view way : {"system_clock", "std::time(", "gettimeofday", "CLOCK_REALTIME"})
                EXPECT_EQ(text.find(way), text.npos) << entry.path() << " has " << way;
        }
}
