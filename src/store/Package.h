#pragma once

#include "data/tables/PackageTbl.h"
#include "data/tables/StoreTbl.h"

// Packages on offer. They come up by themselves at certain moments of play: when a stage is entered for the
// first time, some stages later, in the store. They are shown in the lobby, on the map of the world and in
// the store, one a second until none is left.

namespace Package {

inline bool m_bStandby = false; // offers wait

// Articles whose offer has come up, the next one first.
inline List<int> m_PackageQueue;

// What a stage that is entered brings up, and what the store does when it opens.
void Set_StagePackage();
void Set_StorePackage();
// Each day, what the player hasn't bought may come up again.
void Init_DailyPackage();

// Nothing that comes by itself may lie between the player and what he is just being asked, told or shown.
bool IsPlayerBusy();

// Each frame: the next offer comes, or the open one goes while it would be in the way.
void Update();

// One by its article's number. Closing it asks first, unless a box is open.
void Show(bool bShow, int nIdx);
bool IsShow();
inline Row<CPackageData> m_PackageData; // none without an offer
void Buy(int nPlace);                   // one of its products, after a question
// The server has sold the player this article. The app market may take longer than the offer lasts.
void Bought(Row<CStoreData> article);

void Forget(); // another player comes

}
