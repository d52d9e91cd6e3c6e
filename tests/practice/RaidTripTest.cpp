#include "modes/RealTimeRaid.h"
#include "practice/StageTrip.h"

// A real-time raid with four others, whom the server plays.
class RaidTripTest : public StageTripTest {
protected:
    static void ServeFast() {
        Server::pace = Pace;
        Serve();
    }

    // The others are on a clock of their own, which the game must not run ahead of.
    bool PlayAlong(const std::function<bool()>& condition) {
        constexpr float Longest = 400;
        auto next = std::chrono::steady_clock::now();
        for (float end = Clock::RealTime() + Longest; Clock::RealTime() < end && !condition();) {
            Advance(Frame);
            next += std::chrono::microseconds(static_cast<int>(Frame * 1e6f / Pace));
            std::this_thread::sleep_until(next);
        }
        return condition();
    }

    static constexpr float Pace = 8, Frame = 0.04f;
};

TEST_F(RaidTripTest, FiveBeatTheBoss) {
    Program server(ServeFast);
    Start(Way::NewPlayer);
    UIMgr::Show(eUI::RealTimeRaid);
    AdvanceFor(1);
    Press(eCmd::RD_EnterWait);
    ASSERT_TRUE(PlayAlong([] { return IsAt(eUI::RealRaidWating); }));
    ASSERT_TRUE(PlayAlong([] { return IsAt(Stage::eState::Battle) && RealTimeRaid::m_bBattleStart; }));
    EXPECT_EQ(UnitMgr::GetAllyCnt(), 5);
    EXPECT_TRUE(PlayAlong([] { return RewardSys::m_eType != RewardSys::eType::CNT; }));
    EXPECT_EQ(RewardSys::m_eType, RewardSys::eType::Win);
}
