#pragma once

#include "data/tables/RefreshStoreTbl.h"
#include "net/protocol/Store.h"

// The changing store. The server draws its goods anew every three hours, or at once for gems, and each of
// them can be bought once.

namespace RefreshStore {

// What the player is about to buy there: the tab, and the place among its goods.
inline eRefreshStore m_Type = eRefreshStore::CNT;
inline int m_nBuyIdx = 0;

// In gems, for other goods in a tab at once.
constexpr int PriceOfRenewal(int nRenewals) { return 20 + 20 * nRenewals; }

void Show(bool bShow, int nState);
bool RefreshStoreAlram(); // there could be new goods

// The server's replies
void RecvStoreGacha(const REFRESH_STORE_GACHA_RES_S_TO_C& recv);
void RecvBuyItem(const REFRESH_STORE_BUY_RES_S_TO_C& recv);
void RecvRenewalItem(const REFRESH_STORE_RENEWAL_RES_S_TO_C& recv);

}
