#pragma once

#include "platform/services/Payment.h"

// What the phone's app market would say: everything costs this much.
inline void OpenMarket(std::string_view strPrice = "US$ 0.99") {
    Payment::Prices prices;
    prices.fill(std::string(strPrice));
    Payment::SetPriceTexts(prices);
}
