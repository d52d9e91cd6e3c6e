/*
 * Shows the player's soul stone slots, filled from the front with the valid stones that aren't
 * selected for mixing. Show has UpdateUI gather them, and the rows then draw from that list.
 */
#include "inventory/CpUI_Inven_SoulStone_Popup.h"

#include "crafting/SoulStoneMix.h"
#include "inventory/Places.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "ui/Rows.h"

REGISTER(CpUI_Inven_SoulStone_Popup)

void CpUI_Inven_SoulStone_Popup::Show(bool bShow) {
    if (!bShow) return Close(true);
    if (Open()) m_This->UpdateUI();
}

void CpUI_Inven_SoulStone_Popup::OnCreated() {
    MakeRows<CpUI_ItemSlot>(&m_CpUIList_Item->Owner(), "Inven_ItemRow", m_aItem);
    m_CpUIList_Item->onUpdateList = [this](int nListIdx, int nDataIdx) {
        ShowPlace(m_aItem[nListIdx], m_aInvenItem, User::data.bySoulStoneSlotCnt, nDataIdx);
    };
}

void CpUI_Inven_SoulStone_Popup::UpdateUI() {
    m_aInvenItem.clear();
    for (const Shared<CItem>& stone : User::SoulStone)
        if (stone->IsValid() && !SoulStoneMix::IsInSelectedSoulStones(stone->m_Data.Serial))
            m_aInvenItem.push_back(stone);
    // The list is as long as the slots, not the stones: with 50 slots and 12 stones, entries 12 to
    // 49 have no stone.
    m_CpUIList_Item->ShowFromStart(User::data.bySoulStoneSlotCnt);
}
