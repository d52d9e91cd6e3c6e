/*
 * Supplies the wording and pictures for items: the picture of a kind, the names of effects,
 * abilities and classes, the text of a value, and the colored item name. Effects are the common
 * ground, since item kinds and abilities are first turned into an effect and then looked up in one
 * list of names. Whatever has no entry there comes back as an empty text, not as an error, and
 * callers may test for that to leave a line out. The functions keep no state; apart from the two
 * that write a name into a label, they just return text.
 */
#include "core/Utility.h"
#include "data/KW.h"
#include "tooltips/TooltipItem.h"
#include "ui/slots/Icon.h"

// What windows say about items and about what they do.

namespace {

using enum eContEff;

// What isn't here goes without saying.
constexpr std::pair<eContEff, std::string_view> names[] = {
    {AD, "STR_ATTACK"},
    {AP, "STR_AP"},
    {ADDef, "STR_PHYDEFENCE"},
    {APReg, "STR_MAGDEFENCE"},
    {Health_Max, "STR_HEALTH"},
    {AttackSpeed, "STR_ATTACKSPEED"},
    {HitRate, "STR_HITRATE"},
    {DodgeRate, "STR_DODGERATE"},
    {CriticalRate, "STR_CRITICALRATE"},
    {AbsorbDmg, "STR_AbsorbDmg"},
    {AddBuffTime, "STR_AddBuffTime"},
    {ReduceCoolTime, "STR_AddCoolTime"},
    {Provoke, "STR_Provoke"},
    {GainGold, "STR_ITEMOPTION_16"},
    {ChangeAttribute, "STR_ChangeAttribute"},
    {AddAttributeDmg, "STR_AddAttributeDmg"},
    {Stun, "STR_Stun"},
    {DotDmgBleeding, "STR_DotDmg"},
    {RecoveryRate, "STR_RecoveryRate"},
    {AddDmg, "STR_AddDmg"},
    {Fear, "STR_Fear"},
    {Slience, "STR_Slience"},
    {Blind, "STR_Blind"},
    {DotHeal, "STR_DotHeal"},
    {ImmuneContEff, "STR_ImuneContEff"},
    {AddHeal, "STR_AddHeal"},
    {ImmuneDmg, "STR_ImmuneDmg"},
    {GainAllUnitExp, "STR_Item_Tap04"},
    {SizeChange, "STR_SizeUp"},
    {FixedDamage, "STR_EFFECT_1"},
    {AddDmgToDefencer, "STR_ITEMOPTION_12"},
    {AddDmgToAttacker, "STR_ITEMOPTION_13"},
    {AddDmgToSupporter, "STR_ITEMOPTION_14"},
    {AddDmgToMage, "STR_ITEMOPTION_15"},
    {ReduceCooltimeByHit, "STR_ReduceCoolTimeByHit"},
    {LifeSteal, "STR_ITEMOPTION_00"},
    {AddSpecialGage, "STR_ITEMOPTION_01"},
    {AddCriDmg, "STR_ITEMOPTION_02"},
    {Tenacity, "STR_ITEMOPTION_03"},
    {AddSkillLv_Active, "STR_ITEMOPTION_04"},
    {AddSkillLv_Passive, "STR_ITEMOPTION_05"},
    {AddSkillLv_All, "STR_ITEMOPTION_06"},
    {AddDmgToTree, "STR_ITEMOPTION_07"},
    {AddDmgToFire, "STR_ITEMOPTION_08"},
    {AddDmgToWater, "STR_ITEMOPTION_09"},
    {AddDmgToEarth, "STR_ITEMOPTION_10"},
    {AddDmgToIron, "STR_ITEMOPTION_11"},
    {GainItem, "STR_ITEMOPTION_17"},
    {GainUnitExp, "STR_ITEMOPTION_18"},
    {ReflectADDmg, "STR_ITEMOPTION_19"},
    {ReflectAPDmg, "STR_ITEMOPTION_20"},
    {AddDmgToHuman, "STR_HUMANDAMAGE"},
    {AddDmgToMonster, "STR_MONSTERDAMAGE"},
    {Strength, "STR_STRENGTH"},
    {Dexterity, "STR_DEXTERITY"},
    {Intelligence, "STR_INTELLIGENCE"},
    {AddAllStatus, "STR_ALLSTATUS00"},
    {ImmuneSkill, "STR_IMMUNESKILL01"},
    {AddDmgToGorzan, "STR_AddDmgToGorzan"},
    {ReduceDmgByDefencer, "STR_ReduceDmgByDefencer"},
    {ReduceDmgByAttacker, "STR_ReduceDmgByAttacker"},
    {ReduceDmgBySupporter, "STR_ReduceDmgBySupporter"},
    {ReduceDmgByMage, "STR_ReduceDmgByMage"},
    {ReduceDmgByTree, "STR_ReduceDmgByTree"},
    {ReduceDmgByFire, "STR_ReduceDmgByFire"},
    {ReduceDmgByWater, "STR_ReduceDmgByWater"},
    {ReduceDmgByEarth, "STR_ReduceDmgByEarth"},
    {ReduceDmgByIron, "STR_ReduceDmgByIron"},
    {ReduceDmgByHuman, "STR_ReduceDmgByHuman"},
    {ReduceDmgByMonster, "STR_ReduceDmgByMonster"},
    {ReduceDmgByGorzan, "STR_ReduceDmgByGorzan"},
    {ReduceDmgByAD, "STR_ReduceDmgByAD"},
    {ReduceDmgByAP, "STR_ReduceDmgByAP"},
    {ReduceDmg, "STR_ReduceDmg"},
    {AddDmgToFenlow, "STR_AddDmgToBasin"},
    {ReduceDmgByFenlow, "STR_ReduceDmgByBasin"},
    {MezResist, "STR_MezResist"},
    {ADDmgOnHitAfterSkill, "STR_ADDmgOnHitAfterSkill"},
    {APDmgOnHitAfterSkill, "STR_APDmgOnHitAfterSkill"},
    {TargetRecoveryRateByHit, "STR_TargetRecoveryRateByHit"},
    {Resurrect, "STR_Resurrect"},
    {FixedDotHeal, "STR_FIXEDDOTHEAL"},
    {AddDmgInExplore, "STR_ADDDMGTOEXPLORE"},
    {AddDmgInBattleArena, "STR_ADDDMGTOBATTLEARENA"},
    {AddDmgInLabyrinth, "STR_ADDDMGTOLABYRINTH"},
    {AddDmgInTrialtower, "STR_ADDDMGTOTRIALTOWER"},
    {ReduceDmgInExplore, "STR_REDUCEDMGINEXPLORE"},
    {ReduceDmgInBattleArena, "STR_REDUCEDMGINBATTLEARENA"},
    {ReduceDmgInLabyrinth, "STR_REDUCEDMGINLABYRINTH"},
    {ReduceDmgInTrialtower, "STR_REDUCEDMGINTRIALTOWER"},
    {ReduceFixedDamage, "STR_REDUCEFIXELDAMAGE"},
    {ReduceDmgPerMaxHP, "STR_REDUCEDMGPERMAXHP"},
};

// By eAbility
constexpr eContEff abilities[] = {
    Strength,    Dexterity,  Intelligence, AD,      AP,        ADDef,        APReg,
    AttackSpeed, AttackDist, Health_Max,   HitRate, DodgeRate, CriticalRate, Tenacity,
};

}

// Several kinds share a picture, so the result can't be used to tell kinds apart.
std::string_view TooltipItem::GetItemTypeSprite(eItemType type) {
    using enum eItemType;
    switch (type) {
    case Weapon:
    case Ring: return "Img_tooltip_01";
    case Armor:
    case Necklace: return "Img_tooltip_02";
    case HeroStone:
    case SpPotion:
    case ApPotion:
    case Card:
    case Essence:
    case MagicJewel:
    case QuadRuple:
    case UnitUpgrade: return "Img_tooltip_03";
    case Design: return "Img_tooltip_04";
    case Source:
    case UpgradeStone: return "Img_tooltip_06";
    // Kinds without a case of their own end up here, among them boxes, pieces, medals and soul
    // stones. A new kind does so too until it gets a case.
    default: return "Img_tooltip_05";
    }
}

// Names a kind by its main effect, the same one that AddMainOptions compares by, so the name and
// the arrow beside it speak of the same thing.
std::string_view TooltipItem::GetOptionFromItemType(eItemType type) {
    return GetOptionString(MainEffect(type));
}

std::string_view TooltipItem::GetOptionString(eContEff effect) {
    // Searches the list from the front by the first half of each pair, so the entries may stand in
    // any order; if an effect were listed twice, the earlier entry would win. The end must be
    // tested before the key is read.
    auto name = std::ranges::find(names, effect, &std::pair<eContEff, std::string_view>::first);
    return name == std::end(names) ? "" : KW::Get(name->second);
}

std::string_view TooltipItem::GetOptionString(eAbility ability) {
    // As an unsigned number a negative ability becomes a huge one, so the single comparison below
    // covers both ends. The value is a position in abilities: 3 is AD and gives the text of
    // STR_ATTACK, while 8 is AttackDist, which has no name and gives an empty text.
    auto at = static_cast<std::size_t>(ability);
    return at < std::size(abilities) ? GetOptionString(abilities[at]) : "";
}

std::string_view TooltipItem::GetEquipTypeString(eClassType EquipType) {
    // Only the classes from Defencer to Mage have a text, both ends included. For others the empty
    // result makes AddWearer leave its line out.
    if (EquipType < eClassType::Defencer || EquipType > eClassType::Mage) return "";
    // The number is padded to two digits to match the keys: 3 becomes STR_EQUIPTYPE03.
    return KW::Get(fmt::format("STR_EQUIPTYPE{:02}", static_cast<int>(EquipType)));
}

std::string TooltipItem::GetValueString(const CONT_EFFECT& effect) {
    // This effect is shown by name alone, whatever number it carries.
    if (effect.eEffect == ImmuneSkill) return "";
    // An added value goes before a multiplier: if both are set, only the added one is shown. It is
    // written as a whole number, the multiplier as a percentage with one decimal.
    bool bAdds = effect.fAddValue != 0;
    float fValue = bAdds ? effect.fAddValue : effect.fMultiValue;
    if (fValue == 0) return "";
    // The sign is turned before the plus is chosen, so a stored 5 reads "-5" and a stored -3 reads
    // "+3".
    if (effect.eEffect == ReduceCoolTime) fValue = -fValue; // a better recharge time is a shorter one
    // Only the plus has to be put in front, as a negative number brings its own sign. An added 120
    // gives "+120", a multiplier of 0.125 gives "+12.5%".
    return (fValue > 0 ? "+" : "") + (bAdds ? ToText(fValue, "n0") : ToText(fValue * 100, "f1") + "%");
}

void TooltipItem::_UpdateUI_Tooltip_Name(const Ref<Label>& label, Row<CItemData> tbl, int nUpgrade) {
    std::string_view strName = tbl->aName[CurLanguage];
    bool bOwnColor = strName.starts_with('['), bEquipment = IsEquipment(*tbl);
    // A name that begins with a bracket brings its own color code, so the grade's tint is kept off
    // it. IsGrade also guards the index into ItemNameColor.
    if (!bOwnColor && Icon::IsGrade(tbl->nGrade)) label->SetTint(ItemNameColor[tbl->nGrade]);
    // The level is added for equipment from 1 up, as in " +7"; for other kinds a level passed in
    // is ignored.
    std::string strUpgrade = bEquipment && nUpgrade > 0 ? fmt::format(" +{}", nUpgrade) : "";
    Utility::SetTextWithFont(label, std::string(strName) + strUpgrade);
}
// For an item at hand, which must not be null: the level comes from its own data instead of from
// the caller.
void TooltipItem::_UpdateUI_Tooltip_Name(const Ref<Label>& label, const Shared<CItem>& item) {
    _UpdateUI_Tooltip_Name(label, item->m_Tbl, item->m_Data.byUpgrade);
}
