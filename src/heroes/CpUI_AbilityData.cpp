/*
 * Shows one line of the profile: an icon, a mark, a name, a value and, for abilities, what the
 * value consists of. ShowAbility and ShowEffect choose the pictures and the name, and both end in
 * Show, which sets the texts and lays them out. An ability finds its icon by index, an effect by a
 * search with a fallback.
 */
#include "heroes/CpUI_AbilityData.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "heroes/UnitProfile.h"
#include "tooltips/TooltipItem.h"

REGISTER(CpUI_AbilityData)

namespace {

using enum eContEff;

// By eAbility
constexpr Array<std::string_view, 13> abilities{
    "Icon_Str",      "Icon_Dex",      "Icon_Int",       "Icon_PAttack",    "Icon_MAttack",
    "Icon_PDefense", "Icon_MDefense", "Icon_AttackSpd", "Icon_AttackDist", "Icon_Life",
    "Icon_Accuracy", "Icon_Dodge",    "Icon_Critical",
};

// The picture of an effect. What strikes or protects has a sword or a shield.
struct Sign {
    eContEff kind;
    std::string_view strIcon;
};
// Kinds that are not listed get a sword or a shield from IconOf.
constexpr Sign signs[] = {
    {ReduceCoolTime, "Icon_CoolTime"},
    {GainGold, "Icon_GainGold"},
    {GainItem, "Icon_GainItem"},
    {GainUnitExp, "Icon_GainExp"},
    {RecoveryRate, "Icon_Heal"},
    {DotHeal, "Icon_Heal"},
    {AddHeal, "Icon_Heal"},
    {FixedDotHeal, "Icon_Heal"},
    {LifeSteal, "Icon_LifeSteal"},
    {AddSpecialGage, "Icon_Special"},
    {AddCriDmg, "Icon_Critical"},
    {Tenacity, "Icon_Tenacity"},
    {AddSkillLv_Active, "Icon_SkillLv"},
    {AddSkillLv_Passive, "Icon_SkillLv"},
    {AddSkillLv_All, "Icon_SkillLv"},
    {ReflectADDmg, "Icon_Reflect"},
    {ReflectAPDmg, "Icon_Reflect"},
    {ImmuneSkill, "Icon_MDefense"},
    {ReduceDmgByAP, "Icon_MDefense"},
};

// Those against a class or an element stand in the order of these.
constexpr int Elements = 5, Classes = 4;
// The order is that of the effect kinds counted from AddDmgToTree and ReduceDmgByTree. It has to
// follow those, not the numbering of eAttribute.
constexpr eAttribute elements[] = {eAttribute::Tree, eAttribute::Fire, eAttribute::Water, eAttribute::Earth,
                                   eAttribute::Iron};

std::string_view IconOf(eContEff kind) {
    auto sign = std::ranges::find(signs, kind, &Sign::kind);
    if (sign != std::end(signs)) return sign->strIcon;
    // The last condition has no upper end, so whatever stands in eContEff from ReduceDmgInExplore
    // onwards gets the shield. What fits none of the three gets the sword.
    bool bProtects = (kind >= ReduceDmgByDefencer && kind <= ReduceDmg) || kind == ReduceDmgByFenlow ||
                     kind >= ReduceDmgInExplore;
    return bProtects ? "Icon_PDefense" : "Icon_PAttack";
}

std::string MarkOf(eContEff kind) {
    // The distance from the first kind of a run is the index of the element. ReduceDmgByTree plus
    // 3 gives Earth; a negative distance or one of 5 and more belongs to another run.
    for (eContEff first : {AddDmgToTree, ReduceDmgByTree})
        if (int n = int(kind) - int(first); n >= 0 && n < Elements)
            return UnitProfile::Get_AttributeSpr_S(elements[n]);
    // Here the distance is itself the number of the class, so these kinds have to keep the order
    // of eClassType.
    for (eContEff first : {AddDmgToDefencer, ReduceDmgByDefencer})
        if (int n = int(kind) - int(first); n >= 0 && n < Classes)
            return UnitProfile::Get_ClassSpr_S(eClassType(n));
    return "";
}

}

void CpUI_AbilityData::Show(std::string_view strName, std::string_view strValue, std::string_view strParts) {
    constexpr int Gap = 10, WidestName = 400;
    Utility::SetTextWithFont(ul_title, strName);
    // Lines are used again, so the scale is set back before the new name is fitted into its width.
    ul_title->Owner().SetScale(1);
    Utility::ResizeLabel_X(ul_title, WidestName);
    Utility::SetTextWithFont(ul_value, strValue);
    Utility::SetTextWithFont(ul_ability, strParts);
    ul_ability->SetActive(!strParts.empty());
    // This comes last because the parts stand to the right of the name, whose width is settled
    // only now.
    Utility::SetWidgetPosFromWidget(Alignment::Right, ul_title, ul_ability, Gap);
}

void CpUI_AbilityData::ShowAbility(eAbility ability, std::string_view strValue, std::string_view strParts) {
    us_icon->SetPicture(abilities[ability]);
    us_mark->SetPicture("");
    Show(ability == eAbility::AttackDist ? KW::Get("STR_ATKDIST") : TooltipItem::GetOptionString(ability),
         strValue, strParts);
}

void CpUI_AbilityData::ShowEffect(eContEff kind, std::string_view strValue) {
    us_icon->SetPicture(IconOf(kind));
    us_mark->SetPicture(MarkOf(kind));
    Show(TooltipItem::GetOptionString(kind), strValue, "");
}
