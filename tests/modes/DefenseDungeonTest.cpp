/*
 * Checks the defense dungeon's window and what entering a stage sets up. The fixture opens the
 * tables, enters as the sample player and shows the window, so each case starts with a live one.
 * Stages are chosen and entered through the same commands as in play, and the results are read
 * from DefenseDungeon, Stage and the window.
 */
#include "modes/DefenseDungeon.h"
#include "battle/Stage.h"
#include "content/OpenContent.h"
#include "modes/CpUI_DefenseDungeon.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "practice/Enter.h"
#include "support/GameTest.h"
#include "support/WindowTest.h"
#include "ui/commands/Commands.h"

namespace {

class DefenseDungeonTest : public GameTest {
protected:
    DefenseDungeonTest() {
        OpenContent(BUILT_CONTENT, Tables::All);
        EnterAsSamplePlayer();
        UIMgr::Show(eUI::DefenseDungeon);
    }
    static CpUI_DefenseDungeon& Window() { return *CpUI_DefenseDungeon::m_This; }
};

}

TEST_F(DefenseDungeonTest, StagesOpenOneAfterTheOther) {
    // A mark of 0 leaves only stage 0 open. With 1001, stage 0 is cleared, stage 1 is open but not
    // cleared, and stage 2 is still locked.
    struct {
        int nMark, nStage;
        bool bLocked, bCleared;
    } cases[] = {{0, 0, false, false},
                 {0, 1, true, false},
                 {1001, 0, false, true},
                 {1001, 1, false, false},
                 {1001, 2, true, false}};
    for (const auto& c : cases) {
        User::data.nDefenseClear = c.nMark;
        // The mark is set before the press, as choosing a stage updates lock and clear sign. The
        // command takes a position in the list, so the stage number is converted first.
        Windows::Press(eCmd::DD_Select, Window().m_CpUIList->GetListIdx(c.nStage));
        EXPECT_EQ(DefenseDungeon::DefenseStageIdx(), fmt::format("{:02}", c.nStage));
        EXPECT_EQ(Window().m_goLock->IsActive(), c.bLocked) << c.nMark << " " << c.nStage;
        EXPECT_EQ(Window().m_utClear->IsActive(), c.bCleared) << c.nMark << " " << c.nStage;
    }
    // The last row left stage 2 chosen; opening the window anew goes back to "00".
    UIMgr::Show(eUI::Lobby);
    UIMgr::Show(eUI::DefenseDungeon);
    EXPECT_EQ(DefenseDungeon::DefenseStageIdx(), "00");
}

TEST_F(DefenseDungeonTest, LockedStageIsLeftToTheServer) {
    Windows::Press(eCmd::DD_Select, Window().m_CpUIList->GetListIdx(2));
    // Entering isn't refused here, so the choice of stage 2 leads straight to its own code.
    Windows::Press(eCmd::DD_Enter);
    EXPECT_EQ(Stage::m_Stage->code, "DefDg0002");
}

TEST_F(DefenseDungeonTest, TheStagesSkillsGoAlong) {
    Windows::Press(eCmd::DD_Enter);
    EXPECT_EQ(Stage::m_Stage->code, "DefDg0000");
    EXPECT_FALSE(User::CurArea);
    const auto& skills = DefenseDungeon::m_aDefenseSkill;
    EXPECT_EQ(skills[0].tbl->code, "DefSkil00");
    EXPECT_EQ(skills[0].fTotalCooltime, skills[0].tbl->fCooltime);
    // Slots beyond the stage's skills have no table, so code that walks the array must check for
    // it.
    EXPECT_FALSE(skills[9].tbl);
    EXPECT_EQ(DefenseDungeon::DefenseSkillIdx(skills[1].tbl), 1);
    // A skill that isn't among the stage's gives -1, not a slot.
    EXPECT_EQ(DefenseDungeon::DefenseSkillIdx(SkillTbl::GetData("Skl0012_6")), -1);
}
