/*
 * Cuts a long text into pieces as high as one row of a list. SetText measures and cuts, then
 * starts the list, which calls back with a row and a page number to fill that row's label.
 */
#include "account/CpUI_LongText.h"

REGISTER(CpUI_LongText)

static List<std::string> SplitIntoPages(std::string_view strText, const Label& label, float fHeight) {
    List<std::string> pages;
    while (!strText.empty()) {
        std::string_view strPage = label.LeadingPart(strText, ToWhole<int>(fHeight));
        // Nothing would come off the text, and the loop would not end.
        if (strPage.empty()) break; // not even a line fits
        pages.emplace_back(strPage);
        strText.remove_prefix(strPage.size());
    }
    return pages;
}

void CpUI_LongText::SetText(std::string_view strText) {
    // Set before the cut, which measures with the first of these labels.
    for (const Ref<Label>& label : m_aLabel) label->SetWidth(m_View->ClipArea().width);
    m_arrPage = SplitIntoPages(strText, *m_aLabel[0], m_List->cellHeight);
    m_List->onUpdateList = [this](int nListIdx, int nDataIdx) { UpdateUI_StringList(nListIdx, nDataIdx); };
    m_List->ShowFromStart(static_cast<int>(m_arrPage.size()));
}

void CpUI_LongText::UpdateUI_StringList(int nListIdx, int nDataIdx) {
    const Ref<Label>& label = m_aLabel[nListIdx];
    if (const std::string* strPage = EntryFor(label, m_arrPage, nDataIdx)) label->SetText(*strPage);
}
