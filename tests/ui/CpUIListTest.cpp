/*
 * Checks the list that shows thousands of entries with only a few rows: a row that scrolls out at
 * one end is moved to the other and filled with the next entry. Open builds a window from a
 * template and hooks up the callback that fills rows, SetItems changes the number of entries, and
 * ScrollTo moves the view. Seen then translates the places of the rows back into entry numbers, so
 * that the tests can speak of what the player sees. Two numberings run side by side: that of the
 * rows, which is fixed, and that of the entries, which GetDataIdx and GetListIdx convert.
 */
#include "ui/CpUIList.h"

#include "platform/base/Shared.h"
#include "platform/render/Camera.h"
#include "platform/ui/Sprite.h"
#include "support/GameTest.h"
#include "ui/commands/CpCmd.h"

namespace {

// A view of 300 with seven lines of rows that are 100 high.
class CpUIListTest : public GameTest {
protected:
    // strMore goes into the tag of the panel as further attributes. The rows are 100 wide and
    // high, which the distances in the tests rely on.
    void Open(int nPerLine, int nItems, std::string_view strMore = "") {
        Object::Make("camera")->Add<Camera>()->SetFlatHeight(720);
        std::string rows;
        for (int i = 0; i < 7 * nPerLine; ++i)
            rows += R"(<Sprite width="100" height="100" Collider.enabled="true" CpCmd.UICmd="HelpOpen"/>)";
        m_Window = Make(fmt::format(R"(<Object>
            <Panel clip="0 0 300 300" ScrollView.verticalBar="bar" {}>
                <CpUIList at="0 100" ItemPerLine="{}" cellWidth="100" cellHeight="100" bCmdReset="true">{}</CpUIList>
            </Panel>
            <ScrollBar name="bar" at="160 0" Sprite.width="10" Sprite.height="300" Collider.size="10 300">
                <Sprite name="thumb" width="10"/>
            </ScrollBar>
        </Object>)",
                                    strMore, nPerLine, rows));
        m_List = m_Window->GetBelow<CpUIList>();
        // Rows before the first and after the last entry are filled as well, with numbers out of
        // range, and the callback has to hide them.
        m_List->onUpdateList = [this](int nRow, int nData) {
            ++m_nFilled;
            m_List->Owner().Child(nRow)->SetActive(nData >= 0 && nData < m_List->m_nItemCnt);
        };
        SetItems(nItems);
        // Forgets the filling done while opening, so that a test counts only what its own
        // scrolling causes.
        m_nFilled = 0;
    }
    void SetItems(int nItems) {
        m_List->m_nItemCnt = nItems;
        m_List->Reposition();
        m_List->UpdateListAll();
        Advance();
    }
    ScrollView& View() { return *m_Window->GetBelow<ScrollView>(); }
    void ScrollTo(float fWay) {
        // fWay is a place and not a distance: from 100, ScrollTo(0) moves by -100.
        View().MoveBy({0, fWay - View().Owner().Position().y});
        Advance();
    }
    // The entries that the player sees, from above.
    List<int> Seen() {
        // Sorted by height from the top and then from left to right, since the order of the
        // children says nothing once rows have been moved.
        std::map<std::pair<float, float>, int> byPlace;
        const Object& panel = View().Owner();
        Rect shown = panel.Get<Panel>()->ClipArea();
        for (Object* row : m_List->Owner().Children()) {
            Vec3 place = panel.ToLocal(row->WorldPosition());
            // A row counts when its middle is inside the clip area, so one that is less than half
            // in view is left out.
            if (row->IsActive() && place.y > shown.y && place.y < shown.y + shown.height)
                byPlace[{-place.y, place.x}] = m_List->GetDataIdx(std::stoi(row->Name()));
        }
        List<int> seen;
        for (auto [place, nData] : byPlace) seen.push_back(nData);
        return seen;
    }

    Ref<Object> m_Window;
    Ref<CpUIList> m_List;
    int m_nFilled = 0;
};

}

TEST_F(CpUIListTest, RowsThatLeaveComeBackWithTheNextEntries) {
    Open(3, 50);
    // Two of the seven lines wait above the view. With three in a line, row 0 stands for entry -6
    // and row 6 for the first real one.
    EXPECT_EQ(m_List->GetDataIdx(0), -6);
    EXPECT_EQ(m_List->GetDataIdx(6), 0);
    // The command carries the number of the row, not that of the entry, which is -2 for this row
    // at the start.
    EXPECT_EQ(m_List->Owner().Child(4)->Get<CpCmd>()->Value[0], 4);
    EXPECT_EQ(Seen(), (List<int>{0, 1, 2, 3, 4, 5, 6, 7, 8}));

    ScrollTo(100);
    // One line of three rows moved from top to bottom; the other eighteen kept their entries.
    EXPECT_EQ(m_nFilled, 3);
    EXPECT_EQ(Seen(), (List<int>{3, 4, 5, 6, 7, 8, 9, 10, 11}));
    // Row 0 went on by all 21 rows, from entry -6 to 15. Entry 40 has no row now, which gives -1.
    EXPECT_EQ(m_List->GetListIdx(15), 0);
    EXPECT_EQ(m_List->GetListIdx(40), -1);

    ScrollTo(0);
    EXPECT_EQ(Seen(), (List<int>{0, 1, 2, 3, 4, 5, 6, 7, 8}));
    EXPECT_FALSE(m_List->Owner().Child(0)->IsActive());
    EXPECT_EQ(m_List->GetDataIdx(-1), -1);
    EXPECT_EQ(m_List->GetDataIdx(21), -1);
}

TEST_F(CpUIListTest, EveryWayLeadsToTheSameRows) {
    Open(1, 10000);
    for (float fWay : {130.0f, 999700.0f, 500030.0f, 500330.0f, 0.0f, 999700.0f, -80.0f}) {
        ScrollTo(fWay);
        // At 130 this gives 1: the middle of entry 0 lies at 50, above the view, and that of entry
        // 1 at 150, within it. At -80 it gives -1, which the loop below leaves out.
        int nFirst = ToWhole<int>(std::round(fWay / 100)); // whose middle is in view
        List<int> expected;
        for (int nData = nFirst; nData < nFirst + 3; ++nData)
            if (nData >= 0 && nData < 10000) expected.push_back(nData);
        EXPECT_EQ(Seen(), expected) << fWay;
        // Even a jump over thousands of lines fills each of the seven rows at most once. The
        // exchange starts the count afresh for the next way.
        EXPECT_LE(std::exchange(m_nFilled, 0), 7);
    }
}

TEST_F(CpUIListTest, BarShowsThePlaceAmongAllEntries) {
    Open(1, 100);
    Ref<Object> thumb = m_Window->FindBelow("thumb");
    EXPECT_GT(thumb->Position().y, 130);
    // Over its whole height of 300, so the drag has to end at the last entry.
    Drag(m_Window->FindBelow("bar"), {0, -300});
    EXPECT_EQ(Seen(), (List<int>{97, 98, 99}));
    EXPECT_LT(thumb->Position().y, -130);

    // Fewer entries than rows: nothing to scroll.
    SetItems(2);
    EXPECT_EQ(Seen(), (List<int>{0, 1}));
    EXPECT_EQ(m_Window->FindBelow("bar")->Get<Widget>()->Alpha(), 0);
}

// Friends leave and items are sold while the player looks at the end of the list.
TEST_F(CpUIListTest, ShorterListShowsWhatIsLeft) {
    Open(1, 50);
    // The very end: 50 lines of 100 less the 300 of the view. With 48 entries the end is at 4500,
    // so the view has to move back.
    ScrollTo(4700);
    SetItems(48);
    EXPECT_EQ(Seen(), (List<int>{45, 46, 47}));
    SetItems(20);
    EXPECT_EQ(Seen(), (List<int>{17, 18, 19}));
    SetItems(0);
    EXPECT_EQ(Seen(), List<int>());
    // A list that was empty must find its way back to the start.
    SetItems(2);
    EXPECT_EQ(Seen(), (List<int>{0, 1}));
}

TEST_F(CpUIListTest, FirstEntriesOfAnEmptyListAreSeen) {
    Open(1, 0);
    m_List->ShowFromStart(0);
    Advance();
    m_List->Refresh(5);
    Advance();
    EXPECT_EQ(Seen(), (List<int>{0, 1, 2}));
    ScrollTo(100);
    m_List->Refresh(6); // he goes on where he is
    Advance();
    EXPECT_EQ(Seen(), (List<int>{1, 2, 3}));
}

TEST_F(CpUIListTest, HeadingsHaveRoomBetweenTheLines) {
    Open(1, 100);
    m_List->InitGapSize(80);
    for (int nLine : {0, 4, 8, 12, 16}) m_List->AddGapList(nLine);
    m_List->Reposition();
    auto place = [&](int nData) { return m_List->Owner().Child(m_List->GetListIdx(nData))->Position().y; };
    // Each heading puts 80 before its line: entry 0 stands below one of them, entry 3 at 80 + 300,
    // and entry 4 below two at 160 + 400.
    EXPECT_EQ(place(0), -80);
    EXPECT_EQ(place(3), -380);
    EXPECT_EQ(place(4), -560);
    // Below many headings, still no row is missing.
    ScrollTo(2000 + 5 * 80);
    EXPECT_EQ(Seen(), (List<int>{20, 21, 22}));
}

TEST_F(CpUIListTest, LevelListGoesSideways) {
    Open(1, 50, R"(ScrollView.direction="Horizontal")");
    View().MoveBy({-500, 0});
    Advance();
    EXPECT_EQ(m_List->m_nStartLineIdx, 4);
    // The distance runs along x here, five cells of 100, and y stays 0.
    EXPECT_EQ(m_List->Owner().Child(m_List->GetListIdx(5))->Position(), Vec3(500, 0, 0));
}

TEST_F(CpUIListTest, WhoMovesUpIsntMeantByAQuickSecondTouch) {
    Open(1, 2);
    List<Shared<int>> entries{Shared<int>::Make(1), Shared<int>::Make(2)};
    Ref<Collider> row = m_List->Owner().GetBelow<Collider>();
    EntryFor(row, entries, 0);
    float fSince = row->Since();
    AdvanceFor(1);
    EntryFor(row, entries, 0);
    EXPECT_EQ(row->Since(), fSince) << "the same one";
    // The second entry moves up into the same row and number. EntryFor must notice the other
    // object, and the time of the row starts again.
    entries.erase(entries.begin());
    EntryFor(row, entries, 0);
    EXPECT_EQ(row->Since(), Clock::RealTime());
}
