/*
 * Plays the start of the game from Main::OpenFirstScene to the terms, the title or a message that
 * stops it. Each test first prepares what the start will find, such as settings, stored bundles or
 * the address of the content, then opens the scene and lets time pass until a picture or box
 * appears. Taps stand for the player, and the usual way is notice, signs, question about the
 * download, patching, terms.
 */
#include "account/LogIn.h"
#include "account/LoginSelect.h"
#include "account/UserConfirm.h"
#include "core/Language.h"
#include "data/ControlTbl.h"
#include "data/KW.h"
#include "data/Tables.h"
#include "data/tables/ItemTbl.h"
#include "game/Main.h"
#include "patch/BundleList.h"
#include "patch/CpUI_Patch.h"
#include "patch/PatchManager.h"
#include "platform/app/App.h"
#include "platform/app/Folders.h"
#include "platform/app/System.h"
#include "platform/assets/Files.h"
#include "platform/settings/Settings.h"
#include "player/User.h"
#include "support/FileServer.h"
#include "support/GameTest.h"
#include "ui/MsgBox.h"

namespace {

// The game as it ships, on a new device.
class BootTest : public GameTest {
protected:
    BootTest() { Folders::SetBuiltIn(std::filesystem::path(BUILT_CONTENT) / "builtin"); }

    // Gives null while no object of that name is on the screen, which is what the tests use to see
    // that a picture has gone.
    static Ref<Object> Picture(const char* name) { return UIMgr::UICamera()->Find(name); }
    bool AdvanceTo(const char* picture) {
        return AdvanceUntil([=] { return static_cast<bool>(Picture(picture)); });
    }
    // The film and the makers' signs, as far as they are still to come.
    bool SkipSigns() {
        // With this key the game takes the device for one that has started before and leaves out
        // the notice. Tests call this right after opening the scene, before the first frame has
        // run.
        Settings::Set("FIRST_CHECK", 0);
        if (!AdvanceTo(Signs)) return false;
        AdvanceFor(0.5f);
        Main::CI_Close();
        return true;
    }
    // The first screen of a new player.
    bool AdvanceToTerms() { return AdvanceUntil(UserConfirm::IsShow); }
    // The download waits for the player's consent, so nothing after this box can be reached
    // without the tap.
    void AgreeToDownload() {
        EXPECT_TRUE(AdvanceUntil(MsgBox::bShow));
        AdvanceFor(0.3f);
        Tap(MsgBox::Getbutton(MsgBox::eButton::Middle));
    }

    static constexpr const char* Notice = "Notice(Clone)";
    static constexpr const char* Signs = "CoporateIdentity(Clone)";
};

}

TEST_F(BootTest, FirstStartLeadsFromTheNoticeToTheTerms) {
    Main::OpenFirstScene();
    Advance();
    ASSERT_TRUE(Picture(Notice));
    EXPECT_TRUE(Settings::Has("FIRST_CHECK")) << "a start that is cut short doesn't bring it back";
    // The notice must stay for more than nine seconds if nobody touches it.
    AdvanceFor(9);
    EXPECT_TRUE(Picture(Notice));
    EXPECT_TRUE(AdvanceTo(Signs));
    EXPECT_TRUE(AdvanceUntil(CpUI_Patch::IsShow));
    EXPECT_TRUE(AdvanceUntil([] { return CpUI_Patch::m_This->m_ulCurrentState->Owner().IsActive(); }))
        << "he sees what it is doing";
    AgreeToDownload();
    EXPECT_TRUE(AdvanceToTerms());
    // By the time the terms appear, the downloaded texts and tables must already be loaded.
    EXPECT_EQ(KW::Get(eLanguage::EN, "STR_OK"), "OK");
    EXPECT_TRUE(ItemTbl::GetData(std::uint16_t(1)));
    EXPECT_TRUE(ControlTbl::IsLoaded());
    EXPECT_TRUE(Logged("First screen"));
}

TEST_F(BootTest, TouchesShortenTheStartAndNothingStartsTwice) {
    Main::OpenFirstScene();
    AdvanceFor(1);
    Tap(Picture(Notice)->Find("touch"));
    EXPECT_TRUE(AdvanceTo(Signs));
    AdvanceFor(2); // behind the film
    // The tap and the direct call both end the signs. The second end must not start the next step
    // again, which the count of version checks below would show.
    Tap(Picture(Signs)->Find("touch"));
    Main::CI_Close();
    EXPECT_TRUE(AdvanceUntil(MsgBox::bShow));
    // Gives the timers that were cut short time to run out, since one that still fired would start
    // the next step a second time.
    AdvanceFor(6); // what waited for notice and signs has come to its end as well
    EXPECT_FALSE(Picture(Notice));
    EXPECT_FALSE(Picture(Signs));
    List<LogLine> lines = Log::Kept();
    EXPECT_EQ(std::ranges::count_if(
                  lines, [](const LogLine& line) { return line.text.starts_with("[ClientVersionCheck]"); }),
              1);
}

TEST_F(BootTest, ContentComesFromAWebServerAsWell) {
    // Serves the same content as a web server would: the request's path begins with a slash and is
    // put behind the server folder. A file that doesn't exist gives a 404.
    FileServer server([](std::string_view path) {
        std::optional<std::string> file = ReadFile(fmt::format("{}/server{}", BUILT_CONTENT, path));
        return file ? FileServer::Found(*file) : "HTTP/1.1 404 Not Found\r\n\r\n";
    });
    // Has to be set before the scene opens, because the start takes its files from there.
    PatchManager::STR_CDN_URL = server.Address();
    Main::OpenFirstScene();
    EXPECT_TRUE(SkipSigns());
    AgreeToDownload();
    EXPECT_TRUE(AdvanceToTerms());
    EXPECT_TRUE(ControlTbl::IsLoaded());
}

TEST_F(BootTest, ReturningPlayerOnlyTouchesTheTitle) {
    // Accepted terms, a kind of login and the stored ID together make a returning player, who gets
    // neither the terms nor the choice of a login.
    Settings::Set("USER_CONFIRM", 1);
    Settings::Set("LOG_IN_TYPE", static_cast<int>(eLogInType::Guest));
    Settings::SetSecret("PLATFORM_ID", "guest7");
    Main::OpenFirstScene();
    EXPECT_TRUE(SkipSigns());
    AgreeToDownload();
    EXPECT_TRUE(AdvanceUntil([] { return CpUI_Patch::m_UIState == CpUI_Patch::eUIState::PatchComplete; }));
    EXPECT_TRUE(CpUI_Patch::m_This->m_upTouchScreen->Owner().IsActive());
    EXPECT_FALSE(LoginSelect::IsShow());
}

TEST_F(BootTest, DamagedBundlesAreWholeAgainAtTheNextStart) {
    ExpectError("bundle ");
    std::filesystem::path server = std::filesystem::path(BUILT_CONTENT) / "bundles";
    std::map<std::string, std::string> bundles;
    for (const CBundleEntry& entry : ReadBundleList(
             ReadFile(server / PatchManager::STR_BUNDLE_CONTROL_FILE_NAME).value(), "BundleName:")) {
        std::string bytes = ReadFile(server / entry.strAssetName).value();
        std::string strStored = fmt::format("own/Bundles/{}@{}", entry.strAssetName, *entry.strVersion);
        // The whole bytes are kept before the damage, for the comparison at the end.
        bundles[strStored] = bytes;
        // Overwrites 16 bytes from the middle on and leaves the length as it is, so the size alone
        // doesn't give the damage away. A bundle must have at least 16 bytes in its second half.
        std::fill_n(bytes.begin() + std::ssize(bytes) / 2, 16, '?');
        WriteFile(strStored, bytes);
    }
    // With an empty list the loop at the end would check nothing and the test would pass for no
    // reason.
    ASSERT_FALSE(bundles.empty());
    Main::OpenFirstScene();
    EXPECT_TRUE(SkipSigns());
    AgreeToDownload();
    EXPECT_TRUE(AdvanceToTerms());
    for (const auto& [strStored, bytes] : bundles)
        EXPECT_TRUE(ReadFile(Folder() / strStored) == bytes) << strStored;
    EXPECT_EQ(KW::Get(eLanguage::EN, "STR_OK"), "OK");
}

TEST_F(BootTest, PlayerWhoseSettingsCanNotBeReadIsNoNewOne) {
    // The settings are written in a child process that ends at once. They are then on the disk as
    // from an earlier start, while this process hasn't touched them.
    EXPECT_EXIT(
        {
            Settings::Set("ID", "Brannoc");
            Settings::Set("FIRST_CHECK", 0);
            std::exit(0);
        },
        testing::ExitedWithCode(0), "");
    ExpectError("can't be read, and stays as it is");
    std::filesystem::path settings = Folders::Own() / "settings.db", moved = Folders::Own() / "moved";
    std::filesystem::rename(settings, moved);
    // A link to itself can't be opened, but it isn't missing either. The start must therefore not
    // treat the player as new, which would show the notice.
    std::filesystem::create_symlink("settings.db", settings); // leads to itself
    Main::OpenFirstScene();
    for (int i = 0; i < 2; ++i) {
        EXPECT_TRUE(AdvanceUntil(MsgBox::bShow));
        EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), PatchManager::KWUnreadable());
        AdvanceFor(1);
        EXPECT_FALSE(Picture(Notice));
        // The first tap finds the settings still unreadable and brings the box back. Before the
        // second, the real file takes the place of the link, so the same button now leads on.
        if (i > 0) std::filesystem::rename(moved, settings);
        Tap(MsgBox::Getbutton(MsgBox::eButton::Middle));
        AdvanceFor(0.5f);
    }
    EXPECT_FALSE(MsgBox::bShow());
    EXPECT_TRUE(AdvanceTo(Signs));
    EXPECT_EQ(User::GameID, "Brannoc");
}

TEST_F(BootTest, WithoutHisHomeFolderThePlayerIsToldSoUntilItIsBack) {
    ExpectError("The player's folder is missing");
    Folders::SetOwn({});
    // /dev/null is no folder, so none can be made below it, whatever rights the test has. The
    // player's folder was cleared just before, so that it is looked for anew.
    setenv("XDG_DATA_HOME", "/dev/null/home", 1);
    Main::OpenFirstScene();
    EXPECT_TRUE(AdvanceUntil(MsgBox::bShow));
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), PatchManager::KWUnreadable());
    // The way to the folder is open again, but the player still has to tap for another try.
    // Settings.db then appears in the new place.
    setenv("XDG_DATA_HOME", Folder().c_str(), 1);
    AdvanceFor(1);
    Tap(MsgBox::Getbutton(MsgBox::eButton::Middle));
    EXPECT_TRUE(AdvanceTo(Notice));
    EXPECT_TRUE(exists(Folder() / "game/settings.db"));
}

TEST_F(BootTest, WithoutContentThePlayerIsToldSoAndCanOnlyLeave) {
    PatchManager::STR_CDN_URL = (Folder() / "server/").string();
    // The folder holds the version file and nothing else, so the start gets past the version and
    // fails on the content.
    WriteFile("server/Version_ANDROID_324.txt", "BundleName:game\nVersionNumber:324");
    Main::OpenFirstScene();
    EXPECT_TRUE(SkipSigns());
    EXPECT_TRUE(AdvanceUntil(MsgBox::bShow));
    EXPECT_EQ(MsgBox::m_This->m_Title->Text(), "DataLoadFail");
    EXPECT_EQ(MsgBox::m_This->m_Msg->Text(), PatchManager::KWNetworkCheck());
    Ref<Object> button = MsgBox::Getbutton(MsgBox::eButton::Middle);
    // The button's text has to come from PatchManager, as the text tables are part of the content
    // that couldn't be loaded.
    EXPECT_EQ(button->GetBelow<Label>()->Text(), PatchManager::KWOK()) << "the game's own texts are missing";
    AdvanceFor(0.3f);
    Tap(button);
    EXPECT_TRUE(App::HasQuit());
}

TEST_F(BootTest, TakesUpWhatThePlayerHasChosen) {
    // All of this must be stored before the scene opens; a single frame later it has to be in
    // force.
    Settings::Set("FIRST_GAME", 1);
    Settings::Set("OPT_FRAME", 2);
    Settings::Set("OPT_LANGUAGE", static_cast<int>(eLanguage::DE));
    Settings::Set("ID", "Brannoc");
    Settings::Set("FIRST_CHECK", 0);
    Main::OpenFirstScene();
    Advance();
    // OPT_FRAME holds a choice and not a rate: 2 stands for 20 frames a second.
    EXPECT_EQ(App::FrameRate(), 20);
    EXPECT_EQ(CurLanguage, eLanguage::DE);
    // The language also sets how numbers are written: German has a point between thousands and a
    // comma before decimals.
    EXPECT_EQ(ToText(1234.5, "n1"), "1.234,5");
    EXPECT_EQ(System::ScreenSleep(), System::NeverSleeps);
}

TEST_F(BootTest, LanguageThatDoesNotExistCountsAsNone) {
    // 13 is the number of no language, so the start falls back on the system's, and ko_KR gives
    // KR.
    setenv("LANG", "ko_KR.UTF-8", 1);
    Settings::Set("OPT_LANGUAGE", 13);
    Main::OpenFirstScene();
    Advance();
    EXPECT_EQ(CurLanguage, eLanguage::KR);
}
