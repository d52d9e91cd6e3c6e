/*
 * Drives the stage from frame to frame and watches over what the player waits for. Update first
 * looks after the wait in m_Awaited and then, in the battle scene, runs the current state. A state
 * is left in two steps: ProcChangeState notes the next one, and ProcLeaveState makes the switch
 * when the state is updated again. Await starts a wait, with or without a reply from the server,
 * and TakeAnswer or TakeResult ends it. When time runs out, Update_Answer ends it and, except for
 * a revival, gives up the stage.
 */
#include "battle/stage/Flow.h"

#include "battle/CpUI_BattleOption.h"
#include "battle/presentation/SkillAreaEffect.h"
#include "battle/stage/Camera.h"
#include "battle/stage/Defense.h"
#include "battle/stage/Director.h"
#include "battle/stage/Speed.h"
#include "modes/RealTimeRaid.h"
#include "net/Ask.h"
#include "platform/tasks/Clock.h"
#include "player/Forgets.h"
#include "player/User.h"
#include "player/model/CArea.h"
#include "quests/CpUI_QuestMent.h"
#include "scenes/SceneMgr.h"
#include "ui/LastWord.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

namespace {

using namespace Stage;

struct Awaited {
    // None means that no time is running. A reply may still be remembered then, for an answer that
    // comes late.
    eAnswer answer = eAnswer::None;
    std::optional<Message> reply; // leads on however late it comes,
    eUI screen = eUI::CNT;        // as long as the player stands where he has asked for it
    float fLeft = 0;              // seconds
    std::function<void()> goOn;   // when the pause is over
};
Awaited m_Awaited;

// What hasn't gone out yet never does.
void SetFree() {
    if (!m_Awaited.reply) return;
    Net::Withdraw(*m_Awaited.reply);
    CpUI_Connecting::EndHold(*m_Awaited.reply);
}
const Forgets forgets{[] {
    SetFree();
    m_Awaited = {};
}};

void Update_State() {
    switch (m_eState) {
    case eState::Explore: return Update_Explore();
    case eState::Prologue: return Update_Prologue();
    case eState::MeetEnemy: return Update_MeetEnemy();
    case eState::Battle: return Update_Battle();
    case eState::Reward: return Update_Reward();
    case eState::End: ProcLeaveState(); return;
    case eState::CNT: return;
    }
}

// Who helps waits until nobody talks any more.
void Update_LoseTutorial() {
    if (!m_bLoseTutorial || CpUI_QuestMent::IsShow()) return;
    m_fLoseTutorialDelay -= Clock::Delta();
    if (m_fLoseTutorialDelay <= 0) LoseTutorial(m_eLoseTutorialType);
}

// The fight doesn't go on behind it, even if the answer has come. Only a result ends it.
bool IsHeldByPause() {
    bool bEnds = m_eState == eState::Reward || m_eNextState == eState::Reward;
    return CpUI_BattleOption::IsShow() && Clock::Scale() == 0 && !bEnds;
}

bool IsOnBattlefield() {
    return SceneMgr::CurScene() == eScene::Battle && UIMgr::CurUIState() == eUI::Battle;
}

void LoseEntry() {
    SetAutoReplayFalse();
    if (UIMgr::CurUIState() == eUI::RealRaidWating) RealTimeRaid::LoseRoom();
}

void Update_Answer() {
    const std::optional<Message> reply = m_Awaited.reply;
    if (m_Awaited.answer == eAnswer::None) return;
    if (LastWord::IsTold()) return; // nothing of the player is left to be shown elsewhere
    // Without a reply the time stands still away from the battlefield and during a pause. With one
    // it runs on everywhere.
    if (!reply && (!IsOnBattlefield() || IsHeldByPause())) return;
    m_Awaited.fLeft -= Clock::RealDelta();
    // The wait ends when the time is up, or earlier if the reply can no longer come.
    if (m_Awaited.fLeft > 0 && (!reply || Net::IsToCome(*reply))) return;
    SetFree();
    // Only answer is emptied. reply and screen stay, so TakeAnswer can still accept a late reply,
    // unless GiveUpStage clears them on the battlefield.
    const eAnswer answer = std::exchange(m_Awaited.answer, eAnswer::None);
    if (answer == eAnswer::Fight && reply && !Net::IsToCome(*reply)) LoseEntry();
    if (answer != eAnswer::Revival) GiveUpStage(); // or else he still has the result before him
}

// What opens each kind of content.
struct Gate {
    eStageType type;
    std::string_view strStage; // must be cleared
    std::string_view strClosed;
};
constexpr Gate gates[] = {
    {eStageType::Labyrinth, "Stage6009", "STR_MESSAGE_92"},
    {eStageType::Raid, "Stage5009", "STR_MESSAGE_91"},
    {eStageType::Wanted, "Stage3009", "STR_MESSAGE_33"},
    {eStageType::BattleArena, "Stage2009", "STR_MESSAGE_73"},
    {eStageType::TrialTower, "", "STR_MESSAGE_NEW_1"}, // by the player's level
    {eStageType::HallOfHeroes, "Stage4009", "STR_MESSAGE_90"},
    {eStageType::EndlessDungeon, "Stage1009", "STR_MESSAGE_80"},
    {eStageType::DefenseDungeon, "StagH6009", "STR_MESSAGE_NEW_0"},
};

}

namespace Stage {

void Init() {
    m_Result.bLvUp = false;
    Load();
}

void Release() { m_Stage = nullptr; }

void Update() {
    // Runs in every scene, since an entry is also asked for outside the battle. It can lead to the
    // lobby, so the scene is looked at afterwards.
    Update_Answer();
    if (SceneMgr::CurScene() != eScene::Battle) return;
    SkillAreaEffect::Update();
    if (!IsHeldByPause()) {
        // Taken out before it is called, so the function may itself store another one.
        if (m_Awaited.goOn) std::exchange(m_Awaited.goOn, nullptr)();
        Update_State();
    }
    Update_RegenPoint();
    Update_AllUnitPause();
    Update_LoseTutorial();
}

void ProcChangeState(eState state) {
    // Nothing is left yet. A second call before the switch replaces the state noted by the first.
    m_eNextState = state;
    m_eStep = eStep::Exit;
}

bool ProcLeaveState() {
    // After true the caller must stop for this frame, because m_eState is already the next state.
    if (m_eStep != eStep::Exit) return false;
    m_eState = m_eNextState;
    m_eStep = eStep::Enter;
    return true;
}

void Await(eAnswer answer, std::optional<Message> reply) {
    constexpr float ToFightOn = 60, ToLeave = 10;
    // The others in a raid together don't wait either.
    bool bFightsOn = answer != eAnswer::WayOut && StageType() != eStageType::RealTimeRaid;
    // Waiting once more for the same reply must not withdraw it.
    if (m_Awaited.reply != reply) SetFree();
    // goOn isn't given here, so a function that was kept for the end of the pause is dropped.
    m_Awaited = {answer, reply, UIMgr::CurUIState(), bFightsOn ? ToFightOn : ToLeave};
    if (reply) CpUI_Connecting::HoldFor(*reply, m_Awaited.fLeft);
}

bool IsAwaited(Message reply) { return m_Awaited.answer != eAnswer::None && m_Awaited.reply == reply; }

void GoOnUnpaused(std::function<void()> goOn) {
    if (!IsHeldByPause()) return goOn();
    // There is room for one function, and a newer one takes the place of the older.
    m_Awaited.goOn = std::move(goOn);
}

bool TakeResult() {
    if (m_Awaited.answer != eAnswer::Result) return false;
    Await(eAnswer::None);
    return true;
}

bool TakeAnswer() {
    // Late means that the time may have run out, but the reply is being handled now and the player
    // is still on the screen where he asked. When neither this nor IsAwaited holds, the caller
    // must not take him into another scene.
    bool bLate =
        m_Awaited.reply && Net::IsHandled(*m_Awaited.reply) && m_Awaited.screen == UIMgr::CurUIState();
    if (!Net::IsAwaited() && !bLate) return false;
    Await(eAnswer::None);
    return true;
}

void TakeRefusal() {
    if (TakeAnswer()) GiveUpStage();
}

void GiveUpStage() {
    // Away from the battlefield nothing happens, so a refused entry leaves the player on the
    // screen where he is.
    if (!IsOnBattlefield()) return;
    Await(eAnswer::None);
    Cmd_ToLobby();
}

bool IsFirstTimeIn(std::string_view strStage) {
    return m_Stage && m_Stage->tbl && m_Stage->tbl->Code == strStage && m_Stage->m_Data.byState == 0;
}

bool CheckStageClear(std::string_view strCode) {
    // One of three signs is enough: some experience, byLvMaxReward at 1 or a cleared boss. A code
    // that is in no area counts as not cleared.
    for (const Shared<CArea>& area : User::aArea)
        for (const Shared<CStage>& stage : area->aStage)
            if (stage->code == strCode &&
                (stage->Exp() != 0 || stage->m_Data.byLvMaxReward == 1 || stage->BossClear() == 1))
                return true;
    return false;
}

bool CheckContentsClear(eStageType type) {
    constexpr int TrialTowerLevel = 30;
    // Level 29 is too low and 30 is enough. The tower is answered before the search, and its row
    // in gates only serves WhyClosed.
    if (type == eStageType::TrialTower) return User::data.byLevel >= TrialTowerLevel;
    auto gate = std::ranges::find(gates, type, &Gate::type);
    // A kind without a row, such as GuildRaid, counts as closed here.
    return gate != std::end(gates) && CheckStageClear(gate->strStage);
}

std::string_view WhyClosed(eStageType type) {
    auto gate = std::ranges::find(gates, type, &Gate::type);
    return gate == std::end(gates) || CheckContentsClear(type) ? "" : gate->strClosed;
}

bool TellIfClosed(eStageType type) {
    if (CheckContentsClear(type)) return false;
    if (std::string_view strWhy = WhyClosed(type); !strWhy.empty()) MsgBox::Notice(KW::Get(strWhy));
    return true;
}

bool StageValidate(eStageType type) { return type != eStageType::Raid && type != eStageType::Wanted; }

}
