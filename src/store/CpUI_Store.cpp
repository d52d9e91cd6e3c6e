/*
 * Shows the store's tabs and the articles that can be bought in the open one. Show leads to
 * UpdateUI, which sets m_UIState first, because the tabs, the list and the mileage are all drawn
 * from it. The list works on m_aGoods, a filtered copy of the store's own list, and GoodsAt reads
 * the same copy, so a row and the article behind it agree.
 */
#include "store/CpUI_Store.h"

#include "core/debug/CpDebug.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "store/CpUI_Store_Item.h"
#include "ui/CpTweenCmd.h"
#include "ui/Rows.h"
#include "ui/Tabs.h"

REGISTER(CpUI_Store)

void CpUI_Store::OnCreated() {
    MakeRows<CpUI_Store_Item>(&m_CpUIList->Owner(), "pf_Store_Item", m_aItem);
    constexpr int Opens = 1;
    // The number given to the button is that of the row, not of an article, so it can be set once
    // and stays right while the list scrolls.
    for (int i = 0; i < std::ssize(m_aItem); ++i) m_aItem[i]->m_goGift->Get<CpCmd>()->Value = {Opens, i};
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        if (auto* goods = EntryFor(m_aItem[nListIdx], m_aGoods, nDataIdx))
            m_aItem[nListIdx]->UpdateUI(*goods);
    };
    m_CpUIList->Init();
    CpTweenCmd::Texture(m_utStoreGirl, "UITexture_Etc", "StoreNpc");
}

void CpUI_Store::Show(bool bShow, eStore state) {
    if (!bShow) {
        // Has to be reset on closing. Otherwise opening the store again on the same tab would stop
        // at the first line of UpdateUI and show old goods.
        m_UIState = eStore::CNT;
        return Hide();
    }
    // These have windows of their own.
    if (state == eStore::Guild || state == eStore::Refresh || state >= eStore::CNT)
        return CpDebug::Log(fmt::format("CpUI_Store - no tab {}", static_cast<int>(state)));
    if (Open()) m_This->UpdateUI(state);
    using enum eTutorial_0;
    Tutorial::StartTutorialAfter(Gacha_Unit_0, Gacha_Unit_0, Gacha_Unit_1);
}

void CpUI_Store::UpdateUI(eStore state) {
    if (state == m_UIState) return;
    m_UIState = state;
    UpdateUI_Tab();
    UpdateList();
    // A newly opened tab starts at the top. UpdateList doesn't do this itself, as it is also
    // called for a tab that is already open.
    m_CpUIList->ShowFromStart(m_CpUIList->m_nItemCnt);
}

void CpUI_Store::UpdateUI_Tab() {
    // The tab is found by the value in its command, so the order in m_aTab need not follow eStore.
    // If none matches, the index is one past the last tab.
    auto open = std::ranges::find_if(m_aTab, [](const Ref<Sprite>& tab) {
        return tab->Owner().Get<CpCmd>()->Value[0] == static_cast<int>(m_UIState);
    });
    ShowTabs(m_aTab, open - m_aTab.begin());
    bool bDraws = Store::IsDraw(m_UIState);
    m_goDraws->SetActive(bDraws);
    m_goGoods->SetActive(!bDraws);
    m_goMileage->SetActive(bDraws);
    if (!bDraws) return;
    Store::UpdateMileageInfo();
    UpdateUI_Mileage();
}

void CpUI_Store::UpdateList() {
    if (!IsShow() || m_UIState == eStore::CNT) return;
    List<Row<CStoreData>>& goods = m_This->m_aGoods;
    goods = Store::m_aItem[m_UIState];
    // Erases from the window's copy; Store::m_aItem keeps the articles, which may be for sale
    // again later. The count passed on is taken after this.
    std::erase_if(goods, [](Row<CStoreData> article) { return !Store::CanBuy(article); });
    m_This->m_CpUIList->Refresh(static_cast<int>(goods.size()));
}

Row<CStoreData> CpUI_Store::GoodsAt(int nListIdx) const {
    const Row<CStoreData>* goods = EntryOf(m_CpUIList, nListIdx, m_aGoods);
    return goods ? *goods : nullptr;
}

void CpUI_Store::UpdateUI_Mileage() {
    constexpr std::string_view Signs[] = {"Img_Store_M_N", "Img_Store_M_B", "Img_Store_M_A", "Img_Store_M_S"};
    Row<CMileageData> reached = Store::m_possibleMileageData, next = Store::m_nextMileageData;
    // Without a reached step the first sign is used, and a wIdx above 3 keeps the last one: 5
    // gives Img_Store_M_S.
    m_usMileageIcon->SetPicture(Signs[reached ? std::min<int>(reached->wIdx, 3) : 0]);
    if (reached)
        m_mileageItem->UpdateData(ItemTbl::GetData(reached->gift.Code));
    else
        CpTweenCmd::Texture(m_mileageItem->m_Icon, "UITexture_Icon_Item", "Icon_Store_M_Blackbox");

    int nPoints = User::data.nMileage, nReached = reached ? int(reached->nMileage) : 0;
    // The gauge covers the way from the reached step to the next, not from 0. With 250 points, 100
    // reached and 300 next, it shows 150 of 200. When there is no next step it is full.
    m_usMileageGage->SetFillAmount(next ? ShareOf(nPoints - nReached, next->nMileage - nReached) : 1);
    m_ulMileage->SetText(ToText(nPoints, "n0"));
}
