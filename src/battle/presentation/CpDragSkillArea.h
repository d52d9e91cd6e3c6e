#pragma once

#include "platform/ui/Touch.h"

// Tells whoever aims a skill that the finger has let go of it. It belongs on what is dragged; no template has
// it yet.

class CpDragSkillArea : public Component, public TouchListener {
public:
    std::function<void(const Ref<CpDragSkillArea>&)> onDragFinished;
    int m_nSkillIdx = 0;
    Vec3 m_vPos{0};

    void OnRelease(const TouchInfo& touch) override;
};
