#pragma once

#include "account/Option.h"
#include "battle/ClientBattleSys.h"
#include "battle/RewardSys.h"
#include "battle/stage/Director.h"
#include "battle/stage/Flow.h"
#include "battle/units/UnitMgr.h"
#include "content/OpenContent.h"
#include "net/Net.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "practice/Answers.h"
#include "practice/Enter.h"
#include "rewards/CpUI_Reward.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"
#include "support/Peer.h"
#include "support/WindowTest.h"
#include "tour/Lessons.h"

// Stages with the practice server's answers but without its program, so that nobody waits for anybody.
class StagePlayTest : public GameTest {
protected:
    StagePlayTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        Option::Init(); // with openings and close-ups, as the game starts
        EnterAsSamplePlayer();
        for (const Shared<CArea>& area : User::aArea)
            for (const Shared<CStage>& stage : area->aStage) stage->m_Data.byLvMaxReward = 1; // cleared
        Net::Clear(LINE::GAME); // or the login goes on
        m_Server.Connect(LINE::GAME);
        SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, false, 0);
        PlayUntil([] { return !CpUI_Loading::IsShow(); });
    }

    bool PlayUntil(const std::function<bool()>& condition) {
        constexpr float Frame = 1.0f / 8, Longest = 200;
        for (float end = Clock::RealTime() + Longest; Clock::RealTime() < end && !condition();) {
            Serve();
            if (CpUI_Loading::IsShow()) {
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
                Advance();
                continue;
            }
            Lessons::Listen();
            ClientBattleSys::Update();
            Stage::Update();
            UnitMgr::Update();
            Advance(Frame);
        }
        return condition();
    }

    // What the server does in a frame: it answers at once.
    virtual void Serve() {
        Replies replies;
        for (const PACKET& request : m_Server.TakeRest())
            std::ranges::move(Answers::To(request), std::back_inserter(replies));
        for (const PACKET& reply : replies) m_Server.Send(reply);
        if (!replies.empty()) m_Server.AdvanceUntilHandled();
    }

    // A battle comes, is fought, and has this result.
    void Play(void (*Fight)(), RewardSys::eType result) {
        ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle && UnitMgr::GetEnemyCnt() > 0; }));
        EXPECT_FALSE(CpUI_Reward::IsPlay());
        EXPECT_TRUE(PlayUntil([&] {
            Fight();
            return RewardSys::m_eType != RewardSys::eType::CNT;
        }));
        EXPECT_EQ(RewardSys::m_eType, result);
    }

    // As soon as the button is there.
    void Touch(eCmd button, int nValue) {
        ASSERT_TRUE(PlayUntil([&] { return static_cast<bool>(Windows::Find(button, nValue)); }));
        Windows::Press(button, nValue);
    }

    Peer m_Server; // asks the practice server
};
