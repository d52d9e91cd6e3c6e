/*
 * Runs the comment board of one hero. Commands check what the player wants, Ask adds the hero and
 * the kind of page, and the replies replace or extend m_ContentsList and refresh the window. The
 * list isn't changed ahead of a reply: writing, recommending and deleting show only once the
 * server has sent the board again. SetUnitInfo has to come first, since Ask sends nothing without
 * a hero.
 */
#include "social/CharBoard.h"

#include "core/Def.h"
#include "net/Ask.h"
#include "net/protocol/NetResult.h"
#include "player/User.h"
#include "social/CpUI_CharBoard.h"
#include "tooltips/TooltipUnit.h"
#include "ui/MsgBox.h"
#include "ui/News.h"
#include "ui/commands/Commands.h"

using namespace CharBoard;
using enum eCharBoardLoadType;
using enum NET_RESULT;

// What the player has been asked about. Another comment may stand in its row by the time he answers.
static std::optional<CHARBOARD_DATA> m_Chosen;

// The order goes back to Recommend as well, so the next board starts with eCL_Recommend.
void CharBoard::Init() {
    m_eCharBoardSortState = eSortState::Recommend;
    m_CharBoardUnit = nullptr;
    m_ContentsList.clear();
    m_Chosen.reset();
}

void CharBoard::SetUnitInfo(const Shared<CUnitInfo>& unitinfo) {
    if (!unitinfo || !unitinfo->IsValid()) return MsgBox::Fail("Error_2");
    // Another hero must not inherit this list and order. Codes are compared instead of rows
    // because the grades share a board: changing only the grade swaps the row and keeps what is
    // loaded.
    if (m_CharBoardUnit && m_CharBoardUnit->strBaseCode != unitinfo->tbl->strBaseCode) Init();
    m_CharBoardUnit = unitinfo->tbl;
}

// Pages

static eCharBoardLoadType FirstPage() {
    return m_eCharBoardSortState == eSortState::Day ? eCL_Day : eCL_Recommend;
}

// Fits any request with szUnitBaseCode and byLoadType. The default type is read at the moment of
// the call, so writing, recommending and deleting ask for the first page in the current order;
// only Cmd_CB_MoreInfo passes another.
template <class Request> static void Ask(Request req, eCharBoardLoadType type = FirstPage()) {
    if (!m_CharBoardUnit) return;
    req.szUnitBaseCode = m_CharBoardUnit->strBaseCode;
    req.byLoadType = type;
    Net::Ask(req);
}

void CharBoard::Show(bool bShow) {
    CpUI_CharBoard::Show(bShow);
    if (bShow) Ask(CHARBOARD_INFO_REQ_C_TO_S());
}

void Cmd_CB_Open() {
    SetUnitInfo(TooltipUnit::m_UnitInfo);
    UIMgr::Show(eUI::CharBoard);
}

void Cmd_CB_Close() {
    Init();
    UIMgr::Return();
}

void Cmd_CB_Sort(int nState) {
    auto order = static_cast<eSortState>(nState);
    if (order == m_eCharBoardSortState) return;
    // Must be set before Ask, which derives the page from it.
    m_eCharBoardSortState = order;
    Ask(CHARBOARD_INFO_REQ_C_TO_S());
}

void Cmd_CB_MoreInfo() {
    if (m_ContentsList.empty() || m_ContentsList.back().byLast == 0) return;
    // The entry at the end only leads on, so the last comment stands before it: with 10 comments
    // the list has 11 entries, and index 9 is the one. Its recommendations and time tell the
    // server where to continue.
    const CHARBOARD_DATA& last = m_ContentsList[m_ContentsList.size() - 2];
    CHARBOARD_INFO_REQ_C_TO_S req;
    req.nRecommend = last.nRecommend;
    req.tLogTime = last.tLogTime;
    Ask(req, m_eCharBoardSortState == eSortState::Day ? eCL_More_Day : eCL_More_Recommend);
}

static void AddComments(std::span<const CHARBOARD_DATA> comments) {
    // The old entry that leads on must go first, or it would be left standing between two pages.
    std::erase_if(m_ContentsList, [](const CHARBOARD_DATA& entry) { return entry.byLast == 1; });
    // Places of the reply that aren't filled have no name.
    std::ranges::copy_if(comments, std::back_inserter(m_ContentsList),
                         [](const CHARBOARD_DATA& comment) { return !comment.szName.Empty(); });
    auto nThere = std::ssize(m_ContentsList);
    // comments counts unfilled places too, while nThere counts the whole list. If a reply has 10
    // places, a first page with 6 comments gets no further entry; one with 10 does, provided the
    // list stays below CHAR_BOARD_CONTENTS_MAX with it.
    if (nThere >= std::ssize(comments) && nThere + 1 < Def::CHAR_BOARD_CONTENTS_MAX)
        m_ContentsList.push_back({.byLast = U8(1)});
}

// For replies that bring the board from its start. Later pages go to AddComments directly, which
// keeps what is there.
static void TakeComments(std::span<const CHARBOARD_DATA> comments) {
    m_ContentsList.clear();
    AddComments(comments);
    CpUI_CharBoard::UpdateUI();
}

// Here the result says which page it is.
void CharBoard::RecvCharBoardInfoRes(const CHARBOARD_INFO_RES_S_TO_C& recv) {
    if (recv.nResult == eCL_Day || recv.nResult == eCL_Recommend) return TakeComments(recv.aCharBoardData);
    AddComments(recv.aCharBoardData);
    CpUI_CharBoard::UpdateUI_More();
}

// Writing

void Cmd_CB_Writing() {
    if (!CpUI_CharBoard::IsShow()) return;
    const Ref<InputField>& input = CpUI_CharBoard::m_This->m_InputContents;
    if (input->Text().empty()) return MsgBox::Notice(KW::Get("STR_Review12"));
    // A refused text is taken out of the field and never sent.
    if (CpUI_Post::IsRefused(input->Text())) return input->SetText("");
    Ask(CHARBOARD_WRITE_REQ_C_TO_S{.szContents = Text<31>(input->Text())});
}

void CharBoard::RecvCharBoardWriteRes(const CHARBOARD_WRITE_RES_S_TO_C& recv) {
    // With RES_CHARBOARD_WRITE_END nothing is replaced: the list and the typed text stay, and the
    // player is told. Any other result brings the board.
    if (recv.nResult != RES_CHARBOARD_WRITE_END) {
        if (CpUI_CharBoard::IsShow() && Net::IsAwaited())
            CpUI_CharBoard::m_This->m_InputContents->SetText("");
        return TakeComments(recv.aCharBoardData);
    }
    News::Tell(fmt::format("{}\n[FF0000]{}", KW::Get("STR_Review07"), KW::Get("STR_Review08")));
}

// Recommending

void Cmd_CB_Recommend(int nIdx) {
    const CHARBOARD_DATA* comment = CpUI_CharBoard::CommentAt(nIdx);
    if (!comment) return;
    if (comment->nRecommend >= Def::CHAR_BOARD_RECOMMEND_MAX) return MsgBox::Mention(KW::Get("STR_Review10"));
    // The writer and the time together say which comment is meant.
    Ask(CHARBOARD_RECOMMEND_REQ_C_TO_S{.szWriter = comment->szName, .tLogTime = comment->tLogTime});
}

void CharBoard::RecvCharBoardRecommendRes(const CHARBOARD_RECOMMEND_RES_S_TO_C& recv) {
    TakeComments(recv.aCharBoardData);
}

// Deleting

void Cmd_CB_ClickDelete(int nIdx) {
    const CHARBOARD_DATA* comment = CpUI_CharBoard::CommentAt(nIdx);
    // Only the player's own comments can be deleted. While a box is open the click is ignored, so
    // m_Chosen can't change under a question already asked.
    if (!comment || comment->szName != User::data.chName || MsgBox::bShow()) return;
    m_Chosen = *comment;
    MsgBox::Open(eMsgBoxType::TwoButton, KW::Get("STR_Review06"), "default", eCmd::CB_Delete,
                 eCmd::CloseMsgBox, KW::Get("STR_GUILD29"), KW::Get("STR_CANCLE"));
}

void Cmd_CB_Delete() {
    // Init may have emptied the choice since the question was asked.
    if (!m_Chosen) return MsgBox::Fail("Error_1");
    Ask(CHARBOARD_DELETE_REQ_C_TO_S{.tLogTime = m_Chosen->tLogTime});
}

void CharBoard::RecvCharBoardDeleteRes(const CHARBOARD_DELETE_RES_S_TO_C& recv) {
    TakeComments(recv.aCharBoardData);
}
