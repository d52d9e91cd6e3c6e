/*
 * Lays out an item's lines from top to bottom in a view that scrolls. The list takes a row for
 * each line, lets it fill itself and moves down by the height it returns, so filling and placing
 * have to go together. Rows are kept for the next item and hidden when not needed.
 */
#include "tooltips/CpUI_ItemLines.h"

#include "core/Utility.h"
#include "core/resources/ResourceMgr.h"
#include "platform/ui/ScrollView.h"

REGISTER(CpUI_ItemLine)
REGISTER(CpUI_ItemLines)

float CpUI_ItemLine::UpdateUI(const ItemLine& line, float fWidth) const {
    constexpr int Sizes[] = {24, 27, 24}; // by eLook
    constexpr float RoomForArrow = 28, Gap = 10;
    for (const Ref<Label>& label : {m_ulName, m_ulValue}) {
        label->SetFontSize(Sizes[line.look]);
        label->SetTint(line.color);
    }
    bool bValue = !line.strValue.empty();
    m_ulValue->SetActive(bValue);
    if (bValue) Utility::SetTextWithFont(m_ulValue, line.strValue);
    m_ulValue->Owner().SetX(fWidth - RoomForArrow);
    // At a width of 380, a value 60 wide takes 60 + 28 + 10 = 98, which leaves 282 for the name.
    // The value's text must be set before it is measured.
    float fTaken = bValue ? m_ulValue->Width() + RoomForArrow + Gap : 0;
    // The width comes before the text, and the height is read after both, as a long name may take
    // several rows.
    m_ulName->SetWidth(fWidth - fTaken);
    Utility::SetTextWithFont(m_ulName, line.strName);
    m_usArrow->SetActive(line.nChange != 0);
    m_usArrow->Owner().SetX(fWidth - RoomForArrow / 3);
    if (line.nChange != 0)
        m_usArrow->SetPicture(line.nChange > 0 ? "Img_RN_ValueArrow_up" : "Img_RN_ValueArrow_down");
    return static_cast<float>(m_ulName->Height());
}

const CpUI_ItemLine& CpUI_ItemLines::LineAt(std::size_t nIdx) {
    // Grows by one row at a time, so nIdx may be at most the present size. UpdateUI counts up from
    // 0 and keeps to that.
    if (nIdx == m_aLine.size()) {
        Ref<Object> line = ResourceMgr::Instantiate("UI", "ItemLine", eLoadType::AssetBundle);
        line->SetParent(&Owner());
        line->SetLayerBelow(Owner().Layer());
        m_aLine.push_back(line->Get<CpUI_ItemLine>());
    }
    return *m_aLine[nIdx];
}

void CpUI_ItemLines::UpdateUI(std::span<const ItemLine> lines, bool bFromTop) {
    constexpr float Gap = 6, GapOverTitle = 22;
    float y = 0;
    for (std::size_t i = 0; i < lines.size(); ++i) {
        const CpUI_ItemLine& row = LineAt(i);
        bool bSeparated = i > 0 && lines[i].look == ItemLine::Title;
        // y falls as the list goes down. The row before has left a gap of 6, and 16 more make the
        // 22 over a title.
        if (bSeparated) y -= GapOverTitle - Gap;
        row.Owner().SetActive(true);
        row.Owner().SetY(y);
        row.m_usLine->SetActive(bSeparated);
        row.m_usLine->SetWidth(m_fWidth);
        y -= row.UpdateUI(lines[i], m_fWidth) + Gap;
    }
    for (std::size_t i = lines.size(); i < m_aLine.size(); ++i) m_aLine[i]->SetActive(false);
    Ref<ScrollView> view = Owner().GetAbove<ScrollView>();
    view->Refresh();
    bFromTop ? view->ResetToStart() : view->PullBack(true);
}
