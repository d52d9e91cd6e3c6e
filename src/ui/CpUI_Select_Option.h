#pragma once

#include "ui/Window.h"

// Lets the player choose one of several options, such as a member's grade in the guild.

class CpUI_Select_Option : public Window<CpUI_Select_Option> {
public:
    static void ActiveOff();
    // Hands on what was chosen.
    static void MsgBtnCallFunc();
};
