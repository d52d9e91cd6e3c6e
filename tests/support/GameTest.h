#pragma once

#include "platform/app/Frame.h"
#include "platform/input/Input.h"
#include "platform/scene/Object.h"
#include "tour/Playing.h"

// What every test stands on: the whole platform layer without a display, and time that passes only when the
// test says so. A failure that the layer caught fails the test, unless the test expects it. What the game
// writes goes into a folder of the test's own, which is gone afterwards.
//
//     using NoticeTest = GameTest;
//
//     TEST_F(NoticeTest, ClosesByItself) {
//         CpUI_Notice::Show(true, "Hello");
//         AdvanceFor(5);
//         EXPECT_FALSE(Level::Find("Notice(Clone)"));
//     }

class GameTest : public ::testing::Test {
protected:
    GameTest();
    ~GameTest() override;

    void Advance(float seconds = FrameLength) { Frame::Advance(seconds); }
    void AdvanceFrames(int frames);
    // In frames of usual length, until at least this much time has passed.
    void AdvanceFor(float seconds) { Playing::AdvanceFor(seconds); }
    // Until another thread has done its work; false when that takes too long.
    bool AdvanceUntil(const std::function<bool()>& condition) { return Playing::AdvanceUntil(condition); }
    // The same without a frame: until all others have done what they can, and wait themselves.
    void WaitForOthers() { Playing::WaitForOthers(); }

    // A finger that goes down and up on the middle of an object, or goes so many pixels to the right and up.
    void Tap(const Ref<Object>& object) { Playing::Tap(PlaceOf(object)); }
    void Drag(const Ref<Object>& object, Vec2 way, int frames = 8) {
        Playing::Drag(PlaceOf(object), way, frames);
    }
    // The middle of its collider, in pixels of the screen.
    Vec2 PlaceOf(const Ref<Object>& object) const { return Playing::PlaceOf(object); }

    // The object that a template's XML text describes.
    Ref<Object> Make(std::string_view xml);
    // A folder of this test alone: the built-in assets are looked for in "content", the package in "package",
    // and the game writes to "own".
    const std::filesystem::path& Folder() const { return m_folder; }
    // Built-in assets are there from the first load on, so write them before.
    void WriteFile(const std::filesystem::path& file, std::string_view bytes);

    // The text "buildversion" of the builds in which the game writes to the developer log.
    static constexpr std::string_view DeveloperBuild = "324\n0\n0\n0\n", TesterBuild = "324\n1\n0\n0\n";
    void MakeBuild(std::string_view strBuild) { WriteFile("content/buildversion.txt", strBuild); }
    // A folder with the game's own content, but in another build.
    std::filesystem::path ContentOf(std::string_view strBuild);

    // An error line that contains this text belongs to the test.
    void ExpectError(std::string_view text) { m_expected.emplace_back(text); }
    // Whether either log has a line that contains the text.
    bool Logged(std::string_view text) const;

    static constexpr float FrameLength = Playing::FrameLength;

    // Ends the game, and looks for errors in the log.
    void TearDown() override;

private:
    List<std::string> m_expected;
    std::filesystem::path m_folder;
};
