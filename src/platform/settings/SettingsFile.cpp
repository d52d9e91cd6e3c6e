#include "platform/settings/SettingsFile.h"

#include <sqlite3.h>

namespace {

constexpr std::uintmax_t GreatestSize = 64 << 20;

struct Fault : std::runtime_error {
    explicit Fault(sqlite3* database)
        : runtime_error(sqlite3_errmsg(database)), code(sqlite3_errcode(database)) {}
    explicit Fault(const char* text) : runtime_error(text), code(SQLITE_NOTADB) {}
    int code;

    // A full disk, a missing right or another program that writes are no fault of the file.
    bool IsOfTheFile() const {
        constexpr int others[] = {SQLITE_BUSY, SQLITE_LOCKED,   SQLITE_FULL,  SQLITE_CANTOPEN,
                                  SQLITE_PERM, SQLITE_READONLY, SQLITE_IOERR, SQLITE_NOMEM};
        return std::ranges::find(others, code & 0xFF) == std::end(others);
    }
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
    auto* bytes = static_cast<const char*>(sqlite3_column_blob(row.get(), column));
    return {bytes, bytes + sqlite3_column_bytes(row.get(), column)};
}

StoredSetting Value(const Statement& row, int column) {
    switch (sqlite3_column_type(row.get(), column)) {
    case SQLITE_INTEGER: return sqlite3_column_int(row.get(), column);
    case SQLITE_TEXT: return Bytes(row, column);
    case SQLITE_BLOB: return Sealed{Bytes(row, column)};
    default: return static_cast<float>(sqlite3_column_double(row.get(), column));
    }
}

void Bind(const Statement& statement, int place, const StoredSetting& value) {
    sqlite3_stmt* to = statement.get();
    if (auto* whole = std::get_if<int>(&value)) sqlite3_bind_int(to, place, *whole);
    if (auto* real = std::get_if<float>(&value)) sqlite3_bind_double(to, place, *real);
    if (auto* text = std::get_if<std::string>(&value))
        sqlite3_bind_text64(to, place, text->data(), text->size(), SQLITE_STATIC, SQLITE_UTF8);
    if (auto* sealed = std::get_if<Sealed>(&value))
        sqlite3_bind_blob64(to, place, sealed->bytes.data(), sealed->bytes.size(), SQLITE_STATIC);
}

}

void SettingsFile::Close::operator()(sqlite3* database) const { sqlite3_close(database); }

StoredSettings SettingsFile::Read() {
    StoredSettings values;
    try {
        Open();
        for (Statement row = Prepare(m_database.get(), "SELECT key, value FROM settings"); Step(row);)
            values.insert_or_assign(Bytes(row, 0), Value(row, 1));
    } catch (const Fault& fault) {
        Log::Error(fmt::format("The settings can't be read: {}", fault.what()));
        if (fault.IsOfTheFile()) SetAside();
        return {};
    }
    return values;
}

bool SettingsFile::Write(const StoredSettings& values, const std::set<std::string>& changed) {
    for (int attempt = 0; attempt < 2; ++attempt) {
        try {
            Open();
            Store(values, changed);
            return true;
        } catch (const Fault& fault) {
            Log::Error(fmt::format("The settings can't be written: {}", fault.what()));
            m_database.reset(); // also takes back what was half written
            if (!fault.IsOfTheFile()) return false;
            SetAside();
        }
    }
    return false;
}

void SettingsFile::Open() {
    if (m_database) return;
    std::error_code none;
    std::filesystem::create_directories(m_path.parent_path(), none);
    if (std::filesystem::exists(m_path, none) && (!std::filesystem::is_regular_file(m_path, none) ||
                                                  std::filesystem::file_size(m_path, none) > GreatestSize))
        throw Fault("this is no settings file");

    sqlite3* opened = nullptr;
    int result = sqlite3_open(m_path.c_str(), &opened);
    std::unique_ptr<sqlite3, Close> database(opened);
    if (result != SQLITE_OK) throw Fault(opened);
    sqlite3_busy_timeout(opened, 1000);
    // A file made to keep us busy for ever counts as broken.
    sqlite3_progress_handler(
        opened, 10'000'000, [](void*) { return 1; }, nullptr);
    // With these two, no frame waits for the disk, and neither a crash nor an empty battery breaks the file.
    Run(opened, "PRAGMA journal_mode = WAL");
    Run(opened, "PRAGMA synchronous = NORMAL");
    Run(opened, "CREATE TABLE IF NOT EXISTS settings (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
    m_database = std::move(database);
}

void SettingsFile::Store(const StoredSettings& values, const std::set<std::string>& changed) {
    Run(m_database.get(), "BEGIN IMMEDIATE");
    Statement put = Prepare(m_database.get(), "REPLACE INTO settings VALUES (?, ?)");
    Statement remove = Prepare(m_database.get(), "DELETE FROM settings WHERE key = ?");
    auto store = [&](const StoredSetting& key, const StoredSetting* value) {
        const Statement& statement = value ? put : remove;
        Bind(statement, 1, key);
        if (value) Bind(statement, 2, *value);
        Step(statement);
        sqlite3_reset(statement.get());
    };
    if (m_wasSetAside)
        for (const auto& [key, value] : values) store(key, &value);
    else
        for (const std::string& key : changed) store(key, values.Find(key));
    Run(m_database.get(), "COMMIT");
    m_wasSetAside = false;
}

void SettingsFile::SetAside() {
    m_database.reset();
    m_wasSetAside = true;
    for (const char* part : {"", "-wal", "-shm"}) {
        std::error_code none;
        std::filesystem::rename(m_path.string() + part, m_path.string() + ".broken" + part, none);
    }
}
