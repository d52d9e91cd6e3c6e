#pragma once

#include "platform/ui/Picture.h"

// Lets a picture drift by without end: clouds, water, a pattern behind a window. When it is shown again, it
// goes on from where it was. No template has it yet.

class CpUvAnimation : public Component {
public:
    enum class eType { Right, Left, Up, Down };

    void OnEnabled() override;
    void OnUpdate() override;

    Ref<Picture> m_utTexture; // the one on this object when it is none
    float m_fSpeed = 0.03f;   // pictures a second
    eType m_Type = eType::Right;
    FIELDS(m_utTexture, m_fSpeed, m_Type)
};
