/*
 * Runs the start of the game as a chain of coroutines. Begin reads the settings and starts
 * CI_Open, which shows the notice on a first start and then the logo, and hands over to the
 * patcher. The patcher returns through StartInit, and InitGame loads the tables, sets up the
 * features, connects and opens the first screen. The pictures and the coroutine handle are
 * members, because the Close functions can cut a picture short and must then carry the chain on
 * themselves.
 */
#include "account/Channel.h"
#include "account/LogIn.h"
#include "account/LoginSelect.h"
#include "account/NaverPlug.h"
#include "account/Option.h"
#include "account/VideoAds.h"
#include "arena/KingdomWar.h"
#include "battle/RewardSys.h"
#include "battle/Stage.h"
#include "battle/Statistics.h"
#include "battle/presentation/HeadInfo.h"
#include "battle/units/CUnit.h"
#include "core/Build.h"
#include "core/Game.h"
#include "core/StartTimes.h"
#include "core/debug/CpDebug.h"
#include "core/resources/ResourceMgr.h"
#include "data/ControlTbl.h"
#include "data/Tables.h"
#include "game/Main.h"
#include "heroes/UnitProfile.h"
#include "lobby/GoldTree.h"
#include "modes/RealTimeRaid.h"
#include "net/Net.h"
#include "party/Party.h"
#include "patch/CpUI_Patch.h"
#include "patch/PatchManager.h"
#include "platform/app/App.h"
#include "platform/app/Movie.h"
#include "platform/app/System.h"
#include "platform/services/Push.h"
#include "platform/settings/Settings.h"
#include "platform/ui/Panel.h"
#include "player/DB.h"
#include "player/User.h"
#include "player/sort/InvenSort.h"
#include "rewards/CpUI_Reward_ExtractUnit.h"
#include "rewards/CpUI_Reward_QuickBattle.h"
#include "session/Lines.h"
#include "social/Chatting.h"
#include "store/Store.h"
#include "ui/Connecting.h"
#include "ui/CpTweenCmd.h"
#include "ui/MsgBox.h"

// How the game starts, from the first frame to the first screen, in the order in which it happens.

void Main::OpenFirstScene() {
    Copy(Assets::Load("Prefabs/UI/Interface"));
    Object::Make("PatchManager")->Add<PatchManager>();
    Object::Make("Main")->Add<Main>();
}

// Gives other code a Main to reach while it is disabled.
void Main::MakeIdle() { Object::Make("Main")->Add<Main>()->SetEnabled(false); }

// The first frame

static eLanguage LanguageOfPhone() {
    SystemLanguage system = System::Language();
    // Plain Chinese is settled here and doesn't go through LanguageFor. A language that the game
    // lacks becomes English.
    return system == SystemLanguage::Chinese ? eLanguage::CH : LanguageFor(system).value_or(eLanguage::EN);
}

static eLanguage ChosenLanguage() {
    if (Settings::Has("OPT_LANGUAGE")) {
        int nStored = Settings::Int("OPT_LANGUAGE");
        // A stored number outside the known languages is ignored, and the phone decides as if
        // nothing were stored.
        if (nStored >= 0 && nStored < LanguageCount) return static_cast<eLanguage>(nStored);
    }
    return LanguageOfPhone();
}

void Main::OnFirstFrame() { Start(Begin()); }

Task Main::Begin() {
    // Only a stopgap: the message about unreadable settings needs a language before the chosen one
    // can be read.
    CurLanguage = LanguageOfPhone();
    // A game that went on now would take him for a new player.
    while (!Settings::CanBeRead()) {
        PatchManager::ShowUnreadable();
        // Closing the box leads to another try, so the loop lasts until the settings can be read.
        co_await Until([] { return !MsgBox::bShow(); });
    }
    Push::Subscribe([](const std::string& token) { LogIn::m_strRegistrationId = token; },
                    [](const std::string& sender) { Log::Write("Received a new message from: " + sender); });
    System::SetScreenSleep(System::NeverSleeps);
    constexpr int UsualFrameRate = 60;
    App::SetFrameRate(Settings::Has("OPT_FRAME") ? Option::GetFrameRate() : UsualFrameRate);
    // Has to come after the loop above, as it reads the settings.
    CurLanguage = ChosenLanguage();
    CurNumberSigns = SignsOfNumbers;
    Option::Init();
    DB::Load_GameId();
    // The handle is kept so that Notice_Close can stop this run and start another.
    m_CI_Coroutine = Start(CI_Open());
}

// Notice and splash

// In front of everything; none when the build lacks it.
static Ref<Object> OpenStartPicture(std::string_view strName) {
    Ref<Asset> asset = ResourceMgr::Load("Prefabs/LogIn", strName, eLoadType::Resource);
    // Both failures give an empty reference, which the callers test so that they can go on without
    // the picture.
    if (!asset) {
        CpDebug::Log(fmt::format("리소스 없음 Prefabs/LogIn/{}", strName));
        return {};
    }
    Ref<Object> picture = Copy(asset);
    if (!picture) {
        CpDebug::Log("Create False");
        return {};
    }
    picture->SetParent(UIMgr::UICamera());
    picture->SetPosition({0, 0, -10});
    picture->SetScale(1);
    if (CpUI_Connecting::IsShow()) Connecting::Show(false, 10, true);
    return picture;
}

// Lets a part of it appear and go again.
static Ref<Object> ShowFor(const Ref<Object>& picture, std::string_view strPart, float fFadeOut,
                           float fHide) {
    constexpr float Fade = 1.5f;
    Ref<Object> part = picture->FindBelow(strPart);
    Ref<Panel> panel = part->GetAbove<Panel>();
    // Made transparent before it is activated, or it would flash up at full strength ahead of the
    // fade.
    panel->SetAlpha(0);
    CpTweenCmd::Active(panel, part, true);
    CpTweenCmd::Alpha(panel, Fade, 1, 0.2f, Curve::EaseIn);
    CpTweenCmd::Alpha(panel, Fade, 0, fFadeOut, Curve::EaseIn);
    CpTweenCmd::Active(panel, part, false, fHide);
    return &panel->Owner();
}

// In the language of the phone, for the player hasn't chosen one yet.
static std::string_view NoticePicture() {
    using enum SystemLanguage;
    // Both plain and simplified Chinese lead to the same picture. Only traditional Chinese has one
    // of its own.
    constexpr std::pair<SystemLanguage, std::string_view> pictures[] = {
        {Korean, "tex_notice_kr"},
        {Japanese, "tex_notice_jp"},
        {Thai, "tex_notice_th"},
        {Indonesian, "tex_notice_in"},
        {German, "tex_notice_de"},
        {Spanish, "tex_notice_es"},
        {French, "tex_notice_fr"},
        {Italian, "tex_notice_it"},
        {Portuguese, "tex_notice_pt"},
        {Vietnamese, "tex_notice_vi"},
        {Chinese, "tex_notice_ch"},
        {SimplifiedChinese, "tex_notice_ch"},
        {TraditionalChinese, "tex_notice_tw"},
    };
    // A language without an entry falls through to the English picture.
    for (auto [language, strName] : pictures)
        if (language == System::Language()) return strName;
    return "tex_notice_en";
}

Task Main::Notice_Open() {
    constexpr float Fade = 1.5f, FadeOut = 6, Hide = 7.7f, End = 9.2f;
    // At once, so that a start that is cut short doesn't bring it back.
    Settings::Set("FIRST_CHECK", 0);
    m_goNoticeCI = OpenStartPicture("Notice");
    // CI_Open is waiting for this task, so an early return takes it straight on to the logo.
    if (!m_goNoticeCI) co_return;
    Ref<Object> panel = ShowFor(m_goNoticeCI, NoticePicture(), FadeOut, Hide);
    // The times fit together: 7.7 to hide and 1.5 to fade make 9.2, which is End. Change one and
    // the others have to follow.
    CpTweenCmd::Alpha(panel, Fade, 1, Hide, Curve::EaseIn);
    CpTweenCmd::Destroy(m_goNoticeCI, End);
    co_await Seconds(End);
    Notice_Close();
}

void Main::Notice_Close() {
    // The exchange empties the member first, so a second call finds nothing and can't start the
    // logo twice.
    if (Ref<Object> notice = std::exchange(m_This->m_goNoticeCI, nullptr)) {
        // The old run has to stop before a new one starts, or two of them would go on to the logo.
        m_This->m_CI_Coroutine.Stop();
        CpTweenCmd::Alpha(notice, 0.1f, 0);
        CpTweenCmd::Destroy(notice);
        // FIRST_CHECK is set by now, so this run of CI_Open skips the notice.
        m_This->m_CI_Coroutine = m_This->Start(m_This->CI_Open());
    }
    if (m_bSoftKey) UIMgr::UISize();
}

Task Main::CI_Open() {
    constexpr float FadeOut = 2, Hide = 3.2f, End = 3.5f;
    // Only the presence of the key counts, which is why Notice_Open can store a 0.
    if (!Settings::Has("FIRST_CHECK")) co_await Notice_Open();
    m_goCI = OpenStartPicture("CoporateIdentity");
    // With no logo to close, CI_Close would do nothing, so the patcher is started from here.
    if (!m_goCI) {
        PatchManager::Begin();
        co_return;
    }
    Movie::Play("splash.mp4", {1, 1, 1, 1}, MovieTouch::Ends, MovieSize::Fills);
    ShowFor(m_goCI, "tex_tollaven", FadeOut, Hide);
    co_await Seconds(End);
    // The logo is tested again because CI_Close may have taken it away during the wait.
    if (Build::IsBrazilian() && m_goCI) {
        ShowFor(m_goCI, "tex_pellion", FadeOut, Hide);
        co_await Seconds(End);
    }
    CI_Close();
}

void Main::CI_Close() {
    // Whoever comes first takes the logo, be it the end of CI_Open or a call from elsewhere. Later
    // calls find none, so the patcher isn't begun again from here.
    if (Ref<Object> logo = std::exchange(m_This->m_goCI, nullptr)) {
        constexpr float Fade = 0.1f;
        CpTweenCmd::Alpha(logo, Fade, 0);
        CpTweenCmd::Destroy(logo, Fade);
        StartTimes::Begin();
        PatchManager::Begin();
    }
    if (m_bSoftKey) UIMgr::UISize();
}

// The patcher goes on from here, and comes back when all content is there.

void Main::StartInit() {
    // The exchange returns the old value, so only the first call starts InitGame.
    if (!std::exchange(m_bInitialised, true)) m_This->Start(m_This->InitGame());
}

namespace {

struct BootStep {
    std::string_view strName;
    void (*run)();
};
// Writes the name and the function from one word: STEP(User::Init) becomes { "User::Init",
// User::Init }. The name is what Guard gets.
#define STEP(call)                                                                                           \
    { #call, call }

// Run from top to bottom by InitGame, after the control data and the early tables but before the
// later tables. A step placed here can't count on a later table.
constexpr BootStep Inits[] = {
    STEP(User::Init),
    STEP(LogIn::Init),
    STEP(Stage::Init),
    STEP(UnitProfile::Init),
    STEP(Party::Init),
    STEP(Store::Init),
    STEP(KingdomWar::Init),
    STEP(RewardSys::Init),
    STEP(InvenSort::Init),
    STEP(CpUI_Reward_ExtractUnit::Init),
    STEP(CpUI_Reward_QuickBattle::Init),
    STEP(CUnit::Initialize),
    STEP(HeadInfo::Init),
    STEP(Statistics::Init),
    STEP(NaverPlug::Init),
    STEP(VideoAds::Init),
};
#undef STEP

// Asia plays on the first channel, the rest of the world on the third where there is one.
void ChooseChannel() {
    using enum SystemLanguage;
    constexpr SystemLanguage asian[] = {
        Chinese, SimplifiedChinese, TraditionalChinese, Indonesian, Japanese, Korean, Thai, Vietnamese};
    // Chosen once and then stored, so a later change of the phone's language doesn't move the
    // player.
    if (!Settings::Has("SERVER_CHANNEL")) {
        bool bAsian = std::ranges::find(asian, System::Language()) != std::end(asian);
        // Channels count from 0. An English phone gets 2 when there are three channels, but 0 when
        // there are only two, as 2 would not exist.
        Settings::Set("SERVER_CHANNEL", bAsian || ControlTbl::nChannelCnt <= 2 ? 0 : 2);
    }
    // Where only one channel is possible it wins over the stored one, which stays stored.
    User::m_nRecentChannel = Channel::OnlyChannel().value_or(Settings::Int("SERVER_CHANNEL"));
}

void ConnectLogIn() {
    User::strLogInIp = ControlTbl::LogInIP();
    const std::string& strIp = User::strLogInIp;
    CpDebug::Log(strIp);
    // An empty address counts as a failure without a try. Either way the function just returns,
    // and the start goes on to the first screen.
    if (!strIp.empty() && Net::ConnectLogIn(strIp)) return;
    CpDebug::Log("Connect Fail");
    Net::Disconnect(LINE::LOGIN);
}

void ShowFirstScreen() {
    // The order matters: the confirmation comes before any login. After it, a player with a known
    // login type and an id is logged in directly, and anyone else has to choose.
    if (!Settings::Has("USER_CONFIRM"))
        UIMgr::Show(eUI::TollavenLogin);
    else if (LogIn::CurLogInType != eLogInType::Default && !LogIn::PlatformId.empty())
        LogIn::ProcStartLogIn();
    else
        LoginSelect::Show(true, LoginSelect::eUIState::FirstLogin);
}

}

Task Main::InitGame() {
    // Comes first, since ChooseChannel and ConnectLogIn read their values from it.
    ControlTbl::Load("ControlData");
    for (const TableInfo& table : DataTblMgr::EarlyTables()) Guard(table.name, [&] { table.Load(); });
    // Each step has a Guard of its own, under its own name, as each table has.
    for (const BootStep& step : Inits) Guard(step.strName, step.run);
    ChooseChannel();
    // Not awaited, so this loading goes on beside that of the tables.
    Start(UIMgr::StartPreAsynLoad());
    StartTimes::Passed("first tables and features");
    co_await LoadDataTbl();
    StartTimes::Passed("tables");

    if (!ControlTbl::IsLoaded()) {
        // Nothing can be played, and the texts are missing, too. The next start tries to fetch it all again.
        Game::m_bGameOut = true;
        MsgBox::Open(eMsgBoxType::OneButton, PatchManager::KWNoContent(), "DataLoadFail", eCmd::Destroy,
                     eCmd::CloseMsgBox, PatchManager::KWOK());
    }
    Guard("login line", ConnectLogIn);
    // Started rather than awaited: CoUpdate_ServerTime loops forever, and waiting for it would
    // keep the first screen from ever opening.
    Start(CoUpdate_ServerTime());
    Start(RealTimeRaid::CoUpdate());
    Start(Chatting::CoUpdate());
    Start(GoldTree::CoUpdate());
    ShowFirstScreen();
    StartTimes::End();
}

// One a frame, so that the player sees how far it is.
Task Main::LoadDataTbl() {
    std::span<const TableInfo> tables = DataTblMgr::LaterTables();
    int nCount = static_cast<int>(tables.size());
    for (int n = 0; n < nCount; ++n) {
        // Shown before the table is loaded and counted from 1, so that the first of 40 reads as 1
        // and the last as 40.
        CpUI_Patch::SetProgressStep("", n + 1, nCount, "DataLoading");
        Guard(tables[n].name, [&] { tables[n].Load(); });
        co_await NextFrame();
    }
}

Task Main::CoUpdate_ServerTime() {
    constexpr float Interval = 60;
    // Asked anew at each frame, because the state can change while the loop waits.
    auto isIn = [] { return User::m_NetState == eNetState::UserInfoRecvComplete; };
    while (true) {
        while (!isIn()) co_await NextFrame();
        // Sent right after login and then every 60 seconds. A logout ends the wait early, and the
        // outer loop then stands by for the next login instead of finishing the minute.
        Net::Send(SERVER_TIME_REQ_C_TO_S());
        // Whoever logs in again has to hear at once what goes on.
        for (float fNext = Clock::Time() + Interval; isIn() && Clock::Time() < fNext;) co_await NextFrame();
    }
}
