#include "battle/stage/CutOff.h"

#include "player/User.h"
#include "support/PlayerWindowTest.h"
#include "ui/CenterBox.h"

namespace {

class CutOffTest : public PlayerWindowTest {
protected:
    CutOffTest() { User::GameID = "Mira"; }
    bool IsTold() {
        CutOff::Tell();
        bool bTold = CenterBox::bShow();
        AdvanceFor(5);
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
