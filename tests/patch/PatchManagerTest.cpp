/*
 * Runs the patch from the first question to the server until the game starts. PatchManager reads
 * the version file, then the list of bundles, compares it with what the device has, asks the
 * player, downloads and starts the game; trouble on the way ends in a box. The fixture keeps files
 * and prepared answers in maps from which Serve feeds a FileServer, and counts the requests, so a
 * test can tell a download from a bundle that was already there. Time passes only through the
 * Advance calls and what is built on them, such as Settle.
 */
#include "patch/PatchManager.h"

#include "core/resources/ResourceMgr.h"
#include "game/Main.h"
#include "patch/CpUI_Patch.h"
#include "platform/app/Folders.h"
#include "platform/assets/BundleCache.h"
#include "platform/settings/Settings.h"
#include "support/FileServer.h"
#include "support/GameTest.h"
#include "ui/MsgBox.h"

namespace {

// A device with the title on its screen, and a content server that answers as the test says.
class PatchManagerTest : public GameTest {
protected:
    static constexpr const char* VersionFile = "/Version_ANDROID_324.txt";
    static constexpr const char* ControlFile = "/KVM_ANDROID_324/bundleControlFile.txt";

    // The first number is the version that the paths above contain, and the fourth is 1 for a game
    // installed with all its bundles. As set up here, the version fits and the list is empty, so a
    // patch goes straight on to the game.
    explicit PatchManagerTest(std::string_view build = "324\n2\n0\n0\n") {
        Folders::SetBuiltIn(ContentOf(build) / "builtin");
        PatchManager::STR_CDN_URL = m_server.Address();
        m_files[VersionFile] = "BundleName:game\nVersionNumber:324\n";
        m_files[ControlFile] = "";
        Copy(Assets::Load("Prefabs/UI/Interface"));
        Main::MakeIdle();
        CpUI_Patch::Show(true);
    }

    // With a text that tells one version from another.
    void Offer(const std::string& name, int version, const std::string& folder = "/KVM_ANDROID_324/") {
        // The server calls Serve while the test goes on, so both sides take the lock before they
        // touch the maps.
        std::lock_guard held(m_lock);
        // Adds to the list and replaces nothing, so several calls build it up in their order.
        m_files[folder + "bundleControlFile.txt"] +=
            fmt::format("BundleName:{}.archive\nVersionNumber:{}\n", name, version);
        m_files[folder + name + ".archive"] = MakeBundle({{"text.txt", fmt::format("{} {}", name, version)}});
    }
    // From here on, whatever the files are. Empty: with the file again.
    void Answer(const std::string& path, std::string answer) {
        // The answer is sent as it stands, with its HTTP head. That allows wrong lengths and
        // broken transfers, which a file from m_files can't give.
        std::lock_guard held(m_lock);
        m_answers[path] = std::move(answer);
    }
    int Asked(const std::string& path) {
        std::lock_guard held(m_lock);
        return m_asked[path];
    }

    // Everything behind the opening.
    void Patch() {
        // The manager is made once and then started again, so a second call in a test is a new try
        // with the same object.
        if (!PatchManager::Instance()) Object::Make("PatchManager")->Add<PatchManager>();
        PatchManager::Instance()->ProcReStartPatch();
    }
    // Until the player is told something, or the game begins.
    bool Settle() {
        return AdvanceUntil([] { return MsgBox::bShow() || Main::IsInitialised(); });
    }
    static std::string Box() {
        // A box goes before everything else: "started" means that the game runs and no box is
        // left.
        return MsgBox::m_This ? MsgBox::m_This->m_Msg->Text() : Main::IsInitialised() ? "started" : "nothing";
    }
    void PressOK() {
        AdvanceFor(0.3f);
        Tap(MsgBox::Getbutton(MsgBox::eButton::Middle));
    }
    static std::string TextOf(const char* bundle) {
        Ref<TextAsset> text = As<TextAsset>(ResourceMgr::LoadResource("text", bundle));
        return text ? std::string(text->Text()) : "none";
    }

private:
    std::string Serve(std::string_view path) {
        std::lock_guard held(m_lock);
        // Each request counts, even one that ends in 404, so repeated tries can be seen.
        ++m_asked[std::string(path)];
        if (auto answer = m_answers.find(path); answer != m_answers.end() && !answer->second.empty())
            return answer->second;
        auto file = m_files.find(path);
        return file == m_files.end() ? "HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n"
                                     : FileServer::Found(file->second);
    }

    std::mutex m_lock;
    std::map<std::string, std::string, std::less<>> m_files, m_answers;
    std::map<std::string, int> m_asked;
    // Declared last, so that it is made after the lock and the maps which Serve uses, and goes
    // before them.
    FileServer m_server{[this](std::string_view path) { return Serve(path); }};
};

}

TEST_F(PatchManagerTest, AsksOnceThenBringsWhatIsNewAndStartsTheGame) {
    Offer("ui", 1);
    Offer("sound_ui", 5);
    Patch();
    EXPECT_TRUE(Settle());
    EXPECT_EQ(Box(), PatchManager::KWResourceDown());
    AdvanceFor(0.5f);
    Tap(CpUI_Patch::m_This->m_goPatchOK); // beside the box: nobody agrees by that
    AdvanceFor(0.5f);
    EXPECT_TRUE(MsgBox::bShow());
    EXPECT_EQ(Asked("/KVM_ANDROID_324/ui.archive"), 0);
    PressOK();
    EXPECT_TRUE(AdvanceUntil(Main::IsInitialised));
    // The bundle is asked for as UI but was offered as ui: upper and lower case make no
    // difference.
    EXPECT_EQ(TextOf("UI"), "ui 1");
    EXPECT_EQ(TextOf("Sound_UI"), "sound_ui 5");

    // Nothing starts twice.
    PatchManager::Begin();
    // Neither call may begin a second patch once the game runs; the version file has still been
    // asked for only once.
    Patch();
    AdvanceFor(1);
    EXPECT_EQ(Asked(VersionFile), 1);
}

TEST_F(PatchManagerTest, TakesFromTheCacheWhatIsThereAndMendsWhatIsSpoiled) {
    Offer("ui", 1);
    Offer("sound_ui", 2);
    for (auto [file, version] : {std::pair("ui.archive", 1), std::pair("sound_ui.archive", 2)}) {
        BundleFetch fetch = BundleCache::Fetch(PatchManager::STR_PATCH_URL() + file, version);
        EXPECT_TRUE(AdvanceUntil([&] { return fetch.Done(); }));
        // Only the copy in the cache is wanted. The loaded bundle is let go, so that the patch has
        // to load it from there.
        fetch.Result()->Unload();
    }
    // Cut to 30 bytes, the file still lies in the cache under the right version but can't be read
    // as a bundle.
    for (auto& stored : std::filesystem::directory_iterator(Folder() / "own/Bundles"))
        if (stored.path().string().find("sound_ui") != std::string::npos)
            std::filesystem::resize_file(stored, 30);
    ExpectError("sound_ui.archive");

    Patch();
    EXPECT_TRUE(Settle());
    EXPECT_EQ(Box(), PatchManager::KWResourceDown());
    PressOK();
    EXPECT_TRUE(AdvanceUntil(Main::IsInitialised));
    EXPECT_EQ(TextOf("ui"), "ui 1");
    EXPECT_EQ(TextOf("sound_ui"), "sound_ui 2");
    // The one request for ui is the test's own from above. The spoiled bundle needed a second one,
    // which is also why the player was asked.
    EXPECT_EQ(Asked("/KVM_ANDROID_324/ui.archive"), 1);
    EXPECT_EQ(Asked("/KVM_ANDROID_324/sound_ui.archive"), 2);
}

TEST_F(PatchManagerTest, TellsWhatIsWrongAndTriesAgainWhenThePlayerWants) {
    const struct {
        const char* what;
        const char* path;
        std::string answer;
        std::string_view box;
    } cases[] = {
        {"no server", VersionFile, "HTTP/1.1 503 Busy\r\n\r\n", PatchManager::KWNetworkCheck()},
        {"no number", VersionFile, FileServer::Found("BundleName:a\nVersionNumber:new"),
         PatchManager::KWNetworkCheck()},
        {"another version", VersionFile, FileServer::Found("BundleName:a\nVersionNumber:325"),
         PatchManager::KWStoreUpdate()},
        {"no number in the list", ControlFile, FileServer::Found("BundleName:a.archive\nVersionNumber:1.0"),
         PatchManager::KWNetworkCheck()},
    };
    // Each case spoils one answer, starts a new try, closes the box and takes the answer back, so
    // the next case meets only its own trouble. The button for another try has to be there each
    // time.
    for (const auto& each : cases) {
        Answer(each.path, each.answer);
        Patch();
        EXPECT_TRUE(Settle()) << each.what;
        EXPECT_EQ(Box(), each.box) << each.what;
        EXPECT_TRUE(CpUI_Patch::m_This->m_goPatchOK->IsActive()) << each.what;
        MsgBox::Close(true);
        Answer(each.path, "");
    }
    // By now all answers are right again and the list is empty, so this tap leads straight into
    // the game.
    Tap(CpUI_Patch::m_This->m_goPatchOK);
    EXPECT_TRUE(Settle());
    EXPECT_EQ(Box(), "started");
}

TEST_F(PatchManagerTest, StartsWithoutAListAndWithoutNamesTooShort) {
    Answer(ControlFile, FileServer::Found("BundleName:ui\nVersionNumber:1\n<html>"));
    Patch();
    bool bSaysInstalling = false; // though there is nothing to fetch
    EXPECT_TRUE(AdvanceUntil([&] {
        // Looked at in each step, since the sign might be shown only for a moment before the game
        // starts.
        bSaysInstalling = bSaysInstalling || CpUI_Patch::m_This->m_goIsDownLoad->IsActive();
        return Main::IsInitialised();
    }));
    EXPECT_FALSE(bSaysInstalling);
    EXPECT_TRUE(Logged("\"ui\" is no file of a bundle"));
}

TEST_F(PatchManagerTest, BreaksInTheLineAreRepairedQuietlyButNotForever) {
    Offer("ui", 1);
    std::string path = "/KVM_ANDROID_324/ui.archive";
    // The head promises 9000 bytes, but the line ends after four.
    Answer(path, "HTTP/1.1 200 OK\r\nContent-Length: 9000\r\n\r\nhalf");
    Patch();
    EXPECT_TRUE(Settle());
    PressOK();
    // Waits for this box in particular, as the question before the download is a box too.
    EXPECT_TRUE(AdvanceUntil([] { return MsgBox::bShow() && Box() == PatchManager::KWNetworkCheck(); }));
    // The first try and two quiet repeats, then the player has to decide.
    EXPECT_EQ(Asked(path), 3);
    AdvanceFor(1);
    EXPECT_EQ(Asked(path), 3) << "while the player reads, nothing is tried";

    Answer(path, "");
    PressOK();
    EXPECT_TRUE(AdvanceUntil(Main::IsInitialised));
    EXPECT_EQ(TextOf("ui"), "ui 1");
}

TEST_F(PatchManagerTest, FullDeviceIsNotBlamedOnTheNetwork) {
    ExpectError("Bundles can't be made");
    auto bundles = Folder() / "own/Bundles";
    // A file stands where the folder for bundles belongs, so the folder can't be made.
    WriteFile("own/Bundles", "in the way");
    Patch();
    EXPECT_TRUE(Settle());
    EXPECT_EQ(Box(), PatchManager::KWNoRoom());
    std::filesystem::remove(bundles);
    MsgBox::Close(true);

    Offer("ui", 1);
    Patch();
    EXPECT_TRUE(Settle());
    // This time the folder vanishes after the question, so it is storing the download that fails.
    // The player must hear of the missing room here too.
    std::filesystem::remove_all(bundles);
    PressOK();
    EXPECT_TRUE(AdvanceUntil([] { return MsgBox::bShow() && Box() == PatchManager::KWNoRoom(); }));
}

TEST_F(PatchManagerTest, StandstillOfSevenSecondsIsALostConnection) {
    Offer("ui", 1);
    std::string path = "/KVM_ANDROID_324/ui.archive";
    // Stall keeps the line open after the half, so no end of the connection reveals the trouble
    // and only the clock can.
    Answer(path, "HTTP/1.1 200 OK\r\nContent-Length: 9000\r\n\r\nhalf" + std::string(FileServer::Stall));
    Patch();
    EXPECT_TRUE(Settle());
    PressOK();
    // The standstill begins once the half and the size of the whole are known, not when it was asked for.
    constexpr float Arrived = 4.0f / 9000;
    // Once the gauge has moved, the first bytes and the size are known. Comparing with half of 4 /
    // 9000 leaves room for rounding, and the count shows that it is still the first try.
    EXPECT_TRUE(AdvanceUntil([&] {
        return CpUI_Patch::m_This->m_usCurrentAssetBundleGauge->FillAmount() > Arrived / 2 &&
               Asked(path) == 1;
    }));
    // After 6.5 seconds nothing may be said yet; one more makes 7.5 and passes the limit of seven.
    AdvanceFor(6.5f);
    EXPECT_FALSE(MsgBox::bShow());
    AdvanceFor(1);
    EXPECT_EQ(Box(), PatchManager::KWNetworkCheck());
    Answer(path, "");
    PressOK();
    EXPECT_TRUE(AdvanceUntil(Main::IsInitialised));
}

using ContentServerTest = GameTest;

TEST_F(ContentServerTest, AddressIsASettingOfTheEdition) {
    // The setting has to be written before the manager is added, which is when it is read.
    WriteFile("content/buildsettings.txt", "CDN_URL https://content.example.com/game\n");
    Object::Make("PatchManager")->Add<PatchManager>();
    EXPECT_EQ(PatchManager::VERSION_URL(), "https://content.example.com/game/Version_ANDROID_324.txt");
}

// A game that was installed with all its bundles.
class FullPackageTest : public PatchManagerTest {
protected:
    static constexpr const char* Full = "/KVM_ANDROID_FULL_324/";

    FullPackageTest() : PatchManagerTest("324\n2\n0\n1\n") {}

    void Pack(const std::string& name, int version) {
        // The list in the folder of the full package tells which versions the game was installed
        // with. The packed file has a text of its own, so TextOf shows whether a bundle came from
        // the package or from the server.
        Offer(name, version, Full);
        WriteFile("package/" + name + ".archive", MakeBundle({{"text.txt", "packed " + name}}));
    }
};

TEST_F(FullPackageTest, OnlyWhatHasChangedSinceIsDownloaded) {
    Pack("ui", 1);
    Pack("sound_ui", 2);
    Pack("lost", 3);
    std::filesystem::remove(Folder() / "package/lost.archive");
    // The second list holds what is valid today. ui has the same version and stays as packed,
    // sound_ui went from 2 to 7 and is fetched. lost has its old version 3, but its file is gone
    // from the package, so it is fetched as well.
    Offer("ui", 1);
    Offer("sound_ui", 7);
    Offer("lost", 3);
    Patch();
    EXPECT_TRUE(Settle());
    EXPECT_EQ(Box(), PatchManager::KWResourceDown());
    // Noted as soon as the lists have been compared, before the player agrees to the download.
    EXPECT_TRUE(Settings::Has("Patch324"));
    PressOK();
    EXPECT_TRUE(AdvanceUntil(Main::IsInitialised));
    EXPECT_EQ(TextOf("ui"), "packed ui");
    EXPECT_EQ(TextOf("sound_ui"), "sound_ui 7");
    EXPECT_EQ(TextOf("lost"), "lost 3");
}

TEST_F(FullPackageTest, IsTriedAgainWhenItsListCouldNotBeRead) {
    // No list of the full package is offered, so the server answers 404. The setting says that the
    // cache was cleared in an earlier try, and it must not be cleared again, or what that try had
    // fetched would be lost.
    WriteFile("own/Bundles/other.archive@1", MakeBundle({{"text.txt", "stays from the last try"}}));
    Settings::Set("PatchCacheCleared324", 1);
    Patch();
    EXPECT_TRUE(Settle());
    EXPECT_EQ(Box(), "started");
    // The game starts all the same, but without this mark, so the comparison is due again next
    // time.
    EXPECT_FALSE(Settings::Has("Patch324"));
    EXPECT_TRUE(std::filesystem::exists(Folder() / "own/Bundles/other.archive@1"));
}
