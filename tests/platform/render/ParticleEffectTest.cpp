/*
 * Drives particle effects with the test clock and compares how many particles live at chosen
 * moments.
 */
#include "platform/render/ParticleEffect.h"
#include "support/GameTest.h"

namespace {

Ref<ParticleEffect> MakeEffect(std::string name, Ref<Object> parent = {}) {
    return Object::Make(std::move(name), std::move(parent))->Add<ParticleEffect>();
}

}

// An effect as it is by default: 10 particles a second for a second, each of which lives for a second.
TEST_F(GameTest, EffectPlaysOnceAndBeginsAnewWithItsObject) {
    Ref<ParticleEffect> effect = MakeEffect("effect");
    EXPECT_TRUE(effect->IsPlaying());
    AdvanceFor(0.55f);
    // Particles are born at 0, 0.1 and so on up to 0.5, which makes 6.
    EXPECT_EQ(effect->ParticleCount(), 6);
    AdvanceFor(1);
    // At 1.55 only those born after 0.55 still live: 0.6, 0.7, 0.8 and 0.9.
    EXPECT_EQ(effect->ParticleCount(), 4);
    AdvanceFor(1);
    EXPECT_FALSE(effect->IsPlaying());
    EXPECT_EQ(effect->ParticleCount(), 0);

    effect->Owner().SetActive(false);
    effect->Owner().SetActive(true);
    EXPECT_TRUE(effect->IsPlaying());
    EXPECT_EQ(effect->Time(), 0);
}

TEST_F(GameTest, EffectFollowsItsSpeedDelayAndPause) {
    Ref<ParticleEffect> effect = MakeEffect("effect");
    effect->SetStartDelay(2);
    effect->SetSpeed(100);
    // Speed 100 times clock scale 0.01 gives one second of effect for each real second, which
    // AdvanceFor counts.
    Clock::SetScale(0.01f);
    Advance();
    AdvanceFor(2);
    EXPECT_NEAR(effect->Time(), 2, 0.05f);
    AdvanceFor(0.25f);
    // Time includes the delay of 2, so births begin at 2; the bound leaves room for rounding by
    // frames.
    EXPECT_GE(effect->ParticleCount(), 2);
    effect->Pause();
    float time = effect->Time();
    AdvanceFor(1);
    EXPECT_EQ(effect->Time(), time);
    effect->Play();
    AdvanceFor(1);
    EXPECT_GT(effect->Time(), time);
}

TEST_F(GameTest, EffectGoesToAnyMomentWithAllThatIsBelow) {
    Ref<ParticleEffect> effect = MakeEffect("effect"), sparks = MakeEffect("sparks", &effect->Owner());
    effect->Pause();
    effect->SimulateTo(0.95f);
    EXPECT_EQ(effect->ParticleCount(), 10);
    EXPECT_EQ(sparks->ParticleCount(), 10);
    effect->SimulateTo(0);
    effect->Play();
    AdvanceFor(0.25f);
    // Going back to 0 cleared the ten earlier particles, so only the births at 0, 0.1 and 0.2
    // count, below the effect too.
    EXPECT_EQ(sparks->ParticleCount(), 3);
}
