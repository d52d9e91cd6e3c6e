#pragma once

#include "ui/Window.h"

// The menu of the lobby.

class CpUI_LobbyPopupMenu : public Window<CpUI_LobbyPopupMenu> {
public:
    static void Show(bool bShow);
};
