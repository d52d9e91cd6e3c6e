#pragma once

#include "platform/ui/Label.h"
#include "ui/Window.h"

// Explains the lobby and its bar, a slip of paper beside each thing. It stands by itself: nobody opens it
// yet.

class CpUI_LobbyTutorial : public Window<CpUI_LobbyTutorial> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "Main_Tutorial", .eRoot = eUIRoot::Normal, .bFadeIn = false};

    static Ref<CpUI_LobbyTutorial> Show(bool bShow);
    void UpdateKW(); // after a change of language

    // A template can leave some out.
    Ref<Label> m_ulLv, m_ulGold, m_ulHc, m_ulLuby, m_ulGp, m_ulOption, m_ulItem, m_ulSp, m_ulEtc, m_ulAp,
        m_ulRaid, m_ulExplore;
    FIELDS(m_ulLv, m_ulGold, m_ulHc, m_ulLuby, m_ulGp, m_ulOption, m_ulItem, m_ulSp, m_ulEtc, m_ulAp,
           m_ulRaid, m_ulExplore)

    void Hide() { Show(false); }
    OPERATIONS(Hide)
};
