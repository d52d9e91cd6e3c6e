#pragma once

#include "data/tables/UnitTbl.h"
#include "inventory/CpUI_InvenUnitPopUp.h"
#include "platform/ui/Sprite.h"
#include "ui/commands/CpCmd.h"

// Heroes and pets grow in five ways: fed, evolved, enchanted, succeeded, transcended. Each has a controller
// and a screen of its own; the player goes from one to the other by tabs and finds the same hero there.

namespace Growth {

// The hero or pet that all five are about now; 0 for nobody.
void Choose(std::int64_t Serial);
// What all of them grow: heroes, or pets, who have fewer ways.
void SetKind(eUnitDataType eUnit);
constexpr bool IsScreen(eUI screen) { return screen >= eUI::UnitUpgrade && screen <= eUI::UnitTranscendence; }

// One who grows, one who goes for it, and what the latter wears, by their serials
struct Pair {
    std::int64_t lBase = 0, lMaterial = 0;
    Array<I64, 4> aWorn{};
    bool operator==(const Pair&) const = default;
};
Pair MakePair(std::int64_t lBase, const Shared<CUnitInfo>& material);

// What a reply has made of one of his heroes or pets; none when he has gone. What he wears stays as the game
// shows it: the player may have changed that since he asked.
Shared<CUnitInfo> Grow(const UNIT_DATA& grown, bool bPet);

// The open one of the five windows shows everybody as he is now, unless it celebrates somebody.
void UpdateUI();

// What it costs in gold, in red when the player hasn't got so much.
std::string PriceText(int nGold);
bool Wears(const CUnitInfo& unit); // any equipment
// To be said before the question whether he shall go for another one: which cards would be lost with what he
// wears. Empty when there are none.
std::string WarningOfCards(const CUnitInfo& leaver);

// The heroes of these windows stand in front of everything else. Whatever opens over them has to come nearer.
void PutAbove(const Ref<Component>& window);
void OpenPicker(CpUI_InvenUnitPopUp::eUIState state);
void ClosePicker();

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

    void OnUpdate() override;

    Array<Ref<Sprite>, 7> m_aTab; // by eGrowthTab
    Ref<CpCmd> m_helpBtn;         // explains the open one
    float m_fTabWidth = 180;      // from one to the next
    Ref<Object> m_goHeroes;       // make room for the panel that shows one of them
    FIELDS(m_aTab, m_helpBtn, m_fTabWidth, m_goHeroes)
};
