#pragma once

#include "net/protocol/Item.h"
#include "player/model/CItem.h"

// Equipment is enhanced up to +15 by feeding it other items. The player chooses it and up to five materials
// in the item picker and pays in gold; the server says how much experience each material brings. Its window
// is CpUI_ItemUpgrade.

namespace ItemUpgrade {

// Opens the window for this item; for none the player chooses what to enhance.
void Begin(const Shared<CItem>& target);
// Closing forgets what was chosen.
void Show(bool bShow);
bool IsShow();
void UpdateUI();
void UpgradeCancel();

// The item picker offers what isn't chosen yet, and says what the player takes.
int FreeCount(const CItem& item);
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
