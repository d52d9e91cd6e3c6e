/*
 * Opens, swaps and closes the item panels, pickers and workshop windows around the inventory in
 * answer to clicks. Entering a workshop first stores the present screen in m_WayBack as a closure
 * built by the Keep functions, then puts the workshop and its picker in place of the panels.
 * LeaveWorkshop closes everything and runs that closure. The closures hold serials and not
 * pointers, so what was enhanced or mixed away is looked up afresh on the way back.
 * InvenItem::m_tTempEquipItemSerial tells the closing code which worn item the left side belongs
 * to.
 */
#include "crafting/CardMix.h"
#include "crafting/ItemUpgrade.h"
#include "crafting/SoulStoneMix.h"
#include "heroes/MedalUpgrade.h"
#include "heroes/UnitProfile.h"
#include "inventory/CpUI_InvenCardPopUp.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/Kinds.h"
#include "inventory/SellBox.h"
#include "player/Possessions.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/UIMgr.h"
#include "ui/commands/Commands.h"

// The panels and pickers that share the screen with the inventory, and which of them make room for each
// other. On the right is what the player has touched in a list, or the picker; on the left what a hero wears,
// in front of that hero.

using enum eTTSide;

namespace {

using Picker = CpUI_InvenItemPopUp;

void HideHero() { TooltipUnit::Show(false, {}, TooltipUnit::eState::Default); }

// Where the player was before he went to enhance or mix something.
std::function<void()> m_WayBack;

// Has to run while the hero is still shown, since his serial, pet flag and state are copied now
// and he is looked up only when the closure runs. Without a hero it returns a closure that does
// nothing, so the caller needs no test.
std::function<void()> KeepHero() {
    if (!TooltipUnit::IsShow()) return [] {};
    const CUnitInfo& hero = *TooltipUnit::m_UnitInfo;
    return [Serial = std::int64_t(hero.data.Serial), bPet = hero.IsPet(), state = TooltipUnit::m_eState] {
        TooltipUnit::Show(true, User::GetUnit(Serial, bPet), state);
    };
}

// False when what the panel showed has gone.
std::function<bool()> KeepPanel(eTTSide side) {
    // An empty side counts as success; only a panel that showed something can make the way back
    // fail.
    if (!TooltipItem::IsShow(side)) return [] { return true; };
    TooltipItem::eUIState menu = TooltipItem::GetThis(side)->m_eMenu;
    if (TooltipItem::aTTType[side] == eTTType::Card)
        return [=, Serial = std::int64_t(TooltipItem::aCard[side]->m_Data.Serial)] {
            return bool(TooltipItem::Show(User::GetCard(Serial), menu, side));
        };
    return [=, Serial = std::int64_t(TooltipItem::aItem[side]->m_Data.Serial)] {
        Shared<CItem> item = User::GetItem(Serial);
        // The serial may belong to a soul stone, so the stones are searched when no item has it.
        return bool(TooltipItem::Show(item ? item : User::GetSoulStone(Serial), menu, side));
    };
}

std::function<void()> KeepPickers() {
    bool bItems = Picker::IsShow(), bCards = CpUI_InvenCardPopUp::IsShow();
    // The side is read from m_This only while the picker is open. Both pickers come back in their
    // Default state, whatever state they had before.
    return [=, tab = Picker::m_eTab, side = bItems ? Picker::m_This->m_eSide : Right] {
        if (bItems) Picker::Show(Picker::eUIState::Default, tab, side);
        if (bCards) CpUI_InvenCardPopUp::Show(Right, CpUI_InvenCardPopUp::eUIState::Default);
    };
}

// Call this before anything is hidden or opened, because each Keep function reads what is on the
// screen at that moment.
void KeepWayBack() {
    m_WayBack = [hero = KeepHero(), left = KeepPanel(Left), right = KeepPanel(Right), pickers = KeepPickers(),
                 worn = InvenItem::m_tTempEquipItemSerial,
                 wornInProfile = UnitProfile::m_tTempEquipItemSerial] {
        hero();
        // When the thing on either side has gone, the panels are closed and neither the pickers
        // nor the worn serials are restored.
        if (!left() || !right()) return TooltipItem::Close();
        if (TooltipItem::IsShow(Left)) TooltipUnit::ShowActorAndTopLayer(false);
        pickers();
        InvenItem::m_tTempEquipItemSerial = worn;
        UnitProfile::m_tTempEquipItemSerial = wornInProfile;
    };
}

// Equipment of the same kind as this, or weapons.
void OpenPicker(int nItemType) {
    // Equipment slots are passed in here as item types too, so the numbers of slots, types and
    // picker tabs have to agree up to Ring. Anything outside that range opens tab 0.
    bool bEquipment = nItemType >= 0 && nItemType <= int(eItemType::Ring);
    Picker::Show(Picker::eUIState::Default, Picker::eTab(bEquipment ? nItemType : 0), Right);
}

// Null is how the callers tell that an item isn't worn by a hero, or no longer.
Shared<CItem> WornItem(std::int64_t Serial) {
    Shared<CItem> worn = User::GetItem(Serial, eFromType::UnitEquip);
    return worn && worn->IsValid() ? worn : nullptr;
}

// While the picker for the panel's own kind is open, only the right panel goes and the player can
// choose again. Otherwise both panels go, and after a card the item picker goes with them.
void CloseRightPanel() {
    bool bCard = TooltipItem::aTTType[Right] == eTTType::Card;
    bool bPicker = bCard ? CpUI_InvenCardPopUp::IsShow() : Picker::IsShow();
    if (bPicker) return TooltipItem::Close(Right);
    if (bCard) Picker::Close();
    TooltipItem::Close();
}

// Steps back by one stage. With 7 remembered as the worn serial and 9 in the left panel, closing 9
// shows 7 again if it is still worn, with a picker of its type on the right. Closing 7 itself sets
// the serial to 0 and brings the hero back to the front. A picker that was opened on the left
// stays, and only the panel closes.
void CloseLeftPanel() {
    if (Picker::IsShow() && Picker::m_This->m_eSide == Left) return TooltipItem::Close(Left);
    std::int64_t& rWorn = InvenItem::m_tTempEquipItemSerial;
    if (TooltipItem::aItem[Left]->m_Data.Serial != rWorn) {
        if (Shared<CItem> worn = WornItem(rWorn)) {
            TooltipItem::Show(worn, TooltipItem::eUIState::UnitEquip, Left);
            TooltipItem::Close(Right);
            OpenPicker(int(worn->m_Tbl->itemType));
            return CpUI_InvenCardPopUp::Close();
        }
        Picker::Close();
    } else {
        TooltipUnit::ShowActorAndTopLayer(true);
        rWorn = 0;
    }
    TooltipItem::Close(Left);
    CpUI_InvenCardPopUp::Close();
    if (TooltipItem::IsShow(Right, eTTType::Card)) TooltipItem::Close(Right);
}

}

namespace InvenItem {

bool HasCompanions() {
    return TooltipItem::IsShow(Left) || TooltipItem::IsShow(Right) || Picker::IsShow() ||
           CpUI_InvenCardPopUp::IsShow();
}
// Closes the workshops as well but leaves m_WayBack alone, so that LeaveWorkshop can still run it
// afterwards.
void CloseCompanions() {
    SellBox::Close();
    Picker::Close();
    CpUI_InvenCardPopUp::Close();
    TooltipItem::Close();
    ItemUpgrade::Show(false);
    CardMix::Show(false);
    SoulStoneMix::Show(false);
}

// True means that a workshop was open and has been left, so the caller has nothing more to close.
bool LeaveWorkshop() {
    if (!ItemUpgrade::IsShow() && !CardMix::IsShow() && !SoulStoneMix::IsShow()) return false;
    // Closing comes first, or it would take away again what the way back reopens. The exchange
    // empties m_WayBack before the call, so a stored way back runs only once.
    CloseCompanions();
    if (auto back = std::exchange(m_WayBack, nullptr)) back();
    return true;
}

void ProcCloseTooltipItem(const Ref<Component>& component) {
    if (auto panel = As<TooltipItem>(component))
        panel->m_eSide == Right ? CloseRightPanel() : CloseLeftPanel();
}

// Equipment

void ProcClickToolTipUnitEquipSlot(int nIdx) {
    const Shared<CUnitInfo>& hero = TooltipUnit::m_UnitInfo;
    if (nIdx < 0 || nIdx > int(eEquipSlot::Ring) || !hero || !hero->IsValid()) return;
    if (const Shared<CItem>& worn = hero->equip[nIdx]; worn->IsValid()) {
        TooltipUnit::ShowActorAndTopLayer(false);
        // CloseLeftPanel compares with this serial to tell the worn item from another one shown in
        // its place.
        m_tTempEquipItemSerial = worn->m_Data.Serial;
        TooltipItem::Show(worn, TooltipItem::eUIState::UnitEquip, Left);
        // Both stay side by side, to be compared.
        if (TooltipItem::IsShow(Right, eTTType::Item) &&
            TooltipItem::aItemTbl[Right]->itemType == worn->m_Tbl->itemType)
            return;
    } else {
        TooltipItem::Close(Left);
    }
    // Reached with an empty slot, or when the right panel has nothing of the same type to compare.
    // The right side is then given to a picker for this slot.
    TooltipItem::Close(Right);
    OpenPicker(nIdx);
    CpUI_InvenCardPopUp::Close();
}

// Brings the screen up to date after a hero's equipment has changed. The sort stands before the
// picker's UpdateUI, because that copies the order of the items.
void PostEvent_EquipUnequipItem(int nEquipSlot) {
    if (TooltipUnit::IsShow()) {
        TooltipUnit::UpdateUI(TooltipUnit::m_UnitInfo);
        TooltipUnit::ShowActorAndTopLayer(true);
    }
    if (!Picker::IsShow()) Picker::Show(Picker::eUIState::Default, Picker::eTab(nEquipSlot), Right);
    InvenSort::Sort(eInven::eItem);
    Picker::UpdateUI(Picker::m_eUIState, Picker::m_eTab);
    if (IsShow()) CpUI_InvenItem::m_This->UpdateUI();
    TooltipItem::Close();
    CpUI_InvenCardPopUp::Close();
}

void ProcCloseInvenItemPopUp() {
    if (!LeaveWorkshop()) CloseCompanions();
}

void ProcCloseInvenCardPopUp() {
    if (LeaveWorkshop()) return;
    if (UISubState() == eUISubState::Card) {
        if (TooltipItem::IsShow(Left, eTTType::Item)) TooltipItem::Close(Left);
        Picker::Close();
    } else if (!TooltipItem::IsShow(Left, eTTType::Item)) {
        // opened by itself
    } else if (Shared<CItem> worn = WornItem(TooltipItem::aItem[Left]->m_Data.Serial)) {
        OpenPicker(int(worn->m_Tbl->itemType));
    } else {
        // The item isn't worn, so it moves to the right, where touched things are shown. Show
        // reads aItem[Left] and therefore comes before the left panel is closed.
        TooltipUnit::ShowActorAndTopLayer(true);
        TooltipItem::Show(TooltipItem::aItem[Left], TooltipItem::eUIState::Default, Right);
        TooltipItem::Close(Left);
        Picker::Close();
    }
    CpUI_InvenCardPopUp::Close();
}

// Enhancing

void ProcShowItemUpgrade(const Ref<Component>& component) {
    auto panel = As<TooltipItem>(component);
    Shared<CItem> item = panel ? User::GetItem(TooltipItem::aItem[panel->m_eSide]->m_Data.Serial) : nullptr;
    // Tested before KeepWayBack, so a failed lookup leaves the screen and the stored way back as
    // they were.
    if (!item || !item->IsValid()) return;
    KeepWayBack();
    // The upgrade begins before the picker opens, because in this state the picker asks
    // ItemUpgrade how many of each item are still free.
    ItemUpgrade::Begin(item);
    HideHero();
    TooltipItem::Close();
    CpUI_InvenCardPopUp::Close();
    Picker::Show(Picker::eUIState::ItemUpgrade, Picker::eTab::Weapon, Right);
    // Show places only a window that it has just opened; one that was open already has to be moved
    // here.
    Picker::ChangePos(Right);
}

void ProcClickItemUpgradeItemSlot(int nIdx) {
    // Both windows send their slot clicks here, and the medal window has precedence while it is
    // open.
    MedalUpgrade::IsShow() ? MedalUpgrade::ClickItemSlot(nIdx) : ItemUpgrade::ClickItemSlot(nIdx);
    Picker::UpdateUI_ItemList(false);
}

// Mixing

void ProcShowCardMix() {
    KeepWayBack();
    CardMix::Show(true);
    HideHero();
    TooltipItem::Close();
    CpUI_InvenCardPopUp::Show(Right, CpUI_InvenCardPopUp::eUIState::CardMix);
    Picker::Close();
}
void ProcClickCardMixCardSlot(int nIdx) {
    CardMix::ClickCardSlot(nIdx);
    CpUI_InvenCardPopUp::UpdateUI_CardList(false);
}

void ProcShowSoulStoneMix() {
    KeepWayBack();
    // Shown before the picker is filled, which asks SoulStoneMix which stones are already in the
    // mix.
    SoulStoneMix::Show(true);
    Picker::Show(Picker::eUIState::SoulStoneMix, Picker::eTab::Weapon, Right);
    HideHero();
    TooltipItem::Close();
    CardMix::Show(false);
    CpUI_InvenCardPopUp::Close();
}
void ProcClickSoulStoneMixSoulStoneSlot(int nIdx) {
    SoulStoneMix::ClickSoulStoneSlot(nIdx);
    Picker::UpdateUI_ItemList(false);
}

}

// By the open tab; the soul scrolls have nothing but stones.
void Cmd_II_ShowMixMenu() {
    // At the soul scrolls the open tab doesn't matter. Elsewhere the command does nothing on tabs
    // other than stones and cards.
    if (UIMgr::CurUIState() == eUI::SoulScroll ||
        InvenItem::UISubState() == InvenItem::eUISubState::SoulStone)
        InvenItem::ProcShowSoulStoneMix();
    else if (InvenItem::UISubState() == InvenItem::eUISubState::Card)
        InvenItem::ProcShowCardMix();
}
void Cmd_CM_OpenCardMix() { InvenItem::ProcShowCardMix(); }
void Cmd_SSM_OpenSoulStoneMix() { InvenItem::ProcShowSoulStoneMix(); }
