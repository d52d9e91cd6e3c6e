#pragma once

#include "ui/Window.h"

// What the gifts just received hold.

class GiftMsgBox : public Window<GiftMsgBox> {
public:
    static void Show(bool bShow, int type);
};
