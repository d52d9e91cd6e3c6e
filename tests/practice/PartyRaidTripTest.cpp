/*
 * A raid is fought with one party after another until none is left, and then a second entry is
 * used and given up early. EnterBattle serves both, and PlayFor lets the battle run for a while
 * between the checks.
 */
#include "practice/StageTrip.h"

class PartyRaidTripTest : public StageTripTest {
protected:
    // An eighth of a second for each frame keeps the number of frames small over so many battles.
    PartyRaidTripTest() { m_fFrame = 1.0f / 8; } // there are many parties

    void EnterBattle() {
        Press(eCmd::RD_OpenPartyRaid);
        Press(eCmd::PT_EnterBattle);
        ASSERT_TRUE(PlayUntil([] { return Stage::m_bBattle; }));
        PlayFor(5); // the boss has been announced
    }
    void PlayFor(float fTime) {
        // The end is fixed once, when the lambda is made: started at 100 with 5 to play, it stops
        // as soon as the clock is past 105.
        PlayUntil([fEnd = Clock::Time() + fTime] { return Clock::Time() > fEnd; });
    }
};

// The raid that the player's parties fight one after the other, by touch alone.
TEST_F(PartyRaidTripTest, PartiesFollowEachOtherUntilTheLastHasFallen) {
    Program server(Serve);
    Start(Way::NewPlayer);
    int nScore = User::aRaid[0].nScore, nEntries = User::data.byRaidCnt;
    Press(eCmd::RD_SelectRaid);
    Press(eCmd::OpenRaidInfo, 0);
    EnterBattle();
    EXPECT_FALSE(Windows::Find(eCmd::UseRaidObject, 0)); // there is none
    int nParties = 0;
    // CNT means that there is no result yet. Each pass fells one party, so nParties is the number
    // that have fought when the result comes.
    for (; RewardSys::m_eType == RewardSys::eType::CNT; ++nParties) {
        PlayFor(10);
        EXPECT_LT(Stage::Boss()->m_nCurHealth, Stage::Boss()->MaxHealth());
        Fell(eUnitType::Ally);
        // The end of this fight must be seen first, or the next wait would take the same battle
        // for the following one.
        ASSERT_TRUE(PlayUntil([] { return !Stage::m_bBattle; }));
        ASSERT_TRUE(
            PlayUntil([] { return RewardSys::m_eType != RewardSys::eType::CNT || Stage::m_bBattle; }));
    }
    EXPECT_EQ(RewardSys::m_eType, RewardSys::eType::Lose);
    EXPECT_GT(nParties, 1);
    EXPECT_EQ(User::data.byRaidCnt, nEntries - 1);
    // The entry is gone by now, but the score is waited for.
    EXPECT_TRUE(AdvanceUntil([&] { return User::aRaid[0].nScore > nScore; }));
    // The second one is left.
    Press(eCmd::OpenRaidInfo, 0);
    EnterBattle();
    Press(eCmd::Opt_ShowBattle, 1);
    Press(eCmd::Opt_ToArea);
    ASSERT_TRUE(ArriveAt(eUI::BattleInfo));
    Press(eCmd::Return);
    EXPECT_TRUE(ArriveAt(eUI::Lobby));
}
