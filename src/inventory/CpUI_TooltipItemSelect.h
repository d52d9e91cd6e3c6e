#pragma once

#include "player/model/CItem.h"
#include "ui/Window.h"

// All the player's copies of an item, for him to choose one.

class CpUI_TooltipItemSelect : public Window<CpUI_TooltipItemSelect> {
public:
    static void Show(bool bShow, const Shared<CItem>& item, bool bDestroyImmediately);
};
