#include "player/Possessions.h"
#include "tooltips/TooltipUnit.h"
#include "tour/Windows.h"

namespace {

using eState = TooltipUnit::eState;

template <eState State, int Place> void ShowHero() { TooltipUnit::Show(true, User::m_aUnit[Place], State); }

}

static const Windows heroPanel{
    {"panel-hero", ShowHero<eState::Default, 1>},
    {"panel-beside-items", ShowHero<eState::Inventory, 9>},
    {"panel-pet", [] { TooltipUnit::Show(true, User::m_aPet[0], eState::Default); }},
    {"panel-best-equipment",
     [] {
         ShowHero<eState::Inventory, 9>();
         Press(eCmd::TU_AutoEquip, 0);
     }},
    {"panel-best-menu",
     [] {
         ShowHero<eState::Inventory, 4>();
         Press(eCmd::TU_AutoEquip, 0);
         Press(eCmd::TU_SortToggle);
         Press(eCmd::TU_SetSortType, 1);
         Press(eCmd::TU_SortToggle);
     }},
    {"panel-better", // the piece goes into the place where it was
     [] {
         ShowHero<eState::Inventory, 9>();
         Press(eCmd::TU_AutoEquip, 0);
         Press(eCmd::TU_SetBestEquip);
     }},
};
static const OnScreen beside{eUI::Inven_Item, {"panel"}};
