/*
 * Shows the friends who could come along on a stage, and what it costs in SP and money. Show opens
 * the window and refreshes the list with the number of friends; the callback set in OnCreated
 * fills a row from Party::m_FriendList. A row works out the time until its friend is back whenever
 * UpdateExploreTime is called.
 */
#include "world/CpUI_ExploreReady.h"

#include "core/Utility.h"
#include "core/debug/CpDebug.h"
#include "party/EditParty.h"
#include "platform/base/Date.h"
#include "platform/tasks/Clock.h"
#include "ui/Figures.h"

REGISTER(CpUI_ExploreReady)
REGISTER(CpUI_ExploreReady_Item)

// A friend

void CpUI_ExploreReady_Item::UpdateUI(const CFriend& who) {
    m_ExploreUnitSlot->UpdateUI(who.LeaderUnit, false);
    Utility::SetTextWithFont(friendname, std::string(who.data.szFriendName), false);
    friendlv->SetText(AtLevel(who.data.byLevel));
    Select(false);
    SetExploreTime(who.type == eFriendType::Friend ? who.data.tExplore : 0);
}

void CpUI_ExploreReady_Item::Select(bool bSelect) { selected->SetActive(bSelect); }

void CpUI_ExploreReady_Item::ChangeExploreState(bool bActive) {
    m_ExploreDesc->SetActive(bActive);
    m_ExploreTimer->SetActive(bActive);
    m_ExploreUnitSlot->m_mask->SetActive(bActive);
}

void CpUI_ExploreReady_Item::SetExploreTime(std::int64_t LastHCoinTime) {
    // Both fields have to be set before UpdateExploreTime, which reads them. A time already past
    // turns the row back to not away within this call.
    LastUpdatedTime = LastHCoinTime;
    m_bActive = LastHCoinTime != 0;
    ChangeExploreState(m_bActive);
    CpDebug::Log(fmt::format("SetExploreTime - {} ", m_bActive));
    UpdateExploreTime();
}

void CpUI_ExploreReady_Item::UpdateExploreTime() {
    if (!m_bActive) return;
    std::int64_t tLeft = LastUpdatedTime - Clock::UtcSeconds();
    if (tLeft < 0) return ChangeExploreState(m_bActive = false);
    std::string strLeft = ToText(Duration(static_cast<double>(tLeft)));
    // One leading zero is dropped, so 05:12 would read 5:12.
    m_ExploreTimer->SetText(strLeft.starts_with('0') ? strLeft.substr(1) : strLeft);
}

// The window

void CpUI_ExploreReady::OnCreated() {
    m_CpUIList->Init();
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        // EntryFor may give nothing, and the row is then left as it was.
        if (auto* who = EntryFor(m_aItem[nListIdx], Party::m_FriendList, nDataIdx))
            m_aItem[nListIdx]->UpdateUI(**who);
    };
    m_CurrentFriendRoot->SetActive(false);
}

Ref<CpUI_ExploreReady> CpUI_ExploreReady::Show(bool bShow, bool bDestroyImmediately) {
    if (!bShow) {
        Close(bDestroyImmediately);
        return {};
    }
    if (Open()) m_This->UpdateUI();
    return m_This;
}

void CpUI_ExploreReady::UpdateUI() { m_CpUIList->Refresh(static_cast<int>(Party::m_FriendList.size())); }

// With 30 it shows "- 30", with -5 it shows "- 0".
void CpUI_ExploreReady::UpdateCostSP(int cost) { m_CostSp->SetText(fmt::format("- {}", std::max(cost, 0))); }
void CpUI_ExploreReady::UpdateCostMoney(int cost) { m_CostMoney->SetText(ToText(std::max(cost, 0))); }
