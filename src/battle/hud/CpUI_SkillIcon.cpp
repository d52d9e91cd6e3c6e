/*
 * Draws a skill's icon with its cool time and turns touches on it into reading or aiming. A press
 * on an ordinary skill starts a wait, after which OnUpdate opens the text; a press on an area
 * skill starts SkillAreaEffect. OnRelease ends whichever of the two it was. m_DelayTime is shared
 * by all icons, while m_bPress and m_bDrag belong to the one that was touched.
 */
#include "battle/hud/CpUI_SkillIcon.h"

#include "battle/CpUI_Battle.h"
#include "battle/Stage.h"
#include "battle/presentation/CCamera.h"
#include "battle/presentation/SkillAreaEffect.h"
#include "platform/scene/Collider.h"
#include "platform/tasks/Clock.h"
#include "ui/CpTweenCmd.h"

REGISTER(CpUI_SkillIcon)

void ShowCooltime(const Ref<Sprite>& mask, const Ref<Label>& label, float fLeft, float fTotal) {
    mask->SetFillAmount(fLeft > 0 ? ShareOf(fLeft, fTotal) : 0);
    // Rounded up, so 2.1 seconds show as 3, and a 0 never appears while something is left.
    label->SetText(fLeft > 0 ? ToText(ToWhole<int>(std::ceil(fLeft))) : "");
}

void ShowPicture(const Ref<Picture>& picture, std::string_view strBundle, std::string_view strName) {
    Ref<Texture> shown = picture->UsedTexture();
    // Compares names only, so a texture that is there already isn't asked for again.
    if (!shown || shown->Name() != strName) CpTweenCmd::Texture(picture, strBundle, strName);
}

void CpUI_SkillIcon::SetSkill(const Ref<CUnit>& unit, Row<CSkillData> skill) {
    m_Unit = unit;
    m_SkillTbl = skill;
    if (skill) {
        ShowPicture(m_utSkill_BG, "UITexture_Etc", "Img_skill_round_fix");
        ShowPicture(m_utSkill_Icon, "UITexture_Icon_Skill", skill->icon);
    } else {
        ShowPicture(m_utSkill_BG, "UITexture_SkillPortrait", "Por_skill_round_fix_lock");
        ShowPicture(m_utSkill_Icon, "UITexture_SkillPortrait", "Por_Empty0000");
    }
}

void CpUI_SkillIcon::SetTouchable(bool bTouchable) { Owner().Get<Collider>()->SetEnabled(bTouchable); }

bool CpUI_SkillIcon::ShowCooltime(float fLeft, float fTotal) {
    // Read before the cover is redrawn; otherwise the moment at which it goes away would be
    // missed.
    bool bWasCovered = m_usSkill_BG->FillAmount() > 0;
    ::ShowCooltime(m_usSkill_BG, m_ulCooltime, fLeft, fTotal);
    return bWasCovered && fLeft <= 0;
}

void CpUI_SkillIcon::Cover() {
    m_usSkill_BG->SetFillAmount(1);
    m_ulCooltime->SetText("");
}

void CpUI_SkillIcon::OnPress(const TouchInfo& touch) {
    constexpr float BeforeReading = 0.2f;
    // While a finger waits on one icon, a press on another does nothing. Neither does one on a
    // locked place.
    if (m_DelayTime != 0 || !m_SkillTbl) return;
    if (m_SkillTbl->range != eSkillRange::Area) {
        m_bPress = true;
        m_DelayTime = Clock::RealTime() + BeforeReading;
    } else if (const Ref<Camera>& camera = Stage::m_ActorCamera.cam;
               camera && Stage::m_eState == Stage::eState::Battle && !SkillAreaEffect::AimedAt()) {
        // Where the finger's ray meets the ground at height 0. If it doesn't, aiming starts at the
        // origin.
        std::optional<Vec3> ground = MeetsPlane(camera->RayThrough(touch.place), Vec3(0), {0, 1, 0});
        SkillAreaEffect::Start(m_Unit, ground.value_or(Vec3(0)), m_SkillTbl, touch.finger);
        // Asks whether aiming has really begun, so that OnRelease doesn't end what never started.
        m_bDrag = SkillAreaEffect::AimedAt().has_value();
    }
}

void CpUI_SkillIcon::OnUpdate() {
    // m_bPress stays true while the finger is down, so the last test keeps the text from being
    // opened again every frame.
    if (m_bPress && Clock::RealTime() >= m_DelayTime && !CpUI_Battle::IsShowToolTip())
        CpUI_Battle::ShowToolTip(true, m_Unit, m_SkillTbl);
}

void CpUI_SkillIcon::OnRelease(const TouchInfo& touch) {
    m_DelayTime = 0;
    m_bPress = false;
    // An aimed skill has no text to close, so the rest is skipped.
    if (std::exchange(m_bDrag, false)) return EndAiming(touch);
    // The click that follows was meant for the text.
    CpUI_Battle::m_bOnRelease_Tooltip = CpUI_Battle::IsShowToolTip();
    CpUI_Battle::ShowToolTip(false);
}

// Letting go on the icon takes it back.
void CpUI_SkillIcon::EndAiming(const TouchInfo& touch) {
    constexpr float Within = 44;
    // Brought into the space of the icon's parent, in which the icon's own position is given.
    Vec3 place = Owner().Parent()->ToLocal(touch.camera->RayThrough(touch.place).origin);
    Vec3 way = glm::abs(place - Owner().Position());
    // Being outside in one direction is enough: 50 across and 10 up counts as away from the icon,
    // 40 and 40 as still on it.
    SkillAreaEffect::End(way.x > Within || way.y > Within);
}
