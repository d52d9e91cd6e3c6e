/*
 * Pins down the order of everything that happens in a frame, and which of it goes on when game
 * time stands still. Witness is component, touch target and drawable in one, and also runs a task
 * and a clip. Each callback goes through Hear, which adds a word to a shared string and the
 * present clocks to a shared set. The fixture sets up camera, collider, task and clip, so a test
 * only advances frames and compares the words.
 */
#include "platform/anim/Clips.h"
#include "platform/anim/Tween.h"
#include "platform/render/Camera.h"
#include "platform/render/Drawable.h"
#include "platform/tasks/MainThread.h"
#include "platform/ui/Touch.h"
#include "support/GameTest.h"

namespace {

// Writes down everything that happens to it in a frame, and what the clocks show then.
class Witness : public Component, public TouchListener, public Drawable {
public:
    static inline std::string heard;
    // A set keeps equal readings once, so a clock that moves within a frame would leave a second
    // entry.
    static inline std::set<std::tuple<float, float, float, float, std::int64_t>> clocks;

    static void Hear(std::string_view what) {
        heard.append(what).append(" ");
        clocks.emplace(Clock::Time(), Clock::Delta(), Clock::RealTime(), Clock::RealDelta(),
                       Clock::UtcSeconds());
    }

    // Paired with the removal in OnDisabled, so that the screen doesn't keep a drawable that is
    // gone.
    void OnEnabled() override { Screen::Add(*this); }
    void OnFirstFrame() override { Hear("first-frame"); }
    void OnUpdate() override { Hear("update"); }
    void OnAfterUpdate() override {
        Hear("after-update");
        if (isLeaving) Destroy(&Owner());
    }
    void OnDisabled() override { Screen::Remove(*this); }
    void OnDestroyed() override { Hear("destroyed"); }
    void OnPress(const TouchInfo&) override { Hear("press"); }

    int DrawnLayer() const override { return 0; }
    DrawOrder OrderIn(const Camera&) const override { return {}; }
    void Draw(Canvas&, const Camera&) override { Hear("drawing"); }

    // Waits before it speaks, so starting the task adds no word by itself.
    Task Wait() {
        for (;;) {
            co_await NextFrame();
            Hear("task");
        }
    }
    void Strike() { Hear("clip"); }
    OPERATIONS(Strike)

    bool isLeaving = false;
};

class Leader : public Witness {
public:
    // Puts the leader's update before the witness's, though the leader is made later.
    static constexpr int Order = -1;

    void OnUpdate() override { Hear("leader"); }
};

class FrameTest : public GameTest {
protected:
    // The clip and the witness are initialised before this body runs, in the order they are
    // declared, so both can be used here.
    FrameTest() {
        Object::Make("camera")->Add<Camera>()->SetFlatHeight(720);
        witness->Owner().Add<Collider>()->SetSize({100, 100, 0});
        witness->Start(witness->Wait());
        Ref<ClipPlayer> player = witness->Owner().Add<ClipPlayer>();
        player->AddClip(clip.get());
        player->Play("strike");
    }

    static std::string Heard() { return std::exchange(Witness::heard, ""); }

    // Strikes once in every frame of usual length.
    std::unique_ptr<Clip> clip = Clip::Read(
        {.name = "strike",
         .bytes = "<Clip length='0.015625' loop='true'><Event time='0.01' call='Strike'/></Clip>"});
    Ref<Witness> witness = Object::Make("witness")->Add<Witness>();
};

}

TEST_F(FrameTest, EverythingHasItsPlaceInTheFrameAndTheClocksStandStill) {
    // Gives the frame something to draw on; the other test goes without and hears no "drawing".
    Screen::ShowInMemory();
    Object::Make("leader")->Add<Leader>()->isLeaving = true;
    Input::FingerDown(0, {640, 360});
    float before = Clock::Time();
    // Posted work runs at the start of the next frame, when the clock has already moved on and the
    // finger is already known.
    MainThread::Post([=] {
        EXPECT_EQ(Clock::Time(), before + FrameLength);
        EXPECT_TRUE(Input::Pointer().pressed);
        Witness::Hear("posted");
    });
    Advance();
    // The leader destroys itself in its after-update and is gone before the drawing, so "drawing"
    // comes only once, from the witness.
    EXPECT_EQ(Heard(), "posted press first-frame first-frame leader update task clip after-update "
                       "after-update destroyed drawing ");
    EXPECT_EQ(Witness::clocks.size(), 1u);
}

TEST_F(FrameTest, PlayerCanGoOnWhileTheGameStandsStill) {
    Clock::SetScale(0);
    // Lets the first frames pass and then throws their words away, so that what follows shows only
    // the standing game.
    AdvanceFrames(2);
    float time = Clock::Time(), realTime = Clock::RealTime();
    Heard();
    Ref<TweenPosition> tween = TweenPosition::Begin(Object::Make("box"), FrameLength, {5, 0, 0});
    Input::FingerDown(0, {640, 360});
    AdvanceFrames(2);
    // "clip" is missing because clips follow game time. Touches, updates and tasks go on, and so
    // does the tween, which needs just one frame to reach 5.
    EXPECT_EQ(Heard(), "press update task after-update update task after-update ");
    EXPECT_EQ(tween->Owner().Position().x, 5);
    EXPECT_EQ(Clock::Time(), time);
    EXPECT_EQ(Clock::Delta(), 0);
    EXPECT_EQ(Clock::RealTime(), realTime + 2 * FrameLength);

    // Negative, not-a-number and infinite scales are ignored, so the scale stays 0.
    for (float refused :
         {-1.0f, std::numeric_limits<float>::quiet_NaN(), std::numeric_limits<float>::infinity()})
        Clock::SetScale(refused);
    EXPECT_EQ(Clock::Scale(), 0);
    Clock::SetScale(0.01f);
    EXPECT_EQ(Clock::Delta(), 0) << "a new scale counts from the next frame";
    Advance();
    EXPECT_FLOAT_EQ(Clock::Delta(), 0.01f * FrameLength);
}
