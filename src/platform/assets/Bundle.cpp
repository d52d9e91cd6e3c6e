/*
 * Keeps the open bundles in one list that owns them; callers get references. Both ways of opening
 * go through Open, which puts an AssetStore over the archive.
 */
#include "platform/assets/Bundle.h"

#include "platform/assets/Archive.h"

namespace {

// Never destroyed, like the built-in assets.
List<std::unique_ptr<Bundle>>& Loaded() {
    static auto& bundles = *new List<std::unique_ptr<Bundle>>;
    return bundles;
}

template <class Source> Ref<Bundle> Open(std::string name, Source source) {
    Ref<Bundle> opened;
    Guard("bundle " + name, [&] {
        std::string label = name + "/";
        auto assets = std::make_shared<AssetStore>(label, OpenArchive(label, std::move(source)));
        // Reached once the archive has opened, so a failure leaves nothing in the list and gives
        // none. Names aren't compared: opening one twice keeps two bundles.
        Loaded().push_back(std::make_unique<Bundle>(name, std::move(assets)));
        opened = Loaded().back().get();
    });
    return opened;
}

}

Bundle::Bundle(std::string name, std::shared_ptr<AssetStore> assets)
    : m_name(std::move(name)), m_assets(std::move(assets)) {}
Bundle::~Bundle() = default;

Ref<Asset> Bundle::Load(std::string_view name, AssetTest fits) { return m_assets->Load(name, fits); }
AssetLoading Bundle::LoadInBackground(std::string_view name) { return m_assets->LoadInBackground(name); }

void Bundle::Unload() {
    // Destroys this very bundle, so nothing of it may be used afterwards.
    std::erase_if(Loaded(), [&](const std::unique_ptr<Bundle>& bundle) { return bundle.get() == this; });
}

Ref<Bundle> OpenBundle(std::string name, std::string bytes) {
    return Open(std::move(name), std::move(bytes));
}
Ref<Bundle> OpenBundleFile(std::string name, const std::filesystem::path& file) {
    return Open(std::move(name), file);
}

Ref<Template> FindLevel(std::string_view name) {
    // Built-in levels win over bundles, and earlier opened bundles over later ones. "Tower" is
    // looked for as "Levels/Tower" here but as "Tower" in bundles, which have no folders.
    if (Ref<Template> builtIn = Assets::Load<Template>("Levels/" + std::string(name))) return builtIn;
    for (auto& bundle : Loaded()) {
        if (Ref<Template> level = bundle->Load<Template>(name)) return level;
    }
    return {};
}
