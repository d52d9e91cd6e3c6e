#pragma once

#include "battle/hud/CpUI_SkillIcon.h"

// A hero on the battle screen, with his health, his two skills and his special skill. In the real-time raid
// also a row in the list of players, who have no skills there.

class CpUI_Battle_Unit : public Component {
public:
    // By his place among the allies.
    void ShowHero(const Ref<CUnit>& hero, int nAlly);
    void ShowPlayer(const Ref<CUnit>& hero, std::string_view strPlayer);

    void Update_HpGage();
    void Update_SkillCoolTime();
    // True when it has just filled up.
    bool UpdateSpecialGage();
    // The button of a skill slot; none for those that the player can't use.
    Ref<CpUI_SkillIcon> IconOf(int nSkillIdx) const;

    Ref<CUnit> m_Unit;

    Array<Ref<CpUI_SkillIcon>, 3> m_CpUI_SkillIcon; // the last is the special skill
    Ref<Picture> m_UnitIcon, m_utProfile_BG;
    Ref<Sprite> m_usHp_Green, m_usHp_Red, m_usHP_White;
    Ref<Sprite> m_Special;
    Ref<Object> m_Skill_ActiveEfx; // he can use skills
    Ref<Label> m_ulPlayerName;
    Ref<Sprite> m_usRTR_Gague_BG;
    FIELDS(m_CpUI_SkillIcon, m_UnitIcon, m_utProfile_BG, m_usHp_Green, m_usHp_Red, m_usHP_White, m_Special,
           m_Skill_ActiveEfx, m_ulPlayerName, m_usRTR_Gague_BG)
};

// The slots of a unit that the player uses, in the order of the buttons.
inline constexpr Array<int, 3> SkillButtons{{0, 1, SpecialSkill}};

// What is left of somebody's health, while the loss goes on for a moment. It never rises again.
void TrailHealth(Sprite& after, float fHealth);
