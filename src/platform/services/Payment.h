#pragma once

// Sells what costs real money, through the phone's app market. The game server hears of a purchase from the
// market, not from the game; so nothing comes back here.

namespace Payment {

void Buy(std::string_view productId);

// The next purchase is paid with this amount of the publisher's own coins.
void AnnounceAmount(int coins);
void ClearAmount();

// What the market says that its products cost here: "US$ 0.99". Empty until it has answered.
using Prices = Array<std::string, 40>;
const Prices& PriceTexts();
void SetPriceTexts(Prices texts);

}
