#pragma once

#include "platform/scene/Collider.h"
#include "platform/ui/ScrollView.h"

// A list of any length in a scroll view, with hardly more rows than the player sees: what leaves on one side
// comes back on the other with the next entry. Its object stands in the scroll view, and its children are the
// rows. The window that owns it says how many entries there are, and fills a row when it is asked to:
//
//     for (int i = 0; i < 10; ++i) MakeRow()->SetParent(m_list);
//     m_list->Init();
//     m_list->onUpdateList = [this](int nRow, int nData) { UpdateUI_Slot(nRow, nData); };
//
//     m_list->m_nItemCnt = User::FriendList.size();     whenever the entries have changed
//     m_list->Reposition();
//     m_list->UpdateListAll();
//
// Rows reach two lines beyond the view on either side. Those without an entry are to be hidden by the owner,
// which EntryFor does.

class CpUIList : public Component {
public:
    // After rows were added.
    void Init();
    // Puts the rows in their places.
    void Reposition();
    // Fills all rows.
    void UpdateListAll();
    // Other entries: the player goes on where he is,
    void Refresh(int nItemCnt);
    // or reads them from the first on.
    void ShowFromStart(int nItemCnt);
    // The same from the last one on, as in a chat.
    void ShowFromEnd(int nItemCnt);
    // There are new ones at the end, and so many have gone from the beginning. Whoever sees the last one goes
    // on to the new ones; others keep what they read.
    void GoOn(int nItemCnt, int nGone);

    // The row's place among the children, and the entry that it shows; that may be below 0, or beyond the
    // last one.
    std::function<void(int nListIdx, int nDataIdx)> onUpdateList;

    // -1 for a row that isn't there, and for an entry that no row shows.
    int GetDataIdx(int nListIdx) const;
    int GetListIdx(int nDataIdx) const;

    // Room for a heading before a line of a vertical list.
    void InitGapList() { m_list_gap.clear(); }
    void AddGapList(int nLine) { m_list_gap.push_back(nLine); }
    void InitGapSize(float fSize) { m_fGapSize = fSize; }
    float GetGapSize() const { return m_fGapSize; } // nobody calls it yet

    void OnCreated() override;
    void OnAfterUpdate() override;

    int m_ItemPerLine = 1; // or per column of a horizontal list
    float cellWidth = 200, cellHeight = 200;
    bool m_bCmdReset = false; // the command of a row's button gets the row as its first value
    int m_nItemCnt = 20;
    int m_nStartLineIdx = 0; // the first line in view; 0 for new entries
    FIELDS(m_ItemPerLine, cellWidth, cellHeight, m_bCmdReset)

private:
    struct CUI_Info {
        int nListIdx = 0;
        int nDataIdx = -1;
        Ref<Object> tf;
    };

    void Fill(int nItemCnt);
    bool IsVertical() const { return m_DragPanel->Direction() == ScrollDirection::Vertical; }
    Vec3 PlaceOf(int nLine, int nColumn) const;
    int DataIdxAt(int nPlace) const { return (m_nStartLineIdx - LinesBeyond) * m_ItemPerLine + nPlace; }
    int FirstLineInView() const;
    int LastStartLine() const;
    void ShowFrom(int nLine);
    void TellScrollView();

    static constexpr int LinesBeyond = 2;

    Ref<ScrollView> m_DragPanel;
    List<CUI_Info> m_list;  // from the first line to the last
    int m_nLastItemCnt = 0; // to see when there are fewer
    float m_fGapSize = 0;
    List<int> m_list_gap;
};

// By what a touch knows an entry again: a shared one by itself, what somebody has written by him and its
// time.
template <class Entry> std::size_t SubjectOf(const Entry& entry) {
    auto written = [](const std::string& strWriter, std::int64_t tTime) {
        return std::hash<std::string>()(fmt::format("{} {}", strWriter, tTime));
    };
    if constexpr (requires { entry.Get(); })
        return std::hash<const void*>()(entry.Get());
    else if constexpr (requires { std::tie(entry.szName, entry.tLogTime); })
        return written(entry.szName, entry.tLogTime);
    else if constexpr (requires { std::tie(entry.m_strID, entry.m_tTime); })
        return written(entry.m_strID, entry.m_tTime);
    else
        return 0;
}

// The entry that a row is to show now. None for a row without one, which is hidden. When others move up or
// down, neither a touch that has begun nor a quick second one means whoever has moved there.
template <class Entries>
const typename Entries::value_type* EntryFor(const Ref<Component>& row, const Entries& entries,
                                             int nDataIdx) {
    bool bThere = nDataIdx >= 0 && nDataIdx < std::ssize(entries);
    row->SetActive(bThere);
    if (!bThere) return nullptr;
    const auto& entry = entries[nDataIdx];
    const std::size_t subject = SubjectOf(entry);
    for (const Ref<Collider>& button : row->Owner().GetAllBelow<Collider>()) button->SetSubject(subject);
    return &entry;
}

// The entry that the player touches in a row; null when there is none.
template <class Entries>
const typename Entries::value_type* EntryOf(const Ref<CpUIList>& list, int nListIdx, const Entries& entries) {
    int nDataIdx = list->GetDataIdx(nListIdx);
    return nDataIdx >= 0 && nDataIdx < std::ssize(entries) ? &entries[nDataIdx] : nullptr;
}
