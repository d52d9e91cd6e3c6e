#pragma once

#include "player/model/CQuest.h"
#include "quests/CpUI_Mission.h"

// The player's missions: two long ways through the game, on which one thing comes after the other. Each has
// pages of five missions, and a full page brings a reward of its own.

namespace Mission {

void Show(bool bShow, int nState);

// What the last claim asked for: a whole page, or one mission.
enum eGiftType { None = -1, OfMission, OfPage };
inline int m_nGiftType = None;

// The buttons of the window

enum eArrowDirec { Left, Right, CNT };
void Click_Btn_Tab(int nTab);
void Click_Btn_Arrow(int nDirection);
void Click_Btn_List(int nRow);
void SendQuestRewardReq(int nGiftType);
void Click_Btn_Go();

// A way, for the window

inline constexpr int PageSize = 5;
struct Way {
    const List<Row<CQuestData>>& missions; // in their order
    const List<Row<CQuestData>>& pages;
    Shared<CQuest> mission, page; // where the player is; none before the login
};
Way CurWay(); // the one that is shown
// Goes to where the player is, and with bTab to the way that has something to give.
void UpdateStateInfo(bool bTab);

}
