#include "modes/RealTimeRaid.h"
#include "net/Ask.h"
#include "net/protocol/Explore.h"
#include "practice/StageTrip.h"
#include "ui/MsgBox.h"

// Real-time raids with four others, whom the server plays.
class RaidTripTest : public StageTripTest {
protected:
    static void ServeFast() {
        Server::pace = Pace;
        Serve();
    }

    // The others are on a clock of their own, which the game must not run ahead of: not even to make up for
    // the time that a busy machine has taken from both.
    bool PlayAlong(const std::function<bool()>& condition) {
        constexpr float Longest = 2000;
        const auto beat = std::chrono::microseconds(static_cast<int>(Frame * 1e6f / Pace));
        for (float end = Clock::RealTime() + Longest; Clock::RealTime() < end && !condition();) {
            auto next = std::chrono::steady_clock::now() + beat;
            Advance(Frame);
            std::this_thread::sleep_until(next);
        }
        return condition();
    }

    static constexpr float Pace = 8, Frame = 1.0f / 12;
};

// The second time the master leaves, and the player's phone plays the boss.
TEST_F(RaidTripTest, FiveBeatTheBossAndGatherAgain) {
    Program server(ServeFast);
    Start(Way::NewPlayer);
    int nEntries = User::data.byRealRaidCnt;
    Press(eCmd::RD_SelectRaid);
    Press(eCmd::OpenRaidInfo, 11);
    for (bool bMaster : {false, true}) {
        Press(eCmd::RD_OpenPartyRaid);
        Press(eCmd::RD_EnterWait);
        ASSERT_TRUE(PlayAlong([] {
            // On the way from town, the key keeps him from nothing.
            bool bAsked = Net::IsOnItsWay(LINE::GAME, MessageOf<ENTER_STAGE_RES_S_TO_C>());
            if ((bAsked && SceneMgr::CurScene() == eScene::Lobby) || CpUI_Loading::IsShow())
                Input::PressKey(Key::Back);
            return IsAt(Stage::eState::Battle) && RealTimeRaid::m_bBattleStart;
        }));
        EXPECT_EQ(UnitMgr::GetAllyCnt(), 5);
        EXPECT_FALSE(RealTimeRaid::m_bMaster);
        ASSERT_TRUE(PlayAlong([] { return RewardSys::m_eType != RewardSys::eType::CNT; }));
        EXPECT_EQ(RewardSys::m_eType, RewardSys::eType::Win);
        EXPECT_EQ(RealTimeRaid::m_bMaster, bMaster);
        EXPECT_EQ(User::data.byRealRaidCnt, --nEntries);
        Press(eCmd::OpenRaidInfo, 11);
    }
}
