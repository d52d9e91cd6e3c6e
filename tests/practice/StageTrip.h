#pragma once

#include "battle/RewardSys.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/stage/Requests.h"
#include "battle/stage/SetMatch.h"
#include "data/tables/EndlessDungeonTbl.h"
#include "platform/tasks/Clock.h"
#include "practice/Fell.h"
#include "practice/Trip.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"
#include "support/WindowTest.h"
#include "tour/Lessons.h"
#include "ui/Connecting.h"
#include "ui/commands/Commands.h"

// Stages against the practice server, from their entry to the way home.
class StageTripTest : public TripTest {
protected:
    static bool IsAt(Stage::eState state) { return Stage::m_eState == state && !CpUI_Loading::IsShow(); }
    static bool IsAt(eUI screen) {
        return SceneMgr::CurScene() == eScene::Lobby && UIMgr::CurUIState() == screen &&
               !CpUI_Loading::IsShow();
    }
    // A battle takes no longer than the machine does, but the server gets its time.
    bool PlayUntil(const std::function<bool()>& condition) {
        const std::chrono::duration<float> frame(m_fFrame);
        constexpr float Longest = 600;
        for (float end = Clock::RealTime() + Longest; Clock::RealTime() < end && !condition();
             Advance(m_fFrame)) {
            Lessons::Listen();
            if (Stage::m_bWaitRecvBattleRewardRes || Stage::m_bWaitRecvStartExploreRes ||
                CpUI_Connecting::m_This || Stage::m_eState == Stage::eState::End ||
                Stage::m_eState == Stage::eState::CNT)
                std::this_thread::sleep_for(frame);
        }
        return condition();
    }
    bool ArriveAt(auto place) {
        return PlayUntil([&] { return IsAt(place); });
    }

    // As soon as it is there and the server has answered.
    void Touch(eCmd button, int nValue = 0) {
        ASSERT_TRUE(PlayUntil([&] { return !CpUI_Connecting::m_This && Windows::Find(button, nValue); }));
        Press(button, nValue);
    }

    void Choose(Row<CStageData> stage) {
        Stage::m_Stage = Shared<CStage>::Make();
        Stage::m_Stage->tbl = stage;
        Stage::m_Stage->code = stage->Code;
    }
    // False when the battle doesn't begin.
    bool EnterBattle(std::string_view strStage) {
        Choose(StageTbl::GetData(strStage));
        return Stage::SendEnterStage() && ArriveAt(Stage::eState::Battle) &&
               PlayUntil([] { return Stage::m_bBattle; });
    }

    // Plays on until the result is there.
    RewardSys::eType Finish(eUnitType loser) {
        PlayUntil([&] {
            Fell(loser);
            return RewardSys::m_eType != RewardSys::eType::CNT;
        });
        return RewardSys::m_eType;
    }

    float m_fFrame = FrameLength; // of what is played
};
