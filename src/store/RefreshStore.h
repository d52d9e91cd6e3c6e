#pragma once

#include "core/Def.h"
#include "data/tables/RefreshStoreTbl.h"
#include "data/tables/StoreTbl.h"
#include "net/protocol/Store.h"
#include "player/User.h"

// The changing store. The server draws its goods anew every three hours, or at once for gems, and each of
// them can be bought once.

namespace RefreshStore {

// The open tab, and the place in it of what the player is about to buy.
inline eRefreshStore m_Type = eRefreshStore::CNT;
inline int m_nBuyIdx = 0;

inline Array<List<Row<CStoreData>>, 5> m_aStoreData; // what is on sale, by eRefreshStore
inline Array<bool, 5> m_aRefresh{};                  // goods that the player hasn't seen yet

void Show(bool bShow, int nState);
bool RefreshStoreAlram(); // there could be new goods

// Of the open tab
const List<Row<CStoreData>>& GoodsOfTab();
bool IsBought(int nIdx);
std::int64_t RemainingTime(); // until there are other goods

// VIP grades make everything cheaper, by a share below 0.
float Sale(int nVipGrade = User::data.nVipGrade);
int PriceOf(const CStoreData& article, int nVipGrade = User::data.nVipGrade);
// In gems, for other goods in a tab at once.
constexpr int PriceOfRenewal(int nRenewals) { return Def::REFRESH_COST * (1 + nRenewals); }

// Asks for new goods wherever they are due.
void SendStoreGacha();
inline bool m_bWaitRecv = false; // they haven't come yet
void Forget();                   // another player comes

// The server's replies
void RecvInfo(const REFRESH_STORE_INFO_RES_S_TO_C& recv);
void RecvStoreGacha(const REFRESH_STORE_GACHA_RES_S_TO_C& recv);
void RecvBuyItem(const REFRESH_STORE_BUY_RES_S_TO_C& recv);
void RecvRenewalItem(const REFRESH_STORE_RENEWAL_RES_S_TO_C& recv);

}
