#pragma once

#include "platform/services/Payment.h"

// What the phone's app market would say: everything costs this much,
inline void OpenMarket(std::string_view strPrice) {
    Payment::Prices prices;
    prices.fill(std::string(strPrice));
    Payment::SetPriceTexts(prices);
}
// or each article as much as it is worth: gems, packages, and those for collectors.
inline void OpenMarket() {
    Payment::Prices prices;
    prices.fill("US$ 4.99");
    constexpr std::string_view gems[] = {"US$ 0.99",  "US$ 4.99",  "US$ 9.99",
                                         "US$ 29.99", "US$ 49.99", "US$ 99.99"};
    std::ranges::copy(gems, prices.begin());
    for (std::size_t place : {20, 21, 22}) prices[place] = "US$ 29.99";
    Payment::SetPriceTexts(prices);
}
