/*
 * Builds the pages of the collection book and keeps track of its open tab. Show fills all five
 * pages from the unit and item tables before it opens the window, since the window and the steps
 * from hero to hero or card to card read m_aPage and not the tables. Each chapter is sorted, then
 * filled up with blank entries to a whole line. Whoever walks over a page therefore has to pass
 * blanks, which Neighbour does.
 */
#include "lobby/Book.h"

#include "lobby/CpUI_Book.h"
#include "platform/base/Collate.h"
#include "platform/base/Sort.h"
#include "ui/UIMgr.h"

namespace {

using namespace Book;

template <class T> struct ChapterOf {
    std::string_view strTitle;
    const List<Row<T>>& rows;
};

// nBook comes first, and names in the player's language only settle ties. The order so depends on
// the language, and is worked out anew with each filling.
template <class T> int InBookOrder(Row<T> lhs, Row<T> rhs) {
    if (lhs->nBook != rhs->nBook) return lhs->nBook < rhs->nBook ? -1 : 1;
    return CompareNames(lhs->aName[CurLanguage], rhs->aName[CurLanguage], CodeOf(CurLanguage));
}

Entry ToEntry(Row<CUnitData> unit) { return {.unit = unit}; }
Entry ToEntry(Row<CItemData> item) { return {.item = item}; }

template <class T> void Fill(eUISubState tab, std::initializer_list<ChapterOf<T>> chapters) {
    Page& page = m_aPage[tab];
    // Pages are filled at every opening, so what was there has to go first or it would be listed
    // twice.
    page = {};
    for (const ChapterOf<T>& chapter : chapters) {
        // A chapter without entries would begin at the same place as the next one, and its title
        // would be found in place of that one's.
        if (chapter.rows.empty()) continue;
        // A copy, because the table's own list keeps its order.
        List<Row<T>> rows = chapter.rows;
        Sort(rows, InBookOrder<T>);
        page.chapters.push_back({chapter.strTitle, static_cast<int>(page.entries.size())});
        // Ten heroes at eight to a line take places 0 to 9. Six blanks follow, and the next
        // chapter begins at 16.
        for (Row<T> row : rows) page.entries.push_back(ToEntry(row));
        while (page.entries.size() % EntriesPerLine(tab) != 0) page.entries.emplace_back();
    }
}

void FillAll() {
    Fill<CUnitData>(eUISubState::HERO, {{"STR_BOOK07", UnitTbl::m_aBook_Hero},
                                        {"STR_BOOK15", UnitTbl::m_aBook_EvilRegion},
                                        {"STR_BOOK08", UnitTbl::m_aBook_Monster},
                                        {"STR_BOOK14", UnitTbl::m_aBook_Event}});
    Fill<CUnitData>(eUISubState::PET, {{"STR_BOOK13", UnitTbl::m_aBook_Pet}});
    Fill<CItemData>(eUISubState::ITEM, {{"STR_BOOK09", ItemTbl::m_aBook_Weapon},
                                        {"STR_BOOK10", ItemTbl::m_aBook_Armor},
                                        {"STR_BOOK11", ItemTbl::m_aBook_Necklace},
                                        {"STR_BOOK12", ItemTbl::m_aBook_Ring}});
    Fill<CItemData>(eUISubState::CARD, {{"STR_BOOK07", ItemTbl::m_aBook_card_hero},
                                        {"STR_BOOK08", ItemTbl::m_aBook_card_monster}});
    const auto& stones = ItemTbl::m_aBook_SoulStone;
    Fill<CItemData>(eUISubState::SOULSTONE, {{"STR_SOUL_STONE_08", stones[0]},
                                             {"STR_SOUL_STONE_09", stones[1]},
                                             {"STR_SOUL_STONE_10", stones[2]},
                                             {"STR_SOUL_STONE_11", stones[3]},
                                             {"STR_SOUL_STONE_12", stones[4]}});
}

}

void Book::Show(bool bShow) {
    if (bShow) FillAll();
    CpUI_Book::Show(bShow);
}

void Book::SetUIState(int nValue) {
    // Tabs go from 0 to 4; CNT is turned away like any other number outside.
    if (nValue < 0 || nValue >= std::ssize(m_aPage)) return;
    UISubState = eUISubState(nValue);
    // Without a window the tab is only remembered, and shown at the next opening.
    if (CpUI_Book::m_This) CpUI_Book::m_This->UpdateUI();
}

int Book::Neighbour(const List<Entry>& entries, int nPlace, bool bNext) {
    auto nCount = static_cast<int>(entries.size());
    for (int nSteps = 1; nSteps <= nCount; ++nSteps) {
        // Going back adds nCount - nSteps so that the sum never turns negative: from place 0 of 16
        // the first step gives 15. The last step, nCount, comes back to nPlace itself.
        int nNext = (nPlace + (bNext ? nSteps : nCount - nSteps)) % nCount;
        if (entries[nNext]) return nNext;
    }
    // Reached when the list is empty or holds nothing but blanks, so callers still have to check
    // the place they get.
    return nPlace;
}
