/*
 * Reads the settings from an SQLite database and writes changes back in one transaction. Failures
 * in connecting, preparing and stepping become a Fault, whose Cause decides what Read and Write do
 * next: set a damaged file aside, make do without room, or leave the rest to the caller. Both
 * share the connection that Open keeps in m_database, and a fault closes it, so that the next use
 * connects anew.
 */
#include "platform/settings/SettingsFile.h"

#include "platform/app/KeptFile.h"

#include <sqlite3.h>

namespace {

constexpr std::uintmax_t GreatestSize = 64 << 20;

// What an error of SQLite means for the file.
enum class Cause {
    Damage,
    // The disk is full or can't be written to: there is no place for the files that SQLite makes beside this
    // one.
    NoRoom,
    Other, // such as another program that writes
};
// A settings table without the expected columns fails with SQLITE_ERROR, so that counts as damage
// too. A code that isn't listed stays Other.
constexpr std::pair<int, Cause> Causes[] = {
    {SQLITE_CORRUPT, Cause::Damage},   {SQLITE_NOTADB, Cause::Damage},   {SQLITE_ERROR, Cause::Damage},
    {SQLITE_INTERRUPT, Cause::Damage}, // see GreatestWork
    {SQLITE_FULL, Cause::NoRoom},      {SQLITE_CANTOPEN, Cause::NoRoom}, {SQLITE_IOERR, Cause::NoRoom},
    {SQLITE_PERM, Cause::NoRoom},      {SQLITE_READONLY, Cause::NoRoom},
};

struct Fault : std::runtime_error {
    explicit Fault(sqlite3* database) : runtime_error(sqlite3_errmsg(database)) {
        // The low byte holds the primary code, whatever detail lies above it: SQLITE_IOERR_READ is
        // 266, and 266 & 0xFF is 10, SQLITE_IOERR.
        auto found =
            std::ranges::find(Causes, sqlite3_errcode(database) & 0xFF, &std::pair<int, Cause>::first);
        if (found != std::end(Causes)) cause = found->second;
    }
    explicit Fault(const char* text) : runtime_error(text), cause(Cause::Damage) {}
    Cause cause = Cause::Other;
};

struct Finalize {
    void operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }
};
using Statement = std::unique_ptr<sqlite3_stmt, Finalize>;

Statement Prepare(sqlite3* database, const char* sql) {
    sqlite3_stmt* statement = nullptr;
    if (sqlite3_prepare_v2(database, sql, -1, &statement, nullptr) != SQLITE_OK) throw Fault(database);
    return Statement(statement);
}

// True when there is a row to look at.
bool Step(const Statement& statement) {
    int result = sqlite3_step(statement.get());
    if (result != SQLITE_ROW && result != SQLITE_DONE) throw Fault(sqlite3_db_handle(statement.get()));
    return result == SQLITE_ROW;
}

void Run(sqlite3* database, const char* sql) {
    for (Statement statement = Prepare(database, sql); Step(statement);) {}
}

std::string Bytes(const Statement& row, int column) {
    // SQLite gives a null pointer for an empty blob; with its length of 0 that becomes an empty
    // string.
    auto* bytes = static_cast<const char*>(sqlite3_column_blob(row.get(), column));
    return {bytes, bytes + sqlite3_column_bytes(row.get(), column)};
}

// The value column has no declared type, so SQLite keeps the kind that Bind gave: 1 comes back as
// an int, 1.0 as a float, and a blob as a sealed text.
StoredSetting Value(const Statement& row, int column) {
    switch (sqlite3_column_type(row.get(), column)) {
    case SQLITE_INTEGER: return sqlite3_column_int(row.get(), column);
    case SQLITE_TEXT: return Bytes(row, column);
    case SQLITE_BLOB: return Sealed{Bytes(row, column)};
    default: return static_cast<float>(sqlite3_column_double(row.get(), column));
    }
}

// SQLITE_STATIC means that SQLite doesn't copy the bytes: the value must live until the statement
// has been stepped.
void Bind(const Statement& statement, int place, const StoredSetting& value) {
    sqlite3_stmt* to = statement.get();
    if (auto* whole = std::get_if<int>(&value)) sqlite3_bind_int(to, place, *whole);
    if (auto* real = std::get_if<float>(&value)) sqlite3_bind_double(to, place, *real);
    if (auto* text = std::get_if<std::string>(&value))
        sqlite3_bind_text64(to, place, text->data(), text->size(), SQLITE_STATIC, SQLITE_UTF8);
    if (auto* sealed = std::get_if<Sealed>(&value))
        sqlite3_bind_blob64(to, place, sealed->bytes.data(), sealed->bytes.size(), SQLITE_STATIC);
}

StoredSettings ReadAll(sqlite3* database) {
    StoredSettings values;
    // Nothing has been stored in a file without the table.
    Statement table = Prepare(database, "SELECT 1 FROM sqlite_master WHERE name = 'settings'");
    if (!Step(table)) return values;
    for (Statement row = Prepare(database, "SELECT key, value FROM settings"); Step(row);)
        values.insert_or_assign(Bytes(row, 0), Value(row, 1));
    return values;
}

// Escapes what has a meaning of its own in a URI, so that the options added behind it stay apart
// from the name: "a#b" becomes "file:a%23b".
std::string AsUri(const std::filesystem::path& file) {
    std::string uri = "file:";
    for (char c : file.string())
        uri += c == '%' || c == '?' || c == '#' ? fmt::format("%{:02X}", c) : std::string(1, c);
    return uri;
}

}

// sqlite3_close refuses while a statement is left, so each Statement must be gone before its
// database. In Read and Write, the fault has already destroyed them when the connection is reset.
void SettingsFile::Close::operator()(sqlite3* database) const { sqlite3_close(database); }

StoredSettings SettingsFile::Read() {
    if (KeptFile::Look(m_path, GreatestSize) == KeptFile::State::Absent) return {};
    try {
        Open();
        return ReadAll(m_database.get());
    } catch (const Fault& fault) {
        m_database.reset();
        if (fault.cause == Cause::NoRoom) return ReadAsItIs();
        // Thrown rather than answered with no settings, so that the caller can't take a busy file
        // for an empty one and write over it.
        if (fault.cause != Cause::Damage) throw KeptFile::Unreadable(m_path, fault.what());
        Log::Error(fmt::format("The settings are damaged: {}", fault.what()));
    }
    SetAside();
    return {};
}

// Without a single write, and without the locks that need one: where there is no room, nobody else writes.
StoredSettings SettingsFile::ReadAsItIs() {
    // Changes that haven't reached the main file yet lie in the -wal file. With immutable=1 SQLite
    // would pass over them, so that way is taken only when there is no such file.
    bool hasChanges = KeptFile::Look(m_path.string() + "-wal", GreatestSize) != KeptFile::State::Absent;
    try {
        // The first way takes the latest changes from the file beside it, and would make that if it were
        // missing.
        Database database = Connect(AsUri(m_path) + (hasChanges ? "?vfs=unix-none" : "?immutable=1"),
                                    SQLITE_OPEN_READONLY | SQLITE_OPEN_URI);
        // Otherwise closing could move the changes from the -wal file into the main one, which is
        // a write.
        sqlite3_db_config(database.get(), SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);
        // In this mode SQLite keeps the index of the -wal file in memory and needs no -shm file.
        Run(database.get(), "PRAGMA locking_mode = EXCLUSIVE");
        // Any fault here ends as Unreadable, even damage: this way never sets the file aside.
        return ReadAll(database.get());
    } catch (const Fault& fault) { throw KeptFile::Unreadable(m_path, fault.what()); }
}

bool SettingsFile::Write(const StoredSettings& values, const std::set<std::string>& changed) {
    // The second attempt comes only after damage. The file has been set aside by then, so Open
    // makes a new one and Store fills it with all values.
    for (int attempt = 0; attempt < 2; ++attempt) {
        try {
            Open();
            Store(values, changed);
            return true;
        } catch (const Fault& fault) {
            Log::Error(fmt::format("The settings can't be written: {}", fault.what()));
            m_database.reset(); // also takes back what was half written
            // The file stays in place, and the caller still has its changes for a later attempt.
            if (fault.cause != Cause::Damage) return false;
            SetAside();
        }
    }
    return false;
}

SettingsFile::Database SettingsFile::Connect(const std::string& file, int flags) {
    // A Fault made from a text counts as Damage, so Read and Write set such a file aside.
    if (KeptFile::Look(m_path, GreatestSize) == KeptFile::State::Damaged)
        throw Fault("this is no settings file");
    sqlite3* opened = nullptr;
    int result = sqlite3_open_v2(file.c_str(), &opened, flags, nullptr);
    // SQLite usually gives a connection even when opening fails. It is owned before the result is
    // checked, so that it gets closed, and the Fault can still take its message from it.
    Database database(opened);
    if (result != SQLITE_OK) throw Fault(opened);
    // Waits up to a second for another program's lock before the statement fails.
    sqlite3_busy_timeout(opened, 1000);
    // A file made to keep us busy for ever counts as broken.
    constexpr int GreatestWork = 10'000'000;
    // Returning 1 stops the running statement with SQLITE_INTERRUPT, which Causes turns into
    // Damage.
    sqlite3_progress_handler(
        opened, GreatestWork, [](void*) { return 1; }, nullptr);
    return database;
}

void SettingsFile::Open() {
    if (m_database) return;
    std::error_code none;
    // An error is passed over here: without the folder, opening fails and reports the cause.
    std::filesystem::create_directories(m_path.parent_path(), none);
    Database database = Connect(m_path.string(), SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE);
    // With these two, no frame waits for the disk, and neither a crash nor an empty battery breaks the file.
    Run(database.get(), "PRAGMA journal_mode = WAL");
    // The price is that the last transactions may be lost when the power fails, though the file
    // stays whole.
    Run(database.get(), "PRAGMA synchronous = NORMAL");
    // Kept only once both settings have worked; until then a fault closes the connection, and the
    // next Open starts from the beginning.
    m_database = std::move(database);
}

void SettingsFile::Store(const StoredSettings& values, const std::set<std::string>& changed) {
    // Takes the write lock at once, so that a busy file shows before anything is changed. All that
    // follows counts together at COMMIT or not at all.
    Run(m_database.get(), "BEGIN IMMEDIATE");
    Run(m_database.get(), "CREATE TABLE IF NOT EXISTS settings (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
    Statement put = Prepare(m_database.get(), "REPLACE INTO settings VALUES (?, ?)");
    Statement remove = Prepare(m_database.get(), "DELETE FROM settings WHERE key = ?");
    // A null value means that the setting was deleted. With a and b changed and only a still among
    // the values, a is replaced and the row of b removed.
    auto store = [&](const StoredSetting& key, const StoredSetting* value) {
        const Statement& statement = value ? put : remove;
        Bind(statement, 1, key);
        if (value) Bind(statement, 2, *value);
        Step(statement);
        // Without the reset, the statement couldn't be bound for the next key.
        sqlite3_reset(statement.get());
    };
    // The new file is empty, so the changed keys alone would lose all the other settings.
    if (m_wasSetAside)
        for (const auto& [key, value] : values) store(key, &value);
    else
        for (const std::string& key : changed) store(key, values.Find(key));
    Run(m_database.get(), "COMMIT");
    // Cleared only after COMMIT: if anything fails before, the next attempt writes all values
    // again.
    m_wasSetAside = false;
}

void SettingsFile::SetAside() {
    // The connection must be closed before its file is moved. The two files beside it go along,
    // since an old -wal file doesn't belong to a new database.
    m_database.reset();
    KeptFile::SetAside(m_path, {"-wal", "-shm"});
    m_wasSetAside = true;
}
