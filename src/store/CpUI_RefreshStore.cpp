/*
 * Shows the open tab of the changing store and counts down to its next goods. The goods, the tab
 * and the remaining time all belong to RefreshStore; this window keeps no copy and reads them
 * afresh when it draws. When the time is up, OnUpdate asks for new goods.
 */
#include "store/CpUI_RefreshStore.h"

#include "core/Utility.h"
#include "platform/base/Date.h"
#include "player/User.h"
#include "store/Goods.h"
#include "store/RefreshStore.h"
#include "ui/MsgBox.h"
#include "ui/Rows.h"
#include "ui/Tabs.h"
#include "ui/TimeLeft.h"

REGISTER(CpUI_RefreshStore_Slot)
REGISTER(CpUI_RefreshStore)

void CpUI_RefreshStore_Slot::Update_Slot(const CStoreData& article, bool bBought) {
    m_Goods->UpdateData(ShownReward::Of(article.itemType, article.GachaCode, ToWhole<int>(article.fValue)));
    Utility::SetTextWithFont(m_ulName, article.Name[CurLanguage]);
    m_ulMoney->SetText(ToText(RefreshStore::PriceOf(article), "n0"));
    m_usMoney->SetPicture(Goods::MoneyPicture(article.emoney));
    m_goLock->SetActive(bBought);
}

void CpUI_RefreshStore::Show(bool bShow) {
    if (!bShow) return Hide();
    if (Open()) m_This->UpdateUI();
}

void CpUI_RefreshStore::OnCreated() {
    MakeRows<CpUI_RefreshStore_Slot>(&m_CpUIList->Owner(), "RefreshStore_Slot", m_aItem);
    // The rows are reused while the list scrolls, so nListIdx is the row and nDataIdx the article
    // in it. Whether it was bought must be asked by nDataIdx.
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        if (auto* article = EntryFor(m_aItem[nListIdx], RefreshStore::GoodsOfTab(), nDataIdx))
            m_aItem[nListIdx]->Update_Slot(**article, RefreshStore::IsBought(nDataIdx));
    };
}

void CpUI_RefreshStore::UpdateUI() {
    ShowTabs(m_usTab, RefreshStore::m_Type);
    for (int nTab = 0; nTab < std::ssize(m_usTab); ++nTab) {
        m_usTab[nTab]->SetActive(!RefreshStore::m_aStoreData[nTab].empty());
        // Reads whether the tab is active, so it has to follow the line that shows or hides it. An
        // empty tab thus gets no sign of new goods.
        m_usAlram[nTab]->SetActive(m_usTab[nTab]->Owner().IsActiveSelf() && RefreshStore::m_aRefresh[nTab]);
    }
    m_usVip->SetActive(RefreshStore::Sale() < 0);
    m_CpUIList->ShowFromStart(static_cast<int>(RefreshStore::GoodsOfTab().size()));
}

void CpUI_RefreshStore::OnUpdate() {
    // Read once, so that the clock and the test below agree. The time can stay at 0 over many
    // updates, and m_bWaitRecv keeps the request from going out again while a reply is awaited.
    std::int64_t tLeft = RefreshStore::RemainingTime();
    m_ulRemainTime->SetText(TimeOnClock(tLeft));
    // Nobody has the goods changed under his hands while he is asked whether he wants one.
    if (tLeft == 0 && !MsgBox::bShow() && !RefreshStore::m_bWaitRecv) RefreshStore::SendStoreGacha();
}
