#pragma once

#include "battle/units/CUnit.h"
#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"
#include "platform/ui/Touch.h"

// A skill on the battle screen. A touch uses it, which is the command of its button; a finger that stays
// reads what it does, and an area skill is dragged to where it is to strike.

class CpUI_SkillIcon : public Component, public TouchListener {
public:
    // Without a skill the place is locked. Nobody casts the skills of the defence dungeon.
    void SetSkill(const Ref<CUnit>& unit, Row<CSkillData> skill);
    void SetTouchable(bool bTouchable);

    // What is left of its cool time, in seconds. True when it has just become ready.
    bool ShowCooltime(float fLeft, float fTotal);
    // Nobody can use it now.
    void Cover();

    void OnPress(const TouchInfo& touch) override;
    void OnRelease(const TouchInfo& touch) override;
    void OnUpdate() override;

    // Real time from which the finger that is down reads; 0 while none waits for that.
    static inline float m_DelayTime = 0;

    Ref<Picture> m_utSkill_BG, m_utSkill_Icon;
    Ref<Sprite> m_usSkill_BG; // covers what is missing
    Ref<Label> m_ulCooltime;
    FIELDS(m_utSkill_BG, m_utSkill_Icon, m_usSkill_BG, m_ulCooltime)

private:
    void EndAiming(const TouchInfo& touch);

    Ref<CUnit> m_Unit;
    Row<CSkillData> m_SkillTbl;
    bool m_bPress = false; // held to be read
    bool m_bDrag = false;  // being aimed
};

// Seconds that are left, as a cover over an icon and as a number.
void ShowCooltime(const Ref<Sprite>& mask, const Ref<Label>& label, float fLeft, float fTotal);
// From an icon bundle, unless it is there already.
void ShowPicture(const Ref<Picture>& picture, std::string_view strBundle, std::string_view strName);
