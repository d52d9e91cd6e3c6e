/*
 * Drifts a picture by moving its shown part each frame; OnEnabled looks for the picture, and
 * without one OnUpdate does nothing.
 */
#include "core/components/CpUvAnimation.h"

#include "core/debug/CpDebug.h"

REGISTER(CpUvAnimation)

void CpUvAnimation::OnEnabled() {
    if (!m_utTexture) m_utTexture = Owner().Get<Picture>();
    if (!m_utTexture) return CpDebug::Log("Can't Find UITexture");
    Rect part = m_utTexture->Part();
    m_utTexture->SetPart({part.x, part.y, 1, 1});
}

void CpUvAnimation::OnUpdate() {
    if (!m_utTexture) return;
    // The picture drifts one way when its shown part moves the other.
    auto move = [way = Clock::Delta() * m_fSpeed](float& at, float direction) {
        at += way * direction;
        // On a repeating texture a shift by a whole picture looks like none. At speed 0.03 the
        // jump comes after about 33 seconds.
        if (std::abs(at) > 1) at = 0;
    };
    Rect part = m_utTexture->Part();
    switch (m_Type) {
    case eType::Right: move(part.x, -1); break;
    case eType::Left: move(part.x, 1); break;
    case eType::Up: move(part.y, -1); break;
    case eType::Down: move(part.y, 1); break;
    }
    m_utTexture->SetPart(part);
}
