/*
 * Drives the running game and answers the platform when it pauses, regains focus or quits.
 * OnCreated hands StartInit to the patcher; OnUpdate then runs the systems in the order of
 * FrameSteps and reads the keys last, so that a key acts on what this frame has brought up to
 * date. On a desktop the keys are developers' shortcuts, elsewhere Back ends in Cmd_Return or the
 * tutorial. ReStart ends the session and leads back to the patch screen.
 */
#include "game/Main.h"

#include "account/LogIn.h"
#include "account/Webview.h"
#include "battle/ClientBattleSys.h"
#include "battle/Stage.h"
#include "battle/Statistics.h"
#include "battle/units/UnitMgr.h"
#include "core/Build.h"
#include "core/Game.h"
#include "core/debug/CpDebug.h"
#include "data/ControlTbl.h"
#include "game/Cheat.h"
#include "lobby/CpUI_Lobby.h"
#include "modes/BRMsg.h"
#include "modes/RealTimeRaid.h"
#include "net/Net.h"
#include "patch/CpUI_Patch.h"
#include "patch/PatchManager.h"
#include "platform/app/App.h"
#include "platform/app/System.h"
#include "platform/input/Input.h"
#include "platform/render/Canvas.h"
#include "platform/ui/Touch.h"
#include "player/User.h"
#include "quests/CpUI_QuestMent.h"
#include "quests/Tutorial.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"
#include "session/Lines.h"
#include "social/Chatting.h"
#include "store/Package.h"
#include "tooltips/TooltipItem.h"
#include "ui/Connecting.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

REGISTER(Main)

namespace {

struct Step {
    std::string_view strName;
    void (*run)();
};

// What a frame brings forward, in this order, before windows, units and effects do their own part.
constexpr Step FrameSteps[] = {
    {"Net", Net::Update},         {"ClientBattleSys", ClientBattleSys::Update}, {"Stage", Stage::Update},
    {"UnitMgr", UnitMgr::Update}, {"Tutorial", Tutorial::TutorialStoryUpdate},  {"Package", Package::Update},
    {"BRMsg", BRMsg::Update},
};

void ShowStatistics() {
    Statistics::MakeStatistics(0);
    Statistics::Show(true, 0);
    TooltipItem::SendUnequipItem({}, true);
}

void OpenIcon(CpUI_Lobby::eOpenIcon icon) {
    CpUI_Lobby::UpdatePanel_Pos(icon);
    CpUI_Lobby::Open_EnableIcon(icon);
}

void MakeUpNotice() {
    // Lives as long as the program, so successive notices read 0, 1, 2 and can be told apart.
    static int nCount = 0;
    NOTICE_MSG_S_TO_C notice;
    notice.szSendId = "test";
    notice.szMsg = ToText(nCount++);
    // Enters where received notices do, so nothing has to be sent.
    Chatting::RecvNoticeMsg(notice);
}

// The Back key reaches only what a finger could reach: nothing below somebody who talks, nor while the game
// waits or loads. Before the login it may break off a wait.
bool IsBackHeld() {
    // A window that covers the screen is hit at its centre: at 1920 by 1080 that is (960, 540).
    Ref<Object> touched = Touch::At(Vec2(Screen::Width(), Screen::Height()) / 2.0f);
    if (!touched) return false;
    bool bLoggedIn = User::m_NetState == eNetState::UserInfoRecvComplete;
    return touched->GetAbove<CpUI_QuestMent>() || touched->GetAbove<CpUI_Loading>() ||
           (bLoggedIn && touched->GetAbove<CpUI_Connecting>());
}

struct DeveloperKey {
    Key key;
    void (*run)();
};
constexpr DeveloperKey DeveloperKeys[] = {
    {Key::F1, Cheat::Toggle},
    {Key::F2, ShowStatistics},
    {Key::F3, [] { OpenIcon(CpUI_Lobby::eOpenIcon::BattleArena); }},
    {Key::F4, [] { OpenIcon(CpUI_Lobby::eOpenIcon::EndlessDungeon); }},
    {Key::F5, UIMgr::ToggleAll},
    {Key::F6, [] { Stage::ShowLightmaps(false); }},
    {Key::F7, [] { Stage::ShowLightmaps(true); }},
    {Key::F8, MakeUpNotice},
    {Key::F12, Chatting::ConnectGuildChannel},
};

}

void Main::OnCreated() {
    // A second one is only reported; it then takes the first one's place.
    if (m_This) CpDebug::Log("오류: Main가 두개 생성되었습니다.");
    m_This = this;
    Game::m_Lasting = this;
    Game::m_openingFlag = false;
    PatchManager::OnReady = StartInit;
    // Without this the object would go when a change of scene unloads the level.
    Owner().SurviveLevelLoads();
}

void Main::OnUpdate() {
    for (const Step& step : FrameSteps) Guard(step.strName, step.run);
    Update_Input();
}

void Main::Update_Input() {
    if (Input::DeviceKind() == Device::Desktop) {
        // Leaves the whole function, so Stage::ProcInput doesn't run in such a frame either.
        if (!Input::AnythingPressed()) return;
        // The first match in the table wins: with F1 and F2 down together, only F1 acts.
        auto pressed = std::ranges::find_if(DeveloperKeys, Input::IsPressed, &DeveloperKey::key);
        if (pressed != std::end(DeveloperKeys)) pressed->run();
    } else if (Input::IsPressed(Key::Back)) {
        // A page that was open uses up the press, and the game beneath doesn't notice it.
        if (Webview::Close()) return;
        if (Game::m_bGameOut) return App::Quit();
        IsBackHeld() ? Tutorial::ProcReturn() : Cmd_Return();
    } else if (Input::IsPressed(Key::Menu) && Build::HasConsole()) {
        Cheat::Toggle();
    }
    Stage::ProcInput();
}

void Main::OnPaused(bool paused) {
    // The exchange stands last, so the flag is taken down only when the other conditions hold. It
    // then allows one login; the next return finds it false.
    if (!paused && Net::m_eLastLine == LINE::LOGIN && std::exchange(Game::m_openingFlag, false)) {
        constexpr float Limit = 15;
        Connecting::Show(true, Limit);
        LogIn::SendLogIn();
    }
    HideSoftKeys();
}

void Main::OnFocused(bool) { HideSoftKeys(); }

void Main::OnQuit() {
    // The raid lets go first, while Net is still there.
    Guard("RealTimeRaid", RealTimeRaid::Release);
    Net::Release();
}

void Main::SoftKeyApply() {
    m_bSoftKey = true;
    System::ShowNavigationBar(false);
    UIMgr::UISize();
}

// The phone shows them again whenever the player has been elsewhere.
void Main::HideSoftKeys() {
    if (!m_bSoftKey) return;
    System::ShowNavigationBar(false);
    // The layout waits in UISize, to give the phone time to take the bar away; measured at once,
    // the screen might still be the smaller one.
    Start(UISize());
}

Task Main::UISize() {
    co_await Seconds(0.2f);
    UIMgr::UISize();
}

void Main::ReStart() {
    Statistics::Show(false, 0);
    CpUI_QuestMent::Close();
    MsgBox::Close(false);
    // The old session ends before the login line is opened for the next one.
    LogIn::EndSession();
    // The address comes from the table. Without it no connection is tried here, but the patch
    // screen still opens.
    if (ControlTbl::IsLoaded()) Net::ConnectLogIn(ControlTbl::LogInIP(), ControlTbl::LogInPort());
    UIMgr::Clear();
    // The scene is loaded anew even if the player is already in the lobby.
    SceneMgr::ChangeScene(eScene::Lobby, eUI::Patch, true, CpUI_Patch::eUIState::AccountChange);
}

void Cmd_Explore_Attr() { Main::ReStart(); }
