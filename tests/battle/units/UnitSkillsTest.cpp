/*
 * Tests what happens when a unit uses a skill: its cooldown and the wait of its side, casting, the
 * gauge, chains that swap skills, and skills that call others. Master and enemy have the same
 * skills, and a battle is already running when a test begins. Most steps go through
 * ProcStartSkillCasting or SetSkillCooltime, and the effect is read from the slot, the state or
 * the reserved action. The last two tests follow the messages to the game server and the siege
 * object of a raid.
 */
#include "battle/ClientBattleSys.h"
#include "battle/stage/Defense.h"
#include "battle/stage/Director.h"
#include "battle/stage/SkillReserve.h"
#include "battle/units/CpActCtrl.h"
#include "net/Net.h"
#include "net/protocol/BattleAction.h"
#include "platform/tasks/Clock.h"
#include "support/BattleTest.h"
#include "support/Peer.h"
#include "support/Tables.h"

namespace {

class UnitSkillsTest : public BattleTest {
protected:
    UnitSkillsTest() {
        LoadTable(
            "SkillData",
            "nIdx\tcode\ttargeting\trange\tfSkillDist\tfCooltime\tfCastingTime\taActEffect\taContEffect\t"
            "fContEffectTime\n"
            "1\tBlow\tEnemy\tAll\t\t10\t\tAddDmg, 100\t\t\n"
            "2\tFront\tEnemy\tFront\t1\t10\t\tAddDmg, 100\t\t\n"
            "3\tSpell\tEnemy\tAll\t\t10\t0.5\tAddDmg, 100\t\t\n"
            "4\tCircle\tEnemy\tAll\t\t10\t\tAddDmg, 100; CallSkill, , , 0, Back\t\t\n"
            "5\tBack\tEnemy\tAll\t\t10\t\tCallSkill, , , 0, Circle\t\t\n"
            "6\tChain\tOneself\tOne\t\t10\t\t\tSkillChain, 2, 1, 3, Spell\t9\n");
        // Slots 3 to 5 are empty. The health is high enough to outlast many hits of 100, so an
        // enemy who dies points to a chain of calls without an end.
        LoadTable("CharData", "wIdx\tCode\tclassType\tfHealth\tfAtkDist\tfAtkSpeed\tfHitRate\taSkill\n"
                              "1\tMaster\tEtc\t100000\t2\t1000\t1000\tBlow, Front, Spell, , , , Circle\n"
                              "2\tBallista0\tEtc\t100000\t2\t1000\t1000\tBlow\n");
        master = Add(eUnitType::Ally, ePartyPos::BackMid, "Master");
        enemy = Add(eUnitType::Enemy, ePartyPos::BackMid, "Master");
        StartBattle();
        Advance();
    }
    // What is left in seconds; zero or less means that the skill is ready.
    float Wait(int nSlot) const { return master->Skill()[nSlot].fCooltime - Clock::Time(); }

    Ref<CUnit> master, enemy;
};

}

TEST_F(UnitSkillsTest, SkillsAreNeverReadyBeforeHalfTheirTime) {
    // The cooldown is 10. 2 and 0.5 together would bring it below 5, so it stops there. A negative
    // value makes it longer, 10 + 3 = 13, and has no such limit here.
    struct {
        float fAdd, fMulti, fWait;
    } cases[] = {{0, 0, 10}, {2, 0, 8}, {0, 0.25f, 7.5f}, {2, 0.5f, 5}, {-3, 0, 13}};
    for (auto [fAdd, fMulti, fWait] : cases) {
        CONT_EFFECT& effect = master->m_UnitInfo->aContEffect[eContEff::ReduceCoolTime];
        effect.fAddValue = fAdd;
        effect.fMultiValue = fMulti;
        master->SetSkillCooltime(0);
        EXPECT_NEAR(Wait(0), fWait, 1e-4f) << fAdd << " " << fMulti;
        EXPECT_FLOAT_EQ(master->Skill()[0].fTotalCooltime, fWait);
    }
}

TEST_F(UnitSkillsTest, OneSkillHoldsBackThoseOfTheWholeSide) {
    Ref<CUnit> friendly = Add(eUnitType::Ally, ePartyPos::BackLeft, "Master");
    ASSERT_TRUE(master->ProcStartSkillCasting(0));
    // Half a second for the friend, who has done nothing himself, and nothing for the other side.
    EXPECT_FLOAT_EQ(friendly->m_fGlobalSkillCooltime, Clock::Time() + 0.5f);
    EXPECT_EQ(enemy->m_fGlobalSkillCooltime, 0);
    EXPECT_EQ(master->m_eUnitState, eUnitState::Skill);
}

TEST_F(UnitSkillsTest, OnlyASkillIntoTheAirNeedsNobody) {
    enemy->m_nCurHealth = 0;
    EXPECT_FALSE(master->ProcStartSkillCasting(0));
    // A skill that was refused doesn't start its cooldown.
    EXPECT_LE(Wait(0), 0);
    EXPECT_TRUE(master->ProcStartSkillCasting(1));
    EXPECT_NEAR(Wait(1), 10, 1e-4f);
    // One before the first slot, one that is empty and one after the last.
    for (int nSlot : {-1, 4, 7}) EXPECT_FALSE(master->ProcStartSkillCasting(nSlot)) << nSlot;
}

TEST_F(UnitSkillsTest, SpellIsCastFirst) {
    ASSERT_TRUE(master->ProcStartSkillCasting(2));
    EXPECT_EQ(master->m_eUnitState, eUnitState::Casting);
    // The spell takes 0.5 seconds to cast: 0.4 is still too early, 0.55 is enough.
    AdvanceFor(0.4f);
    EXPECT_EQ(master->m_eUnitState, eUnitState::Casting);
    AdvanceFor(0.15f);
    EXPECT_EQ(master->m_eUnitState, eUnitState::Skill);
}

TEST_F(UnitSkillsTest, SpecialSkillEmptiesItsGauge) {
    // A reference to the gauge itself, so the checks below see what the casts do to it.
    auto& rGauge = master->m_UnitInfo->data.nSpecial = 1500;
    ASSERT_TRUE(master->ProcStartSkillCasting(0));
    EXPECT_EQ(rGauge, 1500);
    ASSERT_TRUE(master->ProcStartSkillCasting(6));
    EXPECT_EQ(rGauge, 0);
}

// Laid three times, it puts the spell into slot 1, with the motion of slot 2.
TEST_F(UnitSkillsTest, ChainTurnsOneSkillIntoAnother) {
    auto chain = Shared<CBuff>::Make();
    chain->tbl = SkillTbl::GetData("Chain");
    chain->aContEff = chain->tbl->aContEffect;
    chain->fEndTime = 100;
    master->m_BuffCtrl.m_BuffList.push_back(chain);
    struct {
        int nLaidAgain, nSlot;
        std::string_view strSkill;
        eAniType motion;
    } cases[] = {{1, 1, "Front", eAniType::Skill_1},
                 {2, 0, "Blow", eAniType::Skill_0},
                 {2, 1, "Spell", eAniType::Skill_2}};
    for (const auto& [nLaidAgain, nSlot, strSkill, motion] : cases) {
        // This counts the layings after the first, so 1 means laid twice, which is one too few for
        // the chain. At 2 it changes slot 1, while slot 0 keeps its Blow.
        chain->nOverlapCnt = nLaidAgain;
        ASSERT_TRUE(master->ProcStartSkillCasting(nSlot));
        EXPECT_EQ(master->m_ActReserve.skillTbl->code, strSkill);
        EXPECT_EQ(master->m_ActReserve.actType, motion);
    }
}

TEST_F(UnitSkillsTest, SkillsThatCallEachOtherInACircleComeToAnEnd) {
    // Circle calls Back and Back calls Circle, and neither call waits for a cooldown to end it.
    EXPECT_TRUE(CUnit::ProcSkillWithNoMotion(master, 6, master->SkillAt(6)));
    ClientBattleSys::Update();
    EXPECT_LT(enemy->m_nCurHealth, 100000);
    EXPECT_TRUE(enemy->CanBattle());
}

TEST_F(UnitSkillsTest, GameServerFollowsTheSkillsThatThePlayerGives) {
    Peer server;
    Net::Connect(LINE::GAME, "", "127.0.0.1", server.Port(), [](bool, LINE, bool) {});
    server.Accept();
    ASSERT_TRUE(AdvanceUntil([] {
        Net::Update();
        return Net::eConnectState(LINE::GAME) == CONNECT_STATE::CONNECT;
    }));
    enemy->SetSkillCooltime(0);
    master->SetSkillCooltime(2);
    master->SetSkillCooltime(1);
    // Messages arrive in order, so slot 1 coming first shows that neither the enemy nor slot 2 was
    // reported.
    auto req = server.Expect<ACT_COOLTIME_CHECK_REQ_C_TO_S>();
    EXPECT_EQ(req.byActorIdx, master->m_bySerial);
    EXPECT_EQ(req.bySkillIdx, 1);
    // His blows make them ready sooner, which the server can't follow.
    master->m_UnitInfo->aContEffect[eContEff::ReduceCooltimeByHit].bActive = true;
    master->SetSkillCooltime(1);
    master->m_UnitInfo->aContEffect[eContEff::ReduceCooltimeByHit].bActive = false;
    master->SetSkillCooltime(0);
    // Again the next message tells: slot 1 was set once more under the effect, and nothing was
    // sent for it.
    EXPECT_EQ(server.Expect<ACT_COOLTIME_CHECK_REQ_C_TO_S>().bySkillIdx, 0);
}

TEST_F(UnitSkillsTest, SiegeObjectIsChosenOnceItIsReadyAndTakesMoreNextTime) {
    Stage::RaidBoss = enemy;
    Stage::ProcCreateRaidObject();
    CRaidObjectInfo& info = Stage::Balista->m_RaidObjectInfo.emplace();
    // One short of the 500 that it needs at level 1, so choosing it has no effect yet.
    info.Init(eRaidUnitType::Balista, 1, 499);
    const CSkillReserve& reserve = Stage::m_SkillReserve;
    Stage::ProcUseRaidObject(0);
    EXPECT_FALSE(reserve.IsValid());
    info.nCurEnergy = 500;
    Stage::ProcUseRaidObject(0);
    EXPECT_TRUE(reserve.IsFor(*Stage::Balista));
    // The boss of the raid becomes the target without anybody choosing him.
    EXPECT_EQ(reserve.targetList, List<Ref<CUnit>>{enemy});
    EXPECT_TRUE(CUnit::ProcSendActSkillHit(Stage::Balista, enemy, 0, reserve.skillTbl));
    // The shot uses up the energy and raises the level, and with it the need from 500 to 1000.
    EXPECT_EQ(info.nObjectLevel, 2);
    EXPECT_EQ(info.nCurEnergy, 0);
    EXPECT_EQ(info.nMaxEnergy, 1000);
    EXPECT_EQ(Stage::m_nAllyAccuDamage, 0); // only what heroes do counts
    Stage::ProcDestroyRaidObject();
    // Master and enemy are left; the siege object counted as a unit as well.
    EXPECT_EQ(UnitMgr::GetUnitCnt(), 2);
}
