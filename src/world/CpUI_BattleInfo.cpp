/*
 * Fills the window of rankings for the page in the static m_UIState, which Show sets and nearly
 * everything here reads. That page decides the tabs, the list, the player's own standing and the
 * time left. The lists fetch their rows through the callbacks from OnCreated, which read
 * BattleInfo::RankList or a table of rewards. A page is first drawn with what RankList holds, and
 * UpdateUI_CpUIList draws it again once its ranking has come.
 */
#include "world/CpUI_BattleInfo.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "data/tables/VipTbl.h"
#include "guild/Guild.h"
#include "lobby/UserProfile.h"
#include "party/Party.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "ui/Tabs.h"
#include "ui/commands/CpCmd.h"
#include "world/BattleInfo.h"

REGISTER(CpUI_BattleInfo)

namespace {

using eUIState = CpUI_BattleInfo::eUIState;
// Counted from the first page of a row of tabs; the reward pages of all three rows below stand at
// this place.
constexpr int RewardTab = 2;

// A row of tabs, and what claims the reward of its ranking.
struct Content {
    // Both ends belong to the row. Tabs are found by arithmetic on the enum, so the pages of a row
    // must stay next to each other and in the order of the tabs.
    eUIState first, last;
    eCmd reward;
};
// The pages of EndlessDungeon are in none of these rows, so ContentOf gives null for them and
// TabOf gives -1.
constexpr Content contents[] = {
    {eUIState::Raid_Rank_Friend, eUIState::Raid_Reward, eCmd::ReceiveRaidReward},
    {eUIState::Guild_Raid_Member, eUIState::KingdomWar_Help, eCmd::BA_Receive},
    {eUIState::Real_Raid_Rank_Friend, eUIState::Real_Raid_Reward, eCmd::ReceiveRaidReward},
};
const Content* ContentOf(eUIState state) {
    auto found = std::ranges::find_if(contents, [&](auto& c) { return state >= c.first && state <= c.last; });
    return found == std::end(contents) ? nullptr : found;
}
int TabOf(eUIState state) {
    const Content* content = ContentOf(state);
    // KingdomWar_Reward is 5 and its row starts at 3, which makes it tab 2.
    return content ? static_cast<int>(state) - static_cast<int>(content->first) : -1;
}

// What the kingdoms' war will bring isn't settled yet.
int TierCount() { return CpUI_BattleInfo::RaidOf(CpUI_BattleInfo::m_UIState) >= 0 ? 15 : 0; }

}

void CpUI_BattleInfo::Show(bool bShow, eUIState state, bool bDestroyImmediately) {
    if (!bShow) return Close(bDestroyImmediately);
    // Has to be set before the window is filled, since the tabs, the lists and the standing all
    // depend on it.
    m_UIState = state;
    if (Open()) UpdateUI();
}

void CpUI_BattleInfo::OnCreated() {
    // The command carries the row's place in the list, not a rank, because a row shows other ranks
    // as the list moves. GetRankAt turns the place into the rank.
    for (int i = 0; i < std::ssize(m_aItem_Rank_List); ++i) m_aItem_Rank_List[i]->m_CmdVisit->Value[0] = i;
    m_CpUIList_Rank_List->onUpdateList = [this](int nListIdx, int nDataIdx) {
        const Ref<CpUI_BattleInfo_Rank_Item>& row = m_aItem_Rank_List[nListIdx];
        if (auto* player = EntryFor(row, BattleInfo::RankList[m_UIState], nDataIdx)) row->UpdateUI(*player);
    };
    m_CpUIList_Reward->onUpdateList = [this](int nListIdx, int nDataIdx) {
        auto GetTier = RaidOf(m_UIState) == 1 ? RealRaidRewTbl::GetData : RaidRewTbl::GetData;
        // The list counts from 0 and the tables from 1, so indices 0 to 14 fetch tiers 1 to 15.
        // Any other index gives no tier, and the row is hidden.
        Row<CRankRewData> tier = nDataIdx >= 0 && nDataIdx < TierCount() ? GetTier(nDataIdx + 1) : nullptr;
        m_aItem_Reward[nListIdx]->SetActive(static_cast<bool>(tier));
        if (tier) m_aItem_Reward[nListIdx]->UpdateUI(*tier);
    };
}

void CpUI_BattleInfo::UpdateUI() {
    if (!m_This) return;
    m_This->UpdateTabs();
    m_This->UpdateUI_MyRaidInfo();
    m_This->ShowList();
    ApplyTimeAndTimeText();
}

void CpUI_BattleInfo::UpdateUI_CpUIList(eUIState state) {
    // An answer for a page that the player has left doesn't touch what he sees now.
    if (!m_This || m_UIState != state) return;
    m_This->ShowList();
    // Must follow ShowList, which hides this label on a page of rankings.
    m_This->m_ulEmpty->SetActive(BattleInfo::RankList[state].empty());
    m_This->UpdateUI_MyRaidInfo();
}

int CpUI_BattleInfo::GetRankAt(int nListIdx) {
    if (!m_This) return -1;
    int nRank = m_This->m_CpUIList_Rank_List->GetDataIdx(nListIdx);
    // The signed size matters: a negative index passes through as it is, where an unsigned
    // comparison would take it for a huge one.
    return nRank < std::ssize(BattleInfo::RankList[m_UIState]) ? nRank : -1;
}

void CpUI_BattleInfo::UpdateTabs() {
    const Content* content = ContentOf(m_UIState);
    if (!content) return;
    ShowTabs(m_aTab, TabOf(m_UIState));
    m_goHelp->SetActive(RaidOf(m_UIState) >= 0);
    // Each tab opens the page at its own place in the row: for the real-time raid these are 11, 12
    // and 13.
    for (int i = 0; i < std::ssize(m_aTab); ++i)
        m_aTab[i]->Owner().Get<CpCmd>()->Value[0] = static_cast<int>(content->first) + i;
    m_Sprite_Reward_Button->Owner().Get<CpCmd>()->SetCmd(content->reward);
}

void CpUI_BattleInfo::ShowList() {
    // KingdomWar_Reward is both a reward page and one still to come: its panel is shown with no
    // tiers, under the text that announces it.
    bool bRewards = TabOf(m_UIState) == RewardTab;
    bool bComing = m_UIState == eUIState::KingdomWar_Reward || m_UIState == eUIState::KingdomWar_Help;
    m_Panel_Reward_Clipping->SetActive(bRewards);
    m_Panel_Rank_Other_Clipping->SetActive(!bRewards && !bComing);
    m_goBar->SetActive(!bComing);
    if (bRewards)
        m_CpUIList_Reward->ShowFromStart(TierCount());
    else
        m_CpUIList_Rank_List->ShowFromStart(static_cast<int>(BattleInfo::RankList[m_UIState].size()));
    Utility::SetTextWithFont(m_ulEmpty, KW::Get(bComing ? "STR_COMING_24_1" : "STR_RANK_EMPTY"));
    m_ulEmpty->SetActive(bComing); // nobody knows a ranking to be empty before the server has answered
}

// The player himself

void CpUI_BattleInfo::UpdateUI_MyRaidInfo() {
    int nRaid = RaidOf(m_UIState);
    Shared<GUILD_MEMBER_DATA> member =
        m_UIState == eUIState::Guild_Raid_Member ? Guild::GetMyGuildInfo() : nullptr;
    // The player's block disappears on pages about neither a raid nor the guild, and also when
    // there is no guild data for him.
    m_goRank_Oneself->SetActive(nRaid >= 0 || member);
    if (nRaid >= 0) ShowRaid(nRaid);
    if (member) ShowGuildRaid(*member);
}

void CpUI_BattleInfo::ShowGuildRaid(const GUILD_MEMBER_DATA& member) {
    // ShowStanding takes a raid's data, so the guild points travel in a temporary one.
    RAID_DATA raid; // nobody has a place there
    raid.nScore = member.nRaidPoint;
    ShowStanding(raid, "STR_TODAYRECORD", UserProfile::OwnFace(eParty::Normal));
    ShowEntries(member.byRaidCnt, User::MostEntries(2, eVipContentsType::eVCT_GuildRaid));
    for (const Ref<Sprite>& button : {m_Sprite_Reward_Button, m_Sprite_Raid_Enter_Btn})
        button->SetPicture("ButtonGray");
}

void CpUI_BattleInfo::ShowRaid(int nRaid) {
    if (Party::Check_FirstEnter(eParty::Raid)) Party::ProcFirstUIParty(eParty::Raid);
    ShowStanding(User::aRaid[nRaid], nRaid == 0 ? "STR_TODAYRECORD" : "STR_RAID_STAGE04",
                 nRaid == 0 ? UserProfile::OwnFace(eParty::Raid) : UserProfile::OwnFace());
    // For the real-time raid this text is set as well but hidden just below, so the count of the
    // other raid doesn't show there.
    ShowEntries(User::data.byRaidCnt, User::MostEntries(2, eVipContentsType::eVCT_Raid));
    m_ulTextRaidEnterCount->SetActive(nRaid == 0);
    m_Label_MyInfo_Raid_Enter_Count->SetActive(nRaid == 0);
    UpdateButtons(nRaid);
}

void CpUI_BattleInfo::ShowStanding(const RAID_DATA& raid, std::string_view strRecord,
                                   const Shared<CUnitInfo>& hero) {
    Utility::SetTextWithFont(m_Label_MyInfo_Rank, ToText(raid.nRanking, "n0"));
    Utility::SetTextWithFont(m_Label_MyInfo_Today_Rank_Percent, ToPercent(raid.byPercent));
    Utility::SetTextWithFont(m_ulTextTodayRecord, KW::Get(strRecord));
    Utility::SetTextWithFont(m_Label_MyInfo_Today_Score, Format(KW::Get("STR_MESSAGE_24"), raid.nScore));
    Utility::SetTextWithFont(m_Label_OldRank, ToText(raid.nOldRanking, "n0"));
    Utility::SetTextWithFont(m_Label_OldRankPercent, ToPercent(raid.byOldPercent));
    // Without a hero the icon keeps what it showed before.
    if (hero) m_MyInfo_UnitIcon->UpdateUI(hero, false, true, true);
}

void CpUI_BattleInfo::ShowEntries(int nLeft, int nMost) {
    Utility::SetTextWithFont(m_Label_MyInfo_Raid_Enter_Count,
                             Format(KW::Get("STR_MESSAGE_23"), nLeft, nMost));
}

// What a press does is up to the commands, which say why when a button is grey.
void CpUI_BattleInfo::UpdateButtons(int nRaid) {
    // The reward lights up only in state 1 and while the raid's period, a day or a week, isn't
    // being counted.
    bool bReward = User::aRaid[nRaid].byRewardState == 1 && !RankingTimes::IsCounting(PeriodOf(nRaid));
    bool bEnter = (nRaid == 0 ? User::data.byRaidCnt : User::data.byRealRaidCnt) != 0;
    m_Sprite_Reward_Button->SetPicture(bReward ? "Button" : "ButtonGray");
    m_Sprite_Raid_Enter_Btn->SetPicture(bEnter ? "Button" : "ButtonGray");
}

void CpUI_BattleInfo::ApplyTimeAndTimeText() {
    if (!m_This) return;
    // Pages about no raid give -1, for which PeriodOf answers Day.
    Duration left = RankingTimes::UntilEnd(PeriodOf(RaidOf(m_UIState)));
    // Days are named only while at least one is left; after that the text has just hours and
    // minutes.
    Utility::SetTextWithFont(
        m_This->m_Label_Ranked_Remain_Time,
        left.days > 0 ? Format(KW::Get("STR_REAL_RAID_TIME_00"), left.days, left.hours, left.minutes)
                      : Format(KW::Get("STR_RANKENDTIME"), left.hours, left.minutes));
}
