#pragma once

#include "platform/services/Payment.h"

// What the phone's app market would say: everything costs this much,
inline void OpenMarket(std::string_view strPrice) {
    Payment::Prices prices;
    prices.fill(std::string(strPrice));
    Payment::SetPriceTexts(prices);
}
// or each article a little more than the one before.
inline void OpenMarket() {
    Payment::Prices prices;
    for (int i = 0; i < std::ssize(prices); ++i) prices[i] = fmt::format("US$ {}.99", 3 * i + 1);
    Payment::SetPriceTexts(prices);
}
