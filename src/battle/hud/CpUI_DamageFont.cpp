/*
 * Makes a number of up to six digit sprites over a unit, lets it pop in and fade, and has it
 * destroyed. Show places the object in the interface and then calls Set_DamageSprName, which
 * picks, sizes and lines up the digits, and Set_Animation, which moves them. That order is needed,
 * because the animation starts from the place that the layout gave to m_usEffect.
 */
#include "battle/hud/CpUI_DamageFont.h"

#include "battle/presentation/CCamera.h"
#include "core/Def.h"
#include "core/resources/ResourceMgr.h"
#include "platform/base/Random.h"
#include "ui/CpTweenCmd.h"
#include "ui/UIMgr.h"

REGISTER(CpUI_DamageFont)

namespace {

std::string_view ColorOf(eDmgType dt, bool bCri) {
    // The kind goes before the critical hit, so a critical heal is still green.
    if (dt == eDmgType::SpecialGage) return Def::DMG_FONT_BLUE;
    if (dt == eDmgType::Heal || dt == eDmgType::Resurrect) return Def::DMG_FONT_GREEN;
    return bCri ? Def::DMG_FONT_YELLOW : Def::DMG_FONT_WHITE;
}

}

void CpUI_DamageFont::Show(eDmgType dt, const Ref<CUnit>& target, int nDmg, bool bCri) {
    const Ref<Camera>& battle = Stage::m_ActorCamera.cam;
    Ref<Object> ui = UIMgr::UICamera();
    if (!target || !battle || !ui) return;
    Ref<Object> number = ResourceMgr::Instantiate("Effect", "Damage_FontR", eLoadType::AssetBundle);
    if (!number) return;
    number->SetParent(ui);
    number->SetLayerBelow(ui->Layer());
    Vec3 screen = battle->ToScreen(target->Position());
    // The unit stands in the world of the battle camera, the number in that of the interface
    // camera. The point on the screen is what links the two.
    number->SetWorldPosition(ui->Get<Camera>()->ToWorld({screen.x, screen.y, 0}));
    float fHeight = bCri && target->m_eUnitType == eUnitType::Ally ? 90.0f : 120.0f;
    Vec3 place = number->Position();
    // Up to 10 to each side at random, so that numbers that come together don't cover each other
    // exactly.
    number->SetPosition(
        {place.x + Random::Between(-10.0f, 10.0f), place.y + fHeight + Random::Between(-10.0f, 10.0f), 23});
    // Below zero it shows 0. The cut to six keeps the digits within m_usNumber.
    std::string strDigits = ToText(std::max(0, nDmg)).substr(0, 6);
    Ref<CpUI_DamageFont> font = number->Get<CpUI_DamageFont>();
    font->Set_DamageSprName(dt, strDigits, bCri);
    font->Set_Animation(strDigits.size());
    CpTweenCmd::Destroy(number, 0.75f);
}

// In a row around the middle.
void CpUI_DamageFont::Set_DamageSprName(eDmgType dt, const std::string& strDigits, bool bCri) {
    const float fSize = bCri ? 1.5f : 1.3f;
    bool bGain = dt == eDmgType::SpecialGage;
    float fWidth = 0;
    for (std::size_t i = 0; i < strDigits.size(); ++i) {
        m_usNumber[i]->SetPicture(fmt::format("{}{}", strDigits[i], ColorOf(dt, bCri)));
        // Back to the picture's own size first, so that the scale is applied to that and not to an
        // earlier size.
        m_usNumber[i]->SetNaturalSize();
        m_usNumber[i]->SetWidth(static_cast<float>(m_usNumber[i]->Width()) * fSize);
        m_usNumber[i]->SetHeight(static_cast<float>(m_usNumber[i]->Height()) * fSize);
        fWidth += static_cast<float>(m_usNumber[i]->Width());
    }
    // Digits 30, 30 and 40 wide make 100: the row starts at -50, and their middles lie at -35, -5
    // and 30.
    float fLeft = -fWidth / 2;
    m_usEffect->SetActive(bGain);
    // Its right edge touches the left edge of the first digit.
    m_usEffect->Owner().SetX(fLeft - static_cast<float>(m_usEffect->Width()) / 2);
    for (std::size_t i = 0; i < strDigits.size(); ++i) {
        auto fDigit = static_cast<float>(m_usNumber[i]->Width());
        m_usNumber[i]->Owner().SetX(fLeft + fDigit / 2);
        fLeft += fDigit;
    }
}

void CpUI_DamageFont::Set_Animation(std::size_t nDigits) {
    constexpr float Begin = 0.01f, PopIn = 0.08f, End = 0.47f, FadeOut = 0.4f;
    for (std::size_t i = 0; i < m_usNumber.size(); ++i) {
        const Ref<Sprite>& digit = m_usNumber[i];
        digit->SetActive(i < nDigits);
        // Sprites beyond the last digit are hidden and need no animation.
        if (i >= nDigits) continue;
        auto nth = static_cast<float>(i);
        digit->Owner().SetScale(2);
        digit->SetAlpha(0.4f);
        // Each digit starts a little after the one before it: the third, with nth 2, pops in at
        // 0.02 seconds and begins to fade at 0.53.
        CpTweenCmd::Scale(digit, PopIn, Vec3(1), Begin + 0.005f * nth, Curve::BounceIn);
        CpTweenCmd::Alpha(digit, PopIn, 1, Begin + 0.005f * nth);
        CpTweenCmd::Alpha(digit, FadeOut, 0, End + 0.03f * nth);
    }
    CpTweenCmd::Position(m_usEffect, FadeOut, m_usEffect->Owner().Position() + Vec3(0, 40, 0), 0.44f);
    CpTweenCmd::Alpha(m_usEffect, FadeOut, 0, 0.44f);
}
