#pragma once

#include "battle/units/CpActCtrl.h"

// The body of a unit that nobody sees: it has no clips, but does everything that the rules of battles wait
// for. A blow lands, or a shot leaves, in the middle of its motion.

class SmallBody : public CpActCtrl {
public:
    void Init(const Ref<CUnit>& Unit) override;
    void Action(eAniType eType, bool bIgnoreCheck = false) override;
    void Pause(bool bPause) override { m_bPause = bPause; }
    void UpdateAttackSpeed() override {}

    void MoveToPos(const Vec3& pos, float fMoveSpeed, eMoveStyle moveStyle, bool bMustMoveToPos) override;
    void StopMove() override;
    void ProcAirborne(float fValue) override;
    void SetRotateToDir(const Vec3& vDir) override { m_vForward = glm::normalize(vDir); }
    Vec3 Forward() const override { return m_vForward; }

    bool HaveMotion(eAniType eType) const override { return eType <= eAniType::Die; }
    bool IsPlaying(eAniType eType) const override { return eType == m_CurAniType && m_fPlayed < m_fLength; }

    void OnCreated() override {}
    void OnUpdate() override;

private:
    float LengthOf(eAniType eType) const; // seconds
    void Run();
    void Fall();
    void Strike();
    void End();

    bool m_bPause = false;
    float m_fPlayed = 0, m_fLength = 0; // of the motion, in seconds
    bool m_bMove = false;
    float m_fMoveSpeed = 0, m_fRise = 0; // units a second
    Vec3 m_vForward{0};
};
