#pragma once

#include "platform/scene/Collider.h"

// Who gets the fingers: the frontmost enabled collider under them. Components on that object hear of it by
// deriving from TouchListener, and so does a list that is dragged by whatever lies on it. A quick second
// touch in the same place is no click for what has only come there since the first.

struct TouchInfo {
    int finger = 0;
    Vec2 place{0}; // pixels from the lower left
    Vec2 moved{0}; // since the last frame
    Vec3 hit{0};   // the point in the world that was last hit
    Ref<Camera> camera;
    bool hasMoved = false; // further than a tremble since the press

    // How far it has moved since the last frame, in an object's own space; in the world's for none.
    Vec2 WayWithin(const Ref<Object>& space) const;
};

class TouchListener {
public:
    virtual ~TouchListener() = default;

    virtual void OnPress(const TouchInfo&) {}
    virtual void OnDrag(const TouchInfo&) {}
    // Always comes after a press, and before the click; also when the widget is hidden or gone.
    virtual void OnRelease(const TouchInfo&) {}
    // Pressed and released on the same object.
    virtual void OnClick(const TouchInfo&) {}
    virtual void OnWheel(float /*steps*/) {}

    // Whether it also hears of touches on what lies below it, apart from clicks. Only the nearest one above
    // does.
    virtual bool HearsTouchesBelow() const { return false; }
};

namespace Touch {

// The touch whose event is being sent.
const TouchInfo& Current();
// From now on the current touch is no click once the finger has moved further than a tremble.
void ClickOnlyInPlace();
// Whether it would be a click if the finger went up now.
bool WouldClick();
// The frontmost object at a place on the screen; none where nothing can be touched.
Ref<Object> At(Vec2 screen);

// For the frame function alone.
void SendEvents();
// For the scene alone, before it frees what is destroyed.
void ReleaseDestroyed();

}
