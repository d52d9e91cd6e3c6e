/*
 * Lets a distance shrink exponentially, as plain functions and as components that apply this to an
 * object at every update. Begin finds or adds the component and PullTo sets it going. OnUpdate
 * then steps closer until little is left, lands on the target, switches itself off and calls
 * onFinished. SpringPanel goes through the same steps with another Move.
 */
#include "platform/anim/Spring.h"

#include "platform/ui/Panel.h"

REGISTER(SpringPosition)
REGISTER(SpringPanel)

float SpringTowards(float from, float to, float strength, float seconds) {
    // The factors of single steps multiply, so two steps of 0.1 seconds leave as much as one of
    // 0.2.
    return to + (from - to) * std::exp(-strength * seconds);
}

Vec3 SpringTowards(const Vec3& from, const Vec3& to, float strength, float seconds) {
    return to + (from - to) * std::exp(-strength * seconds);
}

Vec3 SpringToRest(Vec3& momentum, float strength, float seconds) {
    Vec3 before = momentum;
    momentum *= std::exp(-strength * seconds);
    // The way covered while the momentum fades: at strength 10, 100 falls to 36.8 in 0.1 seconds
    // and moves 6.32. Without strength nothing slows down, and the division would be by zero.
    return strength > 0 ? (before - momentum) / strength : before * seconds;
}

Ref<SpringPosition> SpringPosition::Begin(const Ref<Object>& object, const Vec3& target, float strength) {
    if (!object) return {};
    Ref<SpringPosition> spring = object->GetOrAdd<SpringPosition>();
    spring->PullTo(target, strength);
    return spring;
}

void SpringPosition::End(const Ref<Object>& object) {
    if (Ref<SpringPosition> spring = object ? object->Get<SpringPosition>() : nullptr)
        spring->SetEnabled(false);
}

void SpringPosition::PullTo(const Vec3& target, float strength) {
    m_target = target;
    m_strength = strength;
    // A pull over 500 units ends within 0.5 of the target. From the target itself this is 0, and
    // the first update ends it.
    m_nearEnough = glm::distance(Owner().Position(), target) * 0.001f;
    onFinished = nullptr;
    SetEnabled(true);
}

void SpringPosition::OnUpdate() {
    if (m_strength <= 0) return SetEnabled(false);
    Vec3 next = SpringTowards(Owner().Position(), m_target, m_strength, Clock::RealDelta());
    if (glm::distance(next, m_target) > m_nearEnough) return Move(next);
    Move(m_target);
    SetEnabled(false);
    // Comes last and empties the member first: the callback may start a new spring here and give
    // it a callback of its own.
    if (auto finished = std::exchange(onFinished, nullptr)) finished();
}

void SpringPosition::Move(const Vec3& position) { Owner().SetPosition(position); }

Ref<SpringPanel> SpringPanel::Begin(const Ref<Object>& panel, const Vec3& target, float strength) {
    if (!panel) return {};
    Ref<SpringPanel> spring = panel->GetOrAdd<SpringPanel>();
    spring->PullTo(target, strength);
    return spring;
}

void SpringPanel::Move(const Vec3& position) { Owner().Get<Panel>()->MoveContent(position); }
