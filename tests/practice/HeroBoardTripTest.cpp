/*
 * Goes through the comment board of one hero: sorts it, recommends the first comment, writes one,
 * reopens the board to see it again and deletes it. OpenNewest must come before First is used,
 * because First reads the head of the list that the board has loaded. Each change is then awaited
 * in that list.
 */
#include "practice/StageTrip.h"
#include "social/CharBoard.h"
#include "social/CpUI_CharBoard.h"

namespace {

// What is written about heroes, by touch alone.
class HeroBoardTripTest : public StageTripTest {
protected:
    static const CHARBOARD_DATA& First() { return CharBoard::m_ContentsList[0]; }
    // Buttons take a row of the scrolling list, not the number of a comment, so the list itself
    // translates.
    static int RowOf(int nComment) { return CpUI_CharBoard::m_This->m_CpUIList->GetListIdx(nComment); }
    void OpenNewest() {
        Touch(eCmd::CB_Open);
        Touch(eCmd::CB_Sort, 1);
        // The list is ready to be read once the sign of a running request has gone.
        ASSERT_TRUE(AdvanceUntil([] { return !CpUI_Connecting::m_This; }));
    }
};

}

TEST_F(HeroBoardTripTest, PlayerReadsPraisesWritesAndThinksBetterOfIt) {
    Program server(Serve);
    Start(Way::NewPlayer);
    Touch(eCmd::TUI_OpenPopupMenu);
    Touch(eCmd::BK_Open);
    Touch(eCmd::BK_Unit, 18);
    OpenNewest();
    int nRecommend = First().nRecommend;
    Touch(eCmd::CB_Recommend, RowOf(0));
    EXPECT_TRUE(AdvanceUntil([=] { return First().nRecommend == nRecommend + 1; }));
    Touch(eCmd::CB_Recommend, RowOf(0));
    Press(eCmd::CloseMsgBox); // once is enough

    Press(eCmd::CB_Writing, 0, "He sings well.");
    EXPECT_TRUE(AdvanceUntil([] { return First().szContents == "He sings well."; }));
    Touch(eCmd::CB_Close);
    OpenNewest();
    EXPECT_EQ(First().szContents, "He sings well.");
    Touch(eCmd::CB_ClickDelete, RowOf(0));
    Press(eCmd::CB_Delete);
    // The deletion shows in the author of the first comment, which works as long as the next one
    // is not the player's own.
    EXPECT_TRUE(AdvanceUntil([] { return First().szName != User::data.chName; }));
}
