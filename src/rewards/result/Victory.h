#pragma once

#include "rewards/CpUI_QBExpResult_Item.h"
#include "rewards/CpUI_StageMaxReward.h"
#include "rewards/CpUI_UserExp.h"

// A battle has been won: its stars, what it has brought, what everybody has learnt, and the way on.

class CpUI_Victory : public Component {
public:
    void UpdateUI();
    void ShowStageMaxReward();

    Ref<Object> m_goTitle;
    Ref<Picture> m_utTitle;
    Ref<Object> m_goRank; // where there are stars to be had
    Array<Ref<Object>, 3> m_Win_Rank;
    Ref<Sprite> m_usBgFrame_0, m_usBgFrame_1, m_usBgLine;

    Ref<Object> m_goRewardInfo; // gold
    Ref<Label> m_ulRewardValue;
    Ref<Object> m_goRewardExp;
    Ref<Label> m_Win_Exp;

    Ref<Object> m_goUnitExp;
    Array<Ref<CpUI_QBExpResult_Item>, 6> m_aCpUnitExp;
    Ref<CpUI_UserExp> m_goUserInfo;
    Ref<CpUI_StageMaxReward> m_goStageMaxLvReward;

    Ref<Object> m_goWin_Lobby, m_goWin_Area, m_goWin_Continue, m_goWin_Next, m_goWin_ToLabyrinth,
        m_goWin_ToEventDungeon, m_goWin_DefenseDungeon;
    Ref<Label> m_ulPrice; // of fighting here again
    FIELDS(m_goTitle, m_utTitle, m_goRank, m_Win_Rank, m_usBgFrame_0, m_usBgFrame_1, m_usBgLine,
           m_goRewardInfo, m_ulRewardValue, m_goRewardExp, m_Win_Exp, m_goUnitExp, m_aCpUnitExp, m_goUserInfo,
           m_goStageMaxLvReward, m_goWin_Lobby, m_goWin_Area, m_goWin_Continue, m_goWin_Next,
           m_goWin_ToLabyrinth, m_goWin_ToEventDungeon, m_goWin_DefenseDungeon, m_ulPrice)

private:
    void UpdateUI_Win_LayOut();
    void UpdateUI_Win_UnitExp();
    void ShowGold();
    void ShowExp();
    void ShowWayOn();
};
