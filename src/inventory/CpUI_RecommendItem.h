#pragma once

#include "player/model/CUnitInfo.h"
#include "ui/Window.h"

// The best equipment for a hero.

class CpUI_RecommendItem : public Window<CpUI_RecommendItem> {
public:
    static void Show(bool bShow, const Shared<CUnitInfo>& unitInfo, int nState, bool bDestroyImmediately);
};
