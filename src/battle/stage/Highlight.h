#pragma once

#include "battle/units/CUnit.h"

// The close-up of a special skill: a portrait, the camera on the hero, everything else out of the way. A
// skill that the player has reserved gets a small one of its own.

enum class eHighlight { Start, Step_1, Step_2, End, CNT };
// NormalSolo is the small one; the teams strike together.
enum class eHighlightType { NormalSolo, Solo, Team_2, Team_3, Team_4, Team_5, CNT };
constexpr bool IsTeam(eHighlightType type) {
    return type >= eHighlightType::Team_2 && type <= eHighlightType::Team_5;
}
// What it makes of a unit: the others are faint in a large one; in a small one the hero and his targets glow.
enum class eHighlightLook { AsEver, Faint, Glowing };

namespace Stage {

inline eHighlight m_eHighlight = eHighlight::CNT; // CNT: none
inline eHighlightType m_eHighlightType = eHighlightType::CNT;
inline Ref<CUnit> m_HighlightUnit; // none of a team
inline int m_byHighlightSkillIdx = NoSlot;

// Start takes the hero, the kind and the skill's slot; nothing happens where there are no close-ups.
void ProcHighlight(eHighlight highlight, const Ref<CUnit>& attacker = {},
                   eHighlightType type = eHighlightType::Solo, int bySkillIdx = NoSlot);
inline bool IsTeamHighlight() { return IsTeam(m_eHighlightType); }
eHighlightLook HighlightLookOf(const Ref<CUnit>& unit);
// Sets the light of the place anew: after a change of the close-up, or when the player begins or ends to aim.
void ApplyLight();

}
