/*
 * Plays the player and the server around the comment board of a unit. A test opens the board,
 * which sends an info request, hands in replies, and then looks at the shared list
 * CharBoard::m_ContentsList, at the rows on the screen and at the next request. Replies have to
 * come before a row is asked for, since commands take a row's index and RowOf finds it from a
 * comment's place in that list. Some tests put a second reply between a touch and its effect, so
 * that a comment is no longer where it was.
 */
#include "social/CharBoard.h"

#include "player/Possessions.h"
#include "social/CpUI_CharBoard.h"
#include "support/AnsweredTest.h"
#include "ui/commands/Commands.h"

namespace {

using enum eCharBoardLoadType;
using CharBoard::m_ContentsList;

class CharBoardTest : public AnsweredTest {
protected:
    // The unit has to be set before Show, as the request names it. Expect takes that request out
    // of the queue, so a later look at the rest finds what followed it.
    CHARBOARD_INFO_REQ_C_TO_S Open(const Shared<CUnitInfo>& unit) {
        CharBoard::SetUnitInfo(unit);
        CharBoard::Show(true);
        return server.Expect<CHARBOARD_INFO_REQ_C_TO_S>();
    }
    static CHARBOARD_DATA Comment(std::string_view strWriter, int tTime, int nRecommend = 0) {
        return {.szName = Text<14>(strWriter), .nRecommend = I32(nRecommend), .tLogTime = I64(tTime)};
    }
    static void Bring(eCharBoardLoadType type, const List<CHARBOARD_DATA>& comments) {
        CHARBOARD_INFO_RES_S_TO_C recv{{I32(type)}};
        // The copy checks no bounds, so a page may not hold more comments than aCharBoardData has
        // places. Places left over keep their initial value.
        std::ranges::copy(comments, recv.aCharBoardData.begin());
        Come(recv);
    }
    // Each older and less loved than the one before.
    static List<CHARBOARD_DATA> Page(int nFrom, int nCnt = 30) {
        List<CHARBOARD_DATA> page;
        for (int i = nFrom; i < nFrom + nCnt; ++i) page.push_back(Comment("Anselm", 1000 - i, 500 - i));
        return page;
    }
    // A negative result means that the comment has no row at the moment; that is why the test for
    // more pages asserts on it before using it.
    static int RowOf(int nComment) { return CpUI_CharBoard::m_This->m_CpUIList->GetListIdx(nComment); }
};

}

TEST_F(CharBoardTest, MorePagesFollowWhereThePlayerReads) {
    Open(User::m_aUnit[0]);
    Bring(eCL_Recommend, Page(0, 29));
    EXPECT_EQ(m_ContentsList.size(), 29);
    // A reply of this type replaces the list: 29 comments stay 29, while a full page of 30 gets
    // one entry more, which makes 31 and not 60.
    Bring(eCL_Recommend, Page(0));
    ASSERT_EQ(m_ContentsList.size(), 31); // with the way to more
    // Typed before the next page comes, to show further down that loading doesn't empty the field.
    CpUI_CharBoard::m_This->m_InputContents->SetText("Nice hat!");
    AdvanceFor(0.1f);
    // One step for each of the 31 entries, so that the last of them, at place 30, comes into view
    // and gets a row that can be pressed.
    CpUI_CharBoard::m_This->m_CpUIList->Owner().GetAbove<ScrollView>()->MoveBy({0, 31 * 96});
    AdvanceFor(1);
    ASSERT_GE(RowOf(30), 0);

    Windows::Find(eCmd::CB_MoreInfo, RowOf(30))->ProcessCmd();
    auto req = server.Expect<CHARBOARD_INFO_REQ_C_TO_S>();
    EXPECT_EQ(req.byLoadType, eCL_More_Recommend);
    // The request carries on from the last comment of the page, the one with i = 29: 500 - 29 =
    // 471 and 1000 - 29 = 971.
    EXPECT_EQ(req.nRecommend, 471);
    EXPECT_EQ(req.tLogTime, 971);
    Bring(eCL_More_Recommend, Page(30));
    AdvanceFor(0.1f);
    ASSERT_GE(RowOf(30), 0);
    // The first comment of the new page, 1000 - 30 = 970, has taken the place where the way to
    // more stood.
    EXPECT_EQ(CpUI_CharBoard::CommentAt(RowOf(30))->tLogTime, 970);
    EXPECT_EQ(CpUI_CharBoard::m_This->m_InputContents->Text(), "Nice hat!");
    for (int nFrom : {60, 90}) Bring(eCL_More_Recommend, Page(nFrom));
    Bring(eCL_More_Recommend, Page(120, 28)); // there may be more by now
    // Four pages of 30 and one of 28 make 148 comments; the way to more is the 149th entry.
    EXPECT_EQ(m_ContentsList.size(), 149);
    EXPECT_EQ(m_ContentsList.back().byLast, 1);
    // The last comment takes the place of the way to more, so the size is 149 again. Just byLast
    // tells the two states apart.
    Bring(eCL_More_Recommend, Page(148, 1));
    EXPECT_EQ(m_ContentsList.size(), 149);
    EXPECT_EQ(m_ContentsList.back().byLast, 0);
}

TEST_F(CharBoardTest, CommentThatThePlayerHasChosenIsDeletedWhateverComesMeanwhile) {
    Open(User::m_aUnit[0]);
    Bring(eCL_Recommend, {Comment("Anselm", 70), Comment("Mira", 60)});
    Cmd_CB_ClickDelete(RowOf(0));
    EXPECT_EQ(Told(), ""); // another's
    Cmd_CB_ClickDelete(RowOf(1));
    // The chosen comment, of time 60, is gone from the list and two others by the same writer
    // stand there. Looking it up again by row would give 50, by name 80; the request must still
    // carry what was chosen at the click.
    Bring(eCL_Recommend, {Comment("Mira", 80), Comment("Mira", 50)});
    SayYes();
    EXPECT_EQ(server.Expect<CHARBOARD_DELETE_REQ_C_TO_S>().tLogTime, 60);
}

// The server may answer late, or twice.
TEST_F(CharBoardTest, TouchPraisesOnlyWhomItHasBegunOn) {
    const CHARBOARD_DATA anselm = Comment("Anselm", 70), mira = Comment("Mira", 60),
                         oswin = Comment("Oswin", 80);
    Open(User::m_aUnit[0]);
    Bring(eCL_Recommend, {anselm, mira});
    // In the first round the reply puts Oswin on top, so Mira leaves row 1 under the finger and
    // nothing is sent. In the second the same list comes again, row 1 stays Anselm's, and one
    // request goes out.
    for (bool bMoved : {true, false}) {
        AdvanceFor(1);
        Input::FingerDown(1, PlaceOf(&Windows::Find(eCmd::CB_Recommend, RowOf(1))->Owner()));
        Advance();
        Bring(eCL_Recommend, {oswin, anselm, mira});
        Advance();
        Input::FingerUp(1);
        Advance();
        EXPECT_EQ(server.TakeRest().size(), bMoved ? 0u : 1u);
    }
}

TEST_F(CharBoardTest, PraiseHasAnEnd) {
    Open(User::m_aUnit[0]);
    // 9999 is the most a comment can have: there the player gets a message and no request goes
    // out, while 9998 can still be raised by one.
    Bring(eCL_Recommend, {Comment("Anselm", 70, 9999), Comment("Maximilianus", 60, 9998)});
    Cmd_CB_Recommend(RowOf(0));
    EXPECT_EQ(Told(), KW::Get("STR_Review10"));
    Cmd_CB_Recommend(RowOf(1));
    EXPECT_EQ(server.Expect<CHARBOARD_RECOMMEND_REQ_C_TO_S>().szWriter, "Maximilianus");
    EXPECT_EQ(server.Rest(), List<std::string>());
}

TEST_F(CharBoardTest, WhatCantBePostedStaysInItsFieldAndFitsOnTheWire) {
    Open(User::m_aUnit[0]);
    const Ref<InputField>& input = CpUI_CharBoard::m_This->m_InputContents;
    EXPECT_EQ(input->Limit(), 30);
    input->SetText("Nice hat!");
    ComeAwaited(CHARBOARD_WRITE_RES_S_TO_C{{I32(NET_RESULT::RES_CHARBOARD_WRITE_END)}});
    // Searched for and not compared, because the message may hold more than this text. The field
    // keeps its words after a refusal and is emptied by the successful reply below.
    EXPECT_NE(Told().find(KW::Get("STR_Review08")), std::string::npos);
    EXPECT_EQ(input->Text(), "Nice hat!");
    ComeAwaited(CHARBOARD_WRITE_RES_S_TO_C());
    EXPECT_EQ(input->Text(), "");
}

TEST_F(CharBoardTest, EachHeroHasHisOwn) {
    Shared<CUnitInfo> hero = User::m_aUnit[0], pet = User::m_aPet[0];
    EXPECT_EQ(Open(hero).szUnitBaseCode, hero->tbl->strBaseCode);
    Cmd_CB_Sort(static_cast<int>(CharBoard::eSortState::Day));
    server.TakeRest();
    Bring(eCL_Day, {Comment("Anselm", 70)});
    // From another screen the player comes back to what he has left.
    EXPECT_EQ(Open(hero).byLoadType, eCL_Day);
    EXPECT_EQ(m_ContentsList.size(), 1);
    auto req = Open(pet);
    EXPECT_EQ(req.szUnitBaseCode, pet->tbl->strBaseCode);
    EXPECT_EQ(req.byLoadType, eCL_Recommend);
    EXPECT_TRUE(m_ContentsList.empty());

    // An empty unit is answered with an error message. After Init no unit is set, and showing the
    // board then sends nothing.
    CharBoard::SetUnitInfo({});
    EXPECT_TRUE(Told().ends_with("(Error_2)")) << Told();
    CharBoard::Init();
    CharBoard::Show(true); // nobody's
    EXPECT_EQ(server.Rest(), List<std::string>());
}
