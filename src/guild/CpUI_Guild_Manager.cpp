/*
 * Draws the guild window from the records held in Guild, with four tabs sharing one set of widgets
 * and one list each for members and applicants. Show and Redraw both end in UpdateUI, which sorts
 * the members, switches the panels, fills the guild's figures and then refreshes the visible list.
 * The list calls back into the slot methods, which read the current tab from m_UIState, so that
 * has to be set before a list is drawn. The chosen sorting and the choice between notice and
 * introduction are kept outside the window object.
 */
#include "guild/CpUI_Guild_Manager.h"

#include "core/Def.h"
#include "core/Utility.h"
#include "data/KW.h"
#include "guild/CpUI_Guild_Info_Item.h"
#include "guild/Guild.h"
#include "guild/GuildDay.h"
#include "platform/tasks/Clock.h"
#include "player/User.h"
#include "ui/Figures.h"
#include "ui/Rows.h"
#include "ui/Tabs.h"
#include "ui/TimeAgo.h"
#include "ui/commands/Commands.h"

REGISTER(CpUI_Guild_Manager)

using enum CpUI_Guild_Manager::eUIGuildManager;

namespace {

// How the members were sorted last, also by a window that has gone.
Guild::eMemberSorting m_SortingState = Guild::eMemberSorting::CNT;

// The guild's notice stands on all tabs, its introduction where both can be read.
std::string TextOf(bool bIntroduce) {
    return ToText(bIntroduce ? Guild::m_Guild.szIntroduce : Guild::m_Guild.szNotice);
}

// What has been done today can't be done again.
void ShowDone(const Ref<Sprite>& button, bool bDone) { button->SetPicture(bDone ? "ButtonGray" : "Button"); }

}

// The letter choice goes back to the notice on each opening, while the sorting stays as the player
// left it.
void CpUI_Guild_Manager::Show(bool bShow, SubState nState) {
    if (!bShow) return Hide();
    m_byLetterState = 0;
    if (!Open()) return;
    // CNT equals no real tab, so UpdateUI sees a change even when the tab of last time is opened
    // again, and restarts the list.
    m_This->m_UIState = CNT; // from the first member on
    m_This->UpdateUI(nState);
}

void CpUI_Guild_Manager::Redraw() {
    // Handing over the tab already stored makes it no new tab, so the list keeps its place unless
    // the number of rows has changed.
    if (IsShow()) m_This->UpdateUI(m_This->m_UIState);
}

// The entry is handed out by value, so the caller holds no pointer into m_AskList, which may be
// filled anew.
Shared<GUILD_MEMBER_DATA> CpUI_Guild_Manager::AskerAt(int nRow) {
    auto* who = IsShow() ? EntryOf(m_This->m_CpUIListAsk, nRow, Guild::m_AskList) : nullptr;
    return who ? *who : nullptr;
}

void CpUI_Guild_Manager::OnCreated() {
    // The rows have to exist before a list is drawn, since the callbacks below index these arrays
    // by nListIdx; nDataIdx picks the record shown in that row.
    MakeRows<CpUI_Guild_Info_Item>(&m_CpUIListManager->Owner(), "Guild_Info_Item", m_aManagerItem);
    MakeRows<CpUI_Guild_Info_Item>(&m_CpUIListAsk->Owner(), "Guild_Info_Item", m_aAskItem);
    m_CpUIListManager->onUpdateList = [this](int nListIdx, int nDataIdx) {
        UpdateUI_Slot_Manager(nListIdx, nDataIdx);
    };
    m_CpUIListAsk->onUpdateList = [this](int nListIdx, int nDataIdx) {
        UpdateUI_Slot_Ask(nListIdx, nDataIdx);
    };
}

void CpUI_Guild_Manager::UpdateUI(eUIGuildManager tab) {
    // The exchange stores the new tab at once, because UpdateUI_Info and the row callbacks read
    // m_UIState further down, and still tells whether it differs from the old one.
    bool bAsk = tab == Ask, bNewTab = std::exchange(m_UIState, tab) != tab;
    // Must come before the list is refreshed, as the rows find their members by index in
    // m_MemberList.
    Guild::GuildMemverSorting(m_SortingState); // the server has an order of its own
    ShowTabs(m_usTab, tab);
    m_goManagerList->SetActive(!bAsk);
    m_goAskList->SetActive(bAsk);
    m_goNormal->SetActive(!bAsk);
    m_goGuildInfo->SetActive(tab == Manager || tab == Attend);
    m_goManager->SetActive(tab == Manager);
    m_goAttend->SetActive(tab == Attend);
    m_goContribute->SetActive(tab == Contribute);
    // Without a guild there is nothing to fill in, so the texts stay as they are; the panels and
    // lists are still brought up to date.
    if (Guild::m_Guild.nSeq != 0) {
        UpdateUI_Info();
        UpdateUI_Manager();
        UpdateUI_Attend();
        UpdateUI_Contribute();
    }

    m_goNobodyAsks->SetActive(Guild::m_AskList.empty());
    for (int i = 0; i < std::ssize(m_usSorting); ++i)
        m_usSorting[i]->SetActive(m_SortingState == Guild::eMemberSorting(i));
    const Ref<CpUIList>& list = bAsk ? m_CpUIListAsk : m_CpUIListManager;
    auto nRows = static_cast<int>(bAsk ? Guild::m_AskList.size() : Guild::m_MemberList.size());
    // A list of another length starts again from the top: with 30 rows shown and 29 members left,
    // the old place may no longer exist. At equal length the rows are only filled again where they
    // stand.
    if (bNewTab || list->m_nItemCnt != nRows)
        list->ShowFromStart(nRows);
    else
        list->UpdateListAll();
}

void CpUI_Guild_Manager::UpdateUI_Info() {
    const GUILD_DATA& guild = Guild::m_Guild;
    Utility::SetTextWithFont(m_ulGuildName, ToText(guild.szName), false);
    m_ulGuildLv->SetText(AtLevel(guild.nLv));
    // The count comes from the member list itself, the limit from the guild's level.
    m_ulMemberCnt->SetText(fmt::format("{} / {}", Guild::m_MemberList.size(), Guild::MostMembers(guild.nLv)));
    m_ulPoint->SetText(ToText(guild.nPoint, "n0"));
    m_ulSkillPoint->SetText(ToText(guild.bySkillPoint));
    // On the attendance tab the notice shows even if the introduction was chosen before; that
    // choice counts again on returning to the manager tab.
    Utility::SetTextWithFont(m_ulGuildNotice, TextOf(m_UIState != Attend && m_byLetterState != 0), false);
    UpdateUI_Exp();
}

// A share of 0.5 gives 50% and a half-filled gauge. From 1 on the master gets the level-up button
// in place of the percentage, while everyone else goes on seeing the number.
void CpUI_Guild_Manager::UpdateUI_Exp() {
    float fShare = Guild::ShareOfLevel();
    bool bLvUp = fShare >= 1 && Guild::GetGuildGrade() == eGuildGrade::eGD_Master;
    m_goBtnLvUp->SetActive(bLvUp);
    m_ulPersent->SetActive(!bLvUp);
    m_ulPersent->SetText(fmt::format("{}%", ToWhole<int>(fShare * 100)));
    m_usGage->SetFillAmount(fShare);
}

void CpUI_Guild_Manager::UpdateUI_Manager() {
    eGuildGrade grade = Guild::GetGuildGrade();
    bool bMaster = grade == eGuildGrade::eGD_Master;
    // Exactly one of these two is on, following the letter choice and not the player's grade.
    m_usBtnNotice->SetActive(m_byLetterState == 0);
    m_usBtnIntro->SetActive(m_byLetterState != 0);
    // Master and vice master get the notice button, but joining without approval is for the master
    // alone to switch.
    m_goBtnNotice->SetActive(bMaster || grade == eGuildGrade::eGD_ViceMaster);
    m_goBtnAuto->SetActive(bMaster);
    m_goAutoCheckMarck->SetActive(Guild::m_Guild.byType == static_cast<int>(eGuildState::eGDS_Auto));
    Utility::SetTextWithFont(m_ulBtnSecede, KW::Get(bMaster ? "STR_GUILD40" : "STR_GUILD41"));
}

void CpUI_Guild_Manager::UpdateUI_Attend() {
    const GUILD_DATA& guild = Guild::m_Guild;
    m_ulAttendNum1->SetText(Format(KW::Get("STR_GUILD52"), guild.wNowAttend));
    m_ulAttendNum2->SetText(Format(KW::Get("STR_GUILD52"), guild.wBeforeAttend));
    // The grade follows today's attendance, so it can rise while the day goes on.
    m_ulAttendGrade->SetText(
        fmt::format("{}{}", Guild::AttendGrade(guild.wNowAttend), KW::Get("STR_ITUPGRADE_21_20")));
    // The player's own record can be missing, and then both buttons keep the look they had.
    if (Shared<GUILD_MEMBER_DATA> me = Guild::GetMyGuildInfo()) {
        ShowDone(m_usBtnAttend, me->byAttend != 0);
        ShowDone(m_usBtnAttendReward, me->byAttendReward != 0);
    }
}

void CpUI_Guild_Manager::UpdateUI_Contribute() {
    // The label arrays hold three entries each, so Contributions must not grow beyond three
    // without them.
    for (int i = 0; i < std::ssize(Guild::Contributions); ++i) {
        const Guild::Contribution& gift = Guild::Contributions[i];
        m_ulContributeCost[i]->SetText(ToText(gift.nCost, "n0"));
        m_ulContributeGP[i]->SetText(fmt::format("+{}", KW::Get(gift.strPoint)));
        m_ulContributeGC[i]->SetText(fmt::format("+{}", KW::Get(gift.strCoin)));
    }
    Shared<GUILD_MEMBER_DATA> me = Guild::GetMyGuildInfo();
    if (!me) return;
    // One contribution of any kind greys all the buttons, as they share the single counter
    // byContribute.
    for (const Ref<Sprite>& button : m_usBtnContribute) ShowDone(button, me->byContribute != 0);
    // Shows what is left, not what is used. A counter above the limit gives 0 instead of a
    // negative number.
    m_ulContributeCount->SetText(fmt::format(
        "{} / {}", std::max(Def::GUILD_CONTRIBUTE_CNT - me->byContribute, 0), Def::GUILD_CONTRIBUTE_CNT));
}

void CpUI_Guild_Manager::UpdateUI_Slot_Manager(int nListIdx, int nDataIdx) {
    const Ref<CpUI_Guild_Info_Item>& row = m_aManagerItem[nListIdx];
    auto* entry = EntryFor(row, Guild::m_MemberList, nDataIdx);
    if (!entry) return;
    const GUILD_MEMBER_DATA& member = **entry;
    row->UpdateUI(member);
    row->m_ulLastLoginTime->SetActive(true);
    bool bManager = m_UIState == Manager, bOwn = ToText(member.szName) == User::GameID;
    // The player's own row is given the present time, so it reads as just now, however old the
    // login in the record is.
    Utility::SetTextWithFont(row->m_ulLastLoginTime,
                             TimeAgo(bOwn ? Clock::UtcSeconds() : std::int64_t(member.nLastLogin),
                                     {"STR_GUILD17", "STR_GUILD16", "STR_GUILD15", "STR_GUILD14"}));
    // The info button and the check mark take turns: the first on the manager tab for everyone but
    // the player, the second on the other tabs.
    row->m_goBtnInfo->SetActive(bManager && !bOwn);
    row->m_usCheck->SetActive(!bManager);
    // On the manager tab this falls to the contribution, which doesn't matter because the mark is
    // hidden there.
    bool bDone = m_UIState == Attend ? member.byAttend != 0 : member.byContribute != 0;
    row->m_usCheck->SetPicture(bDone ? "Img_guild_check" : "Img_guild_nocheck");
}

void CpUI_Guild_Manager::UpdateUI_Slot_Ask(int nListIdx, int nDataIdx) {
    const Ref<CpUI_Guild_Info_Item>& row = m_aAskItem[nListIdx];
    auto* who = EntryFor(row, Guild::m_AskList, nDataIdx);
    if (!who) return;
    // The general filling comes first, so that the parts an applicant needs are switched on last
    // and stay on.
    row->UpdateUI(**who);
    row->m_ulLastLoginTime->SetActive(true);
    row->m_goBtnAccept->SetActive(true);
    row->m_goBtnCancle->SetActive(true);
    Utility::SetTextWithFont(row->m_ulLastLoginTime, TimeAgo((*who)->nLastLogin));
}

void CpUI_Guild_Manager::TapChangeNoticeIntro(int nValue) {
    // Any value but 0 counts as 1. While the window is closed only this state changes, and the
    // next Show sets it back to 0.
    m_byLetterState = nValue != 0;
    Redraw();
}

void CpUI_Guild_Manager::TapChangeSorting(int nValue) {
    // Choosing the same order again leaves the list where the player has scrolled to.
    if (!IsShow() || m_SortingState == Guild::eMemberSorting(nValue)) return;
    m_SortingState = Guild::eMemberSorting(nValue);
    Redraw();
    // Sorting doesn't change the number of members, so Redraw alone would keep the old place in
    // the middle of a new order.
    m_This->m_CpUIListManager->ShowFromStart(static_cast<int>(Guild::m_MemberList.size()));
}

void Cmd_GD_NoticeIntroTap(int nValue) { CpUI_Guild_Manager::TapChangeNoticeIntro(nValue); }
void Cmd_GD_MemberSorting(int nValue) { CpUI_Guild_Manager::TapChangeSorting(nValue); }
