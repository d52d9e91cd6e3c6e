#include "pending/NotBuiltYet.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"

PENDING bool Quest::ProcQuestMent() {
    NotBuiltYet();
    return false;
}
PENDING void Quest::ProcPopupClose() { NotBuiltYet(); }
PENDING void Quest::ProcStoryQuestEnd() { NotBuiltYet(); }

PENDING void CpUI_QuestMent::Close() {}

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
PENDING bool Quest::ProcQuestMentStart(eMentType) { return false; }
PENDING void Tutorial::EnterAfterTutorial() {}
