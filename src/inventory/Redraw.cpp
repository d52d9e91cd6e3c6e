/*
 * Drops the picks of heroes and pets that have gone, then has the tooltips, popups and windows
 * draw the player's possessions again. The picks go first, so that whatever draws a selection
 * afterwards no longer meets a serial that belongs to nothing. No data is passed in by the caller,
 * who must have changed the shared state before.
 */
#include "inventory/Redraw.h"

#include "heroes/CpUI_UnitProfile.h"
#include "heroes/Growth.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/CpUI_InvenUnit.h"
#include "inventory/InvenUnit.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "party/CpUI_Party.h"
#include "party/SellUnit.h"
#include "player/Possessions.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipSoulScroll.h"
#include "tooltips/TooltipUnit.h"

// Whoever has gone isn't chosen to be fed or given away any more.
static void ForgetWhoHasGone() {
    // A serial has gone when neither a hero nor a pet bears it; one of the two is enough to keep
    // the pick.
    auto hasGone = [](std::int64_t Serial) { return !User::GetUnit(Serial) && !User::GetPet(Serial); };
    std::erase_if(InvenUnit::SelectList, hasGone);
    std::erase_if(Party::m_SelectList_Unit, hasGone);
}

void RedrawPossessions() {
    ForgetWhoHasGone();
    if (TooltipUnit::IsShow()) TooltipUnit::UpdateUI(TooltipUnit::m_UnitInfo);
    TooltipUnit::Update_EquipUnequipItem();
    for (eTTSide side : {eTTSide::Left, eTTSide::Right}) TooltipItem::UpdateUI(side);
    CpUI_InvenItemPopUp::UpdateUI_ItemList(false);
    CpUI_InvenCardPopUp::UpdateUI_CardList(false);
    if (CpUI_InvenItem::IsShow()) CpUI_InvenItem::m_This->UpdateUI();
    if (CpUI_InvenUnit::IsShow()) CpUI_InvenUnit::m_This->UpdateUI();
    if (CpUI_Party::IsShow()) CpUI_Party::m_This->UpdateUI();
    if (CpUI_UnitProfile::IsShow()) CpUI_UnitProfile::UpdateUI();
    TooltipSoulScroll::UpdateUI();
    Growth::UpdateUI();
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
}
