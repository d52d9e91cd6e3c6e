/*
 * Checks how units are drawn in battle so that they can be told apart: moved aside when one hides
 * another, resized by their distance to the camera, and joined by an arrow when one strikes.
 * StandApart() changes the drawn body, never the position that the battle reckons with. It works
 * in small steps, so LookFor() calls it after each frame until things have settled. Once the stage
 * leaves the battle state, the bodies return to their own place and size.
 */
#include "battle/presentation/StandApart.h"

#include "battle/Stage.h"
#include "battle/presentation/CpBlow.h"
#include "battle/units/CpActCtrl.h"
#include "content/OpenContent.h"
#include "support/BattleTest.h"

namespace {

class StandApartTest : public BattleTest {
protected:
    StandApartTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        LookFrom({0, 3, -10}, 15);
        Stage::m_eState = Stage::eState::Battle;
    }
    void LookFor(float fSeconds) {
        for (float fTime = 0; fTime < fSeconds; fTime += 0.1f) {
            Advance(0.1f);
            StandApart();
        }
    }
    // The place of the drawn body, which may differ from the unit's Position().
    static float DrawnAt(const Ref<CUnit>& unit) { return unit->m_ActCtrl->Owner().WorldPosition().x; }
};

}

TEST_F(StandApartTest, WhoeverStandsBehindAnotherIsDrawnBesideHim) {
    Ref<CUnit> hero = Add(eUnitType::Ally, ePartyPos::FrontLeft, "Mordet000");
    Ref<CUnit> behind = Add(eUnitType::Ally, ePartyPos::BackMid, "Mordet000");
    Ref<CUnit> alone = Add(eUnitType::Enemy, ePartyPos::FrontLeft, "Wolf00011");
    // The second is a step behind the first and only 0.1 to the side, so the camera at z -10 sees
    // them as one. The third is 3 away and has no reason to move.
    const Vec3 places[] = {{0, 0, 0}, {0.1f, 0, 1}, {3, 0, 0}};
    hero->SetPosition(places[0]);
    behind->SetPosition(places[1]);
    alone->SetPosition(places[2]);
    LookFor(1);
    EXPECT_GT(DrawnAt(behind) - DrawnAt(hero), 0.5f);
    EXPECT_NEAR(DrawnAt(alone), 3, 0.01f);
    EXPECT_EQ(hero->Position(), places[0]);
    EXPECT_EQ(behind->Position(), places[1]);

    // Who has fallen hides nobody, and after the battle everybody is where he stands.
    behind->m_nCurHealth = 0;
    LookFor(1);
    EXPECT_NEAR(DrawnAt(hero), 0, 0.01f);
    // Back on his feet he is moved aside again, so that leaving the battle has something to undo.
    behind->m_nCurHealth = 1;
    LookFor(1);
    Stage::m_eState = Stage::eState::Explore;
    LookFor(1);
    EXPECT_NEAR(DrawnAt(behind), 0.1f, 0.01f);
}

TEST_F(StandApartTest, WhoeverIsNearTheCameraIsDrawnSmallerAndWhoIsFarLarger) {
    Ref<CUnit> near = Add(eUnitType::Ally, ePartyPos::FrontLeft, "Mordet000");
    Ref<CUnit> far = Add(eUnitType::Enemy, ePartyPos::FrontLeft, "Wolf00011");
    // With the camera at z -10 one is 5 away in depth and the other 18.
    near->SetPosition({-2, 0, -5});
    far->SetPosition({2, 0, 8});
    Vec3 own = near->m_GameObject->Scale();
    LookFor(1);
    EXPECT_LT(near->m_GameObject->Scale().y, own.y * 0.9f);
    EXPECT_GT(far->m_fDrawnSize, 1.1f);
    // The drawn size has to be part of what this sets, or the unit would jump to full size
    // whenever its abilities change.
    near->UpdateAbility(); // which sets its size, too
    EXPECT_LT(near->m_GameObject->Scale().y, own.y * 0.9f);

    Stage::m_eState = Stage::eState::Explore;
    LookFor(1);
    EXPECT_NEAR(near->m_GameObject->Scale().y, own.y, 0.001f);
}

TEST_F(StandApartTest, EachSideHasOneArrowUntilItHasBeenRead) {
    Ref<CUnit> hero = Add(eUnitType::Ally, ePartyPos::FrontLeft, "Mordet000");
    Ref<CUnit> second = Add(eUnitType::Ally, ePartyPos::BackMid, "Mordet000");
    Ref<CUnit> wolf = Add(eUnitType::Enemy, ePartyPos::FrontLeft, "Wolf00011");
    auto involved = [&] {
        return Array<bool, 3>{CpBlow::Involves(hero), CpBlow::Involves(second), CpBlow::Involves(wolf)};
    };
    // The second ally's arrow is refused because his side already has one. The enemy's side has
    // its own, so the wolf can still point at the second ally.
    CpBlow::Show(hero, wolf);
    CpBlow::Show(second, wolf);
    EXPECT_EQ(involved(), (Array<bool, 3>{true, false, true}));
    CpBlow::Show(wolf, second);
    EXPECT_EQ(involved(), (Array<bool, 3>{true, true, true}));
    // By now the first arrow has been up long enough to be replaced, and the hero, who had no
    // other, is no longer involved.
    AdvanceFor(0.8f);
    CpBlow::Show(second, wolf);
    EXPECT_EQ(involved(), (Array<bool, 3>{false, true, true}));
}
