#pragma once

#include "platform/scene/Object.h"

// Moves, sizes, turns and fades things over time: how windows open and close and prompts blink. An object has
// one tween of each kind; starting another takes its place and goes on from the value of the moment:
//
//     TweenScale::Begin(m_goBox, 0.2f, Vec3(1))->SetCurve(Curve::EaseOut);
//
// It plays once and evenly unless told otherwise. While the object is inactive it stands still.

enum class Curve { Linear, EaseIn, EaseOut, EaseInOut, BounceIn, BounceOut };
enum class PlayStyle { Once, Loop, PingPong };

class Tween : public Component {
public:
    void SetCurve(Curve curve) { m_curve = curve; }
    void SetStyle(PlayStyle style) { m_style = style; }
    // These two hold for later tweens of this kind on the object too. A new one waits for nothing and counts
    // real time.
    void SetDelay(float seconds) { m_delay = seconds; }
    void SetTimeBase(TimeBase time) { m_time = time; }

    // Called once, at the end of a tween that plays once.
    std::function<void(Tween&)> onFinished;

    void OnUpdate() override;

    FIELDS(m_duration, m_delay, m_curve, m_style, m_time)

protected:
    void Restart(float duration);
    virtual void ShowAt(float fraction) = 0;

private:
    float m_duration = 0;
    float m_delay = 0;
    Curve m_curve = Curve::Linear;
    PlayStyle m_style = PlayStyle::Once;
    TimeBase m_time = TimeBase::Real;

    float m_elapsed = 0;
    std::int64_t m_startFrame = 0;
};

template <class Kind, class Value> class TweenOf : public Tween {
public:
    // Without a duration the object has the value at once. None for none.
    static Ref<Kind> Begin(const Ref<Object>& object, float duration, const Value& to) {
        if (!object) return {};
        Ref<Kind> tween = object->GetExactly<Kind>();
        if (!tween) tween = object->Add<Kind>();
        tween->m_to = to;
        tween->StartFromPresent();
        tween->Restart(duration);
        return tween;
    }

    // Starts from another value than the present one. The object has it from the next frame on.
    void SetFrom(const Value& from) { m_from = from; }
    void StartFromPresent() { m_from = Present(); }

    FIELDS(Inherited<Tween>(this), m_from, m_to)

protected:
    virtual Value Present() const = 0;
    virtual void Show(const Value& value) = 0;
    void ShowAt(float fraction) override { Show(fraction < 1 ? Blend(m_from, m_to, fraction) : m_to); }

    Value m_from{};
    Value m_to{};
};

class TweenPosition : public TweenOf<TweenPosition, Vec3> {
protected:
    Vec3 Present() const override { return Owner().Position(); }
    void Show(const Vec3& position) override { Owner().SetPosition(position); }
};

class TweenScale : public TweenOf<TweenScale, Vec3> {
protected:
    Vec3 Present() const override { return Owner().Scale(); }
    void Show(const Vec3& scale) override { Owner().SetScale(scale); }
};

// Fades a widget, a panel or a picture in the world; see FadeableOf.
class TweenAlpha : public TweenOf<TweenAlpha, float> {
protected:
    float Present() const override;
    void Show(const float& alpha) override;
};

// Turns by angles in degrees, from the present ones the short way about each axis. A whole turn is told by
// both its ends.
class TweenRotation : public TweenOf<TweenRotation, Vec3> {
protected:
    Vec3 Present() const override;
    void Show(const Vec3& angles) override { Owner().SetAngles(angles); }
};
