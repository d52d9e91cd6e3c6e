#pragma once

#include "data/tables/ItemTbl.h"
#include "data/tables/QuestNavi.h"

// Where an item is to be found, with a way there. Quests and missions lead the player in the same way.

namespace TooltipExplore {

void Show(bool bShow, Row<CItemData> data);
bool IsShow();

// The places that are shown, three at most: stages, or the mode that the item comes from by the name of its
// picture. Other items have none.
List<std::string_view> PlacesOf(const CItemData& item);

// Leads the player to one of the item's places, or says that the stage is closed.
void GoToPlace(const CItemData& item, int nPlace);
// Leads the player to the content of the kind.
void MoveToStage(eQuestNaviType type);

}
