/*
 * Finds assets in registered bundles or in the built-in folders. AddBundle has to come before
 * loading from a bundle. LoadAsync puts its result into m_mapAsyncRes, which Load, and through it
 * Instantiate, asks first; what Load itself fetches isn't added there.
 */
#include "core/resources/ResourceMgr.h"

#include "core/debug/CpDebug.h"
#include "platform/scene/Object.h"

namespace {

Map<std::string, Ref<Bundle>> m_mapAssetBundle;
Map<std::string, Ref<Asset>> m_mapAsyncRes; // by path and name, with nothing between them

std::string Joined(std::string_view strPath, std::string_view strName) {
    return std::string(strPath).append(strName);
}

Ref<Bundle> FindBundle(std::string_view strBundleName, std::string_view strAssetName) {
    // Looked up in lower case, while AddBundle stores the name as given: a bundle has to be
    // registered in lower case to be found here.
    if (const Ref<Bundle>* bundle = m_mapAssetBundle.Find(ToLower(strBundleName))) return *bundle;
    CpDebug::Log(fmt::format("Cant Find Resource >> {} - {}", strBundleName, strAssetName));
    return {};
}

void LogMiss(std::string_view strAssetName) {
    CpDebug::Log(fmt::format("LoadResource Fail : {}", strAssetName));
}

}

namespace ResourceMgr {

// "UI" becomes "Prefabs/UI/", while a name outside the list, say "Sound", becomes "Sound/".
std::string MakePath(std::string_view strPath) {
    constexpr std::string_view prefabs[] = {"Unit", "UI", "Effect"};
    bool isPrefab = std::find(std::begin(prefabs), std::end(prefabs), strPath) != std::end(prefabs);
    return fmt::format("{}{}/", isPrefab ? "Prefabs/" : "", strPath);
}

Ref<Asset> Load(std::string_view strPath, std::string_view strName, eLoadType type) {
    if (const Ref<Asset>* known = m_mapAsyncRes.Find(Joined(strPath, strName)); known && *known)
        return *known;
    switch (type) {
    case eLoadType::AssetBundle: return LoadResource(strName, strPath);
    case eLoadType::Resource: return Assets::Load(Joined(MakePath(strPath), strName));
    default: return {};
    }
}

Ref<Asset> LoadResource(std::string_view strAssetName, std::string_view strBundleName, AssetTest fits) {
    Ref<Bundle> bundle = FindBundle(strBundleName, strAssetName);
    if (!bundle) return {};
    Ref<Asset> asset = bundle->Load(strAssetName, fits);
    if (!asset) LogMiss(strAssetName);
    return asset;
}

Ref<Object> Instantiate(std::string_view strPath, std::string_view strName, eLoadType type) {
    Ref<Asset> asset = Load(strPath, strName, type);
    if (!asset) CpDebug::Log(fmt::format("[RESOURCE LOAD FAIL]: {}/{}", strPath, strName));
    return Copy(asset);
}

// Takes its strings by value, because it goes on after the caller's own may be gone.
Task LoadAsync(std::string strPath, std::string strName, eLoadType type) {
    std::optional<AssetLoading> loading;
    if (type == eLoadType::Resource)
        loading = Assets::LoadInBackground(Joined(MakePath(strPath), strName));
    else if (type == eLoadType::AssetBundle) {
        if (Ref<Bundle> bundle = FindBundle(strPath, strName)) loading = bundle->LoadInBackground(strName);
    }
    // Nothing to wait for: the bundle is missing or the type is neither of the two.
    if (!loading) co_return;
    co_await *loading;
    if (!loading->Result()) {
        LogMiss(strName);
        co_return;
    }
    // The key is built from the bare path, without MakePath, just as Load asks for it.
    m_mapAsyncRes.insert_or_assign(Joined(strPath, strName), loading->Result());
    co_await NextFrame();
}

void AddBundle(std::string_view bundleName, const Ref<Bundle>& bundle) {
    // The old bundle has to go first: emplace leaves an existing entry as it is, and the new
    // bundle would be dropped.
    DestroyAssetBundle(bundleName);
    m_mapAssetBundle.emplace(bundleName, bundle);
}

void DestroyAssetBundle(std::string_view strBundleName) {
    auto found = m_mapAssetBundle.find(strBundleName);
    if (found == m_mapAssetBundle.end()) return;
    if (found->second) found->second->Unload();
    m_mapAssetBundle.erase(found);
    // Removes the entries that are empty once the bundle is unloaded; assets that still exist
    // stay.
    std::erase_if(m_mapAsyncRes, [](const auto& entry) { return !entry.second; });
}

// Passes a copy of the name, since the entry that holds it is erased during the call.
void DestroyAllBundles() {
    while (!m_mapAssetBundle.empty()) DestroyAssetBundle(std::string(m_mapAssetBundle.begin()->first));
}

}
