/*
 * Gives a test a fixed clock, kept logs and a temporary folder, and judges the log when the test
 * is over. The constructor points all content folders into the temporary one, and WriteFile and
 * ContentOf fill it. TearDown compares the kept lines with the texts in m_expected, and the folder
 * goes only after that, in the destructor.
 */
#include "support/GameTest.h"

#include "platform/app/Folders.h"
#include "platform/assets/Assets.h"
#include "platform/render/Texture.h"
#include "platform/scene/Scene.h"
#include "platform/tasks/Clock.h"
#include "player/ServerDate.h"

#include <fstream>

GameTest::GameTest() {
    Texture::IsUnpackedLate = true; // most tests draw nothing
    Clock::SetUtcSeconds(PlainNoon);
    Log::Keep();
    DeveloperLog::SetEnabled(true);
    // mkdtemp replaces the six X in place, so it needs a string that it can write to.
    std::string pattern = (std::filesystem::temp_directory_path() / "game-XXXXXX").string();
    m_folder = mkdtemp(pattern.data());
    Folders::SetBuiltIn(m_folder / "content");
    Folders::SetPackage(m_folder / "package");
    Folders::SetOwn(m_folder / "own");
}

GameTest::~GameTest() {
    // With an error code remove_all reports a failure instead of throwing it, which in a
    // destructor would end the program.
    std::error_code ignored;
    std::filesystem::remove_all(m_folder, ignored);
}

void GameTest::WriteFile(const std::filesystem::path& file, std::string_view bytes) {
    std::filesystem::create_directories((m_folder / file).parent_path());
    std::ofstream(m_folder / file, std::ios::binary) << bytes;
}

std::filesystem::path GameTest::ContentOf(std::string_view strBuild) {
    const std::filesystem::path built = BUILT_CONTENT, own = Folder() / "built";
    std::filesystem::create_directories(own);
    // The built-in part is copied because its buildversion.txt is overwritten below. The bundles
    // are only linked, so whatever is written under them would change the built content itself.
    std::filesystem::copy(built / "builtin", own / "builtin", std::filesystem::copy_options::recursive);
    std::filesystem::create_directory_symlink(built / "bundles", own / "bundles");
    WriteFile("built/builtin/buildversion.txt", strBuild);
    return own;
}

void GameTest::AdvanceFrames(int frames) {
    for (int i = 0; i < frames; ++i) Advance();
}

Ref<Object> GameTest::Make(std::string_view xml) {
    Ref<Template> made = ReadTemplate("test", std::string(xml));
    Ref<Object> object = Copy(made);
    object->SetName(made->Root()->Name());
    return object;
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
    // The scene ends before the log is read, so errors raised while it ends count as well.
    Scene::End();
    for (const std::string& text : m_expected)
        EXPECT_TRUE(Logged(text)) << "expected, but never logged: " << text;
    // Only the game's own log is searched for errors, while an expected text may stand in either
    // log. One expected text excuses every error line that contains it.
    for (const LogLine& line : Log::Kept()) {
        bool expected = std::any_of(m_expected.begin(), m_expected.end(), [&](const std::string& text) {
            return line.text.find(text) != std::string::npos;
        });
        if (line.level == LogLevel::Error && !expected) ADD_FAILURE() << "unexpected error: " << line.text;
    }
}
