#pragma once

#include "net/protocol/Unit.h"
#include "player/model/CItem.h"

// Medals strengthen the hero whose panel is open. The player chooses them in the item picker beside it.

namespace MedalUpgrade {

void Show(bool bShow);
bool IsShow();

// From the picker, which leaves out those that are chosen already
void ProcSelectItemInInvenItemPopUp(const Shared<CItem>& medal);
bool IsInSelectedItems(std::int64_t Serial);
// Back from the window
void ClickItemSlot(int nSlot);

void RecvItemUpgrade(const MEDAL_UPGRADE_RES_S_TO_C& recv);

}
