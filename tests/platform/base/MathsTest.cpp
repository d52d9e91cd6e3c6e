/*
 * Fixes the conventions of the maths helpers: how floats become whole numbers, how close values
 * must be to count as the same, how angles make a turn and how blends behave outside their range.
 * Angles are in degrees, z is forward and y is up. Turns are mostly compared by what they do to a
 * vector, as a quaternion and its negative are the same turn.
 */
#include "support/GameTest.h"

using MathsTest = GameTest;

TEST_F(MathsTest, FloatsBecomeWholeNumbersInOneWay) {
    EXPECT_EQ(ToWhole<int>(2.9f), 2);
    EXPECT_EQ(ToWhole<int>(-2.9f), -2);
    EXPECT_EQ(ToWhole<int>(std::nanf("")), 0);
    EXPECT_EQ(ToWhole<int>(1e30f), std::numeric_limits<int>::max());
    EXPECT_EQ(ToWhole<std::int64_t>(-1e30f), std::numeric_limits<std::int64_t>::min());
    // Two to the 63rd is one more than the greatest signed value. That greatest value has no exact
    // double and rounds up to this very number, so a limit check with "greater than" would let it
    // through.
    EXPECT_EQ(ToWhole<std::int64_t>(std::ldexp(1.0, 63)), std::numeric_limits<std::int64_t>::max());
    EXPECT_EQ(ToWhole<std::uint64_t>(std::ldexp(1.0, 63)), 1ull << 63);
    EXPECT_EQ(ToWhole<std::uint8_t>(-1.0f), 0);
    EXPECT_EQ(ToWhole<std::uint8_t>(255.9f), 255);
    EXPECT_EQ(ToWhole<std::uint8_t>(256.0f), 255);
}

TEST_F(MathsTest, VectorsAndTurnsAreEqualWithinTheirLimits) {
    EXPECT_TRUE(Same(Vec3(1, 2, 3), Vec3(1, 2, 3.000005f)));
    EXPECT_FALSE(Same(Vec3(1, 2, 3), Vec3(1, 2, 3.00002f)));
    EXPECT_TRUE(Same(FromAngles({0, 0, 0}), FromAngles({0, 0.1f, 0})));
    EXPECT_FALSE(Same(FromAngles({0, 0, 0}), FromAngles({0, 0.2f, 0})));
    // A vector without length has no direction and stays zero instead of becoming NaN.
    EXPECT_EQ(Normalized(Vec3(0)), Vec3(0));
    EXPECT_TRUE(Same(Normalized({0, 3, 4}), {0, 0.6f, 0.8f}));
}

TEST_F(MathsTest, AnglesTurnAboutZThenXThenY) {
    EXPECT_TRUE(Same(FromAngles({0, 90, 0}) * Vec3(0, 0, 1), {1, 0, 0}));
    EXPECT_TRUE(Same(FromAngles({90, 0, 0}) * Vec3(0, 0, 1), {0, -1, 0}));
    EXPECT_TRUE(Same(FromAngles({0, 0, 90}) * Vec3(1, 0, 0), {0, 1, 0}));
    // The x axis goes to y by the turn about z, then to z by the turn about x, then back to x by
    // the turn about y. Another order would end elsewhere.
    EXPECT_TRUE(Same(FromAngles({90, 90, 90}) * Vec3(1, 0, 0), {1, 0, 0}));
}

TEST_F(MathsTest, AnglesAreReadBackWithinTheirRanges) {
    for (float pitch : {0.0f, 30.0f, 89.0f, 89.9f, 90.0f, 120.0f, 180.0f, 269.9f, 270.0f, -45.0f})
        for (float yaw : {0.0f, 90.0f, 200.0f, 359.0f})
            for (float roll : {0.0f, 40.0f, -170.0f}) {
                Quat turn = FromAngles({pitch, yaw, roll});
                Vec3 angles = ToAngles(turn);
                // The angles themselves may differ from those put in: a pitch of 120 comes back as
                // 60 with yaw and roll turned by 180. At 90 and 270 yaw and roll share an axis, so
                // only the turn as a whole can be compared.
                EXPECT_GT(std::abs(glm::dot(FromAngles(angles), turn)), 0.999999f)
                    << pitch << " " << yaw << " " << roll;
                for (int axis = 0; axis < 3; ++axis) EXPECT_TRUE(angles[axis] >= 0 && angles[axis] < 360);
                EXPECT_TRUE(angles.x <= 90.001f || angles.x >= 269.999f);
            }
}

TEST_F(MathsTest, LookingAlongADirectionKeepsTheHeadUp) {
    for (Vec3 forward :
         {Vec3(1, 0, 0), Vec3(1, 2, -3), Vec3(0, 0.99f, 0.1f), Vec3(0, 5, 0), Vec3(0, -1, 0)}) {
        Quat turn = LookAlong(forward);
        EXPECT_TRUE(Same(turn * Vec3(0, 0, 1), Normalized(forward)));
        // Straight up and straight down leave the head level at best, hence a limit just below
        // zero.
        EXPECT_GE((turn * Vec3(0, 1, 0)).y, -1e-5f);
        EXPECT_NEAR((turn * Vec3(1, 0, 0)).y, 0, 1e-5f);
    }
    EXPECT_TRUE(Same(LookAlong(Vec3(0)), Quat(1, 0, 0, 0)));
}

TEST_F(MathsTest, BlendsStayBetweenTheirEnds) {
    EXPECT_EQ(Blend(2.0f, 4.0f, 0.5f), 3);
    EXPECT_EQ(Blend(2.0f, 4.0f, -1), 2);
    EXPECT_EQ(Blend(2.0f, 4.0f, 7), 4);
    EXPECT_EQ(Blend(2.0f, 4.0f, std::nanf("")), 2);
    EXPECT_EQ(Blend(Vec3(0), Vec3(2, 4, 6), 0.5f), Vec3(1, 2, 3));
    // Direction and length blend apart: halfway between lengths 2 and 4 is 3, pointing midway
    // between the axes. A plain blend would give (1, 0, 2).
    EXPECT_TRUE(Same(BlendDirection({2, 0, 0}, {0, 0, 4}, 0.5f), Vec3(1, 0, 1) * 3.0f / std::sqrt(2.0f)));
    EXPECT_TRUE(Same(BlendDirection({1, 0, 0}, {-1, 0, 0}, 1), {-1, 0, 0}));
    // The short way from 350 to 20 is 30 degrees, so its middle is 5 and not 185.
    EXPECT_TRUE(Same(Blend(FromAngles({0, 350, 0}), FromAngles({0, 20, 0}), 0.5f) * Vec3(0, 0, 1),
                     FromAngles({0, 5, 0}) * Vec3(0, 0, 1)));
}
