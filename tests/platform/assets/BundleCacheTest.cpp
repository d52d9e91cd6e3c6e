/*
 * Checks the store of downloaded bundles: what it is keyed by, what it keeps on disk, what it
 * throws out and how transfers fail. The fixture fetches from plain paths in the test's folder or
 * from a small local web server and runs frames until the transfer is done, then looks at the
 * result, the error and the files under "own". Stored bundles lie in "own/Bundles" as
 * name@version, and some tests write or spoil files there directly. Texts are fetched by the same
 * kind of transfer but aren't stored.
 */
#include "platform/assets/BundleCache.h"
#include "platform/assets/Archive.h"
#include "platform/assets/Transfer.h"
#include "support/FileServer.h"
#include "support/GameTest.h"

#include <sys/wait.h>

namespace {

// Its tests also run with the checker for threads.
class BundleCacheThreadsTest : public GameTest {
protected:
    std::string Address(std::string_view file) { return (Folder() / file).string(); }

    // Runs frames until the transfer has ended, whether well or badly, so callers can read its
    // error at once. A checksum of 0 asks for no comparison.
    BundleFetch Fetch(const std::string& address, int version = 1, std::uint32_t checksum = 0) {
        BundleFetch fetch = BundleCache::Fetch(address, version, checksum);
        EXPECT_TRUE(AdvanceUntil([&] { return fetch.Done(); }));
        return fetch;
    }
    // Besides returning the error it checks what every failure has in common: no result, progress
    // below 1 and nothing stored. The address must not have been stored as version 1 before.
    std::string ErrorOf(const std::string& address, std::uint32_t checksum = 0) {
        BundleFetch fetch = Fetch(address, 1, checksum);
        EXPECT_LT(fetch.Progress(), 1);
        EXPECT_FALSE(fetch.Result());
        EXPECT_FALSE(BundleCache::IsStored(address, 1));
        return fetch.Error();
    }
    // Counts at any depth, so half-written files left beside the finished bundles show up too. The
    // folder has to exist, or the iterator throws.
    std::size_t CountOwnFiles() {
        std::filesystem::recursive_directory_iterator files(Folder() / "own"), end;
        return static_cast<std::size_t>(
            std::count_if(files, end, [](auto& file) { return file.is_regular_file(); }));
    }

    const std::string bundle = MakeBundle({{"Word.txt", "hello"}});
};

}

TEST_F(BundleCacheThreadsTest, BundleIsKnownByItsFileNameAndVersion) {
    WriteFile("server/v1/ui.archive", bundle);
    BundleFetch first = Fetch(Address("server/v1/ui.archive"), 7);
    EXPECT_EQ(first.Error(), "");
    EXPECT_EQ(first.Progress(), 1);
    EXPECT_EQ(first.Result()->Load<TextAsset>("Word")->Text(), "hello");

    // From here on no transfer is needed, whatever the folder.
    std::string elsewhere = "https://nobody.invalid/other/ui.archive";
    // Only the last part of the address and the version count, so this is the ui.archive fetched
    // above as version 7. The host can't be reached, as .invalid is reserved for names that don't
    // exist, so being done at once means that the disk was enough.
    EXPECT_TRUE(BundleCache::IsStored(elsewhere, 7));
    EXPECT_TRUE(BundleCache::Fetch(elsewhere, 7).Done());
    EXPECT_FALSE(BundleCache::IsStored(elsewhere, 8));
    EXPECT_FALSE(BundleCache::IsStored("https://nobody.invalid/ui2.archive", 7));

    WriteFile("package/sound.archive", bundle);
    // An address inside the game's package is read from the folder "package" here, and is stored
    // like any other.
    EXPECT_EQ(Fetch("jar:file:///data/game.apk!/assets/sound.archive").Error(), "");
    EXPECT_TRUE(BundleCache::IsStored("https://nobody.invalid/sound.archive", 1));

    BundleCache::Clear();
    EXPECT_FALSE(BundleCache::IsStored(elsewhere, 7));
    // Clearing removes the stored file but not the bundle that was opened from it.
    EXPECT_EQ(first.Result()->Load<TextAsset>("Word")->Text(), "hello");
}

TEST_F(BundleCacheThreadsTest, StoredBundlesOutlastTheProgram) {
    WriteFile("server/ui.archive", bundle);
    // The fetch happens in a child process, so whatever the parent finds afterwards comes from the
    // disk and not from memory. _exit ends the child before it could go on with the tests.
    if (fork() == 0) {
        Fetch(Address("server/ui.archive"));
        _exit(0);
    }
    // Without this the parent could look before the file is complete.
    wait(nullptr);
    EXPECT_TRUE(BundleCache::Fetch("ui.archive", 1).Done());

    // One that spoiled on the disk is fetched anew.
    ExpectError("bundle ui.archive: ");
    // Cut to 9 bytes the file is still there under its name, but can't be opened any more.
    for (auto& file : std::filesystem::directory_iterator(Folder() / "own/Bundles"))
        std::filesystem::resize_file(file, 9);
    EXPECT_EQ(Fetch(Address("server/ui.archive")).Error(), "");
}

TEST_F(BundleCacheThreadsTest, NoDamageGoesUnnoticed) {
    ExpectError("bundle damaged: ");
    std::string packed = MakeBundle({{"Deed.txt", "done"}, {"Word.txt", "hello hello hello hello"}});
    std::filesystem::path file = Folder() / "damaged";
    // Each byte is damaged in three ways: its lowest bit, its highest bit, and all bits at once.
    for (std::size_t i = 0; i < packed.size(); ++i)
        for (char c : {'\x01', '\x80', '\xFF'}) {
            std::string damaged = packed;
            damaged[i] = static_cast<char>(damaged[i] ^ c);
            WriteFile(file, damaged);
            // Most of the point lies after this line: damage that passes as whole may only have
            // hit bytes that don't matter, so the archive must open and both texts must be
            // unchanged.
            if (!IsWholeArchive(file)) continue;
            Ref<Bundle> read = OpenBundleFile("damaged", file);
            EXPECT_EQ(read->Load<TextAsset>("Deed")->Text(), "done") << i;
            EXPECT_EQ(read->Load<TextAsset>("Word")->Text(), "hello hello hello hello") << i;
            read->Unload();
        }
}

TEST_F(BundleCacheThreadsTest, InspectionRemovesWhatHasSpoiledSinceTheLastStart) {
    ExpectError("bundle middle@1: ");
    ExpectError("bundle cut@1: ");
    std::string spoiled = bundle;
    // The word stands readable in the archive, so this changes the content and leaves the length
    // as it was. Only a look at the content can find it.
    spoiled[spoiled.find("hello")] = 'j';
    const std::pair<const char*, std::string> files[] = {
        {"sound", bundle}, {"middle", spoiled}, {"cut", bundle.substr(0, 50)}, {"older", spoiled}};
    for (const auto& [name, bytes] : files) WriteFile(fmt::format("own/Bundles/{}@1", name), bytes);
    auto older = Folder() / "own/Bundles/older@1";
    // Two days older than the other files, it falls outside of what the inspection looks at, and
    // so stays although it is as spoiled as "middle".
    std::filesystem::last_write_time(older, std::filesystem::last_write_time(older) - std::chrono::hours(48));

    // Inspect is called anew each time the condition is asked, so repeated calls have to lead to
    // an end and not start over forever.
    EXPECT_TRUE(AdvanceUntil([] { return BundleCache::Inspect().Done(); }));
    EXPECT_TRUE(BundleCache::IsStored("sound", 1));
    EXPECT_FALSE(BundleCache::IsStored("middle", 1));
    EXPECT_FALSE(BundleCache::IsStored("cut", 1));
    EXPECT_TRUE(BundleCache::IsStored("older", 1)) << "nobody has to wait for what he doesn't use";
}

TEST_F(BundleCacheThreadsTest, FailureStoresNothing) {
    ExpectError("bundle text.archive");
    WriteFile("server/ui.archive", bundle);
    WriteFile("server/text.archive", "<html>Please log in</html>");
    WriteFile("secret.archive", bundle);
    EXPECT_EQ(ErrorOf("Version_1.txt"), "\"Version_1.txt\" is no address of a file") << "no server is set";
    // The wording isn't fixed here, only that there is an error.
    EXPECT_NE(ErrorOf(Address("server/missing.archive")), "");
    EXPECT_EQ(ErrorOf(Address("server/text.archive")), "the file is no sound bundle");
    EXPECT_EQ(ErrorOf(Address("server/ui.archive"), 12345), "the checksum differs");
    // Followed literally, this path would leave the package folder and reach secret.archive, which
    // exists, so the failure comes from the path and not from a missing file.
    EXPECT_NE(ErrorOf("jar:file://game!/assets/../secret.archive"), "");
    EXPECT_EQ(CountOwnFiles(), 0u);
}

TEST_F(BundleCacheThreadsTest, OnlyPlainNamesReachTheFileSystem) {
    WriteFile("server/a", bundle);
    // Every path gets the same good bundle, so an error could only come from the name.
    FileServer server([&](std::string_view) { return FileServer::Found(bundle); });
    for (std::string name : {"..", "a?x=/../../b", "..\\..\\c", "d%2F..%2Fe", "f g", "한글", "."})
        EXPECT_EQ(Fetch(server.Address() + name).Error(), "") << name;
    // Seven names give seven entries directly in the folder, and the count below finds no more
    // files anywhere under "own". So no name has escaped, made a folder or fallen together with
    // another.
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(Folder() / "own/Bundles"), {}), 7);
    EXPECT_EQ(CountOwnFiles(), 7u);
}

TEST_F(BundleCacheThreadsTest, LeastRecentlyUsedBundlesMakeRoom) {
    for (const char* name : {"a", "b", "c", "d"}) WriteFile(std::string("server/") + name, bundle);
    // There is room for exactly three, so the fourth pushes one out. Stored in the order a, b, c,
    // it would be a, but marking a as used makes b the oldest.
    BundleCache::SetGreatestSize(static_cast<std::int64_t>(bundle.size()) * 3);
    for (const char* name : {"a", "b", "c"}) Fetch(Address(std::string("server/") + name));
    BundleCache::MarkUsed("a", 1);
    Fetch(Address("server/d"));
    EXPECT_TRUE(BundleCache::IsStored("a", 1));
    EXPECT_FALSE(BundleCache::IsStored("b", 1));
    EXPECT_TRUE(BundleCache::IsStored("d", 1));

    // A bundle is larger than 100 bytes, so lowering the limit empties the store at once, without
    // waiting for the next fetch.
    BundleCache::SetGreatestSize(100);
    EXPECT_EQ(CountOwnFiles(), 0u);
    EXPECT_EQ(ErrorOf(Address("server/a")), "larger than it may be");
}

TEST_F(BundleCacheThreadsTest, WebServersMayFailInEveryWay) {
    // The answers are, in turn: a good bundle, a redirection to it, a redirection to a local file,
    // an answer that breaks off, one that breaks off and then keeps the connection silent, and not
    // found.
    FileServer server([&](std::string_view path) -> std::string {
        if (path == "/ui") return FileServer::Found(bundle);
        if (path == "/moved") return "HTTP/1.1 302 Found\r\nLocation: /ui\r\nContent-Length: 0\r\n\r\n";
        if (path == "/away")
            return "HTTP/1.1 302 Found\r\nLocation: file:///etc/passwd\r\nContent-Length: 0\r\n\r\n";
        if (path == "/cut") return FileServer::Found(bundle).substr(0, 100);
        if (path == "/stalled")
            return FileServer::Found(bundle).substr(0, 100) + std::string(FileServer::Stall);
        return "HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n";
    });
    EXPECT_EQ(Fetch(server.Address() + "ui").Error(), "");
    EXPECT_EQ(Fetch(server.Address() + "moved").Error(), "");
    EXPECT_EQ(ErrorOf(server.Address() + "missing"), "The requested URL returned error: 404");
    // A redirection may lead to another page but not from the web to a file of the device.
    EXPECT_NE(ErrorOf(server.Address() + "away"), "");
    EXPECT_NE(ErrorOf(server.Address() + "cut"), "");

    BundleFetch stalled = BundleCache::Fetch(server.Address() + "stalled", 1);
    TextTransfer text = FetchText(server.Address() + "ui");
    // One transfer that hangs halfway must not hold up another.
    EXPECT_TRUE(AdvanceUntil([&] { return stalled.Progress() > 0 && text.Done(); }));
    EXPECT_EQ(text.Text(), bundle);
    EXPECT_LT(stalled.Progress(), 1);
    stalled.Dispose();
    EXPECT_TRUE(stalled.Done());
    // The two that stay are "ui" and "moved". The unfinished file may take some frames to go,
    // although the transfer counts as done right after Dispose.
    EXPECT_TRUE(AdvanceUntil([&] { return CountOwnFiles() == 2; })) << "the half of it goes";
}

namespace {

class Patcher : public Component {
public:
    std::string m_text, m_error;

    // The address is taken by value because the task goes on after the caller's temporary string
    // is gone; a reference would dangle.
    Task Read(std::string address) {
        TextTransfer transfer = FetchText(address);
        co_await transfer;
        m_text = transfer.Text();
        m_error = transfer.Error();
    }
};

}

TEST_F(BundleCacheThreadsTest, TasksWaitForTexts) {
    // In a plain path the space and the %20 are meant literally and aren't decoded.
    WriteFile("server/a b%20.txt", "BundleName:ui");
    Ref<Patcher> patcher = Object::Make("patcher")->Add<Patcher>();
    Task reading = patcher->Start(patcher->Read(Address("server/a b%20.txt")));
    ASSERT_TRUE(AdvanceUntil([&] { return reading.Done(); }));
    EXPECT_EQ(patcher->m_text, "BundleName:ui");
    reading = patcher->Start(patcher->Read(Address("server/missing.txt")));
    ASSERT_TRUE(AdvanceUntil([&] { return reading.Done(); }));
    EXPECT_EQ(patcher->m_text, "");
    EXPECT_NE(patcher->m_error, "");
}

TEST_F(BundleCacheThreadsTest, TextsMustBeWholeInTime) {
    // The answer stops after 40 characters and the connection stays open, so only the time limit
    // of 0.1 seconds can end it.
    FileServer server([](std::string_view) {
        return FileServer::Found("all").substr(0, 40) + std::string(FileServer::Stall);
    });
    TextTransfer text = FetchText(server.Address(), 0.1f);
    EXPECT_TRUE(AdvanceUntil([&] { return text.Done(); }));
    EXPECT_NE(text.Error(), "");
}
