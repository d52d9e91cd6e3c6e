#pragma once

#include "player/model/CUnitInfo.h"
#include "ui/Window.h"

// Recommends the best equipment that the player has for the hero in the hero's panel, says what it would
// change, and puts all of it on at once.

class CpUI_RecommendItem : public Window<CpUI_RecommendItem> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_RecommendItem", .vPos{0, 0, -60}};

    static void Show(bool bShow, const Shared<CUnitInfo>& unitInfo, int nState, bool bDestroyImmediately);
    static void ShowRecommendEquip(bool bShow);
};
