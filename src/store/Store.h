#pragma once

#include "data/tables/MileageTbl.h"
#include "data/tables/StoreTbl.h"
#include "net/protocol/Bonus.h"
#include "net/protocol/Store.h"
#include "player/model/CItem.h"

// The store.

namespace Store {

void Init();

inline Row<CStoreData> m_StoreData; // what the player is about to buy
// Of the goods whose help is open: the key of its text, and its title.
inline std::string m_strHelp, m_strTitle;

void Show(bool bShow, int nState);
bool EnableFreeItem(); // a free draw is ready
bool IsAdAvailable();  // an article for watching an advert is
// Buys m_StoreData; what nValue says is up to its kind.
void SendUseStore(int nValue);
void BuyLvUpPackage(); // the level-up pack whose quests are open

// Draws raise the player's mileage, for which he gets a present: the best one that he has reached by now, and
// the next.
inline Row<CMileageData> m_possibleMileageData, m_nextMileageData;
void UpdateMileageInfo();

// Asks to which friend an article shall go that a row of the store's list shows.
void ShowFriendList(bool bShow, int nUIIdx);

// Goes on from what is being revealed: to the moment it bursts open, then to the next thing, or out.
void ProcSkipStoreResult();
void CloseStoreReward();

// Heroes that the server has given beside a purchase; they are revealed one after the other.
inline List<Row<CUnitData>> m_aEventUnitTbl;
inline bool m_bEventUnit = false; // one is being revealed
// Reveals the next one; false when there is none.
bool ProcShowEventUnit();

// What CpUI_Store_Reward reveals: a hero, an item or a card, or an item before and after its options were
// reset.
inline UNIT_DATA m_UnitData;
inline Row<CUnitData> m_UnitTbl;
inline Row<CItemData> m_ItemTbl, m_CardTbl;
inline Shared<CItem> m_BaseItem, m_ResetItem;

// The server's replies
void RecvUseStoreRes(const USE_STORE_RES_S_TO_C& recv);
void RecvUseStoreGachaRes(const USE_STORE_GACHA_RES_S_TO_C& recv);
void RecvUseStoreGacha11Res(const USE_STORE_GACHA_11_RES_S_TO_C& recv);
void RecvCheckSubscribeRes(const CHECK_SUBSCRIBE_RES_S_TO_C& recv);
void RecvUseAdevertiseRes(const USE_ADVERTISE_RES_S_TO_C& recv);
void RecvMileageGift(const MILEAGE_GIFT_RES_S_TO_C& recv);

}
