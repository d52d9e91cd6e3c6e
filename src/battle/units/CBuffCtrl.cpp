/*
 * Keeps the buffs of one unit: lays them, renews them, lets them tick and ends them. AddBuff
 * merges a new buff into one that is there or puts it on the list, which Update then walks. Damage
 * and healing aren't worked out here: a tick is sent as an action or casts a skill. A buff whose
 * time is up only gets an end time of 0 and is reported through SendBuffEnd; it stays listed until
 * RemoveBuff or ClearBuff takes it out.
 */
#include "battle/units/CBuffCtrl.h"

#include "battle/presentation/CpEffectCtrl.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/units/CUnit.h"
#include "battle/units/SendAction.h"
#include "platform/tasks/Clock.h"

namespace {

constexpr float BetweenTicks = 3;

void End(CBuff& buff) {
    if (buff.effect) buff.effect->End();
}

// Finds ended buffs too, as long as they are listed; a caller that minds has to check fEndTime, as
// HaveDebuff does.
template <class Fits> Shared<CBuff> FindBuff(const List<Shared<CBuff>>& buffs, const Fits& fits) {
    auto found = std::ranges::find_if(
        buffs, [&](const Shared<CBuff>& buff) { return buff->IsValid() && fits(*buff); });
    return found == buffs.end() ? nullptr : *found;
}

// Healing over time stands in its skill only: it strengthens no ability.
bool DoesNothing(const CBuff& buff) {
    return std::ranges::all_of(buff.aContEff,
                               [](const CONT_EFFECT& effect) { return effect.eEffect == eContEff::CNT; }) &&
           !FindEffect(buff.tbl->aContEffect, eContEff::DotHeal) &&
           !FindEffect(buff.tbl->aContEffect, eContEff::FixedDotHeal);
}

// The same once more: longer, and stronger as long as it stacks.
void LayOnceMore(CBuff& buff, const CBuff& addBuff) {
    if (buff.nOverlapCnt < buff.tbl->nBuffOverlap) ++buff.nOverlapCnt;
    buff.fEndTime = addBuff.fEndTime;
    // The effects start afresh from the new buff, so the factor doesn't compound. With fBuffInc
    // 0.5, nBuffOverlap 2 and a value of 10, laying it again gives 15, then 20, and after that 20
    // each time with the new end time.
    buff.aContEff = addBuff.aContEff;
    float fStacks = 1 + buff.tbl->fBuffInc * static_cast<float>(buff.nOverlapCnt);
    for (CONT_EFFECT& effect : buff.aContEff) {
        effect.fAddValue *= fStacks;
        effect.fMultiValue *= fStacks;
    }
}

// Ticks

bool HurtsOrHeals(eContEff kind) {
    static constexpr eContEff kinds[] = {eContEff::DotDmgBleeding, eContEff::DotDmgBurn,
                                         eContEff::DotDmgPoison, eContEff::DotHeal, eContEff::FixedDotHeal};
    return std::ranges::find(kinds, kind) != std::end(kinds);
}

void SendTick(CUnit& unit, const CBuff& buff) {
    // Tick has already set the next time, so a tick during Banish is lost, not put off.
    if (unit.IsUnder(eContEff::Banish)) return;
    ACT_BUFF_EFFECT_REQ_C_TO_S req;
    req.byActorIdx = GetActorIdx(&unit);
    req.wSkillIdx = static_cast<std::uint16_t>(buff.tbl->nIdx);
    SendAction(&unit, req);
}

void CastAgain(const CBuff& buff, std::string_view strSkill) {
    Row<CSkillData> skill = SkillTbl::GetData(strSkill);
    std::span<SKILL> slots = buff.attacker->Skill();
    // The called skill is sent under the slot that holds the buff's own skill. An attacker without
    // a record has no slots, so nothing is cast.
    auto slot = std::ranges::find(slots, buff.tbl, &SKILL::tbl);
    if (!skill || slot == slots.end()) return;
    List<Ref<CUnit>> aTarget;
    Vec3 pos{0};
    CUnit::SelectSkillTargets(buff.attacker, skill, aTarget, pos, false, false);
    CUnit::ProcSendActSkillHit(buff.attacker, aTarget, static_cast<int>(slot - slots.begin()), skill);
}

// False when nothing of it ticks.
bool Tick(CUnit& unit, CBuff& buff) {
    // The first effect that ticks decides for the whole buff; later ones in the row get no tick of
    // their own.
    for (const CONT_EFFECT& effect : buff.tbl->aContEffect) {
        bool bCasts = effect.eEffect == eContEff::DotCallSkill && buff.attacker;
        if (!bCasts && !HurtsOrHeals(effect.eEffect)) continue;
        buff.fActTime = Clock::Time() + BetweenTicks;
        bCasts ? CastAgain(buff, effect.strFunction) : SendTick(unit, buff);
        return true;
    }
    return false;
}

}

Shared<CBuff> CBuffCtrl::AddBuff(const Shared<CBuff>& addBuff) {
    // An end time of 0 means ended, and Update would pass over such a buff.
    if (!addBuff || addBuff->fEndTime <= 0 || DoesNothing(*addBuff)) return {};

    // Whoever is provoked comes to himself by whatever else befalls him.
    if (Shared<CBuff> provoked = GetBuff(eContEff::Provoke)) {
        // The listed buff is rewritten and no second one added. The same provocation laid again
        // ends up here too, so it doesn't stack.
        provoked->tbl = addBuff->tbl;
        provoked->aContEff = addBuff->aContEff;
        provoked->fEndTime = addBuff->fEndTime;
        return provoked;
    }
    if (Shared<CBuff> same = GetBuff(addBuff->tbl)) {
        LayOnceMore(*same, *addBuff);
        return same;
    }
    addBuff->effect = EffectMgr::CreateEffect(addBuff->tbl->buffEffect, &m_Unit);
    m_BuffList.push_back(addBuff);
    return addBuff;
}

Shared<CBuff> CBuffCtrl::GetBuff(Row<CSkillData> tbl) const {
    return FindBuff(m_BuffList, [&](const CBuff& buff) { return buff.tbl == tbl; });
}
Shared<CBuff> CBuffCtrl::GetBuff(eContEff eff) const {
    return FindBuff(m_BuffList, [&](const CBuff& buff) { return FindEffect(buff.tbl->aContEffect, eff); });
}

bool CBuffCtrl::HaveDebuff() const {
    return static_cast<bool>(FindBuff(m_BuffList, [](const CBuff& buff) {
        return buff.fEndTime != 0 && buff.tbl->buffType == eBuffType::Debuff;
    }));
}

bool CBuffCtrl::RemoveBuff(Row<CSkillData> tbl) {
    Shared<CBuff> buff = GetBuff(tbl);
    if (!buff) return false;
    End(*buff);
    m_BuffList.Remove(buff);
    return true;
}

void CBuffCtrl::ClearBuff(bool bClearAbsolute) {
    std::erase_if(m_BuffList, [&](const Shared<CBuff>& buff) {
        // A buff without a row goes in either case; the check for one must come before the look at
        // its type.
        if (!bClearAbsolute && buff->IsValid() && buff->tbl->buffType == eBuffType::Absolute) return false;
        End(*buff);
        return true;
    });
}

void CBuffCtrl::Update() {
    if (!m_Unit.CanBattle()) return;
    for (const Shared<CBuff>& known : m_BuffList) {
        // Tick can cast a skill that changes the list. This copy keeps the buff alive meanwhile,
        // and returning after a tick keeps the loop from going on over a changed list.
        Shared<CBuff> buff = known;
        if (!buff->IsValid() || buff->fEndTime == 0) continue;
        // A buff that is due to tick and to end ticks first and ends in a later call.
        if (buff->fActTime < Clock::Time() && Tick(m_Unit, *buff)) return;
        if (buff->fEndTime >= Clock::Time()) continue;
        // Marked before it is sent, so that the next call skips it and the end is reported once.
        buff->fEndTime = 0;
        return SendBuffEnd(&m_Unit, *buff);
    }
}

void ApplyConEffImmune(const CUnitInfo& info, CBuff& buff) {
    using enum eContEff;
    static constexpr eContEff control[] = {Provoke, ChangeAttribute, Stun,        Fear,
                                           Slience, Blind,           ChangeShape, Daze};
    auto isUnder = [&](eContEff kind) { return info.aContEffect[kind].IsActive(); };
    // An effect is reset in its place, so the others keep theirs. ImmuneStun takes out Stun but
    // leaves Daze; ImmuneContEff takes out both.
    for (CONT_EFFECT& effect : buff.aContEff) {
        bool bControl = std::ranges::find(control, effect.eEffect) != std::end(control);
        bool bImmune = std::ranges::any_of(Immunities, [&](const auto& immunity) {
            return immunity.second == effect.eEffect && isUnder(immunity.first);
        });
        if (bImmune || (bControl && isUnder(ImmuneContEff))) effect.Init();
    }
}
