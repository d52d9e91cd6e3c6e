/*
 * Carries out the effects of a skill on one target, one effect at a time, and writes what came of
 * them into a DMG_INFO. ProcActEff looks up the effect's kind in a table and calls the function
 * beside it with everything bundled in a Hit; a kind that isn't in the table does nothing here.
 * Damage mostly goes through Strike and so through ApplyDamage_Server, while other effects fill in
 * a number or a type, queue the removal of buffs or swap positions. The effects of one skill share
 * the DMG_INFO, so a later one finds what an earlier one has left there.
 */
#include "battle/server/Judgement.h"

namespace {

using namespace ClientBattleSys;

// One effect of a skill that has reached somebody.
struct Hit {
    // These are references, so a Hit is good only during the call for which ProcActEff makes it.
    const Ref<CUnit>&actor, &target;
    int nLevel;
    Row<CSkillData> skill;
    const ACT_EFFECT& effect;
    DMG_INFO& dmgInfo;

    float Value() const { return EffectValue(actor, nLevel, effect); }
    // At level 3 an increase of 0.1 gives 0.3.
    float Increase() const { return static_cast<float>(nLevel) * effect.fIncrease; }
    eDmgKind Kind() const { return static_cast<eDmgKind>(skill->nAttackKind); }
    bool IsBlind() const { return actor && actor->IsUnder(eContEff::Blind); }
};

void Strike(const Hit& hit, float fDmg, bool bApplyDefence, bool bApplyCri) {
    Damage damage{.dk = hit.Kind(),
                  .nHitCntMax = hit.dmgInfo.byHitCntMax,
                  .fDmg = fDmg,
                  .bApplyDefence = bApplyDefence,
                  .bApplyCri = bApplyCri,
                  .skillTbl = hit.skill};
    // The call changes damage in place, so what is added up afterwards is the damage after shields
    // and defence. AddDamage doesn't carry life steal and reflection, which is why they are summed
    // here.
    ApplyDamage_Server(hit.actor, hit.target, damage);
    AddDamage(hit.dmgInfo, damage);
    hit.dmgInfo.nLifeSteal = SumOf<int>(hit.dmgInfo.nLifeSteal, damage.nLifeSteal);
    hit.dmgInfo.nReflectDmg = SumOf<int>(hit.dmgInfo.nReflectDmg, damage.nReflectDmg);
}

void ProcAE_AddDmg(const Hit& hit) {
    // Blindness spoils only AD here, and a blind actor's AP damage still lands; damage by maximum
    // health below misses whatever its kind.
    if (hit.IsBlind() && hit.Kind() == eDmgKind::AD) {
        hit.dmgInfo.byDmgType = eDmgType::Miss;
        return;
    }
    Strike(hit, hit.Value(), hit.effect.eEffect != eActEff::IgnoreDefence, true);
}

void ProcAE_DmgPerMaxHP(const Hit& hit) {
    if (hit.IsBlind()) {
        hit.dmgInfo.byDmgType = eDmgType::Miss;
        return;
    }
    if (hit.target->IsUnder(eContEff::ImmuneDmgPerMaxHP)) return AddDamage(hit.dmgInfo, {.dk = hit.Kind()});
    // Without a share of its own the effect gets nothing from the level either. A share of 0.1
    // that grows by 0.01 is 0.15 of the maximum health at level 5.
    float fShare = hit.effect.fMultiValue > 0 ? hit.effect.fMultiValue + hit.Increase() : 0;
    float fDmg = fShare * hit.target->Ability(eAbility::Health_Max);
    // The fixed part goes off first and the share is taken from the rest: 500 with a reduction of
    // 100 and 0.25 becomes 400 and then 300.
    if (const CONT_EFFECT& reduce = hit.target->ContEffect(eContEff::ReduceDmgPerMaxHP); reduce.IsActive())
        fDmg = std::max(fDmg - reduce.fAddValue, 0.0f) * std::max(1 - reduce.fMultiValue, 0.0f);
    // Defence and critical hits are left out, but level, luck, immunities and shields still count.
    Strike(hit, fDmg, false, false);
}

void ProcAE_Die(const Hit& hit) {
    AddDamage(hit.dmgInfo, {.dk = hit.Kind()});
    // The target's whole present health is added directly, past Strike, so neither shields nor
    // defence lessen it.
    hit.dmgInfo.nDmg = SumOf<int>(hit.dmgInfo.nDmg, hit.target->m_nCurHealth);
}

void ProcAE_Heal(const Hit& hit) { Heal(hit.actor, hit.target, hit.Value(), false, hit.dmgInfo); }

void ProcAE_Resurrect(const Hit& hit) {
    if (hit.target->CanBattle()) return;
    // A share of 0.3 that grows by 0.05 is 0.4 at level 2, which is 400 of a maximum health of
    // 1000.
    float fHealth = (hit.effect.fMultiValue + hit.Increase()) * hit.target->Ability(eAbility::Health_Max);
    hit.dmgInfo.byHealType = eDmgType::Resurrect;
    hit.dmgInfo.nHeal = ToWhole<int>(PartOfHit(fHealth, hit.dmgInfo));
}

// The first buff that fits, or all of them.
template <class Fits> void RemoveBuffs(const Hit& hit, bool bAll, bool bExplosion, const Fits& fits) {
    for (const Shared<CBuff>& buff : hit.target->m_BuffCtrl.m_BuffList) {
        if (!buff->IsValid() || !fits(*buff)) continue;
        // Removal is handed to QueueBuffRemoval instead of erasing from the list that is being
        // walked.
        QueueBuffRemoval(hit.actor, hit.target, buff->tbl, bExplosion);
        if (!bAll) return;
    }
}

void ProcAE_RemoveBuff(const Hit& hit) {
    // An fFunc of 1 takes only the first buff; with another value all of them go.
    RemoveBuffs(hit, hit.effect.fFunc != 1, false,
                [](const CBuff& buff) { return buff.tbl->buffType == eBuffType::Buff; });
}
void ProcAE_RemoveDebuff(const Hit& hit) {
    RemoveBuffs(hit, false, false, [](const CBuff& buff) { return buff.tbl->buffType == eBuffType::Debuff; });
}
void ProcAE_BuffExplosion(const Hit& hit) {
    RemoveBuffs(hit, false, true, [&](const CBuff& buff) {
        // fFunc is the largest stack that still fits: with 3, a buff laid three times goes and one
        // laid four times stays.
        return buff.tbl->code == hit.effect.strFunction &&
               static_cast<float>(buff.nOverlapCnt) <= hit.effect.fFunc;
    });
}

void ProcAE_ChangePos(const Hit& hit) {
    if (!hit.actor || !hit.actor->m_GameObject || !hit.target->m_GameObject) return;
    if (hit.target->IsUnder(eContEff::ImmuneContEff)) return;
    // The actor's place has to be kept before it is overwritten, or both would end up where the
    // target stands.
    Vec3 vFrom = hit.actor->Position();
    hit.actor->SetPosition(hit.target->Position());
    hit.target->SetPosition(vFrom);
}

void ProcAE_AddSpecialGage(const Hit& hit) {
    float fGage = hit.Value();
    if (IsKnown(hit.actor)) {
        const CONT_EFFECT& more = hit.actor->ContEffect(eContEff::AddSpecialGage);
        // The share is taken from the gauge before the fixed part is added: 20 with 5 more and a
        // share of 0.5 gives 35.
        fGage += more.fAddValue + fGage * more.fMultiValue;
    }
    // The gauge travels in the field for damage, so whoever reads the result must look at
    // byDmgType first.
    hit.dmgInfo.nDmg = ToWhole<int>(PartOfHit(fGage, hit.dmgInfo));
    hit.dmgInfo.byDmgType = eDmgType::SpecialGage;
}

// Seconds, and a share of each skill's own time, in thousandths.
void ProcAE_AddCooltime(const Hit& hit) {
    float fIncrease = hit.actor ? hit.Increase() : 0;
    auto thousandths = [&](float fValue) {
        return ToWhole<int>(PartOfHit(fValue + fIncrease, hit.dmgInfo) * 1000);
    };
    // Both fields are borrowed: nDmg holds the seconds and nLifeSteal the share, so a whole 1.5
    // seconds goes out as 1500 and a share of 0.2 as 200.
    hit.dmgInfo.nDmg = thousandths(hit.effect.fAddValue);
    hit.dmgInfo.nLifeSteal = thousandths(hit.effect.fMultiValue);
    hit.dmgInfo.byDmgType = eDmgType::Cooltime;
}

template <eDmgType Type> void ProcAE_Type(const Hit& hit) { hit.dmgInfo.byDmgType = Type; }

// The others show when the result arrives.
constexpr std::pair<eActEff, void (*)(const Hit&)> effects[] = {
    {eActEff::AddDmg, ProcAE_AddDmg},
    {eActEff::IgnoreDefence, ProcAE_AddDmg},
    {eActEff::DmgPerMaxHP, ProcAE_DmgPerMaxHP},
    {eActEff::Die, ProcAE_Die},
    {eActEff::AbsoluteKill, ProcAE_Die},
    {eActEff::Heal, ProcAE_Heal},
    {eActEff::Resurrect, ProcAE_Resurrect},
    {eActEff::RemoveBuff, ProcAE_RemoveBuff},
    {eActEff::RemoveDebuff, ProcAE_RemoveDebuff},
    {eActEff::BuffExplosion, ProcAE_BuffExplosion},
    {eActEff::ChangePos, ProcAE_ChangePos},
    {eActEff::AddSpecialGage, ProcAE_AddSpecialGage},
    {eActEff::AddCooltime, ProcAE_AddCooltime},
    {eActEff::Takedown, ProcAE_Type<eDmgType::Takedown>},
    {eActEff::Takeoff, ProcAE_Type<eDmgType::Takeoff>},
};

}

void ClientBattleSys::ProcActEff(const Ref<CUnit>& actor, const Ref<CUnit>& target, int bySkillLv,
                                 Row<CSkillData> tbl, const ACT_EFFECT& actEff, DMG_INFO& dmgInfo) {
    // A kind stands in the table once, so at most one function runs.
    for (const auto& [kind, proc] : effects)
        if (kind == actEff.eEffect) proc({actor, target, bySkillLv, tbl, actEff, dmgInfo});
}

void ClientBattleSys::Heal(const Ref<CUnit>& actor, const Ref<CUnit>& target, float fValue, bool bFixed,
                           DMG_INFO& dmgInfo) {
    float fAdd = 0, fMulti = 0;
    auto take = [&](const CONT_EFFECT& effect) {
        fAdd += effect.fAddValue;
        fMulti += effect.fMultiValue;
    };
    // A fixed heal skips what the target and the healer would change about it.
    if (!bFixed) {
        take(target->ContEffect(eContEff::RecoveryRate));
        if (actor) take(actor->ContEffect(eContEff::AddHeal));
    }
    // The bonuses of both sides are added up before they are applied: 100 with 20 more and a share
    // of 0.5 becomes 170.
    float fHeal = PartOfHit(fAdd + fValue + fMulti * fValue, dmgInfo);
    // Bonuses may be negative, but a heal never falls below nothing and so can't turn into harm.
    dmgInfo.nHeal = std::max(ToWhole<int>(fHeal), 0);
    dmgInfo.byHealType = eDmgType::Heal;
}
