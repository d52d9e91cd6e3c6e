#include "store/Store.h"
#include "player/User.h"
#include "store/CpUI_Store.h"
#include "tour/Market.h"
#include "tour/Windows.h"
#include "ui/UIMgr.h"
#include "ui/commands/Commands.h"

namespace {

void AskFor(eStore tab, std::string_view strCode) {
    OpenMarket();
    UIMgr::Show(eUI::Store, tab);
    Store::AskToBuy(StoreTbl::GetData(strCode));
}

}

static const Windows store{
    {"store-supplies", [] { UIMgr::Show(eUI::Store, eStore::Potion); }},
    {"store-gold", [] { UIMgr::Show(eUI::Store, eStore::Gold); }},
    {"store-gems-closed",
     [] {
         Payment::SetPriceTexts({});
         UIMgr::Show(eUI::Store, eStore::Gem);
     }},
    {"store-gems",
     [] {
         OpenMarket();
         UIMgr::Show(eUI::Store, eStore::Gem);
     }},
    {"store-packages",
     [] {
         OpenMarket();
         UIMgr::Show(eUI::Store, eStore::Package);
     }},
    {"store-subscriptions",
     [] {
         Store::m_aProduct = {true};
         UIMgr::Show(eUI::Store, eStore::Subscrible);
     }},
    {"store-adverts", [] { UIMgr::Show(eUI::Store, eStore::Advertise); }},
    {"store-adverts-later",
     [] {
         for (int i = 0; i < std::ssize(User::data.tLastClickAd); ++i)
             User::data.tLastClickAd[i] = User::ServerTime() + 50 + 4000 * i;
         UIMgr::Show(eUI::Store, eStore::Advertise);
     }},
    {"store-heroes", [] { UIMgr::Show(eUI::Store, eStore::GHero); }},
    {"store-heroes-later",
     [] {
         User::data.tLastStoreFreeUnit = User::ServerTime() + 100'000;
         User::data.nMileage = 1700;
         UIMgr::Show(eUI::Store, eStore::GHero);
     }},
    {"store-heroes-all-points",
     [] {
         User::data.nMileage = 9999;
         UIMgr::Show(eUI::Store, eStore::GHero);
     }},
    {"store-help", [] { UIMgr::Show(eUI::Store, eStore::GHero), Cmd_StoreHelp(2, 14); }},
    {"store-equipment", [] { UIMgr::Show(eUI::Store, eStore::GItem); }},
    {"store-cards", [] { UIMgr::Show(eUI::Store, eStore::GCard); }},
    {"store-pets", [] { UIMgr::Show(eUI::Store, eStore::GPet); }},
    {"store-ask-tickets", [] { AskFor(eStore::Potion, "Potion003"); }},
    {"store-ask-gold", [] { AskFor(eStore::Gold, "GoldSto02"); }},
    {"store-too-poor",
     [] {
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
