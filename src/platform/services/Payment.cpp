/*
 * Records purchases and announced amounts as service calls, and holds the price texts, which are
 * empty strings until SetPriceTexts replaces the whole array.
 */
#include "platform/services/Payment.h"

#include "platform/services/ServiceCalls.h"

namespace {

Payment::Prices prices;

}

namespace Payment {

void Buy(std::string_view productId) {
    if (ServiceCalls::CanDo("Payment.Buy", {productId}))
        ServiceCalls::Write(fmt::format("Payment.Buy {}", productId));
}

void AnnounceAmount(int coins) { ServiceCalls::Write(fmt::format("Payment.AnnounceAmount {}", coins)); }
void ClearAmount() { ServiceCalls::Write("Payment.ClearAmount"); }

const Prices& PriceTexts() { return prices; }
void SetPriceTexts(Prices texts) { prices = std::move(texts); }

}
