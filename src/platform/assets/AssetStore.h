#pragma once

#include "platform/assets/AssetKind.h"
#include "platform/assets/Assets.h"

// The assets of one place, the built-in folder or a bundle: each file becomes an asset once, when somebody
// first asks for it. Assets.h and Bundle.h stand on this; nobody else needs it.

// The files of such a place. Any thread may ask.
class AssetFiles {
public:
    virtual ~AssetFiles() = default;

    virtual List<std::string> Names() const = 0;
    // None, with a log line, when it can't be read.
    virtual std::optional<std::string> Read(const std::string& name) const = 0;
};

struct AssetStore : std::enable_shared_from_this<AssetStore> {
public:
    // The label stands before the names of files in log lines.
    AssetStore(std::string label, std::shared_ptr<const AssetFiles> files);
    // All its assets read as none from here on.
    ~AssetStore();

    Ref<Asset> Load(std::string_view path, AssetTest fits);
    AssetLoading LoadInBackground(std::string_view path);
    // One that comes from no file.
    Ref<Asset> Add(std::unique_ptr<Asset> asset);

    // In all places.
    static void UnloadUnused();

private:
    struct Entry {
        std::string file;
        std::unique_ptr<Asset> asset;
        bool asked = false; // stays without asset when it can't be read
    };
    struct Reading;
    static const Reading* reading;
    friend Ref<Asset> AssetForField(std::string_view path, AssetTest fits);

    // True when something went: what only that used can go the next time.
    bool UnloadUnusedOnce();
    void Read(Entry& entry, std::optional<std::string> bytes);
    template <class Call> void ForEach(const Call& call);

    std::string m_label;
    std::shared_ptr<const AssetFiles> m_files;
    Map<std::string, List<Entry>> m_entries; // by path without ending
    List<Entry> m_added;
};
