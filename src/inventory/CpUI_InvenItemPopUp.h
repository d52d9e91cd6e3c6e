#pragma once

#include "player/model/CItem.h"
#include "tooltips/TooltipItem.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// Lets the player choose an item, a medal or a soul stone for something else: to be worn, enhanced, fed or
// mixed. The window stands beside the one that needs the item, which takes what the player touches:
//
//     using Picker = CpUI_InvenItemPopUp;
//     Picker::Show(Picker::eUIState::ItemUpgrade, Picker::eTab::Weapon, eTTSide::Right);

class CpUI_InvenItemPopUp : public Window<CpUI_InvenItemPopUp> {
public:
    enum class eUIState { Default, ItemUpgrade, MedalUpgrade, SoulStoneMix, CNT };
    // Equipment by its kind, soul stones by their element. In SoulStoneMix, Weapon shows all stones.
    enum class eTab { Weapon, Armor, Necklace, Ring, FireSS, WaterSS, TreeSS, IronSS, EarthSS, CNT };
    static inline eUIState m_eUIState = eUIState::Default;
    static inline eTab m_eTab = eTab::Weapon;
    static inline eTTSide m_eSide = eTTSide::Right; // where it was opened

    // An open window stays on its side.
    static Ref<CpUI_InvenItemPopUp> Show(eUIState state, eTab tab, eTTSide side);
    static void ChangePos(eTTSide side);
    static void Close();

    // Nothing happens while the window is closed.
    static void UpdateUI(eUIState state, eTab tab);
    // After something was chosen or has gone. The player stays where he is in the list, or begins anew.
    static void UpdateUI_ItemList(bool bResetPos);

    static void ProcClickItemSlot(int nListIdx);
    // The item in a row; none when there is none.
    static Shared<CItem> GetItemByUIIdx(int nListIdx);
};
