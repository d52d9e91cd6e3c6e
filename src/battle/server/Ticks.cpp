/*
 * Answers requests for one tick of a lasting effect and for the end of a buff. A tick comes either
 * from what the unit has by itself or from a buff laid on it; both ways build a result, let
 * ProcContEff add damage or healing to its DmgInfo, and queue it. The end of a buff goes straight
 * into a result.
 */
#include "battle/server/Judgement.h"
#include "battle/units/SendAction.h"

// What hurts or heals every few seconds, and buffs that end.

namespace {

using namespace ClientBattleSys;

void ProcCE_DotDmg(const Ref<CUnit>& actor, const Ref<CUnit>& target, int nLevel, Row<CSkillData> skill,
                   const CONT_EFFECT& effect, DMG_INFO& dmgInfo) {
    Damage damage{.dk = static_cast<eDmgKind>(skill->nAttackKind),
                  .fDmg = EffectValue(actor, nLevel, effect),
                  .skillTbl = skill};
    ApplyDamage_Server(actor, target, damage);
    AddDamage(dmgInfo, damage);
}

void ProcContEff(const Ref<CUnit>& actor, const Ref<CUnit>& target, int nLevel, Row<CSkillData> skill,
                 const CONT_EFFECT& effect, DMG_INFO& dmgInfo) {
    switch (effect.eEffect) {
    case eContEff::DotDmgBleeding:
    case eContEff::DotDmgBurn:
    case eContEff::DotDmgPoison:
        // Without a skill there is no damage kind to read, so what a unit has by itself can heal
        // here but not hurt.
        if (skill) ProcCE_DotDmg(actor, target, nLevel, skill, effect, dmgInfo);
        break;
    case eContEff::DotHeal:
    case eContEff::FixedDotHeal:
        Heal(actor, target, EffectValue(actor, nLevel, effect), effect.eEffect == eContEff::FixedDotHeal,
             dmgInfo);
        break;
    default: break;
    }
}

// Of what the unit has by itself, from its equipment for example.
void JudgeOwnTick(const Ref<CUnit>& unit, int nEffect) {
    // The number comes with the request and becomes an index into aContEffect, so its range is
    // checked first.
    if (nEffect < 0 || nEffect >= static_cast<int>(eContEff::CNT)) return;
    CONT_EFFECT effect = unit->m_UnitInfo->aContEffect[nEffect];
    // The place in the array is the kind of effect, so it's written into this copy for the switch
    // in ProcContEff.
    effect.eEffect = static_cast<eContEff>(nEffect);
    effect.nKind = static_cast<int>(eDmgKind::CNT);
    ACT_ATTACK_HIT_RES_S_TO_C result;
    result.byActorIdx = result.DmgInfo.byTargetIdx = GetActorIdx(unit);
    ProcContEff(unit, unit, 0, nullptr, effect, result.DmgInfo);
    Queue(result);
}

void JudgeBuffTick(const Ref<CUnit>& unit, Row<CSkillData> skill) {
    Shared<CBuff> buff = unit->m_BuffCtrl.GetBuff(skill);
    // The buff may have ended before its tick is judged; then nothing is queued.
    if (!buff) return;
    ACT_SKILL_HIT_RES_S_TO_C result;
    result.wSkillIdx = static_cast<std::uint16_t>(skill->nIdx);
    result.DmgInfo.byTargetIdx = GetActorIdx(unit);
    if (IsLive(buff->attacker)) result.DmgInfo.byAttribute = buff->attacker->m_UnitInfo->attribute;
    for (const CONT_EFFECT& effect : skill->aContEffect)
        ProcContEff(buff->attacker, unit, buff->bySkillLv, skill, effect, result.DmgInfo);
    Queue(result);
}

}

void ClientBattleSys::Judge(const ACT_BUFF_EFFECT_REQ_C_TO_S& recv) {
    Ref<CUnit> unit = GetActor(recv.byActorIdx);
    if (!IsLive(unit)) return;
    if (recv.IsContEffect != 0) return JudgeOwnTick(unit, recv.nContEffectIdx);
    if (Row<CSkillData> skill = SkillTbl::GetData(recv.wSkillIdx)) JudgeBuffTick(unit, skill);
}

void ClientBattleSys::Judge(const ACT_BUFF_REMOVE_REQ_C_TO_S& recv) {
    // Whether the target has such a buff isn't asked here: RecvActBuffRemoveRes finds out when it
    // takes the buff away.
    ACT_BUFF_REMOVE_RES_S_TO_C result;
    result.byActorIdx = recv.byActorIdx;
    result.byTargetIdx = recv.byTargetIdx;
    result.wSkillIdx = recv.wSkillIdx;
    Queue(result);
}
