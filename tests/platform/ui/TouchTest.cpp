/*
 * Plays fingers on widgets and checks which object hears of them, and in what order. A Witness
 * adds a word to its string for each call, so a whole touch can be compared as one text, such as
 * "press release click ". Fingers go down, move and lift through Input, and the widgets hear of it
 * in the next frame. A widget that heard a press also hears a release, even if it is hidden or
 * destroyed meanwhile; a click needs more than that, and most tests are about what prevents it.
 */
#include "support/GameTest.h"

#include "platform/render/Camera.h"
#include "platform/ui/Button.h"
#include "platform/ui/Panel.h"

namespace {

// Writes down what it hears.
class Witness : public Component, public TouchListener {
public:
    void OnPress(const TouchInfo&) override { Hear("press "); }
    void OnDrag(const TouchInfo& touch) override {
        // A finger that moved by 4 still trembles and may click; one that moved far drags.
        Hear(touch.hasMoved ? "drag " : "tremble ");
        if (clicksOnlyInPlace) Touch::ClickOnlyInPlace();
    }
    void OnRelease(const TouchInfo&) override {
        Hear("release ");
        // Empty in all tests but one, so this usually has nothing to destroy.
        Destroy(takesAlong);
    }
    void OnClick(const TouchInfo&) override { Hear("click "); }
    void OnWheel(float steps) override {
        const TouchInfo& touch = Touch::Current();
        // Turns the point that was hit back into screen units, which shows that camera and hit are
        // set for the wheel as well.
        Hear(fmt::format("wheel {} at {} ", steps, touch.camera->ToScreen(touch.hit).x));
    }
    // Also copies the whole text to the shared string, where it can be read after the witness is
    // destroyed.
    void Hear(std::string_view what) { last = heard += what; }

    std::string heard;
    bool clicksOnlyInPlace = false;
    Ref<Object> takesAlong;
    static inline std::string last;
    FIELDS(clicksOnlyInPlace)
};
REGISTER(Witness)

class TouchTest : public GameTest {
protected:
    TouchTest() { Object::Make("camera")->Add<Camera>()->SetFlatHeight(720); }

    // A reference, so tests can take the text out with std::exchange and start afresh.
    static std::string& HeardBy(const Ref<Object>& object) { return object->Get<Witness>()->heard; }
};

}

TEST_F(TouchTest, FrontmostColliderThatIsOnGetsTheFinger) {
    Ref<Object> window = Make(R"(<Object>
        <Panel name="back" number="1"><Witness name="cover" Collider.size="1000 600"/></Panel>
        <Panel name="front" number="2" clip="0 0 200 200">
            <Witness name="low" Collider.size="100 100" Sprite.depth="1"/>
            <Witness name="high" Collider.size="100 100" Sprite.depth="2"/>
            <Witness name="cut" at="150 0" Collider.size="100 100"/>
        </Panel>
    </Object>)");
    auto part = [&](const char* name) { return window->FindBelow(name); };
    EXPECT_EQ(Touch::At(PlaceOf(part("low"))), part("high"));
    part("high")->Get<Collider>()->SetEnabled(false);
    EXPECT_EQ(Touch::At(PlaceOf(part("low"))), part("low"));
    // The clip region ends at 100 and the middle of this one is at 150, so the finger goes through
    // to the cover.
    EXPECT_EQ(Touch::At(PlaceOf(part("cut"))), part("cover"));
    part("low")->SetActive(false);
    // All three share the same middle; with the upper two off, the cover is next.
    EXPECT_EQ(Touch::At(PlaceOf(part("cover"))), part("cover"));
    Camera::InOrder()[0]->SetEnabled(false);
    EXPECT_FALSE(Touch::At({640, 360}));
}

TEST_F(TouchTest, ReleaseAlwaysComesAndAClickOnlyWhereTheWidgetStillIs) {
    struct Case {
        const char* what;
        std::function<void(const Ref<Object>&)> happens;
        const char* heard;
    } cases[] = {
        {"nothing", [](auto&) {}, "press release click "},
        {"moved a little",
         [](auto&) {
             Input::FingerMove(1, {644, 360});
         },
         "press tremble release click "},
        {"left",
         [](auto&) {
             Input::FingerMove(1, {900, 360});
         },
         "press drag release "},
        {"hidden", [](auto& object) { object->SetActive(false); }, "press release "},
        {"hidden for a moment",
         [this](auto& object) {
             // The frame in between matters: the object is back before the finger lifts, and the
             // click is lost all the same.
             object->SetActive(false);
             Advance();
             object->SetActive(true);
         },
         "press release "},
        {"about somebody else", [](auto& object) { object->template Get<Collider>()->SetSubject(1); },
         "press release "},
        {"untouchable", [](auto& object) { object->template Get<Collider>()->SetEnabled(false); },
         "press release "},
        {"destroyed", [](auto& object) { Destroy(object); }, "press release "},
        {"robbed of what hears it", [](auto& object) { Destroy(object->template Get<Witness>()); },
         "press release "},
        {"disabled for a moment",
         [this](auto& object) {
             object->template Get<Witness>()->SetEnabled(false);
             Advance();
             object->template Get<Witness>()->SetEnabled(true);
         },
         "press release "},
    };
    for (const Case& test : cases) {
        SCOPED_TRACE(test.what);
        Ref<Object> object = Make(R"(<Witness Collider.size="100 100"/>)");
        Ref<Witness> witness = object->Get<Witness>();
        Input::FingerDown(1, PlaceOf(object));
        Advance();
        test.happens(object);
        Advance();
        Input::FingerUp(1);
        Advance();
        // Where the witness is gone, its Ref is empty and the shared copy speaks for it.
        EXPECT_EQ(witness ? witness->heard : Witness::last, test.heard);
        Destroy(object);
        // Without the wait, the next case would be a quick second touch on something new and get
        // no click.
        AdvanceFor(0.5f);
    }
}

TEST_F(TouchTest, TapWithinOneFrameIsAClickAndADragMayBeNone) {
    Ref<Object> object = Make(R"(<Witness Collider.size="600 600" clicksOnlyInPlace="true"/>)");
    Input::FingerDown(1, PlaceOf(object));
    // Both happen before a frame passes, and none of the three calls may be dropped.
    Input::FingerUp(1);
    Advance();
    EXPECT_EQ(std::exchange(HeardBy(object), ""), "press release click ");
    // The finger stays well within the 600 of the collider, so it is the call to ClickOnlyInPlace
    // that costs the click.
    Drag(object, {100, 0}, 1);
    EXPECT_EQ(std::exchange(HeardBy(object), ""), "press drag release ");
    // This finger isn't down; it just gives the wheel a place.
    Input::FingerMove(0, PlaceOf(object));
    Input::TurnWheel(-2);
    Advance();
    EXPECT_EQ(HeardBy(object), "wheel -2 at 640 ");
}

TEST_F(TouchTest, QuickSecondTouchClicksOnlyWhatLayThereTheFirstTime) {
    Ref<Object> window = Make(R"(<Object>
        <Witness name="first" Collider.size="100 100"/>
        <Witness name="later" active="false" Collider.size="100 100" Sprite.depth="1"/>
    </Object>)");
    Ref<Object> first = window->FindBelow("first"), later = window->FindBelow("later");
    // The second tap is as quick as those below, but finds the same object and clicks.
    for (int i = 0; i < 2; ++i) Tap(first);
    EXPECT_EQ(HeardBy(first), "press release click press release click ");

    later->SetActive(true);
    // It now lies on top of the first, where the last tap was, so a quick tap must not click it.
    Tap(later);
    EXPECT_EQ(HeardBy(later), "press release ");
    later->SetX(100); // another place
    Tap(later);
    EXPECT_EQ(std::exchange(HeardBy(later), ""), "press release press release click ");

    later->SetActive(false); // the same button, with another question
    // Object and place are the same as for the last tap, but having been away makes it new.
    later->SetActive(true);
    Tap(later);
    AdvanceFor(0.5f);
    Tap(later);
    EXPECT_EQ(HeardBy(later), "press release press release click ");
}

TEST_F(TouchTest, WhatLayBeneathAWindowIsClickedOnlyWhenThatHasFaded) {
    Ref<Object> beneath = Make(R"(<Witness Collider.size="100 100"/>)");
    Ref<Object> window = Make(R"(<Panel number="1"><Button name="close" Collider.size="100 100"/></Panel>)");
    window->FindBelow("close")->Get<Button>()->onClick = [&] { Destroy(window); };
    Tap(beneath); // the window
    // Longer than the half second that is enough elsewhere: what a window covered has to wait
    // until that has faded.
    AdvanceFor(0.7f);
    Tap(beneath);
    EXPECT_EQ(HeardBy(beneath), "press release ");
    // Brings the wait to at least 0.9 seconds. The tap before hit the same object, so it doesn't
    // stand in the way of this click.
    AdvanceFor(0.2f);
    Tap(beneath);
    EXPECT_EQ(HeardBy(beneath), "press release press release click ");
}

TEST_F(TouchTest, ButtonThatClosesItsWindowEndsTheClick) {
    Ref<Object> object = Make(R"(<Button Witness.enabled="true" Collider.size="100 100"/>)");
    // The button hears the click before the witness on the same object, which is gone by its turn.
    object->Get<Button>()->onClick = [&] { Destroy(object); };
    Tap(object);
    EXPECT_EQ(Witness::last, "press release ");
}

TEST_F(TouchTest, EachFingerHasItsOwnWidget) {
    Ref<Object> left = Make(R"(<Witness at="-200 0" Collider.size="100 100"/>)");
    Ref<Object> right = Make(R"(<Witness at="200 0" Collider.size="100 100"/>)");
    Input::FingerDown(1, PlaceOf(left));
    Advance();
    Input::FingerDown(2, PlaceOf(right));
    Input::FingerUp(1);
    Advance();
    EXPECT_EQ(HeardBy(left), "press release click ");
    // Its own finger is still down; the other one lifting means nothing to it.
    EXPECT_EQ(HeardBy(right), "press ");
}

TEST_F(TouchTest, WidgetThatIsDestroyedBecauseAnotherWasAlsoLosesItsFinger) {
    Ref<Object> first = Make(R"(<Witness at="-200 0" Collider.size="100 100"/>)");
    Ref<Object> second = Make(R"(<Witness at="200 0" Collider.size="100 100"/>)");
    Input::FingerDown(1, PlaceOf(first));
    Input::FingerDown(2, PlaceOf(second));
    Advance();
    // The second hears its release while it is being destroyed, and destroys the first from within
    // that call.
    second->Get<Witness>()->takesAlong = first;
    DestroyAfter(second, 0); // at the end of the frame
    Advance();
    EXPECT_FALSE(first);
    EXPECT_EQ(Witness::last, "press release ");
    // Both fingers are still down, with their widgets gone, and one more frame has to get by.
    Advance();
}
