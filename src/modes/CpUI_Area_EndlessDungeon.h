#pragma once

#include "net/protocol/EndlessDungeon.h"
#include "ui/CpUIList.h"
#include "ui/Window.h"
#include "world/RankingRows.h"

// The window of the endless dungeon: who has come the furthest today, what that is worth, how the player
// himself has done, and the way in. EndlessDungeon.h opens it and knows the rankings.

class CpUI_Area_Endless_Rank_Item : public CpUI_BattleInfo_Rank_Item {
public:
    void UpdateUI(const ENDLESS_DUNGEON_RANK_DATA& data);

    Ref<Label> m_UserFloor, m_UserTime;
    FIELDS(Inherited<CpUI_BattleInfo_Rank_Item>(this), m_UserFloor, m_UserTime)
};

class CpUI_Area_EndlessDungeon : public Window<CpUI_Area_EndlessDungeon> {
public:
    static constexpr WindowPlan Plan{.strTemplate = "pf_EndlessDungeon"};

    // Its page. Info has no tab and leaves out the player.
    enum class eUIState { Rank_Friend, Rank_Total, Rank_Reward, Info, CNT };
    static inline eUIState m_UIState = eUIState::CNT;

    static void Show(bool bShow, eUIState state, bool bDestroyImmediately);
    // Nothing happens while it is closed, as in the three below.
    static void UpdateUI();
    // When the server has sent the ranking of this page.
    static void UpdateUI_CpUIList(eUIState state);
    static void UpdateUI_RewardInfo();
    static void ApplyTimeAndTimeText();

    // Whom a row of the ranking shows now; null for nobody.
    static const ENDLESS_DUNGEON_RANK_DATA* GetPlayerAt(int nListIdx);

    void OnCreated() override;

    Array<Ref<Sprite>, 3> m_aTab; // friends, all, rewards
    Ref<Object> m_Panel_Rank_Other_Clipping, m_Panel_Reward_Clipping;
    Ref<CpUIList> m_CpUIList, m_CpUIList_Reward;
    List<Ref<CpUI_Area_Endless_Rank_Item>> m_aItem_Rank_List;
    List<Ref<CpUI_BattleInfo_Reward_Item>> m_aItem_Reward;
    Ref<Label> m_ulEmpty; // when nobody has a rank
    Ref<Label> m_LabelRemainRankedTime;
    // The player himself
    Ref<Object> m_goRank_Oneself;
    Ref<CpUI_UnitIcon> m_MyInfo_UnitIcon;
    Ref<Label> m_Label_MyInfo_Rank, m_MyInfo_Percent;
    Ref<Label> m_Label_MyInfo_Today_Record_Floor, m_Label_MyInfo_Today_Record_Time;
    Ref<Label> m_Label_MyInfo_Best_Record_Floor, m_Label_MyInfo_Best_Record_Time;
    Ref<Label> m_MyInfo_Reward_Floor, m_MyInfo_Reward_Score; // his last place
    Ref<Sprite> m_usRewardButton;
    FIELDS(m_aTab, m_Panel_Rank_Other_Clipping, m_Panel_Reward_Clipping, m_CpUIList, m_CpUIList_Reward,
           m_aItem_Rank_List, m_aItem_Reward, m_ulEmpty, m_LabelRemainRankedTime, m_goRank_Oneself,
           m_MyInfo_UnitIcon, m_Label_MyInfo_Rank, m_MyInfo_Percent, m_Label_MyInfo_Today_Record_Floor,
           m_Label_MyInfo_Today_Record_Time, m_Label_MyInfo_Best_Record_Floor,
           m_Label_MyInfo_Best_Record_Time, m_MyInfo_Reward_Floor, m_MyInfo_Reward_Score, m_usRewardButton)

private:
    void ShowList();
    void UpdateUI_MyEndlessDungeonInfo();
};
