/*
 * Checks who is created as an enemy or ally, where, and in what condition. The table row names the
 * monsters, the server's mob information can override them, and in arena and guild war both sides
 * come from the parties of the set. The tests fill these sources, call the creating function
 * directly and then read the units from UnitMgr.
 */
#include "battle/stage/Battlefield.h"
#include "battle/stage/DirectorTest.h"
#include "battle/stage/SetMatch.h"
#include "player/Possessions.h"
#include "player/User.h"

namespace {

class EnemiesTest : public DirectorTest {
protected:
    // Joins the codes with spaces in the order of the units, so that one comparison covers who is
    // there, how many and in which order.
    static std::string Codes(const List<Ref<CUnit>>& side) {
        std::string codes;
        for (const Ref<CUnit>& unit : side) codes.append(codes.empty() ? "" : " ").append(unit->Tbl()->Code);
        return codes;
    }
    // What the server would send for one monster, marked as leader. Index 2 is the wolf in these
    // tables.
    static MOB_GEN_INFO Mob(int nLevel, int nHp, int nHpMax) {
        return {.m_byLv = U8(nLevel),
                .m_wIdx = U16(2),
                .m_nHp = I32(nHp),
                .m_nHp_Max = I32(nHpMax),
                .m_byLeader = U8(1)};
    }
};

}

TEST_F(EnemiesTest, GapsInAGroupCloseUp) {
    using enum eStageType;
    // A group in the trial tower stands at -15, three further off than a boss at -12. In the raids
    // both get the same spot, whatever their place.
    struct {
        eStageType type;
        bool bBoss;
        Vec3 first, second;
    } cases[] = {
        {Normal, false, {-11.5f, 0, 0.9f}, {-11, 0, -0.9f}},
        {TrialTower, false, {-15, 0, 0.9f}, {-15, 0, -0.9f}},
        {TrialTower, true, {-12, 0, 0.9f}, {-12, 0, -0.9f}},
        {EndlessDungeon, true, {-12, 0, 0.9f}, {-12, 0, -0.9f}},
        {Raid, true, {-14, -2.983131f, 0}, {-14, -2.983131f, 0}},
        {RealTimeRaid, true, {0, 1.5f, 25.79f}, {0, 1.5f, 25.79f}},
    };
    Stage::m_fCurExploreDist = 10;
    // Points to the second group of the row, the one filled below.
    Stage::m_nMobIdx = 1;
    row.nStepCnt = 2;
    // Wolf and demon are in the third and fifth slots. They must move up to the first two places,
    // without holes for the empty codes.
    row.aMobInfo[1].aMobCode = {"", "", "Wolf", "", "Demon"};
    row.aMobInfo[1].nBaseLv = 7;
    for (auto [type, bBoss, first, second] : cases) {
        row.bossType = bBoss ? eBossType::Boss : eBossType::Normal;
        row.aMobInfo[1].nBossCode = bBoss ? 2 : -1;
        Begin(type, Stage::eState::MeetEnemy);
        // Begin has made a new stage, so level and step have to be set after it in each case.
        Stage::m_Stage->SetLevel(3);
        Stage::m_Stage->SetCurProcCnt(2);
        Stage::ProcCreateEnemy();
        // The lines below ask for both units by index, so going on without them would make no
        // sense.
        ASSERT_EQ(Codes(UnitMgr::Enemies()), "Wolf Demon") << int(type);
        EXPECT_EQ(UnitMgr::GetEnemyAt(0)->Position(), first) << int(type);
        EXPECT_EQ(UnitMgr::GetEnemyAt(1)->Position(), second) << int(type);
        // The row's base level 7 plus the stage's level 3.
        EXPECT_EQ(UnitMgr::GetEnemyAt(0)->m_UnitInfo->data.byLevel, 10);
        EXPECT_EQ(static_cast<bool>(Stage::RaidBoss), type == Raid || type == RealTimeRaid);
    }
}

TEST_F(EnemiesTest, ServerSaysWhoComesAndHowHealthyHeIs) {
    row.aMobInfo[0].aMobCode = {"Demon"};
    Stage::m_Stage->SetLevel(50);
    Stage::ProcCreateEnemy();
    // Without word from the server the enemy has the full health of his level. This is the value
    // expected wherever the server names no maximum.
    int nOwn = UnitMgr::GetEnemyAt(0)->MaxHealth();
    // A level above 0 means that the server names the monster, and then health 0 means he is dead
    // and doesn't come. At level 0 the row decides who comes, but health that was sent still
    // counts, as with 300 of 900. If that is 0 as well, he comes with his own full health.
    struct {
        MOB_GEN_INFO mob;
        int nHealth, nMost; // 0: nobody comes
        const char* codes;
    } cases[] = {
        {Mob(50, 500, 800), 500, 800, "Wolf"},
        {Mob(50, 70, 0), 70, nOwn, "Wolf"},
        {Mob(50, 0, 800), 0, 0, ""},
        {Mob(0, 300, 900), 300, 900, "Demon"}, // who comes is in the row
        {Mob(0, 0, 0), nOwn, nOwn, "Demon"},
    };
    for (auto& [mob, nHealth, nMost, codes] : cases) {
        Stage::m_aMobGenInfo[0] = mob;
        Stage::ProcCreateEnemy();
        EXPECT_EQ(Codes(UnitMgr::Enemies()), codes);
        // The information is used up by creating the enemy, or the next monster would inherit his
        // health.
        EXPECT_EQ(Stage::m_aMobGenInfo[0].m_nHp_Max, 0);
        if (nMost == 0) continue;
        EXPECT_EQ(UnitMgr::GetEnemyAt(0)->m_nCurHealth, nHealth);
        EXPECT_EQ(UnitMgr::GetEnemyAt(0)->MaxHealth(), nMost);
        // The mark of the leader is taken over only together with a monster that the server names.
        EXPECT_EQ(UnitMgr::GetEnemyAt(0)->m_bLeader, mob.m_byLv != 0);
    }
}

TEST_F(EnemiesTest, WhoeverWinsASetGoesOnAsHeIs) {
    auto fill = [&](CPartyInfo& parties, int nParty, std::string_view strCode) {
        UNIT_DATA data;
        data.wIdx = UnitTbl::GetData(strCode)->wIdx;
        auto info = Shared<CUnitInfo>::Make();
        info->UpdateData(data, false);
        // A cooldown that can be recognised later: the guild war keeps the 9, the arena sets it to
        // 0.
        info->aSkill[0].fCooltime = 9;
        parties.m_aParty[nParty]->m_aMember[0]->SetUnit(info);
    };
    // A side gets new units when its party index changes and otherwise keeps those it has. From
    // the first set to the second the enemy goes from 0 to 1, so the hero stays and a demon comes.
    // In the third the cat replaces the hero and the demon stays.
    struct {
        int nAllyPartyIdx, nEnemyPartyIdx;
        const char *allies, *enemies;
        bool bNewAllies, bNewEnemies;
    } sets[] = {
        {0, 0, "Hero", "Wolf", true, true},
        {0, 1, "Hero", "Demon", false, true},
        {1, 1, "Cat", "Demon", true, false},
    };
    for (eStageType type : {eStageType::BattleArena, eStageType::GuildWar}) {
        Begin(type, Stage::eState::MeetEnemy);
        Shared<CPartyInfo>& own = User::aParty[eParty::BattleArena] = Shared<CPartyInfo>::Make();
        Stage::m_SetMatch.Enemy = Shared<CBAUserInfo>::Make();
        fill(*own, 0, "Hero");
        fill(*own, 1, "Cat");
        fill(Stage::m_SetMatch.Enemy->m_Party, 0, "Wolf");
        fill(Stage::m_SetMatch.Enemy->m_Party, 1, "Demon");
        for (auto [nAllyPartyIdx, nEnemyPartyIdx, allies, enemies, bNewAllies, bNewEnemies] : sets) {
            // Taken before the units are created, to tell afterwards whether the same unit goes on
            // or another with the same code has taken its place.
            Ref<CUnit> ally = UnitMgr::GetAllyAt(0), enemy = UnitMgr::GetEnemyAt(0);
            Stage::m_SetMatch.nAllyPartyIdx = nAllyPartyIdx;
            Stage::m_SetMatch.nEnemyPartyIdx = nEnemyPartyIdx;
            type == eStageType::GuildWar ? Stage::ProcCreateGuildWarUnits()
                                         : Stage::ProcCreateBattleArenaUnits();
            EXPECT_EQ(Codes(UnitMgr::Allies()), allies);
            EXPECT_EQ(Codes(UnitMgr::Enemies()), enemies);
            EXPECT_EQ(UnitMgr::GetAllyAt(0) != ally, bNewAllies);
            EXPECT_EQ(UnitMgr::GetEnemyAt(0) != enemy, bNewEnemies);
            // The arena begins with ready skills.
            EXPECT_EQ(UnitMgr::GetEnemyAt(0)->Skill()[0].fCooltime, type == eStageType::GuildWar ? 9 : 0);
        }
    }
}

// The server sends them as strong as the arena takes them.
TEST_F(EnemiesTest, HeroesComeHomeFromTheArenaAsTheyWere) {
    // Both copies get the serial 1, so they are the same hero to the game: level 17 at home and
    // level 10 in the arena's party.
    auto hero = [](int nLevel) {
        auto info = Shared<CUnitInfo>::Make();
        info->UpdateData(
            {.wIdx = U16(UnitTbl::GetData("Hero")->wIdx), .Serial = I64(1), .byLevel = U8(nLevel)}, false);
        return info;
    };
    Begin(eStageType::BattleArena, Stage::eState::MeetEnemy);
    User::Init();
    User::m_aUnit[0] = hero(17);
    User::aParty[eParty::BattleArena] = Shared<CPartyInfo>::Make();
    User::aParty[eParty::BattleArena]->m_aParty[0]->m_aMember[0]->SetUnit(hero(10));
    Stage::m_SetMatch = {.Enemy = Shared<CBAUserInfo>::Make()};
    Stage::ProcCreateBattleArenaUnits();
    // The fight uses the arena's level, and the hero at home must not be overwritten by it
    // although the serial is the same.
    EXPECT_EQ(UnitMgr::GetAllyAt(0)->m_UnitInfo->data.byLevel, 10);
    EXPECT_EQ(User::GetUnit(1)->data.byLevel, 17);
}
