/*
 * Checks that a film halts the game's updates while it shows and lets them go on afterwards. A
 * component that survives level loads writes each update and pause message into a shared static
 * list, and the fixture's helper empties that list as it reads it, so a check sees just what came
 * since the last reading. The films are text files with a number of seconds and the path of a
 * picture, which have to be written before the film is played.
 */
#include "platform/app/Movie.h"
#include "platform/assets/Assets.h"
#include "platform/input/Input.h"
#include "platform/render/Canvas.h"
#include "platform/scene/Level.h"
#include "support/GameTest.h"

namespace {

class Viewer : public Component {
public:
    static inline List<std::string> heard;

    void OnUpdate() override { heard.push_back("update"); }
    void OnPaused(bool paused) override { heard.push_back(paused ? "paused" : "resumed"); }
};

using Texts = List<std::string>;

class MovieTest : public GameTest {
protected:
    void SetUp() override {
        Ref<Object> viewer = Object::Make("viewer");
        viewer->SurviveLevelLoads();
        viewer->Add<Viewer>();
        Advance();
        Heard();
    }
    static Texts Heard() { return std::exchange(Viewer::heard, {}); }
};

}

TEST_F(MovieTest, AbsentMoviePausesTheGameForAFrame) {
    Movie::Play("splash.mp4", Color(), MovieTouch::Ends);
    EXPECT_EQ(Heard(), Texts());
    AdvanceFrames(3);
    // Three frames give five entries: the first pauses and updates, the second resumes and
    // updates, the third only updates.
    EXPECT_EQ(Heard(), (Texts{"paused", "update", "resumed", "update", "update"}));
}

TEST_F(MovieTest, GameStandsStillBehindTheFilmUntilItsEnd) {
    WriteFile("content/Movies/splash.txt", "0.5 Pictures/Castle\n");
    std::filesystem::create_directories(Folder() / "content/Pictures");
    Screen::SetSize(90, 90);
    ASSERT_TRUE(Screen::SavePicture(Folder() / "content/Pictures/Castle.png")); // black, as the screen is
    Screen::SetSize(1280, 720);
    Movie::Play("splash.mp4", Color::FromHex(0x0000FF), MovieTouch::Ignored);
    ExpectError("no level Lobby");
    Level::Load("Lobby"); // which takes nothing from the film
    Advance();
    EXPECT_EQ(Heard(), (Texts{"paused", "update"}));

    float gameTime = Clock::Time(), realTime = Clock::RealTime();
    Input::FingerDown(0, {5, 5});
    AdvanceFor(0.49f);
    EXPECT_EQ(Heard(), Texts());
    ScreenPicture picture = Screen::TakePicture();
    // A square picture fits into 1280 by 720 as at most the 720 columns from 280 to 1000, so x =
    // 640 lies on it and x = 10 on the background colour.
    EXPECT_EQ(picture.At(640, 360), Color::FromHex(0x000000));
    EXPECT_EQ(picture.At(10, 360), Color::FromHex(0x0000FF));

    Advance();
    EXPECT_EQ(Heard(), (Texts{"resumed", "update"}));
    // Game time gains only the frame that resumes, while real time has run through the film's half
    // second.
    EXPECT_FLOAT_EQ(Clock::Time(), gameTime + FrameLength);
    EXPECT_NEAR(Clock::RealTime(), realTime + 0.5f, 0.05f);
    EXPECT_EQ(Screen::TakePicture().At(10, 360), Color::FromHex(0x000000));
}

TEST_F(MovieTest, PictureMayBeAsLargeAsTheScreen) {
    WriteFile("content/Movies/splash.txt", "9 Castle");
    ASSERT_TRUE(Screen::SavePicture(Folder() / "content/Castle.png"));
    Movie::Play("splash.mp4", Color::FromHex(0x0000FF), MovieTouch::Ignored);
    Advance();
    EXPECT_EQ(Screen::TakePicture().At(1279, 719), Color::FromHex(0x000000));
}

TEST_F(MovieTest, TouchEndsTheFilmAndGoesNoFurther) {
    WriteFile("content/Movies/OpeningMovie.txt", "100");
    Movie::Play("OpeningMovie.mp4", Color::FromHex(0), MovieTouch::Ends);
    AdvanceFrames(10);
    Heard();
    Input::FingerDown(0, {5, 5});
    Advance();
    // The frame that takes the touch still belongs to the film, so the game hears nothing until
    // the next one.
    EXPECT_EQ(Heard(), Texts());
    Advance();
    EXPECT_EQ(Heard(), (Texts{"resumed", "update"}));
    EXPECT_FALSE(Input::Pointer().pressed);
}
