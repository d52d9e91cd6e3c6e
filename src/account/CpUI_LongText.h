#pragma once

#include "platform/ui/Label.h"
#include "ui/CpUIList.h"

// A text of any length that the player scrolls through, such as the terms. It is cut into pages, of which
// only those near the view are there. Its template is LongText.

class CpUI_LongText : public Component {
public:
    // From its beginning.
    void SetText(std::string_view strText);

    Ref<Panel> m_View;
    Ref<CpUIList> m_List;
    List<Ref<Label>> m_aLabel; // in the rows of the list
    FIELDS(m_View, m_List, m_aLabel)

private:
    void UpdateUI_StringList(int nListIdx, int nDataIdx);

    List<std::string> m_arrPage;
};
