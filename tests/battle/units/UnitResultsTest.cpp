/*
 * Tests what a blow or a kill means beyond the lost health: the report to the game server, which a
 * local peer receives, and the mission of killing the boss with a skill.
 */
#include "battle/PerfectClear.h"
#include "battle/Stage.h"
#include "net/Net.h"
#include "support/DuelTest.h"
#include "support/Peer.h"

using UnitResultsTest = DuelTest;

TEST_F(UnitResultsTest, ServerHearsOfTheFirstBlowThatHurts) {
    Peer server;
    Net::Connect(LINE::GAME, "", "127.0.0.1", server.Port(), [](bool, LINE, bool) {});
    server.Accept();
    // Connecting takes some frames, and goes on only while Net::Update is called.
    ASSERT_TRUE(AdvanceUntil([] {
        Net::Update();
        return Net::eConnectState(LINE::GAME) == CONNECT_STATE::CONNECT;
    }));
    hero->m_UnitInfo->aAbility[eAbility::HitRate] = 0;
    Strike();
    hero->m_UnitInfo->aAbility[eAbility::HitRate] = 1000;
    int nLost = Lost(wolf, [&] { Strike(3, 1); });
    Strike(3, 2);
    CUnit::ProcSendActAttackHit(wolf, hero, 1, 0);
    AdvanceBattle();

    auto req = server.Expect<ACT_DMG_CHECK_REQ_C_TO_S>();
    EXPECT_EQ(req.byActorIdx, hero->m_bySerial);
    EXPECT_EQ(req.byTargetIdx, wolf->m_bySerial);
    EXPECT_EQ(req.byHitCntMax, 3);
    EXPECT_EQ(req.byCurHit, 1);
    EXPECT_EQ(req.nDmg, nLost);
    // Messages arrive in order. That the wolf's report comes next shows that the hero's third hit
    // sent none, just as the miss before the first report didn't.
    EXPECT_EQ(server.Expect<ACT_DMG_CHECK_REQ_C_TO_S>().byActorIdx, wolf->m_bySerial);
}

TEST_F(UnitResultsTest, WhatKillsTheBossCanBeTheMission) {
    LoadTable("SkillData", "nIdx\tcode\taActEffect\n1\tFire\tAddDmg, 500\n2\tDeath\tDie\n");
    CStageData row{.nStepCnt = 2, .nClearProc = eStageClearType::Kill_Boss_Skill};
    // The boss belongs to the second step, so killing him in step 1 doesn't count.
    row.aMobInfo[1].nBossCode = int(ePartyPos::FrontLeft);
    Stage::m_Stage->tbl = &row;
    struct {
        int nStep;
        const char* strSkill;
        bool bMet;
    } cases[] = {{2, "Fire", false}, {1, "Death", false}, {2, "Death", true}};
    for (auto [nStep, strSkill, bMet] : cases) {
        Stage::m_Stage->m_Data.wCurProcCnt = nStep;
        // Gets him up again, since an earlier case may have killed him.
        wolf->ApplyDamage(eDmgType::Resurrect, 100000);
        Cast(hero, wolf, strSkill, 0);
        EXPECT_EQ(PerfectClear::IsPerfectClear(), bMet) << nStep << " " << strSkill;
    }
}
