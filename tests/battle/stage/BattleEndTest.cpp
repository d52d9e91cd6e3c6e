/*
 * Plays whole fights to their end and checks what the client then tells the server. The fixture
 * connects a peer as the game server, the director loop runs the battle frame by frame, and units
 * are felled by hand to force an outcome. Once the stage waits for its reward answer, the report
 * has gone out and can be taken from the peer and compared.
 */
#include "battle/stage/Defense.h"
#include "battle/stage/DirectorTest.h"
#include "modes/BattleRecord.h"
#include "net/Net.h"
#include "net/protocol/BattleAction.h"
#include "net/protocol/BattleResult.h"
#include "support/Peer.h"

namespace {

class BattleEndTest : public DirectorTest {
protected:
    BattleEndTest() { server.Connect(LINE::GAME); }
    // Until the report has been sent.
    void Finish() {
        // DirectUntil gives up after its default 30 seconds without failing, so a fight that
        // doesn't end shows up in the expectations that follow, not here.
        DirectUntil([] { return Stage::m_bWaitRecvBattleRewardRes; });
    }
    Peer server;
};

}

TEST_F(BattleEndTest, ServerHearsWhoIsLeft) {
    struct {
        eStageType type;
        bool bHeroFalls, bWolfFalls;
        int byWin, byMobKillCnt;
    } cases[] = {
        {eStageType::Normal, false, true, 1, 1},
        {eStageType::Normal, true, false, 0, 0}, // the cat alone doesn't keep the side alive
        {eStageType::EndlessDungeon, true, true, 0, 1},
        {eStageType::GuildRaid, true, false, 1, 0},
    };
    // The pet outlives all cases. It counts among the survivors, which makes 2 with the hero and 1
    // without him, though it can't win the fight.
    AddIdle(eUnitType::Ally, ePartyPos::Pet, "Cat");
    for (auto [type, bHeroFalls, bWolfFalls, byWin, byMobKillCnt] : cases) {
        // A former case may have left either of them dead, so both are replaced by fresh units
        // before the stage begins again.
        UnitMgr::Delete(hero);
        UnitMgr::Delete(wolf);
        hero = AddIdle(eUnitType::Ally, ePartyPos::FrontLeft, "Hero");
        wolf = AddIdle(eUnitType::Enemy, ePartyPos::FrontLeft, "Wolf");
        Begin(type, Stage::eState::Battle);
        // Clock, damage and flag are static and would carry over. With the flag still set, Finish
        // would return at once and no new report would have been provoked.
        Stage::m_EndlessDungeonClock.Reset();
        Stage::ResetAccuDamage();
        Stage::m_bWaitRecvBattleRewardRes = false;
        Direct(2);
        Strike();
        if (bHeroFalls) Fell(hero);
        if (bWolfFalls) Fell(wolf);
        Finish();
        server.Expect<ACT_DMG_CHECK_REQ_C_TO_S>();
        auto report = server.Expect<BATTLE_REWARD_REQ_C_TO_S>();
        EXPECT_EQ(report.byWin, byWin) << int(type);
        EXPECT_EQ(report.byAllySurviveCnt, bHeroFalls ? 1 : 2);
        EXPECT_EQ(report.byMobKillCnt, byMobKillCnt);
        EXPECT_GT(report.nAccuDamageInStage, 0);
        EXPECT_EQ(report.nPlaytime > 2000, type == eStageType::EndlessDungeon);
        EXPECT_FALSE(Stage::m_bBattle);
    }
}

TEST_F(BattleEndTest, RoomHearsWhatTheBossHasLeft) {
    Begin(eStageType::HallOfHeroes, Stage::eState::Battle);
    BattleRecord::m_nAccumDmg = 77;
    Direct();
    // Set after the first frame has run, so that the report has to carry the health of this moment
    // and not the one the battle began with.
    wolf->m_nCurHealth = 1234;
    Fell(hero);
    Finish();
    auto report = server.Expect<BATTLE_ROOM_REWARD_REQ_C_TO_S>();
    EXPECT_EQ(report.byWin, 0);
    EXPECT_EQ(report.nAccumDmg, 77);
    EXPECT_EQ(report.aMobGenInfo[0].m_byLv, 50);
    EXPECT_EQ(report.aMobGenInfo[0].m_nHp, 1234);
    EXPECT_EQ(report.aMobGenInfo[1].m_wIdx, 0);
}

TEST_F(BattleEndTest, DefenceGoesOnUntilNobodyComesAnyMore) {
    Begin(eStageType::DefenseDungeon, Stage::eState::Battle);
    Direct();
    Fell(wolf);
    // The only enemy is dead, yet five seconds later the battle still runs, because the
    // regeneration points haven't ended. Once all of them have, the same empty field counts as a
    // win.
    Direct(5);
    EXPECT_TRUE(Stage::m_bBattle);
    for (CRegenPoint& point : Stage::m_RegenPoint) point.m_bEndRegen = true;
    Finish();
    EXPECT_EQ(server.Expect<BATTLE_REWARD_REQ_C_TO_S>().byWin, 1);
}
