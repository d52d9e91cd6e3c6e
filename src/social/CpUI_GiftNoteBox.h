#pragma once

#include "ui/Window.h"

// The window with the player's gifts and notes.

class CpUI_GiftNoteBox : public Window<CpUI_GiftNoteBox> {
public:
    void UpdateUI();
};
