#include "quests/Tutorial.h"

#include "core/debug/CheatFlags.h"
#include "net/Net.h"
#include "player/User.h"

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
