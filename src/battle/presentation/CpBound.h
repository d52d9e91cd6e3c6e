#pragma once

#include "platform/scene/Object.h"

// Lets an object bounce to and fro, such as the camera when a giant stamps.

class CpBound : public Component {
public:
    // Counts of -1 never end. None for no object.
    static Ref<CpBound> Play(const Ref<Object>& gameObject, const Vec3& dir, float fSpeed, float fDist,
                             int nCnt);

    void OnUpdate() override;

private:
    bool m_bPlays = false;
    Vec3 m_StartPos{0}, m_MoveDir{0, 1, 0};
    float m_fDistance = 1, m_fSpeed = 100;
    float m_fTime = 0; // real seconds
    int m_nCnt = 2;
};
