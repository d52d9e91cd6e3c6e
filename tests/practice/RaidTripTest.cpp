#include "modes/RealTimeRaid.h"
#include "practice/StageTrip.h"

// A real-time raid with four others, whom the server plays.
class RaidTripTest : public StageTripTest {
protected:
    // The others are on their own clock, which the game must not run ahead of.
    bool PlayAlong(const std::function<bool()>& condition) {
        constexpr float Longest = 400;
        auto next = std::chrono::steady_clock::now();
        for (float end = Clock::RealTime() + Longest; Clock::RealTime() < end && !condition();) {
            Advance(FrameLength);
            next += std::chrono::microseconds(static_cast<int>(FrameLength * 1e6f / Pace));
            std::this_thread::sleep_until(next);
        }
        return condition();
    }

    static constexpr float Pace = 1;
};

TEST_F(RaidTripTest, FiveBeatTheBoss) {
    Program server(Serve);
    Start(Way::NewPlayer);
    UIMgr::Show(eUI::RealTimeRaid);
    AdvanceFor(1);
    Cmd_RD_EnterWait();
    ASSERT_TRUE(PlayAlong([] { return UIMgr::CurUIState() == eUI::RealRaidWating; }));
    ASSERT_TRUE(PlayAlong([] { return IsAt(Stage::eState::Battle); }));
    float last = 0;
    ASSERT_TRUE(PlayAlong([&] {
        if (Clock::RealTime() > last + 5) {
            last = Clock::RealTime();
            std::string line = fmt::format("{:.0f}", last);
            for (const Ref<CUnit>& unit : UnitMgr::Units())
                line += fmt::format(" {}{}:{}/{}@{:.1f},{:.1f}", unit->m_bAI ? "*" : "", unit->Tbl() ? unit->Tbl()->Code : "?", unit->m_nCurHealth, unit->MaxHealth(), unit->Position().x, unit->Position().z);
            fmt::print("{}\n", line);
        }
        return RewardSys::m_eType != RewardSys::eType::CNT;
    }));
    EXPECT_EQ(RewardSys::m_eType, RewardSys::eType::Win);
}
