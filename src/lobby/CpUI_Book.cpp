/*
 * Draws the open tab of the book as a scrolling list and passes clicks on to the hero, card or
 * item view. Five tabs share four shelves, each with a fixed set of slots that the list hands out
 * again while it scrolls. UpdateUI picks the shelf, tells its list about lines, chapters and
 * entries, and the list then calls back to FillSlot for each slot. A slot's number therefore says
 * nothing about the entry; ClickSlot has to ask the list.
 */
#include "lobby/CpUI_Book.h"

#include "lobby/CpUI_LobbyPopupMenu.h"
#include "ui/Rows.h"
#include "ui/Tabs.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_Book)

namespace {

using enum Book::eUISubState;

// What stands on each shelf, and how many slots it takes to fill the view and two lines before it.
struct Slots {
    std::string_view strTemplate;
    int nCount;
    bool bAlwaysFromStart = false; // and not from where the player has read last
};
// Six lines each: 48 slots at eight to a line, and 42 cards at seven.
constexpr Slots ShelfSlots[] = {{"pf_Book_UnitSlot", 48},
                                {"pf_Book_PetSlot", 48},
                                {"pf_Book_ItemSlot", 48, true},
                                {"pf_Book_CardSlot", 42}};
// Soul stones use the shelf of the items, number 2.
constexpr Array<int, 5> ShelfOf{0, 1, 2, 3, 2}; // by eUISubState

constexpr float ChapterHeight = 56; // of the room above its first line

}

void CpUI_Book::Show(bool bShow) {
    if (!bShow) return Hide();
    if (Open()) m_This->UpdateUI();
}

void CpUI_Book::OnCreated() {
    for (int i = 0; i < std::ssize(m_aShelf); ++i) {
        Shelf& shelf = m_aShelf[i];
        shelf.aSlot.resize(ShelfSlots[i].nCount);
        MakeRows<CpUI_BookSlot>(&shelf.m_CpUIList->Owner(), ShelfSlots[i].strTemplate, shelf.aSlot);
        shelf.m_CpUIList->InitGapSize(ChapterHeight);
        // The reference to the shelf stays good because m_aShelf is a fixed array in this window.
        shelf.m_CpUIList->onUpdateList = [this, &shelf](int nListIdx, int nDataIdx) {
            FillSlot(*shelf.aSlot[nListIdx], nDataIdx);
        };
    }
}

void CpUI_Book::UpdateUI() {
    ShowTabs(m_aTabBg, Book::UISubState);
    for (int i = 0; i < std::ssize(m_aShelf); ++i)
        m_aShelf[i].m_upPanel->SetActive(i == ShelfOf[Book::UISubState]);

    const Book::Page& page = Book::m_aPage[Book::UISubState];
    Shelf& shelf = m_aShelf[ShelfOf[Book::UISubState]];
    CpUIList& list = *shelf.m_CpUIList;
    // Set before the chapters are added, as their lines are worked out from it.
    list.m_ItemPerLine = Book::EntriesPerLine(Book::UISubState);
    list.InitGapList();
    for (const Book::Chapter& chapter : page.chapters) list.AddGapList(chapter.nFirst / list.m_ItemPerLine);
    list.m_nItemCnt = static_cast<int>(page.entries.size());
    // A shelf that was last filled for another tab, or never, starts anew. CNT, its first value,
    // differs from every tab.
    bool bOther = std::exchange(shelf.tab, Book::UISubState) != Book::UISubState;
    if (bOther) list.Init();
    list.Reposition();
    list.UpdateListAll();
    // The same tab keeps its scroll position, except on the shelf for items and soul stones.
    if (!bOther && !ShelfSlots[ShelfOf[Book::UISubState]].bAlwaysFromStart) return;
    shelf.m_upPanel->StopSpring();
    shelf.m_upPanel->ResetToStart();
}

void CpUI_Book::FillSlot(CpUI_BookSlot& slot, int nPlace) {
    const Book::Page& page = Book::m_aPage[Book::UISubState];
    // Slots beyond the end and the blanks that fill up a chapter's last line stay hidden.
    bool bThere = nPlace >= 0 && nPlace < std::ssize(page.entries) && page.entries[nPlace];
    slot.SetActive(bThere);
    if (!bThere) return;
    slot.UpdateUI(page.entries[nPlace]);
    // Only the first entry of a chapter finds one. The others pass none, which also clears a title
    // left from the slot's last use.
    auto chapter = std::ranges::find(page.chapters, nPlace, &Book::Chapter::nFirst);
    slot.ShowChapter(chapter == page.chapters.end() ? nullptr : &*chapter);
}

void CpUI_Book::ClickSlot(int nSlot) {
    const List<Book::Entry>& entries = Book::m_aPage[Book::UISubState].entries;
    const Book::Entry* entry = EntryOf(m_aShelf[ShelfOf[Book::UISubState]].m_CpUIList, nSlot, entries);
    if (!entry || !*entry) return;
    // EntryOf points into entries itself, so the distance from its start is the place in the page.
    auto nPlace = static_cast<int>(entry - entries.data());
    // Units are sorted out first, because their item is none and has no type to look at.
    if (entry->unit)
        Book::ShowHero(nPlace, entry->unit);
    else if (entry->item->itemType == eItemType::Card)
        Book::ShowCard(nPlace, entry->item);
    else
        Book::ShowItem(entry->item);
}

// Slots of all kinds end here, as the open tab already says which page is meant.
static void ClickSlot(int nSlot) {
    if (CpUI_Book::m_This) CpUI_Book::m_This->ClickSlot(nSlot);
}

void Cmd_BK_Open(int nState) {
    UIMgr::Show(eUI::Book, nState);
    CpUI_LobbyPopupMenu::Show(false);
}
void Cmd_BK_Tap(int nTab) { Book::SetUIState(nTab); }
void Cmd_BK_ClickUnit(int nIdx) { ClickSlot(nIdx); }
void Cmd_BK_ClickPet(int nIdx) { ClickSlot(nIdx); }
void Cmd_BK_ClickItem(int nIdx) { ClickSlot(nIdx); }
void Cmd_BK_ClickCard(int nIdx) { ClickSlot(nIdx); }
// Pages have one order.
void Cmd_BK_Sort(int) {}
