#pragma once

#include "data/tables/StageTbl.h"
#include "heroes/CpUI_UnitIcon.h"
#include "ui/slots/CpUI_ItemSlot.h"

// Who waits in a stage and what there is to win, as the map and the windows of the game modes show it before
// the player enters. Places that have nothing to show are hidden.

namespace StageContents {

void ShowFoes(std::span<const Ref<CpUI_UnitIcon>> aIcon, const CStageData& stage);
void ShowFoes(std::span<const Ref<CpUI_UnitIcon>> aIcon, std::span<const std::string_view> aCode);
void ShowPrizes(std::span<const Ref<CpUI_ItemSlot>> aSlot, const CStageData& stage);

}
