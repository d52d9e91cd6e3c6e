#pragma once

#include "lobby/Book.h"
#include "lobby/CpUI_BookSlot.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"

// The window of the collection book: a tab for each page, and the page as a list that scrolls.

class CpUI_Book : public Window<CpUI_Book> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_Book",
                                     .strMissing = "CpUI_Book 없음 Prefabs/UI/Book"};
    static void Show(bool bShow);

    // Shows the open tab.
    void UpdateUI();
    // A look at what a slot of the open tab shows.
    void ClickSlot(int nSlot);

    void OnCreated() override;

    Array<Ref<Sprite>, 5> m_aTabBg;
    struct Shelf {
        Ref<ScrollView> m_upPanel;
        Ref<CpUIList> m_CpUIList;
        List<Ref<CpUI_BookSlot>> aSlot;
        Book::eUISubState tab = Book::eUISubState::CNT; // that it was filled for last
        FIELDS(m_upPanel, m_CpUIList)
    };
    Array<Shelf, 4> m_aShelf; // heroes, pets, items and soul stones, cards
    FIELDS(m_aTabBg, m_aShelf)

private:
    void FillSlot(CpUI_BookSlot& slot, int nPlace);
};
