/*
 * Tests what units decide by themselves: which skill to use, whom to strike, how fast and where to
 * go, and when a blow may start. Units are put at exact places, the battle runs for a frame or
 * more, and the decision is read from their target, position or state. Some of the input is shared
 * by all units, such as the automatic skill setting, the reserved skill and whether the first hit
 * has fallen, so the tests set it again where a case depends on it.
 */
#include "battle/stage/Director.h"
#include "battle/stage/SkillReserve.h"
#include "battle/units/CpActCtrl.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "support/BattleTest.h"
#include "support/Tables.h"

namespace {

using enum eStageType;

// Two knights against an archer who stands far behind.
class UnitAITest : public BattleTest {
protected:
    UnitAITest() {
        LoadTable("SkillData", "nIdx\tcode\ttargeting\trange\tfCooltime\taPassiveEffect\n"
                               "1\tBlow\tEnemy\tAll\t9\t\n"
                               "2\tStrength\tOneself\tOne\t\tAD, 1\n");
        // The empty fields leave slots 3 to 5 of the Master without a skill. Blow is in slots 0, 2
        // and 6, so the slot number alone tells which rule has chosen it. Everyone reaches 2 far.
        LoadTable("CharData", "wIdx\tCode\tclassType\tattackType\tfHealth\tfAtkDist\tfAtkSpeed\taSkill\n"
                              "1\tKnight\tEtc\tMelee\t1000\t2\t1000\t\n"
                              "2\tArcher\tEtc\tRange\t1000\t2\t1000\t\n"
                              "3\tMaster\tEtc\tMelee\t1000\t2\t1000\tBlow, Strength, Blow, , , , Blow\n");
    }
    static Ref<CUnit> AddAt(eUnitType side, std::string_view strCode, const Vec3& pos) {
        Ref<CUnit> unit = Add(side, ePartyPos::BackMid, strCode);
        unit->SetPosition(pos);
        return unit;
    }
    // A buff or debuff, as if somebody had laid it.
    static void Lay(const Ref<CUnit>& unit, const CSkillData& skill, const Ref<CUnit>& attacker = {}) {
        // The buff goes straight into the list, past any rule about who may be hit. It points to
        // the skill it was given, so the caller has to keep that skill alive. Its effects count
        // once the abilities are updated.
        auto buff = Shared<CBuff>::Make();
        buff->tbl = &skill;
        buff->aContEff = skill.aContEffect;
        buff->fEndTime = 1000;
        buff->attacker = attacker;
        unit->m_BuffCtrl.m_BuffList.push_back(buff);
        unit->UpdateAbility();
    }
};

CSkillData Laying(eContEff kind) {
    CSkillData skill;
    skill.aContEffect[0].eEffect = kind;
    return skill;
}

}

TEST_F(UnitAITest, PlayerGivesTheSkillsThatAreHisToGive) {
    constexpr int None = NoSlot, Full = 1500, Most = 1499;
    // With automatic skills off, an ally uses slot 2 by himself and leaves 0 and 6 to the player.
    // With them on he uses 0, and in the arena, guild war and real-time raid also 6, once the
    // gauge is full at 1500; at 1499 it is 0 again. Enemies don't care about the setting, and in
    // the normal stage they use 6 even with an empty gauge.
    struct {
        eUnitType side;
        eStageType stage;
        bool bAutoSkill;
        int nGauge, nSlot;
    } cases[] = {
        {eUnitType::Ally, Normal, false, Full, 2},
        {eUnitType::Ally, Normal, true, Full, 0},
        {eUnitType::Ally, Tutorial, true, Full, 0},
        {eUnitType::Ally, BattleArena, true, Full, 6},
        {eUnitType::Ally, BattleArena, true, Most, 0},
        {eUnitType::Ally, BattleArena, false, Full, 2},
        {eUnitType::Ally, GuildWar, true, Full, 6},
        {eUnitType::Ally, RealTimeRaid, true, Full, 6},
        {eUnitType::Ally, RealTimeRaid, true, Most, 0},
        {eUnitType::Ally, DefenseDungeon, true, Full, None},
        {eUnitType::Enemy, Normal, false, 0, 6},
        {eUnitType::Enemy, BattleArena, false, Most, 0},
        {eUnitType::Enemy, BattleArena, false, Full, 6},
        {eUnitType::Enemy, Tutorial, false, Most, 0},
        {eUnitType::Enemy, DefenseDungeon, false, 0, 6},
        {eUnitType::Enemy, RealTimeRaid, false, 0, 6},
        {eUnitType::RaidObject, Normal, true, Full, None},
    };
    // One on each side, so that the master has an opponent whichever side he is on.
    Add(eUnitType::Ally, ePartyPos::BackMid, "Knight");
    Add(eUnitType::Enemy, ePartyPos::BackMid, "Knight");
    for (const auto& [side, stage, bAutoSkill, nGauge, nSlot] : cases) {
        StartBattle(stage);
        User::bAutoSkill = bAutoSkill;
        Ref<CUnit> master = Add(side, ePartyPos::BackMid, "Master");
        master->m_UnitInfo->data.nSpecial = nGauge;
        EXPECT_EQ(master->GetUseSkillIdx(), nSlot) << NameOf(side) << " " << NameOf(stage) << " " << nGauge;
        // Otherwise the masters of earlier cases would take part in the later ones.
        UnitMgr::Delete(master);
    }
}

TEST_F(UnitAITest, ReservedSkillWaitsForNothingButItself) {
    AddAt(eUnitType::Enemy, "Knight", {-1, 0, 0});
    Ref<CUnit> master = AddAt(eUnitType::Ally, "Master", {1, 0, 0});
    StartBattle();
    Advance();
    SKILL& slot = master->Skill()[0];
    auto reserve = [&] {
        Stage::m_SkillReserve.Init();
        Stage::m_SkillReserve.actor = master;
        Stage::m_SkillReserve.nSkillIdx = 0;
        Stage::m_SkillReserve.skillTbl = slot.tbl;
    };
    // Either of these timers keeps him from choosing a skill by himself, but a reserved skill is
    // used in spite of them.
    for (float CUnit::*timer : {&CUnit::m_fActStartTime, &CUnit::m_fGlobalSkillCooltime}) {
        (*master).*timer = 100;
        EXPECT_EQ(master->GetUseSkillIdx(), NoSlot);
        reserve();
        EXPECT_EQ(master->GetUseSkillIdx(), 0);
        // The next round first expects that nothing is chosen, which a reservation left over would
        // spoil.
        Stage::m_SkillReserve.Init();
        (*master).*timer = 0;
    }
    reserve();
    // The cooldowns of the slot itself do hold back a reserved skill.
    for (float SKILL::*timer : {&SKILL::fCooltime, &SKILL::fAICooltime}) {
        slot.*timer = 100;
        EXPECT_EQ(master->GetUseSkillIdx(), NoSlot);
        slot.*timer = 0;
    }
    // No slot is given, so he has to find the reserved one himself. Starting it uses up the
    // reservation.
    EXPECT_TRUE(master->ProcStartSkillCasting());
    EXPECT_FALSE(Stage::m_SkillReserve.IsValid());
}

TEST_F(UnitAITest, BlowsGoToTheNearestUnlessSomethingDrawsThemAway) {
    Ref<CUnit> knight = AddAt(eUnitType::Ally, "Knight", {1, 0, 0});
    Ref<CUnit> squire = AddAt(eUnitType::Ally, "Knight", {5, 0, 0});
    Ref<CUnit> far = AddAt(eUnitType::Enemy, "Archer", {-5, 0, 0});
    Ref<CUnit> near = AddAt(eUnitType::Enemy, "Archer", {-3, 0, 0});
    AddAt(eUnitType::Enemy, "Archer", {-3, 0, 0}); // as near, but later
    StartBattle();
    // Only the knight acts, so nobody else moves or strikes. His old target is forgotten first, so
    // that each call shows a new choice and not one he has kept.
    auto target = [&] {
        for (const Ref<CUnit>& unit : UnitMgr::Units()) unit->m_bAI = unit == knight;
        knight->m_ActTarget = nullptr;
        AdvanceBattle();
        return knight->m_ActTarget;
    };
    // From x = 1 it is 4 to x = -3 and 6 to x = -5. The third archer is just as near, and the one
    // who was added first wins.
    EXPECT_EQ(target(), near);
    CSkillData hide = Laying(eContEff::Hide), first = Laying(eContEff::FirstTarget);
    CSkillData provoke = Laying(eContEff::Provoke), fear = Laying(eContEff::Fear);
    Lay(far, first);
    EXPECT_EQ(target(), far);
    // Far now bears both buffs, and hiding outweighs being the first target.
    Lay(far, hide);
    EXPECT_EQ(target(), near);
    far->ClearBuff(true);
    // Provoke lies on the knight, and its attacker is the one he has to go for. Once that one is
    // dead, the buff draws him no more.
    Lay(knight, provoke, far);
    EXPECT_EQ(target(), far);
    far->m_nCurHealth = 0;
    EXPECT_EQ(target(), near);
    Lay(near, first);
    // Fear turns him against his own side, even though an enemy is marked as the first target.
    Lay(knight, fear);
    EXPECT_EQ(target(), squire);
}

TEST_F(UnitAITest, HowFastTheyComeCloser) {
    using enum eUnitType;
    // Both distances are beyond the reach of 2, so everyone has to walk. In the normal stage a
    // knight who is 4 away rushes at 6.5, before the first hit and after it. From 8 away it is 5
    // before the first hit and 3 after it. An archer doesn't rush: at 4 away, after the first hit,
    // he goes at 3.
    struct {
        std::string_view strCode;
        eUnitType side;
        eStageType stage;
        bool bFirstHit;
        float fDist, fSpeed;
    } cases[] = {
        {"Knight", Ally, Normal, false, 4, 6.5f},
        {"Knight", Ally, Normal, true, 4, 6.5f},
        {"Knight", Ally, Normal, false, 8, 5},
        {"Knight", Enemy, Normal, true, 8, 3},
        {"Archer", Ally, Normal, true, 4, 3},
        {"Archer", Ally, Normal, false, 8, 5},
        {"Knight", Enemy, DefenseDungeon, true, 4, 2.8f},
        {"Knight", Ally, DefenseDungeon, false, 4, 3.5f},
        {"Knight", Enemy, DefenseDungeon, false, 4, 6.5f},
        {"Archer", Enemy, DefenseDungeon, false, 8, 2.8f},
    };
    for (const auto& [strCode, side, stage, bFirstHit, fDist, fSpeed] : cases) {
        Ref<CUnit> unit = AddAt(side, strCode, {0, 0, 0});
        AddAt(side == Ally ? Enemy : Ally, "Knight", {fDist, 0, 0})->m_bAI = false;
        StartBattle(stage);
        Stage::m_bFirstHit = bFirstHit;
        AdvanceBattle();
        // He starts at x = 0 and the opponent stands still on the x axis, so after one frame x is
        // the speed times the length of a frame.
        EXPECT_NEAR(unit->Position().x, fSpeed * FrameLength, 1e-5f)
            << strCode << " " << NameOf(side) << " " << NameOf(stage) << " " << bFirstHit << " " << fDist;
        UnitMgr::ClearAll();
    }
}

TEST_F(UnitAITest, DazedOnesTotterAfterWhoeverDidIt) {
    Ref<CUnit> knight = AddAt(eUnitType::Ally, "Master", {0, 0, 0});
    // This one is nearer, about 1.41 away and within reach, but it was the other who dazed him.
    Ref<CUnit> near = AddAt(eUnitType::Enemy, "Knight", {-1, 0, 1});
    Ref<CUnit> far = AddAt(eUnitType::Enemy, "Knight", {-2, 0, 0});
    near->m_bAI = far->m_bAI = false;
    CSkillData daze = Laying(eContEff::Daze);
    Lay(knight, daze, far);
    StartBattle();
    AdvanceBattle();
    // He goes at speed 1, straight along the x axis towards the far one.
    EXPECT_NEAR(knight->Position().x, -FrameLength, 1e-5f);
    for (int i = 0; i < 200; ++i) AdvanceBattle();
    EXPECT_LT(CUnit::Distance(knight->Position(), far), 1);
    // Both still have their full 1000, so he didn't strike even when he was close enough.
    EXPECT_EQ(far->m_nCurHealth + near->m_nCurHealth, 2000);
}

// He reaches 2 far and goes to 1.8 before his target. Someone is there, so he turns by 7 degrees.
TEST_F(UnitAITest, NobodyStrikesFromWhereAnotherStands) {
    Ref<CUnit> knight = AddAt(eUnitType::Ally, "Knight", {4, 0, 0});
    AddAt(eUnitType::Enemy, "Knight", {0, 0, 0})->m_bAI = false;
    StartBattle();
    AdvanceBattle();
    EXPECT_TRUE(Same(knight->m_ActCtrl->m_MoveTargetPos, {1.8f, 0, 0}));

    AddAt(eUnitType::Ally, "Knight", {1.8f, 0, 0.3f})->m_bAI = false;
    // Back to the same start, so that without the other knight he would choose (1.8, 0, 0) again.
    knight->SetPosition({4, 0, 0});
    AdvanceBattle();
    // This is 1.8 * cos 7° and -1.8 * sin 7°. Turning the other way would bring him to z = 0.22,
    // less than 0.1 from the one who stands at 0.3.
    EXPECT_LT(glm::distance(knight->m_ActCtrl->m_MoveTargetPos, Vec3(1.78658f, 0, -0.21936f)), 1e-3f);
}

TEST_F(UnitAITest, WhoComesRunningStrikesAtOnce) {
    Ref<CUnit> runner = AddAt(eUnitType::Ally, "Knight", {0, 0, 0});
    // He is about 1.41 from the enemy and could reach him too. He differs from the runner in his
    // state, and so has to wait for his timer.
    Ref<CUnit> other = AddAt(eUnitType::Ally, "Knight", {0, 0, 1});
    AddAt(eUnitType::Enemy, "Knight", {-1, 0, 0})->m_bAI = false;
    StartBattle();
    runner->m_eUnitState = eUnitState::Run;
    runner->m_fActStartTime = other->m_fActStartTime = 10;
    // Taken before the frame, because the wait for the next blow counts from the time at which
    // this one starts.
    float fNow = Clock::Time();
    AdvanceBattle();
    EXPECT_EQ(runner->m_eUnitState, eUnitState::Attack);
    EXPECT_EQ(other->m_eUnitState, eUnitState::Stand);
    EXPECT_FLOAT_EQ(runner->m_fActStartTime, fNow + 1); // a blow a second
}
