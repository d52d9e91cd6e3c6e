/*
 * Carries the steps of a fight, as requests and the replies to them. Replies to moves, actions and
 * bullets repeat what was asked, so that a receiver can play it. Hit requests name only who hits
 * whom, with what and which hit it is; the damage comes back in DMG_INFO from whoever answers.
 * Unit indexes in requests start at 255, which stands for no unit, because 0 is a real index.
 */
#pragma once

#include "net/protocol/Wire.h"

// What units do in a battle: moves, attacks, skills and their outcome. The battle server of the real-time
// raid and the client's own battle server answer the same requests with the same replies.

enum class eActResult { Success, Fail, InvalidTarget, CantAttackFlyType };
enum class eDmgKind { AD, AP, CNT };
enum class eDmgType {
    Dmg,
    Heal,
    Resurrect,
    Takedown,
    Takeoff,
    Miss,
    Dodge,
    AbsorbDmg,
    ImmuneDmg,
    ImmuneSkill,
    SpecialGage,
    Cooltime,
    CNT
};

// The position is the number that travels in byAniType, so a new entry in the middle shifts all
// later ones. Skill n is 4 + n: Skill_0 is 4 and Skill_6 is 10.
enum class eAniType {
    Idle,
    Run,
    Attack,
    Casting,
    Skill_0,
    Skill_1,
    Skill_2,
    Skill_3,
    Skill_4,
    Skill_5,
    Skill_6,
    Struck,
    Die,
    Takedown_Start,
    Takedown,
    Takedown_End,
    StandUp,
    Takeoff_Start,
    Takeoff_End,
    Win,
    Provoke,
    ProvokeStart,
    CNT
};

// What one hit did to one target.
struct DMG_INFO {
    U8 byTargetIdx{255};
    U8 byActionResult; // eActResult
    U8 byHitCntMax{1}, byCurHit;
    U8 byAttribute{255};         // eAttribute
    U8 byDmgKind{eDmgKind::CNT}; // eDmgKind
    // CNT, here 12, means that the hit has no damage part; 0 would already mean Dmg.
    U8 byDmgType{eDmgType::CNT}; // eDmgType
    I32 nDmg;
    // Kept apart from the damage, so one hit can both hurt and heal. CNT again means that there is
    // no such part.
    U8 byHealType{eDmgType::CNT}; // eDmgType
    I32 nHeal;
    U8 bCri, byBlocking;
    // 0 is a real value, a unit without health left, and so can't stand for a value that wasn't
    // given.
    I32 nTargetHP{-1}; // after the hit; -1 not given
    I32 nLifeSteal, nReflectDmg;
    I32 nActorHP{-1}; // after the hit; -1 not given
};

struct ACT_MOVE_REQ_C_TO_S : PlayerRequest {
    I32 nIndunIdx{-1};
    U8 byUnitIdx{255}, byStyle;
    Array<F32, 4> aValue;
};
// Not a Reply, like the other action results that carry nIndunIdx: it has the fields of the
// request and no general result.
struct ACT_MOVE_RES_S_TO_C {
    I32 nIndunIdx{-1};
    U8 byUnitIdx{255}, byStyle;
    Array<F32, 4> aValue;
};

struct ACT_ACTION_REQ_C_TO_S : PlayerRequest {
    I32 nIndunIdx{-1};
    U8 byActorIdx{255}, byTargetIdx{255};
    U8 byAniType{255}; // eAniType
    U8 bySkillIdx{255};
};
struct ACT_ACTION_RES_S_TO_C {
    I32 nIndunIdx{-1};
    U8 byActorIdx{255}, byTargetIdx{255};
    U8 byAniType{255}; // eAniType
    U8 bySkillIdx{255};
};

struct ACT_FIRE_BULLET_REQ_C_TO_S : PlayerRequest {
    I32 nIndunIdx{-1};
    U8 byActorIdx{255}, byTargetIdx{255}, byHitCntMax{255}, byCurHit{255}, bySkillIdx{255};
    Array<F32, 3> aPos, aDir;
};
struct ACT_FIRE_BULLET_RES_S_TO_C {
    I32 nIndunIdx{-1};
    U8 byActorIdx{255}, byTargetIdx{255}, byHitCntMax{255}, byCurHit{255}, bySkillIdx{255};
    Array<F32, 3> aPos, aDir;
};

struct ACT_ATTACK_HIT_REQ_C_TO_S : PlayerRequest {
    I32 nIndunIdx{-1};
    U8 byActorIdx{255}, byTargetIdx{255}, byHitCntMax{255}, byCurHit{255};
};
struct ACT_ATTACK_HIT_RES_S_TO_C {
    I32 nIndunIdx{-1};
    U8 byActorIdx{255};
    // Only the replies to hits have this number; the requests don't, so it comes from the
    // answering side.
    I32 nActSerial;
    DMG_INFO DmgInfo;
};

struct ACT_SKILL_HIT_REQ_C_TO_S : PlayerRequest {
    I32 nIndunIdx{-1};
    U8 byActorIdx{255}, bySkillIdx{255};
    // Separate from bySkillIdx, which is a byte with 255 taken for none. The buff messages use
    // this wider number alone.
    U16 wSkillIdx;
    U8 byTargetIdx{255}, byHitCntMax{255}, byCurHit{255};
};
struct ACT_SKILL_HIT_RES_S_TO_C {
    I32 nIndunIdx{-1};
    U8 byActorIdx{255}, bySkillIdx{255};
    U16 wSkillIdx;
    I32 nActSerial;
    DMG_INFO DmgInfo;
};

struct ACT_SKILL_HIT_LIST_REQ_C_TO_S : PlayerRequest {
    I32 nIndunIdx{-1};
    U8 byActorIdx{255}, bySkillIdx{255};
    U16 wSkillIdx;
    U8 byHitCntMax{255}, byCurHit{255};
    // All 32 places start at 255, so with three targets the other 29 still read as no target.
    Array<U8, 32> aTargetIdx = Each{255};
};
struct ACT_SKILL_HIT_LIST_RES_S_TO_C {
    I32 nIndunIdx{-1};
    U8 byActorIdx{255}, bySkillIdx{255};
    U16 wSkillIdx;
    I32 nActSerial;
    // As many places as the request has targets. An entry that nobody filled keeps 255 as its
    // byTargetIdx and must be skipped.
    Array<DMG_INFO, 32> aDmgInfo;
};

struct ACT_BUFF_EFFECT_REQ_C_TO_S : PlayerRequest {
    I32 nIndunIdx{-1};
    U8 byActorIdx{255};
    U16 wSkillIdx;
    U8 IsContEffect;
    I32 nContEffectIdx{132}; // eContEff; 132 none
};
struct ACT_BUFF_EFFECT_RES_S_TO_C {
    I32 nIndunIdx{-1};
    U8 byActorIdx{255};
    DMG_INFO DmgInfo;
};

struct ACT_BUFF_ADD_REQ_C_TO_S : PlayerRequest {
    I32 nIndunIdx{-1};
    U8 byActorIdx{255};
    U16 wSkillIdx;
};
// The request names only actor and skill; target, level and duration are added by the answering
// side.
struct ACT_BUFF_ADD_RES_S_TO_C {
    I32 nIndunIdx{-1};
    U8 byActorIdx, byTargetIdx;
    U16 wSkillIdx;
    U8 bySkillLv;
    F32 fTime; // seconds
};

struct ACT_BUFF_REMOVE_REQ_C_TO_S : PlayerRequest {
    I32 nIndunIdx{-1};
    U8 byActorIdx{255}, byTargetIdx{255};
    U16 wSkillIdx;
};
struct ACT_BUFF_REMOVE_RES_S_TO_C {
    I32 nIndunIdx{-1};
    U8 byActorIdx, byTargetIdx;
    U16 wSkillIdx;
    U8 byExplosion;
};

struct ACT_BOSS_TAKEOFF_RES_S_TO_C : Reply {};

// Unlike the hit requests, this one brings the damage itself, in nDmg and byCri, and has no
// nIndunIdx.
struct ACT_DMG_CHECK_REQ_C_TO_S : PlayerRequest {
    U8 byActorIdx{255}, bySkillIdx{255}, byTargetIdx{255}, byHitCntMax{255}, byCurHit{255}, byCri;
    U8 byUnitType;
    I32 nDmg;
};
struct ACT_COOLTIME_CHECK_REQ_C_TO_S : PlayerRequest {
    U8 byActorIdx{255}, bySkillIdx{255};
};
