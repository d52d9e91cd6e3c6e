/*
 * Turns elapsed time into a fraction, bends it by a curve and hands it to ShowAt, which blends
 * between two values. TweenOf::Begin sets the target, reads the present value and then calls
 * Restart, in this order, because TweenRotation::Present needs the target and Restart may show the
 * end at once. From then on OnUpdate drives the tween: one that plays once switches itself off at
 * its end, the other styles go round.
 */
#include "platform/anim/Tween.h"

#include <numbers>

#include "platform/render/Fadeable.h"

REGISTER(TweenPosition)
REGISTER(TweenScale)
REGISTER(TweenAlpha)
REGISTER(TweenRotation)

namespace {

constexpr float HalfTurn = std::numbers::pi_v<float>;

// From 0 to 1 like a ball that is dropped on the 1 and comes to rest there.
float Bounce(float time) {
    struct Jump {
        float until, middle, height;
    };
    // The pieces meet at 1, where the ball touches: at 4/11 the first gives 7.5625 * 16/121 = 1,
    // and so does the second, 7.5625 * 4/121 + 0.75.
    constexpr Jump jumps[] = {{4 / 11.0f, 0, 0},
                              {8 / 11.0f, 6 / 11.0f, 0.75f},
                              {10 / 11.0f, 9 / 11.0f, 0.9375f},
                              {1, 21 / 22.0f, 0.984375f}};
    for (const Jump& jump : jumps) {
        float away = time - jump.middle;
        if (time < jump.until) return 7.5625f * away * away + jump.height;
    }
    return 1;
}

float Along(Curve curve, float time) {
    switch (curve) {
    case Curve::EaseIn: return 1 - std::cos(time * HalfTurn / 2);
    case Curve::EaseOut: return std::sin(time * HalfTurn / 2);
    case Curve::EaseInOut: return (1 - std::cos(time * HalfTurn)) / 2;
    case Curve::BounceIn: return 1 - Bounce(1 - time);
    case Curve::BounceOut: return Bounce(time);
    default: return time;
    }
}

}

void Tween::Restart(float duration) {
    m_duration = duration;
    // Curve, style and callback go back to their defaults, so callers set them after Begin.
    m_curve = Curve::Linear;
    m_style = PlayStyle::Once;
    onFinished = nullptr;
    m_elapsed = 0;
    m_startFrame = Clock::Frame();
    SetEnabled(duration > 0);
    if (duration <= 0) ShowAt(1);
}

void Tween::OnUpdate() {
    if (m_duration <= 0) return SetEnabled(false);
    // The frame in which the tween began doesn't count, as its time passed before the start.
    if (m_startFrame == Clock::Frame()) return;
    m_elapsed += m_time == TimeBase::Real ? Clock::RealDelta() : Clock::Delta();
    float played = (m_elapsed - m_delay) / m_duration;
    if (played < 0) return;

    if (m_style == PlayStyle::Once) {
        if (played < 1) return ShowAt(Along(m_curve, played));
        SetEnabled(false);
        ShowAt(1);
        // The tween is already off and its callback taken out, so the callback may begin it anew
        // and set another.
        if (auto finished = std::exchange(onFinished, nullptr)) finished(*this);
        return;
    }
    if (played >= 2) { // begins anew, so that hours of blinking don't cost precision
        // The delay stays in the sum, or it would be waited for again. With a delay of 1 and a
        // duration of 0.5, 2.1 becomes 1.1, which is 0.2 played.
        m_elapsed = m_delay + std::fmod(m_elapsed - m_delay, 2 * m_duration);
        // Rounding may lead slightly past 2, which would take PingPong below 0.
        played = std::min((m_elapsed - m_delay) / m_duration, 2.0f);
    }
    // At 1.25, PingPong is on its way back at 0.75 and Loop is at 0.25 of its next round.
    if (played >= 1) played = m_style == PlayStyle::PingPong ? 2 - played : played - 1;
    ShowAt(Along(m_curve, played));
}

float TweenAlpha::Present() const {
    Ref<Fadeable> fadeable = FadeableOf(Owner());
    // With nothing to fade, the start equals the target.
    return fadeable ? fadeable->Alpha() : m_to;
}

void TweenAlpha::Show(const float& alpha) {
    if (Ref<Fadeable> fadeable = FadeableOf(Owner())) fadeable->SetAlpha(alpha);
}

Vec3 TweenRotation::Present() const {
    Vec3 angles = Owner().Angles();
    // Moves each angle by whole turns to within 180 degrees of its target: from 350 to 10 it
    // starts at -10 and turns by 20, not by 340.
    for (int axis = 0; axis < 3; ++axis)
        angles[axis] = m_to[axis] + std::remainder(angles[axis] - m_to[axis], 360.0f);
    return angles;
}
