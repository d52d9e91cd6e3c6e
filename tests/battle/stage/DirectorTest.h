#pragma once

#include "battle/ClientBattleSys.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "platform/tasks/Clock.h"
#include "support/DuelTest.h"

// The duel's hero and wolf in a stage whose row the test writes, and the director at work.
//
//     TEST_F(BattleTimesTest, …) {
//         Begin(eStageType::BattleArena, Stage::eState::Battle);
//         Direct(180);
//     }

class DirectorTest : public DuelTest {
protected:
    DirectorTest() { Begin(eStageType::Normal, Stage::eState::Battle); }

    // The state's first frame comes with Direct.
    void Begin(eStageType type, Stage::eState state) {
        row.StageType = type;
        Stage::m_Stage = Shared<CStage>::Make();
        Stage::m_Stage->tbl = &row;
        Stage::m_eState = state;
        Stage::m_eStep = eStep::Enter;
    }
    void Direct(float fSeconds = FrameLength, float fFrame = FrameLength) {
        DirectUntil([] { return false; }, fSeconds, fFrame);
    }
    // How long it took; the limit when it didn't happen.
    float DirectUntil(const std::function<bool()>& condition, float fLimit = 30, float fFrame = FrameLength) {
        float fStart = Clock::Time();
        while (Clock::Time() - fStart < fLimit - 0.5f * fFrame && !condition()) {
            ClientBattleSys::Update();
            Stage::m_eState == Stage::eState::MeetEnemy ? Stage::Update_MeetEnemy() : Stage::Update_Battle();
            Stage::Update_AllUnitPause();
            UnitMgr::Update();
            Advance(fFrame);
        }
        return Clock::Time() - fStart;
    }
    static void Fell(const Ref<CUnit>& unit) { unit->ApplyDamage(eDmgType::Dmg, unit->m_nCurHealth); }

    CStageData row;
};
