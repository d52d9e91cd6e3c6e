#pragma once

#include "net/protocol/Item.h"
#include "player/model/CItem.h"

// Equipment is enhanced up to +15 by feeding it other items. The player chooses it and up to five materials
// in the item picker and pays in gold; the server says how much experience each material brings. Its window
// is CpUI_ItemUpgrade.
//
// What is chosen is set aside: its count in the bag is lower by one for each place that it takes here, until
// it is taken back, the window closes or the server has answered.

namespace ItemUpgrade {

// Opens the window for this item; for none the player chooses what to enhance.
void Begin(const Shared<CItem>& target);
// Closing gives back what was chosen.
void Show(bool bShow, int nSelectSlot = 6);
bool IsShow();
void UpdateUI();
// Gives back what was chosen.
void UpgradeCancel();

// The item picker leaves out what is chosen and has nothing left, and says what the player takes.
bool IsInSelectedItems(std::int64_t Serial);
void ProcSelectItemInInvenItemPopUp(const Shared<CItem>& item);
// What is to be enhanced; none until it's chosen. Upgrade stones only serve as materials.
Shared<CItem> Target();
Shared<CItem> MaterialAt(int nSlot); // none in an empty slot
int GetUpgradeCost();
// Takes a material back; with the item itself all of them.
void ClickItemSlot(int nSlot);

void SendUpgradeItem();
void RecvItemUpgrade(const ITEM_UPGRADE_RES_S_TO_C& recv);

}
