/*
 * Shows four lists of players on four tabs with two scrolling lists, one for the search and one
 * that the other tabs share. m_UIState chooses the entry of Tabs that the rows, FriendAt and
 * UpdateUI read, so it has to be set before a row is drawn. It is static and goes back to CNT when
 * the window closes.
 */
#include "social/CpUI_Friend.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "lobby/NewAlram.h"
#include "player/User.h"
#include "social/Friend.h"
#include "ui/Figures.h"
#include "ui/Rows.h"
#include "ui/Tabs.h"
#include "ui/TimeAgo.h"

REGISTER(CpUI_Friend)
REGISTER(CpUI_Friend_Item)

using enum CpUI_Friend::eUIState;

namespace {

struct Tab {
    // A reference, so a redraw sees the list as it is by then.
    const List<Shared<CFriend>>& friends;
    std::string_view strNobody;
};
// In the order of eUIState, whose value is the index. CNT is 4 and lies past the end, so nobody
// may look here while no tab is open.
const Tab Tabs[] = {
    {User::FriendList, "STR_FRIEND_31_2"},
    {User::FriendAcceptList, "STR_FRIEND_31_14"},
    {User::FriendInviteList, "STR_FRIEND_31_15"},
    {Friend::m_FindExplorer, ""},
};

std::string GetFriendLevel(const CFriend& who) {
    constexpr int Highest = 200;
    return who.data.byLevel >= Highest ? "Max" : ToText(who.data.byLevel);
}

}

void CpUI_Friend::Show(bool bShow, eUIState tab) {
    if (!bShow) {
        m_UIState = CNT;
        return Hide();
    }
    if (Open()) m_This->UpdateUI(tab);
}

void CpUI_Friend::Redraw() {
    if (IsShow()) m_This->UpdateUI(m_UIState);
}
void CpUI_Friend::ShowTab(eUIState tab) {
    if (IsShow()) UIMgr::Show(eUI::Friend, tab);
}
void CpUI_Friend::ClearInput() {
    if (m_This) m_This->m_InputFindFriend->SetText("");
}

Shared<CFriend> CpUI_Friend::FriendAt(int nRow) {
    // IsShow is asked first: it guards both m_This and the index, which would be CNT after
    // closing.
    auto* who = IsShow() ? EntryOf(m_This->OpenList(), nRow, Tabs[int(m_UIState)].friends) : nullptr;
    return who ? *who : nullptr;
}

void CpUI_Friend::OnCreated() {
    MakeList(m_CpUIList, m_aItem);
    MakeList(m_CpUIListFind, m_aItemFind);
    m_InputFindFriend->SetPlaceholder(KW::Get("HT_FRIEND_7_13"));
}

void CpUI_Friend::MakeList(const Ref<CpUIList>& list, std::span<Ref<CpUI_Friend_Item>> aItem) {
    MakeRows(&list->Owner(), "pf_Friend_Item", aItem);
    // Each button of a row carries the row's number, by which its command can find the player
    // through FriendAt.
    for (int i = 0; i < std::ssize(aItem); ++i)
        for (const Ref<CpCmd>& button : aItem[i]->Owner().GetAllBelow<CpCmd>()) button->Value[0] = i;
    // The span is copied, but it points to the array of the window, so this must not be called
    // once the window is gone.
    list->onUpdateList = [=](int nListIdx, int nDataIdx) {
        if (auto* who = EntryFor(aItem[nListIdx], Tabs[int(m_UIState)].friends, nDataIdx))
            aItem[nListIdx]->UpdateUI(**who, m_UIState);
    };
}

const Ref<CpUIList>& CpUI_Friend::OpenList() const {
    return m_UIState == FriendFind ? m_CpUIListFind : m_CpUIList;
}

void CpUI_Friend::UpdateUI(eUIState tab) {
    // The same tab again keeps its place in the list: FriendList after FriendList refreshes,
    // FriendAccept after FriendList starts at the top. The search starts at the top each time. The
    // exchange must come before OpenList, which reads m_UIState.
    bool bStays = std::exchange(m_UIState, tab) == tab && tab != FriendFind;
    ShowTabs(m_aTab, tab);
    m_goFriends->SetActive(tab != FriendFind);
    m_FindFriend->SetActive(tab == FriendFind);
    m_goAlram->SetActive(NewAlram::Get_TabFriendAlram());
    m_ulCountValue->SetText(fmt::format("{} / {}", User::FriendList.size(), User::data.byFriendMax));

    const auto& [friends, strNobody] = Tabs[int(tab)];
    bool bNobody = friends.empty() && !strNobody.empty();
    Utility::SetTextWithFont(m_FriendFindInfo, bNobody ? KW::Get(strNobody) : "");
    const Ref<CpUIList>& list = OpenList();
    if (!bStays) return list->ShowFromStart(static_cast<int>(friends.size()));
    list->Refresh(static_cast<int>(friends.size()));
}

void CpUI_Friend_Item::UpdateUI(const CFriend& who, CpUI_Friend::eUIState tab) {
    Utility::SetTextWithFont(m_UserName, std::string(who.data.szFriendName), false);
    m_Lv->SetText(AtLevel(GetFriendLevel(who)));
    Utility::SetTextWithFont(m_LastLogIn, TimeAgo(who.data.tLastLogin));
    m_UnitIcon->UpdateUI(who.LeaderUnit, true, true, true);
    for (int i = 0; i < std::ssize(m_aBtn); ++i) m_aBtn[i]->SetActive(i == int(tab));
}
