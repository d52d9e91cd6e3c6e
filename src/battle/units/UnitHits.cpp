/*
 * Sends a unit's blows and skills to the battle server and launches its bullets. ProcHit sends the
 * hit of the current action at once, as a plain blow or as a skill; ProcFireBullet instead gives
 * each target a bullet that carries a prepared result. Skills go out through the two forms of
 * ProcSendActSkillHit, and the one for lists then lets the skill call further skills, which come
 * back through the same method. ProcHit and ProcFireBullet do nothing for a unit that is played
 * elsewhere.
 */
#include "battle/presentation/CpBullet.h"
#include "battle/stage/SkillReserve.h"
#include "battle/units/CUnit.h"
#include "battle/units/ChooseUnit.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/SendAction.h"
#include "battle/units/SkillSys.h"

// What leaves a unit: blows, skills and bullets.

namespace {

// Fills in what the requests for one target and for a list have in common; the caller adds the
// targets. The row is read here, so it must have been checked before.
template <class Request>
Request SkillHit(const Ref<CUnit>& actor, int nSkillIdx, Row<CSkillData> skill, int nHitCntMax, int nCurHit) {
    Request req;
    req.byActorIdx = GetActorIdx(actor);
    req.bySkillIdx = static_cast<std::uint8_t>(nSkillIdx);
    req.wSkillIdx = static_cast<std::uint16_t>(skill->nIdx);
    req.byHitCntMax = static_cast<std::uint8_t>(nHitCntMax);
    req.byCurHit = static_cast<std::uint8_t>(nCurHit);
    return req;
}

// A siege object of a raid takes more energy for its next shot.
void ProcRaidObjectFired(const Ref<CUnit>& actor) {
    if (!actor || actor->m_eUnitType != eUnitType::RaidObject) return;
    // The energy is taken from the actor of the stage's skill reserve; the actor of the hit only
    // tells that a raid object has fired.
    const Ref<CUnit>& fired = Stage::m_SkillReserve.actor;
    if (!fired || !fired->m_RaidObjectInfo) return;
    Stage::m_SkillReserve.targetList.clear();
    fired->m_RaidObjectInfo->Action();
}

// A skill can call others, which can call others; some rows call each other in a circle.
void ProcSkillCallBySkill(const Ref<CUnit>& actor, int nSkillIdx, Row<CSkillData> skill, int nHitCntMax,
                          int nCurHit) {
    // Static, because the recursion runs through ProcSendActSkillHit and back. A row that calls
    // itself once goes out five times: the first hit, then four called ones, until nDepth is 4 and
    // the next call returns.
    constexpr int Deepest = 4;
    static int nDepth = 0;
    if (!IsKnown(actor) || nDepth == Deepest) return;
    // Counts down in its destructor, so that every way out restores the depth. A count left too
    // high would in the end stop skills from calling others at all.
    struct Deeper {
        Deeper() { ++nDepth; }
        ~Deeper() { --nDepth; }
    } deeper;
    for (const ACT_EFFECT& effect : skill->aActEffect) {
        // Only calls with an fFunc of 0 are made here.
        if (effect.eEffect != eActEff::CallSkill || effect.fFunc != 0) continue;
        Row<CSkillData> called = SkillTbl::GetData(effect.strFunction);
        if (!called) continue;
        List<Ref<CUnit>> aTarget;
        // The called skill picks its own targets around the actor's target position, but goes out
        // under the slot and hit numbers of the skill that called it.
        CUnit::SelectSkillTargets(actor, called, aTarget, actor->m_ActTargetPos, false, false);
        CUnit::ProcSendActSkillHit(actor, aTarget, nSkillIdx, called, nHitCntMax, nCurHit);
    }
}

// Hidden ones aren't aimed at. Where the skill fits nobody, it hits one of the others by chance.
Ref<CUnit> GetRandTarget(CUnit& unit, Row<CSkillData> skill) {
    // The skill decides who fits, so this can be a friend, too. The second choice takes only units
    // of another type than the shooter's and leaves out pets; it can still find nobody.
    Ref<CUnit> fitting = RandomUnit([&](CUnit& other) {
        return other.m_bValid && !other.IsUnder(eContEff::Hide) &&
               SkillSys::IsValidSkillTarget(&unit, &other, skill);
    });
    if (fitting) return fitting;
    return RandomUnit([&](const CUnit& other) {
        return other.m_bValid && !other.IsUnder(eContEff::Hide) && !other.IsPet() &&
               other.m_eUnitType != unit.m_eUnitType;
    });
}

struct Shot {
    CActResult result; // without its target
    std::string_view strBullet;
    float fSpeed;
    List<Ref<CUnit>> aTarget;
};

// Needs a unit with an m_ActCtrl; ProcFireBullet sees to that.
Shot AimShot(CUnit& unit) {
    const CpActCtrl& body = *unit.m_ActCtrl;
    int nSkillIdx = SkillSlotOf(unit.m_ActReserve.actType);
    // Starts out as a plain shot, with the bullet of the unit's row and its current target. A
    // skill then replaces what it has of its own.
    Shot shot{.strBullet = unit.Tbl()->BulletCode,
              .fSpeed = body.BulletSpeed(nSkillIdx),
              .aTarget{unit.m_ActTarget}};
    if (nSkillIdx != NoSlot) {
        Row<CSkillData> skill = unit.SkillAt(nSkillIdx);
        shot.result.bySkillIdx = static_cast<std::uint8_t>(nSkillIdx);
        shot.result.skillTbl = skill;
        if (skill) shot.strBullet = skill->bullet;
        // A provoked unit still fires the skill's bullet, but at m_ActTarget alone and not at
        // those the skill was meant for.
        if (skill && !unit.IsUnder(eContEff::Provoke))
            shot.aTarget = skill->range == eSkillRange::Random ? List<Ref<CUnit>>{GetRandTarget(unit, skill)}
                                                               : unit.m_ActReserve.aTarget;
    }
    // The count travels in a byte: 0 is raised to 1, and 300 becomes 255 where a bare cast would
    // make it 44.
    shot.result.DmgInfo.byHitCntMax = static_cast<std::uint8_t>(std::clamp(body.HitCount(), 1, 255));
    return shot;
}

}

void CUnit::ProcSendActAttackHit(const Ref<CUnit>& actor, const Ref<CUnit>& target, int nHitCntMax,
                                 int nCurHit) {
    if (!actor || !target) return;
    ACT_ATTACK_HIT_REQ_C_TO_S req;
    req.byActorIdx = GetActorIdx(actor);
    req.byTargetIdx = GetActorIdx(target);
    req.byHitCntMax = static_cast<std::uint8_t>(nHitCntMax);
    req.byCurHit = static_cast<std::uint8_t>(nCurHit);
    SendAction(actor, req);
}

bool CUnit::ProcSendActSkillHit(const Ref<CUnit>& actor, const Ref<CUnit>& target, int bySkillIdx,
                                Row<CSkillData> skillTbl, int nHitCntMax, int nCurHit) {
    if (!target || !skillTbl) return false;
    auto req = SkillHit<ACT_SKILL_HIT_REQ_C_TO_S>(actor, bySkillIdx, skillTbl, nHitCntMax, nCurHit);
    req.byTargetIdx = GetActorIdx(target);
    SendAction(actor, req);
    ProcRaidObjectFired(actor);
    return true;
}

bool CUnit::ProcSendActSkillHit(const Ref<CUnit>& actor, const List<Ref<CUnit>>& aTarget, int bySkillIdx,
                                Row<CSkillData> skillTbl, int nHitCntMax, int nCurHit) {
    if (!skillTbl) return false;
    // One target takes the shorter request, whose method also sees to raid objects. An empty list
    // still goes out as a list, and can still call other skills.
    if (aTarget.size() == 1) {
        ProcSendActSkillHit(actor, aTarget[0], bySkillIdx, skillTbl, nHitCntMax, nCurHit);
    } else {
        auto req = SkillHit<ACT_SKILL_HIT_LIST_REQ_C_TO_S>(actor, bySkillIdx, skillTbl, nHitCntMax, nCurHit);
        // The request has room for a fixed number of targets; those beyond it are dropped.
        for (int i = 0; i < std::min(std::ssize(aTarget), std::ssize(req.aTargetIdx)); ++i)
            req.aTargetIdx[i] = GetActorIdx(aTarget[i]);
        SendAction(actor, req);
        ProcRaidObjectFired(actor);
    }
    // Calls are made here and not in the form for a single target, so whoever wants them must hand
    // over a list, even for one unit.
    ProcSkillCallBySkill(actor, bySkillIdx, skillTbl, nHitCntMax, nCurHit);
    return true;
}

void CUnit::ProcHit(int nHitCntMax, int nCurHit) {
    if (IsPlayedElsewhere(*this)) return;
    if (!m_ActReserve.skillTbl) return ProcSendActAttackHit(this, m_ActTarget, nHitCntMax, nCurHit);
    // A skill that is no longer valid sends nothing, not even a plain blow. The targets go as a
    // copy, so the walk over them doesn't depend on m_ActReserve, which ProcActEnd empties.
    if (m_ActReserve.bValid)
        ProcSendActSkillHit(this, List(m_ActReserve.aTarget), m_ActReserve.bySkillIdx, m_ActReserve.skillTbl,
                            nHitCntMax, nCurHit);
}

void CUnit::ProcFireBullet(int nCurHitCnt) {
    if (IsPlayedElsewhere(*this) || !m_ActCtrl) return;
    Shot shot = AimShot(*this);
    shot.result.actor = this;
    shot.result.DmgInfo.byCurHit = static_cast<std::uint8_t>(nCurHitCnt);
    // One result serves for all bullets; just its target changes from shot to shot.
    for (const Ref<CUnit>& target : shot.aTarget) {
        shot.result.target = target;
        CpBullet::FireBullets(shot.result, shot.strBullet, shot.fSpeed);
    }
    const CSkillReserve& reserve = Stage::m_SkillReserve;
    // The reserve is let go only if unit, slot and row all agree, so that another shot of the same
    // unit doesn't end it.
    if (reserve.IsFor(*this) && m_ActReserve.bySkillIdx == reserve.nSkillIdx &&
        m_ActReserve.skillTbl == reserve.skillTbl)
        Stage::ReleaseSkillReserve();
}
