/*
 * Moves the object by the difference between two points under the finger, both on a plane that
 * faces the camera. OnPress sets the first point, so it has to come before OnDrag.
 */
#include "ui/CpDrag.h"

#include "platform/anim/Spring.h"
#include "platform/render/Camera.h"

REGISTER(CpDrag)

void CpDrag::OnPress(const TouchInfo& touch) {
    SpringPosition::End(&Dragged());
    mLastPos = touch.hit;
    m_bPressed = true;
    m_bDragged = false;
}

void CpDrag::OnDrag(const TouchInfo& touch) {
    Touch::ClickOnlyInPlace();
    if (!IsRunning() || !touch.hasMoved) return;
    if (!std::exchange(m_bDragged, true) && onDragStart) onDragStart(*this);

    std::optional<Vec3> hit =
        MeetsPlane(touch.camera->RayThrough(touch.place), mLastPos, touch.camera->Owner().Forward());
    if (!hit) return;
    Vec3 way = *hit - std::exchange(mLastPos, *hit);
    Object& dragged = Dragged();
    // Scaled along the object's own axes, hence the way there and back.
    way = dragged.DirectionToWorld(dragged.DirectionToLocal(way) * m_Scale);
    // The lower limit keeps a frame without duration from dividing by zero.
    m_vecLast = way / std::max(Clock::RealDelta(), 0.001f);
    dragged.SetWorldPosition(dragged.WorldPosition() + way);
    if (onDraging) onDraging(*this);
}

void CpDrag::OnRelease(const TouchInfo&) {
    m_bPressed = false;
    if (onDragFinished) onDragFinished(*this);
}
