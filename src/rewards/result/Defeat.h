#pragma once

#include "platform/ui/Label.h"
#include "platform/ui/Picture.h"

// A battle has been lost: advice, and the ways on.

class CpUI_Defeat : public Component {
public:
    void UpdateUI();

    Ref<Picture> m_utTitle;
    Ref<Object> m_goLose_Btn; // all buttons
    Ref<Object> m_goLose_Lobby, m_goLose_Area, m_goLose_Continue, m_goLose_Retry, m_goLose_DefenseDungeon;
    Ref<Label> m_ulPrice; // of fighting here again
    FIELDS(m_utTitle, m_goLose_Btn, m_goLose_Lobby, m_goLose_Area, m_goLose_Continue, m_goLose_Retry,
           m_goLose_DefenseDungeon, m_ulPrice)
};
