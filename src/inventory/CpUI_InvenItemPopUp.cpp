/*
 * Offers the player things for one purpose at a time and passes on the one he touches. m_eUIState
 * chooses a row of the purposes table, and filtering, counting and taking go through that row by
 * way of Current(). UpdateUI sets the state and the tab before UpdateUI_ItemList filters by them.
 * m_aPlaces keeps the order in which things lay when the list was begun, and m_aInvenItem holds
 * what is offered from it now. After each take the list is filtered again.
 */
#include "inventory/CpUI_InvenItemPopUp.h"

#include "crafting/ItemUpgrade.h"
#include "crafting/SoulStoneMix.h"
#include "data/KW.h"
#include "heroes/MedalUpgrade.h"
#include "inventory/Kinds.h"
#include "inventory/Places.h"
#include "player/Possessions.h"
#include "quests/Tutorial.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"
#include "ui/Rows.h"
#include "ui/Tabs.h"

REGISTER(CpUI_InvenItemPopUp)

namespace {

using eTab = CpUI_InvenItemPopUp::eTab;

bool IsForUpgrade(const CItem& item, eTab) {
    return IsEquipment(*item.m_Tbl) || item.m_Tbl->itemType == eItemType::UpgradeStone;
}
// Tabs and item types share their numbers, so they are compared directly. Soul stones go by
// subtype from FireSS on: the tab FireSS + 2 offers those with nSubType 2, and the tabs before
// FireSS offer all stones.
bool IsOnTab(const CItem& item, eTab tab) {
    if (item.m_Tbl->itemType != eItemType::SoulStone) return int(item.m_Tbl->itemType) == int(tab);
    return tab < eTab::FireSS || item.m_Tbl->nSubType == int(tab) - int(eTab::FireSS);
}

void ShowPanel(const Shared<CItem>& item) {
    TooltipItem::Show(item, TooltipItem::eUIState::Equip, CpUI_InvenItemPopUp::m_This->m_eSide);
}
void TakeForUpgrade(const Shared<CItem>& item) {
    // An upgrade stone needs a target to be used on. Without one the player gets a notice, and
    // neither the selection nor the lesson goes on.
    if (!ItemUpgrade::Target() && item->m_Tbl->itemType == eItemType::UpgradeStone)
        return MsgBox::Notice(KW::Get("STR_ITUPGRADE_22_00"));
    ItemUpgrade::ProcSelectItemInInvenItemPopUp(item);
    using enum eTutorial_1;
    Tutorial::StartTutorialAfter(Upgrade_Item_0, Upgrade_Item_3, Upgrade_Item_4);
}
// A soul scroll takes its stones from their panel.
void TakeSoulStone(const Shared<CItem>& stone) {
    if (SoulStoneMix::IsShow()) return SoulStoneMix::ProcSelectSoulStoneInInvenItemPopUp(stone);
    TooltipItem::Show(stone, TooltipItem::eUIState::Default, eTTSide::Right);
}

bool Always(const CItem&, eTab) { return true; }
bool IsInMix(const CItem& stone) { return SoulStoneMix::IsInSelectedSoulStones(stone.m_Data.Serial); }
int CountOf(const CItem& item) { return item.m_Data.nCount; }
// Each stone counts as one, so a stone in the mix has none free and drops out of the list.
int CountOfStone(const CItem& stone) { return IsInMix(stone) ? 0 : 1; }

// Which items the player chooses from, and who takes them.
struct Purpose {
    eShowType tab;             // where they lie
    std::string_view strTitle; // none where tabs stand in its place
    std::string_view strEmpty;
    bool (*offers)(const CItem& item, eTab tab);
    int (*free)(const CItem& item); // how many aren't taken yet
    void (*take)(const Shared<CItem>& item);
};

// Indexed by m_eUIState, so the rows have to follow the order of that enum, and each state that is
// used needs its row here.
const Purpose purposes[] = {
    {eShowType::ITEM, "", "STR_PICK_EMPTY", IsOnTab, CountOf, ShowPanel},
    {eShowType::ITEM, "STR_INVEN_ITEM", "STR_PICK_EMPTY", IsForUpgrade, ItemUpgrade::FreeCount,
     TakeForUpgrade},
    {eShowType::MEDAL, "STR_GRADE0014", "STR_PICK_EMPTY", Always, MedalUpgrade::FreeCount,
     MedalUpgrade::ProcSelectItemInInvenItemPopUp},
    {eShowType::SOULSTONE, "STR_SOUL_STONE_00", "STR_PICK_NO_STONE", IsOnTab, CountOfStone, TakeSoulStone},
};
const Purpose& Current() { return purposes[int(CpUI_InvenItemPopUp::m_eUIState)]; }

}

Ref<CpUI_InvenItemPopUp> CpUI_InvenItemPopUp::Show(eUIState state, eTab tab, eTTSide side) {
    if (!m_This && Open()) {
        m_This->m_eSide = side;
        ChangePos(side);
    }
    if (!m_This) return {};
    using enum eTutorial_0;
    if (Tutorial::IsTutorialIng(eTutorial_1::Upgrade_Item_3)) { // whetstones come before equipment
        InvenSort::m_Sort_Item = eSortItem::Type;
        InvenSort::m_Sort_Item_HighLow = eHighLow::Low;
    }
    // Sorting has to come before UpdateUI, which copies the order of the items into m_aPlaces.
    InvenSort::Sort(eInven::eItem);
    if (Tutorial::IsTutorialIng(Equip_Item_2)) // which goes on with the first in the list
        User::GetBestItem(TooltipUnit::m_UnitInfo, eEquipSlot::Weapon, eSortBestItem::Standard);
    UpdateUI(state, tab);
    Tutorial::StartTutorialAfter(Equip_Item_0, Equip_Item_2, Equip_Item_3);
    return m_This;
}

void CpUI_InvenItemPopUp::ChangePos(eTTSide side) {
    if (m_This) m_This->m_goMoveRoot->SetPosition(PlaceOnSide(side));
}

void CpUI_InvenItemPopUp::Close() { Window::Close(true); }

void CpUI_InvenItemPopUp::OnCreated() {
    MakeRows<CpUI_ItemSlot>(&m_CpUIList_Item->Owner(), "pf_Inven_Item_PopUp_Slot", m_aItem);
    m_CpUIList_Item->onUpdateList = [this](int nListIdx, int nDataIdx) {
        UpdateUI_Slot_Item(nListIdx, nDataIdx);
    };
}

void CpUI_InvenItemPopUp::UpdateUI(eUIState state, eTab tab) {
    if (!m_This) return;
    // CNT asks for no particular tab: the same state keeps its tab, and another one begins with
    // Weapon. The comparison has to stand before m_eUIState is overwritten, or each state would
    // look unchanged.
    if (tab >= eTab::CNT) tab = state == m_eUIState ? m_eTab : eTab::Weapon;
    m_eUIState = state;
    m_eTab = tab;
    std::string_view strTitle = Current().strTitle;
    m_This->m_goTab->SetActive(strTitle.empty());
    m_This->m_usTitleBG->SetActive(!strTitle.empty());
    if (strTitle.empty())
        ShowTabs(m_This->m_aTabBg, tab);
    else
        m_This->m_ulTitle->SetText(KW::Get(strTitle));
    UpdateUI_ItemList(true);
}

void CpUI_InvenItemPopUp::UpdateUI_ItemList(bool bResetPos) {
    if (!m_This) return;
    const Purpose& purpose = Current();
    const Kind& kind = KindOf(purpose.tab);
    // The order is copied only when the list begins anew. Later refreshes filter the same copy, so
    // sorting the inventory meanwhile doesn't shift the rows, and things gained meanwhile appear
    // only after the next reset.
    if (bResetPos) m_This->m_aPlaces = *kind.aItem;
    List<Shared<CItem>>& offered = m_This->m_aInvenItem;
    offered.clear();
    for (const Shared<CItem>& item : m_This->m_aPlaces)
        if (item->IsValid() && purpose.offers(*item, m_eTab) && purpose.free(*item) > 0)
            offered.push_back(item);
    // Here stones of all subtypes stand together, so the best grades go first. Only the offered
    // ones are reordered, and m_aPlaces stays as it was copied.
    if (m_eUIState == eUIState::SoulStoneMix && m_eTab < eTab::FireSS)
        Sort(offered, [](const Shared<CItem>& lhs, const Shared<CItem>& rhs) {
            return InvenSort::CompareItems(eSortItem::Grade, eHighLow::High, lhs, rhs);
        });

    m_This->m_ulEmpty->SetActive(offered.empty());
    m_This->m_ulEmpty->SetText(KW::Get(purpose.strEmpty));
    m_This->m_nInvenSlotCnt = kind.places();
    if (bResetPos) return m_This->m_CpUIList_Item->ShowFromStart(m_This->m_nInvenSlotCnt);
    m_This->m_CpUIList_Item->Refresh(m_This->m_nInvenSlotCnt);
}

void CpUI_InvenItemPopUp::UpdateUI_Slot_Item(int nListIdx, int nDataIdx) {
    const Ref<CpUI_ItemSlot>& row = m_aItem[nListIdx];
    Shared<CItem> item = ShowPlace(row, m_aInvenItem, m_nInvenSlotCnt, nDataIdx);
    if (!item) return;
    // The row shows what is still free and not what is owned. In the plain state the two are the
    // same.
    row->UpdateCount(Current().free(*item));
    row->m_Mask->SetActive(IsCovered(*item));
}

// What the shown hero can't wear, and what can't be mixed with what is chosen already.
bool CpUI_InvenItemPopUp::IsCovered(const CItem& item) const {
    // Only a picker on the right covers what the hero can't wear; on the left, or without a hero,
    // nothing is covered in this state.
    if (m_eUIState == eUIState::Default)
        return m_eSide == eTTSide::Right && TooltipUnit::m_UnitInfo &&
               !CUnitInfo::CanEquip(TooltipUnit::m_UnitInfo->tbl, item.m_Tbl);
    if (m_eUIState != eUIState::SoulStoneMix) return false;
    auto chosen =
        std::ranges::find_if(User::SoulStone, [](const Shared<CItem>& stone) { return IsInMix(*stone); });
    // The first stone found in the mix stands for them all. With none chosen yet, find_if returns
    // end() and no stone is covered.
    return chosen != User::SoulStone.end() && (*chosen)->m_Tbl != item.m_Tbl;
}

Shared<CItem> CpUI_InvenItemPopUp::GetItemByUIIdx(int nListIdx) {
    if (!m_This) return {};
    const Shared<CItem>* item = EntryOf(m_This->m_CpUIList_Item, nListIdx, m_This->m_aInvenItem);
    return item ? *item : nullptr;
}

void CpUI_InvenItemPopUp::ProcClickItemSlot(int nListIdx) {
    // Held by its own pointer, since the lists are filled again after the item has been taken.
    Shared<CItem> item = GetItemByUIIdx(nListIdx);
    if (!item || !item->IsValid()) return;
    Current().take(item);
    // An item with none left free disappears now, while the player keeps his place in the list.
    UpdateUI_ItemList(false);
}
