#include "battle/presentation/CCamera.h"
#include "battle/presentation/EffectMgr.h"
#include "battle/presentation/HeadInfo.h"
#include "battle/units/ActResultSteps.h"
#include "battle/units/CActResult.h"
#include "battle/units/CpActCtrl.h"
#include "core/Def.h"
#include "core/resources/ResourceMgr.h"
#include "platform/assets/Assets.h"
#include "platform/base/Random.h"
#include "platform/tasks/Clock.h"
#include "platform/ui/Anchor.h"
#include "platform/ui/Label.h"
#include "ui/UIMgr.h"

// Numbers and words that rise from a unit, those of what the player's own heroes lose in red. Each character
// of a number is followed by the colour in which the font has it: 125 of damage is "1_M2_M5_M".

namespace {

constexpr float BehindBars = 30; // who is losing must be seen in the thick of it, too

std::string Colored(int nValue, std::string_view color) {
    std::string text;
    for (char digit : fmt::to_string(nValue)) text.append(1, digit).append(color);
    return text;
}

std::string NumberText(eDmgType dt, int nValue, bool bCri) {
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

struct Risen {
    Ref<Object> number;
    const CUnit* unit = nullptr; // only to compare
    Vec2 place;                  // in fractions of the screen
    float fTime = 0;
};
List<Risen> m_aRisen;

// The next blow's number takes the place of the last one's, or they would pile up over the fight.
void MakeWay(const CUnit& unit) {
    constexpr float SameBlow = 0.2f;
    for (const Risen& one : m_aRisen)
        if (one.number && one.unit == &unit && Clock::Time() - one.fTime > SameBlow) Destroy(one.number);
    std::erase_if(m_aRisen, [](const Risen& one) { return !one.number; });
}

// Those that rise together stand above each other, or nobody could read them. The highest rise no farther
// than the screen's upper row.
Vec2 FindRoom(Vec2 place) {
    constexpr float Highest = 0.8f;
    constexpr Vec2 Size{0.07f, 0.041f};
    place.y = std::min(place.y, Highest);
    Vec2 found = place;
    for (int nLine : {0, 1, 2, -1, 3, -2, -3}) {
        Vec2 tried = place + Vec2(0, Size.y * static_cast<float>(nLine));
        bool bFree = tried.y <= Highest && std::ranges::none_of(m_aRisen, [&](const Risen& one) {
                         return glm::all(glm::lessThan(glm::abs(one.place - tried), Size));
                     });
        if (!bFree) continue;
        found = tried;
        break;
    }
    return found;
}

// Over everybody, but not before the faces of the tall.
float HeadOf(const CUnit& unit) {
    return unit.m_ActCtrl ? unit.m_ActCtrl->Dummy_Head->WorldPosition().y - unit.Position().y : 0;
}
bool IsTall(const CUnit& unit, float fHeight) { return HeadOf(unit) > fHeight; }

// Above the unit's bar and its icons.
Vec2 AboveBar(const CUnit& unit, Vec2 place) {
    constexpr float Bar = 0.025f, Icons = 0.03f;
    const Ref<HeadInfo>& bar = unit.m_HeadInfo;
    if (!bar || IsTall(unit, 1.5f)) return place;
    bool bIcons = bar->m_aBuff[0]->Owner().IsActiveSelf();
    return {place.x, std::max(place.y, bar->m_HeadInfoRoot->Place().y + Bar + (bIcons ? Icons : 0))};
}

// Over a place beside a unit, as the battle's camera sees it. Its label, if it has one.
Ref<Label> Show(std::string_view strTemplate, const CUnit& unit, const Vec3& beside) {
    Ref<Object> number = UIMgr::UICamera() ? Copy(EffectMgr::GetData(strTemplate)) : nullptr;
    if (!number) return {};
    number->SetParent(UIMgr::UICamera());
    number->SetScale(1);
    number->SetZ(BehindBars);
    Ref<Anchor> anchor = number->Get<Anchor>();
    if (anchor && Stage::m_ActorCamera.cam) {
        MakeWay(unit);
        Vec2 place = Stage::m_ActorCamera.PlaceOnScreen(unit.Position() + beside);
        anchor->SetPlace(FindRoom(AboveBar(unit, place)));
        m_aRisen.push_back({number, &unit, anchor->Place(), Clock::Time()});
    }
    Ref<Object> label = number->Find("panel/label");
    return label ? label->Get<Label>() : nullptr;
}

float FitTo(const CUnit& unit, float fHeight) {
    constexpr float Chest = 0.4f;
    return IsTall(unit, fHeight) ? HeadOf(unit) * Chest : fHeight;
}

}

void CUnit::ProcDamageFont(eDmgType dt, int nDmg, bool bCri, float fHeight) {
    std::string strTemplate = TemplateFor(dt, bCri);
    if (strTemplate.empty()) return;
    Vec3 apart{Random::Between(-0.15f, 0.15f), FitTo(*this, fHeight) + Random::Between(-0.1f, 0.1f), 0};
    Ref<Label> label = Show(strTemplate, *this, apart);
    bool bWord = dt == eDmgType::Miss || dt == eDmgType::Dodge || dt == eDmgType::ImmuneDmg;
    if (label && dt == eDmgType::Dmg && m_eUnitType == eUnitType::Ally)
        label->SetFont(As<Font>(ResourceMgr::Load("Effect", "OwnNumbers", eLoadType::AssetBundle)));
    if (label && !bWord) label->SetText(NumberText(dt, dt == eDmgType::AbsorbDmg ? 0 : nDmg, bCri));
}

void CUnit::ProcExpFont(int nExp, bool bLvUp) {
    if (nExp < 1) return;
    if (Ref<Label> label = Show("pf_DamageFont", *this, {0, 1.5f, 0})) {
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
    if (!IsKnown(r.actor) || dmgInfo.byDmgType == eDmgType::Cooltime) return;
    if (dmgInfo.nLifeSteal > 0) r.actor->ProcDamageFont(eDmgType::Heal, dmgInfo.nLifeSteal);
    if (dmgInfo.nReflectDmg > 0) r.actor->ProcDamageFont(eDmgType::Dmg, dmgInfo.nReflectDmg);
}
