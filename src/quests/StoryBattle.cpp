/*
 * Plays the first battle from a table of steps. TutorialStoryStart prepares the stage and starts
 * CoTutorialStoryStart, which waits for the first talk and then takes the steps in order: act,
 * talk, stand still until it is read, go on. The flags in Tutorial are shared with the code that
 * shows the talks. The last step, GoOnWithStory, a skip and too long a wait all finish through
 * EndStory, which leads to the lobby.
 */
#include "battle/CpUI_Battle.h"
#include "battle/Stage.h"
#include "battle/presentation/CCamera.h"
#include "battle/presentation/CpCameraCtrl.h"
#include "battle/stage/Speed.h"
#include "battle/units/UnitMgr.h"
#include "core/Game.h"
#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "platform/tasks/Clock.h"
#include "player/Forgets.h"
#include "player/User.h"
#include "quests/CpUI_Attendance.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Tutorial.h"
#include "scenes/SceneMgr.h"
#include "store/Package.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

// The night at the Kiln, with which every player begins: people talk, the battle stands still meanwhile, and
// between two talks something happens. Whatever is missing, it goes on.

namespace {

using enum eTutorial_2;

Task m_CoStoryTutorial;

void AllowSkill(int nUnitIdx, int nSkillIdx) {
    Tutorial::m_nUnitIdx = nUnitIdx;
    Tutorial::m_nSkillIdx = nSkillIdx;
}

void FillGauge(const Ref<CUnit>& unit) {
    unit->m_UnitInfo->data.nSpecial = SpecialGageMax;
    CpUI_Battle::UpdateSpecialGage(unit);
}

// Vask
constexpr int Lord = 1;

void LordStrikes() {
    Ref<CUnit> lord = UnitMgr::GetEnemyAt(Lord);
    if (!lord) return;
    lord->ProcStartSkillCasting(0);
    Stage::ProcHighlight(eHighlight::Start, lord, eHighlightType::Solo, 0);
}

void LordBurnsEverything() {
    constexpr float CastingTime = 0.5f;
    Ref<CUnit> lord = UnitMgr::GetEnemyAt(Lord);
    if (!lord) return;
    lord->m_UnitInfo->data.nSpecial = SpecialGageMax;
    // A cast with an end of its own is set to end 0.5 seconds from now: begun at 20.0, it ends at
    // 20.5, whatever the skill takes otherwise.
    if (lord->ProcStartSkillCasting(SpecialSkill) && lord->m_fCastingEndTime > 0)
        lord->m_fCastingEndTime = Clock::Time() + CastingTime;
    Stage::ProcHighlight(eHighlight::Start, lord, eHighlightType::Solo, SpecialSkill);
}

void TurnCamera(float fFieldOfView) {
    if (Stage::m_ActorCamera.ctrl) Stage::m_ActorCamera.ctrl->Fov(fFieldOfView, 10);
}

void FillAllGauges() {
    // All three are looked for first: if one is missing, no gauge is filled, rather than some of
    // them.
    for (int i = 0; i < 3; ++i)
        if (!UnitMgr::GetAllyAt(i)) return;
    for (int i = 0; i < 3; ++i) FillGauge(UnitMgr::GetAllyAt(i));
}

struct StoryStep {
    eTutorial_2 step;
    float fDelay; // when it has been read
    // Plain function pointers, so the lambdas in the table can't capture anything. By default both
    // do nothing, and the loop can run them without a test.
    void (*before)() = [] {};
    void (*after)() = [] {}; // when it has been there for a moment
};
const StoryStep steps[] = {
    {TutorialStory_2, 3, [] { AllowSkill(1, 0); }},
    {TutorialStory_3, 2, LordStrikes},
    {TutorialStory_4, 2, [] { TurnCamera(5); }, [] { TurnCamera(10); }},
    {TutorialStory_5, 1},
    {TutorialStory_6, 0.5f, [] { AllowSkill(0, SpecialSkill); }},
    {TutorialStory_7, 3},
    {TutorialStory_8, 4, [] { AllowSkill(0, 0); }},
    {.step = TutorialStory_9, .fDelay = 7, .after = LordBurnsEverything},
    {.step = TutorialStory_10, .fDelay = 1, .after = LordBurnsEverything},
    {TutorialStory_11, 3},
    {.step = TutorialStory_12, .fDelay = 1, .after = FillAllGauges},
    {TutorialStory_13, 4},
    {TutorialStory_14, 0.5f},
    {TutorialStory_15, 8.25f},
};

// Whoever has closed the box.
bool IsRead() {
    // Asking has an effect: it lifts m_bStop once the box is gone.
    if (!CpUI_QuestMent::m_This) Tutorial::m_bStop = false;
    return !CpUI_QuestMent::m_This;
}

Task CoTutorialStoryStart() {
    // A battle that never begins must not keep the player.
    constexpr float LongestFrame = 0.1f, LongestWait = 60;
    // Each frame counts for 0.1 seconds at most, so a load that stalls for 5 seconds uses up just
    // 0.1 of the 60. It takes about 600 frames or more to give up.
    for (float fWaited = 0; !Tutorial::CheckTutorial(TutorialStory_1); co_await NextFrame())
        if ((fWaited += std::min(Clock::RealDelta(), LongestFrame)) > LongestWait) {
            CpDebug::Log("The story's battle doesn't begin");
            Tutorial::EndStory();
            co_return;
        }
    co_await Until(IsRead);
    co_await Seconds(1.5f);
    // For TutorialStory_4 the camera goes to 5 and the talk opens; half a second later the camera
    // goes to 10 and the battle stops; 2 seconds after the box is closed, TutorialStory_5 follows.
    for (const StoryStep& step : steps) {
        Guard("TutorialStory", step.before);
        // While this is set ProcTutorial does nothing, so it can't close the talk before the
        // second action has run.
        Tutorial::m_bLockInput = true;
        Tutorial::StartTutorial(step.step);
        co_await Seconds(0.5f);
        Guard("TutorialStory", step.after);
        Tutorial::m_bLockInput = false;
        if (!IsRead()) Clock::SetScale(0);
        co_await Until(IsRead);
        Stage::ApplyGameSpeed();
        co_await Seconds(step.fDelay);
    }
    Tutorial::EndStory();
}

bool IsVisitDue() { return User::m_Attendance.byAttendanceState == 1; }

// Runs at the start as well, to leave nothing of an earlier story. It clears m_bStoryTutorial, so
// TutorialStoryStart must set that afterwards.
void ForgetStory() {
    m_CoStoryTutorial.Stop();
    Tutorial::m_bStoryTutorial = Tutorial::m_bLockInput = Tutorial::m_bStop = false;
    AllowSkill(-1, -1);
}

}

void Tutorial::TutorialStoryStart() {
    Row<CStageData> row = StageTbl::GetData("Tuto00001");
    if (!row) {
        m_bStoryTutorial = false;
        return SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, false, 0);
    }
    ForgetStory();
    m_bStoryTutorial = true;
    // Static, because m_Stage->tbl points at it long after this call. It is a copy, so the changed
    // StageType doesn't reach the table.
    static CStageData stage;
    stage = *row;
    stage.StageType = eStageType::Tutorial;
    Stage::m_Stage = Shared<CStage>::Make();
    Stage::m_Stage->tbl = &stage;
    Stage::m_Stage->code = stage.Code;
    Stage::m_nMobIdx = 0;
    UnitMgr::ClearAll();
    SceneMgr::ChangeScene(eScene::Battle, eUI::Battle, false, 0);
    m_CoStoryTutorial = Game::m_Lasting->Start(CoTutorialStoryStart());
}

void Tutorial::GoOnWithStory() {
    Stage::ApplyGameSpeed();
    // Between these two steps the first ally's gauge is filled, as TutorialStory_6 allows that
    // unit the special skill.
    if (CheckTutorial(TutorialStory_5) && !CheckTutorial(TutorialStory_6))
        if (Ref<CUnit> mordet = UnitMgr::GetAllyAt(0)) FillGauge(mordet);
    if (!CheckTutorial(TutorialStory_15)) return;
    EndStory();
    if (IsVisitDue()) Package::Init_DailyPackage();
}

void Tutorial::EndStory() {
    ForgetStory();
    CpUI_QuestMent::Show(false);
    Stage::ApplyGameSpeed();
    User::data.nTutorialQuater = 0;
    User::data.nTutorialInfo = 0;
    SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, false, 0);
    if (IsVisitDue()) CpUI_Attendance::ShowNextAttendance();
}

// Asks first. The question lies above the talk.
void Cmd_TT_Skip() {
    Tutorial::m_bLockInput = false;
    if (!Tutorial::m_bStoryTutorial) return;
    // The question carries this same command, so a call with the box still open means yes.
    if (MsgBox::bShow()) return Tutorial::EndStory();
    MsgBox::Open(eMsgBoxType::TwoButton, KW::Get("STR_MSG_SKIP_POPUP"), KW::Get("STR_MSG_WARNING"),
                 eCmd::TT_Skip);
    MsgBox::SetCamDepth(MsgBox::OverWhoTalks);
}

static const Forgets forgets{ForgetStory};
