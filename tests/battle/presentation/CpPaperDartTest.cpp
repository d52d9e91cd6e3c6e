/*
 * Turns a dart that hangs below a bullet so that its x axis follows the flight and its flat side
 * faces the camera, also when the bullet is mirrored.
 */
#include "battle/presentation/CpPaperDart.h"

#include "platform/render/Camera.h"
#include "support/GameTest.h"

// The bullets of enemies are mirrored like their bodies.
TEST_F(GameTest, DartLiesAlongItsWayAndShowsItsFlatSide) {
    Ref<Camera> camera = Object::Make("eye")->Add<Camera>();
    camera->Owner().SetAngles({20, 180, 0});
    Vec3 view = camera->Owner().WorldRotation() * Vec3(0, 0, 1);
    Ref<Object> bullet = Object::Make("bullet");
    Ref<CpPaperDart> dart = Object::Make("dart", bullet)->Add<CpPaperDart>();
    for (float side : {1.0f, -1.0f})
        for (Vec3 way : {Vec3(1, 0, 0), Vec3(-1, 0, 0), Vec3(-1, -0.5f, 0.4f), Vec3(0.1f, 0, 1), view}) {
            way = glm::normalize(way);
            bullet->SetScale({side, 1, 1});
            bullet->SetWorldRotation(LookAlong(way));
            Advance();
            glm::mat3 shown(dart->Owner().WorldMatrix());
            EXPECT_GT(glm::dot(shown[0], way), 0.999f);
            EXPECT_GE(shown[1].y, -0.001f);
            // The view with its part along the way removed must be at right angles to the dart's y
            // axis. When the way is the view itself nothing remains, and any roll passes.
            EXPECT_NEAR(glm::dot(shown[1], view - glm::dot(view, way) * way), 0, 0.001f);
        }
}
