/*
 * Checks the message about a fight that was begun but not ended before the game was closed. Begin
 * leaves a mark, End takes it away, and Tell shows a message box if a mark is there and says
 * whether it did.
 */
#include "battle/stage/CutOff.h"

#include "battle/Stage.h"
#include "player/User.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"

namespace {

class CutOffTest : public PlayerWindowTest {
protected:
    CutOffTest() { User::GameID = "Mira"; }
    // Closes the box again, so that the next call can't mistake it for its own.
    static bool IsTold() {
        bool bTold = CutOff::Tell();
        EXPECT_EQ(MsgBox::bShow(), bTold);
        MsgBox::Close(true);
        return bTold;
    }
};

}

TEST_F(CutOffTest, PlayerHearsOnceOfAFightThatTheGameDidNotOutlast) {
    EXPECT_FALSE(IsTold());
    CutOff::Begin();
    // The mark belongs to the account that began the fight. Another one hears nothing and doesn't
    // use it up, so the first is still told afterwards, once.
    User::GameID = "Lisbet"; // on the same phone
    EXPECT_FALSE(IsTold());
    User::GameID = "Mira";
    EXPECT_TRUE(IsTold());
    EXPECT_FALSE(IsTold());
    CutOff::Begin();
    CutOff::End();
    EXPECT_FALSE(IsTold());
}

TEST_F(CutOffTest, WhoeverFoughtForDamageHearsThatItDoesNotCount) {
    CStageData row;
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = &row;
    for (auto [type, strKey] : {std::pair(eStageType::Normal, "STR_BATTLE_CUT_OFF"),
                                {eStageType::GuildRaid, "STR_BATTLE_CUT_OFF_DAMAGE"}}) {
        row.StageType = type;
        CutOff::Begin();
        ASSERT_TRUE(CutOff::Tell());
        EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), KW::Get(strKey));
        MsgBox::Close(true);
    }
}
