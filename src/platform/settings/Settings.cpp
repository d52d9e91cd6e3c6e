#include "platform/settings/Settings.h"

#include "platform/app/Folders.h"
#include "platform/settings/Secrets.h"
#include "platform/settings/SettingsFile.h"

namespace {

// Apart from the store, so that a frame without settings doesn't open the file.
bool saveDue = false;

struct Store {
    SettingsFile file{Folders::Own() / "settings.db"};
    StoredSettings values = file.Read();
    std::set<std::string> changed;

    void Save() {
        saveDue = false;
        // What couldn't be written is tried again with the next change, and at the end.
        if (file.Write(values, changed)) changed.clear();
    }
    ~Store() {
        if (!changed.empty()) Guard("settings", [this] { Save(); });
    }
};

Store& TheStore() {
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

void Save() {
    if (saveDue) TheStore().Save();
}

}
