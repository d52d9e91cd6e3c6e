#include "quests/Tutorial.h"

#include "battle/CpUI_Tutorial_Lose.h"
#include "core/debug/CheatFlags.h"
#include "net/Net.h"
#include "player/User.h"
#include "quests/CpUI_QuestMent.h"

// What is told whenever its moment comes.

bool Tutorial::CheckTutorial(eTutorial_IgnoreQuter tutorial) {
    return Cheat::m_bTutorialSkip ||
           (User::data.nTutorial_IgnoreQuater & static_cast<std::int64_t>(tutorial));
}

void Tutorial::SendTutorial(eTutorial_IgnoreQuter tutorial) {
    User::data.nTutorial_IgnoreQuater =
        User::data.nTutorial_IgnoreQuater | static_cast<std::int64_t>(tutorial);
    TUTORIAL_IGNORE_QUATER_REQ_C_TO_S req;
    req.tutorialInfo = User::data.nTutorial_IgnoreQuater;
    Net::Send(req);
}

void Tutorial::RecvTutorial_IgnoreQuater(const TUTORIAL_IGNORE_QUATER_RES_S_TO_C& recv) {
    User::data.nTutorial_IgnoreQuater = recv.nTutorialInfo;
    User::data.byTutorialClear = recv.byTutorialClear;
}

// What people say about the defeat comes first.
void Tutorial::TutorialStoryUpdate() {
    if (!m_bLoseTutorial || CpUI_QuestMent::IsShow()) return;
    CpUI_Tutorial_Lose::Show(true, m_eLoseType);
    m_bLoseTutorial = false;
}
