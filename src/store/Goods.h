#pragma once

#include "data/tables/ItemTbl.h"
#include "data/tables/StoreTbl.h"

// What there is to know of an article in any of the stores: until when it can't be had again, what pays for
// it, and how windows and questions show it.

namespace Goods {

// By nTimeType, all in server time.
std::int64_t PeriodEnd(int nTimeType); // until when the article that was bought lasts; 0 for all others
std::int64_t DueTime(int nTimeType);   // of a free draw, or of what an advert gives; 0 for all others

// The picture of what pays for it, in the atlas "Rewards". Empty for money.
std::string_view MoneyPicture(eMoneyType type);
std::string_view ShortageText(eMoneyType type); // the key of "not enough"

// How a question shows it.
struct Look {
    std::string_view strIcon = "default", strTitle;
    eGrade eItemGrade = eGrade::CNT;
};
Look LookOf(Row<CStoreData> goods);

// What it costs in the player's own money. Empty until the app market has said so, and as long as it sells
// nothing.
std::string_view MarketPrice(Row<CStoreData> goods);
// What the app market calls it, in this edition.
std::string ConvertPID(std::string_view strStorePid);

}
