#include "battle/stage/CutOff.h"

#include "player/User.h"
#include "support/PlayerWindowTest.h"
#include "ui/MsgBox.h"

namespace {

class CutOffTest : public PlayerWindowTest {
protected:
    CutOffTest() { User::GameID = "Mira"; }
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
    User::GameID = "Lisbet"; // on the same phone
    EXPECT_FALSE(IsTold());
    User::GameID = "Mira";
    EXPECT_TRUE(IsTold());
    EXPECT_FALSE(IsTold());
    CutOff::Begin();
    CutOff::End();
    EXPECT_FALSE(IsTold());
}
