/*
 * Checks that a scrolled list stands at its first line again after the player has gone to another
 * screen and come back. A case gives functions to open the screen and to fetch its list, and may
 * add a step before leaving. The list is fetched afresh for each look, as it is reached through
 * the window that is open at the time.
 */
#include "guild/CpUI_Guild.h"
#include "lobby/CpUI_Book.h"
#include "party/CpUI_Party.h"
#include "support/SampleTest.h"

using ScreensTest = SampleTest;

TEST_F(ScreensTest, ListsBeginAnewWhenThePlayerComesBackToThem) {
    // Enough guilds for the list to reach beyond its view, so that it can be scrolled.
    Guild::m_RecommendList.resize(30);
    const struct {
        std::string_view strName;
        void (*open)();
        Ref<CpUIList> (*list)();
        void (*goOn)() = [] {}; // before he leaves
    } cases[] = {
        {"heroes of the party",
         [] { UIMgr::Show(eUI::Party, static_cast<int>(CpUI_Party::eState::HeroManagement)); },
         [] { return CpUI_Party::m_This->m_CpUIList_Unit; }},
        {"equipment in the book",
         [] {
             UIMgr::Show(eUI::Book);
             Book::SetUIState(int(Book::eUISubState::ITEM));
         },
         [] { return CpUI_Book::m_This->m_aShelf[2].m_CpUIList; }},
        {"guilds on offer", [] { UIMgr::Show(eUI::Guild, Guild::eUIGuild::Find); },
         [] { return CpUI_Guild::m_This->m_CpUIListFind; },
         [] { UIMgr::Show(eUI::Guild, Guild::eUIGuild::FindInfo); }},
    };
    for (const auto& [strName, open, list, goOn] : cases) {
        open();
        Advance();
        ScrollView& view = *list()->Owner().GetAbove<ScrollView>();
        // A vertical list goes forward with a positive y, a horizontal one with a negative x.
        view.MoveBy(view.Direction() == ScrollDirection::Vertical ? Vec2(0, 1000) : Vec2(-1000, 0));
        Advance();
        EXPECT_GT(list()->m_nStartLineIdx, 0) << strName;
        goOn();
        UIMgr::Show(eUI::Friend);
        open();
        Advance();
        EXPECT_EQ(list()->m_nStartLineIdx, 0) << strName;
    }
}
