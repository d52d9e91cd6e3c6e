/*
 * Drags a list with simulated fingers and checks where its content comes to rest. The fixture
 * builds the list and its bar from markup and runs one frame, so tests start with everything laid
 * out and scrolled to 0. Content of 1000 in a view of 300 can move by 700, and going towards the
 * end raises the list's y. Fingers are moved by Drag, or step by step through Input with a frame
 * after each step.
 */
#include "support/GameTest.h"

#include "platform/render/Camera.h"
#include "platform/ui/Button.h"
#include "platform/ui/ScrollView.h"
#include "platform/ui/Sprite.h"

namespace {

// Ten rows of 100 in a view of 300.
class ScrollViewTest : public GameTest {
protected:
    ScrollViewTest() {
        Object::Make("camera")->Add<Camera>()->SetFlatHeight(720);
        std::string rows;
        // Row 0 touches the upper edge of the view, and row 1 lies in its middle, at y 0.
        for (int i = 0; i < 10; ++i)
            rows += fmt::format(
                R"(<Sprite name="row{}" at="0 {}" width="200" height="100" Collider.size="200 100"/>)", i,
                100 - 100 * i);
        window = Make(fmt::format(R"(<Object>
            <Panel name="list" clip="0 0 200 300" ScrollView.verticalBar="bar">{}</Panel>
            <ScrollBar name="bar" at="120 0" Sprite.width="10" Sprite.height="300">
                <Sprite name="thumb" width="10"/>
            </ScrollBar>
        </Object>)",
                                  rows));
        view = window->GetBelow<ScrollView>();
        Advance();
    }

    Ref<Object> Row(int number) { return window->FindBelow(fmt::format("row{}", number)); }
    // What the player has scrolled to.
    float Scrolled() { return view->Owner().Position().y; }
    Ref<Widget> Thumb() { return window->FindBelow("thumb")->Get<Widget>(); }

    Ref<Object> window;
    Ref<ScrollView> view;
};

}

TEST_F(ScrollViewTest, ContentFollowsTheFingerGoesOnAndStaysWithinBounds) {
    bool finished = false, pressed = false;
    view->onDragFinished = [&] { finished = true; };
    Row(1)->Add<Button>()->onClick = [&] { pressed = true; };
    Drag(Row(1), {30, 150});
    EXPECT_TRUE(finished);
    EXPECT_FALSE(pressed);
    float released = Scrolled();
    EXPECT_NEAR(released, 150, 30);
    EXPECT_EQ(view->Owner().Position().x, 0);
    // Asked right after the release, this already tells where the glide will end.
    float rest = released + view->WayToRest().y;
    AdvanceFor(2);
    EXPECT_GT(Scrolled(), released + 50);
    EXPECT_NEAR(Scrolled(), rest, 5);
    // The clip area moves against the content, so its lower edge stays at -150 on the screen.
    EXPECT_EQ(view->Owner().Get<Panel>()->ClipArea().y + Scrolled(), -150);

    for (float way : {-300.0f, 300.0f}) {
        for (int i = 0; i < 8; ++i) {
            // Takes whatever lies in the middle by now, as the rows have moved since the last
            // drag.
            Drag(Touch::At({640, 360}), {0, way});
            AdvanceFor(1);
        }
        EXPECT_NEAR(Scrolled(), way < 0 ? 0 : 700, 0.01f);
    }
}

TEST_F(ScrollViewTest, DragGoesOnWhenTheTouchedRowIsTakenAway) {
    Input::FingerDown(1, PlaceOf(Row(1)));
    Advance();
    Row(1)->SetActive(false);
    Input::FingerMove(1, {640, 460});
    Advance();
    Input::FingerMove(1, {640, 480});
    Advance();
    // Counted from where the finger went down: 480 - 360 = 120, so nothing is lost with the row.
    EXPECT_NEAR(Scrolled(), 120, 0.01f);
    // The finger is still down when its list goes.
    Destroy(&view->Owner());
    Advance();
}

TEST_F(ScrollViewTest, RestingFingerHoldsTheContent) {
    Vec2 start = PlaceOf(Row(1));
    Input::FingerDown(1, start);
    Advance();
    for (float way : {50.0f, 100.0f}) {
        Input::FingerMove(1, start + Vec2(0, way));
        Advance();
    }
    // The pause takes the speed out of the drag; a finger lifted while moving would send the
    // content past 100.
    AdvanceFor(0.2f);
    Input::FingerUp(1);
    AdvanceFor(1);
    EXPECT_NEAR(Scrolled(), 100, 2);
}

TEST_F(ScrollViewTest, HiddenUnderTheFingerItIsWithinBoundsWhenItIsBack) {
    Input::FingerDown(1, PlaceOf(Row(1)));
    Advance();
    Input::FingerMove(1, {640, 260});
    AdvanceFor(0.5f);
    EXPECT_LT(Scrolled(), -40);
    // The finger isn't lifted in this test, so hiding has to end the drag.
    window->SetActive(false);
    Advance();
    window->SetActive(true);
    Advance();
    EXPECT_NEAR(Scrolled(), 0, 0.01f);
}

TEST_F(ScrollViewTest, GapsBetweenTheRowsDragTheirOwnListAlone) {
    Ref<Object> outer = Make(R"(
        <Panel clip="0 0 600 600" ScrollView.direction="Vertical">
            <Sprite width="600" height="2000"/>
            <Panel name="inner" clip="0 0 200 300" ScrollView.direction="Vertical">
                <Sprite at="0 100"/>
                <Sprite at="0 -800"/>
            </Panel>
        </Panel>)");
    Advance();
    Ref<Object> inner = outer->Find("inner");
    // The sprites at 100 and -800 leave the middle of the inner panel bare, so the finger meets no
    // row.
    Drag(inner, {0, 100});
    EXPECT_GT(inner->Position().y, 80);
    EXPECT_EQ(outer->Position().y, 0);
}

TEST_F(ScrollViewTest, BarShowsTheVisiblePartAndMovesIt) {
    // The thumb gets the visible share, 300 * 300 / 1000 = 90, and at the start its middle is at
    // 150 - 45 = 105.
    EXPECT_EQ(Thumb()->Height(), 90);
    EXPECT_NEAR(Thumb()->Owner().Position().y, 105, 0.01f);
    Ref<Object> bar = window->FindBelow("bar");
    Drag(bar, {0, -75});
    // The thumb has 300 - 90 = 210 to go for 700 of content, so 75 is worth 250. The drag begins
    // below the thumb and still moves it by the distance, without a jump.
    EXPECT_NEAR(Scrolled(), 250, 1);
    EXPECT_NEAR(Thumb()->Owner().Position().y, 30, 1);
    view->SetBars({}, {});
    Drag(bar, {0, 75});
    EXPECT_NEAR(Scrolled(), 250, 1);

    view->SetBars({}, bar->Get<ScrollBar>());
    // Three rows are left, which fill the view exactly and need no bar.
    for (int i = 3; i < 10; ++i) Row(i)->SetActive(false);
    view->ResetToStart();
    EXPECT_EQ(Scrolled(), 0);
    EXPECT_EQ(bar->Get<Widget>()->Alpha(), 0);
    EXPECT_NE(Touch::At(PlaceOf(bar)), bar);

    // Shown by hand, so that the next check can't pass on the old value.
    bar->Get<Widget>()->SetAlpha(1);
    for (int i = 0; i < 3; ++i) Row(i)->SetActive(false);
    view->Refresh();
    EXPECT_EQ(bar->Get<Widget>()->Alpha(), 0);
}

TEST_F(ScrollViewTest, WithoutElasticDragTheBoundsAreHard) {
    view->SetElastic(false);
    Drag(Row(1), {0, -100});
    EXPECT_NEAR(Scrolled(), 0, 0.01f);
    view->SetEnabled(false);
    Drag(Row(1), {0, 100});
    EXPECT_NEAR(Scrolled(), 0, 0.01f);
}
