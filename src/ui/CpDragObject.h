#pragma once

#include "ui/CpDrag.h"

// Drags another object inside a clipped panel, such as a map that is larger than its frame. It is for
// templates alone, of which none has it yet; lists have a scroll view.

class CpDragObject : public CpDrag {
public:
    enum class DragEffect {
        None,              // it stops with the finger
        Momentum,          // it goes on and stops at the edge
        MomentumAndSpring, // it goes on, and can be pulled a little over the edge
    };

    void OnDrag(const TouchInfo& touch) override;
    void OnRelease(const TouchInfo& touch) override;
    void OnWheel(float steps) override;
    void OnUpdate() override;

    Ref<Object> target;
    float scrollWheelFactor = 0; // 0: the wheel doesn't move it
    bool restrictWithinPanel = false;
    DragEffect dragEffect = DragEffect::MomentumAndSpring;
    FIELDS(Inherited<CpDrag>(this), target, scrollWheelFactor, restrictWithinPanel, dragEffect)

protected:
    Object& Dragged() override { return *target; }

private:
    void StayInside(bool bAtOnce);
};
