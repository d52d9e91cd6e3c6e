#include "pending/NotBuiltYet.h"
#include "quests/CpUI_Attendance.h"
#include "quests/CpUI_Quest.h"
#include "quests/CpUI_QuestInfo.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/CpUI_QuestReward.h"
#include "quests/Mission.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"

PENDING void CpUI_Attendance::Show(bool bShow, int) {
    if (bShow) ScreenNotBuiltYet();
}
PENDING void CpUI_Attendance::ShowNextAttendance() { NotBuiltYet(); }

PENDING void Mission::Show(bool bShow, int, bool) {
    if (bShow) ScreenNotBuiltYet();
}
PENDING void Mission::Click_Btn_Tab(int) { NotBuiltYet(); }
PENDING void Mission::Click_Btn_Arrow(int) { NotBuiltYet(); }
PENDING void Mission::Click_Btn_List(int) { NotBuiltYet(); }
PENDING void Mission::Click_Btn_Go() { NotBuiltYet(); }
PENDING void Mission::SendQuestRewardReq(int) { NotBuiltYet(); }

PENDING void Quest::RecvQuestUpdateRes(const QUEST_UPDATE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Quest::RecvQuestRewardRes(const QUEST_REWARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Quest::RecvQuestUpdateChapterRes(const QUEST_UPDATE_CHAPTER_S_TO_C&) { NotBuiltYet(); }
PENDING void Quest::Show(bool bShow, eWinType, int, bool) {
    if (bShow) ScreenNotBuiltYet();
}
PENDING void Quest::ProcClickTab(int) { NotBuiltYet(); }
PENDING void Quest::ClickEventSlot(int) { NotBuiltYet(); }
PENDING void Quest::ProcQuestMent() { NotBuiltYet(); }
PENDING void Quest::ProcStoryQuestEnd() { NotBuiltYet(); }
PENDING void Quest::ProcPopupClose() { NotBuiltYet(); }
PENDING bool Quest::CanGetReward(const CQuest&) { return true; }
PENDING void Quest::SendQuestRewardReq(int) { NotBuiltYet(); }
PENDING void Quest::ProcNavigating(int) { NotBuiltYet(); }

PENDING void CpUI_Quest::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_QuestInfo::Show(bool, const Shared<CQuest>&) {}

PENDING void CpUI_QuestMent::Close() {}

PENDING void CpUI_QuestReward::Show(bool bShow, const CQuestData*) {
    if (bShow) NotBuiltYet();
}

PENDING void Tutorial::RecvTutorial(const TUTORIAL_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Tutorial::TutorialStoryStart() { NotBuiltYet(); }
PENDING bool Tutorial::CheckTutorial(eTutorial_0) { return true; }
PENDING bool Tutorial::StartTutorial(eTutorial_0) {
    NotBuiltYet();
    return false;
}
PENDING void Tutorial::SendTutorial(int, std::int64_t) { NotBuiltYet(); }
PENDING void Tutorial::Cheat_SendTutorial(int, std::int64_t) { NotBuiltYet(); }
PENDING void Tutorial::Init() { NotBuiltYet(); }
PENDING bool Tutorial::IsTutorialIng(eTutorial_0) { return false; }
PENDING bool Tutorial::CheckTutorial(eTutorial_1) { return true; }
PENDING bool Tutorial::CheckTutorial(eTutorial_2) { return true; }
PENDING bool Tutorial::CheckTutorial(eTutorial_3) { return true; }
PENDING bool Tutorial::StartTutorial(eTutorial_1) {
    NotBuiltYet();
    return false;
}
PENDING bool Tutorial::StartTutorial(eTutorial_2) {
    NotBuiltYet();
    return false;
}
PENDING bool Tutorial::StartTutorial(eTutorial_3) {
    NotBuiltYet();
    return false;
}
PENDING void Tutorial::StartStageTutorial(std::string_view) {}

PENDING void CpUI_QuestMent::LoadRes() {}
PENDING void CpUI_QuestMent::ReleaseRes() {}
PENDING bool Quest::CheckStoryQuestIng() { return false; }
PENDING bool Quest::ProcQuestMentStart(eMentType) { return false; }
PENDING void Tutorial::EnterAfterTutorial() {}
PENDING void Tutorial::Check_EventAfterTutorial() { NotBuiltYet(); }
PENDING void Tutorial::GlacemoorTutorial(int) { NotBuiltYet(); }
PENDING void Tutorial::ProcTutorial() { NotBuiltYet(); }
PENDING void Tutorial::Skip() { NotBuiltYet(); }
