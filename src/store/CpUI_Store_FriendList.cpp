#include "store/CpUI_Store_FriendList.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "ui/Rows.h"

REGISTER(CpUI_Store_FriendList)
REGISTER(CpUI_Store_FriendList_Slot)

// Red for who hasn't come for a month, green for who was here today.
static std::string LastLogin(std::int64_t tLastLogin) {
    constexpr std::int64_t Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;
    std::int64_t tAway = std::max(Clock::UtcSeconds() - tLastLogin, Minute);
    if (tAway >= 31 * Day) return fmt::format("[ff0000]{}", KW::Get("STR_MESSAGE_27_26"));
    if (tAway >= Day) return "[ffffff]" + Format(KW::Get("STR_MESSAGE_27_27"), tAway / Day);
    if (tAway >= Hour) return "[74eb00]" + Format(KW::Get("STR_MESSAGE_27_28"), tAway / Hour);
    return "[74eb00]" + Format(KW::Get("STR_MESSAGE_27_29"), tAway / Minute);
}

void CpUI_Store_FriendList_Slot::UpdateUI(const CFriend& who) {
    Utility::SetTextWithFont(m_ulName, std::string(who.data.szFriendName), false);
    m_ulLv->SetText(fmt::format("Lv.{}", who.data.byLevel));
    Utility::SetTextWithFont(m_ulLastLogin, LastLogin(who.data.tLastLogin));
    m_aUnit->UpdateUI(who.LeaderUnit, true, true, true);
}

void CpUI_Store_FriendList::OnCreated() {
    MakeRows<CpUI_Store_FriendList_Slot>(&m_CpUIList->Owner(), "Store_FriendList_Slot", m_aUnit);
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        if (auto* who = EntryFor(m_aUnit[nListIdx], User::FriendList, nDataIdx))
            m_aUnit[nListIdx]->UpdateUI(**who);
    };
}

void CpUI_Store_FriendList::Show(bool bShow) {
    if (!bShow) return Close();
    if (!Open()) return;
    m_This->m_goHelpLabel->SetActive(User::FriendList.empty());
    m_This->m_CpUIList->ShowFromStart(static_cast<int>(User::FriendList.size()));
}
