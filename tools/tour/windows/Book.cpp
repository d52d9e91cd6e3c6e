/*
 * Names the views of the book and the presses that lead to each. Open presses its way to a tab,
 * and Look goes on from there to a single entry. Both take the tab as a template argument, so that
 * Open<PET> can stand in the table as a plain function.
 */
#include "lobby/CpUI_Book.h"
#include "tour/Windows.h"

namespace {

using enum Book::eUISubState;

template <Book::eUISubState Tab> void Open() {
    Press(eCmd::TUI_OpenPopupMenu);
    Press(eCmd::BK_Open);
    Press(eCmd::BK_Tap, static_cast<int>(Tab));
}

// A touch on an entry, by its place on the page.
template <Book::eUISubState Tab, int Place> void Look() {
    constexpr int LinesBeyond = 2;
    // The tab's number picks the command, so the order here has to follow eUISubState.
    constexpr eCmd touch[] = {eCmd::BK_Unit, eCmd::BK_Pet, eCmd::BK_Item, eCmd::BK_Card, eCmd::BK_Item};
    Open<Tab>();
    // Skips two full lines: with four entries to a line, place 1 would be entry 2 * 4 + 1 = 9.
    Press(touch[static_cast<int>(Tab)], LinesBeyond * Book::EntriesPerLine(Tab) + Place);
}

}

static const Windows book{
    {"book-heroes", Open<HERO>},
    {"book-monsters",
     [] {
         Open<HERO>();
         // The monsters share the heroes' tab, so the panel is moved instead of another tab being
         // pressed.
         CpUI_Book::m_This->m_aShelf[0].m_upPanel->MoveBy({0, 900});
     }},
    {"book-pets", Open<PET>},
    {"book-items", Open<ITEM>},
    {"book-cards", Open<CARD>},
    {"book-soul-stones", Open<SOULSTONE>},
    {"book-hero", Look<HERO, 1>},
    {"book-hero-grown",
     [] {
         Look<HERO, 4>();
         for (int i = 0; i < 5; ++i) Press(eCmd::BK_SetGrade, 0);
         for (int i = 0; i < 69; ++i) Press(eCmd::BK_SetLevel, 0);
     }},
    {"book-boss", [] { Book::ShowHero(0, UnitTbl::GetData("BossGolm0")); }},
    {"book-pet", Look<PET, 5>},
    {"book-item", Look<ITEM, 1>},
    {"book-card", Look<CARD, 0>},
    {"book-soul-stone", Look<SOULSTONE, 2>},
};
