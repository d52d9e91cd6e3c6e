#pragma once

#include "ui/Window.h"

// The small menu of the lobby with what has no building: the collection, daily visits, missions, coupons. It
// exists only while the player is in the lobby.

class CpUI_LobbyPopupMenu : public Window<CpUI_LobbyPopupMenu> {
public:
    static constexpr WindowPlan Plan{
        .strTemplate = "PopupMenu", .eRoot = eUIRoot::Normal, .vPos{0, 0, -78}, .bFadeIn = false};

    static void Show(bool bShow);
    static void Redraw() {
        if (m_This) m_This->UpdateUI();
    }

    // The red dots
    Ref<Object> m_goNewAt, m_goComeBackAt, m_goEventAt, m_goNew_Mission;
    Array<Ref<Object>, 3> m_aBoard; // of daily visits, which run for a while
    FIELDS(m_goNewAt, m_goComeBackAt, m_goEventAt, m_goNew_Mission, m_aBoard)

private:
    void UpdateUI();
};
