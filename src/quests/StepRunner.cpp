/*
 * Shows one step at a time, kept as a copy in m_data, with its line in m_nStep. Both StartTutorial
 * and StartStageTutorial fill it through Begin; ProcTutorial then goes on from title to lines to
 * button, until ProcEndCmd empties m_data and runs the button's command. m_nQuater, m_eTutorial
 * and m_strStage remember what started last, so the same thing isn't begun twice in a row.
 */
#include "battle/CpUI_Tutorial_Lose.h"
#include "battle/RewardSys.h"
#include "battle/Stage.h"
#include "core/debug/CpDebug.h"
#include "data/KW.h"
#include "data/tables/TutorialTbl.h"
#include "lobby/CpUI_Lobby.h"
#include "platform/settings/Settings.h"
#include "player/Forgets.h"
#include "player/User.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Tutorial.h"
#include "ui/CpTweenCmd.h"
#include "ui/commands/Commands.h"
#include "world/CpUI_WorldMap.h"

// Leads through a step: the title of a chapter, what people say, the button that is meant, and in the end
// what that button does. The scenes at the start and the end of stages go the same way.

namespace {

constexpr int BeforeFirstLine = -1;

std::optional<CTutorialData> m_data; // what is shown
int m_nStep = 0;                     // the line
bool m_bTouch = false;               // its button has been pointed at

// The last step that has started.
int m_nQuater = -1;
std::int64_t m_eTutorial = 0;
std::string m_strStage; // the last scene

// m_data must be filled: callers test it first or have just set it.
bool HasLine(int nLine) {
    return nLine < std::ssize(m_data->aLineInfo) && m_data->aLineInfo[nLine].line != NoCode;
}
bool HasTarget() { return m_data->nDir != -1; }

void Say(int nLine) { CpUI_QuestMent::Show(true, m_data->aLineInfo[nLine]); }

void PointAtTarget() {
    constexpr int Usual = -1, UsualSize = 50;
    // Width and height are judged apart: 120 by -1 becomes 120 by 50.
    auto length = [](int nSide) { return static_cast<float>(nSide == Usual ? UsualSize : nSide); };
    CpUI_QuestMent::Show_Touch(m_data->nDir, Vec2(m_data->nX, m_data->nY),
                               {length(m_data->nWidth), length(m_data->nHeight)}, m_data->nMsgBox);
    if (m_data->HelpMsg != NoCode) CpUI_QuestMent::Show_HelpMsg(T_KW::Get(m_data->HelpMsg));
    m_bTouch = true;
}

void Begin(const CTutorialData& data) {
    m_data = data;
    m_nStep = 0;
    m_bTouch = false;
    if (data.EventTitle != NoCode) {
        CpUI_QuestMent::Show_Chapter(true, data.EventTitle, data.EventDesc);
        m_nStep = BeforeFirstLine;
    } else if (HasLine(0)) {
        Say(0);
    } else if (HasTarget()) {
        CpUI_QuestMent::Show(true);
        PointAtTarget();
    }
}

void ProcEndCmd() {
    // Emptied before the command runs, since that may start the next step; clearing m_data
    // afterwards would wipe that step out.
    const CTutorialData ended = *std::exchange(m_data, std::nullopt);
    eCmd command = CpCmd::GetCmdFromString(ended.cmd);
    if (command != eCmd::CNT) CpCmd::ProcessCmd(command, std::array{ended.nCmdVal});
}

}

bool Tutorial::StartTutorial(int nQuater, std::int64_t tutorial) {
    constexpr int Finished = 4;
    if (User::data.nTutorialQuater == Finished || nQuater < 0 || tutorial < 0) return false;
    if (IsTutorialIng(nQuater, tutorial)) return false;
    // Remembered even when the table has no such step, so asking for it again stops at
    // IsTutorialIng.
    m_nQuater = nQuater;
    m_eTutorial = tutorial;
    Row<CTutorialData> step = TutorialTbl::GetData(nQuater, tutorial);
    // The story's battle doesn't wait for what can't be told.
    if (step || m_bStoryTutorial) SendTutorial(nQuater, tutorial);
    if (!step) return false;
    Begin(*step);
    m_bStop = static_cast<bool>(CpUI_QuestMent::m_This);
    return true;
}

bool Tutorial::StartTutorial(eTutorial_IgnoreQuter tutorial) {
    constexpr int OutsideQuarters = 4;
    // A step already learnt gives true although nothing is shown; one that was the last to start,
    // or has no row, gives false.
    if (CheckTutorial(tutorial)) return true;
    auto step = static_cast<std::int64_t>(tutorial);
    if (step == std::exchange(m_eTutorial, step)) return false;
    Row<CTutorialData> data = TutorialTbl::GetData(OutsideQuarters, step);
    if (!data) return false;
    SendTutorial(tutorial);
    Begin(*data);
    m_bStop = static_cast<bool>(CpUI_QuestMent::m_This);
    return true;
}

bool Tutorial::IsTutorialIng(int nQuater, std::int64_t tutorial) {
    return nQuater == m_nQuater && tutorial == m_eTutorial;
}

void Tutorial::ProcReturn() {
    // A return counts as the meant button if that button has been pointed at and leads back
    // itself; otherwise nothing happens and the step stays.
    eCmd cmd = m_data && m_bTouch ? CpCmd::GetCmdFromString(m_data->cmd) : eCmd::CNT;
    if (cmd == eCmd::Return || cmd == eCmd::ToLobby) ProcTutorial();
}

bool Tutorial::ProcTutorial() {
    if (m_bLockInput) return false;
    if (m_data && CpUI_QuestMent::Skip_Typing()) return true;
    if (m_data && HasLine(m_nStep + 1)) {
        Say(++m_nStep);
        return true;
    }
    if (m_data && HasTarget() && !m_bTouch) {
        PointAtTarget();
        return true;
    }
    CpUI_QuestMent::Close();
    if (m_data) ProcEndCmd();
    return true;
}

bool Tutorial::StartStageTutorial(std::string_view strCode) {
    if (strCode.empty() || strCode == NoCode || strCode == m_strStage) return false;
    // Kept before the lookup, so a missing scene that is asked for repeatedly is logged once.
    m_strStage = strCode;
    Row<CStoryData> scene = StoryTbl::GetData(strCode);
    if (!scene) {
        CpDebug::Log(fmt::format("No story {}", strCode));
        return false;
    }
    if (scene->nToLobby == 1) RewardSys::m_bLobbyEvent = true;
    Settings::Set(std::string(strCode) + User::PlayerPrefsID(), "1");
    CTutorialData data;
    data.Code = scene->Code;
    data.aLineInfo = scene->aLineInfo;
    Begin(data);
    return true;
}

// What people say about the defeat comes first.
void Tutorial::TutorialStoryUpdate() {
    if (!m_bLoseTutorial || CpUI_QuestMent::IsShow()) return;
    CpUI_Tutorial_Lose::Show(true, m_eLoseType);
    m_bLoseTutorial = false;
}

// Commands

void Cmd_ProcTutorial() { Tutorial::ProcTutorial(); }

// The endless dungeon opens in front of the player, once.
void Cmd_Event_ProcTutorial() {
    // The key holds the player's id, so another player on the same device sees the opening, too.
    std::string strKey = "ED_" + User::PlayerPrefsID();
    if (Tutorial::CheckTutorial(eTutorial_1::Endless_Dungeon_0) || Settings::Text(strKey) == "1" ||
        !Stage::CheckContentsClear(eStageType::EndlessDungeon))
        return;
    CpUI_Lobby::Open_EnableIcon(CpUI_Lobby::eOpenIcon::EndlessDungeon);
    Settings::Set(strKey, "1");
}

void Cmd_GlacemoorTutorial(int nStep) {
    if (nStep == 0) Tutorial::StartTutorial(eTutorial_3::Tutorial_Glacemoor2);
    if (nStep != 1 || !CpUI_WorldMap::m_This) return;
    Tutorial::StartTutorial(eTutorial_3::Tutorial_Glacemoor3);
    CpTweenCmd::Texture(CpUI_WorldMap::m_This->m_utGlacemoorBtn, "UITexture_Icon_Etc", "Btn_worldmap_ship00");
}

// StartTutorial refuses negative quarters, so after this no step can pass for the last one, and
// the last scene can be told again.
static const Forgets forgets{[] {
    m_data = {};
    m_nQuater = -1;
    m_eTutorial = 0;
    m_strStage.clear();
}};
