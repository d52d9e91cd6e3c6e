#pragma once

#include "data/tables/PackageTbl.h"

// Packages on offer. They come up by themselves at certain moments of play: when a stage is entered for the
// first time, some stages later, in the store. One is shown after the other, in the lobby, on the map of the
// world and in the store.

namespace Package {

inline Row<CPackageData> m_PackageData; // of the offer that the player sees
inline bool m_bStandby = false;         // offers wait
inline List<int> m_PackageQueue;        // offers still to be shown, by their articles' numbers

// Closing one asks first, unless a box is open.
void Show(bool bShow, int nIdx);
// The server has sold what the open offer offers, if one is open.
void Bought();

// What a stage that is entered brings up, and what the store does when it opens.
void Set_StagePackage();
void Set_StorePackage();

// Each day, what the player hasn't bought may come up again.
void Init_DailyPackage();

}
