#pragma once

#include "net/protocol/SoulStone.h"
#include "player/model/CItem.h"

// Three soul stones of one kind become the next one. The player chooses them in the item picker and pays in
// gold. Its window is CpUI_SoulStoneMix.

namespace SoulStoneMix {

// Opens and closes the window, both with nothing chosen.
void Show(bool bShow);
bool IsShow();

// The pickers leave out the stones that are chosen already, and say which one the player takes.
bool IsInSelectedSoulStones(std::int64_t Serial);
void ProcSelectSoulStoneInInvenItemPopUp(const Shared<CItem>& soulStone);
// Takes one back.
void ClickSoulStoneSlot(int nSlotIdx);

void SendSoulStoneMix();
void RecvSoulStoneMix(const SOUL_STONE_MIX_RES_S_TO_C& recv);

}
