/*
 * Checks what the finger moves: a single object, a map within its frame, and strips of cards that
 * centre or shrink. The objects come from small templates, Drag plays the finger in a given number
 * of steps, and the tests then compare places, scales and the callbacks that were heard.
 */
#include "platform/anim/Spring.h"
#include "platform/render/Camera.h"
#include "platform/ui/Sprite.h"
#include "support/GameTest.h"
#include "ui/CpDrag.h"
#include "ui/CpDragObject.h"
#include "ui/CpGridCard.h"

namespace {

class DragTest : public GameTest {
protected:
    DragTest() { Object::Make("camera")->Add<Camera>()->SetFlatHeight(720); }

    // Five cards, 200 apart, the third of which is in the middle.
    Ref<Object> MakeStrip(std::string_view strKind) {
        std::string cards;
        for (int i = 0; i < 5; ++i)
            cards += fmt::format(
                R"(<Sprite name="card{}" at="{} 0" width="100" height="100" Collider.enabled="true"/>)", i,
                200 * i - 400);
        // The closing tag takes strKind only up to its first space, so that attributes may follow
        // the name. Without a space, find gives npos and the whole text is used.
        return Make(fmt::format(R"(<Panel name="view" clip="0 0 600 300" ScrollView.direction="Horizontal">
            <{}>{}</{}></Panel>)",
                                strKind, cards, strKind.substr(0, strKind.find(' '))));
    }
};

}

TEST_F(DragTest, ObjectFollowsTheFingerAlongItsAxesAndTells) {
    Ref<Object> hero = Make(R"(<CpDrag Scale="1 0 1" Collider.size="100 100"/>)");
    std::string heard;
    Ref<CpDrag> drag = hero->Get<CpDrag>();
    drag->onDragStart = [&](CpDrag&) { heard += "start "; };
    drag->onDraging = [&](CpDrag& self) { heard += self.m_vecLast.x > 0 ? "on " : "back "; };
    drag->onDragFinished = [&](CpDrag&) { heard += "end "; };

    // A spring is pulling the object to 900 when the finger takes hold. It has to let go, or the
    // object would not end at 90.
    SpringPosition::Begin(hero, {900, 0, 0});
    Drag(hero, {90, 60}, 3);
    EXPECT_EQ(heard, "start on on on end ");
    EXPECT_NEAR(hero->Position().x, 90, 0.01f);
    // The scale of 0 for y suppresses the 60 that the finger moves upwards.
    EXPECT_EQ(hero->Position().y, 0);
    heard.clear();
    Drag(hero, {3, 0}, 1); // a tremble
    // Too short a way to count as a drag: neither start nor movement is told, but the end is.
    EXPECT_EQ(heard, "end ");
}

TEST_F(DragTest, MapStaysBelowItsFrame) {
    Ref<Object> frame = Make(R"(<Panel clip="0 0 300 300">
        <CpDragObject target="map" restrictWithinPanel="true" dragEffect="None" Collider.size="600 300">
            <Sprite name="map" width="600" height="300"/></CpDragObject></Panel>)");
    Ref<Object> map = frame->FindBelow("map");
    // The map is twice as wide as the frame, so it can move by 150 to each side until its edge
    // shows. It is just as high as the frame and cannot move up at all.
    Drag(frame->Child(0), {100, 50});
    EXPECT_NEAR(map->Position().x, 100, 0.01f);
    EXPECT_NEAR(map->Position().y, 0, 0.01f);
    Drag(frame->Child(0), {200, 0});
    EXPECT_NEAR(map->Position().x, 150, 0.01f);
}

TEST_F(DragTest, ListStopsWithAnEntryInTheMiddle) {
    Ref<Object> view = MakeStrip("CpCenterOnChild");
    Ref<CpCenterOnChild> centring = view->GetBelow<CpCenterOnChild>();
    EXPECT_EQ(centring->centeredObject()->Name(), "card2");
    int nStarted = 0, nFinished = 0;
    centring->onStart = [&] { ++nStarted; };
    centring->onFinished = [&] { ++nFinished; };
    AdvanceFor(1);

    // Let go at speed, it goes on to the card that it would have reached.
    Drag(view->FindBelow("card2"), {-130, 0}, 4);
    // The finger covers 130 of the 200 between two cards, which is already more than half. How far
    // the momentum adds to that is left open, so no card is named.
    EXPECT_NE(centring->centeredObject()->Name(), "card2");
    Ref<Object> reached = centring->centeredObject();
    AdvanceFor(2);
    EXPECT_NEAR(reached->WorldPosition().x, 0, 0.01f);
    EXPECT_EQ(nStarted, 1);
    EXPECT_EQ(nFinished, 1);

    // A hidden card cannot stay in the middle, though it is still the nearest.
    reached->SetActive(false);
    centring->Recenter();
    EXPECT_NE(centring->centeredObject(), reached);
}

TEST_F(DragTest, CardsShrinkToTheSidesAndStandEdgeToEdge) {
    Ref<Object> view = MakeStrip(R"(CpGridCard Panel="view")");
    Advance();
    auto card = [&](int i) { return view->FindBelow(fmt::format("card{}", i)); };
    EXPECT_EQ(card(2)->Scale().x, 1);
    // A card 200 from the middle gets 0.76. The distance is the one in the template, not the one
    // at which the card ends up.
    EXPECT_NEAR(card(3)->Scale().x, 1 - 200 * 0.6f / 500, 0.001f);
    for (int i = 0; i < 4; ++i) {
        // 165 is half the width of a card at full scale. The middle card and its neighbour thus
        // stand 165 * 1.76 = 290.4 apart.
        float fHalves = 165 * (card(i)->Scale().x + card(i + 1)->Scale().x);
        EXPECT_NEAR(card(i + 1)->Position().x - card(i)->Position().x, fHalves, 0.01f) << i;
    }
}

TEST_F(DragTest, CentringNeedsAScrollView) {
    Ref<CpCenterOnChild> centring = Object::Make("list")->Add<CpCenterOnChild>();
    // Without a scroll view above it the component switches itself off and logs the reason.
    EXPECT_FALSE(centring->IsEnabled());
    EXPECT_TRUE(Logged("CpCenterOnChild requires ScrollView on a parent object in order to work"));
}
