/*
 * Checks the book: how its entries lie in lines, how the hero on view is raised and lowered, who
 * comes next to him, and what is for sale. ShowHero() puts a hero into UnitProfile::m_UnitInfo,
 * the commands change him there, and Hero() writes him as a line of text. The buttons are told
 * apart by number, 0 for up or left and 1 for down or right.
 */
#include "lobby/Book.h"

#include <ranges>

#include "heroes/UnitProfile.h"
#include "lobby/CpUI_Book.h"
#include "support/SampleTest.h"
#include "ui/commands/Commands.h"

namespace {

using enum Book::eUISubState;

class BookTest : public SampleTest {
protected:
    // The hero that is looked at: name, grade, level, and the levels of his skills.
    static std::string Hero() {
        // Needs a hero on view. "Keld 0 20: 20 1 1 1 1" is grade 0, level 20, the first skill at
        // 20 and the other four at 1.
        const CUnitInfo& hero = *UnitProfile::m_UnitInfo;
        std::string text = fmt::format("{} {} {}:", hero.tbl->aName[CurLanguage],
                                       static_cast<int>(hero.tbl->grade), hero.data.byLevel);
        for (int nSlot : {0, 1, 2, 3, 6}) text += fmt::format(" {}", hero.data.aSkillLevel[nSlot]);
        return text;
    }
    static void Times(int nCount, void (*step)(int), int nValue) {
        for (int i = 0; i < nCount; ++i) step(nValue);
    }
    static constexpr int Up = 0, Down = 1, Left = 0, Right = 1;
};

}

TEST_F(BookTest, ChaptersBeginOnNewLines) {
    UIMgr::Show(eUI::Book);
    for (int nTab = 0; nTab < std::ssize(Book::m_aPage); ++nTab) {
        const Book::Page& page = Book::m_aPage[nTab];
        int nLine = Book::EntriesPerLine(Book::eUISubState(nTab));
        // Lines are filled up with empty entries. If a line held 4, a chapter of 6 heroes would
        // take 8 places and the next would begin at 8.
        EXPECT_EQ(std::ssize(page.entries) % nLine, 0);
        EXPECT_FALSE(page.chapters.empty());
        for (const Book::Chapter& chapter : page.chapters) {
            EXPECT_EQ(chapter.nFirst % nLine, 0) << chapter.strTitle;
            // A chapter may not begin with one of the empty entries.
            EXPECT_TRUE(page.entries[chapter.nFirst]) << chapter.strTitle;
        }
    }
}

TEST_F(BookTest, HeroGrowsAsFarAsHisGradeGoes) {
    Book::ShowHero(0, UnitTbl::GetData("Keld00000"));
    EXPECT_EQ(Hero(), "Keld 0 1: 1 1 1 1 1");
    // More presses than there are levels: grade 0 ends at 20, for the hero and for his skill.
    Times(25, Cmd_BK_ClickLevel, Up);
    for (int i = 0; i < 25; ++i) Cmd_BK_ClickSkillLevel(0, Up);
    EXPECT_EQ(Hero(), "Keld 0 20: 20 1 1 1 1");
    Cmd_BK_ClickGrade(Up);
    Times(40, Cmd_BK_ClickLevel, Up);
    Times(
        30, [](int nDown) { Cmd_BK_ClickSkillLevel(0, nDown); }, Up);
    // The next grade goes to 30, and the presses beyond that do nothing.
    EXPECT_EQ(UnitProfile::m_UnitInfo->data.byLevel, 30);
    // Back to what the lower grade allows
    Cmd_BK_ClickGrade(Down);
    EXPECT_EQ(UnitProfile::m_UnitInfo->data.byLevel, 20);
    EXPECT_LE(UnitProfile::m_UnitInfo->data.aSkillLevel[0], 20);
    // He is at the lowest grade already, so this changes nothing. On the way down to level 1 the
    // skill comes down with him.
    Cmd_BK_ClickGrade(Down);
    Times(30, Cmd_BK_ClickLevel, Down);
    EXPECT_EQ(Hero(), "Keld 0 1: 1 1 1 1 1");
    Times(9, Cmd_BK_ClickGrade, Up);
    EXPECT_EQ(UnitProfile::m_UnitInfo->tbl->grade, eGrade::Legend);
}

TEST_F(BookTest, NextHeroComesPastGapsAndAroundTheEnds) {
    UIMgr::Show(eUI::Book);
    Book::ShowHero(0, Book::m_aPage[HERO].entries[0].unit);
    EXPECT_EQ(Hero().substr(0, 5), "Sivra");
    Cmd_BK_ClickNext(Left);
    const List<Book::Entry>& entries = Book::m_aPage[HERO].entries;
    // The page may end with empty entries, so the last hero is looked for from the back.
    auto last = std::ranges::find_if(entries | std::views::reverse, &Book::Entry::operator bool);
    EXPECT_EQ(UnitProfile::m_UnitInfo->tbl->strBaseCode, last->unit->strBaseCode);
    Cmd_BK_ClickNext(Right);
    EXPECT_EQ(Hero().substr(0, 5), "Sivra");
    // With no entries, or with eight empty ones, the search has to end and stay where it began.
    EXPECT_EQ(Book::Neighbour({}, 3, true), 3);
    EXPECT_EQ(Book::Neighbour(List<Book::Entry>(8), 3, false), 3);
}

// Heroes come in their third grade and pets in their first, whichever is shown.
TEST_F(BookTest, OnlyWhoHasAPriceIsForSale) {
    // The last digit is the grade, counted from 0. An empty code means that nothing is for sale.
    std::pair<std::string_view, std::string_view> cases[] = {
        {"Keld00000", "Keld00002"}, {"Keld00005", "Keld00002"}, {"Keld00002", "Keld00002"},
        {"Wolf00010", ""},          {"PetOwl003", "PetOwl000"}, {"BossRime0", ""}};
    for (auto [shown, sold] : cases) {
        Row<CUnitData> goods = Book::GoodsOf(UnitTbl::GetData(shown));
        EXPECT_EQ(goods ? goods->Code : "", sold);
    }
}

TEST_F(BookTest, GradesOfCardsAndStonesEndWithTheTable) {
    UIMgr::Show(eUI::Book);
    // Begins at grade 3, so four steps up would pass the last row, which is 5.
    Book::ShowItem(ItemTbl::GetData("SoulF0003"));
    Times(4, Cmd_BK_ClickGrade_SoulStone, Up);
    EXPECT_EQ(Book::m_SelectedItemData->m_Tbl->code, "SoulF0005");
    Times(9, Cmd_BK_ClickGrade_SoulStone, Down);
    EXPECT_EQ(Book::m_SelectedItemData->m_Tbl->code, "SoulF0000");
}

TEST_F(BookTest, HeldButtonGoesOn) {
    Book::ShowHero(0, UnitTbl::GetData("Keld00000"));
    AdvanceFor(0.5f);
    Vec2 place = PlaceOf(&Windows::Find(eCmd::BK_SetLevel, Up)->Owner());
    // A drag of no length holds the finger still for 32 frames. A single press would give level 2.
    Playing::Drag(place, {0, 0}, 32); // half a second
    EXPECT_EQ(int(UnitProfile::m_UnitInfo->data.byLevel), 3);
}
