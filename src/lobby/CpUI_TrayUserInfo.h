#pragma once

#include "ui/Window.h"

// The bar at the top with the player's level and currencies.

class CpUI_TrayUserInfo : public Window<CpUI_TrayUserInfo> {
public:
    // Laid out for a screen.
    static void Show(bool bShow, eUI nState, int nSubState, bool bDestroyImmediately);
    // Nothing happens while there is no bar.
    static void UpdateUI_UserInfo();
    static void ChangeAreaName(); // on the world map: its title is the name of the area

    // While something covers the whole screen.
    static void Hide(bool bHide) {
        if (m_This) m_This->SetActive(!bHide);
    }

    static inline bool m_bShowGoogleMenu = false; // the menu of the games service is open
    static void ToggleGoogleMenu();
};
