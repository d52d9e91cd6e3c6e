/*
 * Answers the requests that come when a blow or a skill lands. A blow is aimed, may set off marks
 * and goes straight to ApplyDamage_Server. A skill request becomes a SkillHit, which finds the
 * skill, lets a chain replace it and then, for a target it reaches, runs the effects and lays the
 * buff. The outcome is a DMG_INFO that is queued in the answer and also given to
 * Stage::AccuMulateDamage. A blow needs a known actor, but a skill can do without one.
 */
#include "battle/server/Judgement.h"
#include "battle/stage/ActionReplies.h"
#include "battle/stage/Director.h"
#include "battle/units/Reckoning.h"
#include "battle/units/SendAction.h"
#include "battle/units/SkillChain.h"
#include "battle/units/SkillSys.h"
#include "net/protocol/Packet.h"

// Judges blows and skills: whether they reach and hit, what they do, and which buff they lay.

namespace {

using namespace ClientBattleSys;

// What flies is out of reach for swords.
bool CanHit(const Ref<CUnit>& actor, const Ref<CUnit>& target) {
    // Both have to be known, so skills without an actor must not ask here; their callers look for
    // one first.
    if (!IsKnown(actor) || !IsKnown(target)) return false;
    return !target->m_bFly || actor->Tbl()->attackType == eAttackType::Range;
}

// Whoever is of a higher level is harder to hit, and dodges besides.
bool CalcHit(const CUnit& actor, const CUnit& target) {
    constexpr int PerLevel = 10, MostLevels = 30;
    int nLevels = target.m_UnitInfo->data.byLevel - actor.m_UnitInfo->data.byLevel;
    float fRate = actor.Ability(eAbility::HitRate);
    // A level counts 10 thousandths, and 30 levels at most. A hit rate of 950 against someone 5
    // levels higher with a dodge rate of 30 leaves 950 - 50 - 30 = 870. Against an equal or weaker
    // target the dodge rate doesn't count at all.
    if (nLevels > 0)
        fRate -= static_cast<float>(std::min(nLevels, MostLevels) * PerLevel) +
                 target.Ability(eAbility::DodgeRate);
    return static_cast<float>(Random::Between(1, 1000)) <= fRate;
}

eDmgType AimBlow(const CUnit& actor, const CUnit& target) {
    // A blind actor misses without a roll. The dodge buff is asked only about a blow that would
    // have hit.
    if (actor.IsUnder(eContEff::Blind) || !CalcHit(actor, target)) return eDmgType::Miss;
    const CONT_EFFECT& dodge = target.ContEffect(eContEff::DodgePerRate);
    return dodge.IsActive() && Happens(dodge.fMultiValue) ? eDmgType::Dodge : eDmgType::Dmg;
}

void LayMark(const Ref<CUnit>& actor, const Ref<CUnit>& target, Row<CSkillData> mark) {
    ACT_SKILL_HIT_REQ_C_TO_S req;
    req.byActorIdx = GetActorIdx(actor);
    req.byTargetIdx = GetActorIdx(target);
    req.wSkillIdx = static_cast<std::uint16_t>(mark->nIdx);
    // One hit with number 0 is both first and last, and LayBuff lays a buff only with the first.
    req.byHitCntMax = 1;
    req.byCurHit = 0;
    ClientBattleSys::Judge(req); // no phone asks for it
}

// Some blows lay a mark on their target, until one finds enough of them: it uses them up and does so much
// more.
float ProcMarks(const Ref<CUnit>& actor, const Ref<CUnit>& target) {
    // A copy, so that the values used at the end can't change when marks are laid or removed in
    // between.
    CONT_EFFECT marks = actor->ContEffect(eContEff::RemoveBuffWithDmgByHit);
    Row<CSkillData> mark = marks.IsActive() ? SkillTbl::GetData(marks.strFunction) : nullptr;
    if (!mark) return 0;
    Shared<CBuff> laid = target->m_BuffCtrl.GetBuff(mark);
    // The blow that completes the number lays no mark itself. With an fFunc of 3 it has to find
    // two: if each blow lays one more, the first two lay them and the third uses them up.
    if (!laid || static_cast<float>(laid->nOverlapCnt) != marks.fFunc - 1) {
        LayMark(actor, target, mark);
        return 0;
    }
    QueueBuffRemoval(actor, target, mark);
    // With 200 AD, a share of 1.5 and 50 more this adds 350, which ApplyDamage_Server then divides
    // among the hits together with the blow itself.
    return marks.fAddValue + actor->Ability(eAbility::AD) * marks.fMultiValue;
}

// Buffs

bool IsImmuneToBuff(const CUnit& target, Row<CSkillData> skill, const DMG_INFO& dmgInfo) {
    bool bDebuff = skill->buffType == eBuffType::Debuff, bMes = SkillSys::HaveMes(skill);
    // Banish keeps off helpful buffs as well as debuffs.
    if (target.IsUnder(eContEff::Banish)) return true;
    if (bDebuff && target.IsUnder(eContEff::ImmuneDebuff)) return true;
    if (bDebuff && bMes && target.IsUnder(eContEff::ImmuneContEff)) return true;
    // When the skill itself was stopped by an immunity, what it would lay is stopped with it.
    if (bMes && dmgInfo.byDmgType == eDmgType::ImmuneSkill) return true;
    return std::ranges::any_of(Immunities, [&](const auto& immunity) {
        return target.IsUnder(immunity.first) && SkillSys::HaveContEffOnly(skill, immunity.second);
    });
}

// How much of its time a buff lasts on a target, 0 for nothing of it.
float ShareOfBuffTime(const Ref<CUnit>& actor, const Ref<CUnit>& target, Row<CSkillData> skill) {
    if (skill->buffType != eBuffType::Debuff || !SkillSys::HaveMes(skill)) return 1;
    if (const CONT_EFFECT& immune = target->ContEffect(eContEff::ImmuneSkill); immune.IsActive()) {
        // An immunity for one skill is used up here by the debuff. If the damage has already been
        // reported as stopped by it, IsImmuneToBuff has answered first and it isn't asked again.
        if (immune.fFunc == 1) QueueBuffRemoval(actor, target, eContEff::ImmuneSkill);
        return 0;
    }
    const CONT_EFFECT& resist = target->ContEffect(eContEff::MezResist);
    // A resistance of 0.3 leaves 0.7 of the time; from 1 upwards nothing is left and LayBuff lays
    // no buff.
    return resist.IsActive() ? 1 - resist.fMultiValue : 1;
}

void LayBuff(const Ref<CUnit>& actor, const Ref<CUnit>& target, int nLevel, Row<CSkillData> skill,
             const DMG_INFO& dmgInfo) {
    // Only the first hit lays the buff, so a skill of several hits doesn't lay it again with each.
    if (skill->fContEffectTime <= 0 || dmgInfo.byCurHit != 0) return;
    if (IsImmuneToBuff(*target, skill, dmgInfo)) return;
    float fShare = ShareOfBuffTime(actor, target, skill);
    if (fShare <= 0) return;
    ACT_BUFF_ADD_RES_S_TO_C buff;
    buff.byActorIdx = GetActorIdx(actor);
    buff.byTargetIdx = GetActorIdx(target);
    buff.wSkillIdx = static_cast<std::uint16_t>(skill->nIdx);
    buff.bySkillLv = static_cast<std::uint8_t>(nLevel);
    // 4 seconds that grow by 0.5 are 5 at level 2, and with a share of 0.7 the buff lasts 3.5.
    buff.fTime = fShare * (skill->fContEffectTime + static_cast<float>(nLevel) * skill->fContEffectInc);
    // The buff takes hold here at once, without waiting for the queue, and is then passed on if
    // somebody is to be told.
    Stage::RecvActBuffAddRes(buff);
    if (m_Tell) m_Tell(PACKET(buff));
}

// Skills

bool CanUseSkillToTarget(const Ref<CUnit>& target, Row<CSkillData> skill) {
    if (!IsLive(target)) return false;
    // A skill with AbsoluteKill is let through before the question of resurrection. Otherwise one
    // that resurrects is only for those who can't fight.
    if (SkillSys::HaveActEff(skill, eActEff::AbsoluteKill)) return true;
    return !SkillSys::HaveActEff(skill, eActEff::Resurrect) || !target->CanBattle();
}

bool DodgesSkill(const Ref<CUnit>& actor, const CUnit& target, Row<CSkillData> skill) {
    const CONT_EFFECT& dodge = target.ContEffect(eContEff::DodgeSkill);
    // Skills of one's own side are never dodged, nor are those without an actor.
    if (!actor || !dodge.IsActive() || actor->m_eUnitType == target.m_eUnitType) return false;
    if (SkillSys::HaveActEff(skill, eActEff::AbsoluteKill)) return false;
    // An fFunc of 1 marks a dodge that doesn't help against skills that remove buffs.
    if (dodge.fFunc == 1 && SkillSys::HaveActEff(skill, eActEff::RemoveBuff)) return false;
    return Happens(dodge.fMultiValue);
}

// One hit of a skill on its way to one target or several.
struct SkillHit {
    template <class Request>
    explicit SkillHit(const Request& recv)
        : actor(GetActor(recv.byActorIdx)), nSlot(recv.bySkillIdx), nHitCntMax(recv.byHitCntMax),
          nCurHit(recv.byCurHit) {
        // A request without a skill number means the skill in the actor's slot, 0 to 6. The result
        // may be none, so callers check it before Judge.
        bool bOfSlot = recv.wSkillIdx == 0 && actor && nSlot <= 6;
        skill = bOfSlot ? actor->SkillAt(nSlot) : SkillTbl::GetData(recv.wSkillIdx);
    }

    // The last hit uses up the buff that has turned the skill into another one.
    void ProcChain() {
        std::optional<SkillChain> chain = actor ? FindSkillChain(*actor, nSlot) : std::nullopt;
        if (!chain) return;
        if (chain->skillTbl) skill = chain->skillTbl;
        // Hits count from 0, so the last of three is number 2. Removing the buff earlier would
        // turn the remaining hits back into the old skill.
        if (nHitCntMax == nCurHit + 1) QueueBuffRemoval(actor, actor, chain->buffTbl);
    }

    // Needs a skill and a target. A dodge skips the effects and the buff alike, yet is still
    // reported.
    DMG_INFO Judge(const Ref<CUnit>& target) const {
        DMG_INFO dmgInfo = Begin();
        dmgInfo.byTargetIdx = GetActorIdx(target);
        if (actor) dmgInfo.byAttribute = actor->m_UnitInfo->attribute;
        if (DodgesSkill(actor, *target, skill)) {
            dmgInfo.byDmgType = eDmgType::Dodge;
        } else {
            // Without an actor or a proper slot the level is 0, so nothing grows with it.
            int nLevel = actor && nSlot <= 6 ? actor->SkillLevel(nSlot) : 0;
            for (const ACT_EFFECT& effect : skill->aActEffect)
                ProcActEff(actor, target, nLevel, skill, effect, dmgInfo);
            // The buff comes after the effects, because whether it holds depends on the type they
            // have left in dmgInfo.
            LayBuff(actor, target, nLevel, skill, dmgInfo);
        }
        Stage::AccuMulateDamage(actor, dmgInfo);
        return dmgInfo;
    }
    DMG_INFO OutOfReach() const {
        DMG_INFO dmgInfo = Begin();
        dmgInfo.byActionResult = eActResult::CantAttackFlyType;
        return dmgInfo;
    }

    Ref<CUnit> actor; // may be none
    int nSlot, nHitCntMax, nCurHit;
    Row<CSkillData> skill;

private:
    DMG_INFO Begin() const {
        DMG_INFO dmgInfo;
        dmgInfo.byHitCntMax = static_cast<std::uint8_t>(nHitCntMax);
        dmgInfo.byCurHit = static_cast<std::uint8_t>(nCurHit);
        return dmgInfo;
    }
};

template <class Result, class Request> Result AnswerTo(const Request& recv, const Ref<CUnit>& actor) {
    Result result;
    result.byActorIdx = GetActorIdx(actor);
    result.bySkillIdx = recv.bySkillIdx;
    result.wSkillIdx = recv.wSkillIdx;
    return result;
}

}

void ClientBattleSys::Judge(const ACT_ATTACK_HIT_REQ_C_TO_S& recv) {
    Ref<CUnit> actor = GetActor(recv.byActorIdx), target = GetActor(recv.byTargetIdx);
    if (!CanHit(actor, target)) return;

    Damage damage{.dk = eDmgKind::AD, .nHitCntMax = recv.byHitCntMax, .fDmg = actor->Ability(eAbility::AD)};
    damage.dt = AimBlow(*actor, *target);
    // A miss or a dodge does no damage and leaves the marks alone, but is answered below all the
    // same.
    if (damage.dt == eDmgType::Dmg) {
        // Marks are looked at once for a blow, however many hits it has.
        if (recv.byCurHit == 0) damage.fDmg += ProcMarks(actor, target);
        ApplyDamage_Server(actor, target, damage);
    }

    ACT_ATTACK_HIT_RES_S_TO_C result;
    result.byActorIdx = GetActorIdx(actor);
    DMG_INFO& dmgInfo = result.DmgInfo;
    dmgInfo.byTargetIdx = GetActorIdx(target);
    dmgInfo.byHitCntMax = recv.byHitCntMax;
    dmgInfo.byCurHit = recv.byCurHit;
    dmgInfo.byAttribute = actor->m_UnitInfo->attribute;
    AddDamage(dmgInfo, damage);
    dmgInfo.nLifeSteal = damage.nLifeSteal;
    dmgInfo.nReflectDmg = damage.nReflectDmg;
    Queue(result);
    Stage::AccuMulateDamage(actor, dmgInfo);
}

void ClientBattleSys::Judge(const ACT_SKILL_HIT_REQ_C_TO_S& recv) {
    SkillHit hit(recv);
    Ref<CUnit> target = GetActor(recv.byTargetIdx);
    if (!hit.skill || !target) return;
    // The chain comes before the checks below, since they have to judge the skill that is really
    // used. On the last hit its buff is used up even if the target turns out to be beyond reach.
    hit.ProcChain();
    if (!CanUseSkillToTarget(target, hit.skill) || (hit.actor && !CanHit(hit.actor, target))) return;
    auto result = AnswerTo<ACT_SKILL_HIT_RES_S_TO_C>(recv, hit.actor);
    result.DmgInfo = hit.Judge(target);
    Queue(result);
}

void ClientBattleSys::Judge(const ACT_SKILL_HIT_LIST_REQ_C_TO_S& recv) {
    SkillHit hit(recv);
    // Once for the whole list, so that the targets all meet the same skill.
    hit.ProcChain();
    if (!hit.skill) return;
    auto result = AnswerTo<ACT_SKILL_HIT_LIST_RES_S_TO_C>(recv, hit.actor);
    for (int i = 0; i < std::ssize(recv.aTargetIdx); ++i) {
        Ref<CUnit> target = GetActor(recv.aTargetIdx[i]);
        // An unknown target is passed over, but the others keep their places: entry i of the
        // answer belongs to target i of the request.
        if (!IsKnown(target)) continue;
        bool bReached = !hit.actor || CanHit(hit.actor, target);
        // A target that can't be reached gets an entry saying so, whereas a request for a single
        // target then gets no answer.
        result.aDmgInfo[i] = bReached ? hit.Judge(target) : hit.OutOfReach();
    }
    Queue(result);
}
