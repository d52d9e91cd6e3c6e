/*
 * Brings up tooltips and the windows reached from them: items, places where something is found,
 * soul scrolls, runes and small bubbles. The entries mostly go the player's way, by pressing
 * commands one after another, and use what the test player owns. An item's tooltip is opened on
 * the right side, and commands that start from a tooltip are then handed the one on that side.
 */
#include "inventory/InvenItem.h"
#include "player/Possessions.h"
#include "quests/CpUI_Attendance.h"
#include "tooltips/TooltipExplore.h"
#include "tooltips/TooltipItem.h"
#include "tour/Playing.h"
#include "tour/Windows.h"
#include "world/WorldMap.h"

namespace {

Shared<CItem> OwnOne(eItemType type) {
    // The player must own an item of this type. Items without a table row are passed over, and the
    // first match is taken.
    return *std::ranges::find_if(User::Item,
                                 [=](auto& it) { return it->m_Tbl && it->m_Tbl->itemType == type; });
}

void ShowPlacesOf(std::string_view strCode) { TooltipExplore::Show(true, ItemTbl::GetData(strCode)); }

void OpenScroll(int nPage) {
    Press(eCmd::SS_OpenSoulScroll);
    Press(eCmd::SS_ChangeSoulScroll, nPage);
}

void ShowItem(eItemType type) {
    Press(eCmd::OpenInven_Item);
    TooltipItem::Show(OwnOne(type), TooltipItem::eUIState::Default, eTTSide::Right);
}

// A touch on the nth thing that is only shown.
void Tap(std::size_t nThing) {
    // Counts from 0, and only buttons that show a tooltip: the command is compared before the
    // count goes up. So Tap(9) presses the tenth of them. With fewer buttons than that nothing is
    // pressed.
    std::size_t nSeen = 0;
    for (const Ref<CpCmd>& button : UIMgr::Instance()->Owner().GetAllBelow<CpCmd>(Inactive::Skip))
        if (button->Cmd() == eCmd::TT_ShowToolTip && nSeen++ == nThing) return button->ProcessCmd();
}

}

static const Windows tooltips{
    {"tooltips-under-the-menu",
     [] {
         ShowItem(eItemType::Weapon);
         Press(eCmd::TUI_ToggleQuickMenu);
     }},
    {"tooltips-places", [] { ShowPlacesOf("Essence00"); }},
    {"tooltips-places-mode", [] { ShowPlacesOf("UpStone00"); }},
    {"tooltips-places-bag",
     [] {
         ShowItem(eItemType::UpgradeStone);
         // ShowItem has to come first, since this takes the tooltip it opened on the right.
         CpCmd::ProcessCmd(eCmd::TI_OpenExploreInfo, {}, {}, TooltipItem::GetThis(eTTSide::Right));
     }},
    {"tooltips-places-none", [] { ShowPlacesOf("WeapA0002"); }},
    {"tooltips-scroll", [] { OpenScroll(0); }},
    {"tooltips-scroll-empty", [] { OpenScroll(1); }},
    {"tooltips-scroll-stages",
     [] {
         OpenScroll(0);
         Press(eCmd::SS_ToggleStageType);
         Press(eCmd::SS_SelectStageType, 2);
         Press(eCmd::SS_ToggleStageType);
     }},
    {"tooltips-scroll-stone",
     [] {
         OpenScroll(0);
         Press(eCmd::TU_ClickSoulStoneEquipSlot, 1);
     }},
    {"tooltips-scroll-choose",
     [] {
         OpenScroll(1);
         Press(eCmd::TU_ClickSoulStoneEquipSlot, 0);
     }},
    {"tooltips-scroll-bag", // a stone that lies in the bag
     [] {
         Press(eCmd::OpenInven_Item);
         // The same command again, now with a number that turns the bag to its soul stones. This
         // comes before the click, because slot 16 is meant among those.
         Press(eCmd::OpenInven_Item, static_cast<int>(InvenItem::eUISubState::SoulStone));
         // The click has to bring up a tooltip on the right, for the next line equips from there.
         Press(eCmd::ClickItemSlot, 16);
         CpCmd::ProcessCmd(eCmd::TI_EquipItem, {}, {}, TooltipItem::GetThis(eTTSide::Right));
     }},
    {"tooltips-scroll-price",
     [] {
         OpenScroll(1);
         Press(eCmd::TU_ClickSoulStoneEquipSlot, 1);
     }},
    {"tooltips-runes",
     [] {
         ShowItem(eItemType::Weapon);
         CpCmd::ProcessCmd(eCmd::TI_ItemResetOption, {}, {}, TooltipItem::GetThis(eTTSide::Right));
     }},
    {"tooltips-bubble-visits",
     [] {
         CpUI_Attendance::Show(true, static_cast<int>(eAttendanceType::eAT_NORMAL));
         Tap(9);
     }},
    {"tooltips-bubble-stage",
     [] {
         WorldMap::GoToStage("Stage1003");
         Tap(0);
     },
     2},
    {"tooltips-bubble-reward",
     [] {
         WorldMap::GoToStage("Stage1003");
         Tap(5);
     },
     2},
};
