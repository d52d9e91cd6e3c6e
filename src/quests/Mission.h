#pragma once

// The player's missions: two long ways through the game, on which one thing comes after the other.

namespace Mission {

void Show(bool bShow, int nState, bool bDestroyImmediately);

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

}
