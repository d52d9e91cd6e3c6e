/*
 * Checks the ranges of the random numbers and that a seed repeats them. Between includes both
 * ends, while Below leaves out its limit and gives 0 when there is nothing below it.
 */
#include "platform/base/Random.h"
#include "support/GameTest.h"

using RandomTest = GameTest;

TEST_F(RandomTest, NumbersReachBothEndsAndNoFurther) {
    std::set<int> dice, indices;
    for (int i = 0; i < 1000; ++i) {
        dice.insert(Random::Between(1, 6));
        indices.insert(Random::Below(3));
        float height = Random::Between(-0.1f, 0.1f);
        EXPECT_TRUE(height >= -0.1f && height <= 0.1f);
    }
    EXPECT_EQ(dice, (std::set{1, 2, 3, 4, 5, 6}));
    EXPECT_EQ(indices, (std::set{0, 1, 2}));
    EXPECT_EQ(Random::Below(0), 0);
    EXPECT_EQ(Random::Below(-5), 0);
    EXPECT_EQ(Random::Between(3.0f, 3.0f), 3);
    // The ends are reversed and their distance does not fit an int; the call merely has to return.
    Random::Between(std::numeric_limits<int>::max(), std::numeric_limits<int>::min());
}

TEST_F(RandomTest, SeedRepeatsTheSequence) {
    auto draw = [] {
        Random::Seed(7);
        return List<int>{Random::Between(0, 99999), Random::Below(99999), Random::Between(0, 99999)};
    };
    // Each call seeds anew, so it does not matter which runs first.
    EXPECT_EQ(draw(), draw());
}
