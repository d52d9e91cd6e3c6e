#pragma once

#include "ui/Window.h"

// What the members of the guild write to each other.

class CpUI_GuildBoard : public Window<CpUI_GuildBoard> {
public:
    static void Show(bool bShow);
};
