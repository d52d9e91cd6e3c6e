#include "crafting/CpResetItemOption.h"
#include "crafting/CpUI_ItemMake_Popup.h"
#include "data/tables/ItemMakeDataTbl.h"
#include "lobby/Book.h"
#include "tooltips/TooltipItem.h"
#include "ui/commands/Commands.h"
#include "ui/slots/Icon.h"

// The item or the card that the book shows: nobody's, so that only its row is known.

namespace {

Own<CCard> m_Card;
int m_cardIdx = 0; // its place among the cards

void ShowCardPanel() { TooltipItem::Show(m_Card, TooltipItem::eUIState::Book, eTTSide::Right); }
void ShowItemPanel() {
    CpResetItemOption::Show(true, CpResetItemOption::eUIType::Book, Book::m_SelectedItemData);
}

// The grades of a card and of a soul stone are neighbours in the table. False when there is none there.
bool StepGrade(Row<CItemData>& row, int nDown) {
    int nStep = nDown == 0 ? 1 : nDown == 1 ? -1 : 0;
    if (!row || nStep == 0 || !Icon::IsGrade(eGrade(static_cast<int>(row->nGrade) + nStep))) return false;
    Row<CItemData> next = ItemTbl::GetData(static_cast<std::uint16_t>(row->wIdx + nStep));
    if (!next || next->itemType != row->itemType) return false;
    row = next;
    return true;
}

}

void Book::ShowItem(Row<CItemData> item) {
    m_SelectedItemData->m_Tbl = item;
    m_bFindDesign = static_cast<bool>(ItemMakeDataTbl::GetDataByResultItem(item->code));
    if (m_bFindDesign) CpUI_ItemMake_Popup::Show(true);
    ShowItemPanel();
}

void Book::ShowCard(int nPlace, Row<CItemData> card) {
    m_cardIdx = nPlace;
    m_Card->m_Tbl = card;
    ShowCardPanel();
}

void Cmd_BK_ClickGrade_SoulStone(int nDown) {
    if (StepGrade(Book::m_SelectedItemData->m_Tbl, nDown)) ShowItemPanel();
}
void Cmd_BK_ClickGrade_Card(int nDown) {
    if (StepGrade(m_Card->m_Tbl, nDown)) ShowCardPanel();
}

void Cmd_BK_ClickNext_Card(int nRight) {
    const List<Book::Entry>& cards = Book::m_aPage[Book::eUISubState::CARD].entries;
    int nPlace = Book::Neighbour(cards, m_cardIdx, nRight != 0);
    if (nPlace < std::ssize(cards) && cards[nPlace]) Book::ShowCard(nPlace, cards[nPlace].item);
}

void Cmd_BK_ClickClose_MakeInfo() { CpUI_ItemMake_Popup::SelectTreeList(0); }
