#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"
#include "platform/ui/Sprite.h"

// A line about a skill: what it is, what it does and what its next level costs. The hero's profile,
// succession and the party's window fill it.

class CpUI_SkillSlot : public Component {
public:
    Ref<Object> m_goSkillInfo;
    Ref<Sprite> m_usSkillFrame;
    Ref<Picture> m_utSkillIcon; // of the bundle "UITexture_Icon_Skill"
    Ref<Label> m_ulSkillName, m_ulSkillType, m_ulSkillDesc, m_ulSkillContents;

    // The next level: its price and the button, or why there is none
    Ref<Label> m_ulCostValue, m_ulSkillTerm;
    Ref<Sprite> m_usGold, m_usSkillBtn;
    Ref<Object> m_goSkillEnable, m_goSkillDisable;
    Ref<Sprite> m_usSkillLevelUp, m_usSkillLevelDown;
    FIELDS(m_goSkillInfo, m_usSkillFrame, m_utSkillIcon, m_ulSkillName, m_ulSkillType, m_ulSkillDesc,
           m_ulSkillContents, m_ulCostValue, m_ulSkillTerm, m_usGold, m_usSkillBtn, m_goSkillEnable,
           m_goSkillDisable, m_usSkillLevelUp, m_usSkillLevelDown)
};
