/*
 * Shows many entries with few rows by moving the rows along as the player scrolls. m_list holds
 * the rows in the order of their places, beginning two lines before m_nStartLineIdx, and the entry
 * of a row follows from its place. After each update the first line in view is worked out; when it
 * has changed, ShowFrom rotates m_list, asks the owner to fill the rows with a new entry, and puts
 * them in place.
 */
#include "ui/CpUIList.h"

#include "core/debug/CpDebug.h"
#include "ui/commands/CpCmd.h"

REGISTER(CpUIList)

void CpUIList::OnCreated() { Init(); }

// Takes the children afresh. nListIdx stays with its row for good, while the row's place in m_list
// changes with scrolling.
void CpUIList::Init() {
    m_list.clear();
    for (Object* row : Owner().Children()) {
        int nListIdx = static_cast<int>(m_list.size());
        row->SetName(std::to_string(nListIdx));
        if (Ref<CpCmd> cmd = m_bCmdReset ? row->Get<CpCmd>() : nullptr) cmd->Value[0] = nListIdx;
        m_list.push_back({nListIdx, -1, row});
    }
    // It is a divisor further on, so it must not be 0.
    m_ItemPerLine = std::max(m_ItemPerLine, 1);
    m_nStartLineIdx = 0;
    m_DragPanel = Owner().GetAbove<ScrollView>();
    if (m_DragPanel)
        Reposition();
    else
        CpDebug::Log("m_DragPanel");
}

void CpUIList::Reposition() {
    if (!m_DragPanel) return;
    // Rows whose object is gone would leave holes, so the others close up.
    std::erase_if(m_list, [](const CUI_Info& row) { return !row.tf; });
    for (int i = 0; i < static_cast<int>(m_list.size()); ++i) {
        Vec3 place = PlaceOf(m_nStartLineIdx - LinesBeyond + i / m_ItemPerLine, i % m_ItemPerLine);
        place.z = m_list[i].tf->Position().z;
        m_list[i].tf->SetPosition(place);
    }
    TellScrollView();
}

Vec3 CpUIList::PlaceOf(int nLine, int nColumn) const {
    auto fLine = static_cast<float>(nLine), fColumn = static_cast<float>(nColumn);
    if (!IsVertical()) return {fLine * cellWidth, -fColumn * cellHeight, 0};
    auto nGaps = std::ranges::count_if(m_list_gap, [&](int nBefore) { return nBefore <= nLine; });
    return {fColumn * cellWidth, -fLine * cellHeight - static_cast<float>(nGaps) * m_fGapSize, 0};
}

void CpUIList::Fill(int nItemCnt) {
    m_nItemCnt = nItemCnt;
    Reposition();
    UpdateListAll();
}

// An empty list has no place where he could stay.
void CpUIList::Refresh(int nItemCnt) { m_nItemCnt == 0 ? ShowFromStart(nItemCnt) : Fill(nItemCnt); }

void CpUIList::ShowFromStart(int nItemCnt) {
    m_nStartLineIdx = 0;
    Fill(nItemCnt);
    if (m_DragPanel) m_DragPanel->ResetToStart();
}

void CpUIList::ShowFromEnd(int nItemCnt) {
    m_nItemCnt = nItemCnt; // which says where the last line is
    m_nStartLineIdx = LastStartLine();
    Fill(nItemCnt);
    if (m_DragPanel) m_DragPanel->GoToEnd();
}

void CpUIList::GoOn(int nItemCnt, int nGone) {
    if (!m_DragPanel || m_DragPanel->ShowsEnd()) return ShowFromEnd(nItemCnt);
    m_nItemCnt = nItemCnt;
    // What is left moves up by the lines that have gone, so the content goes down as far: 3 gone
    // at a height of 50 make 150.
    m_DragPanel->MoveBy({0, -cellHeight * static_cast<float>(nGone)});
    UpdateListAll();
    m_DragPanel->PullBack(true); // what he has read may be gone
}

void CpUIList::UpdateListAll() {
    if (!onUpdateList) return;
    for (int i = 0; i < static_cast<int>(m_list.size()); ++i) {
        m_list[i].nDataIdx = DataIdxAt(i);
        onUpdateList(m_list[i].nListIdx, m_list[i].nDataIdx);
    }
    TellScrollView();
}

// The scroll view only sees the rows that are there; the others count, too.
void CpUIList::TellScrollView() {
    if (!m_DragPanel) return;
    // Rounds up: 7 items at 3 per line take 3 lines.
    auto lines = [&](int nItems) { return (nItems + m_ItemPerLine - 1) / m_ItemPerLine; };
    int nLast = lines(m_nItemCnt) - 1;
    int nFirstThere = std::max(m_nStartLineIdx - LinesBeyond, 0);
    int nLastThere =
        std::min(m_nStartLineIdx - LinesBeyond + lines(static_cast<int>(m_list.size())) - 1, nLast);
    auto way = [&](int nFrom, int nTo) {
        const Object& view = m_DragPanel->Owner();
        // Measured in the space of the view, as the list may be scaled or shifted against it.
        auto place = [&](int nLine) { return Vec2(view.ToLocal(Owner().ToWorld(PlaceOf(nLine, 0)))); };
        return nFrom < nTo ? glm::abs(place(nTo) - place(nFrom)) : Vec2(0);
    };
    m_DragPanel->SetRoomAround(way(0, std::min(nFirstThere, nLast)), way(nLastThere, nLast));
    m_DragPanel->Refresh();
}

// The last count is only replaced while there are entries: going from 10 to 0 and then to 4 still
// counts as fewer and pulls the view back.
void CpUIList::OnAfterUpdate() {
    if (!m_DragPanel || m_list.empty()) return;
    int nLine = std::min(FirstLineInView(), LastStartLine());
    if (nLine != m_nStartLineIdx) ShowFrom(nLine);
    // What is left may lie above the view. With nothing left, there is no place to go back to yet.
    if (m_nItemCnt > 0 && m_nItemCnt < std::exchange(m_nLastItemCnt, m_nItemCnt)) m_DragPanel->PullBack(true);
}

int CpUIList::FirstLineInView() const {
    Vec3 corner = Owner().ToLocal(m_DragPanel->Owner().Get<Panel>()->WorldCorners()[1]);
    if (!IsVertical()) return std::max(ToWhole<int>(corner.x / cellWidth + 0.5f), 0);
    float fHidden = cellHeight / 2 - corner.y;
    int nLine = std::max(ToWhole<int>(fHidden / cellHeight), 0);
    while (nLine > 0 && -PlaceOf(nLine, 0).y > fHidden) --nLine; // headings take room, too
    return nLine;
}

// Further on, the rows would lie behind the last entry.
int CpUIList::LastStartLine() const {
    int nBehind = m_nItemCnt - static_cast<int>(m_list.size()) + 2 * LinesBeyond * m_ItemPerLine;
    return nBehind > 0 ? (nBehind - 1) / m_ItemPerLine : 0;
}

void CpUIList::ShowFrom(int nLine) {
    int nRows = static_cast<int>(m_list.size());
    int nLeaving = (nLine - m_nStartLineIdx) * m_ItemPerLine % nRows;
    // Adding nRows keeps the shift from being negative: one line back with 10 single rows gives 9,
    // which brings the last row to the front.
    std::ranges::rotate(m_list, m_list.begin() + (nLeaving + nRows) % nRows);
    m_nStartLineIdx = nLine;
    for (int i = 0; i < nRows; ++i) {
        CUI_Info& row = m_list[i];
        // A row that keeps its entry isn't filled again, so a small step only costs the rows that
        // changed sides.
        if (row.nDataIdx == DataIdxAt(i) || !row.tf) continue;
        row.nDataIdx = DataIdxAt(i);
        bool bThere = row.nDataIdx >= 0 && row.nDataIdx < m_nItemCnt;
        row.tf->SetActive(bThere);
        if (bThere && onUpdateList) onUpdateList(row.nListIdx, row.nDataIdx);
    }
    // Comes after the loop because it may remove rows, and the loop counts on nRows.
    Reposition();
}

// Has to search, since the order of m_list changes with scrolling.
int CpUIList::GetDataIdx(int nListIdx) const {
    auto found = std::ranges::find(m_list, nListIdx, &CUI_Info::nListIdx);
    if (found != m_list.end()) return found->nDataIdx;
    CpDebug::Log(fmt::format("The list has no row {}", nListIdx));
    return -1;
}

int CpUIList::GetListIdx(int nDataIdx) const {
    auto found = std::ranges::find(m_list, nDataIdx, &CUI_Info::nDataIdx);
    return found != m_list.end() ? found->nListIdx : -1;
}
