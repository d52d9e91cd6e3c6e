/*
 * Fills a row of the friend list and counts down the friend's rest. UpdateUI stores when the rest
 * ends, and OnUpdate compares that with the clock until it has passed, so the button to choose him
 * comes back without another UpdateUI.
 */
#include "party/CpUI_Party_Friend_Item.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "platform/base/Date.h"
#include "platform/tasks/Clock.h"
#include "ui/Figures.h"

REGISTER(CpUI_Party_Friend_Item)

void CpUI_Party_Friend_Item::UpdateUI(const Shared<CFriend>& FriendInfo) {
    if (!FriendInfo) return;
    Shared<CUnitInfo> leader = FriendInfo->LeaderUnit;
    m_CpUI_UnitIcon->UpdateUI(leader, true, true, true);
    m_ulLv->SetText(AtLevel(FriendInfo->data.byLevel));
    Utility::SetTextWithFont(m_ulfriendname, std::string(FriendInfo->data.szFriendName), false);
    m_ulPower->SetText(ToText(CUnitInfo::Calc_Power(*leader), "n0"));

    bool bFriend = FriendInfo->type == eFriendType::Friend;
    friendtype->SetActive(!bFriend);
    // 0 is long past, so whoever isn't a friend can be chosen at once.
    m_tRested = bFriend ? FriendInfo->data.tExplore : 0;
    UpdateExploreTime();
}

void CpUI_Party_Friend_Item::UpdateUI_Select(bool bSelect) {
    selected->SetActive(bSelect);
    Utility::SetTextWithFont(m_SelectBtnLabel, KW::Get(bSelect ? "STR_CANCLE" : "STR_CHOICE"));
}

void CpUI_Party_Friend_Item::OnUpdate() {
    // When the rest ends, m_bActive turns false and the clock is no longer asked.
    if (m_bActive) UpdateExploreTime();
}

void CpUI_Party_Friend_Item::UpdateExploreTime() {
    std::int64_t tLeft = m_tRested - Clock::UtcSeconds();
    m_bActive = tLeft > 0;
    m_ExploreInfo->SetActive(m_bActive);
    m_SelectBtnBg->SetActive(!m_bActive);
    if (m_bActive) m_ExploreTimer->SetText(ToText(Duration(static_cast<double>(tLeft))));
}
