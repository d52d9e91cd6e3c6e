#pragma once

#include "platform/base/Shared.h"
#include "player/model/CNote.h"
#include "ui/Window.h"

// The window with the player's gifts and notes.

class CpUI_GiftNoteBox : public Window<CpUI_GiftNoteBox> {
public:
    void UpdateUI();
    // By its place in the window; none outside.
    static Shared<CNote> NoteAt(int nUIIdx);
};
