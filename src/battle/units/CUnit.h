#pragma once

#include "battle/units/CActReserve.h"
#include "battle/units/CBuffCtrl.h"
#include "battle/units/CRaidObjectInfo.h"
#include "battle/units/UnitEnums.h"
#include "platform/scene/Object.h"
#include "player/model/CUnitInfo.h"

// A hero, pet or monster that stands in a battle, in the lobby or in a window. UnitMgr makes and releases it.
//
// All rules go on without a model, a head bar or a window: what only shows something does nothing then.

class CpActCtrl;
class CpEffectCtrl;
class HeadInfo;
class Headinfo_RaidObject;
class Shader;
struct ACT_ATTACK_HIT_RES_S_TO_C;
struct ACT_SKILL_HIT_LIST_RES_S_TO_C;
struct ACT_SKILL_HIT_RES_S_TO_C;
struct CActResult;

enum class eRecoverType { Battle, Tutorial };

class CUnit : public Referable {
public:
    CUnit() = default;
    CUnit(const CUnit&) = delete;

    // Once, when the game starts.
    static void Initialize();

    // Who it is

    bool m_bValid = false;        // from its creation to its release
    Shared<CUnitInfo> m_UnitInfo; // the player's own record or a copy; none once it is released
    std::uint8_t m_bySerial = NoUnit;
    eUnitType m_eUnitType = eUnitType::CNT;
    ePartyPos m_ePartyPos = ePartyPos::CNT;
    bool m_bLeader = false;
    bool m_bApplyChain = false; // heroes that the player owns make it stronger
    std::optional<CRaidObjectInfo> m_RaidObjectInfo;

    Row<CUnitData> Tbl() const { return m_UnitInfo ? m_UnitInfo->tbl : nullptr; }
    bool IsPet() const { return IsKind(eUnitDataType::Pet); }
    // So large that its middle counts, not where it stands.
    bool IsGiant() const { return IsKind(eUnitDataType::Gorzan) || IsKind(eUnitDataType::GuildRaidBoss); }

    // What it can do. Of a released one: no ability, no effect, no skills.
    float Ability(eAbility ability) const { return m_UnitInfo ? m_UnitInfo->aAbility[ability] : 0; }
    const CONT_EFFECT& ContEffect(eContEff effect) const;
    bool IsUnder(eContEff effect) const { return ContEffect(effect).IsActive(); }
    float Shield() const; // how much damage it takes before the health goes down
    std::span<SKILL> Skill() const;
    Row<CSkillData> SkillAt(int nSkillIdx) const; // none outside, too
    int SkillLevel(int nSkillIdx) const { return m_UnitInfo ? m_UnitInfo->GetSkillLevel(nSkillIdx) : 0; }

    CBuffCtrl m_BuffCtrl{*this};
    Array<CPassive, 7> m_aPassive; // by skill slot

    // How it is

    eUnitState m_eUnitState = eUnitState::Stand;
    int m_nCurHealth = 0;           // below 1 it is dead
    bool m_bPause = false;          // nothing of Update happens
    bool m_bFly = false;            // a boss in the air
    bool m_bAirborne = false;       // thrown up by a blow
    bool m_bKnockBack = false;      // pushed away by one
    Array<float, 6> m_aStatistic{}; // by eStatistic, of this battle

    int MaxHealth() const { return ToWhole<int>(Ability(eAbility::Health_Max)); }
    float HealthShare() const { return m_nCurHealth / Ability(eAbility::Health_Max); }
    bool CanBattle() const { return m_nCurHealth > 0; }
    bool CanAct() const; // begin anything at all
    bool CanUseSkill() const;
    bool CanAttackTarget(const Ref<CUnit>& target) const;
    bool CheckDieMotionEnd() const; // it lies still

    // What it is about. All times are game time.

    bool m_bAI = false;         // it decides by itself, on this phone
    bool m_bSendPacket = false; // in the real-time raid: this phone tells the server what it does
    Ref<CUnit> m_ActTarget;     // of its blows
    CActReserve m_ActReserve;
    List<Ref<CUnit>> m_aTempActTarget;   // of the skill that it is thinking of
    Vec3 m_ActTargetPos{0};              // where an area skill goes to
    float m_fActStartTime = 0;           // when its next blow may begin
    float m_fCastingEndTime = 0;         // 0 while it casts nothing
    float m_fGlobalSkillCooltime = 0;    // before that it begins no skill by itself
    float m_fLastProcContEffectTime = 0; // when it heals by itself next
    bool m_bDmgCheck = false;            // its first blow has been reported, once in its life

    // Where it stands. Without a model everything is zero, and nothing moves it.

    Vec3 Position() const;
    void SetPosition(const Vec3& position);
    Vec3 HitPosition() const; // where skills and effects aim
    Vec3 Forward() const;
    // On the ground; giants are measured at their middle.
    static float Distance(const Vec3& lhs, const Ref<CUnit>& unit);
    static float Distance(const Vec3& lhs, const Vec3& rhs);

    // Life

    // For UnitMgr. False when the tables don't know it; then it is there, but takes part in nothing.
    bool Create(const Shared<CUnitInfo>& UnitInfo, eUnitType eType, ePartyPos ePos, int bySerial, int nHp,
                int nHpMax, bool bLeader, bool bChain);
    // Its model and all that belongs to it go, and so does everything that it refers to itself. Afterwards it
    // isn't valid, has neither record nor row, abilities nor effects, and stands at zero: rules treat it as
    // nobody.
    void Release();
    void Update();

    // The second lets the body finish what it is playing.
    void Pause(bool bPause);
    void SoftPause(bool bPause);

    // Calculates its abilities anew, and what of them can be seen: after each change of its buffs, its level
    // or its equipment.
    void UpdateAbility();
    // At the start of a battle: the buffs that its equipment brings.
    void ProcApplyItemBuff();
    // Between two battles.
    void BattleRecoverHP(eRecoverType type);

    // Actions

    // What it does by itself, once a frame. GetUseSkillIdx leaves the targets in m_aTempActTarget.
    void Update_AI_Battle();
    int GetUseSkillIdx();

    void StandStill(); // idle, where it is
    void ProcAction(eAniType action, int bySkillIdx);
    // Begins the skill that it wants to use, or one of its own; false when none has begun.
    bool ProcStartSkillCasting();
    bool ProcStartSkillCasting(int bySkillIdx);
    // Plays the reserved skill: at once, or when the body has cast it.
    void ProcAct_Skill();
    void SetSkillCooltime(int nSkillIdx);
    float CooltimeOf(const CSkillData& skill) const; // seconds; never less than half of what the table says

    // Adds whom a skill reaches, nobody twice; false when the list stays empty. The place is where an area
    // skill goes; with bAuto the rule chooses it. bAITageting: a heal waits for somebody who needs it.
    static bool SelectSkillTargets(const Ref<CUnit>& actor, Row<CSkillData> tbl, List<Ref<CUnit>>& aTarget,
                                   Vec3& rPos, bool bAuto, bool bAITageting);
    bool IsTargetUnit(const Ref<CUnit>& target) const { return m_aTempActTarget.Contains(target); }

    // Hits, for the battle server to judge. Nobody need be there to do a skill's; its slot is NoSlot unless
    // it comes from one. They count from 0. False, and nothing happens, without a target or a skill.
    static void ProcSendActAttackHit(const Ref<CUnit>& actor, const Ref<CUnit>& target, int nHitCntMax,
                                     int nCurHit);
    static bool ProcSendActSkillHit(const Ref<CUnit>& actor, const Ref<CUnit>& target, int bySkillIdx,
                                    Row<CSkillData> skillTbl, int nHitCntMax = 1, int nCurHit = 0);
    // Also runs what the skill calls.
    static bool ProcSendActSkillHit(const Ref<CUnit>& actor, const List<Ref<CUnit>>& aTarget, int bySkillIdx,
                                    Row<CSkillData> skillTbl, int nHitCntMax = 1, int nCurHit = 0);
    // A skill that nobody sees being cast: targets, hit and the slot's cooldown at once.
    static bool ProcSkillWithNoMotion(const Ref<CUnit>& actor, int bySkillIdx, Row<CSkillData> skillTbl,
                                      int nHitCntMax = 1, int nCurHit = 0);

    // What the body tells while it plays an action: a blow lands, a shot leaves, the motion has ended.
    void ProcHit(int nHitCntMax, int nCurHit);
    void ProcFireBullet(int nCurHitCnt);
    void ProcActEnd();

    // Results

    // The battle server's. The second is for those who make results themselves.
    void RecvActAttack(const ACT_ATTACK_HIT_RES_S_TO_C& recv);
    static void RecvActSkillHit(const ACT_SKILL_HIT_RES_S_TO_C& recv);
    static void RecvActSkillHitList(const ACT_SKILL_HIT_LIST_RES_S_TO_C& recv);
    static void ProcActResult(CActResult actResult);

    // One change of its health or its special gauge. The health that the server has worked out, or -1 for
    // nDmg less or more than now.
    void ApplyDamage(eDmgType dt, int nDmg, int nHP = -1);
    // What it is doing breaks off.
    void ProcMotionBroken();
    void ClearBuff(bool bClearAbsolute);
    void ProcAct_Takedown(); // lands
    void ProcAct_Takeoff();

    // What is seen of it

    Ref<Object> m_GameObject; // its model
    Ref<CpActCtrl> m_ActCtrl; // that model's body
    std::string m_strResCode; // which one it is
    Vec3 m_BaseScale{1};
    Ref<Object> m_CircleShadow, m_RunEffect, m_DashEffect; // below the model
    Ref<Object> m_SideRing; // around its shadow while it lives; shows whose side it is on
    Ref<Object> m_SelectEffect;
    Ref<HeadInfo> m_HeadInfo; // in battles only
    Ref<Headinfo_RaidObject> m_HeadInfo_Raid;
    List<Ref<CpEffectCtrl>> m_aCpEffect; // what its motions have made
    Ref<CpEffectCtrl> m_CastingEffect;

    // A missing model is replaced by a plain figure.
    void SetResource(std::string_view strResCode);
    void DestroyCpEffect();
    void DestroyCastingEffect();
    void Active_Select(bool bActive);

    // A number that rises from it, and what it has learnt from a battle.
    void ProcDamageFont(eDmgType dt, int nDmg, bool bCri = false, float fHeight = 1.5f);
    void ProcExpFont(int nExp, bool bLvUp);

    static inline Ref<Shader> m_BasicShader, m_SelfIlluminShader, m_TransparentShader, m_RimLight;
    Ref<Shader> m_CurShader; // none: not known
    Task m_EtorAlpha;
    // The look that suits it: dead, hidden, with a name of its own, or plain.
    void ApplyUnitShader();
    void ApplyShader(const Ref<Shader>& shader);
    void ApplyShader(const Ref<Shader>& shader, float fAlpha);
    void ApplyShader(const Ref<Shader>& shader, const Color& color);
    void SetAlpha(float fAlpha);
    void ProcAlpha(float fAlpha, float fSpeed); // so much a second

private:
    bool IsKind(eUnitDataType type) const { return Tbl() && Tbl()->unitDataType == type; }
};

// There, with its record and its row; and not released, either.
inline bool IsKnown(const Ref<CUnit>& unit) { return unit && unit->Tbl(); }
inline bool IsLive(const Ref<CUnit>& unit) { return IsKnown(unit) && unit->m_bValid; }
