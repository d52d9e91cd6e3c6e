/*
 * Fills a table of entries for the changing store, the offers and the bounties. Values of the
 * player that would hide or alter a view are exchanged before it opens and put back afterwards.
 */
#include "modes/CpUI_Wanted.h"
#include "player/User.h"
#include "store/CpUI_Package.h"
#include "store/Package.h"
#include "store/RefreshStore.h"
#include "tour/Market.h"
#include "tour/Windows.h"

namespace {

template <int Tab> void OpenChangingStore() {
    Press(eCmd::ToRefreshStore);
    // The store must be open before a tab can be chosen; the tabs count from 0.
    Press(eCmd::RE_SelectTab, Tab);
}

// Even what the player has bought.
template <int Article> void Offer() {
    OpenMarket();
    // Emptied only while the offer opens, so that earlier purchases don't keep it away.
    auto aBought = std::exchange(User::m_aPeriodTime, {});
    Package::Show(true, Article);
    User::m_aPeriodTime = aBought;
}

void OpenBounties() {
    Press(eCmd::ToWanted);
    Await(CpUI_Wanted::IsShow);
}

const Windows offers{
    {"changing-store-gold", OpenChangingStore<0>},
    {"changing-store-guild", OpenChangingStore<1>},
    {"changing-store-heroes", OpenChangingStore<2>},
    {"changing-store-gems", OpenChangingStore<3>},
    {"changing-store-souls", OpenChangingStore<4>},
    {"changing-store-new-goods",
     [] {
         // One flag for each of the five tabs, set before the store opens.
         RefreshStore::m_aRefresh = {true, true, true, true, true};
         OpenChangingStore<1>();
     }},
    {"changing-store-vip",
     [] {
         int nGrade = std::exchange(User::data.nVipGrade, I32(13));
         OpenChangingStore<0>();
         User::data.nVipGrade = nGrade;
     }},
    {"changing-store-renewal",
     [] {
         OpenChangingStore<3>();
         Press(eCmd::RE_Product_Renewal);
     }},
    {"offer-start", Offer<40>},
    {"offer-wind", Offer<41>},
    {"offer-growth", Offer<42>},
    {"offer-collector", Offer<43>},
    {"offer-refused",
     [] {
         Offer<40>();
         Press(eCmd::ClosePackage);
     }},
    {"bounty", OpenBounties},
    {"bounty-entries",
     [] {
         int nEntries = std::exchange(User::data.byWantedCnt, U8(0));
         OpenBounties();
         // Pressed while the count is still 0, which is the case to be shown; restoring it any
         // earlier would lead into an ordinary entry.
         Press(eCmd::WT_EnterWanted, CpUI_Wanted::m_This->m_CpUIList->GetListIdx(0));
         User::data.byWantedCnt = static_cast<std::uint8_t>(nEntries);
     }},
};
// An offer isn't refused without a "yes".
const BackLeads nowhere{{"offer"}, {CpUI_Package::IsShow}};

}
