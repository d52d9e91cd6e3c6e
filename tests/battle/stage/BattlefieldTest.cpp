/*
 * Checks where units stand in battle and where they are created, for several kinds of stage, sides
 * and places. One table row is reused, and changing its type is enough to change the stage. The
 * distance explored and a regeneration point are fixed beforehand, because the expected positions
 * derive from them.
 */
#include "battle/stage/Battlefield.h"

#include "battle/stage/Defense.h"
#include "battle/stage/Flow.h"
#include "support/GameTest.h"

using BattlefieldTest = GameTest;

TEST_F(BattlefieldTest, EverybodyHasAPlaceInEachKindOfStage) {
    using enum eUnitType;
    struct {
        eStageType eStage;
        eUnitType eType;
        ePartyPos ePos;
        Vec3 battle, create;
    } cases[] = {
        {eStageType::Normal, Ally, ePartyPos::FrontRight, {-8.5f, 0, 0.9f}, {-3.5f, 0, 0.9f}},
        {eStageType::EndlessDungeon, Ally, ePartyPos::FrontRight, {-9, 0, 0.9f}, {-4, 0, 0.9f}},
        {eStageType::RealTimeRaid, Ally, ePartyPos::FrontRight, {1, 0, -0.5f}, {1, 0, -20.5f}},
        {eStageType::Normal, Enemy, ePartyPos::FrontRight, {-11, 0, -0.9f}, {-11, 0, -0.9f}},
        {eStageType::TrialTower, Enemy, ePartyPos::FrontRight, {-12, 0, -0.9f}, {-12, 0, -0.9f}},
        {eStageType::DefenseDungeon, Enemy, ePartyPos::BackLeft, {7, 0, 7}, {7, 0, 7}},
        {eStageType::DefenseDungeon, Enemy, ePartyPos::Pet, {0, 0, 0}, {0, 0, 0}},
        {eStageType::Normal, Lobby, ePartyPos::FrontRight, {0, 0, 0}, {0, 0, 0}},
        {eStageType::Normal, Ally, ePartyPos::CNT, {0, 0, 0}, {5, 0, 0}},
    };
    // The party walks towards negative x, so 10 explored puts the front right ally at -10 + 1.5 =
    // -8.5 and creates him 5 short of that, at -3.5. The real-time raid ignores the distance.
    Stage::m_fCurExploreDist = 10;
    Stage::m_RegenPoint[2].m_vRegenPos = {7, 0, 7};
    CStageData row;
    Stage::m_Stage = Shared<CStage>::Make();
    // The stage merely points to the local row, so writing to the row in the loop takes effect
    // without a new stage.
    Stage::m_Stage->tbl = &row;
    for (auto& [eStage, eType, ePos, battle, create] : cases) {
        row.StageType = eStage;
        EXPECT_EQ(Stage::GetBattlePos(eType, ePos), battle) << int(eStage) << " " << int(eType);
        EXPECT_EQ(Stage::GetCreatePos(eType, ePos), create) << int(eStage) << " " << int(eType);
    }
}
