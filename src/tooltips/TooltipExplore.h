#pragma once

#include "data/tables/ItemTbl.h"
#include "data/tables/QuestNavi.h"

// Where an item is to be found.

namespace TooltipExplore {

void Show(bool bShow, const CItemData* data);
// Leads the player to the content of the kind.
void MoveToStage(eQuestNaviType type);

}
