/*
 * Hands the buttons' arguments on to the windows and to the quest, mission and store code, keeping
 * no state of its own. Most functions are a single call; only opening and closing the quest window
 * take a decision first.
 */
#include "ui/commands/Commands.h"
#include "quests/CpUI_Attendance.h"
#include "quests/CpUI_EventQuest.h"
#include "quests/CpUI_Quest.h"
#include "quests/CpUI_QuestInfo.h"
#include "quests/Mission.h"
#include "quests/Quest.h"
#include "store/Store.h"
#include "ui/UIMgr.h"

// The buttons of quests, missions, event quests and daily visits.

void Cmd_QU_OpenQuest(int nTab) {
    // A state that lies over the current screen leaves the UI state alone and goes through Quest;
    // the others are UI states and have to be entered through UIMgr.
    if (CpUI_Quest::IsOverScreen(nTab))
        Quest::Show(true, Quest::eWinType::Quest, nTab);
    else
        UIMgr::Show(eUI::Quest, nTab);
}
void Cmd_QU_CloseQuest() {
    // The event window writes m_UIState too, so its value alone doesn't prove that the quest
    // window is open. States entered through UIMgr aren't closed here.
    if (CpUI_Quest::IsShow() && CpUI_Quest::IsOverScreen(CpUI_Quest::m_UIState))
        Quest::Show(false, Quest::eWinType::Quest, CpUI_Quest::Weekly);
}
void Cmd_QU_ClickTab(int nTab) { CpUI_Quest::ClickTab(nTab); }
void Cmd_QU_ProcReward(int nIdx) { Quest::SendQuestRewardReq(nIdx); }
void Cmd_QU_QuestNavi(int nIdx) { Quest::ProcNavigating(nIdx); }
void Cmd_QU_BuyLvUpPackage() { Store::BuyLvUpPackage(); }
void Cmd_QU_CloseQuestInfo() { CpUI_QuestInfo::Show(false); }

void Cmd_MU_OpenMission() { Mission::Show(true, 0); }
void Cmd_MU_MissionClose() { Mission::Show(false, 0); }
void Cmd_MU_TabBtn(int nTab) { Mission::Click_Btn_Tab(nTab); }
void Cmd_MU_ChangePage(int nDirection) { Mission::Click_Btn_Arrow(nDirection); }
void Cmd_MU_OpenProc(int nRow) { Mission::Click_Btn_List(nRow); }
void Cmd_Mu_GetReward(int nGiftType) { Mission::SendQuestRewardReq(nGiftType); }
void Cmd_MU_GoBtn() { Mission::Click_Btn_Go(); }

void Cmd_EQ_OpenEventQuest() { Quest::Show(true, Quest::eWinType::SpecialEvent, 1); }
void Cmd_EQ_CloseEventQuest() { Quest::Show(false, Quest::eWinType::SpecialEvent, 1); }
void Cmd_EQ_LeftSlot(int nEntry) { CpUI_EventQuest::ClickEventSlot(nEntry); }

void Cmd_AC_OpenAttendance(int nBoard) { CpUI_Attendance::Show(true, nBoard); }
void Cmd_AC_CloseAttendance(int nBoard) { CpUI_Attendance::Show(false, nBoard); }
