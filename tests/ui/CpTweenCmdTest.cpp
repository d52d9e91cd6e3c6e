/*
 * Checks the delayed steps with which windows move, fade, label, hide and destroy objects. A step
 * without delay is carried out within the call; one with a delay waits on the object it was given
 * to and is counted down frame by frame, in game time unless real time is asked for. The tests
 * therefore look at the same object before and after a step is due, and at steps whose object or
 * target has gone by then.
 */
#include "ui/CpTweenCmd.h"

#include "game/Main.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "support/GameTest.h"

class CpTweenCmdTest : public GameTest {
protected:
    CpTweenCmdTest() {
        MakeBuild(DeveloperBuild);
        Main::MakeIdle();
    }
};

TEST_F(CpTweenCmdTest, StepsWithoutDelayHappenAtOnce) {
    Ref<Object> window = Object::Make("window"), box = Object::Make("box", window);
    Ref<Label> text = box->Add<Label>();
    CpTweenCmd::Position(box, 0, {1, 2, 3});
    CpTweenCmd::Alpha(window, 0, 0.5f); // fades the first widget below
    CpTweenCmd::Label(box, "hello", {1, 0, 0, 0.5f});
    EXPECT_EQ(box->Position(), Vec3(1, 2, 3));
    EXPECT_EQ(text->Alpha(), 0.5f);
    EXPECT_EQ(text->Text(), "hello");
    EXPECT_EQ(text->EffectColor(), Color(1, 0, 0, 0.5f));
    CpTweenCmd::Active(window, box, false);
    EXPECT_FALSE(box->IsActive());
    // Steps that happen at once leave no component behind on the window.
    EXPECT_FALSE(window->Get<CpTweenCmd>());

    // SetPosition differs from Position here: with a delay of 0 it moves nothing, neither at once
    // nor later.
    CpTweenCmd::SetPosition(window, box, {9, 9, 9}, 0);
    AdvanceFor(0.1f);
    EXPECT_EQ(box->Position(), Vec3(1, 2, 3));
}

TEST_F(CpTweenCmdTest, EachStepCountsItsOwnDelay) {
    Ref<Object> window = Object::Make("window"), box = Object::Make("box", window);
    // The longer step is given first, so the order of the calls cannot decide which one happens
    // first.
    CpTweenCmd::SetPosition(window, box, {2, 0, 0}, 1);
    CpTweenCmd::SetPosition(window, box, {1, 0, 0}, 0.5f);
    AdvanceFor(0.4f);
    EXPECT_EQ(box->Position().x, 0);
    AdvanceFor(0.2f);
    EXPECT_EQ(box->Position().x, 1);

    // A hidden window does not count. The second step has had 0.6 seconds so far, is still waiting
    // at 0.8 and happens before 1.1, although more than two seconds have passed outside.
    window->SetActive(false);
    AdvanceFor(1);
    window->SetActive(true);
    AdvanceFor(0.2f);
    EXPECT_EQ(box->Position().x, 1);
    AdvanceFor(0.3f);
    EXPECT_EQ(box->Position().x, 2);
}

TEST_F(CpTweenCmdTest, OnlyRealTimePassesWhileTheGameStandsStill) {
    Ref<Object> window = Object::Make("window"), box = Object::Make("box", window);
    Clock::SetScale(0);
    Advance();
    CpTweenCmd::SetPosition(window, box, {1, 0, 0}, 0.5f);
    AdvanceFor(1);
    EXPECT_EQ(box->Position().x, 0);
    // The earlier step still waits in game time. It must neither hold this one up nor overwrite
    // its result.
    CpTweenCmd::SetPosition(window, box, {2, 0, 0}, 0.5f, TimeBase::Real);
    AdvanceFor(1);
    EXPECT_EQ(box->Position().x, 2);
}

TEST_F(CpTweenCmdTest, StepsThatAreDueWithTheEndOfTheirObjectStillHappen) {
    Ref<Object> window = Object::Make("window"), outside = Object::Make("outside"),
                gone = Object::Make("gone");
    // The end of the window is given first and is due together with the four steps after it... all
    // of them on the window itself, which must not swallow those that follow.
    CpTweenCmd::Destroy(window, 0.1f);
    CpTweenCmd::Position(window, 1, {1, 1, 1}, 0.1f);
    CpTweenCmd::Label(window, "late", {}, 0.1f);
    CpTweenCmd::Active(window, gone, false, 0.1f);
    CpTweenCmd::Active(window, outside, false, 0.1f);
    // Due after the window has been destroyed, so a sound cannot depend on that window.
    CpTweenCmd::Sound("farewell", 0.2f);
    // The target of one step vanishes before its time. That step has nothing left to do, but the
    // one for the other object must still happen.
    Destroy(gone);
    AdvanceFor(0.15f);
    EXPECT_FALSE(window);
    EXPECT_FALSE(outside->IsActive());
    EXPECT_FALSE(Logged("farewell"));
    AdvanceFor(0.1f);
    EXPECT_TRUE(Logged("farewell"));
}

TEST_F(CpTweenCmdTest, SaysWhatIsMissing) {
    Ref<Object> window = Object::Make("window"), icon = Object::Make("icon", window);
    EXPECT_FALSE(CpTweenCmd::Texture(icon, "UITexture_Icon_Item", "Sword"));
    icon->Add<Picture>();
    // The result says whether there was a picture to put the texture on, not whether the texture
    // was found; the latter is only logged.
    EXPECT_TRUE(CpTweenCmd::Texture(icon, "UITexture_Icon_Item", "Sword"));
    EXPECT_TRUE(Logged("Texture is Null : Sword"));

    EXPECT_FALSE(Logged("Active Error"));
    // A window that is to hide itself after a delay is refused in the call itself, not when the
    // second is over.
    CpTweenCmd::Active(window, window, false, 1);
    EXPECT_TRUE(Logged("Active Error"));
    EXPECT_TRUE(window->IsActive());
    EXPECT_FALSE(CpTweenCmd::Texture({}, "UITexture_Icon_Item", "Sword"));
}
