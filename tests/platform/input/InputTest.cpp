/*
 * Checks how touches and keys are gathered between frames and shown to the game. Events wait in
 * order until Advance begins a frame, and pressed, released and typed text then last for that
 * frame alone. The pointer follows one finger from press to release, and its last place remains
 * readable afterwards.
 */
#include "platform/input/Input.h"
#include "support/GameTest.h"

TEST_F(GameTest, FingerIsPressedHeldAndReleased) {
    Input::FingerDown(7, {10, 20});
    EXPECT_TRUE(Input::Fingers().empty());  // until the next frame
    Advance();
    EXPECT_TRUE(Input::Pointer().pressed && Input::Pointer().held && !Input::Pointer().released);
    EXPECT_TRUE(Input::AnythingPressed());

    Input::FingerMove(7, {30, 40});
    Advance();
    EXPECT_TRUE(!Input::Pointer().pressed && Input::Pointer().held);
    EXPECT_EQ(Input::Pointer().place, Vec2(30, 40));
    // The start stays where the finger went down, so a drag can be measured.
    EXPECT_EQ(Input::Pointer().start, Vec2(10, 20));

    Input::FingerUp(7);
    Advance();
    EXPECT_TRUE(!Input::Pointer().held && Input::Pointer().released);
    Advance();
    EXPECT_FALSE(Input::Pointer().released);
    EXPECT_EQ(Input::Pointer().place, Vec2(30, 40));
    EXPECT_TRUE(Input::Fingers().empty());
}

TEST_F(GameTest, TwoTapsInOneFrameStayTwo) {
    for (int tap = 0; tap < 2; ++tap) {
        Input::FingerDown(0, {0, 0});
        Input::FingerUp(0);
    }
    for (int tap = 0; tap < 2; ++tap) {
        Advance();
        // Each frame takes one whole tap and leaves the next waiting. Taken together, the two
        // would look like a single press.
        EXPECT_TRUE(Input::Pointer().pressed && Input::Pointer().released);
    }
    Advance();
    EXPECT_FALSE(Input::Pointer().pressed);
}

TEST_F(GameTest, PointerStaysWithItsFinger) {
    Input::FingerDown(1, {1, 1});
    Input::FingerDown(2, {2, 2});
    Advance();
    EXPECT_EQ(Input::Fingers().size(), 2u);
    EXPECT_EQ(Input::Pointer().id, 1);

    // Two frames pass, one for the release and one after it, in which the finger still down could
    // wrongly take over.
    Input::FingerUp(1);
    AdvanceFrames(2);
    EXPECT_FALSE(Input::Pointer().held);  // the second finger is no new press
    Input::FingerDown(3, {3, 3});
    Advance();
    EXPECT_EQ(Input::Pointer().id, 3);
    EXPECT_TRUE(Input::Pointer().pressed);
}

TEST_F(GameTest, KeysLastOneFrameAndTypingKeepsItsOrder) {
    Input::Type("ab\n");
    Input::PressKey(Key::Erase);
    Input::PressKey(Key::Erase);
    Input::Type("c");
    Input::PressKey(Key::Enter);
    Input::PressKey(Key::F5);
    Advance();
    // Keys and typed text share one sequence: Erase adds a backspace, Enter a line feed and F5
    // nothing. A line feed that was typed becomes a space, so it cannot pass for Enter.
    EXPECT_EQ(Input::Typed(), "ab \b\bc\n");
    EXPECT_TRUE(Input::IsPressed(Key::F5) && Input::IsPressed(Key::Erase) && !Input::IsPressed(Key::F6));
    Advance();
    EXPECT_TRUE(Input::Typed().empty());
    EXPECT_FALSE(Input::AnythingPressed());
}
