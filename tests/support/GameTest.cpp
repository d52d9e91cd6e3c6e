#include "support/GameTest.h"

#include "platform/scene/Scene.h"

GameTest::GameTest() {
    Log::Keep();
    DeveloperLog::SetEnabled(true);
}

GameTest::~GameTest() = default;

void GameTest::AdvanceFrames(int frames) {
    for (int i = 0; i < frames; ++i) Advance();
}

void GameTest::AdvanceFor(float seconds) {
    for (float end = Clock::RealTime() + seconds; Clock::RealTime() < end;) Advance();
}

bool GameTest::Logged(std::string_view text) const {
    auto contains = [&](std::string_view line) { return line.find(text) != std::string_view::npos; };
    List<LogLine> lines = Log::Kept();
    List<std::string> developerLines = DeveloperLog::Kept();
    return std::any_of(lines.begin(), lines.end(),
                       [&](const LogLine& line) { return contains(line.text); }) ||
           std::any_of(developerLines.begin(), developerLines.end(), contains);
}

void GameTest::TearDown() {
    Scene::End();
    for (const std::string& text : m_expected)
        EXPECT_TRUE(Logged(text)) << "expected, but never logged: " << text;
    for (const LogLine& line : Log::Kept()) {
        bool expected = std::any_of(m_expected.begin(), m_expected.end(), [&](const std::string& text) {
            return line.text.find(text) != std::string::npos;
        });
        if (line.level == LogLevel::Error && !expected) ADD_FAILURE() << "unexpected error: " << line.text;
    }
}
