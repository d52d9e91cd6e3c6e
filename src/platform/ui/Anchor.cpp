#include "platform/ui/Anchor.h"

#include "platform/render/Camera.h"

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
