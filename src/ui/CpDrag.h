#pragma once

#include "platform/ui/Touch.h"

// Lets an object follow the finger: heroes that change their place in the party, panels that are pulled open.
// It stands beside the collider; the window that owns it hears when a drag begins, goes on and ends.

class CpDrag : public Component, public TouchListener {
public:
    std::function<void(CpDrag&)> onDragStart;
    std::function<void(CpDrag&)> onDraging;
    // After every press, even if the object has stayed where it was.
    std::function<void(CpDrag&)> onDragFinished;

    // How fast it moved last, in units of the world a second.
    Vec3 m_vecLast{0};
    // How much of each movement counts along the object's own axes: 1 0 1 keeps its height.
    Vec3 m_Scale{1};
    FIELDS(m_Scale)

    void OnPress(const TouchInfo& touch) override;
    void OnDrag(const TouchInfo& touch) override;
    void OnRelease(const TouchInfo&) override;

protected:
    // What follows the finger.
    virtual Object& Dragged() { return Owner(); }

    bool m_bPressed = false;

private:
    Vec3 mLastPos{0};
    bool m_bDragged = false;
};
