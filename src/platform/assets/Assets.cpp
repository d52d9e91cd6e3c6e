/*
 * Serves the built-in assets from one AssetStore over a folder on disk, and holds the small
 * methods of templates and texts. FolderFiles lists the folder once, when the store is made at the
 * first use, so files that appear later are not found.
 */
#include "platform/assets/Assets.h"

#include "platform/app/Folders.h"
#include "platform/assets/AssetStore.h"
#include "platform/assets/Files.h"
#include "platform/scene/Object.h"

namespace {

class FolderFiles : public AssetFiles {
public:
    explicit FolderFiles(std::filesystem::path folder) : m_folder(std::move(folder)) {}

    List<std::string> Names() const override {
        List<std::string> names;
        // With an error code nothing is raised here: a folder that can't be opened gives no names,
        // and an error on the way ends the list early.
        std::error_code error;
        for (std::filesystem::recursive_directory_iterator at(m_folder, error), end; !error && at != end;
             at.increment(error)) {
            // Names are relative to the folder and use forward slashes on every system, because
            // paths are split at those.
            if (at->is_regular_file(error))
                names.push_back(at->path().lexically_relative(m_folder).generic_string());
        }
        return names;
    }
    std::optional<std::string> Read(const std::string& name) const override {
        return ReadFile(m_folder / name);
    }

private:
    std::filesystem::path m_folder;
};

// Never destroyed: when the program ends, what components would tidy up may be gone before them.
AssetStore& BuiltIn() {
    // Held by a shared_ptr because LoadInBackground needs weak_from_this. The empty label leaves
    // just the file's path in log lines.
    static auto& store = *new std::shared_ptr<AssetStore>(
        std::make_shared<AssetStore>("", std::make_shared<FolderFiles>(Folders::BuiltIn())));
    return *store;
}

}

Template::Template(std::string name, std::unique_ptr<Object> root)
    : Asset(std::move(name)), m_root(std::move(root)) {}
// Defined here, where Object is complete; the header just declares it, and m_root can't be
// destroyed there.
Template::~Template() = default;
Ref<Object> Template::Root() const { return m_root.get(); }

std::string_view TextAsset::Text() const {
    std::string_view text = m_bytes;
    if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);
    return text;
}

namespace Assets {

Ref<Asset> Load(std::string_view path, AssetTest fits) { return BuiltIn().Load(path, fits); }
AssetLoading LoadInBackground(std::string_view path) { return BuiltIn().LoadInBackground(path); }
Ref<Asset> Add(std::unique_ptr<Asset> asset) { return BuiltIn().Add(std::move(asset)); }
void UnloadUnused() { AssetStore::UnloadUnused(); }

}

Ref<Object> Copy(const Ref<Asset>& asset) {
    Ref<Template> made = As<Template>(asset);
    return made ? Copy(made->Root()) : nullptr;
}
