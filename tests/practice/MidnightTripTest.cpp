#include "data/KW.h"
#include "platform/base/Durations.h"
#include "practice/StageTrip.h"
#include "ui/MsgBox.h"

// Somebody plays on while the day changes for all players.
class MidnightTripTest : public StageTripTest {
protected:
    MidnightTripTest() { Clock::SetUtcSeconds(m_tMidnight - Hour); }

    // The game asks for the time once in a minute.
    void PlayOnAt(std::int64_t time) {
        Clock::SetUtcSeconds(time);
        AdvanceFor(Minute);
        ASSERT_TRUE(AdvanceUntil([=] { return User::m_tCurServerTime >= time; }));
    }

    const std::int64_t m_tMidnight = BeginOf(DayOf(Now()) + 1);
};

TEST_F(MidnightTripTest, BattleIsWonAndTheClosedRankingIsCountedBeforeItPays) {
    Program server(Serve);
    Start(Way::NewPlayer);
    ASSERT_TRUE(EnterBattle("Stage1000"));
    PlayOnAt(m_tMidnight);
    EXPECT_EQ(Finish(eUnitType::Enemy), RewardSys::eType::Win);
    Touch(eCmd::SC_ButtonCombine, 2);
    ASSERT_TRUE(ArriveAt(eUI::Lobby));

    UIMgr::Show(eUI::BattleInfo);
    int nGems = User::data.nGem;
    Press(eCmd::ReceiveRaidReward);
    ASSERT_TRUE(MsgBox::bShow());
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get("STR_CHECK000"));
    MsgBox::Close(true);

    PlayOnAt(m_tMidnight + 30 * Minute);
    Press(eCmd::ReceiveRaidReward);
    EXPECT_TRUE(AdvanceUntil([&] { return User::data.nGem > nGems; }));
}
