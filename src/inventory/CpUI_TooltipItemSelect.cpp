/*
 * Lists the player's items of the same sort as a given one under its name. UpdateUI gathers them,
 * and the rows draw from m_ItemList.
 */
#include "inventory/CpUI_TooltipItemSelect.h"

#include "core/Language.h"
#include "inventory/Places.h"
#include "player/Possessions.h"
#include "ui/Rows.h"

REGISTER(CpUI_TooltipItemSelect)

void CpUI_TooltipItemSelect::Show(bool bShow, const Shared<CItem>& item) {
    if (!bShow) return Hide();
    if (item && item->IsValid() && Open()) m_This->UpdateUI(*item);
}

void CpUI_TooltipItemSelect::OnCreated() {
    MakeRows<CpUI_ItemSlot>(&m_CpUIList->Owner(), "Inven_ItemRow", m_aItem);
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        // There are as many places as copies, so no empty ones follow.
        ShowPlace(m_aItem[nListIdx], m_ItemList, static_cast<int>(m_ItemList.size()), nDataIdx);
    };
}

void CpUI_TooltipItemSelect::UpdateUI(const CItem& item) {
    m_ulTitleName->SetText(item.m_Tbl->aName[CurLanguage]);
    m_ItemList.clear();
    // The same table entry makes a copy, whatever its serial; the given item itself is listed,
    // too, if it is among them.
    for (const Shared<CItem>& copy : User::Item)
        if (copy->m_Tbl == item.m_Tbl) m_ItemList.push_back(copy);
    m_CpUIList->ShowFromStart(static_cast<int>(m_ItemList.size()));
}
