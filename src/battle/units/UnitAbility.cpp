/*
 * Works out anew which lasting effects act on a unit, computes its abilities from them and brings
 * its looks into line. CUnit::UpdateAbility empties the table in the unit's info, lets one source
 * after another write into that same table, limits some of the values and then has CUnitInfo
 * compute the abilities. Size, shape, shader and the time of the next blow come last, since they
 * follow from what was gathered. VIP and guild effects go to allies alone.
 */
#include "battle/Stage.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/stage/Director.h"
#include "battle/stage/SetMatch.h"
#include "battle/units/CUnit.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/Reckoning.h"
#include "data/tables/VipTbl.h"
#include "guild/Guild.h"
#include "guild/GuildSkills.h"
#include "heroes/AbilitySources.h"
#include "platform/tasks/Clock.h"
#include "player/Possessions.h"
#include "player/User.h"

namespace {

// What only units in battle have

void ApplyVipBuff(CUnit& unit) {
    // Grades add up: at grade 3 the rows 1, 2 and 3 all count, at grade 0 none does. A missing row
    // ends the walk, so grades above it give nothing.
    for (int grade = 1; grade <= User::data.nVipGrade; ++grade) {
        Row<CVipData> row = VipTbl::GetData(static_cast<std::uint16_t>(grade));
        if (!row) return;
        for (std::string_view code : row->aBuff)
            if (Row<CSkillData> skill = SkillTbl::GetData(code))
                for (const CONT_EFFECT& effect : skill->aPassiveEffect)
                    ApplyContEffect(*unit.m_UnitInfo, unit.m_nCurHealth, effect);
    }
}

void ApplyGuildBuff(CUnit& unit) {
    List<Row<CSkillData>> skills = Guild::GuildSkills();
    for (int i = 0; i < std::ssize(skills); ++i) {
        Row<CSkillData> skill = skills[i];
        // The guild's levels stand in the same order as GuildSkills(), so one index serves both
        // lists.
        int level = Guild::m_Guild.aSkill[i];
        if (level == 0 || !WorksHere(*skill)) continue;
        if (skill->targeting == eSkillTarget::Leader && !unit.m_bLeader) continue;
        for (const CONT_EFFECT& effect : skill->aPassiveEffect)
            ApplyContEffect(*unit.m_UnitInfo, unit.m_nCurHealth, Grown(effect, level, Growth::UnlessZero));
    }
}

void ApplyBuff(CUnit& unit) {
    // The effects come from the buff's own list; its row only decides whether it works here.
    for (const Shared<CBuff>& buff : unit.m_BuffCtrl.m_BuffList)
        if (buff->IsValid() && WorksHere(*buff->tbl))
            for (const CONT_EFFECT& effect : buff->aContEff)
                ApplyContEffect(*unit.m_UnitInfo, unit.m_nCurHealth, effect);
}

void TakePassives(CUnit& unit) {
    for (int i = 0; i < std::ssize(unit.m_aPassive); ++i) {
        // Each slot is emptied first, so a passive that the unit no longer has doesn't linger in
        // it.
        unit.m_aPassive[i].Init();
        if (Row<CSkillData> skill = PassiveSkill(*unit.m_UnitInfo, i))
            unit.m_aPassive[i] = {.tbl = skill, .aContEff = skill->aPassiveEffect};
    }
}

// The player has one for each of some kinds of stages; whoever plays against him brings his own.
CSoulScroll* FindSoulScroll(const CUnit& unit) {
    // An enemy has a scroll only in a match whose opponent is known; other enemies fight without
    // one.
    if (unit.m_eUnitType == eUnitType::Enemy)
        return Stage::IsMatch() && Stage::m_SetMatch.Enemy ? &Stage::m_SetMatch.Enemy->m_SoulScroll : nullptr;
    if (unit.m_eUnitType != eUnitType::Ally) return nullptr;
    for (const Shared<CSoulScroll>& scroll : User::aSoulScroll)
        if (scroll && scroll->m_Data.byType == Stage::StageType()) return scroll.Get();
    return nullptr;
}

void ApplySoulScroll(CUnit& unit) {
    CSoulScroll* scroll = FindSoulScroll(unit);
    if (!scroll) return;
    // The scroll brings its own effects up to date before they are read in the next line.
    scroll->UpdateAbility();
    // Health goes in as 0 here, so a scroll's effects don't vary with how healthy the unit is.
    for (const CONT_EFFECT& effect : scroll->m_aContEffect) ApplyContEffect(*unit.m_UnitInfo, 0, effect);
}

void ApplyAbilityLimit(CUnitInfo& info) {
    // Walks the enum from first to last, both included, so the order of eContEff matters: a kind
    // inserted between two ends falls under their limit. With these limits an AD value of -1.2
    // becomes -0.95, a reduction of 1.1 becomes 0.95 and a reflection of 0.7 becomes 0.5.
    auto keep = [&](eContEff first, eContEff last, float least, float most) {
        for (int kind = int(first); kind <= int(last); ++kind) {
            float& part = info.aContEffect[kind].fMultiValue;
            part = std::clamp(part, least, most);
        }
    };
    constexpr float Any = std::numeric_limits<float>::infinity();
    keep(eContEff::AD, eContEff::AP, -0.95f, Any);
    keep(eContEff::ReduceDmgByDefencer, eContEff::ReduceDmg, -Any, 0.95f);
    keep(eContEff::ReflectADDmg, eContEff::ReflectAPDmg, -Any, 0.5f);
}

// What is seen of it

void ApplySize(CUnit& unit) {
    float change = unit.ContEffect(eContEff::SizeChange).fMultiValue;
    // Reckoned from m_BaseScale and not from the present scale, so repeated calls don't pile up: a
    // change of 0.5 gives 1.5 times the base each time.
    if (unit.m_ActCtrl && unit.m_GameObject) unit.m_GameObject->SetScale(unit.m_BaseScale * (1 + change));
}

void ApplyShape(CUnit& unit) {
    const CONT_EFFECT& change = unit.ContEffect(eContEff::ChangeShape);
    // Once the change is over, the row's own shape is wanted again, so turning back takes the same
    // path as changing.
    std::string_view shape = change.IsActive() ? change.strFunction : unit.Tbl()->ResCode;
    // SetResource destroys and rebuilds the whole model, so it must not run at each update of the
    // abilities.
    if (shape == unit.m_strResCode) return;
    unit.ProcMotionBroken();
    // The place is read before SetResource, which destroys the model that stands there.
    Vec3 position = unit.Position();
    unit.SetResource(shape);
    unit.SetPosition(position);
    if (!unit.m_ActCtrl) return;
    // The new model knows nothing of what the old one was doing; a fallen unit has to lie down
    // again.
    unit.m_ActCtrl->Action(unit.CanBattle() ? eAniType::Idle : eAniType::Die);
    for (const Shared<CBuff>& buff : unit.m_BuffCtrl.m_BuffList)
        if (buff->effect) EffectMgr::SetEffectTargetPos(buff->effect);
}

// The wait for its next blow grows or shrinks with the interval.
void AdaptNextBlow(CUnit& unit, float fOldInterval) {
    float wait = unit.m_fActStartTime - Clock::Time();
    // AttackSpeed is the time between blows. With 0.6 s left to wait and an interval that falls
    // from 2 to 1, 0.3 s remain. An old interval of 0 can't be divided by, and a wait that is over
    // stays over.
    if (fOldInterval != 0 && wait > 0)
        unit.m_fActStartTime = Clock::Time() + unit.Ability(eAbility::AttackSpeed) / fOldInterval * wait;
    if (unit.m_ActCtrl) unit.m_ActCtrl->UpdateAttackSpeed();
}

}

void CUnit::UpdateAbility() {
    if (!Tbl()) return;
    CUnitInfo& info = *m_UnitInfo;
    // Taken before the abilities are computed anew, as AdaptNextBlow needs the old interval for
    // its ratio.
    float fOldInterval = Ability(eAbility::AttackSpeed);

    // The sources write on top of what is there, so without this a second call would count them
    // twice.
    info.aContEffect = {};
    if (m_eUnitType == eUnitType::Ally) {
        ApplyVipBuff(*this);
        ApplyGuildBuff(*this);
    }
    ApplyBuff(*this);
    TakePassives(*this);
    ApplyPassive(info, m_nCurHealth);
    ApplyMedal(info);
    ApplyEnchant(info);
    ApplyTranscendence(info);
    ApplyEquip(info);
    if (m_bApplyChain) ApplyChain(info);
    ApplySoulScroll(*this);
    // Has to come after the last source and before the abilities are computed, or a value past its
    // limit would get through.
    ApplyAbilityLimit(info);
    CUnitInfo::UpdateAbility(info);

    const CONT_EFFECT& change = ContEffect(eContEff::ChangeAttribute);
    // The effect carries the number of the new attribute in fFunc. Without an active one the row's
    // attribute returns.
    info.attribute = change.IsActive() ? eAttribute(ToWhole<int>(change.fFunc)) : info.tbl->attribute;
    ApplySize(*this);
    ApplyShape(*this);
    ApplyUnitShader();
    AdaptNextBlow(*this, fOldInterval);
}

void CUnit::ProcApplyItemBuff() {
    constexpr std::uint16_t SkillShield = 812;
    if (!Tbl()) return;
    // Each such effect on the equipment makes the unit hit itself with the skill once. NoSlot
    // marks the hit as belonging to none of its slots.
    for (const CONT_EFFECT& effect : EquipEffects(*m_UnitInfo))
        if (effect.eEffect == eContEff::ImmuneSkill)
            ProcSendActSkillHit(this, this, NoSlot, SkillTbl::GetData(SkillShield));
}
