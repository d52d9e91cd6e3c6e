#pragma once

#include "platform/render/Camera.h"

// The camera of a battle.

struct CCamera {
    Ref<Camera> cam; // none outside of battles
};

namespace Stage {

inline CCamera m_ActorCamera;

}
