/*
 * Turns a tap into looking, picking or exchanging, according to the work OpenState reports. Tap
 * finds the thing behind the tapped place and hands it on. Picks gather in m_SelectList, which
 * selling and dismantling share, and the window marks them after each change. PickMany fills the
 * same list in one go, and SellBox comes in between when a count is needed.
 */
#include "core/Def.h"
#include "crafting/CpUI_Exchange_Essence.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "inventory/CpUI_InvenItem.h"
#include "inventory/CpUI_InvenItemPopUp.h"
#include "inventory/Kinds.h"
#include "inventory/SellBox.h"
#include "inventory/SortMenu.h"
#include "player/Possessions.h"
#include "tooltips/TooltipExplore.h"
#include "tooltips/TooltipItem.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// A tap on something in the inventory. What comes of it depends on what the player is doing.

namespace {

// Looking at it

void Look(const Possession& it) {
    // Tapping what the panel already shows changes nothing, so the windows beside it stay as they
    // are.
    if (it.IsSame(InPanel())) return;
    using Picker = CpUI_InvenItemPopUp;
    TooltipExplore::Show(false, nullptr);
    if (it.card) {
        TooltipItem::Show(it.card, TooltipItem::eUIState::Default, eTTSide::Right);
        Picker::Show(Picker::eUIState::Default, Picker::eTab::Weapon, eTTSide::Left);
        return;
    }
    if (IsEquipment(*it.Tbl())) { // compared with what the first in the party wears
        // The order must be set before GetUnitAt(0), which would otherwise give the first hero of
        // whatever order was chosen last.
        InvenSort::PutPartyFirst();
        TooltipUnit::Show(true, User::GetUnitAt(0), TooltipUnit::eState::Inventory);
    }
    TooltipItem::Show(it.item, TooltipItem::eUIState::Default, eTTSide::Right);
    if (it.Tbl()->itemType == eItemType::Design) CpUI_ItemMake_Popup::Show(true);
}

// Picking it

void Pick(std::int64_t Serial, int nCount) {
    m_SelectList.push_back({Serial, nCount});
    CpUI_InvenItem::m_This->UpdateUI_Select();
}

void PickOrDrop(const Possession& it) {
    std::int64_t Serial = it.Serial();
    // A second tap drops the pick. This comes before the checks below, so that a pick can be
    // dropped even when the list is full.
    if (std::erase_if(m_SelectList, [&](auto& slot) { return slot.m_nSerial == Serial; }))
        return CpUI_InvenItem::m_This->UpdateUI_Select();
    bool bDismantles = OpenState().work == eWork::Dismantle;
    if (Serial == 0 || (bDismantles && !CanBeDismantled(*it.Tbl()))) return;
    if (std::ssize(m_SelectList) >= Def::SELL_MAX) return;
    // Dismantling counts a thing as 1 and asks for no number.
    if (bDismantles) return Pick(Serial, 1);
    if (it.Tbl()->itemType == eItemType::Essence && it.Count() < Def::CHANGE_ESSENCE_CNT)
        return MsgBox::Notice(KW::Get("STR_MSG_ChangeAttribute00"));
    // A single one needs no question. For a stack the pick is made when the box is confirmed;
    // closing the box leaves the list as it was.
    if (it.Count() < 2) return Pick(Serial, 1);
    SellBox::Open(it.item, [](const Shared<CItem>& item, int nCount) { Pick(item->m_Data.Serial, nCount); });
}

// All that can go, from the least on.
void PickMany() {
    using enum eShowType;
    State state = OpenState();
    bool bStones = state.tab == SOULSTONE && state.work == eWork::Dismantle;
    // Works for soul stones while dismantling, and for items in any work but browsing.
    if (!bStones && (state.tab != ITEM || state.work == eWork::Browse)) return;
    if (bStones) {
        InvenSort::m_Sort_SoulStone = eSortItem::Grade;
        InvenSort::m_Sort_SoulStone_HighLow = eHighLow::Low;
    } else {
        InvenSort::m_Sort_Item = eSortItem::Item;
    }
    m_SelectList.clear();
    // The loop below walks the bag in its present order and stops at Def::SELL_MAX. Without
    // sorting first, better things could fill the list before lesser ones.
    CpUI_InvenItem::m_This->UpdateUI(); // puts them in order
    // The highest grade that is still picked, itself included; anything above must be tapped
    // singly.
    eGrade most = bStones ? eGrade::Master : eGrade::Unique;
    for (const Shared<CItem>& item : *KindOf(state.tab).aItem) {
        if (std::ssize(m_SelectList) >= Def::SELL_MAX) break;
        if (item->IsValid() && item->m_Tbl->nGrade <= most && CanBeDismantled(*item->m_Tbl))
            m_SelectList.push_back({item->m_Data.Serial});
    }
    CpUI_InvenItem::m_This->UpdateUI_Select();
}

// Exchanging it

// For one of the others in the same row.
void Exchange(const Possession& it) {
    // Essences with a makeCode can't be exchanged, and the tap passes without a word.
    if (it.Tbl()->makeCode != NoCode) return;
    if (it.Count() < Def::CHANGE_ESSENCE_CNT) return MsgBox::Notice(KW::Get("STR_MSG_CHANGEATTRIBUTE00"));
    using Box = CpUI_Exchange_Essence;
    Box::m_SelectEssence = it.item;
    // Emptied first, so that places for which no other essence is found don't keep one from the
    // last time.
    Box::m_aEssence = {};
    auto target = Box::m_aEssence.begin();
    // Goes through the first half of the essence places, leaves out the tapped kind by its row,
    // and stops early when the box is full.
    for (int i = 0; i < Def::ESSENCE_SLOT_MAX / 2 && target != Box::m_aEssence.end(); ++i)
        if (Possession other = KindOf(eShowType::ESSENCE).At(i); other && other.Tbl() != it.Tbl())
            *target++ = other.item;
    Box::Show(true, int(Box::eExChageType::ECT_SELECT));
}

void Tap(int nUIIdx) {
    if (!InvenItem::IsShow()) return;
    State state = OpenState();
    // The tapped number counts places on the screen; PlaceOf turns it into the place in the list.
    // An empty place ends the tap.
    Possession it = KindOf(state.tab).At(CpUI_InvenItem::m_This->PlaceOf(nUIIdx));
    if (!it) return;
    switch (state.work) {
    case eWork::Browse:
    case eWork::Make: return Look(it);
    case eWork::Sell:
    case eWork::Dismantle: return PickOrDrop(it);
    case eWork::Exchange: return Exchange(it);
    }
}

}

// These commands can share Tap because the kind comes from the open tab, not from the command.
void Cmd_ClickItemSlot(int nUIIdx) { Tap(nUIIdx); }
void Cmd_II_ClickCardSlot(int nUIIdx) { Tap(nUIIdx); }
void Cmd_II_ClickEssenceSlot(int nUIIdx) { Tap(nUIIdx); }
void Cmd_II_ClickPieceSlot(int nUIIdx) { Tap(nUIIdx); }
void Cmd_II_ClickMedalSlot(int nUIIdx) { Tap(nUIIdx); }
void Cmd_II_SelectItem() {
    if (InvenItem::IsShow()) PickMany();
}
