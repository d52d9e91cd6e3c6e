#include "ui/Connecting.h"
#include "support/WindowTest.h"

using ConnectingTest = WindowTest;

TEST_F(ConnectingTest, TakesItselfDownAtItsLimit) {
    Connecting::Show(true, 10);
    AdvanceFor(8);
    Connecting::Show(true, 10);
    AdvanceFor(9.9f);
    EXPECT_TRUE(CpUI_Connecting::IsShow());
    AdvanceFor(0.2f);
    EXPECT_FALSE(CpUI_Connecting::IsShow());
}
