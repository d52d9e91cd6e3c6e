#include "player/Replies.h"
#include "net/Handler.h"
#include "player/Forgets.h"
#include "player/User.h"
#include "quests/CpUI_Attendance.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"

namespace Net {

// The lobby shows how far the story is. A reward that the player hasn't claimed yet still waits for him.
static void RecvQuestInfo(const QUESTINFO_RES_S_TO_C& recv) {
    if (Shared<CQuest> story = User::RecvQuestInfo(recv)) {
        Quest::m_LobbyQuest = story;
        if (Quest::StateOf(*story) == eQuestState::Reward) Quest::m_CompleteQuest = story;
    }
    Quest::RefreshWindows();
}

static void RecvAttendanceInfo(const ATTENDANCE_INFO_RES_S_TO_C& recv) {
    constexpr int Due = 1;
    bool bNewDay = recv.attendance.byAttendanceState == Due &&
                   recv.attendance.tLastAttendance != User::m_Attendance.tLastAttendance;
    User::RecvAttendanceInfo(recv);
    if (bNewDay) CpUI_Attendance::BeginDay();
}

static const Handlers quests{
    On<QUESTINFO_RES_S_TO_C>("Net_QuestInfo", RecvQuestInfo),
    On<ATTENDANCE_INFO_RES_S_TO_C>("Net_AttendanceInfo", RecvAttendanceInfo),
    On<QUEST_UPDATE_RES_S_TO_C>("Net_QuestUpdateRes", Quest::RecvQuestUpdateRes),
    On<QUEST_REWARD_RES_S_TO_C>("Net_QuestRewardRes", Quest::RecvQuestRewardRes),
    On<QUEST_UPDATE_CHAPTER_S_TO_C>("Net_QuestUpdateChapterRes", Quest::RecvQuestUpdateChapterRes),
    // The game tells by itself what was learnt. Refused, it only says so again another time.
    On<TUTORIAL_RES_S_TO_C>("Net_UserUpdateTutorial", Tutorial::RecvTutorial,
                            {.only = NET_RESULT::RES_SUCCESS}),
    On<TUTORIAL_IGNORE_QUATER_RES_S_TO_C>("Net_UserUpdateTutorial_IgnoreQuater",
                                          Tutorial::RecvTutorial_IgnoreQuater, OrReason),
};

static const Forgets forgets{
    [] { Quest::m_LobbyQuest = Quest::m_StartQuest = Quest::m_CompleteQuest = nullptr; }};

}
