/*
 * Sorts the goods by tab, judges whether a one-time purchase is still open, and carries out the
 * commands that open, close or use the store. Init reads StoreTbl, so the table must be filled
 * before it runs. The reply on subscriptions writes m_aProduct first and then redraws or opens the
 * window.
 */
#include "store/Store.h"

#include "battle/BattleMsg.h"
#include "core/Build.h"
#include "help/CpUI_HelpMsgBox.h"
#include "net/Ask.h"
#include "player/User.h"
#include "store/CpUI_Store.h"
#include "store/Package.h"
#include "ui/Connecting.h"
#include "ui/UIMgr.h"
#include "ui/commands/Commands.h"

// What is on sale, and the ways into the store.

void Store::Init() {
    // Emptied first, so that a second call doesn't list the goods twice.
    m_aItem = {};
    // Goods of the other nation are left out, and so are those whose estore lies outside the tabs,
    // since estore serves as the index.
    auto here = Build::IsBrazilian() ? eStoreNation::Brazil : eStoreNation::Global;
    for (Row<CStoreData> goods : StoreTbl::m_mapData.Rows())
        if (goods->estore >= eStore::RandBox && goods->estore < eStore::CNT && goods->estoreNation == here)
            m_aItem[goods->estore].push_back(goods);
}

// What is bought once is gone after that.
bool Store::CanBuy(Row<CStoreData> goods) {
    if (!goods) return false;
    if (goods->itemType != eRewardType::Period && goods->itemType != eRewardType::Package) return true;
    constexpr int First = 6, FirstPack = 18, LastPack = 27;
    bool bPack = goods->nTimeType >= FirstPack && goods->nTimeType <= LastPack;
    if (!bPack && goods->nTimeType != First) return true;
    // Packs have consecutive periods: nTimeType 20 gives 20 - 18 = 2, the second place after
    // UpdatePack.
    int nPeriod = bPack ? goods->nTimeType - FirstPack + static_cast<int>(eStorePeriod::UpdatePack)
                        : static_cast<int>(eStorePeriod::First);
    // A time above zero bars the purchase.
    return User::m_aPeriodTime[nPeriod] <= 0;
}

// The window

bool Store::IsShow() { return CpUI_Store::IsShow(); }

void Store::Show(bool bShow, int nState) { CpUI_Store::Show(bShow, eStore(nState)); }

void Cmd_OpenStore(int nTab) {
    if (BattleMsg::IsBattling() || BattleMsg::IsArenaBattle()) return;
    // The open window only changes its tab, and the package isn't set again.
    if (UIMgr::CurUIState() == eUI::Store && Store::IsShow()) return UIMgr::Show(eUI::Store, nTab, false);
    UIMgr::Show(eUI::Store, nTab);
    Package::Set_StorePackage();
}
void Cmd_CloseStore() { Store::Show(false, 0); }

// From the boxes that say what the player lacks.
static void ShowTab(eStore tab) {
    // Only the arena bars this way in; Cmd_OpenStore also refuses while IsBattling.
    if (!BattleMsg::IsArenaBattle()) UIMgr::Show(eUI::Store, tab);
}
void Cmd_OpenForceItemTab_AP() { ShowTab(eStore::Potion); }
void Cmd_OpenForceItemTab_SP() { ShowTab(eStore::Potion); }
void Cmd_OpenForceGemTab() { ShowTab(eStore::Gem); }
void Cmd_OpenForceGoldTab() { ShowTab(eStore::Gold); }

// The buttons of an offer, which lies over the store's own, count its products.
void Cmd_SelectStore(int nIdx, int nKind) {
    Package::IsShow() ? Package::Buy(nIdx) : Store::SendUseStoreReq(nIdx, nKind);
}

void Cmd_StoreHelp(int nIdx, int nPage) {
    Row<CStoreData> goods = Store::IsShow() ? CpUI_Store::m_This->GoodsAt(nIdx) : nullptr;
    if (!goods) return;
    Store::m_strHelp = goods->strKWCode;
    Store::m_strTitle = goods->Name[CurLanguage];
    CpUI_HelpMsgBox::Show(true, nPage);
}

// Subscriptions

void Store::SendCheckSubscribeReq() { Net::Ask(CHECK_SUBSCRIBE_REQ_C_TO_S()); }

void Store::RecvCheckSubscribeRes(const CHECK_SUBSCRIBE_RES_S_TO_C& recv) {
    const U8 aActive[] = {recv.byFirstProduct, recv.bySecendProduct, recv.byThirdProduct,
                          recv.byFourthProduct, recv.byFifthProduct};
    // 1 means that he has it and 0 that he hasn't. A higher value leaves the entry as it was.
    for (int i = 0; i < std::ssize(aActive); ++i)
        if (aActive[i] <= 1) m_aProduct[i] = aActive[i] == 1;
    m_bCheckSubscribe = true;

    // Only an awaited reply may bring the player to the subscriptions. Any other just refreshes
    // the list and the package below.
    if (Net::IsAwaited() && IsShow()) CpUI_Store::m_This->UpdateUI(eStore::Subscrible);
    if (Net::IsAwaited() && !IsShow()) UIMgr::Show(eUI::Store, eStore::Subscrible);
    CpUI_Store::UpdateList();
    Package::Set_StorePackage();
}
