/*
 * Checks the way from world to screen and back, the order of cameras, what a camera sees and which
 * collider a ray hits. Screen places are pixels counted from the bottom left, and their z is the
 * distance in front of the camera. RayThrough turns such a place into a ray, and HitBy returns the
 * nearest enabled collider on a layer that the camera shows. The numbers assume a screen of 1280
 * by 720 until a test changes it.
 */
#include "platform/render/Camera.h"
#include "platform/render/Canvas.h"
#include "platform/scene/Collider.h"
#include "support/GameTest.h"

namespace {

Ref<Camera> MakeCamera(std::string name, float depth = 0) {
    Ref<Camera> camera = Object::Make(std::move(name))->Add<Camera>();
    camera->SetDepth(depth);
    return camera;
}

// Of the interface: one unit a pixel on a screen of 720 lines.
Ref<Camera> MakeFlatCamera() {
    Ref<Camera> camera = MakeCamera("flat");
    camera->SetFlatHeight(720);
    return camera;
}

Ref<Collider> MakeBox(std::string name, const Vec3& position, const Vec3& size) {
    Ref<Collider> box = Object::Make(std::move(name))->Add<Collider>();
    box->Owner().SetPosition(position);
    box->SetSize(size);
    return box;
}

}

TEST_F(GameTest, PlacesOnTheScreenAndInTheWorldCorrespond) {
    Ref<Camera> flat = MakeFlatCamera(), deep = MakeCamera("deep");
    // The middle of the screen is (640, 360), and one unit is one pixel. A flat camera also places
    // what lies behind it.
    EXPECT_TRUE(Same(flat->ToScreen({100, 50, -300}), {740, 410, -300}));
    deep->SetFieldOfView(90);
    // At 90 degrees the view reaches as far up as the distance, here 10. The point is thus on the
    // upper edge, and 360 pixels right of the middle.
    EXPECT_TRUE(Same(deep->ToScreen({10, 10, 10}), {1000, 720, 10}));

    deep->Owner().SetPosition({3, 4, 24});
    deep->Owner().SetAngles({20, 180, 0});
    for (const Ref<Camera>& camera : {flat, deep}) {
        for (Rect part : {Rect{0, 0, 1, 1}, Rect{0.5f, 0.25f, 0.25f, 0.5f}}) {
            camera->SetScreenPart(part);
            Vec3 screen(700, 300, 8), back = camera->ToScreen(camera->ToWorld(screen));
            EXPECT_LT(glm::distance(back, screen), 0.01f);
            Ray ray = camera->RayThrough(screen);
            // Every point of the ray must appear at the place it was made from, whatever its
            // distance.
            EXPECT_LT(glm::distance(Vec2(camera->ToScreen(ray.origin + ray.direction * 50.0f)), Vec2(screen)),
                      0.01f);
        }
    }
    Screen::SetSize(1440, 720);
    // The loop left a smaller part of the screen set, which would move the middle.
    flat->SetScreenPart({0, 0, 1, 1});
    EXPECT_TRUE(Same(flat->ToScreen({0, 0, 0}), {720, 360, 0}));
}

TEST_F(GameTest, CamerasAreInOrderAndMainOnlyWhileOn) {
    EXPECT_FALSE(Camera::Main());
    Ref<Camera> world = MakeCamera("world", 1), windows = MakeCamera("windows", 2);
    world->Owner().SetTag("MainCamera");
    EXPECT_EQ(Camera::InOrder(), (List<Ref<Camera>>{world, windows}));
    world->SetDepth(3);
    // Lower depths come first, and a changed depth counts at the next call.
    EXPECT_EQ(Camera::InOrder(), (List<Ref<Camera>>{windows, world}));
    EXPECT_EQ(Camera::Main(), world);
    world->SetEnabled(false);
    EXPECT_FALSE(Camera::Main());
    Destroy(windows);
    EXPECT_TRUE(Camera::InOrder().empty());
}

TEST_F(GameTest, CameraSeesWhatLiesInItsView) {
    Ref<Camera> camera = MakeCamera("camera");
    camera->SetFar(100);
    EXPECT_TRUE(camera->Sees({0, 0, 10}, Vec3(1)));
    // The box reaches from 9 to 13, so its centre may lie outside the view while its edge is
    // inside. The one at 15 begins at 13 and is missed.
    EXPECT_TRUE(camera->Sees({11, 0, 10}, Vec3(4)));
    // The camera is inside this box, and none of the corners is in view.
    EXPECT_TRUE(camera->Sees({0, 0, 0}, Vec3(500)));
    EXPECT_FALSE(camera->Sees({15, 0, 10}, Vec3(4)));
    EXPECT_FALSE(camera->Sees({0, 9, 10}, Vec3(2)));
    EXPECT_FALSE(camera->Sees({0, 0, -3}, Vec3(4)));
    // The box begins at 101, just beyond the far limit of 100.
    EXPECT_FALSE(camera->Sees({0, 0, 103}, Vec3(4)));
}

TEST_F(GameTest, RayHitsTheNearestBoxThatItsCameraShows) {
    Ref<Camera> camera = MakeCamera("camera");
    Ref<Collider> far = MakeBox("far", {0, 0, 20}, Vec3(4)), near = MakeBox("near", {0, 0, 10}, Vec3(1));
    Ray ray = camera->RayThrough({640, 360});
    EXPECT_EQ(HitBy(ray, *camera), near);
    // The front face is at 9.5. The distance is 0.1 less because the ray starts that far in front
    // of the camera.
    EXPECT_NEAR(*near->Hit(ray), 9.4f, 1e-4f);

    near->SetEnabled(false);
    EXPECT_EQ(HitBy(ray, *camera), far);
    // A collider that is off cannot be hit but still knows its bounds.
    EXPECT_TRUE(Same(near->WorldBounds().centre, {0, 0, 10}));
    near->SetEnabled(true);
    near->Owner().SetLayer(5);
    // The mask has one bit a layer, and this clears the fifth alone.
    camera->SetLayers(~(1u << 5));
    EXPECT_EQ(HitBy(ray, *camera), far);
    Destroy(far);
    EXPECT_FALSE(HitBy(ray, *camera));
}

TEST_F(GameTest, TurnedAndFlattenedBoxesAreHitWhereTheyAre) {
    Ref<Camera> camera = MakeFlatCamera();
    Ref<Collider> button = MakeBox("button", {0, 0, -300}, {200, 20, 0});
    // The offset turns with the object: 100 to the right becomes 100 up. The button then covers
    // 630 to 650 across and 360 to 560 upwards on the screen, which decides the three touches
    // below.
    button->SetCentre({100, 0, 0});
    button->Owner().SetAngles({0, 0, 90});
    auto touched = [&](Vec2 place) { return static_cast<bool>(HitBy(camera->RayThrough(place), *camera)); };
    EXPECT_TRUE(touched({645, 550}));
    EXPECT_FALSE(touched({660, 550}));
    EXPECT_FALSE(touched({645, 350}));
    EXPECT_LT(glm::distance(button->WorldBounds().size, {20, 200, 0}), 0.001f);
    // Half the height leaves 635 to 645 across after the turn. A box without depth must still be
    // hit, though its scale cannot be inverted.
    button->Owner().SetScale({1, 0.5f, 0});
    EXPECT_TRUE(touched({644, 550}));
    // With no size at all nothing is hit, not even at the object's own place.
    button->Owner().SetScale(0);
    EXPECT_FALSE(touched({640, 360}));
}

TEST_F(GameTest, RayMeetsThePlaneInFrontOfIt) {
    Ray down{{1, 10, 2}, {0, -1, 0}};
    EXPECT_TRUE(Same(*MeetsPlane(down, {0, 0, 0}, {0, 1, 0}), {1, 0, 2}));
    // This plane lies at height 11, behind a ray that starts at 10 and goes down.
    EXPECT_FALSE(MeetsPlane(down, {0, 11, 0}, {0, 1, 0}));
    // The ray runs along this plane at a distance of 1 and never meets it.
    EXPECT_FALSE(MeetsPlane(down, {0, 0, 0}, {1, 0, 0}));
}
