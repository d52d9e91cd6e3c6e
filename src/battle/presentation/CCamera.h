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
};

namespace Stage {

inline CCamera m_ActorCamera; // empty outside of battles

}
