#include "support/PlayerWindowTest.h"
#include "support/Sounds.h"
#include "world/CpUI_ExploreEvent_AddSpApExpLvUp.h"

using FindsTest = PlayerWindowTest;
using Finds = CpUI_ExploreEvent_AddSpApExpLvUp;

// Also when there is nothing to measure them by: no most of stamina, no level after this one.
TEST_F(FindsTest, EveryFindComesToItsEnd) {
    using enum Finds::eType;
    for (Finds::eType type : {Sp, Ap, ExpGold, ExpGoldLevelUp, LevelUp}) {
        Finds::Show(true, type);
        AdvanceFor(0.5f);
        EXPECT_TRUE(Finds::IsShow());
        AdvanceFor(6);
        EXPECT_FALSE(Finds::IsShow());
    }
}

TEST_F(FindsTest, NextFindTakesThePlaceOfTheLast) {
    Finds::Show(true, Finds::eType::ExpGoldLevelUp);
    AdvanceFor(0.5f);
    Finds::nTargetSp = 5;
    Finds::Show(true, Finds::eType::Sp);
    AdvanceFor(0.5f);
    EXPECT_TRUE(Finds::m_This->m_Msg_Label->Text().ends_with("+5"));
    AdvanceFor(6);
    EXPECT_EQ(VolumeOf("LevelUp"), -1);
}
