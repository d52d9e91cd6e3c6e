/*
 * Checks how tweens carry an object's place, scale, turn or alpha from one value to another. Begin
 * puts a tween on an object, or takes over the one of the same kind already there, and the setters
 * then shape it before time advances. The tests read the object's value after parts of the
 * duration, and some stop the game clock or hide the object in between. For alpha, small Fadeable
 * components stand in for things that are drawn.
 */
#include "platform/anim/Tween.h"

#include "platform/render/Fadeable.h"
#include "support/GameTest.h"

using TweenTest = GameTest;

namespace {

// The kind is a template argument, so each kind is a component type of its own and several can sit
// on one object.
template <Fadeable::Kind TheKind> class Glass : public Fadeable {
public:
    float Alpha() const override { return m_alpha; }
    void SetAlpha(float alpha) override { m_alpha = alpha; }
    Kind FadeKind() const override { return TheKind; }

private:
    float m_alpha = 1;
};

using PaneWidget = Glass<Fadeable::Kind::Widget>;
using PanePicture = Glass<Fadeable::Kind::Picture>;
using PaneMaterial = Glass<Fadeable::Kind::Material>;

}

TEST_F(TweenTest, TweenGoesFromThePresentValueExactlyToItsEnd) {
    Ref<Object> box = Object::Make("box");
    box->SetPosition({1, 0, 0});
    std::string finished;
    Ref<TweenPosition> tween = TweenPosition::Begin(box, 0.5f, {0.1f, 0.7f, 0});
    tween->onFinished = [&](Tween& ended) { finished += ended.Owner().Name(); };
    // The start was taken in Begin, so this place is simply overwritten. Half-way, x is (1 + 0.1)
    // / 2 = 0.55 and not (9 + 0.1) / 2.
    box->SetPosition({9, 9, 9});
    EXPECT_EQ(box->Position(), Vec3(9));
    AdvanceFor(0.25f);
    EXPECT_TRUE(Same(box->Position(), {0.55f, 0.35f, 0}));
    AdvanceFor(1);
    // Compared exactly: the end value itself must be set, without rounding from the blend.
    EXPECT_EQ(box->Position(), Vec3(0.1f, 0.7f, 0));
    EXPECT_EQ(finished, "box");

    // With no duration the end value is there when Begin returns, before any frame.
    TweenPosition::Begin(box, 0, {5, 0, 0});
    EXPECT_EQ(box->Position().x, 5);
    EXPECT_FALSE(TweenPosition::Begin(nullptr, 1, {5, 0, 0}));
}

TEST_F(TweenTest, AnotherTweenOfAKindTakesOverButKeepsDelayAndTimeBase) {
    Ref<Object> box = Object::Make("box");
    box->SetScale(0);
    Ref<TweenScale> first = TweenScale::Begin(box, 1, Vec3(1));
    first->SetStyle(PlayStyle::PingPong);
    first->SetCurve(Curve::EaseIn);
    first->SetDelay(0.25f);
    first->SetTimeBase(TimeBase::Game);
    first->onFinished = [](Tween&) { ADD_FAILURE() << "the first tween never ends"; };
    TweenPosition::Begin(box, 1, {8, 0, 0});
    // The delay takes 0.25 of this, so the scale tween has run for half its duration.
    AdvanceFor(0.75f);

    float reached = box->Scale().x;
    EXPECT_GT(reached, 0);
    // Begin gives back the same component. Curve, style and onFinished start afresh, while the
    // delay and the time base stay: the scale holds for 0.25, then half of 0.5 adds an even half.
    // The position tween beside it is of another kind and isn't disturbed.
    EXPECT_EQ(TweenScale::Begin(box, 0.5f, Vec3(reached + 1)), first);
    AdvanceFor(0.25f);
    EXPECT_EQ(box->Scale().x, reached);
    AdvanceFor(0.25f);
    EXPECT_FLOAT_EQ(box->Scale().x, reached + 0.5f);
    EXPECT_EQ(box->Position().x, 8);
    // The kept game time base makes the scale stand still now.
    Clock::SetScale(0);
    AdvanceFor(1);
    EXPECT_FLOAT_EQ(box->Scale().x, reached + 0.5f);
}

TEST_F(TweenTest, NewTweenGoesOnWhileTheGameStandsStillAndWaitsWhileHidden) {
    Ref<Object> box = Object::Make("box");
    TweenPosition::Begin(box, 1, {64, 0, 0});
    Clock::SetScale(0);
    AdvanceFor(0.25f);
    EXPECT_EQ(box->Position().x, 16);
    // The hidden second isn't counted: the tween goes on from 16 and reaches 32 after another
    // quarter.
    box->SetActive(false);
    AdvanceFor(1);
    EXPECT_EQ(box->Position().x, 16);
    box->SetActive(true);
    AdvanceFor(0.25f);
    EXPECT_EQ(box->Position().x, 32);
}

TEST_F(TweenTest, CurvesAndStylesShapeTheWay) {
    struct Case {
        Curve curve;
        PlayStyle style;
        float quarter, half, threeHalves; // after these parts of the duration
    };
    // At 1.5 durations, Once rests at its end, Loop is half through its second round, and PingPong
    // is half-way back. EaseOut in a loop therefore shows the same 0.7071 as at half.
    for (const Case& expected : {Case{Curve::Linear, PlayStyle::Once, 0.25f, 0.5f, 1},
                                 Case{Curve::EaseIn, PlayStyle::Once, 0.0761f, 0.2929f, 1},
                                 Case{Curve::EaseOut, PlayStyle::Loop, 0.3827f, 0.7071f, 0.7071f},
                                 Case{Curve::EaseInOut, PlayStyle::PingPong, 0.1464f, 0.5f, 0.5f},
                                 Case{Curve::BounceIn, PlayStyle::Once, 0.0273f, 0.2344f, 1},
                                 Case{Curve::BounceOut, PlayStyle::Once, 0.4727f, 0.7656f, 1}}) {
        Ref<Object> box = Object::Make("box");
        Ref<TweenPosition> tween = TweenPosition::Begin(box, 1, {1, 0, 0});
        tween->SetCurve(expected.curve);
        tween->SetStyle(expected.style);
        AdvanceFor(0.25f);
        EXPECT_NEAR(box->Position().x, expected.quarter, 1e-4f) << NameOf(expected.curve);
        AdvanceFor(0.25f);
        EXPECT_NEAR(box->Position().x, expected.half, 1e-4f) << NameOf(expected.curve);
        AdvanceFor(1);
        EXPECT_NEAR(box->Position().x, expected.threeHalves, 1e-4f) << NameOf(expected.curve);
        // Four more durations are four whole loops or two trips there and back, so the value must
        // be the same again.
        AdvanceFor(4);
        EXPECT_NEAR(box->Position().x, expected.threeHalves, 1e-4f) << NameOf(expected.curve);
    }
}

TEST_F(TweenTest, AlphaFadesTheFirstThingThatCan) {
    Ref<Object> window = Object::Make("window"), label = Object::Make("label", window);
    Ref<PaneMaterial> below = label->Add<PaneMaterial>();
    Ref<PaneWidget> text = label->Add<PaneWidget>();
    // Without a duration the alpha is set at once. The target is sought anew each time: the object
    // itself comes before what is below it, and on one object a widget comes before a picture and
    // a picture before a material.
    auto fade = [&] { TweenAlpha::Begin(window, 0, 0.25f); };
    fade();
    EXPECT_EQ(text->Alpha(), 0.25f);
    Ref<PaneMaterial> material = window->Add<PaneMaterial>();
    fade();
    EXPECT_EQ(material->Alpha(), 0.25f);
    Ref<PanePicture> picture = window->Add<PanePicture>();
    fade();
    EXPECT_EQ(picture->Alpha(), 0.25f);
    Ref<PaneWidget> widget = window->Add<PaneWidget>();
    fade();
    EXPECT_EQ(widget->Alpha(), 0.25f);
    EXPECT_EQ(below->Alpha(), 1);
}

TEST_F(TweenTest, TurnsTakeTheShortWayUnlessBothEndsAreGiven) {
    Ref<Object> wheel = Object::Make("wheel");
    wheel->SetAngles({0, 0, 350});
    // From 350 to 30 the short way is 40 degrees forward through 360, so half of it ends at 10;
    // going backward would pass 190.
    Ref<TweenRotation> tween = TweenRotation::Begin(wheel, 1, {0, 0, 30});
    AdvanceFor(0.5f);
    EXPECT_NEAR(wheel->Angles().z, 10, 1e-3f);
    tween = TweenRotation::Begin(wheel, 1, {0, 0, 360});
    // With both ends given the numbers count as they are: 0 to 360 is a full turn with 180 in its
    // middle, where the short way would be no turn at all.
    tween->SetFrom({0, 0, 0});
    AdvanceFor(0.5f);
    EXPECT_NEAR(wheel->Angles().z, 180, 1e-3f);
}
