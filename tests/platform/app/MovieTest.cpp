#include "platform/app/Movie.h"
#include "platform/app/Folders.h"
#include "platform/input/Input.h"
#include "platform/render/Canvas.h"
#include "support/GameTest.h"

#include <fstream>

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
        Object::Make("viewer")->Add<Viewer>();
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
    EXPECT_EQ(Heard(), (Texts{"paused", "update", "resumed", "update", "update"}));
}
