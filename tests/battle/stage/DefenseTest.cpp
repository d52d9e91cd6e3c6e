/*
 * Runs the regeneration points of a defence stage without the director and counts the enemies as
 * time passes. Two waves are written into the tables, and the counts just before and after each
 * due time show when somebody appears.
 */
#include "battle/stage/Defense.h"

#include "battle/stage/DirectorTest.h"

TEST_F(DirectorTest, MonstersComeInWaves) {
    // An entry gives a position, a number and an interval in milliseconds. Two wolves come at 1
    // and 2 seconds and the demon of the second wave by 4.1. "Nobody" is no unit, so the entries
    // at 3, 0, 0 add none.
    LoadTable("MobRegenData", "nIdx\tStageCode\taRegenInfo\n"
                              "1\tFirst\t-9, 0, 1, 2, 1000; 3, 0, 0, 1, 1000\n"
                              "2\tSecond\t-5, 0, 1, 1, 1000; 3, 0, 0, 1, 1000\n");
    row.aMobInfo[0].aMobCode = {"Wolf", "Nobody"};
    row.aMobInfo[0].strMobRegenCode = "First";
    row.aMobInfo[1].aMobCode = {"Demon", "Nobody"};
    row.aMobInfo[1].strMobRegenCode = "Second";
    Begin(eStageType::DefenseDungeon, Stage::eState::Battle);
    // The duel's own wolf would otherwise be counted among the monsters.
    UnitMgr::ProcDestroyEnemy();
    EXPECT_TRUE(Stage::InitRegenPoint());
    Stage::m_bRegenStart = true;

    struct {
        float fTime;
        int nEnemies;
    } cases[] = {{0.9f, 0}, {1.1f, 1}, {1.9f, 1}, {2.1f, 2}, {3.9f, 2}, {4.1f, 3}, {5.9f, 3}};
    float fStart = Clock::Time();
    for (auto [fTime, nEnemies] : cases) {
        while (Clock::Time() - fStart < fTime) {
            Advance();
            Stage::Update_RegenPoint();
        }
        EXPECT_EQ(UnitMgr::GetEnemyCnt(), nEnemies) << fTime;
    }
    EXPECT_EQ(UnitMgr::GetEnemyAt(0)->Position(), Vec3(-9, 0, 1));
    EXPECT_EQ(UnitMgr::GetEnemyAt(2)->Tbl()->Code, "Demon");
    EXPECT_EQ(UnitMgr::GetEnemyAt(2)->Position(), Vec3(-5, 0, 1));
    EXPECT_TRUE(Stage::IsRegenOver()); // there is no third wave

    Stage::InitRegenPoint(); // he has left, and comes again
    EXPECT_FALSE(Stage::m_bRegenStart);
}
