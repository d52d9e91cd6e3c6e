/*
 * Lets the framing adjust the battle camera until it settles, then checks where the units appear
 * on the screen. Framing works frame by frame through Update(), so each arrangement is given 200
 * frames before it is judged. In battle it keeps both fighters clear of the controls and enlarges
 * a close pair; outside battle the zoom returns to 1.
 */
#include "battle/presentation/Framing.h"

#include "battle/Stage.h"
#include "battle/presentation/CCamera.h"
#include "content/OpenContent.h"
#include "platform/render/Canvas.h"
#include "support/BattleTest.h"

TEST_F(BattleTest, WhoeverFightsStandsWhereNoButtonCoversHim) {
    OpenContent(BUILT_CONTENT, Tables::All);
    Camera& camera = LookFrom({0, 3, -10}, 15);
    Stage::m_eState = Stage::eState::Battle;
    Ref<CUnit> hero = Add(eUnitType::Ally, ePartyPos::FrontLeft, "Mordet000");
    Ref<CUnit> wolf = Add(eUnitType::Enemy, ePartyPos::FrontLeft, "Wolf00011");
    Framing framing;
    auto look = [&] {
        for (int i = 0; i < 200; ++i) {
            Advance();
            framing.Update();
        }
    };

    // In fractions of the screen: portraits and skills take what is lower, switches what is farther right.
    constexpr float AboveSkills = 0.29f, BesideSwitches = 0.92f;
    // One pair differs mostly in depth, one stands far apart to both sides, and one stands wholly
    // to the right, near the switches.
    const std::pair<Vec3, Vec3> places[] = {
        {{-1, 0, -6}, {0, 0, 3}}, {{-9, 0, 0}, {9, 0, 0}}, {{5, 0, 0}, {8.5f, 0, 0}}};
    for (const auto& [first, second] : places) {
        hero->SetPosition(first);
        wolf->SetPosition(second);
        look();
        for (const Ref<CUnit>& unit : {hero, wolf}) {
            Vec2 place = Stage::m_ActorCamera.PlaceOnScreen(unit->Position());
            EXPECT_GT(place.y, AboveSkills) << unit->Position().x;
            EXPECT_GT(place.x, 0) << unit->Position().x;
            EXPECT_LT(place.x, BesideSwitches) << unit->Position().x;
        }
    }

    // Two who fight alone are seen larger, and a finger still finds the place that it touches.
    hero->SetPosition({-0.5f, 0, 0});
    wolf->SetPosition({0.5f, 0, 0});
    look();
    EXPECT_GT(camera.Frame().zoom, 1);
    Vec3 pixels = camera.ToScreen(hero->Position());
    // ToScreen and ToWorld must both take the zoom into account, or a touch would land beside the
    // unit while the picture is enlarged.
    EXPECT_LT(glm::distance(camera.ToWorld(pixels), hero->Position()), 0.01f);

    Stage::m_eState = Stage::eState::Explore;
    look();
    EXPECT_NEAR(camera.Frame().zoom, 1, 0.01f);
}
