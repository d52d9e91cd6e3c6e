/*
 * Names the views of enchanting. A hero is chosen in Growth, the growth window is shown, and a
 * press leads on to enchanting.
 */
#include "heroes/Growth.h"
#include "player/Possessions.h"
#include "tour/Windows.h"
#include "tour/windows/Help.h"

namespace {

template <int Place> void Enchant() {
    // The hero has to be chosen before the window is shown. Place counts from 0, so Enchant<5>
    // needs at least six heroes in the account.
    Growth::Choose(User::m_aUnit[Place]->data.Serial);
    UIMgr::Show(eUI::UnitUpgrade);
    Press(eCmd::UEN_OpenUnitEnchant);
}

}

static const Windows enchanting{
    {"enchant-nobody",
     [] {
         Growth::Choose(0);
         UIMgr::Show(eUI::UnitUpgrade);
         Press(eCmd::UEN_OpenUnitEnchant);
     }},
    {"enchant", Enchant<5>},
    {"enchant-ask",
     [] {
         Enchant<5>();
         Press(eCmd::UEN_ClickUnitEnchant);
     }},
    {"enchant-help",
     [] {
         Enchant<5>();
         AskAbout(CpUI_HelpMsgBox::eHelpMsgState::UnitEnchant);
     }},
    {"enchant-done",
     [] {
         Enchant<5>();
         // Sends the window on to state 2 by command, without pressing the enchanting itself.
         Command(eCmd::UEN_OpenUnitEnchant, 2);
     },
     3},
};
