/*
 * Fills the ability tab of a profile from a copy of the hero, so that the one passed in keeps his
 * effects. The copy starts without effects and gains them in stages, and its values are read after
 * each: bare, with equipment and chains, and with everything. The differences between these
 * readings become the coloured parts beside each total. The sums left in the finished copy then
 * give the special effects below the abilities. All lines come from one growing pool, whose unused
 * rest is hidden at the end.
 */
#include "core/Utility.h"
#include "data/KW.h"
#include "heroes/AbilitySources.h"
#include "heroes/CpUI_UnitProfile.h"
#include "heroes/UnitProfile.h"
#include "player/DB.h"
#include "ui/Rows.h"

// The tab of a hero's profile that says what he is made of: his abilities, and below them every effect that
// makes him special.

namespace {

using enum eContEff;

std::string Whole(float fValue) { return ToText(fValue, "n0"); }
std::string Distance(float fValue) { return ToText(fValue, "f1"); }
// Rates are kept in tenths of a percent, so 125 reads 12.5%.
std::string Percent(float fTenths) { return ToText(fTenths / 10, "f1") + "%"; }
// 1500 milliseconds read 1.50, followed by the word for seconds.
std::string Duration(float fMilliseconds) {
    return fmt::format("{}{}", ToText(fMilliseconds / 1000, "f2"), KW::Get("STR_SECOND"));
}

struct Line {
    eAbility ability;
    std::string (*Text)(float fValue);
};
// This is the order on the screen. Values has one entry for each line at the same index, so the
// two can't be reordered apart.
constexpr Line lines[] = {
    {eAbility::Str, Whole},
    {eAbility::Dex, Whole},
    {eAbility::Int, Whole},
    {eAbility::AD, Whole},
    {eAbility::AP, Whole},
    {eAbility::ADDef, Whole},
    {eAbility::APReg, Whole},
    {eAbility::Health_Max, Whole},
    {eAbility::AttackDist, Distance},
    {eAbility::AttackSpeed, Duration},
    {eAbility::HitRate, Percent},
    {eAbility::DodgeRate, Percent},
    {eAbility::CriticalRate, Percent},
};

using Values = Array<float, std::size(lines)>;
Values ValuesOf(const CUnitInfo& unit) {
    Values values;
    std::ranges::transform(lines, values.begin(),
                           [&](const Line& line) { return CUnitInfo::Calc_Ability(unit, line.ability); });
    return values;
}

// Grey is his own, green what equipment and friends add, orange what he has learnt and earned.
std::string Parts(const Line& line, float fPure, float fEquip, float fTotal) {
    // Attack distance is shown without parts, and so is a value that ends where it began.
    // Otherwise a pure 100, 130 with equipment and 150 in total read (100 + 30 + 20), each number
    // in its colour.
    if (line.ability == eAbility::AttackDist || fPure == fTotal) return "";
    std::string strParts = fmt::format("[C2C0C0]([888888]{}", line.Text(fPure));
    auto Add = [&](std::string_view strColor, float fMore) {
        // Attack speed is a duration, so a gain in speed makes it negative. From 2000 to 1500 it
        // reads as a minus sign and 0.50, the sign being written apart from the number.
        bool bLess = fMore < 0 && line.ability == eAbility::AttackSpeed;
        if (fMore != 0)
            strParts += fmt::format("[C2C0C0] {} [{}]{}", bLess ? '-' : '+', strColor,
                                    line.Text(bLess ? -fMore : fMore));
    };
    Add("80A500", fEquip - fPure);
    Add("B76001", fTotal - fEquip);
    return strParts + "[C2C0C0])";
}

// Pairs are first and last kind, both included, and follow the order of eContEff. A kind inserted
// there between two ends becomes special without a change here.
constexpr std::pair<eContEff, eContEff> special[] = {
    {ReduceCoolTime, ReduceCoolTime},
    {GainGold, GainGold},
    {RecoveryRate, RecoveryRate},
    {DotHeal, DotHeal},
    {AddHeal, AddHeal},
    {FixedDamage, AddDmgToMage},
    {LifeSteal, ReflectAPDmg},
    {AddDmgToHuman, AddDmgToMonster},
    {ImmuneSkill, ImmuneSkill},
    {AddDmgToGorzan, ReduceDmg},
    {AddDmgToFenlow, ReduceDmgByFenlow},
    {FixedDotHeal, ReduceDmgPerMaxHP},
};
bool IsSpecial(eContEff kind) {
    return std::ranges::any_of(
        special, [&](const auto& kinds) { return kind >= kinds.first && kind <= kinds.second; });
}

// What equipment brings comes first. Shields against skills don't add up.
List<CONT_EFFECT> SpecialEffects(const CUnitInfo& unit) {
    List<CONT_EFFECT> effects;
    // Takes a kind once and drops one whose sum is zero. The kind is written into the copy because
    // the search for duplicates and the display both go by it.
    auto Add = [&](eContEff kind, const CONT_EFFECT& sum) {
        if (!IsSpecial(kind) || (sum.fAddValue == 0 && sum.fMultiValue == 0)) return;
        if (std::ranges::find(effects, kind, &CONT_EFFECT::eEffect) != effects.end()) return;
        effects.push_back(sum);
        effects.back().eEffect = kind;
    };
    for (const CONT_EFFECT& effect : EquipEffects(unit)) {
        // Shields are not looked up in the sums, as ApplyEquip leaves them out. The 1 only carries
        // them past the test for zero, and several shields still make one line.
        if (effect.eEffect == ImmuneSkill)
            Add(ImmuneSkill, {.fAddValue = 1});
        else if (effect.eEffect < CNT)
            Add(effect.eEffect, unit.aContEffect[effect.eEffect]);
    }
    // What is left comes from other sources, in the order of eContEff; kinds already listed are
    // passed over.
    for (std::size_t i = 0; i < unit.aContEffect.size(); ++i) Add(eContEff(i), unit.aContEffect[i]);
    return effects;
}

}

void CpUI_UnitProfile::UpdateUI_Ability(const CUnitInfo& unit) {
    ShowWho(unit);
    CUnitInfo strong = unit;
    strong.aContEffect = {};
    Values pure = ValuesOf(strong);
    ApplyEquip(strong);
    ApplyChain(strong);
    Values equip = ValuesOf(strong);
    // The sources change only the effects, so this is still the maximum the hero came with. Used
    // as current health, it stands for a hero who has lost none.
    ApplyPassive(strong, ToWhole<int>(strong.aAbility[eAbility::Health_Max]));
    ApplyMedal(strong);
    ApplyEnchant(strong);
    ApplyTranscendence(strong);
    Values total = ValuesOf(strong);

    bool bParts = DB::Load_StatInfo();
    m_goDetails->SetActive(bParts);
    std::size_t nLine = 0;
    for (std::size_t i = 0; i < std::size(lines); ++i)
        AbilityLine(nLine++).ShowAbility(lines[i].ability, lines[i].Text(total[i]),
                                         bParts ? Parts(lines[i], pure[i], equip[i], total[i]) : "");
    // An effect with both a fixed and a relative part takes two lines. Signs are dropped, so -0.15
    // reads 15.0%.
    for (const CONT_EFFECT& effect : SpecialEffects(strong)) {
        if (effect.fAddValue != 0)
            AbilityLine(nLine++).ShowEffect(effect.eEffect, ToText(std::abs(effect.fAddValue)));
        if (effect.fMultiValue != 0)
            AbilityLine(nLine++).ShowEffect(effect.eEffect,
                                            ToText(std::abs(effect.fMultiValue) * 100, "f1") + "%");
    }
    // A hero shown before may have needed more lines. They stay in the pool for the next one.
    for (; nLine < m_Ability.size(); ++nLine) m_Ability[nLine]->SetActive(false);
    m_udpAbility->ResetToStart();
}

void CpUI_UnitProfile::ShowWho(const CUnitInfo& unit) {
    constexpr Array<std::string_view, 5> elements{"STR_TREEATTRIBUTE", "STR_FIREATTRIBUTE",
                                                  "STR_EARTHATTRIBUTE", "STR_IRONATTRIBUTE",
                                                  "STR_WATERATTRIBUTE"};
    constexpr Array<std::string_view, 4> classes{"STR_LODING_33_7", "STR_LODING_33_5", "STR_LODING_33_8",
                                                 "STR_LODING_33_9"};
    m_ulPowerValue->SetText(ToText(CUnitInfo::Calc_Power(unit), "n0"));
    // Effects can give him another element; CNT until something asked for it.
    eAttribute element = unit.attribute < eAttribute::CNT ? unit.attribute : unit.tbl->attribute;
    // These two guard the lookups in the arrays above: values from CNT or Etc onwards have no
    // entry there.
    bool bElement = element < eAttribute::CNT, bClass = unit.tbl->classType < eClassType::Etc;
    m_usAttribute->SetPicture(UnitProfile::Get_AttributeSpr_L(element));
    Utility::SetTextWithFont(m_ulAttribute, bElement ? KW::Get(elements[element]) : "");
    m_usClass->SetPicture(UnitProfile::Get_ClassSpr_S(unit.tbl->classType));
    Utility::SetTextWithFont(m_ulClass, bClass ? KW::Get(classes[unit.tbl->classType]) : "");
}

// As many as there have to be.
CpUI_AbilityData& CpUI_UnitProfile::AbilityLine(std::size_t nLine) {
    constexpr int Height = 48;
    if (nLine == m_Ability.size()) {
        Ref<CpUI_AbilityData> line;
        MakeRows<CpUI_AbilityData>(m_goAbility, "AbilityLine", std::span(&line, 1));
        line->Owner().SetY(-Height * static_cast<float>(nLine));
        m_Ability.push_back(line);
    }
    m_Ability[nLine]->SetActive(true);
    return *m_Ability[nLine];
}
