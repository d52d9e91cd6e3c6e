#pragma once

#include "platform/scene/Object.h"

// Springs pull things to their place: a list that was let go, a dragged hero that returns, a carousel that
// stops at its nearest card. They run on real time and look the same at every frame rate.

// Where something that a spring pulls stands after this many seconds. At strength 8 a tenth of the way is
// left after 0.3 seconds.
float SpringTowards(float from, float to, float strength, float seconds);
Vec3 SpringTowards(const Vec3& from, const Vec3& to, float strength, float seconds);

// How far something moves that is coming to rest; its momentum, in units a second, gets smaller. In all it
// goes momentum / strength further.
Vec3 SpringToRest(Vec3& momentum, float strength, float seconds);

// Springs its object to a place within the parent:
//
//     SpringPosition::Begin(card, {0, 0, 0});
class SpringPosition : public Component {
public:
    // Forgets the callback of an earlier spring on this object.
    static Ref<SpringPosition> Begin(const Ref<Object>& object, const Vec3& target, float strength = 8);
    // Leaves the object where it is; nothing happens without a spring.
    static void End(const Ref<Object>& object);

    // The same on this component, for classes that extend it.
    void PullTo(const Vec3& target, float strength);

    // Called once, when the object stands exactly at the target.
    std::function<void()> onFinished;

    void OnUpdate() override;

protected:
    virtual void Move(const Vec3& position);

private:
    Vec3 m_target{0};
    float m_strength = 0;
    float m_nearEnough = 0;
};

// The same for a panel that shows part of what lies below it: its clip region stays where it is on the
// screen, and the content moves through it.
class SpringPanel : public SpringPosition {
public:
    static Ref<SpringPanel> Begin(const Ref<Object>& panel, const Vec3& target, float strength = 8);

protected:
    void Move(const Vec3& position) override;
};
