#pragma once

#include "data/tables/UnitTbl.h"
#include "platform/ui/Sprite.h"

// Heroes and pets grow in five ways: fed, evolved, enchanted, succeeded, transcended. Each has a controller
// and a screen of its own; the player goes from one to the other by tabs and finds the same hero there.

namespace Growth {

// The hero or pet that all five are about now; 0 for nobody.
void Choose(std::int64_t Serial);
// What all of them grow: heroes, or pets, who have fewer ways.
void SetKind(eUnitDataType eUnit);

}

enum class eGrowthTab { Upgrade, Evolution, Enchant, Transcendence, Awaken, Change, Succession, CNT };

// The tabs above the five windows:
//
//     <GrowthTabs name="m_Tabs"/>
//
//     m_Tabs->UpdateUI(eGrowthTab::Enchant, UnitEnchant::m_eUnit);

class CpUI_GrowthTabs : public Component {
public:
    void UpdateUI(eGrowthTab open, eUnitDataType eUnit);

    Array<Ref<Sprite>, 7> m_aTab; // by eGrowthTab
    float m_fTabWidth = 180;      // from one to the next
    FIELDS(m_aTab, m_fTabWidth)
};
