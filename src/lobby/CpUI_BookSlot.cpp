/*
 * Fills the slots of the collection book, one kind each for units, items and cards. CpUI_Book
 * calls UpdateUI for the entry and then ShowChapter for the title.
 */
#include "lobby/CpUI_BookSlot.h"

#include "core/Utility.h"
#include "data/KW.h"

REGISTER(CpUI_BookUnitSlot)
REGISTER(CpUI_BookItemSlot)
REGISTER(CpUI_BookCardSlot)

void CpUI_BookSlot::ShowChapter(const Book::Chapter* chapter) {
    m_goChapter->SetActive(chapter);
    if (chapter) m_ulChapter->SetText(KW::Get(chapter->strTitle));
}

void CpUI_BookUnitSlot::UpdateUI(const Book::Entry& entry) {
    m_name->SetText(entry.unit->aName[CurLanguage]);
    m_CpUI_UnitIcon->UpdateUI(entry.unit, false);
    // The price is that of the grade on sale, which needn't be the grade shown.
    Row<CUnitData> goods = Book::GoodsOf(entry.unit);
    m_ulCost->SetActive(static_cast<bool>(goods));
    m_usHCoin->SetActive(static_cast<bool>(goods));
    m_ulNoCost->SetActive(!goods);
    if (!goods) return;
    m_ulCost->SetText(std::to_string(goods->nHeroBuy));
    // Only after the text is set, since the coin is placed by the label.
    Utility::SetWidgetPosFromWidget(Alignment::Left, m_ulCost, m_usHCoin, 4);
}

void CpUI_BookItemSlot::UpdateUI(const Book::Entry& entry) {
    m_name->SetText(entry.item->aName[CurLanguage]);
    m_Slot->UpdateData(entry.item);
}

void CpUI_BookCardSlot::UpdateUI(const Book::Entry& entry) { m_Slot->UpdateData(entry.item); }
