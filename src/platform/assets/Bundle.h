#pragma once

#include "platform/assets/Assets.h"

// A package of assets that the game has downloaded. Unloading it also unloads every asset that came from it.

struct AssetStore;

class Bundle : public Referable {
public:
    Bundle(std::string name, std::shared_ptr<AssetStore> assets);
    ~Bundle();

    const std::string& Name() const { return m_name; }

    // By name without extension. None when there is none, or when it is of another kind.
    Ref<Asset> Load(std::string_view name, AssetTest fits = IsKind<Asset>);
    template <class T> Ref<T> Load(std::string_view name) { return As<T>(Load(name, IsKind<T>)); }
    AssetLoading LoadInBackground(std::string_view name);

    // This bundle and all its assets read as none from here on.
    void Unload();

private:
    std::string m_name;
    std::shared_ptr<AssetStore> m_assets;
};

// A bundle is a zip archive without folders. None, with a log line, when the bytes or the file are no sound
// one.
Ref<Bundle> OpenBundle(std::string name, std::string bytes);
Ref<Bundle> OpenBundleFile(std::string name, const std::filesystem::path& file);
// The bytes of a bundle with these files, by full name; equal files give equal bytes.
std::string MakeBundle(const std::map<std::string, std::string>& files);

// A level's template, from the built-in folder "Levels" or from any loaded bundle.
Ref<Template> FindLevel(std::string_view name);
