#pragma once

#include "battle/units/UnitMgr.h"
#include "platform/render/Camera.h"
#include "support/GameTest.h"

// Two parties that fight without a screen. Who has no model gets the plain figure.
//
//     TEST_F(BattleTest, HeroBeatsAWolf) {
//         LoadSampleTables();
//         Add(eUnitType::Ally, ePartyPos::FrontLeft, "Mordet000", 60);
//         Add(eUnitType::Enemy, ePartyPos::FrontLeft, "Wolf00001");
//         EXPECT_EQ(Fight(), true);
//     }
//
// Chance is the same in every run; Random::Seed gives another battle.

class BattleTest : public GameTest {
protected:
    BattleTest();

    // The game's own heroes, monsters and skills. A test of a single rule rather fills tables of its own.
    static void LoadSampleTables();

    static Ref<CUnit> Add(eUnitType eType, ePartyPos ePos, std::string_view strCode, int nLevel = 1);

    // The battle's camera, for tests of what it shows. It looks along the field's depth, so many degrees
    // down.
    static Camera& LookFrom(const Vec3& place, float fDown = 0);

    // From here on everybody who is there thinks for himself and uses his skills.
    static void StartBattle(eStageType type = eStageType::Normal);
    // A frame of it, in the game's order.
    void AdvanceBattle();
    // The whole battle: whether the allies have won; none when it still goes on after so many seconds.
    std::optional<bool> Fight(float fLimit = 300, eStageType type = eStageType::Normal);
};
