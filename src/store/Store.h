#pragma once

#include "data/tables/MileageTbl.h"
#include "data/tables/StoreTbl.h"
#include "net/protocol/Bonus.h"
#include "net/protocol/Store.h"
#include "player/model/CItem.h"
#include "ui/commands/eCmd.h"

// The store: what is on sale, and the way from the press on an article to the server's reply. What there is
// to know of a single article stands in Goods.h.

// How the player gets an article: by the upper or lower button of its row, as a free draw, as his first draw,
// or by having watched an advert.
enum class eUseStore { Top, Free, Bottom, Tuto = 4, CNT, Watched = 13 };

namespace Store {

void Init();
inline Array<List<Row<CStoreData>>, 14> m_aItem; // what is on sale, by eStore
// False when the player has bought what can be bought once.
bool CanBuy(Row<CStoreData> goods);

void Show(bool bShow, int nState);
bool IsShow();
constexpr bool IsDraw(eStore tab) { return tab >= eStore::GHero && tab <= eStore::GPet; }

inline Row<CStoreData> m_StoreData; // what the player is about to buy
// Of the goods whose help is open: the key of its text, and its title.
inline std::string m_strHelp, m_strTitle;

// The player has pressed a button of an article in the store's window.
void SendUseStoreReq(int nUIIdx, int nValue);
// Whether he can have it now. Whoever can't is told why.
bool CheckSubscribe(Row<CStoreData> goods);
bool TimeCheck(Row<CStoreData> goods);
bool InvenCheck(Row<CStoreData> goods);
bool CheckMoney(Row<CStoreData> goods);
// Asks whether he wants it, and says what it costs. "Yes" runs a command that gets eUseStore::Top and the
// article's nIdx: so he buys the very one that he was asked about, whatever happens meanwhile.
void AskToBuy(Row<CStoreData> goods, float fPrice, eCmd yes = eCmd::UseStore);
inline void AskToBuy(Row<CStoreData> goods) { AskToBuy(goods, goods->fCost); }
// Buys m_StoreData, or this one; what nValue says is up to its kind.
void SendUseStore(int nValue);
void SendUseStore(Row<CStoreData> goods, int nValue);
// The level-up pack whose quests are open; none when the player has it.
Row<CStoreData> LvUpPackage();
void BuyLvUpPackage();

// What money the player's country has, and what money prices are in.
std::string_view GetNationType(); // nobody calls it yet
std::string_view GetPriceCode();

void SendCheckSubscribeReq();          // nobody calls it yet
inline bool m_bCheckSubscribe = false; // the server has said which subscriptions the player has
// Those that he has. All count as his until then.
inline Array<bool, 5> m_aProduct{true, true, true, true, true};

bool EnableFreeItem(); // a free draw is ready
bool IsAdAvailable();  // an article for watching an advert is
// A beginner's first draw, in the lesson about them.
bool IsGivenAway(Row<CStoreData> goods);

// Draws raise the player's mileage, for which he gets a present: the best one that he has reached by now, and
// the next.
inline Row<CMileageData> m_possibleMileageData, m_nextMileageData;
void UpdateMileageInfo();

// Asks to which friend an article shall go that a row of the store's list shows.
void ShowFriendList(bool bShow, int nUIIdx);

// Goes on from what is being revealed: to the moment it bursts open, then to the next thing, or out.
void ProcSkipStoreResult();
void CloseStoreReward();

// Heroes that the server has given beside a purchase; each is revealed as soon as nothing else is.
inline List<Row<CUnitData>> m_aEventUnitTbl;
// Reveals the next one; false when there is none.
bool ProcShowEventUnit();
// One who is new, or in another shape.
void RevealHero(Row<CUnitData> hero);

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
