/*
 * Opens the store on its tabs and brings up its questions before a purchase. Open goes through the
 * tab commands, while AskFor goes straight to a tab and asks about one product. What a tab shows
 * also depends on the player's data and the market's prices, so entries that need a special case
 * set these before the store opens.
 */
#include "store/Store.h"
#include "player/User.h"
#include "store/CpUI_Store.h"
#include "tour/Market.h"
#include "tour/Windows.h"
#include "ui/UIMgr.h"
#include "ui/commands/Commands.h"

namespace {

// By its tab, as the player does.
template <eStore Tab> void Open() {
    // The store has two groups of tabs, the draws beginning with GHero and the rest with Potion.
    // GPet therefore takes two presses, GHero and then GPet, while Potion takes one.
    constexpr eStore First = Store::IsDraw(Tab) ? eStore::GHero : eStore::Potion;
    Press(eCmd::OpenStore, static_cast<int>(First));
    if (Tab != First) Press(eCmd::OpenStore, static_cast<int>(Tab));
}

void AskFor(eStore tab, std::string_view strCode) {
    // The market comes before the question, as the entries that show prices also do.
    OpenMarket();
    UIMgr::Show(eUI::Store, tab);
    Store::AskToBuy(StoreTbl::GetData(strCode));
}

}

static const Windows store{
    {"store-supplies", Open<eStore::Potion>},
    {"store-gold", Open<eStore::Gold>},
    {"store-gems-closed",
     [] {
         // No price texts, so the gem tab finds the market closed. This has to come before the tab
         // opens.
         Payment::SetPriceTexts({});
         Open<eStore::Gem>();
     }},
    {"store-gems",
     [] {
         OpenMarket();
         Open<eStore::Gem>();
     }},
    {"store-packages",
     [] {
         OpenMarket();
         Open<eStore::Package>();
     }},
    {"store-subscriptions",
     [] {
         // Only the first product is set, the others become false.
         Store::m_aProduct = {true};
         UIMgr::Show(eUI::Store, eStore::Subscrible);
     }},
    {"store-adverts", Open<eStore::Advertise>},
    {"store-adverts-later",
     [] {
         // Every advert gets a time still to come, each 4000 later than the one before: 50, 4050,
         // 8050 and so on after the server's time.
         for (int i = 0; i < std::ssize(User::data.tLastClickAd); ++i)
             User::data.tLastClickAd[i] = User::ServerTime() + 50 + 4000 * i;
         Open<eStore::Advertise>();
     }},
    {"store-heroes", Open<eStore::GHero>},
    {"store-heroes-later",
     [] {
         User::data.tLastStoreFreeUnit = User::ServerTime() + 100'000;
         User::data.nMileage = 1700;
         Open<eStore::GHero>();
     }},
    {"store-heroes-all-points",
     [] {
         User::data.nMileage = 9999;
         Open<eStore::GHero>();
     }},
    {"store-help", [] { UIMgr::Show(eUI::Store, eStore::GHero), Cmd_StoreHelp(2, 14); }},
    {"store-equipment", Open<eStore::GItem>},
    {"store-cards", Open<eStore::GCard>},
    {"store-pets", Open<eStore::GPet>},
    {"store-ask-tickets", [] { AskFor(eStore::Potion, "Potion003"); }},
    {"store-ask-gold", [] { AskFor(eStore::Gold, "GoldSto02"); }},
    {"store-too-poor",
     [] {
         // The player has 5 gems only while the first product is asked for, then the real number
         // returns. The store has to be open before the request, because the product's index is
         // read from its list.
         int nGems = User::data.nGem;
         User::SetMoney(eMoneyType::Gem, 5);
         UIMgr::Show(eUI::Store, eStore::Potion);
         Store::SendUseStoreReq(CpUI_Store::m_This->m_CpUIList->GetListIdx(0),
                                static_cast<int>(eUseStore::Top));
         User::SetMoney(eMoneyType::Gem, nGems);
     }},
    {"store-ask-subscription", [] { AskFor(eStore::Subscrible, "Subscri01"); }},
    {"store-ask-package", [] { AskFor(eStore::Package, "PaStore00"); }},
    {"store-ask-eleven", [] { AskFor(eStore::GHero, "DrawHero11"); }},
};
