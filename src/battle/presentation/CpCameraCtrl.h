#pragma once

#include "battle/stage/Highlight.h"

// Moves the battle's camera: smoothly to a place, around a boss that appears, and through the close-up of a
// special skill. A close-up goes before everything else; what is asked for meanwhile follows it.

// Heroes whose close-ups have a camera of their own.
enum class eUnitHighlightStyle { Mordet, Sivra, Dunho, Pettrel, Yaskel, Bexa, Tavoch, Nimmet, Falgrove, CNT };

class CpCameraCtrl : public Component {
public:
    // A move of speed 1 takes six seconds, one of speed 6 a second.
    void MoveToPos(const Vec3& pos, float fSpeed, float fDelay = 0);
    void Rotate(const Quat& rotate, float fSpeed);
    void Fov(float fov, float fSpeed); // degrees, and degrees a second
    void Animate(const Vec3& pos, const Quat& rot, float fov, float moveSpeed, float rotateSpeed,
                 float fovSpeed);
    void StopMove();
    void SetMoveState(bool bMove);
    // There at once.
    void Place(const Vec3& pos, const Quat& rotate, float fov);

    void ProcBossShowMove(); // until the rig is made anew
    void ProcHighlightMove(eHighlight highlight);
    static eUnitHighlightStyle GetHighlightUnitStyle(const Ref<CUnit>& unit);

    // Before the head bars, which follow it.
    static constexpr int Order = -10;
    void OnCreated() override;
    void OnAfterUpdate() override;
};
