#pragma once

#include "data/tables/Effects.h"
#include "data/tables/StageTbl.h"
#include "data/tables/UnitTbl.h"

// What heroes, monsters and pets can do in battle, and the buffs of party leaders.

enum class eSkillType { Active, Passive, CNT };
enum class eSkillTarget { Oneself, Ally, Enemy, Leader, CNT };
enum class eSkillRange {
    One,
    Front,
    Random,
    All,
    Farthest,
    AdHigh,
    AdLow,
    ApHigh,
    ApLow,
    HpHigh,
    HpLow,
    AdDefHigh,
    AdDefLow,
    ApRegHigh,
    ApRegLow,
    DodgeHigh,
    DodgeLow,
    AtkSpdHigh,
    AtkSpdLow,
    Circle,
    Area,
    Others,
    Female,
    Male,
    Human,
    Monster,
    CNT
};
enum class eBuffType { Buff, Debuff, Absolute, CNT };

struct CSkillData {
    int nIdx = 0;
    std::string_view code = NoCode;
    eStageType nContents = eStageType(-1); // the only kind of stage where it works, -1 for all
    eSkillType type = eSkillType::Active;
    eSkillTarget targeting = eSkillTarget::Oneself;
    eSkillRange range = eSkillRange::One;
    float fSkillSize = 0;
    float fSkillDist = 0;

    int nBulletType = 0, nBulletFireType = 0;
    float fBulletSize = 0;
    int nBulletPenetrate = 0;
    float fBulletDistance = 0, fBulletDestroyTime = 0;
    int nBulletCnt = 0;

    float fCooltime = 0; // seconds, as all times here
    float nCooltimeReset = 0;
    eAttackType attackType = eAttackType::Melee;
    eBuffType buffType = eBuffType::Buff;
    int nBuffOverlap = 0; // how often it stacks
    float fBuffInc = 0;
    int nAttackKind = 2; // physical (0), magic (1) or neither
    float fCastingTime = 0;

    int nSkillUpLvAdjust = 0; // hero levels for each skill level, 0 when it has no levels
    int nSkillUpGold = 0;
    float fSkillUpGoldAdjust = 0;
    // The gold that the next level costs.
    int CostAfter(int nLevel) const;

    Array<ACT_EFFECT, 3> aActEffect;
    float fContEffectTime = 0, fContEffectInc = 0; // how long aContEffect lasts, and more for each level
    Array<CONT_EFFECT, 3> aContEffect;
    Array<CONT_EFFECT, 3> aPassiveEffect;

    std::string_view icon = NoCode;
    std::string_view castingEffect = NoCode, bullet = NoCode, invokeEffect = NoCode, hitEffect = NoCode;
    std::string_view aoeEffect = NoCode, buffEffect = NoCode;
    std::string_view castingSound = NoCode, attackSound = NoCode, bulletSound = NoCode, hitSound = NoCode;
    std::string_view LastHitSound = NoCode;
    std::string_view desc = NoCode;
    LocalText aName = NoText;
    LocalText aLine = NoText;
    LocalText aDesc = NoText;

    FIELDS(nIdx, code, nContents, type, targeting, range, fSkillSize, fSkillDist, nBulletType,
           nBulletFireType, fBulletSize, nBulletPenetrate, fBulletDistance, fBulletDestroyTime, nBulletCnt,
           fCooltime, StoredAs<int>(nCooltimeReset), attackType, buffType, nBuffOverlap, fBuffInc,
           nAttackKind, fCastingTime, nSkillUpLvAdjust, nSkillUpGold, fSkillUpGoldAdjust, aActEffect,
           fContEffectTime, fContEffectInc, aContEffect, aPassiveEffect, icon, castingEffect, bullet,
           invokeEffect, hitEffect, aoeEffect, buffEffect, castingSound, attackSound, bulletSound, hitSound,
           LastHitSound, desc, aName, aLine, Lines(aDesc))
};

// A place for a skill on a unit; each has seven, the last for the special skill.
struct SKILL {
    Row<CSkillData> tbl;
    float fTotalCooltime = 0;
    float fCooltime = 0;   // when it is ready again
    float fAICooltime = 0; // when the unit may use it by itself

    void Init() { *this = {}; }
    bool IsValid() const { return static_cast<bool>(tbl); }
    bool IsReady(float fNow) const { return fCooltime <= fNow && fAICooltime <= fNow; }
};

namespace SkillTbl {

inline constexpr int ACT_EFFECT_CNT = 3, CONT_EFFECT_CNT = 3, PASSIVE_EFFECT_CNT = 3;

Row<CSkillData> GetData(std::uint16_t wIdx);
Row<CSkillData> GetData(std::string_view Code);

void Add(const CSkillData& skill);

}
