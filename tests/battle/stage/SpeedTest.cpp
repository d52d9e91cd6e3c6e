/*
 * Checks how fast a battle runs and whether skills go by themselves. The constructor puts a stage
 * with a row of its own into the Battle state; the tests change the type in that row and the
 * user's grade, call the functions of Stage, and read the clock's scale, User::bAutoSkill or
 * User::byFast. Scale lets a frame pass before it reads the clock.
 */
#include "battle/stage/Speed.h"

#include "battle/CpUI_Battle.h"
#include "battle/Stage.h"
#include "modes/EndlessDungeon.h"
#include "modes/Labyrinth.h"
#include "platform/settings/Settings.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "support/Tables.h"
#include "support/WindowTest.h"
#include "world/WorldMap.h"

namespace {

class SpeedTest : public WindowTest {
protected:
    SpeedTest() {
        // The grades add up: in a normal stage grade 1 gives 1.5 and grade 2 gives 1.5 + 0.5 = 2.
        // The -1 for the labyrinth leaves its speed at 1.
        LoadTable("VIPData", "wIdx\taBenefit\n"
                             "1\teVBT_Speed, eVCT_Normal, 1.5; eVBT_Speed, eVCT_Labyrinth, -1\n"
                             "2\teVBT_Speed, eVCT_Normal, 0.5; eVBT_Speed, eVCT_EndlessDungeon, 3\n");
        Stage::m_Stage = Shared<CStage>::Make();
        Stage::m_Stage->tbl = &row;
        Stage::m_eState = Stage::eState::Battle;
    }
    float Scale() {
        Advance();
        return Clock::Scale();
    }
    CStageData row;
};

}

TEST_F(SpeedTest, DoubleSpeedIsForThoseWithTheGrade) {
    using enum eStageType;
    struct {
        eStageType type;
        int nVipGrade;
        float fNormal, fDouble;
    } cases[] = {{Normal, 0, 1, 1},    {Normal, 1, 1, 1.5f},      {Normal, 2, 1, 2},
                 {Labyrinth, 1, 1, 1}, {EndlessDungeon, 2, 1, 3}, {BattleArena, 2, 1, 1}};
    for (auto [type, nVipGrade, fNormal, fDouble] : cases) {
        row.StageType = type;
        User::data.nVipGrade = nVipGrade;
        Stage::ApplyGameSpeed();
        EXPECT_EQ(Scale(), fNormal) << int(type);
        Stage::SelectEndlessSpeed();
        EXPECT_EQ(Scale(), fDouble) << int(type);
        // The highlight multiplies the chosen speed and doesn't replace it: 3 in the endless
        // dungeon becomes 1.5.
        Stage::m_fHighlightSpeed = 0.5f;
        Stage::ApplyGameSpeed();
        EXPECT_EQ(Scale(), fDouble / 2) << int(type);
        Stage::m_fHighlightSpeed = 1;
        // The second call takes the choice back, so the next case starts at normal speed again.
        Stage::SelectEndlessSpeed();
    }
    Stage::SelectEndlessSpeed(); // nothing to choose in an arena
    EXPECT_EQ(WorldMap::m_ExploreSpeed, eBattleSpeed::Normal);
    EXPECT_TRUE(Settings::Has("ExploreSpeed"));
}

TEST_F(SpeedTest, SkillsGoByThemselvesWhereThePlayerCantChoose) {
    CpUI_Battle::Show(true, CpUI_Battle::eUIState::Default, false);
    for (eStageType type : {eStageType::Normal, eStageType::BattleArena, eStageType::GuildWar,
                            eStageType::DefenseDungeon, eStageType::Raid}) {
        // Where he has no choice, the automatic is on even after SetAutoSkill(false), and the
        // toggle must not turn it off. Where he has one, the toggle turns it on.
        bool bChoice = type == eStageType::Normal || type == eStageType::Raid;
        row.StageType = type;
        Stage::SetAutoSkill(false);
        EXPECT_EQ(User::bAutoSkill, !bChoice) << int(type);
        Stage::ToggleAutoSkill();
        EXPECT_TRUE(User::bAutoSkill) << int(type);
    }
}

TEST_F(SpeedTest, EachSpeedLevelIsTurnedOffByItself) {
    // The steps build on each other. The other button switches straight over, as from 2 to 1,
    // while the same button pressed again leads to 0.
    struct {
        void (*toggle)();
        int nExpected;
    } steps[] = {{Stage::ToggleBattleFastest, 2}, {Stage::ToggleBattleFast, 1},
                 {Stage::ToggleBattleFastest, 2}, {Stage::ToggleBattleFastest, 0},
                 {Stage::ToggleBattleFast, 1},    {Stage::ToggleBattleFast, 0}};
    for (auto [toggle, nExpected] : steps) {
        toggle();
        EXPECT_EQ(User::byFast, nExpected);
    }
}
