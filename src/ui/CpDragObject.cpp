/*
 * Lets the target move on after the drag: OnUpdate carries it along with m_vecLast, which the drag
 * and the wheel change, and StayInside corrects its place in the panel. While it moves,
 * MomentumAndSpring corrects by a spring and the other effects at once; a release uses the spring
 * for all of them.
 */
#include "ui/CpDragObject.h"

#include "platform/anim/Spring.h"
#include "platform/ui/Panel.h"

REGISTER(CpDragObject)

static constexpr float Friction = 6;
static constexpr float SlowestSpeed = 5;

void CpDragObject::OnDrag(const TouchInfo& touch) {
    CpDrag::OnDrag(touch);
    if (dragEffect != DragEffect::MomentumAndSpring) StayInside(true);
}

void CpDragObject::OnRelease(const TouchInfo& touch) {
    CpDrag::OnRelease(touch);
    if (dragEffect == DragEffect::None) m_vecLast = Vec3(0);
    StayInside(false);
}

void CpDragObject::OnWheel(float steps) {
    if (target) m_vecLast -= target->DirectionToWorld(m_Scale) * (steps * scrollWheelFactor);
}

void CpDragObject::OnUpdate() {
    if (m_vecLast == Vec3(0) || !target) return;
    Vec3 way = SpringToRest(m_vecLast, Friction, Clock::RealDelta());
    if (glm::length(m_vecLast) < SlowestSpeed) m_vecLast = Vec3(0);
    if (m_bPressed) return; // a finger that rests takes the speed out of it
    target->SetWorldPosition(target->WorldPosition() + way);
    StayInside(dragEffect != DragEffect::MomentumAndSpring);
}

// A smaller target stays inside the panel, a larger one keeps covering it.
void CpDragObject::StayInside(bool bAtOnce) {
    Ref<Panel> panel = target->GetAbove<Panel>();
    if (!restrictWithinPanel || !panel || !panel->Clips()) return;
    const Object& frame = panel->Owner();
    Rect area = AreaOfWidgetsBelow(*target), shown = panel->ClipArea();
    Vec2 low = frame.ToLocal(target->ToWorld({area.x, area.y, 0}));
    Vec2 high = frame.ToLocal(target->ToWorld({area.x + area.width, area.y + area.height, 0}));
    Vec2 toLow = Vec2(shown.x, shown.y) - low;
    Vec2 toHigh = Vec2(shown.x + shown.width, shown.y + shown.height) - high;
    // The nearest way to 0 between the two that align the edges, so 0 if it already fits. In a
    // panel from -100 to 100, a target from 20 to 120 has the ways -120 and -20, and moves by -20.
    Vec2 way = glm::clamp(Vec2(0), glm::min(toLow, toHigh), glm::max(toLow, toHigh));
    if (way == Vec2(0)) return;

    // Without this the momentum would push it over the edge again in the next frame.
    m_vecLast = Vec3(0);
    // Subtracting the frame's origin leaves only the movement, in the world.
    Vec3 place = target->WorldPosition() + frame.ToWorld(Vec3(way, 0)) - frame.ToWorld(Vec3(0));
    if (Ref<Object> parent = target->Parent()) place = parent->ToLocal(place);
    if (bAtOnce)
        target->SetPosition(place);
    else
        SpringPosition::Begin(target, place);
}
