#include "pending/NotBuiltYet.h"
#include "quests/CpUI_Attendance.h"
#include "quests/CpUI_Quest.h"
#include "quests/CpUI_QuestReward.h"
#include "quests/Mission.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"

PENDING void CpUI_Attendance::Show(bool bShow, int) {
    if (bShow) NotBuiltYet();
}
PENDING void CpUI_Attendance::ShowNextAttendance() { NotBuiltYet(); }

PENDING void Mission::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void Quest::RecvQuestUpdateRes(const QUEST_UPDATE_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Quest::RecvQuestRewardRes(const QUEST_REWARD_RES_S_TO_C&) { NotBuiltYet(); }
PENDING void Quest::RecvQuestUpdateChapterRes(const QUEST_UPDATE_CHAPTER_S_TO_C&) { NotBuiltYet(); }
PENDING void Quest::Show(bool bShow, eWinType, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_Quest::Show(bool bShow, int, bool) {
    if (bShow) NotBuiltYet();
}

PENDING void CpUI_QuestReward::Show(bool bShow, const CQuestData*) {
    if (bShow) NotBuiltYet();
}

// The steps that lead to what isn't built yet, by their bits.
PENDING std::int64_t Tutorial::StepsToCome(int) { return 0; }

PENDING bool Quest::CheckStoryQuestIng() { return false; }
PENDING bool Quest::ProcQuestMentStart(eMentType) { return false; }
