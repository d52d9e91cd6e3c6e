#include "tooltips/TooltipUnit.h"
#include "tour/Windows.h"
#include "tour/windows/Bag.h"

// The hero's panel beside the bag.

template <int Row> static void ShowHero() {
    // The rows of a new list are numbered from its top.
    if (TooltipUnit::m_This) Destroy(&TooltipUnit::m_This->Owner());
    Bag::Open();
    Bag::Tap("WeapA0002");
    Press(eCmd::TU_ClickUnitSlot, Row);
}

static const Windows heroPanel{
    {"panel-beside-items", ShowHero<3>},
    {"panel-best-equipment",
     [] {
         ShowHero<7>();
         Press(eCmd::TU_AutoEquip, 0);
     }},
    {"panel-best-menu",
     [] {
         ShowHero<4>();
         Press(eCmd::TU_AutoEquip, 0);
         Press(eCmd::TU_SortToggle);
         Press(eCmd::TU_SetSortType, 1);
         Press(eCmd::TU_SortToggle);
     }},
    {"panel-better", // the piece goes into the place where it was
     [] {
         ShowHero<7>();
         Press(eCmd::TU_AutoEquip, 0);
         Press(eCmd::TU_SetBestEquip);
     }},
};
