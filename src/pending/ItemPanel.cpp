/*
 * Shows an item or a card of the collection book in one window. CpResetItemOption::Show is the way
 * in and hands over the item's table row; the window switches between its card and item parts and
 * fills in the texts. Opening for another purpose is only logged.
 */
#include "core/Language.h"
#include "crafting/CpResetItemOption.h"
#include "pending/NotBuiltYet.h"
#include "tooltips/TooltipItem.h"
#include "ui/Window.h"
#include "ui/commands/Commands.h"
#include "ui/slots/CpUI_CardSlot.h"
#include "ui/slots/CpUI_ItemSlot.h"

// In place of the panels that show an item or a card of the collection book.

class ItemPanelStandIn : public Window<ItemPanelStandIn> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "ItemPanelStandIn", .vPos{0, 0, -60}};
    static void Show(Row<CItemData> item) {
        if (!Open()) return;
        bool bCard = item->itemType == eItemType::Card;
        m_This->m_goCard->SetActive(bCard);
        m_This->m_goItem->SetActive(!bCard);
        m_This->m_goStone->SetActive(item->itemType == eItemType::SoulStone);
        // Both slots get the row, the hidden one too, so neither keeps the data of an earlier
        // item.
        m_This->m_Card->UpdateData(item);
        m_This->m_Item->UpdateData(item);
        m_This->m_ulName->SetText(item->aName[CurLanguage]);
        m_This->m_ulDesc->SetText(item->desc[CurLanguage]);
        m_This->m_ulGetWay->SetText(item->get_desc[CurLanguage]);
    }
    using Window::Close;

    Ref<Object> m_goCard, m_goItem, m_goStone;
    Ref<CpUI_CardSlot> m_Card;
    Ref<CpUI_ItemSlot> m_Item;
    Ref<Label> m_ulName, m_ulDesc, m_ulGetWay;
    FIELDS(m_goCard, m_goItem, m_goStone, m_Card, m_Item, m_ulName, m_ulDesc, m_ulGetWay)
};
REGISTER(ItemPanelStandIn)

PENDING void CpResetItemOption::Show(bool bShow, eUIType eType, bool, const Shared<CItem>& item) {
    if (!bShow) return ItemPanelStandIn::Close();
    // item is read only in the Book case and must not be null there.
    eType == eUIType::Book ? ItemPanelStandIn::Show(item->m_Tbl) : NotBuiltYet();
}
