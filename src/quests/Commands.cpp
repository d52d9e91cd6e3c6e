#include "ui/commands/Commands.h"

#include "battle/RewardSys.h"
#include "net/Net.h"
#include "quests/CpUI_Attendance.h"
#include "quests/CpUI_Quest.h"
#include "quests/CpUI_QuestInfo.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/CpUI_QuestReward.h"
#include "quests/Mission.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"
#include "store/Store.h"
#include "ui/MsgBox.h"

using Quest::eWinType;

// Quests

void Cmd_QU_OpenQuest(int nTab) {
    if (CpUI_Quest::IsOverScreen(nTab)) return Quest::Show(true, eWinType::Quest, nTab, false);
    UIMgr::Show(eUI::Quest, nTab);
}
void Cmd_QU_CloseQuest() {
    if (CpUI_Quest::IsShow() && CpUI_Quest::IsOverScreen(CpUI_Quest::m_UIState))
        Quest::Show(false, eWinType::Quest, 1, false);
}
void Cmd_QU_ClickTab(int nTab) { Quest::ProcClickTab(nTab); }
void Cmd_QU_ProcReward(int nIdx) { Quest::SendQuestRewardReq(nIdx); }
void Cmd_QU_QuestNavi(int nIdx) { Quest::ProcNavigating(nIdx); }
void Cmd_QU_CloseQuestInfo() { CpUI_QuestInfo::Show(false, {}); }
void Cmd_QU_PopupClose() { Quest::ProcPopupClose(); }
void Cmd_QU_BuyLvUpPackage() { Store::BuyLvUpPackage(); }

// The story

void Cmd_QU_OpenQuestMent() { Quest::ProcQuestMent(); }
void Cmd_QU_QuestEnd() { Quest::ProcStoryQuestEnd(); }

void Cmd_QU_RequestStoryQuest() {
    if (!Quest::m_CompleteQuest) return;
    if (Quest::CanGetReward(*Quest::m_CompleteQuest)) {
        QUEST_REWARD_REQ_C_TO_S req;
        req.byQuestType = Quest::m_CompleteQuest->m_Data.byType;
        return Net::Send(req);
    }
    // The player makes room first; the story waits.
    Quest::m_CompleteQuest = Quest::m_CurCompleteMentQuest = nullptr;
    CpUI_QuestMent::Close();
    MsgBox::Open(eMsgBoxType::OneButton, KW::Get("STR_QUEST_30_2"), "default", RewardSys::m_Cmd);
}

void Cmd_QU_StartQuestInfo() {
    if (!Quest::m_StartQuest || !Quest::m_StartQuest->m_Tbl)
        return Log::Write("Log Error - m_StartQuest is Null");
    if (CpUI_QuestMent::IsShow()) CpUI_QuestMent::Close();
    CpUI_QuestReward::Show(true, Quest::m_StartQuest->m_Tbl.Get());
}

// Special events

void Cmd_EQ_OpenEventQuest() { Quest::Show(true, eWinType::SpecialEvent, 1, false); }
void Cmd_EQ_CloseEventQuest() { Quest::Show(false, eWinType::SpecialEvent, 1, false); }
void Cmd_EQ_LeftSlot(int nIdx) { Quest::ClickEventSlot(nIdx); }

// Missions

void Cmd_MU_OpenMission() { Mission::Show(true, 0, false); }
void Cmd_MU_MissionClose() { Mission::Show(false, 0, false); }
void Cmd_MU_TabBtn(int nLine) { Mission::Click_Btn_Tab(nLine); }
void Cmd_MU_ChangePage(int nRight) { Mission::Click_Btn_Arrow(nRight); }
void Cmd_MU_OpenProc(int nIdx) { Mission::Click_Btn_List(nIdx); }
void Cmd_Mu_GetReward(int nLineClear) { Mission::SendQuestRewardReq(nLineClear); }
void Cmd_MU_GoBtn() { Mission::Click_Btn_Go(); }

// Daily visits

void Cmd_AC_OpenAttendance(int nKind) { CpUI_Attendance::Show(true, nKind); }
void Cmd_AC_CloseAttendance(int nKind) { CpUI_Attendance::Show(false, nKind); }

// The tutorial

void Cmd_ProcTutorial() { Tutorial::ProcTutorial(); }
void Cmd_Event_ProcTutorial() { Tutorial::Check_EventAfterTutorial(); }
void Cmd_GlacemoorTutorial(int nStep) { Tutorial::GlacemoorTutorial(nStep); }
void Cmd_TT_Skip() { Tutorial::Skip(); }
