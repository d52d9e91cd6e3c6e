/*
 * Measures how long a stage stays in MeetEnemy before its state turns to Battle, and what holds it
 * there: the kind of stage, a boss still in his provoke motion, the server's start signal or a
 * missing monster. Meet sets up one such moment on the static Stage, then TimeUntilBattle drives
 * the director and returns the seconds passed. A test may change units or flags between two
 * measurements without calling Meet again.
 */
#include "battle/stage/DirectorTest.h"
#include "battle/units/CpActCtrl.h"
#include "modes/RealTimeRaid.h"
#include "platform/anim/Clips.h"

namespace {

class MeetEnemyTest : public DirectorTest {
protected:
    MeetEnemyTest() {
        for (CMobGenInfo& group : row.aMobInfo) group.aMobCode[0] = "Wolf";
        row.nStepCnt = 1;
    }
    void Meet(eStageType type, bool bBoss) {
        row.bossType = bBoss ? eBossType::Boss : eBossType::Normal;
        row.aMobInfo[0].nBossCode = bBoss ? 0 : -1;
        Begin(type, Stage::eState::MeetEnemy);
        // These are static and could carry over from the case before; zeroed, they leave only the
        // wait under test.
        Stage::m_Stage->SetCurProcCnt(1);
        Stage::m_fAutoTimer = 0;
        Stage::m_EnemyMeetDelay = Stage::m_fStepDelay = 0;
    }
    // Seconds.
    float TimeUntilBattle(float fLimit = 30) {
        // If Battle does not come, the limit itself is returned, so a result equal to it means the
        // stage is still waiting.
        return DirectUntil([] { return Stage::m_eState == Stage::eState::Battle; }, fLimit);
    }
};

}

TEST_F(MeetEnemyTest, EachKindOfStageTakesItsTime) {
    using enum eStageType;
    struct {
        eStageType type;
        bool bBoss;
        float fSeconds;
    } cases[] = {
        {Normal, false, 0},     {Labyrinth, false, 0},        {EventDungeon, false, 0},
        {TrialTower, false, 1}, {EndlessDungeon, false, 1.5}, {Raid, false, 3.5f},
        {GuildRaid, true, 5},   {BattleArena, false, 2},      {GuildWar, false, 2},
        {Normal, true, 4},
    };
    for (auto [type, bBoss, fSeconds] : cases) {
        Meet(type, bBoss);
        EXPECT_NEAR(TimeUntilBattle(), fSeconds, 6 * FrameLength) << int(type);
    }
}

TEST_F(MeetEnemyTest, BattleWaitsForTheBossOnlyWhileHeShowsHimself) {
    std::unique_ptr<Clip> clip = Clip::Read({.name = "provoke", .bytes = "<Clip length='10'/>"});
    for (eStageType type : {eStageType::Normal, eStageType::RealTimeRaid}) {
        Meet(type, true);
        Direct();
        Ref<CpActCtrl> boss = Stage::Boss()->m_ActCtrl;
        boss->Owner().Get<ClipPlayer>()->AddClip(clip.get());
        boss->Action(eAniType::Provoke);
        // The clip lasts 10 seconds, so he is still at it after 6.
        EXPECT_EQ(TimeUntilBattle(6), 6);
        boss->Action(eAniType::Idle); // another motion comes in between
        if (type == eStageType::RealTimeRaid) {
            EXPECT_EQ(TimeUntilBattle(9), 9);
            RealTimeRaid::m_bBattleStart = true; // the server's to say
        }
        EXPECT_LT(TimeUntilBattle(), 0.2f) << int(type);
    }
}

TEST_F(MeetEnemyTest, NobodyWaitsForTheFallen) {
    using enum eStageType;
    hero->m_nCurHealth = 0;
    for (eStageType type : {Normal, GuildRaid, DefenseDungeon}) {
        Meet(type, false);
        EXPECT_LT(TimeUntilBattle(), 0.2f) << int(type);
    }
}

TEST_F(MeetEnemyTest, DefenceBeginsWithTheFirstMonster) {
    Meet(eStageType::DefenseDungeon, false);
    UnitMgr::ProcDestroyEnemy();
    EXPECT_EQ(TimeUntilBattle(5), 5);
    // No Meet here: the same wait must end by the new unit alone.
    AddIdle(eUnitType::Enemy, ePartyPos::FrontLeft, "Wolf");
    EXPECT_LT(TimeUntilBattle(), 0.2f);
}
