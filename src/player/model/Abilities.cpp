/*
 * Works out a hero's abilities and a single figure for his power. An ability starts from the table
 * row, grows with level and class shares, is strengthened by effects and is then held above its
 * least value; the attack interval has its own formula. UpdateAbility stores the results in the
 * hero, where later abilities read the stats. Calc_Power uses none of these results, only the
 * records of hero, skills, items and cards.
 */
#include "player/model/CItem.h"
#include "player/model/CUnitInfo.h"

namespace {

using Tbl = CUnitData;
using enum eContEff;

// For floats, lowest() is the most negative value; min() would be the smallest positive one and
// would act as a limit.
constexpr float NoLimit = std::numeric_limits<float>::lowest();

// Names the table columns and effects of one ability. A null growth means that level adds nothing,
// and CNT as second means that there is no second effect. For AttackSpeed only the least value is
// used.
struct Formula {
    float Tbl::*base;
    float Tbl::*growth; // with each level
    eContEff effect;
    eContEff second = CNT; // strengthens several abilities at once
    float least = NoLimit;
};

// By eAbility
constexpr Array<Formula, 14> formulas{{{
    {&Tbl::fStr, &Tbl::fStrInc, Strength, AddAllStatus, 0},
    {&Tbl::fDex, &Tbl::fDexInc, Dexterity, AddAllStatus, 0},
    {&Tbl::fInt, &Tbl::fIntInc, Intelligence, AddAllStatus, 0},
    {&Tbl::fAD, &Tbl::fADInc, AD, AddDmg, 1},
    {&Tbl::fAP, &Tbl::fAPInc, AP, AddDmg, 1},
    {&Tbl::fADDef, &Tbl::fADDefInc, ADDef, CNT, 0},
    {&Tbl::fAPReg, &Tbl::fAPRegInc, APReg, CNT, 0},
    {&Tbl::fAtkSpeed, &Tbl::fAtkSpeedInc, AttackSpeed, CNT, 500},
    {&Tbl::fAtkDist, nullptr, AttackDist, CNT, 1},
    {&Tbl::fHealth, &Tbl::fHealthInc, Health_Max},
    {&Tbl::fHitRate, nullptr, HitRate},
    {&Tbl::fDodgeRate, nullptr, DodgeRate},
    {&Tbl::fCriticalRate, nullptr, CriticalRate},
    {&Tbl::fStrong, &Tbl::fStrong_Lv, Tenacity},
}}};

// What a class makes of each point of strength, dexterity and intelligence.
struct Share {
    eAbility ability, stat;
    // The rows give four values, so the fifth is 0 and other classes gain nothing from stats.
    Array<float, 5> byClass; // defencer, attacker, supporter, mage, others
};
// An attacker with 10 strength and 20 dexterity gains 10 * 3 + 20 * 10 = 230 AD.
constexpr Share shares[] = {
    {eAbility::AD, eAbility::Str, {3, 3, 3, 3}},     {eAbility::AD, eAbility::Dex, {7, 10, 5, 5}},
    {eAbility::AP, eAbility::Int, {3, 5, 9, 10}},    {eAbility::ADDef, eAbility::Str, {10, 5, 5, 5}},
    {eAbility::APReg, eAbility::Int, {10, 5, 6, 5}}, {eAbility::Health_Max, eAbility::Str, {60, 30, 30, 30}},
};

// Reads the stats already stored in the hero, so they have to be up to date before an ability that
// has shares is asked for. Level counts in full: base 100 with growth 5 is 150 at level 10, before
// shares.
float Grown(const CUnitInfo& info, eAbility ability) {
    const Formula& formula = formulas[ability];
    float value = *info.tbl.*formula.base;
    if (formula.growth) value += *info.tbl.*formula.growth * info.data.byLevel;
    for (const Share& share : shares)
        if (share.ability == ability) value += info.aAbility[share.stat] * share.byClass[info.tbl->classType];
    return value;
}

float Strengthened(const CUnitInfo& info, eAbility ability) {
    float grown = Grown(info, ability), value = grown;
    // Multipliers apply to the grown value alone and do not compound: 200 grown, 30 added and a
    // multiplier of 0.1 make 250, not 253.
    for (eContEff kind : {formulas[ability].effect, formulas[ability].second})
        if (kind != CNT)
            value += info.aContEffect[kind].fAddValue + grown * info.aContEffect[kind].fMultiValue;
    return value;
}

// Milliseconds from one blow to the next; levels shorten them.
float AttackInterval(const CUnitInfo& info) {
    float base = info.tbl->fAtkSpeed - info.tbl->fAtkSpeedInc * info.data.byLevel;
    float dexterity = info.tbl->classType == eClassType::Attacker ? info.aAbility[eAbility::Dex] * 0.001f : 0;
    float faster = info.aContEffect[AttackSpeed].fMultiValue;
    // Slowing multiplies instead of dividing, so the divisor cannot fall to 0. Without dexterity,
    // a base of 2000 becomes 1600 at 0.25 and 2500 at -0.25.
    return faster >= 0 ? base / (1 + dexterity + faster) : base * (1 - dexterity - faster);
}

}

float CUnitInfo::Calc_Ability(const CUnitInfo& info, eAbility ability) {
    // A hero without a row gets 0 even where the least value is higher.
    if (!info.tbl) return 0;
    float value = ability == eAbility::AttackSpeed ? AttackInterval(info) : Strengthened(info, ability);
    return std::max(value, formulas[ability].least);
}

void CUnitInfo::UpdateAbility(CUnitInfo& unitInfo) {
    // The stats come first, because the others take them from here.
    for (int i = 0; i < std::ssize(unitInfo.aAbility); ++i)
        unitInfo.aAbility[i] = Calc_Ability(unitInfo, eAbility(i));
}

int CUnitInfo::Calc_Power(const CUnitInfo& info) {
    if (!info.tbl) return 0;
    const UNIT_DATA& data = info.data;
    // With fRare 2, the lowest grade 0, one upgrade and level 10, this is 6 + 180 + 38 = 224.
    float hero = info.tbl->fRare * 3 + (int(info.tbl->grade) + 1 + data.byUpgrade) * 90 +
                 data.byLevel * 3.8f + data.byEnchant * 50 + data.wMedalLevel * 2;
    float skills = 0, items = 0, cards = 0;
    for (int i = 0; i < std::ssize(info.aSkill); ++i)
        if (info.aSkill[i].IsValid()) skills += data.aSkillLevel[i] * 1.5f;
    for (const Own<CItem>& item : info.equip) {
        // An empty item is passed over together with its sockets.
        if (!item->IsValid()) continue;
        items +=
            (int(item->m_Tbl->nGrade) + 1) * 20 + item->m_Data.byUpgrade * 0.6f + item->m_Tbl->fRare * 0.5f;
        for (const Own<CCard>& card : item->m_aCard)
            if (card->IsValid()) cards += (int(card->m_Tbl->nGrade) + 1) * 2 + card->m_Tbl->fRare * 0.5f;
    }
    return ToWhole<int>(hero + skills + items + cards);
}
