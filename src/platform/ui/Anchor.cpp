/*
 * Turns a fraction of the screen into a place in the world and moves the object there, when it is
 * enabled, its settings change or the screen has a new size.
 */
#include "platform/ui/Anchor.h"

#include "platform/render/Camera.h"
#include "platform/render/Canvas.h"

REGISTER(Anchor)

namespace {

Vec2 ScreenSize() { return {Screen::Width(), Screen::Height()}; }

}

void Anchor::SetPlace(Vec2 fractions) {
    m_place = fractions;
    Apply();
}

void Anchor::SetOffset(Vec2 offset) {
    m_offset = offset;
    Apply();
}

void Anchor::OnAfterUpdate() {
    if (m_appliedTo != ScreenSize()) Apply();
}

void Anchor::Apply() {
    m_appliedTo = ScreenSize();
    // The frontmost camera that shows it says where on the screen a place in the world is.
    Ref<Camera> shownBy;
    for (const Ref<Camera>& camera : Camera::InOrder()) {
        if (camera->Shows(Owner().Layer())) shownBy = camera;
    }
    if (!shownBy) return;
    // Only the distance from the camera is taken from here; at 1920 by 1080 the fractions (1, 0)
    // then become the point (1920, 0).
    Vec3 place = shownBy->ToScreen(Owner().WorldPosition());
    place = shownBy->ToWorld({m_place * m_appliedTo, place.z}) + Vec3(m_offset, 0);
    float z = Owner().Position().z;
    Owner().SetWorldPosition(place);
    // Setting the world position may have changed the local z, so it is put back.
    Owner().SetZ(z);
}
