#pragma once

#include "ui/Window.h"

// The window of a package on offer.

class CpUI_Package : public Window<CpUI_Package> {
public:
    static void Show(bool bShow, int nIdx);
};
