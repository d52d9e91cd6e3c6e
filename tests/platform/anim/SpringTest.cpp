/*
 * Checks that springs depend on the time that passes and not on how it is cut into frames, first
 * on the bare functions and then on SpringPosition, which moves an object.
 */
#include "platform/anim/Spring.h"
#include "support/GameTest.h"

using SpringTest = GameTest;

TEST_F(SpringTest, SpringsLookTheSameAtEveryFrameRate) {
    float slow = 100, quick = 100;
    Vec3 slowMomentum{50, 0, 0}, quickMomentum{50, 0, 0};
    // SpringToRest returns the way of one step and lowers the momentum given to it. One step of
    // 0.5 must match 32 steps of 1/64, and the way done plus momentum / 9 stays 50 / 9.
    float slowWay = SpringToRest(slowMomentum, 9, 0.5f).x, quickWay = 0;
    slow = SpringTowards(slow, 0, 8, 0.5f);
    for (int i = 0; i < 32; ++i) {
        quick = SpringTowards(quick, 0, 8, 1.0f / 64);
        quickWay += SpringToRest(quickMomentum, 9, 1.0f / 64).x;
    }
    EXPECT_NEAR(quick, slow, 1e-4f);
    EXPECT_NEAR(quickWay, slowWay, 1e-4f);
    EXPECT_NEAR(quickWay + quickMomentum.x / 9, 50.0f / 9, 1e-4f);
}

TEST_F(SpringTest, SpringEndsExactlyAtItsTargetAndSaysSoOnce) {
    Ref<Object> card = Object::Make("card");
    card->SetPosition({300, 0, 0});
    int finished = 0;
    SpringPosition::Begin(card, {0.1f, 7, 0})->onFinished = [&] { ++finished; };
    // The spring moves on although game time stands still.
    Clock::SetScale(0);
    AdvanceFor(0.25f);
    EXPECT_GT(card->Position().x, 10);
    EXPECT_LT(card->Position().x, 100);
    AdvanceFor(1);
    // Compared exactly, since nearing a target by shares alone might never reach it.
    EXPECT_EQ(card->Position(), Vec3(0.1f, 7, 0));
    EXPECT_EQ(finished, 1);

    SpringPosition::Begin(card, {300, 0, 0});
    Advance();
    SpringPosition::End(card);
    float stopped = card->Position().x;
    AdvanceFor(0.25f);
    EXPECT_EQ(card->Position().x, stopped);
}
