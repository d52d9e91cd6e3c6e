#pragma once

#include "battle/units/UnitEnums.h"
#include "net/protocol/BattleAction.h"
#include "platform/scene/Object.h"

// The body of a hero, pet or monster: it stands, runs, strikes and falls.
//
// A unit tells its body what to do, and the body tells the unit when something comes of it:
//     CUnit::ProcHit, ProcFireBullet   a blow lands or a shot leaves, as the clips' events say
//     CUnit::ProcAct_Skill             m_fCastingEndTime has passed
//     CUnit::ProcActEnd                an attack or a skill has been played
// It also keeps the unit's state in step with what it plays.
//
// A model is two objects: the root, which is moved and turned, and below it this one with its ClipPlayer and
// its Collider. Each motion is a clip with a name of its own, see CpActCtrl.cpp; nothing hurts anybody but
// the events of clips.

class ClipPlayer;
class CUnit;

class CpActCtrl : public Component {
public:
    // AttackToTarget slows down before it arrives.
    enum class eMoveStyle { Normal, AttackToTarget };

    // Once its model has been set up.
    void Init(const Ref<CUnit>& Unit);

    // A struck unit only shows it while it has nothing better to do, unless bIgnoreCheck.
    void Action(eAniType eType, bool bIgnoreCheck = false);
    // As it lies after its death, without falling first.
    void ShowDead();
    void Pause(bool bPause);
    // After each change of the unit's attack interval.
    void UpdateAttackSpeed();

    // Runs to a point on the ground, units a second. While bMustMoveToPos, the unit begins nothing else.
    void MoveToPos(const Vec3& pos, float fMoveSpeed, eMoveStyle moveStyle, bool bMustMoveToPos = false);
    void StopMove();
    // Upwards, units a second.
    void ProcAirborne(float fValue);
    // Which way it looks and goes; the second turns it at once.
    void Set_MoveDir(const Vec3& vDir);
    void SetRotateToDir(const Vec3& vDir);
    Vec3 Forward() const;

    // Whether it has a motion, and whether that motion's clip is being played: "die" once it lies still
    // isn't.
    bool HaveMotion(eAniType eType) const;
    bool IsPlaying(eAniType eType) const;
    // Of the attack or skill that it plays; -1 when it hurts nobody.
    int HitCount() const;
    float SkillSpeed(int nSkillIdx) const;
    float BulletSpeed(int nSkillIdx) const; // of an attack for NoSlot
    // The effects that its clips make, to load ahead.
    List<std::string> EffectCodes() const;

    Ref<CUnit> m_Unit;
    eAniType m_CurAniType = eAniType::Idle; // what it was told last
    int m_nCurAttackIdx = -1;               // which of its attacks, -1 for none
    bool m_bMustMoveToPos = false;
    Vec3 m_MoveTargetPos{0};

    // From its template. Missing dummies are its middle, and a missing middle is the body itself.
    Ref<Object> Dummy_Fire;   // where bullets leave
    Ref<Object> Dummy_Head;   // where its head bar hangs
    Ref<Object> Dummy_Center; // its middle
    Ref<Object> Dummy_Hit;    // where hits land on giants
    Ref<Object> Effect_Transcendence;
    float Speed_Idle = 1, Speed_Run = 1, Speed_Struck = 1, Speed_Die = 1, Speed_Casting = 1;
    float Speed_Provoke_Start = 1;
    float CFT_Idle_Run = 0.2f, CFT_Run_Idle = 0.15f; // cross-fades, in seconds
    float CFT_Idle_Attack = 0.15f, CFT_Attack_Idle = 1;
    float Speed_Attack_Bullet = 8; // units a second
    // Hits of each attack, and by skill slot of each skill; -1, and what is missing: it hurts nobody.
    List<int> aAttack_Cnt{1}, aSkillAtkCnt{1, 1, 1, 1, 1, 1, 1};
    List<float> aSkillSpeed, aSkillBulletSpeed; // by skill slot, too; as usual where they say nothing
    float ScaleInUI = 1;
    float RotateInUI = 0; // degrees
    FIELDS(Dummy_Fire, Dummy_Head, Dummy_Center, Dummy_Hit, Effect_Transcendence, Speed_Idle, Speed_Run,
           Speed_Struck, Speed_Die, Speed_Casting, Speed_Provoke_Start, CFT_Idle_Run, CFT_Run_Idle,
           CFT_Idle_Attack, CFT_Attack_Idle, Speed_Attack_Bullet, aAttack_Cnt, aSkillAtkCnt, aSkillSpeed,
           aSkillBulletSpeed, ScaleInUI, RotateInUI)

    // For its clips.
    void ActEvent_Hit();
    void ActEvent_FireBullet();
    void ActEvent_Effect(const std::string& strEffect);
    void ActEvent_Aoe();
    void ActEvent_Sound(const std::string& strSound);
    void ActEvent_Speed(float fSpeed);
    void ActEvent_ProcHighlight_Step_2();
    OPERATIONS(ActEvent_Hit, ActEvent_FireBullet, ActEvent_Effect, ActEvent_Aoe, ActEvent_Sound,
               ActEvent_Speed, ActEvent_ProcHighlight_Step_2)

    void OnCreated() override;
    void OnUpdate() override;

private:
    // Clips
    std::string AttackClip() const;
    float AttackInterval() const; // seconds
    void SetAttackSpeed(const std::string& strClip);
    void Attack();
    bool PlaySkill(eAniType eType);
    void Update_Animation();
    Task ApplyDieShader();

    // Places and turns
    void Update_MoveDir();
    void Update_Move(Vec3& rPos);
    void Update_Airborne(Vec3& rPos);
    void Update_Rotate();

    // Events
    bool IsLateEvent() const;
    void ProcHighlight_Step_2();

    Ref<ClipPlayer> m_Animation;
    Ref<Object> m_Root;
    std::string m_CurSkill; // the clip of the skill that is played
    int m_nAttackMotionCnt = 0;
    int m_nCurHitCnt = 0; // hits and shots of this action so far

    bool m_bMove = false;
    Vec3 m_MoveDir{0};
    float m_fStartMoveSpeed = 5, m_fCurMoveSpeed = 5;
    eMoveStyle m_eMoveStyle = eMoveStyle::Normal;
    float m_fAirborne = 0; // upwards, units a second
};
