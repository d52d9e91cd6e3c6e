#pragma once

#include "core/Build.h"
#include "data/tables/StoreTbl.h"
#include "ui/MsgBox.h"

// What there is to know of an article in any of the stores: when it can be had again, what it costs, and how
// windows and questions show it.

namespace Goods {

// Of the next free draw, or of what an advert gives, in the server's time. 0 for all other articles.
std::int64_t DueTime(int nTimeType);

// A draw that costs nothing just now.
bool IsFreeDraw(Row<CStoreData> goods);

inline constexpr int FirstSubscription = 12, FirstAdvert = 28; // nTimeType, of five each
constexpr bool IsAdvert(int nTimeType) { return nTimeType >= FirstAdvert && nTimeType < FirstAdvert + 5; }

// The player has this subscription.
bool IsSubscribed(Row<CStoreData> goods);
// In how many seconds it can be bought again; not above 0 for what can be bought now.
std::int64_t UntilAgain(Row<CStoreData> goods);
// What its lower button buys: eleven draws stand after the single one. None when there is no such article.
Row<CStoreData> OfLowerButton(Row<CStoreData> goods);

// The picture of what pays for it, in the atlas "Rewards". Empty for money, as the next one.
std::string_view MoneyPicture(eMoneyType type);
std::string_view ShortageText(eMoneyType type);             // the key of "not enough"
std::string PriceText(Row<CStoreData> goods, float fPrice); // "300 gems"

// In the player's own money, as the app market says it. Empty while the market sells nothing.
std::string_view MarketPrice(Row<CStoreData> goods);
bool IsForSale(Row<CStoreData> goods); // false for what the market would have to sell then
// "300" beside the picture of what pays for it, "US$ 0.99", or that it isn't for sale.
std::string PriceTag(Row<CStoreData> goods);
// What the app market calls it, in this edition.
std::string ConvertPID(std::string_view strStorePid, GameMarketId market = Build::GAME_MARKET_ID);

// A message box about it, with its icon, and with its name unless there is another title. What "yes" runs
// gets eUseStore::Top and its nIdx.
void ShowBox(eMsgBoxType eType, std::string_view strMsg, Row<CStoreData> goods, eCmd yes = eCmd::CloseMsgBox,
             std::string_view strYes = "default", std::string_view strTitle = {});

}
