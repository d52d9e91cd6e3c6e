#pragma once

#include "platform/settings/Secrets.h"

// The settings on disk: one database file, which a crash in the middle of writing leaves whole.

struct sqlite3;

using StoredSetting = std::variant<int, float, std::string, Sealed>;
using StoredSettings = Map<std::string, StoredSetting>;

class SettingsFile {
public:
    explicit SettingsFile(std::filesystem::path path) : m_path(std::move(path)) {}

    // Nothing when there is no file yet. A broken one is logged and set aside. Throws KeptFile::Unreadable
    // when there is one that can't be read now; then nothing may be written either. A full disk, or one that
    // can't be written to, is no hindrance.
    StoredSettings Read();
    // The changed keys, those without a value as deleted. False, with a log line, when it isn't possible.
    bool Write(const StoredSettings& values, const std::set<std::string>& changed);

private:
    struct Close {
        void operator()(sqlite3* database) const;
    };

    using Database = std::unique_ptr<sqlite3, Close>;

    StoredSettings ReadAsItIs();
    Database Connect(const std::string& file, int flags);
    void Open();
    void Store(const StoredSettings& values, const std::set<std::string>& changed);
    void SetAside();

    std::filesystem::path m_path;
    Database m_database;
    bool m_wasSetAside = false; // the next write stores everything, not only changes
};
