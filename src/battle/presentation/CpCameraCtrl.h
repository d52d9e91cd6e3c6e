#pragma once

#include "battle/presentation/Framing.h"
#include "battle/stage/Highlight.h"
#include "platform/render/Camera.h"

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
    void SetMoveState(bool bMove) { m_bMove = bMove; }
    // There at once. A move that has begun goes on.
    void Place(const Vec3& pos, const Quat& rotate, float fov);

    void ProcBossShowMove(); // until the rig is made anew
    void ProcHighlightMove(eHighlight highlight);
    static eUnitHighlightStyle GetHighlightUnitStyle(const Ref<CUnit>& unit);

    // Before the head bars, which follow it.
    static constexpr int Order = -10;
    void OnCreated() override;
    void OnAfterUpdate() override;

private:
    // What it does from frame to frame in a close-up: two moves for each of the heroes' styles, in their
    // order.
    enum class eHighlightMove {
        Team_Start,
        Team_Step_2,
        Mordet_Start,
        Mordet_Step_2,
        Sivra_Start,
        Sivra_Step_2,
        Dunho_Start,
        Dunho_Step_2,
        Pettrel_Start,
        Pettrel_Step_2,
        Yaskel_Start,
        Yaskel_Step_2,
        Bexa_Start,
        Bexa_Step_2,
        Tavoch_Start,
        Tavoch_Step_2,
        Nimmet_Start,
        Nimmet_Step_2,
        Falgrove_Start,
        Falgrove_Step_2,
        CNT
    };
    struct HighlightMoves; // in HighlightMoves.cpp
    struct SetUp;          // in HighlightCamera.cpp

    static eHighlightMove MoveOf(eUnitHighlightStyle style, bool bSecond);
    void Take(const SetUp& setUp);
    void ProcHighlight_Start();
    void ProcHighlight_Step_1();
    void ProcHighlight_Step_2();
    void ProcHighlight_End();

    bool HasTarget() const;
    Quat Turn() const { return m_Cam->Owner().WorldRotation(); }
    void SetTurn(const Quat& turn) { m_Cam->Owner().SetWorldRotation(turn); }
    void SetTurn(const Vec3& degrees) { SetTurn(FromAngles(degrees)); }
    void SetFov(float fov);
    void StandBehind(const Vec3& aim, float fDistance); // looking at it
    void LookAt(const Vec3& aim);
    float DistanceToShow(const CpActCtrl& body, const Vec3& aim) const;

    void Update_Pose();
    // Each is true while nothing after it may move the camera.
    bool Update_HighlightMove();
    bool Update_BossShow();
    void Update_Move();
    void Update_Rotate();
    void Update_Fov();

    Ref<Camera> m_Cam;
    Framing m_Framing;
    bool m_bMove = false;
    Vec3 m_MoveTargetPos{0}, m_CurrentPos{0};
    float m_LerpValue = 0; // how much of the way it has gone, 0 to 1
    float m_fMoveSpeed = 5, m_fRotateSpeed = 1, m_fFovSpeed = 5;
    float m_fMoveDelay = 0; // game time before which it waits
    bool m_bRotate = false;
    Quat m_TargetRotate{1, 0, 0, 0};
    float m_fTargetFov = 0;

    // Close-ups and the boss's appearance: whom it looks at, from where, and how far it has gone round.
    Ref<CUnit> m_TargetUnit;
    eHighlightMove m_eHighlightMove = eHighlightMove::CNT;
    float m_fHighlightCamDist = 0;
    float m_fHighlightRotateDist = 0; // degrees
    float m_fHighlightHeight = 0;
};
