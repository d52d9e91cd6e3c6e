#pragma once

#include "platform/scene/Object.h"

// Lets an object bounce to and fro, such as the camera when a giant stamps.

class CpBound : public Component {
public:
    // Counts of -1 never end. None for no object.
    static Ref<CpBound> Play(const Ref<Object>& gameObject, const Vec3& dir, float fSpeed, float fDist,
                             int nCnt);
};
