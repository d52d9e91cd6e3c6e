#include "lobby/CpUI_Lobby.h"
#include "player/User.h"
#include "quests/CpUI_LobbyTutorial.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Quest.h"
#include "quests/Tutorial.h"
#include "tour/Windows.h"
#include "ui/MsgBox.h"

namespace {

// A step as if it were the first one, after so many touches.
template <class Step> void Teach(Step step, int nTouches) {
    User::data.nTutorialQuater = Tutorial::QuarterOf<Step>;
    Tutorial::StartTutorial(step);
    for (int i = 0; i < nTouches; ++i) {
        CpUI_QuestMent::Skip_Typing();
        Tutorial::ProcTutorial();
    }
    constexpr int AllDone = 4; // or the lobby would go on with the next
    User::data.nTutorialQuater = AllDone;
}

// The end of a finished quest of the story.
void FinishQuest(int nStep, int nTouches) {
    Quest::m_CompleteQuest = Shared<CQuest>::Make();
    Quest::m_CompleteQuest->m_Data.byType = 10;
    Quest::m_CompleteQuest->m_Data.byStep = static_cast<std::uint8_t>(nStep);
    Quest::m_eMentType = Quest::eMentType::CNT;
    Quest::ProcQuestMentStart(Quest::eMentType::Complete);
    for (int i = 0; i < nTouches; ++i) {
        CpUI_QuestMent::Skip_Typing();
        Quest::ProcQuestMent();
    }
}

// A question whose answer is pointed at.
void PointAtAnswer() {
    MsgBox::Ask(KW::Get("STR_MSG_SKIP_POPUP"), eCmd::CloseMsgBox);
    CpUI_QuestMent::Show(true);
    CpUI_QuestMent::Show_Touch(0, Vec2(0), {220, 64}, 0);
}

}

static const Windows talk{
    {"talk-chapter", [] { Teach(eTutorial_0::Enter_Stage_0_0, 0); }, 4},
    {"talk-lesson", [] { Teach(eTutorial_0::Enter_Stage_0_0, 1); }},
    {"talk-pointing", [] { Teach(eTutorial_0::Enter_Stage_0_0, 3); }},
    {"talk-pointing-side", [] { Teach(eTutorial_0::Quest_Reward_0, 1); }},
    {"talk-pointing-store",
     [] {
         CpUI_Lobby::UpdatePanel_Pos(CpUI_Lobby::eOpenIcon::Store);
         Teach(eTutorial_0::Gacha_Unit_0, 1);
     }},
    {"talk-pointing-answer", PointAtAnswer},
    {"talk-long", [] { Teach(eTutorial_1::Endless_Dungeon_6, 0); }},
    {"talk-scene", [] { Tutorial::StartStageTutorial("Story6009"); }},
    {"talk-quest", [] { FinishQuest(2, 0); }},
    {"talk-quest-last", [] { FinishQuest(2, 1); }},
    {"talk-lobby", [] { CpUI_LobbyTutorial::Show(true); }},
};
// Whoever talks is heard to the end.
static const BackLeads nowhere{
    {"talk-chapter", "talk-lesson", "talk-long", "talk-pointing", "talk-quest", "talk-scene"},
    {CpUI_QuestMent::IsShow}};
