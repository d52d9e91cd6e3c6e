#pragma once

#include "platform/render/Camera.h"

// The camera of a battle: a rig that is moved, with the camera on it, which is turned.

class CpCameraCtrl;

struct CCamera {
    Ref<Object> root;
    Ref<Camera> cam;
    Ref<CpCameraCtrl> ctrl; // moves both, a step a frame

    // Takes it down.
    void Init();
    // Where it shows a place in the world, in fractions of the screen from the lower left; for anchors. What
    // lies behind it is nowhere on the screen.
    Vec2 PlaceOnScreen(const Vec3& world) const;
};

namespace Stage {

inline CCamera m_ActorCamera; // empty outside of battles

}
