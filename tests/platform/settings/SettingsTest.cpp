/*
 * Checks that settings outlive crashes, orderly ends, broken files and disks that take no more,
 * and that secrets don't lie readable in the folder. Earlier runs of the game are played in child
 * processes, so nothing of their memory reaches the test; the test then asks Settings for the
 * first time and gets what the files hold. Changes are seen in memory at once and written when a
 * frame passes or the program ends. The fixture's helpers read, replace or damage the files
 * between two runs.
 */
#include "platform/settings/Settings.h"

#include "platform/app/Folders.h"
#include "platform/app/KeptFile.h"
#include "platform/settings/SettingsFile.h"
#include "support/BadDisk.h"
#include "support/GameTest.h"

#include <csignal>
#include <fstream>
#include <sqlite3.h>

namespace {

namespace fs = std::filesystem;

class SettingsTest : public GameTest {
protected:
    fs::path File(const char* name) const { return Folders::Own() / name; }
    // Makes the folder first, as a test may write before Settings has done so. The stream is a
    // temporary and closes at the end of its line, so the bytes are in the file on return.
    void Write(const char* name, std::string_view bytes) const {
        fs::create_directories(Folders::Own());
        std::ofstream(File(name), std::ios::binary) << bytes;
    }
    std::string Bytes(const fs::path& path) const {
        std::string bytes(fs::file_size(path), '\0');
        std::ifstream(path, std::ios::binary).read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
        return bytes;
    }

    // Uses a connection of its own beside any the game holds. A lock held elsewhere would make the
    // statement fail, and the test with it.
    void RunSql(const char* sql) const {
        sqlite3* database = nullptr;
        sqlite3_open(File("settings.db").c_str(), &database);
        EXPECT_EQ(sqlite3_exec(database, sql, nullptr, nullptr, nullptr), SQLITE_OK);
        sqlite3_close(database);
    }

    // An earlier run of the game: a process of its own, which is killed without warning.
    template <class Run> void InEarlierRun(const Run& run) {
        // The frame after run() gives Settings the chance to write. SIGKILL then ends the child
        // without destructors or exit handlers. Expectations that fail in a child would go
        // unnoticed here, so in that case the child isn't killed, and the missing signal fails the
        // test.
        EXPECT_EXIT(
            {
                run();
                Advance();
                if (!HasFailure()) raise(SIGKILL);
            },
            testing::KilledBySignal(SIGKILL), "");
    }
};

}

TEST_F(SettingsTest, ChangesAreSeenAtOnceAndKeysHaveOneKind) {
    Settings::Set("speed", 3);
    EXPECT_EQ(Settings::Int("speed"), 3);
    // The key holds an int, so asking for another kind gives that kind's empty value and converts
    // nothing.
    EXPECT_EQ(Settings::Float("speed"), 0);
    EXPECT_EQ(Settings::Text("speed"), "");
    Settings::Set("speed", 1.5f);
    EXPECT_EQ(Settings::Float("speed"), 1.5f);
    EXPECT_EQ(Settings::Int("speed"), 0);

    Settings::Set("name", "");
    // An empty text is a value like others and differs from a missing key.
    EXPECT_TRUE(Settings::Has("name"));
    Settings::Delete("name");
    Settings::Delete("name");
    EXPECT_FALSE(Settings::Has("name"));
}

TEST_F(SettingsTest, SettingsSurviveACrash) {
    // The length is given because the constructor would otherwise stop at the zero byte after "a";
    // 30 takes in the closing zero too. The quote would break SQL put together from text, and the
    // last three bytes before the end are half of a surrogate pair, which is not valid UTF-8.
    const std::string odd("a\0'; DROP TABLE settings; \xED\xA0\xBD", 30);
    InEarlierRun([&] {
        Settings::Set("count", -7);
        Settings::Set("rate", 0.1f);
        Settings::Set(odd, odd);
        Settings::Set("gone", 1);
        Settings::SetSecret("PASSWORD", "hunter2");
        // Brings "gone" into the file first. Its deletion then has to be written as well, and
        // can't just cancel a change still waiting.
        Advance();
        Settings::Delete("gone");
    });
    EXPECT_EQ(Settings::Int("count"), -7);
    EXPECT_EQ(Settings::Float("rate"), 0.1f);
    EXPECT_EQ(Settings::Text(odd), odd);
    EXPECT_FALSE(Settings::Has("gone"));
    EXPECT_EQ(Settings::Secret("PASSWORD"), "hunter2");
}

TEST_F(SettingsTest, EndOfTheProgramWritesWhatIsLeft) {
    // No frame passes before exit, so the writing at the end of the program is the only chance for
    // "last".
    EXPECT_EXIT(
        {
            Settings::Set("last", 1);
            std::exit(0);
        },
        testing::ExitedWithCode(0), "");
    EXPECT_FALSE(fs::exists(File("settings.db-wal"))) << "more than one file is left";
    EXPECT_EQ(Settings::Int("last"), 1);
}

TEST_F(SettingsTest, EndOfTheProgramWritesWhatFailedBefore) {
    // The second connection takes the write lock with BEGIN IMMEDIATE, so the write of "last"
    // fails in its frame; exit code 1 would tell that it didn't. Closing that connection frees the
    // lock, and the end of the program has to try the failed change again.
    EXPECT_EXIT(
        {
            Settings::Set("first", 1);
            Advance();
            sqlite3* other = nullptr;
            sqlite3_open(File("settings.db").c_str(), &other);
            sqlite3_exec(other, "BEGIN IMMEDIATE", nullptr, nullptr, nullptr);
            Settings::Set("last", 1);
            Advance();
            if (!Logged("The settings can't be written")) std::exit(1);
            sqlite3_close(other);
            std::exit(0);
        },
        testing::ExitedWithCode(0), "");
    EXPECT_EQ(Settings::Int("last"), 1);
}

TEST_F(SettingsTest, SecretsStayOnTheDevice) {
    Settings::SetSecret("PASSWORD", "hunter2");
    EXPECT_EQ(Settings::Secret("PASSWORD"), "hunter2");
    EXPECT_EQ(Settings::Text("PASSWORD"), "");
    EXPECT_EQ(Settings::Secret("nothing"), std::nullopt);
    // Has everything written before the files are searched; otherwise the search could pass
    // because nothing was there yet.
    Advance();
    for (auto& file : fs::directory_iterator(Folders::Own()))
        EXPECT_EQ(Bytes(file.path()).find("hunter2"), std::string::npos) << file.path();
    EXPECT_EQ(fs::status(File("settings.key")).permissions(), fs::perms::owner_read | fs::perms::owner_write);
}

TEST_F(SettingsTest, SecretsWithoutTheirKeyReadAsNone) {
    InEarlierRun([] { Settings::SetSecret("PASSWORD", "hunter2"); });
    Write("settings.key", "cut");
    ExpectError("key of the protected settings is broken");
    EXPECT_EQ(Settings::Secret("PASSWORD"), std::nullopt);
    // The entry is still in the database and counts as present, although it can't be read without
    // its key.
    EXPECT_TRUE(Settings::Has("PASSWORD"));
    Settings::SetSecret("PASSWORD", "again");
    EXPECT_EQ(Settings::Secret("PASSWORD"), "again");
}

TEST_F(SettingsTest, BrokenFilesAreSetAside) {
    InEarlierRun([] {
        for (int i = 0; i < 1000; ++i) Settings::Set(fmt::format("key {}", i), i);
    });
    // Moves what the killed run left in the write-ahead log into settings.db, so that this one
    // file holds it all.
    RunSql("PRAGMA wal_checkpoint(TRUNCATE)");
    std::string sound = Bytes(File("settings.db"));
    ASSERT_GT(sound.size(), 10'000u);
    // A sound database whose settings never end: the view counts up for ever and gives the keys 1
    // and 0 in turn. Reading all rows without a limit would hang the game.
    RunSql("DROP TABLE settings; CREATE VIEW settings AS WITH RECURSIVE n(key) AS (SELECT 1 UNION ALL SELECT "
           "key + 1 FROM n) SELECT key % 2 AS key, 1 AS value FROM n; PRAGMA wal_checkpoint(TRUNCATE)");
    std::string endless = Bytes(File("settings.db"));

    // The sound file with 64 MiB of zero bytes behind it.
    std::string huge = sound + std::string(64 << 20, '\0');
    int nKept = 0;
    for (const std::string& broken :
         {std::string(5000, 'x'), sound.substr(0, sound.size() / 2), endless, huge}) {
        fs::remove(File("settings.db-wal")); // holds what the killed run wrote
        Write("settings.db", broken);
        InEarlierRun([] {
            EXPECT_FALSE(Settings::Has("key 1"));
            Settings::Set("fresh", 1);
        });
        // Each broken file is kept byte for byte, as settings.db.1 to settings.db.4. Comparing
        // inside EXPECT_TRUE keeps megabytes out of the message when it fails.
        EXPECT_TRUE(Bytes(File("settings.db").string() + fmt::format(".{}", ++nKept)) == broken);
    }
    EXPECT_EQ(Settings::Int("fresh"), 1);
}

TEST_F(SettingsTest, FileThatBreaksWhileTheGameRunsIsWrittenAnew) {
    InEarlierRun([this] {
        Settings::Set("first", 1);
        Advance();
        // Happens behind the back of the running game. The next write fails on the view, and the
        // new file must then hold "first" too, which was written long before and not changed
        // since.
        RunSql("DROP TABLE settings; CREATE VIEW settings AS SELECT 1 AS key, 1 AS value");
        Settings::Set("second", 2);
    });
    EXPECT_EQ(Settings::Int("first"), 1);
    EXPECT_EQ(Settings::Int("second"), 2);
}

TEST_F(SettingsTest, GameGoesOnWithoutAFolderToWriteIn) {
    ExpectError("own/settings.key can't be written");
    // /dev/null is no folder, so nothing can be created beneath it.
    Folders::SetOwn("/dev/null/own");
    EXPECT_TRUE(Settings::CanBeRead()) << "there is nothing yet";
    Settings::Set("count", 1);
    Settings::SetSecret("PASSWORD", "hunter2");
    Advance();
    // Save reports the failure, but the values stay in memory and can be read for the rest of the
    // run.
    EXPECT_FALSE(Settings::Save());
    EXPECT_EQ(Settings::Int("count"), 1);
    EXPECT_EQ(Settings::Secret("PASSWORD"), "hunter2");
}

TEST_F(SettingsTest, WhatCanNotBeReadIsNeitherMissingNorWrittenOver) {
    InEarlierRun([] { Settings::SetSecret("GUEST_ID", "guest7"); });
    for (const char* name : {"settings.key", "settings.db"}) {
        ExpectError(fmt::format("{} can't be read, and stays as it is", name));
        fs::rename(File(name), File("moved"));
        // Opening such a link fails even for root, whom missing rights wouldn't stop.
        fs::create_symlink(name, File(name)); // leads to itself
        EXPECT_FALSE(Settings::CanBeRead());
        EXPECT_THROW(Settings::Has("GUEST_ID"), KeptFile::Unreadable);
        // Writing is refused as well: a fresh key or database would replace the player's real one
        // and lose the guest account.
        EXPECT_THROW(Settings::SetSecret("GUEST_ID", ""), KeptFile::Unreadable);
        Advance();
        EXPECT_TRUE(fs::is_symlink(File(name)));
        fs::rename(File("moved"), File(name));
    }
    // The same process reads the files once they are back, so the earlier failure is not held on
    // to.
    EXPECT_TRUE(Settings::CanBeRead());
    EXPECT_EQ(Settings::Secret("GUEST_ID"), "guest7");
}

namespace {

struct BadDay {
    const char* name;
    // Gives null where the machine doesn't allow such a disk; the test is then skipped.
    std::unique_ptr<BadDisk> (*begin)(fs::path folder, BadDisk::Kind kind);
    BadDisk::Kind kind;
    bool bKilled; // the last run: it has left its latest changes in a file of their own
};

class BadDiskTest : public SettingsTest, public testing::WithParamInterface<BadDay> {};

constexpr auto Full = BadDisk::Kind::Full, ReadOnly = BadDisk::Kind::ReadOnly;
// Two ways to spoil the disk, two kinds of trouble and two ends of the last run make eight days.
constexpr BadDay BadDays[] = {
    {"Full", BadDisk::Mount, Full, true},
    {"FullAfterAnOrderlyEnd", BadDisk::Mount, Full, false},
    {"ReadOnly", BadDisk::Mount, ReadOnly, true},
    {"ReadOnlyAfterAnOrderlyEnd", BadDisk::Mount, ReadOnly, false},
    {"NothingGrows", BadDisk::Pretend, Full, true},
    {"NothingGrowsAfterAnOrderlyEnd", BadDisk::Pretend, Full, false},
    {"NoRights", BadDisk::Pretend, ReadOnly, true},
    {"NoRightsAfterAnOrderlyEnd", BadDisk::Pretend, ReadOnly, false},
};

}

TEST_P(BadDiskTest, NobodyLosesHisAccount) {
    const BadDay& day = GetParam();
    InEarlierRun([] { Settings::SetSecret("GUEST_ID", "guest6"); });
    // Puts guest6 into settings.db itself, so that guest7 from the next run is in the log alone.
    // Whoever ignored the log would read guest6.
    if (day.bKilled) RunSql("PRAGMA wal_checkpoint(TRUNCATE)");
    EXPECT_EXIT(
        {
            Settings::SetSecret("GUEST_ID", "guest7");
            Advance();
            day.bKilled ? std::_Exit(0) : std::exit(0);
        },
        testing::ExitedWithCode(0), "");
    ASSERT_EQ(fs::exists(File("settings.db-wal")), day.bKilled);
    // SQLite keeps this index beside the log and would have to make it anew, which the bad disk
    // doesn't allow. Reading must work without it.
    fs::remove(File("settings.db-shm"));

    std::unique_ptr<BadDisk> disk = day.begin(Folders::Own(), day.kind);
    if (!disk) GTEST_SKIP() << "this machine allows no disks of our own";
    ASSERT_TRUE(Settings::CanBeRead());
    EXPECT_EQ(Settings::Secret("GUEST_ID"), "guest7");
    ExpectError("The settings can't be written");
    Settings::Set("stage", 3);
    Advance();
    EXPECT_FALSE(Settings::Save());

    disk->Mend();
    AdvanceFor(11);
    EXPECT_TRUE(Settings::Save());
    // Reads the file directly, as Settings would answer from memory. The change made while the
    // disk was bad must have arrived, and the account must still be there.
    StoredSettings next = SettingsFile(File("settings.db")).Read();
    EXPECT_EQ(std::get<int>(next["stage"]), 3);
    EXPECT_EQ(Unseal(std::get<Sealed>(next["GUEST_ID"]), "GUEST_ID"), "guest7");
}

// The names become part of the test names, so they must be unique and made of letters, digits or
// underscores.
INSTANTIATE_TEST_SUITE_P(, BadDiskTest, testing::ValuesIn(BadDays),
                         [](const auto& day) { return std::string(day.param.name); });
