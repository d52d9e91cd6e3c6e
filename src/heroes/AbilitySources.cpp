/*
 * Gathers what raises a hero or pet into sums by kind of effect, aContEffect, from which the
 * abilities are then reckoned. The sources add to these sums and don't clear them, so whoever
 * starts afresh empties them first, as Strengthen does; a source applied twice counts twice.
 * Skills, equipment and chains go through ApplyContEffect, since their effects can depend on
 * health, while medals, enchanting and transcendence add plain amounts. The chains are not part of
 * Strengthen, and a caller who wants them adds them himself.
 */
#include "heroes/AbilitySources.h"

#include "battle/Stage.h"
#include "battle/units/Reckoning.h"
#include "data/tables/ChainTbl.h"
#include "player/Possessions.h"
#include "player/model/CItem.h"

static CONT_EFFECT Plus(eContEff kind, float fAddValue) {
    CONT_EFFECT effect;
    effect.eEffect = kind;
    effect.fAddValue = fAddValue;
    return effect;
}

void ApplyContEffect(CUnitInfo& info, int nCurHP, const CONT_EFFECT& contEffect) {
    AddEffect(info.aContEffect, contEffect);
    if (contEffect.eEffect != eContEff::AbilityByHpRate) return;
    // For this kind, fFunc holds the number of another kind, whose multiplier grows with the share
    // of health lost. With a maximum of 1000, 250 left and an fMultiValue of 0.4, that other kind
    // gains 0.3; a caller who passes 0 as health gives it the full 0.4. The checks prevent a
    // division by zero and an index outside the array.
    int kind = ToWhole<int>(contEffect.fFunc);
    float most = info.aAbility[eAbility::Health_Max];
    if (most > 0 && most > nCurHP && kind >= 0 && kind < std::ssize(info.aContEffect))
        info.aContEffect[kind].fMultiValue += contEffect.fMultiValue * (1 - nCurHP / most);
}

bool WorksHere(const CSkillData& skill) {
    constexpr auto Everywhere = eStageType(-1);
    eStageType stage = Stage::StageType();
    return stage == eStageType::CNT || skill.nContents == Everywhere || skill.nContents == stage;
}

Row<CSkillData> PassiveSkill(const CUnitInfo& info, int nSkillIdx) {
    Row<CSkillData> skill = info.aSkill[nSkillIdx].tbl;
    // The first effect alone decides whether the skill counts as passive.
    bool isPassive = skill && skill->aPassiveEffect[0].eEffect < eContEff::CNT;
    return isPassive && WorksHere(*skill) ? skill : nullptr;
}

void ApplyPassive(CUnitInfo& info, int nCurHP) {
    for (int i = 0; i < std::ssize(info.aSkill); ++i) {
        Row<CSkillData> skill = PassiveSkill(info, i);
        if (!skill) continue;
        int level = info.GetSkillLevel(i);
        for (const CONT_EFFECT& effect : skill->aPassiveEffect)
            ApplyContEffect(info, nCurHP, Grown(effect, level, Growth::IfPositive));
    }
}

void ApplyMedal(CUnitInfo& info) {
    if (!info.IsPet() && info.data.wMedalLevel > 0)
        AddEffect(info.aContEffect, Plus(eContEff::AddAllStatus, info.data.wMedalLevel));
}

void ApplyEnchant(CUnitInfo& info) {
    static constexpr Array<eContEff, 4> trained{eContEff::Strength, eContEff::Dexterity,
                                                eContEff::Intelligence,
                                                eContEff::Intelligence}; // by eClassType
    // The check of the class also keeps the index into trained within its entries. An enchantment
    // of 3 gives 60 to the ability of the class and 3000 to health.
    if (info.IsPet() || info.data.byEnchant == 0 || info.tbl->classType >= eClassType::Etc) return;
    AddEffect(info.aContEffect, Plus(trained[info.tbl->classType], 20 * info.data.byEnchant));
    AddEffect(info.aContEffect, Plus(eContEff::Health_Max, 1000 * info.data.byEnchant));
}

void ApplyTranscendence(CUnitInfo& info) {
    if (info.IsPet() || info.data.byUpgrade == 0) return;
    for (eContEff stat : {eContEff::Strength, eContEff::Dexterity, eContEff::Intelligence})
        AddEffect(info.aContEffect, Plus(stat, 40 * info.data.byUpgrade));
}

void Strengthen(CUnitInfo& info) {
    info.aContEffect = {};
    // The maximum comes from the last reckoning, as UpdateAbility runs only at the end. Passed as
    // current health, it means that nothing is lost.
    ApplyPassive(info, ToWhole<int>(info.aAbility[eAbility::Health_Max]));
    ApplyMedal(info);
    ApplyEnchant(info);
    ApplyTranscendence(info);
    ApplyEquip(info);
    CUnitInfo::UpdateAbility(info);
}

void StrengthenAll() {
    for (const List<Shared<CUnitInfo>>* units : {&User::m_aUnit, &User::m_aPet})
        for (const Shared<CUnitInfo>& unit : *units)
            if (unit->IsValid()) Strengthen(*unit);
}

List<CONT_EFFECT> EquipEffects(const CUnitInfo& info) {
    // The effects of whole sets come first, then those of each valid item, led by its main effect.
    List<CONT_EFFECT> effects = CItem::SetEffects(info.equip);
    for (const Own<CItem>& item : info.equip) {
        if (!item->IsValid()) continue;
        effects.push_back(Plus(MainEffect(item->m_Tbl->itemType), item->m_Data.nValue + item->m_fUpAddValue));
        for (std::span<const CONT_EFFECT> part : item->Effects())
            effects.insert(effects.end(), part.begin(), part.end());
    }
    return effects;
}

void ApplyEquip(CUnitInfo& info) {
    for (const CONT_EFFECT& effect : EquipEffects(info))
        if (effect.eEffect != eContEff::ImmuneSkill) ApplyContEffect(info, 0, effect);
}

static bool HasAllHeroes(const CChainData& chain) {
    // An entry without a valid code counts as a missing hero and breaks the chain.
    for (int i = 0; i < chain.nHeroCount; ++i)
        if (!IsCode(chain.HeroCode[i]) || !User::CheckChainUnit(chain.HeroCode[i])) return false;
    return true;
}

void ApplyChain(CUnitInfo& info) {
    for (std::string_view code : info.tbl->strChainCode) {
        Row<CChainData> chain = ChainTbl::GetData(code);
        if (chain && chain->EffData.eEffect != eContEff::ImmuneSkill && HasAllHeroes(*chain))
            ApplyContEffect(info, 0, chain->EffData);
    }
}
