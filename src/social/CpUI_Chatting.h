#pragma once

#include "ui/Window.h"

// The window of the chat.

class CpUI_Chatting : public Window<CpUI_Chatting> {
public:
    // The button of the guild's channel is there as long as the player is in it.
    void SetAutoGuildBtn();
    // To the lines that everybody reads.
    void PressNormal();
};
