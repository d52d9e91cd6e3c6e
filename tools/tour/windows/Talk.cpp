#include "player/User.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"
#include "tour/Windows.h"
#include "ui/MsgBox.h"

namespace {

void Say(int nQuater, std::int64_t step) {
    User::data.nTutorialQuater = nQuater;
    Tutorial::StartTutorial(nQuater, step);
}

}

static const Windows talk{
    {"talk-tutorial", [] { Say(0, Tutorial::BitOf(eTutorial_0::Enter_Stage_0_0)); }},
};
