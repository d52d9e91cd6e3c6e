#pragma once

// The player's missions.

namespace Mission {

void Show(bool bShow, int nState, bool bDestroyImmediately);
void Click_Btn_Tab(int nLine);
void Click_Btn_Arrow(int nRight);
void Click_Btn_List(int nIdx);
void Click_Btn_Go();
void SendQuestRewardReq(int nLineClear); // 0 for the mission itself

}
