/*
 * Decides which panels open, change places or close when the player clicks a worn item, picks
 * another or closes one of them. The thread between the steps is m_tTempEquipItemSerial: ShowWorn
 * sets it, WornBefore finds the item by it, and CloseLeft compares it with what lies on the left
 * to tell whether to step back or to finish. After equipping, selling or dismantling,
 * ShowWhatIsLeft brings the remaining panels up to date.
 */
#include "heroes/CpUI_UnitProfile.h"
#include "heroes/MedalUpgrade.h"
#include "heroes/UnitProfile.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/InvenItem.h"
#include "player/Possessions.h"
#include "tooltips/TooltipUnit.h"

// How the panels around a hero's profile take turns. What he wears lies on the left, over himself; what he
// could wear instead lies on the right, over the profile: first all of a kind in the picker, then one of
// them.

using Picker = CpUI_InvenItemPopUp;
using Purpose = TooltipItem::eUIState;
using enum eTTSide;

static void OpenPicker(eItemType type) {
    // Types up to Ring are cast straight to the tab of the same number, so the two enums have to
    // keep step; anything else lands on the weapons.
    bool bEquipment = type <= eItemType::Ring;
    Picker::Show(Picker::eUIState::Default, bEquipment ? Picker::eTab(type) : Picker::eTab::Weapon, Right);
    CpUI_InvenCardPopUp::Close();
}

static void ShowWorn(const Shared<CItem>& item) {
    UnitProfile::m_tTempEquipItemSerial = item->m_Data.Serial;
    TooltipUnit::ShowActorAndTopLayer(false);
    TooltipItem::Show(item, Purpose::UnitEquip, Left);
}

static Shared<CItem> WornBefore() {
    // Searches worn items only. What has been taken off meanwhile may not be found, so callers
    // check the result.
    return User::GetItem(UnitProfile::m_tTempEquipItemSerial, eFromType::UnitEquip);
}

static void ShowHeroAgain() {
    TooltipUnit::Show(true, UnitProfile::m_UnitInfo, TooltipUnit::eState::UnitProfile);
    TooltipUnit::ShowActorAndTopLayer(true);
}

void UnitProfile::ProcClickToolTipUnitEquipSlot(int nIdx) {
    if (nIdx < 0 || nIdx > 3 || !m_UnitInfo || !m_UnitInfo->IsValid()) return;
    const Own<CItem>& item = m_UnitInfo->equip[nIdx];
    if (item->IsValid()) {
        ShowWorn(item);
        // An item of the same kind stays on the right to be compared with the one just clicked;
        // any other would not fit the list that opens.
        bool bSameKind = TooltipItem::IsShow(Right, eTTType::Item) && TooltipItem::aItem[Right]->IsValid() &&
                         TooltipItem::aItem[Right]->m_Tbl->itemType == item->m_Tbl->itemType;
        if (!bSameKind) TooltipItem::Close(Right);
    } else {
        TooltipItem::Close();
    }
    // The number of the slot doubles as the item type.
    OpenPicker(eItemType(nIdx));
}

void UnitProfile::ClickInvenPopUpItemSlot(int nUIIdx) {
    Shared<CItem> item = Picker::GetItemByUIIdx(nUIIdx);
    if (!item || !item->IsValid()) return;
    auto nSlot = static_cast<std::size_t>(item->m_Tbl->itemType);
    // A type beyond the hero's slots has nothing worn to compare with, so only the right side
    // changes.
    if (m_UnitInfo && nSlot < m_UnitInfo->equip.size() && m_UnitInfo->equip[nSlot]->IsValid())
        ShowWorn(m_UnitInfo->equip[nSlot]);
    TooltipItem::Show(item, Purpose::Equip, Right);
}

static void CloseLeft() {
    // A reference, so that setting it to 0 below clears the remembered serial itself.
    std::int64_t& worn = UnitProfile::m_tTempEquipItemSerial;
    // If something else lies on the left, closing it first leads back to the worn item and its
    // list. Only closing the worn item itself, or finding none, goes on to show the hero again.
    if (TooltipItem::aItem[Left]->m_Data.Serial != worn) {
        if (Shared<CItem> item = WornBefore(); item && item->IsValid()) {
            TooltipItem::Show(item, Purpose::UnitEquip, Left);
            TooltipItem::Close(Right);
            return OpenPicker(item->m_Tbl->itemType);
        }
        Picker::Close();
    }
    worn = 0;
    TooltipUnit::ShowActorAndTopLayer(true);
    TooltipItem::Close(Left);
    CpUI_InvenCardPopUp::Close();
    if (TooltipItem::IsShow(Right, eTTType::Card)) TooltipItem::Close(Right);
}

static void CloseRight() {
    // Has to come before the right side closes, since it asks whether a card lies there.
    if (TooltipItem::IsShow(Left) && !TooltipItem::IsShow(Right, eTTType::Card) &&
        TooltipItem::aItem[Left]->IsValid())
        OpenPicker(TooltipItem::aItem[Left]->m_Tbl->itemType);
    TooltipItem::Close(Right);
}

void UnitProfile::ProcCloseTooltipItem(const Ref<TooltipItem>& tooltip) {
    if (tooltip) tooltip->m_eSide == Left ? CloseLeft() : CloseRight();
}

void UnitProfile::ProcCloseInvenItemPopUp() {
    // When this has led back to a workshop, the profile's panels are not touched.
    if (InvenItem::LeaveWorkshop()) return;
    ShowHeroAgain();
    Picker::Close();
    CpUI_InvenCardPopUp::Close();
    TooltipItem::Close();
    // The medal window shares this picker, so it goes too.
    MedalUpgrade::Show(false);
}

void UnitProfile::ProcCloseInvenCardPopUp() {
    if (InvenItem::LeaveWorkshop()) return;
    CpUI_InvenCardPopUp::Close();
    if (!TooltipItem::IsShow(Left, eTTType::Item)) return;
    // If this one is worn, the list of its kind simply takes the place of the cards.
    std::int64_t serial = TooltipItem::aItem[Left]->m_Data.Serial;
    if (Shared<CItem> item = User::GetItem(serial, eFromType::UnitEquip); item && item->IsValid())
        return OpenPicker(item->m_Tbl->itemType);
    // The player's own again, not the panel's copy.
    TooltipItem::Show(User::GetItem(serial), Purpose::Default, Right);
    // The item on the left wasn't worn and has just moved to the right. The remembered one returns
    // to the left, or the hero himself if it is gone.
    if (Shared<CItem> worn = WornBefore(); worn && worn->IsValid()) {
        ShowWorn(worn);
    } else {
        TooltipUnit::ShowActorAndTopLayer(true);
        TooltipItem::Close(Left);
    }
    Picker::Close();
}

static void ShowWhatIsLeft() {
    if (TooltipUnit::IsShow()) {
        TooltipUnit::UpdateUI(UnitProfile::m_UnitInfo);
        TooltipUnit::ShowActorAndTopLayer(true);
    }
    // Sorted before the picker is redrawn, which keeps its present state and tab.
    InvenSort::Sort(eInven::eItem);
    Picker::UpdateUI(Picker::m_eUIState, Picker::m_eTab);
    TooltipItem::Close();
}

void UnitProfile::PostEvent_EquipUnequipItem() {
    ShowWhatIsLeft();
    CpUI_UnitProfile::UpdateUI();
    CpUI_InvenCardPopUp::Close();
}
void UnitProfile::PostEvent_DismantleItem() { ShowWhatIsLeft(); }
void UnitProfile::PostEvent_SellItem() { ShowWhatIsLeft(); }
