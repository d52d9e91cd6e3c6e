#pragma once

#include "net/protocol/Guild.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "world/RankingRows.h"
#include "world/RankingTimes.h"

// The window with the rankings of raids and of the kingdoms' war: who is ahead among friends and among all,
// what the best of them get, and how the player himself is doing. BattleInfo.h opens it and knows the
// rankings.

class CpUI_BattleInfo : public Window<CpUI_BattleInfo> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_BattleInfo", .eRoot = eUIRoot::Normal};

    // Its page
    enum class eUIState {
        Raid_Rank_Friend,
        Raid_Rank_Total,
        Raid_Reward,
        Guild_Raid_Member, // also the friends' ranking of the kingdoms' war
        KingdomWar_Rank_Total,
        KingdomWar_Reward,
        KingdomWar_Help,
        EndlessDungeon_Rank_Friend,
        EndlessDungeon_Rank_Total,
        EndlessDungeon_Reward,
        EndlessDungeon_StageInfo,
        Real_Raid_Rank_Friend,
        Real_Raid_Rank_Total,
        Real_Raid_Reward,
        CNT
    };
    static inline eUIState m_UIState = eUIState::CNT;

    // Which of the player's raids a page is about: 0 the raid, 1 the real-time raid, -1 neither.
    static constexpr int RaidOf(eUIState state) {
        if (state <= eUIState::Raid_Reward) return 0;
        return state >= eUIState::Real_Raid_Rank_Friend && state <= eUIState::Real_Raid_Reward ? 1 : -1;
    }
    static constexpr RankingTimes::ePeriod PeriodOf(int nRaid) {
        return nRaid == 1 ? RankingTimes::ePeriod::Week : RankingTimes::ePeriod::Day;
    }

    static void Show(bool bShow, eUIState state, bool bDestroyImmediately);
    // Nothing happens while it is closed, as in the two below.
    static void UpdateUI();
    // When the server has sent the ranking of this page.
    static void UpdateUI_CpUIList(eUIState state);
    static void ApplyTimeAndTimeText();

    // Whom a row of the ranking shows now; -1 for nobody.
    static int GetRankAt(int nListIdx);

    void OnCreated() override;

    Array<Ref<Sprite>, 3> m_aTab; // friends, all, rewards
    Ref<Object> m_goHelp;         // on the raids
    Ref<Object> m_Panel_Rank_Other_Clipping, m_Panel_Reward_Clipping, m_goBar;
    Ref<CpUIList> m_CpUIList_Rank_List, m_CpUIList_Reward;
    List<Ref<CpUI_BattleInfo_Rank_Item>> m_aItem_Rank_List;
    List<Ref<CpUI_BattleInfo_Reward_Item>> m_aItem_Reward;
    Ref<Label> m_ulEmpty; // when nobody has a rank
    Ref<Label> m_Label_Ranked_Remain_Time;
    // The player himself
    Ref<Object> m_goRank_Oneself;
    Ref<CpUI_UnitIcon> m_MyInfo_UnitIcon;
    Ref<Label> m_Label_MyInfo_Rank, m_Label_MyInfo_Today_Rank_Percent;
    Ref<Label> m_ulTextTodayRecord, m_Label_MyInfo_Today_Score;
    Ref<Label> m_Label_OldRank, m_Label_OldRankPercent;
    Ref<Label> m_ulTextRaidEnterCount, m_Label_MyInfo_Raid_Enter_Count;
    Ref<Sprite> m_Sprite_Reward_Button;
    Ref<Sprite> m_Sprite_Raid_Enter_Btn;
    FIELDS(m_aTab, m_goHelp, m_Panel_Rank_Other_Clipping, m_Panel_Reward_Clipping, m_goBar,
           m_CpUIList_Rank_List, m_CpUIList_Reward, m_aItem_Rank_List, m_aItem_Reward, m_ulEmpty,
           m_Label_Ranked_Remain_Time, m_goRank_Oneself, m_MyInfo_UnitIcon, m_Label_MyInfo_Rank,
           m_Label_MyInfo_Today_Rank_Percent, m_ulTextTodayRecord, m_Label_MyInfo_Today_Score,
           m_Label_OldRank, m_Label_OldRankPercent, m_ulTextRaidEnterCount, m_Label_MyInfo_Raid_Enter_Count,
           m_Sprite_Reward_Button, m_Sprite_Raid_Enter_Btn)

private:
    void UpdateTabs();
    void UpdateUI_MyRaidInfo();
    void ShowGuildRaid(const GUILD_MEMBER_DATA& member);
    void ShowRaid(int nRaid);
    void ShowStanding(const RAID_DATA& raid, std::string_view strRecord, const Shared<CUnitInfo>& hero);
    void ShowEntries(int nLeft, int nMost);
    void UpdateButtons(int nRaid);
    void ShowList();
};
