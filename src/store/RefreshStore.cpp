/*
 * Keeps the changing store's goods in step with the server and leads to their purchase.
 * User::m_RefeshStore holds what the server said of each tab, and the goods in m_aStoreData are
 * built from its set numbers, so replies write the first and then rebuild the second. m_Type is
 * the open tab on which most functions work, and with m_nBuyIdx it tells Store::SendUseStore what
 * is being bought. Due tabs are asked for together.
 */
#include "store/RefreshStore.h"

#include "data/tables/VipTbl.h"
#include "lobby/CpUI_TrayUserInfo.h"
#include "net/Ask.h"
#include "player/Replies.h"
#include "player/User.h"
#include "store/CpUI_RefreshStore.h"
#include "store/Goods.h"
#include "store/Store.h"
#include "ui/MsgBox.h"
#include "ui/News.h"
#include "ui/commands/Commands.h"

namespace {

// In seconds, 10800.
constexpr std::int64_t Fresh = 3 * 3600;

REFRESH_STORE* FindTab(int nTab) {
    // A number outside the list gives nullptr, so one call both tests a tab and finds it.
    return nTab >= 0 && nTab < std::ssize(User::m_RefeshStore.refreshInfo)
               ? &User::m_RefeshStore.refreshInfo[nTab]
               : nullptr;
}
REFRESH_STORE* OpenTab() { return FindTab(static_cast<int>(RefreshStore::m_Type)); }

std::int64_t TimeLeft(const REFRESH_STORE& tab) {
    if (tab.tTime <= 0) return 0;
    // A set drawn an hour ago gives -3600 + 10800, so 7200 seconds are left. After four hours the
    // sum is -3600 and is raised to 0, which IsDue takes as due, just like a tab without a time.
    return std::max<std::int64_t>(User::SecondsBetween(User::ServerTime(), tab.tTime) + Fresh, 0);
}
bool IsDue(const REFRESH_STORE& tab) { return TimeLeft(tab) == 0; }

void UpdateGoods(const REFRESH_STORE& tab) {
    Row<CRefreshStoreData> set = RefreshStoreTbl::GetData(static_cast<std::uint16_t>(int(tab.nIdx)));
    // The set itself names the tab it belongs to, whatever its place in refreshInfo. Testing that
    // tab guards the index below.
    if (!set || !FindTab(static_cast<int>(set->eType))) return;
    List<Row<CStoreData>>& goods = RefreshStore::m_aStoreData[set->eType];
    goods.clear();
    for (std::string_view strCode : set->strCode)
        if (Row<CStoreData> article = StoreTbl::GetData(strCode)) goods.push_back(article);
}
void UpdateStoreGoodsList() {
    // Emptied first, or a tab whose set is not in the table would go on showing its old goods.
    for (auto& goods : RefreshStore::m_aStoreData) goods.clear();
    for (const REFRESH_STORE& tab : User::m_RefeshStore.refreshInfo) UpdateGoods(tab);
}

void ShowGoods(bool bOpen) {
    // An open window is drawn again in any case, but a closed one opens only if bOpen says that
    // the player is waiting for it.
    UpdateStoreGoodsList();
    if (CpUI_RefreshStore::IsShow())
        CpUI_RefreshStore::m_This->UpdateUI();
    else if (bOpen)
        UIMgr::Show(eUI::RefreshStore, RefreshStore::m_Type);
}

}

void RefreshStore::Show(bool bShow, int nState) {
    if (bShow) m_Type = static_cast<eRefreshStore>(nState);
    if (bShow) UpdateStoreGoodsList();
    CpUI_RefreshStore::Show(bShow);
}

const List<Row<CStoreData>>& RefreshStore::GoodsOfTab() {
    // Static, because the caller gets a reference that must outlive the call.
    static const List<Row<CStoreData>> none;
    return OpenTab() ? m_aStoreData[m_Type] : none;
}
// Each place has its bit in info: 5 is binary 101, so places 0 and 2 are bought. The open tab must
// exist, which callers make sure of by finding an article in GoodsOfTab first.
bool RefreshStore::IsBought(int nIdx) { return OpenTab()->info >> nIdx & 1; }
std::int64_t RefreshStore::RemainingTime() { return OpenTab() ? ::TimeLeft(*OpenTab()) : 0; }

float RefreshStore::Sale(int nVipGrade) {
    return User::GetVipBenefit(eVipBenefitType::eVBT_SaleStore, eVipContentsType::eVCT_RefreshStore,
                               nVipGrade);
}
int RefreshStore::PriceOf(const CStoreData& article, int nVipGrade) {
    // Rounded down, in the player's favour: a cost of 90 with a share of -0.25 is 67.5 and becomes
    // 67.
    return ToWhole<int>(std::floor(article.fCost + Sale(nVipGrade) * article.fCost));
}

// New goods

bool RefreshStore::RefreshStoreAlram() {
    // Whoever has never been there has nothing to miss.
    auto isNew = [](const REFRESH_STORE& tab) { return tab.info == 0 && tab.nIdx == 0 && tab.tTime == 0; };
    return std::ranges::any_of(User::m_RefeshStore.refreshInfo,
                               [&](const REFRESH_STORE& tab) { return !isNew(tab) && IsDue(tab); });
}

void Cmd_ToRefreshStore(int nTab) {
    if (!FindTab(nTab)) return;
    RefreshStore::m_Type = static_cast<eRefreshStore>(nTab);
    // One due tab is enough to ask the server first, even if it isn't the tab to be opened. The
    // window then comes with RecvStoreGacha.
    if (!std::ranges::any_of(User::m_RefeshStore.refreshInfo, IsDue)) return ShowGoods(true);
    RefreshStore::SendStoreGacha();
    CpUI_Connecting::WaitFor(MessageOf<REFRESH_STORE_GACHA_RES_S_TO_C>());
}

void RefreshStore::SendStoreGacha() {
    REFRESH_STORE_GACHA_REQ_C_TO_S req;
    bool bAny = false;
    for (int nTab = 0; nTab < std::ssize(req.aIdx); ++nTab) {
        bool bDue = IsDue(*FindTab(nTab));
        // Each entry holds its own tab's number, or -1 if that tab keeps its goods. With tabs 0
        // and 2 due, the first three are 0, -1 and 2.
        req.aIdx[nTab] = bDue ? nTab : -1;
        bAny = bAny || bDue;
    }
    // Leaves before m_bWaitRecv is set, since no reply would come to clear it.
    if (!bAny) return;
    m_bWaitRecv = true;
    Net::Send(req);
}

void RefreshStore::Forget() {
    m_bWaitRecv = false;
    m_aRefresh = {};
}

// Also comes when a lost line is back, and with it may have gone the goods that were asked for.
void RefreshStore::RecvInfo(const REFRESH_STORE_INFO_RES_S_TO_C& recv) {
    m_bWaitRecv = false;
    User::RecvRefreshStoreInfo(recv);
    ShowGoods(false);
}

void RefreshStore::RecvStoreGacha(const REFRESH_STORE_GACHA_RES_S_TO_C& recv) {
    m_bWaitRecv = false;
    User::m_RefeshStore.refreshInfo = recv.refreshStore;
    // Marks the tabs that got new goods; Cmd_RE_SelectTab takes the mark away when the player
    // opens one.
    for (int nTab = 0; nTab < std::ssize(m_aRefresh); ++nTab) m_aRefresh[nTab] = recv.aRefresh[nTab] != 0;
    // Goods that nobody is waiting for don't open the window.
    ShowGoods(Net::IsAwaited());
}

void Cmd_RE_SelectTab(int nTab) {
    if (!FindTab(nTab) || !CpUI_RefreshStore::IsShow()) return;
    RefreshStore::m_Type = static_cast<eRefreshStore>(nTab);
    RefreshStore::m_aRefresh[nTab] = false;
    CpUI_RefreshStore::m_This->UpdateUI();
}

// Buying

void Cmd_RE_Store_SelectSlot(int nListIdx) {
    if (!CpUI_RefreshStore::IsShow()) return;
    int nIdx = CpUI_RefreshStore::m_This->m_CpUIList->GetDataIdx(nListIdx);
    Row<CStoreData> article = RowAt(RefreshStore::GoodsOfTab(), nIdx);
    if (!article || RefreshStore::IsBought(nIdx)) return;
    int nPrice = RefreshStore::PriceOf(*article);
    // Compared with the reduced price, where Store::CheckMoney would take the full fCost. Money
    // without an amount counts as enough.
    if (User::GetMoney(article->emoney).value_or(nPrice) < nPrice)
        return MsgBox::Notice(KW::Get(article->emoney == eMoneyType::HeroCoin
                                          ? "STR_MSG_HEROCOIN00"
                                          : Goods::ShortageText(article->emoney)));
    Store::m_StoreData = article;
    if (!Store::InvenCheck(article) || MsgBox::bShow()) return;
    // Set once the checks are passed, for SendUseStore compares the article at this place with the
    // one asked about and sends the place along.
    RefreshStore::m_nBuyIdx = nIdx;
    Store::AskToBuy(article, static_cast<float>(nPrice));
}

void RefreshStore::RecvBuyItem(const REFRESH_STORE_BUY_RES_S_TO_C& recv) {
    REFRESH_STORE* tab = FindTab(recv.nStoreIdx);
    if (!tab) return;
    // Only the marks of what is bought change; the goods and their time stay.
    tab->info = recv.refreshStore.info;
    if (CpUI_RefreshStore::IsShow()) CpUI_RefreshStore::m_This->m_CpUIList->UpdateListAll();
}

// Other goods at once

void Cmd_RE_Product_Renewal() {
    int nTab = static_cast<int>(RefreshStore::m_Type);
    if (!FindTab(nTab) || IsDue(*FindTab(nTab))) return; // they are about to come for nothing
    int nPrice = RefreshStore::PriceOfRenewal(User::m_RefeshStore.byRefreshCnt[nTab]);
    // The first press names the price, and gems are checked only when the command runs with the
    // box open. The price grows with each renewal: after two, the next costs three times
    // REFRESH_COST.
    if (!MsgBox::bShow())
        return MsgBox::Open(eMsgBoxType::TwoButton, Format(KW::Get("STR_REFRESHSTORE_10"), nPrice),
                            KW::Get("STR_REFRESHSTORE_09"), eCmd::RE_Product_Renewal);
    if (User::data.nGem < nPrice) return MsgBox::Ask(KW::Get("STR_REFRESHSTORE_11"), eCmd::OpenForceGemTab);
    REFRESH_STORE_RENEWAL_REQ_C_TO_S req;
    req.nStoreIdx = nTab;
    Net::SendOnce(req);
}

void RefreshStore::RecvRenewalItem(const REFRESH_STORE_RENEWAL_RES_S_TO_C& recv) {
    News::Tell(KW::Get("STR_REFRESHSTORE_12"));
    // Gems are the server's new total, not a difference, and are set before the tab is looked up
    // so that they are right even if it isn't found.
    User::SetMoney(eMoneyType::Gem, recv.nGem);
    CpUI_TrayUserInfo::UpdateUI_UserInfo();
    REFRESH_STORE* tab = FindTab(recv.nStoreIdx);
    if (!tab) return;
    // The three hours go on.
    tab->info = recv.refreshStore.info;
    // Must be set before UpdateGoods, which looks the new goods up by this number.
    tab->nIdx = recv.refreshStore.nIdx;
    // Raises the price that Cmd_RE_Product_Renewal names next time.
    User::m_RefeshStore.byRefreshCnt[recv.nStoreIdx] = recv.byRefreshCnt;
    UpdateGoods(*tab);
    if (CpUI_RefreshStore::IsShow()) CpUI_RefreshStore::m_This->UpdateUI();
}
