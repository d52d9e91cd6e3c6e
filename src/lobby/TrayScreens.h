#pragma once

#include "ui/UIMgr.h"

// What the top bar shows on each screen.

enum class eTrayLayout { Lobby, Standard, Profile, Shop, Guild, RefreshShop, CNT };

struct TrayScreen {
    eUI state;
    eTrayLayout layout;
    // Either a key or, where it depends on what the player does there, the whole text.
    std::string_view strTitle;
    std::string_view (*findTitle)() = nullptr;
    bool bFrame = false; // behind the bar, where the screen has nothing of its own there

    std::string_view Title() const;
};

// None where the bar is hidden.
const TrayScreen* FindTrayScreen(eUI state);
