/*
 * Lists the player's friends, with level, last login and leading hero, so that one can be picked.
 * The rows read User::FriendList directly, while the number of entries is handed to the list in
 * Show, which has to run again for that number to change.
 */
#include "store/CpUI_Store_FriendList.h"

#include "core/Utility.h"
#include "player/User.h"
#include "ui/Figures.h"
#include "ui/Rows.h"
#include "ui/TimeAgo.h"

REGISTER(CpUI_Store_FriendList)
REGISTER(CpUI_Store_FriendList_Slot)

// Their colours tell who is still around.
static constexpr AgoTexts LastLogin{"STR_MESSAGE_27_26", "STR_MESSAGE_27_27", "STR_MESSAGE_27_28",
                                    "STR_MESSAGE_27_29"};

void CpUI_Store_FriendList_Slot::UpdateUI(const CFriend& who) {
    Utility::SetTextWithFont(m_ulName, std::string(who.data.szFriendName), false);
    m_ulLv->SetText(AtLevel(who.data.byLevel));
    Utility::SetTextWithFont(m_ulLastLogin, TimeAgo(who.data.tLastLogin, LastLogin));
    m_aUnit->UpdateUI(who.LeaderUnit, true, true, true);
}

void CpUI_Store_FriendList::OnCreated() {
    MakeRows<CpUI_Store_FriendList_Slot>(&m_CpUIList->Owner(), "Store_FriendList_Slot", m_aUnit);
    // Eight rows serve a list of any length, so a row is filled anew for the friend it shows now.
    // Where EntryFor finds no friend, nothing is written to the row.
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        if (auto* who = EntryFor(m_aUnit[nListIdx], User::FriendList, nDataIdx))
            m_aUnit[nListIdx]->UpdateUI(**who);
    };
}

void CpUI_Store_FriendList::Show(bool bShow) {
    if (!bShow) return Close();
    if (!Open()) return;
    // The hint is set on each opening, in both directions, since the friends may have changed in
    // between. With no friends the list is started with 0 entries.
    m_This->m_goHelpLabel->SetActive(User::FriendList.empty());
    m_This->m_CpUIList->ShowFromStart(static_cast<int>(User::FriendList.size()));
}
