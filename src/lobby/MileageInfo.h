#pragma once

// Explains the thank-you boxes that a player earns by drawing in the store, and what may be in each.

namespace MileageInfo {

void Show(bool bShow);
// The page of one box, by its place in MileageTbl; without bShow the player is back at all of them.
void UpdateUI_GiftInfo(bool bShow, int idx);

}
