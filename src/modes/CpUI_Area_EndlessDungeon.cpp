/*
 * Fills the window of the endless dungeon: a ranking or the rewards, the player's own record, and
 * the time left today. The static m_UIState names the page and also picks the ranking, so Show
 * sets it before anything is drawn. The lists then call back for each row they need, and the row
 * reads its entry from the rankings in EndlessDungeon. A ranking that arrives later comes in
 * through UpdateUI_CpUIList, which redraws only the page it belongs to.
 */
#include "modes/CpUI_Area_EndlessDungeon.h"

#include "core/Utility.h"
#include "data/KW.h"
#include "lobby/UserProfile.h"
#include "modes/EndlessDungeon.h"
#include "party/Party.h"
#include "player/Possessions.h"
#include "player/User.h"
#include "quests/Tutorial.h"
#include "ui/Tabs.h"
#include "ui/commands/CpCmd.h"
#include "world/RankingTimes.h"

REGISTER(CpUI_Area_Endless_Rank_Item)
REGISTER(CpUI_Area_EndlessDungeon)

namespace {

using eUIState = CpUI_Area_EndlessDungeon::eUIState;
// Rows 0 to 14 of the reward list, which are entries 1 to 15 of EndRewTbl.
constexpr int Tiers = 15;

// After five floors the stairs begin anew: the seventh one is 2-2. The player himself stands at the foot of
// the first ones until he has climbed any.
std::string ToStairs(int nFloor) {
    constexpr int Floors = 5;
    if (nFloor == 0) return "1-0";
    // Counting from 0 keeps the fifth floor on the first stairs: 5 gives 4 / 5 + 1 = 1 and 4 % 5 +
    // 1 = 5, so 1-5, while 6 gives 2-1.
    return fmt::format("{}-{}", (nFloor - 1) / Floors + 1, (nFloor - 1) % Floors + 1);
}

// The last figure is hundredths, cut and not rounded: 12 minutes, 34 seconds and 329 milliseconds
// become 12' 34" 32.
std::string ToRecordTime(int nMinutes, const Duration& time) {
    return fmt::format("{:02}' {:02}\" {:02}", nMinutes, time.seconds, time.milliseconds / 10);
}
Duration ToDuration(std::int64_t nMilliseconds) {
    return Duration(static_cast<double>(nMilliseconds) / 1000);
}

// The rewards have no ranking.
const List<ENDLESS_DUNGEON_RANK_DATA>& Players() {
    // Static, because a reference to it is returned.
    static const List<ENDLESS_DUNGEON_RANK_DATA> none;
    // The page number serves as index, 0 for friends and 1 for all, so the order of eUIState must
    // match that of the rankings. A page beyond them gets the empty list.
    auto nRanking = static_cast<std::size_t>(CpUI_Area_EndlessDungeon::m_UIState);
    const auto& rankings = EndlessDungeon::EndlessDungeonRankList;
    return nRanking < rankings.size() ? rankings[nRanking] : none;
}

}

void CpUI_Area_Endless_Rank_Item::UpdateUI(const ENDLESS_DUNGEON_RANK_DATA& data) {
    ShowPlayer(data.szUserName, data.byLevel, data.nRanking, data.LeaderUnitData);
    Duration time = ToDuration(data.nTime);
    // Somebody in the ranking who has climbed nothing gets 0-0, unlike the player himself, for
    // whom ToStairs gives 1-0.
    Utility::SetTextWithFont(m_UserFloor, data.nFloor == 0 ? "0-0" : ToStairs(data.nFloor));
    // Hours are turned into minutes, as the text has no place for them: 1 hour and 5 minutes show
    // as 65'.
    Utility::SetTextWithFont(m_UserTime, ToRecordTime(time.hours * 60 + time.minutes, time));
}

void CpUI_Area_EndlessDungeon::Show(bool bShow, eUIState state, bool bDestroyImmediately) {
    if (!bShow) {
        // Only if the window is there; closing it twice does not touch Party again.
        if (m_This) Party::StopReEnter();
        return Close(bDestroyImmediately);
    }
    m_UIState = state;
    if (!Open()) return;
    UpdateUI();
    using enum eTutorial_1;
    Tutorial::StartTutorialAfter(Endless_Dungeon_0, Endless_Dungeon_0, Endless_Dungeon_1);
}

void CpUI_Area_EndlessDungeon::OnCreated() {
    // A button knows its row, not its player, because rows show other entries as the list scrolls.
    // GetPlayerAt finds who stands in a row now.
    for (int i = 0; i < std::ssize(m_aItem_Rank_List); ++i) m_aItem_Rank_List[i]->m_CmdVisit->Value[0] = i;
    // Players() is asked at every call, so the row follows the page and the ranking of that
    // moment.
    m_CpUIList->onUpdateList = [this](int nListIdx, int nDataIdx) {
        const Ref<CpUI_Area_Endless_Rank_Item>& row = m_aItem_Rank_List[nListIdx];
        if (auto* player = EntryFor(row, Players(), nDataIdx)) row->UpdateUI(*player);
    };
    m_CpUIList_Reward->onUpdateList = [this](int nListIdx, int nDataIdx) {
        // A row outside the tiers gets no entry and is hidden.
        Row<CRankRewData> tier =
            nDataIdx >= 0 && nDataIdx < Tiers ? EndRewTbl::GetData(nDataIdx + 1) : nullptr;
        m_aItem_Reward[nListIdx]->SetActive(static_cast<bool>(tier));
        if (tier) m_aItem_Reward[nListIdx]->UpdateUI(*tier);
    };
}

void CpUI_Area_EndlessDungeon::UpdateUI() {
    if (!m_This) return;
    ShowTabs(m_This->m_aTab, m_UIState);
    m_This->m_goRank_Oneself->SetActive(m_UIState != eUIState::Info);
    m_This->UpdateUI_MyEndlessDungeonInfo();
    m_This->ShowList();
    UpdateUI_RewardInfo();
    ApplyTimeAndTimeText();
}

void CpUI_Area_EndlessDungeon::UpdateUI_CpUIList(eUIState state) {
    // The player may have turned to another page before the answer came; its own ranking is then
    // drawn when he goes back.
    if (!m_This || m_UIState != state) return;
    m_This->ShowList();
    // Has to follow ShowList, which hides this text. Only here has the server answered, so an
    // empty ranking is really empty.
    m_This->m_ulEmpty->SetActive(Players().empty());
}

const ENDLESS_DUNGEON_RANK_DATA* CpUI_Area_EndlessDungeon::GetPlayerAt(int nListIdx) {
    return m_This ? EntryOf(m_This->m_CpUIList, nListIdx, Players()) : nullptr;
}

void CpUI_Area_EndlessDungeon::ShowList() {
    bool bRewards = m_UIState == eUIState::Rank_Reward;
    m_Panel_Reward_Clipping->SetActive(bRewards);
    m_Panel_Rank_Other_Clipping->SetActive(!bRewards);
    m_ulEmpty->SetActive(false); // nobody knows a ranking to be empty before the server has answered
    if (bRewards)
        m_CpUIList_Reward->ShowFromStart(Tiers);
    else
        m_CpUIList->ShowFromStart(static_cast<int>(Players().size()));
}

void CpUI_Area_EndlessDungeon::UpdateUI_MyEndlessDungeonInfo() {
    const ENDLESS_DUNGEON_DATA& own = User::EndlessDungeon;
    auto show = [](const Ref<Label>& label, std::string_view strText) {
        Utility::SetTextWithFont(label, strText);
    };
    auto showTime = [&](const Ref<Label>& label, std::int64_t nMilliseconds) {
        Duration time = ToDuration(nMilliseconds);
        show(label, ToRecordTime(time.minutes, time));
    };
    show(m_Label_MyInfo_Rank, ToText(own.nRanking, "n0"));
    show(m_MyInfo_Percent, ToPercent(own.byPercent));
    // Despite their names, these two labels show the rank and the percentage of last time.
    show(m_MyInfo_Reward_Floor, ToText(own.nOldRanking, "n0"));
    show(m_MyInfo_Reward_Score, ToPercent(own.byOldPercent));
    show(m_Label_MyInfo_Today_Record_Floor, ToStairs(own.nToday_Record_Floor));
    showTime(m_Label_MyInfo_Today_Record_Time, own.nToday_Record_Time);
    show(m_Label_MyInfo_Best_Record_Floor, ToStairs(own.nTotal_Record_Floor));
    showTime(m_Label_MyInfo_Best_Record_Time, own.nTotal_Record_Time);
    // Without a hero to show, the icon stays as it is.
    if (Shared<CUnitInfo> hero = UserProfile::OwnFace(eParty::Normal))
        m_MyInfo_UnitIcon->UpdateUI(hero, false, true, true);
}

void CpUI_Area_EndlessDungeon::UpdateUI_RewardInfo() {
    if (!m_This) return;
    // The button is bright only when a reward is waiting and the day's ranking is not being
    // counted.
    bool bReward =
        User::EndlessDungeon.byRewardState == 1 && !RankingTimes::IsCounting(RankingTimes::ePeriod::Day);
    m_This->m_usRewardButton->SetPicture(bReward ? "Button" : "ButtonGray");
}

void CpUI_Area_EndlessDungeon::ApplyTimeAndTimeText() {
    if (!m_This) return;
    Duration left = RankingTimes::UntilEnd(RankingTimes::ePeriod::Day);
    Utility::SetTextWithFont(m_This->m_LabelRemainRankedTime,
                             Format(KW::Get("STR_RANKENDTIME"), left.days * 24 + left.hours, left.minutes));
}
