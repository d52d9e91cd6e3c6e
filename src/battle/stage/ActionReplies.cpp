/*
 * Carries out on the stage what the battle server has decided about blows, skills and buffs. Each
 * reply looks up its units by index and gives up or does less if they are gone. Hits are counted
 * for the hall of heroes and then handed to the units, while buffs are built here, laid on the
 * target, and followed by new abilities, health and broken actions. Blows and skills also leave
 * their actor in m_CurAttacker.
 */
#include "battle/stage/ActionReplies.h"

#include "battle/Stage.h"
#include "battle/presentation/HeadInfo.h"
#include "battle/stage/Director.h"
#include "battle/units/CActResult.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/Reckoning.h"
#include "battle/units/SendAction.h"
#include "modes/BattleRecord.h"
#include "platform/tasks/Clock.h"

namespace {

// In the hall of heroes, what the player's heroes do to each boss is kept. Whoever is dead suffers nothing,
// so this comes before the hit is felt.
void CountInHall(const Ref<CUnit>& attacker, const DMG_INFO& hit) {
    Ref<CUnit> target = GetActor(hit.byTargetIdx);
    if (Stage::StageType() != eStageType::HallOfHeroes || !attacker || !target) return;
    bool bHurts = hit.byActionResult == eActResult::Success && hit.byDmgType == eDmgType::Dmg;
    if (attacker->m_eUnitType == eUnitType::Ally && bHurts)
        BattleRecord::AddBattleRecordDamage(static_cast<int>(target->m_ePartyPos), hit.nDmg);
}

// A shield is as strong as its caster.
float ShieldOf(const CUnit& actor, const CSkillData& skill, const CONT_EFFECT& effect, int nLevel) {
    // Just positive values grow here. If growth leaves 100 and 0.5 as they are, an attack of 200
    // makes a shield of 100 + 200 + 100 = 400; without a flat part it's 100.
    CONT_EFFECT grown = Grown(effect, nLevel, Growth::IfPositive);
    float fAttack = actor.Ability(skill.nAttackKind != 0 ? eAbility::AP : eAbility::AD);
    float fMulti = std::max(grown.fMultiValue, 0.0f) * fAttack;
    return effect.fAddValue > 0 ? grown.fAddValue + fAttack + fMulti : fMulti;
}

// Healing over time isn't an ability: its ticks read the skill.
CONT_EFFECT EffectOfBuff(const CBuff& buff, const CONT_EFFECT& effect) {
    switch (effect.eEffect) {
    case eContEff::DotHeal:
    // An empty effect goes into the buff. JudgeBuffTick takes the healing from the skill's own
    // aContEffect, so nothing is lost.
    case eContEff::FixedDotHeal: return {};
    case eContEff::AbsorbDmg:
    case eContEff::AbsorbDmgAD:
    case eContEff::AbsorbDmgAP:
        // The shield needs the caster's abilities. If he is no longer known, the effect grows like
        // any other.
        if (IsKnown(buff.attacker)) {
            CONT_EFFECT shield = effect;
            shield.fAddValue = ShieldOf(*buff.attacker, *buff.tbl, effect, buff.bySkillLv);
            return shield;
        }
        [[fallthrough]];
    default: return Grown(effect, buff.bySkillLv, Growth::UnlessZero);
    }
}

// Whoever can bear more than before is as much healthier.
void RaiseHealth(CUnit& target, const CBuff& buff) {
    const CUnitData& row = *target.Tbl();
    // Health by level alone, before equipment and buffs: 1000 with 50 a level makes 1500 at level
    // 10. An effect of 100 and 0.2 then adds 100 + 300 = 400.
    float fHealth = row.fHealth + row.fHealthInc * static_cast<float>(target.m_UnitInfo->data.byLevel);
    for (const CONT_EFFECT& effect : buff.aContEff) {
        if (effect.eEffect != eContEff::Health_Max || !target.CanBattle()) continue;
        int nMore = ToWhole<int>(effect.fAddValue + fHealth * effect.fMultiValue);
        // MaxHealth must already include the buff, or the gain would be cut off at the old limit.
        // That's why UpdateAbility runs before this method.
        int nHealth = std::min(SumOf(target.m_nCurHealth, nMore), target.MaxHealth());
        target.m_nCurHealth = std::max(nHealth, 1); // weakness alone kills nobody
    }
}

// What the target is doing ends when it loses control over itself.
void BreakAction(CUnit& target, const CBuff& buff) {
    auto lays = [&](std::initializer_list<eContEff> kinds) {
        return std::ranges::any_of(kinds, [&](eContEff kind) { return FindEffect(buff.aContEff, kind); });
    };
    bool bStun = lays({eContEff::Stun, eContEff::Banish}), bFear = lays({eContEff::Fear});
    bool bLock = lays({eContEff::Slience, eContEff::Provoke, eContEff::Daze});
    if (!target.CanBattle() || !(bStun || bLock || bFear)) return;

    eAniType playing = target.m_ActCtrl ? target.m_ActCtrl->m_CurAniType : eAniType::Idle;
    bool bSkill = playing == eAniType::Casting || SkillSlotOf(playing) != NoSlot;
    // Stun and banishment break whatever is going on; silence, provocation, daze and fear break
    // just casting and skills, so an ordinary blow goes on.
    if (bStun || bSkill) {
        if (target.m_ActCtrl && playing != eAniType::Die) target.m_ActCtrl->Action(eAniType::Idle, true);
        target.ProcMotionBroken();
    }
    // Fear makes the unit forget its target, but a stunned one keeps it.
    if (bFear && !bStun) target.m_ActTarget = nullptr;
}

}

namespace Stage {

void RecvActAttackRes(const ACT_ATTACK_HIT_RES_S_TO_C& recv) {
    Ref<CUnit> actor = GetActor(recv.byActorIdx);
    Ref<CUnit> target = GetActor(recv.DmgInfo.byTargetIdx);
    if (!actor || !target || recv.DmgInfo.byActionResult != eActResult::Success) return;
    m_CurAttacker = actor;
    if (actor != target) actor->m_ActTarget = target; // who heals himself goes on with his blow
    CountInHall(actor, recv.DmgInfo);
    actor->RecvActAttack(recv);
}

void RecvActSkillRes(const ACT_SKILL_HIT_RES_S_TO_C& recv) {
    Ref<CUnit> actor = GetActor(recv.byActorIdx);
    // Unlike with a blow, the actor is noted even if the skill has failed, and the hit goes on
    // without him if he is gone.
    if (actor) m_CurAttacker = actor;
    if (recv.DmgInfo.byActionResult != eActResult::Success) return;
    CountInHall(actor, recv.DmgInfo);
    CUnit::RecvActSkillHit(recv);
}

void RecvActSkillListRes(const ACT_SKILL_HIT_LIST_RES_S_TO_C& recv) {
    Ref<CUnit> actor = GetActor(recv.byActorIdx);
    if (actor) m_CurAttacker = actor;
    // Failed hits needn't be sorted out here, since CountInHall checks each one by itself.
    for (const DMG_INFO& hit : recv.aDmgInfo) CountInHall(actor, hit);
    CUnit::RecvActSkillHitList(recv);
}

void RecvActBuffAddRes(const ACT_BUFF_ADD_RES_S_TO_C& recv) {
    Ref<CUnit> actor = GetActor(recv.byActorIdx), target = GetActor(recv.byTargetIdx);
    Row<CSkillData> skill = SkillTbl::GetData(recv.wSkillIdx);
    if (!IsKnown(target) || !skill) return;
    auto laid = Shared<CBuff>::Make();
    laid->tbl = skill;
    laid->attacker = actor;
    laid->target = target;
    laid->bySkillLv = recv.bySkillLv;
    laid->fEndTime = Clock::Time() + recv.fTime;
    // EffectOfBuff reads the skill, the attacker and the level from the buff, so these have to be
    // filled in before.
    std::ranges::transform(skill->aContEffect, laid->aContEff.begin(),
                           [&](const CONT_EFFECT& effect) { return EffectOfBuff(*laid, effect); });
    ApplyConEffImmune(*target->m_UnitInfo, *laid);

    // From here on the buff that AddBuff returns counts, not the one built above; with none, the
    // target stays as it was.
    Shared<CBuff> buff = target->m_BuffCtrl.AddBuff(laid);
    if (!buff) return;
    if (target->m_HeadInfo) {
        target->m_HeadInfo->UpdateUI_BuffDebuff();
        target->m_HeadInfo->UpdateUI_BuffDebuffAlram(*buff);
    }
    // Abilities come before health, because RaiseHealth measures against the new maximum.
    target->UpdateAbility();
    if (actor) RaiseHealth(*target, *buff);
    BreakAction(*target, *buff);
}

void RecvActBuffRemoveRes(const ACT_BUFF_REMOVE_RES_S_TO_C& recv) {
    Ref<CUnit> actor = GetActor(recv.byActorIdx), target = GetActor(recv.byTargetIdx);
    Row<CSkillData> skill = SkillTbl::GetData(recv.wSkillIdx);
    if (!IsKnown(target) || !skill) return;
    bool bRemoved = target->m_BuffCtrl.RemoveBuff(skill);
    if (target->m_HeadInfo) target->m_HeadInfo->UpdateUI_BuffDebuff();
    target->UpdateAbility();
    // A higher maximum may have gone with the buff, so health is cut to what is left: 1400 of 1500
    // becomes 1000 if the maximum falls to 1000.
    if (FindEffect(skill->aContEffect, eContEff::Health_Max))
        target->m_nCurHealth = std::min(target->m_nCurHealth, target->MaxHealth());
    // The follow-up needs a buff that was really taken away, so a second reply for the same buff
    // doesn't set it off again.
    if (!bRemoved || recv.byExplosion != 1) return;
    for (const ACT_EFFECT& effect : skill->aActEffect)
        if (effect.eEffect == eActEff::CallSkill && effect.fFunc == 1)
            CUnit::ProcSendActSkillHit(actor, target, NoSlot, SkillTbl::GetData(effect.strFunction));
}

void RecvActBossTakeoffRes(const ACT_BOSS_TAKEOFF_RES_S_TO_C&) {
    if (RaidBoss) RaidBoss->ProcAct_Takeoff();
}

}
