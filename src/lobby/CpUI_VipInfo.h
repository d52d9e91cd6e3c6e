#pragma once

#include "ui/Window.h"

// The window of the VIP grades.

class CpUI_VipInfo : public Window<CpUI_VipInfo> {
public:
    void UpdateUI();
};
