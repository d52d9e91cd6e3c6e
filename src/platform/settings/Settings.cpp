/*
 * Holds the settings in one Store, made at first use, and writes changes to the file later. Put
 * and Delete alter the values, note the key in changed and raise saveDue; Settings::Save then
 * calls Store::Save, which forgets the noted keys only after a successful write. Secrets are
 * sealed with their own key name as the purpose.
 */
#include "platform/settings/Settings.h"

#include "platform/app/Folders.h"
#include "platform/settings/Secrets.h"
#include "platform/settings/SettingsFile.h"
#include "platform/tasks/Clock.h"

namespace {

// Apart from the store, so that a frame without settings doesn't open the file.
bool saveDue = false;
// Of what couldn't be written; 0 when all is.
float nextTry = 0;

bool IsSecret(const StoredSettings::value_type& setting) {
    return std::holds_alternative<Sealed>(setting.second);
}

// There is none while the settings can't be read, so that nothing can be written over them.
struct Store {
    // Must stay before values, which is read through it.
    SettingsFile file{Folders::Own() / "settings.db"};
    StoredSettings values = file.Read();
    std::set<std::string> changed;

    Store() {
        // An exception from here leaves no Store, so sealed values are never used beside a key
        // that can't be read.
        if (std::ranges::any_of(values, IsSecret)) Secrets::FindKey();
    }

    void Save() {
        constexpr float Interval = 10;
        saveDue = false;
        // Set before the attempt: a save that fails at 100 seconds is tried again from 110 on, or
        // earlier if another setting changes.
        nextTry = Clock::RealTime() + Interval;
        // The key goes first, so that no sealed text reaches the disk without it. After a failure,
        // changed stays whole for the next attempt.
        if (!Secrets::KeepKey() || !file.Write(values, changed)) return;
        changed.clear();
        nextTry = 0;
    }
    ~Store() {
        if (!changed.empty()) Guard("settings", [this] { Save(); });
    }
};

Store& TheStore() {
    // When the constructor throws, the static counts as not yet made, and the next call starts
    // over.
    static Store store;
    return store;
}

template <class T> T Get(std::string_view key) {
    const StoredSetting* found = TheStore().values.Find(key);
    const T* value = found ? std::get_if<T>(found) : nullptr;
    return value ? *value : T();
}

void Put(std::string_view key, StoredSetting value) {
    std::string name(key);
    TheStore().values.insert_or_assign(name, std::move(value));
    TheStore().changed.insert(std::move(name));
    saveDue = true;
}

}

namespace Settings {

bool Has(std::string_view key) { return TheStore().values.Find(key); }

void Delete(std::string_view key) {
    if (!Has(key)) return;
    std::string name(key);
    TheStore().values.erase(name);
    // A noted key without a value tells the file to remove its row.
    TheStore().changed.insert(std::move(name));
    saveDue = true;
}

int Int(std::string_view key) { return Get<int>(key); }
float Float(std::string_view key) { return Get<float>(key); }
std::string Text(std::string_view key) { return Get<std::string>(key); }

void Set(std::string_view key, int value) { Put(key, value); }
void Set(std::string_view key, float value) { Put(key, value); }
void Set(std::string_view key, std::string_view value) { Put(key, std::string(value)); }

std::optional<std::string> Secret(std::string_view key) { return Unseal(Get<Sealed>(key), key); }
void SetSecret(std::string_view key, std::string_view value) { Put(key, Seal(value, key)); }

bool CanBeRead() { return Guard("settings", TheStore); }

bool Save() {
    if (saveDue || (nextTry > 0 && Clock::RealTime() >= nextTry)) TheStore().Save();
    return nextTry == 0;
}

}
