/*
 * Shows what a hit did, or what experience came in, as numbers and words over the units concerned.
 * ProcActResult_DamageFont splits one result into up to four calls of CUnit::ProcDamageFont, on
 * the target and on the actor. Each call picks a template by the type of damage, hangs a copy of
 * it under the UI camera and writes the coded text on its label. Experience takes the same way
 * through ProcExpFont, with colours of its own.
 */
#include "battle/presentation/CCamera.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/units/ActResultSteps.h"
#include "battle/units/CActResult.h"
#include "core/Def.h"
#include "platform/assets/Assets.h"
#include "platform/base/Random.h"
#include "platform/ui/Anchor.h"
#include "platform/ui/Label.h"
#include "ui/UIMgr.h"

// Numbers and words that rise from a unit. Each character of a number is followed by the colour in which the
// font has it: 125 of damage is "1_M2_M5_M".

namespace {

constexpr float BehindBars = 30; // who is losing must be seen in the thick of it, too

std::string Colored(int nValue, std::string_view color) {
    std::string text;
    for (char digit : fmt::to_string(nValue)) text.append(1, digit).append(color);
    return text;
}

std::string NumberText(eDmgType dt, int nValue, bool bCri) {
    // A gauge that falls loses its coded minus, which is three characters long: -20 becomes
    // "-_F2_F0_F" and then "2_F0_F". One that rises gets a mark in front: 20 becomes "P_S2_W0_W".
    if (dt == eDmgType::SpecialGage && nValue < 0)
        return Colored(nValue, "_F").substr(3); // without the minus
    if (dt == eDmgType::SpecialGage) return "P_S" + Colored(nValue, "_W");
    if (dt == eDmgType::Heal) return Colored(nValue, "_H");
    return Colored(nValue, bCri ? "_G" : "_M");
}

std::string InLanguage(std::string_view strTemplate) {
    return fmt::format("{}{}", strTemplate, Def::GetWordCode());
}

// None for what shows nothing.
std::string TemplateFor(eDmgType dt, bool bCri) {
    // An empty name makes ProcDamageFont return before anything is copied.
    switch (dt) {
    case eDmgType::Miss: return InLanguage("pf_DamageFont_Miss");
    case eDmgType::Dodge: return InLanguage("pf_DamageFont_Dodge");
    case eDmgType::ImmuneDmg: return InLanguage("pf_DamageFont_Immune");
    case eDmgType::Takedown:
    case eDmgType::Takeoff:
    case eDmgType::ImmuneSkill:
    case eDmgType::Cooltime:
    case eDmgType::CNT: return {};
    default: return bCri ? "pf_DamageFont_Critical" : "pf_DamageFont";
    }
}

// Over a place beside a unit, as the battle's camera sees it. Its label, if it has one.
Ref<Label> Show(std::string_view strTemplate, const CUnit& unit, const Vec3& beside) {
    Ref<Object> number = UIMgr::UICamera() ? Copy(EffectMgr::GetData(strTemplate)) : nullptr;
    if (!number) return {};
    number->SetParent(UIMgr::UICamera());
    number->SetScale(1);
    number->SetZ(BehindBars);
    Ref<Anchor> anchor = number->Get<Anchor>();
    // The place is reckoned here once, from where the unit stands now.
    if (anchor && Stage::m_ActorCamera.cam)
        anchor->SetPlace(Stage::m_ActorCamera.PlaceOnScreen(unit.Position() + beside));
    Ref<Object> label = number->Find("panel/label");
    return label ? label->Get<Label>() : nullptr;
}

}

void CUnit::ProcDamageFont(eDmgType dt, int nDmg, bool bCri, float fHeight) {
    std::string strTemplate = TemplateFor(dt, bCri);
    if (strTemplate.empty()) return;
    // A little chance in place keeps the numbers of one hit from lying exactly on each other.
    Vec3 apart{Random::Between(-0.15f, 0.15f), fHeight + Random::Between(-0.1f, 0.1f), 0};
    Ref<Label> label = Show(strTemplate, *this, apart);
    bool bWord = dt == eDmgType::Miss || dt == eDmgType::Dodge || dt == eDmgType::ImmuneDmg;
    // Words keep the text of their template. Absorbed damage is shown as 0, whatever nDmg says.
    if (label && !bWord) label->SetText(NumberText(dt, dt == eDmgType::AbsorbDmg ? 0 : nDmg, bCri));
}

void CUnit::ProcExpFont(int nExp, bool bLvUp) {
    // Without experience a new level isn't shown either.
    if (nExp < 1) return;
    if (Ref<Label> label = Show("pf_DamageFont", *this, {0, 1.5f, 0})) {
        // 25 becomes " +2_G5_Gexp".
        label->SetText(fmt::format(" +{}exp", Colored(nExp, "_G")));
        label->SetEffect(LabelEffect::Outline);
        label->SetEffectColor({0.173f, 0.024f, 0.274f});
    }
    if (bLvUp) Show("UI_Unit_Lv_Up", *this, {0, 1.3f, 0});
}

void ProcActResult_DamageFont(const CActResult& r) {
    if (!IsKnown(r.target)) return;
    const DMG_INFO& dmgInfo = r.DmgInfo;
    r.target->ProcDamageFont(static_cast<eDmgType>(dmgInfo.byDmgType), dmgInfo.nDmg, dmgInfo.bCri);
    if (dmgInfo.nHeal > 0) r.target->ProcDamageFont(eDmgType::Heal, dmgInfo.nHeal);
    // For Cooltime nLifeSteal is a share of the cooldown, see ChangeCooltimes, so it mustn't rise
    // from the actor as health.
    if (!IsKnown(r.actor) || dmgInfo.byDmgType == eDmgType::Cooltime) return;
    if (dmgInfo.nLifeSteal > 0) r.actor->ProcDamageFont(eDmgType::Heal, dmgInfo.nLifeSteal);
    if (dmgInfo.nReflectDmg > 0) r.actor->ProcDamageFont(eDmgType::Dmg, dmgInfo.nReflectDmg);
}
