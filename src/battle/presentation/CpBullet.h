#pragma once

#include "battle/units/CActResult.h"
#include "platform/scene/Object.h"

// What flies from a unit to its target, or waits on the ground for somebody. When it arrives, its hit goes to
// the battle server.

class CpBullet : public Component {
public:
    // All that one shot brings, as its skill says. The code is that of the bullet's effect.
    static void FireBullets(const CActResult& actResult, std::string_view code, float fSpeed);
    // A single one, as another player's phone has told it.
    static void FireBullet(const CActResult& actResult, std::string_view strEffect, float fSpeed,
                           const Vec3& vPos, const Vec3& vDir);

    // The first one of a unit that hasn't done all its hits yet, or none.
    static Ref<CpBullet> CheckMyBullet(const Ref<CUnit>& unit);
    // What it will do next; none when it has done it all.
    const CActResult* NextHit() const { return m_ActResultList.empty() ? nullptr : &m_ActResultList.front(); }
    static void ClearAll();

    // From the template of its effect. Seconds.
    enum class eStyle { Normal, OnTheLand };
    eStyle m_Style = eStyle::Normal;
    int m_nHitCnt = 1;
    float m_fFirstHitDelay = 0;
    float m_fHitDelay = 0.1f;
    float m_fDestroyDelay = 0;
    std::string m_DestEffect; // where it arrives
    FIELDS(m_Style, m_nHitCnt, m_fFirstHitDelay, m_fHitDelay, m_fDestroyDelay, m_DestEffect)

    void OnUpdate() override;
    void OnDestroyed() override;

    // The numbers of a skill's nBulletType.
    enum class eTargetType { ToTarget, ToTargetDirection, ToDirection, ToTargetArround, TimeBomb, Trap, CNT };

private:
    enum class eMoveState { Move, Hit };

    bool IsReached(CUnit& unit) const;
    bool HitWhoIsThere(bool bAll);
    void Update_Move();
    void Fly(const Vec3& from, const Vec3& to);
    void Arrive(const Vec3& pos);
    void Update_Hit();
    void ProcBulletHit(const CActResult& result);
    void EndHighlight() const;
    void End();

    List<CActResult> m_ActResultList;
    eTargetType m_eTargetType = eTargetType::ToTarget;
    eMoveState m_eState = eMoveState::Move;
    Ref<CUnit> m_Unit;          // who has fired it
    Row<CSkillData> m_SkillTbl; // none of a blow
    Vec3 m_vDir{0};
    float m_fSpeed = 1;
    float m_fCurMoveDist = 0;
    float m_fHitTime = 0;     // game time of its next hit, or of its end after the last
    float m_fDestroyTime = 0; // game time at which it ends by itself
    List<Ref<CUnit>> m_aHitted;
};
