#pragma once

#include "net/protocol/Store.h"

// The store whose goods change.

namespace RefreshStore {

void Show(bool bShow, int nState);
bool RefreshStoreAlram(); // the player hasn't seen the new goods

// The server's replies
void RecvStoreGacha(const REFRESH_STORE_GACHA_RES_S_TO_C& recv);
void RecvBuyItem(const REFRESH_STORE_BUY_RES_S_TO_C& recv);
void RecvRenewalItem(const REFRESH_STORE_RENEWAL_RES_S_TO_C& recv);

}
