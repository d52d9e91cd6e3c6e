/*
 * Carries out the result of a hit in separate steps, the ProcActResult functions, which all read
 * the same CActResult. ProcActResult_ApplyDamage changes health through CUnit::ApplyDamage, which
 * also leads to death and resurrection, and it keeps the statistics. The other steps show effects,
 * shake the camera, move the body and fill the special gauge. Some of them ask whether the target
 * can still battle, so they depend on the damage having been applied: a dead body isn't thrown,
 * and a kill fills the gauge more.
 */
#include "battle/CpUI_Battle.h"
#include "battle/Stage.h"
#include "battle/presentation/CCamera.h"
#include "battle/presentation/CpBound.h"
#include "battle/presentation/CpEffectCtrl.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/presentation/HeadInfo.h"
#include "battle/presentation/SkillAreaEffect.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/Director.h"
#include "battle/stage/Highlight.h"
#include "battle/stage/SkillReserve.h"
#include "battle/units/ActResultSteps.h"
#include "battle/units/CActResult.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/SkillSys.h"
#include "battle/units/UnitMgr.h"
#include "core/debug/CheatFlags.h"
#include "core/debug/CpDebug.h"
#include "core/resources/SoundMgr.h"
#include "platform/base/Random.h"

// What a hit does to health, gauges and bodies, and how it is seen and heard.

namespace {

// Once in five last hits somebody cries out.
void CryOut(const CUnit& unit, const CActResult& r) {
    // Between includes both ends, so the row must hold at least four sounds.
    if (r.IsLastHit() && unit.Tbl() && Random::Below(5) == 0)
        SoundMgr::PlayGameEffectSound(unit.Tbl()->aAttackedSound[Random::Between(0, 3)]);
}

void ShowOnce(std::string_view strEffect, const Ref<CUnit>& unit) {
    if (Ref<CpEffectCtrl> effect = EffectMgr::CreateEffect(strEffect, unit)) effect->bLoop = false;
}

// Whether it hurts or not.
bool IsBlow(eDmgType dt) {
    static constexpr eDmgType blows[] = {eDmgType::Dmg, eDmgType::Miss, eDmgType::Dodge, eDmgType::AbsorbDmg,
                                         eDmgType::ImmuneDmg};
    return std::ranges::find(blows, dt) != std::end(blows);
}

// A unit without a body counts as idle.
eAniType Playing(const CUnit& unit) { return unit.m_ActCtrl ? unit.m_ActCtrl->m_CurAniType : eAniType::Idle; }

// What units have done

void Count(const Ref<CUnit>& unit, eStatistic what, int nAmount) {
    if (unit) unit->m_aStatistic[what] += static_cast<float>(nAmount);
}
// A plain attack has no skill row and counts as AdDmg.
eStatistic KindOfDmg(const CActResult& r) {
    return r.skillTbl && r.skillTbl->nAttackKind != 0 ? eStatistic::ApDmg : eStatistic::AdDmg;
}

// For this type of hit the fields mean something else: nDmg is an amount in thousandths,
// nLifeSteal a share of the whole cooldown in thousandths. With nDmg 500, nLifeSteal 200 and
// fTotalCooltime 10, fCooltime grows by 0.5 + 2 = 2.5. Negative values shorten it.
void ChangeCooltimes(CUnit& unit, const DMG_INFO& dmgInfo) {
    for (SKILL& slot : unit.Skill())
        if (slot.IsValid())
            slot.fCooltime += static_cast<float>(dmgInfo.nDmg) * 0.001f +
                              static_cast<float>(dmgInfo.nLifeSteal) * 0.001f * slot.fTotalCooltime;
}

// What goes beyond SpecialGageMax is lost.
void AddSpecialGage(CUnit& unit, int nAmount) {
    auto& rGage = unit.m_UnitInfo->data.nSpecial;
    rGage = std::min(SumOf<int>(rGage, nAmount), SpecialGageMax);
    CpUI_Battle::UpdateSpecialGage(&unit);
}

// Health may arrive here below 0 and is set to exactly 0, by which ApplyDamage later knows the
// dead. The running motion is broken off before the fall begins, or its effects would outlast it.
// The stage hears of the death last, when the unit's health, buffs and motion are already those of
// a dead one.
void Die(CUnit& unit) {
    unit.m_nCurHealth = 0;
    unit.ClearBuff(false);
    unit.ProcMotionBroken();
    if (unit.m_ActCtrl) unit.m_ActCtrl->Action(eAniType::Die);
    Stage::ProcUnitDie(&unit);
}

// Called once health is above 0 again. The body is only reset if the state says that it had died;
// head bar and stage are told in any case. The fade is stopped before the shader is put back, so
// that it can't go on changing the look of a living unit.
void StandUp(CUnit& unit) {
    CpDebug::Log("AddHealth");
    if (unit.m_eUnitState == eUnitState::Die) {
        unit.m_eUnitState = eUnitState::Stand;
        if (unit.m_ActCtrl) unit.m_ActCtrl->Action(eAniType::Idle);
        unit.m_EtorAlpha.Stop(); // it may still be fading
        unit.ApplyUnitShader();
    }
    if (unit.m_HeadInfo) unit.m_HeadInfo->Show(true);
    Stage::ProcUnitRise(unit);
}

// Bodies

bool IsImmune(const CActResult& r) {
    return r.target->IsUnder(eContEff::ImmuneContEff) || r.target->IsUnder(eContEff::ImmuneSkill) ||
           r.DmgInfo.byDmgType == eDmgType::ImmuneSkill;
}

// Of the last hit of a skill that throws or pushes; none where it can't.
const ACT_EFFECT* FindPush(const CActResult& r, eActEff kind) {
    // Plain attacks have no skill row and so never throw or push. Waiting for the last hit makes a
    // skill of several hits do it once.
    return r.skillTbl && r.IsLastHit() && !IsImmune(r) ? FindEffect(r.skillTbl->aActEffect, kind) : nullptr;
}

// Pushes the target straight away from a point, but not out of the field, which moves along x with
// the way explored. With m_fCurExploreDist 10, x stays between -13.2 and -6.8: a push from -8 by 3
// ends at -6.8 instead of -5. The target must have a body; the caller has checked that.
void KnockBack(CUnit& target, const Vec3& from, float fDist) {
    constexpr float Speed = 15;
    Vec3 to = target.Position() + Normalized(target.Position() - from) * fDist;
    to.x = std::clamp(to.x, -3.2f - Stage::m_fCurExploreDist, 3.2f - Stage::m_fCurExploreDist);
    to.z = std::clamp(to.z, -2.0f, 2.0f);
    target.ProcMotionBroken();
    target.m_bKnockBack = true;
    target.m_ActCtrl->MoveToPos(to, Speed, CpActCtrl::eMoveStyle::AttackToTarget);
}

bool IsStaggered(const CActResult& r) {
    eAniType playing = Playing(*r.target);
    bool bBusy = playing == eAniType::Casting || playing == eAniType::Die || SkillSlotOf(playing) != NoSlot;
    bool bDefender =
        r.target->m_eUnitType == eUnitType::Ally && Stage::StageType() == eStageType::DefenseDungeon;
    // Tenacity counts in thousandths: at 300 a hit staggers in 700 of 1000 cases, at 0 each time,
    // at 1000 or more never. A unit that casts, dies or plays a skill isn't disturbed.
    return r.DmgInfo.byDmgType == eDmgType::Dmg && !bBusy && !bDefender &&
           static_cast<float>(Random::Between(1, 1000)) > r.target->Ability(eAbility::Tenacity);
}

// The hit lights up whom it reaches; whoever is transparent, aimed at or in a close-up has a look of his own.
void Flash(CUnit& target, eDmgType dt) {
    if (!IsBlow(dt) || target.m_CurShader == CUnit::m_TransparentShader) return;
    if (target.IsUnder(eContEff::Hide) || SkillAreaEffect::AimedAt()) return;
    if (Stage::HighlightLookOf(&target) != eHighlightLook::AsEver) return;
    eStageType type = Stage::StageType();
    // In these stages enemies don't light up.
    bool bAlliesOnly =
        type == eStageType::Labyrinth || type == eStageType::HallOfHeroes || type == eStageType::CNT;
    if (bAlliesOnly && target.m_eUnitType != eUnitType::Ally) return;
    target.SetAlpha(1);
    target.ProcAlpha(0, 3);
}

// A single close-up ends with its hero, that of a team with the last who strikes.
bool BreaksHighlight(const CUnit& unit) {
    // CNT means that there is no close-up to end. In that of a team an enemy ends nothing, and an
    // ally only when no ally has Skill_6 as its motion.
    if (Stage::m_eHighlight == eHighlight::CNT) return false;
    if (!Stage::IsTeamHighlight()) return Stage::m_HighlightUnit.Get() == &unit;
    return unit.m_eUnitType == eUnitType::Ally &&
           std::ranges::none_of(UnitMgr::Allies(),
                                [](const Ref<CUnit>& ally) { return Playing(*ally) == eAniType::Skill_6; });
}

}

// Applies the hit to the target first, healing before damage, then what it brings back on the
// actor, and counts both. The result isn't const because a cheat may change it for the steps that
// follow.
void ProcActResult_ApplyDamage(CActResult& r) {
    if (!IsKnown(r.target)) return;
    DMG_INFO& dmgInfo = r.DmgInfo;
    auto dt = static_cast<eDmgType>(dmgInfo.byDmgType);
    if (Cheat::m_bUnbetable && dt != eDmgType::Resurrect) dmgInfo.nDmg = 0;
    // Remembered before anything changes, so that only the hit which fells the target counts as a
    // kill, not later ones on the body.
    bool bLived = r.target->CanBattle();

    if (dmgInfo.nHeal > 0) {
        // Healing and damage of one hit share nTargetHP, the health after both. With 500 health,
        // 50 healed, 100 of damage and nTargetHP 450, both calls set 450; with -1 it goes to 550
        // and then to 450, as far as MaxHealth allows.
        r.target->ApplyDamage(static_cast<eDmgType>(dmgInfo.byHealType), dmgInfo.nHeal, dmgInfo.nTargetHP);
        Count(r.target, eStatistic::HealthRecovery, dmgInfo.nHeal);
    }
    if (dt == eDmgType::Cooltime)
        ChangeCooltimes(*r.target, dmgInfo);
    else
        r.target->ApplyDamage(dt, dmgInfo.nDmg, dmgInfo.nTargetHP);
    // Without a known actor the target's health has changed all the same, but the damage isn't
    // counted.
    if (!IsKnown(r.actor)) return;

    // For Cooltime this field has been used up by ChangeCooltimes and is no health.
    if (dt != eDmgType::Cooltime && dmgInfo.nLifeSteal > 0) {
        r.actor->ApplyDamage(eDmgType::Heal, dmgInfo.nLifeSteal, dmgInfo.nActorHP);
        Count(r.actor, eStatistic::HealthRecovery, dmgInfo.nLifeSteal);
    }
    if (dt != eDmgType::Cooltime && dmgInfo.nReflectDmg > 0) {
        // Reflected damage is ordinary damage to the actor and can kill it. In the statistics the
        // roles are swapped: the target has dealt it, the actor has taken it.
        r.actor->ApplyDamage(eDmgType::Dmg, dmgInfo.nReflectDmg, dmgInfo.nActorHP);
        if (r.skillTbl) Count(r.target, KindOfDmg(r), dmgInfo.nReflectDmg);
        Count(r.actor, eStatistic::TakenDmg, dmgInfo.nReflectDmg);
        Count(r.target, eStatistic::TotalDmg, dmgInfo.nReflectDmg);
    }
    if (dt == eDmgType::Dmg) {
        Count(r.actor, KindOfDmg(r), dmgInfo.nDmg);
        Count(r.target, eStatistic::TakenDmg, dmgInfo.nDmg);
        Count(r.actor, eStatistic::TotalDmg, dmgInfo.nDmg);
    }
    // For Heal nDmg is the health given, and it is credited to whoever gave it.
    if (dt == eDmgType::Heal) Count(r.actor, eStatistic::HealthRecovery, dmgInfo.nDmg);
    if (dmgInfo.byHealType == eDmgType::Heal || dmgInfo.byHealType == eDmgType::Resurrect)
        Count(r.actor, eStatistic::HealthRecovery, dmgInfo.nHeal);
    if (bLived && !r.target->CanBattle()) Count(r.actor, eStatistic::Kill, 1);
}

// nHP is the health after the hit as the result states it, or -1 when it must be reckoned here
// from nDmg. With 300 health and nDmg 120, -1 leaves 180, while nHP 200 leaves 200. Damage and
// healing pass by the dead; only Resurrect reaches them. Pets and units without a row are left
// alone.
void CUnit::ApplyDamage(eDmgType dt, int nDmg, int nHP) {
    if (!Tbl() || IsPet()) return;
    int nBefore = m_nCurHealth;
    auto heal = [&] {
        if (nHP == 0) return; // the same hit kills, too, and that comes next
        // Either way health doesn't exceed the maximum: 900 and 200 healed make 1000 if that is
        // MaxHealth.
        m_nCurHealth = std::min(nHP == -1 ? SumOf(nBefore, nDmg) : nHP, MaxHealth());
    };
    switch (dt) {
    case eDmgType::Dmg:
        if (nBefore < 1) return;
        // Reckoned in double, since the difference of two ints could overflow.
        m_nCurHealth = nHP == -1 ? ToWhole<int>(double(nBefore) - nDmg) : nHP;
        if (m_nCurHealth <= 0) Die(*this);
        // Also called after Die, so it may meet a unit with no health left.
        ProcActiveSkillPerHPRate(*this);
        break;
    case eDmgType::Heal:
        if (nBefore >= 1) heal();
        break;
    case eDmgType::Resurrect:
        // On a living unit this is plain healing. It stands up only if its health was exactly 0,
        // as Die leaves it, and has risen.
        heal();
        if (nBefore == 0 && m_nCurHealth > 0) StandUp(*this);
        break;
    case eDmgType::SpecialGage: AddSpecialGage(*this, nDmg); break;
    default: break;
    }
    // Some abilities depend on the share of health left, so they are reckoned anew, but only when
    // health has really changed.
    if (m_nCurHealth != nBefore && IsUnder(eContEff::AbilityByHpRate)) UpdateAbility();
}

// A skill shows its effect whatever the type of the hit and even without a known actor. A plain
// attack takes effect and sound from the actor's row, so it needs the actor, and it shows them
// only for real damage.
void ProcActResult_HitEffectHitSound(const CActResult& r) {
    if (!IsKnown(r.target)) return;
    auto dt = static_cast<eDmgType>(r.DmgInfo.byDmgType);
    if (r.skillTbl) {
        ShowOnce(r.skillTbl->hitEffect, r.target);
        SoundMgr::PlayGameEffectSound(r.IsLastHit() ? r.skillTbl->LastHitSound : r.skillTbl->hitSound);
    } else if (IsKnown(r.actor) && dt == eDmgType::Dmg) {
        const CUnitData& row = *r.actor->Tbl();
        ShowOnce(r.DmgInfo.bCri ? "Hit_Critical" : row.HitCode, r.target);
        SoundMgr::PlayGameEffectSound(r.IsLastHit() ? row.LastHitSound : row.HitSound);
    }
    CryOut(*r.target, r);
    Flash(*r.target, dt);

    if (!IsKnown(r.actor) || r.DmgInfo.nReflectDmg < 1) return;
    // For reflected damage the roles are swapped: the actor gets the effect from the target's row.
    EffectMgr::CreateEffect(r.target->Tbl()->HitCode, r.actor);
    CryOut(*r.actor, r);
    if (r.target->IsUnder(eContEff::Hide) || !SkillAreaEffect::AimedAt()) return;
    r.actor->SetAlpha(0.5f);
    r.actor->ProcAlpha(0.3f, 15);
}

// Only real damage shakes the camera.
void ProcActResult_MonitorShake(const CActResult& r) {
    constexpr int Bounces = 4;
    const Vec3 up{0, 1, 0}, ahead{0, 0, 1};
    if (r.DmgInfo.byDmgType != eDmgType::Dmg || !Stage::m_ActorCamera.cam) return;
    if (Stage::StageType() == eStageType::DefenseDungeon || r.type == eActResultType::CNT) return;
    const Ref<Object>& camera = &Stage::m_ActorCamera.cam->Owner();
    // The first case that fits decides: plain attacks shake only when critical, and a hit of
    // eSkill_Sp_0 that also throws its target shakes ahead, not up.
    if (r.type == eActResultType::eAttack) {
        if (r.DmgInfo.bCri) CpBound::Play(camera, ahead, 60, 0.08f, Bounces);
    } else if (r.type == eActResultType::eSkill_Sp_0) {
        CpBound::Play(camera, ahead, 100, 0.2f, Bounces);
    } else if (r.IsLastHit() && SkillSys::HaveActEff(r.skillTbl, eActEff::AirBorne)) {
        CpBound::Play(camera, up, 80, 0.17f, Bounces);
    } else {
        CpBound::Play(camera, ahead, 80, 0.15f, Bounces);
    }
}

// Chooses between being thrown, pushed and merely staggered. Throw and push may come together;
// staggering is only tried when there is neither.
void ProcActResult_Struck_KnockBack_AirBorne(const CActResult& r) {
    if (!IsKnown(r.target) || !r.target->CanBattle() || !r.target->m_ActCtrl) return;
    CUnit& target = *r.target;
    const ACT_EFFECT* throws = FindPush(r, eActEff::AirBorne);
    // A push needs the actor's position for its direction, a throw doesn't.
    const ACT_EFFECT* pushes = IsKnown(r.actor) ? FindPush(r, eActEff::KnockBack) : nullptr;
    if (throws) {
        target.ProcMotionBroken();
        target.m_ActCtrl->ProcAirborne(throws->fAddValue);
    }
    if (pushes) KnockBack(target, r.actor->Position(), pushes->fAddValue);
    bool bStaggered = !throws && !pushes && IsStaggered(r);
    if (bStaggered) target.m_ActCtrl->StopMove();
    // The check inside Action is skipped, since IsStaggered has already made sure that the body
    // isn't busy, and a throw or push may interrupt anything but dying.
    if (bStaggered || ((throws || pushes) && Playing(target) != eAniType::Die))
        target.m_ActCtrl->Action(eAniType::Struck, true);
}

void ProcActResult_TakeoffTakedown(const CActResult& r) {
    if (!IsKnown(r.target)) return;
    // A skill can only bring down what flies and lift what doesn't; otherwise these effects do
    // nothing.
    if (r.target->m_bFly && SkillSys::HaveActEff(r.skillTbl, eActEff::Takedown)) r.target->ProcAct_Takedown();
    if (!r.target->m_bFly && SkillSys::HaveActEff(r.skillTbl, eActEff::Takeoff)) r.target->ProcAct_Takeoff();
}

// Only the first hit counts, so a skill of many hits doesn't fill the gauge many times. A kill
// goes before a skill and a skill before a plain blow, which must have done damage.
void ProcActResult_SpecialGage(const CActResult& r) {
    constexpr float ByKill = 150, BySkill = 20, ByBlow = 15, Supporters = 1.5f;
    if (!IsKnown(r.actor) || !r.IsFirstHit()) return;
    bool bKill = r.target && !r.target->CanBattle();
    float fGage = bKill ? ByKill : r.skillTbl ? BySkill : r.DmgInfo.byDmgType == eDmgType::Dmg ? ByBlow : 0;
    if (fGage == 0) return;
    if (r.actor->Tbl()->classType == eClassType::Supporter) fGage *= Supporters;
    const CONT_EFFECT& more = r.actor->ContEffect(eContEff::AddSpecialGage);
    // The share is taken after the supporters' bonus: a supporter's skill gives 20 * 1.5 = 30, and
    // with fAddValue 5 and fMultiValue 0.1 it makes 30 + 5 + 3 = 38.
    int nGage = ToWhole<int>(fGage + more.fAddValue + fGage * more.fMultiValue);
    AddSpecialGage(*r.actor, nGage);
    if (bKill) r.actor->ProcDamageFont(eDmgType::SpecialGage, nGage);
}

// Breaks off what the unit is doing, for death, throws and pushes: its way, its effects and, if it
// was the one that held it, the close-up.
void CUnit::ProcMotionBroken() {
    if (m_ActCtrl) m_ActCtrl->StopMove();
    DestroyCpEffect();
    DestroyCastingEffect();
    if (BreaksHighlight(*this)) Stage::ProcHighlight(eHighlight::End);
}

// The icons and abilities are derived from the buffs, so both must be renewed after the buffs have
// gone.
void CUnit::ClearBuff(bool bClearAbsolute) {
    m_BuffCtrl.ClearBuff(bClearAbsolute);
    if (m_HeadInfo) m_HeadInfo->UpdateUI_BuffDebuff();
    UpdateAbility();
}
