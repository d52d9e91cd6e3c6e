#pragma once

#include "platform/assets/Bundle.h"
#include "platform/tasks/Task.h"

// Where the game gets its assets: from the folders that ship with it or from the bundles that the patcher has
// downloaded.
//
//     ResourceMgr::Instantiate("UI", "pf_Store", eLoadType::AssetBundle)

enum class eLoadType { Resource, AssetBundle, CNT };

namespace ResourceMgr {

// In a bundle, the path is the bundle's name in any case. None when there is no such asset; only a miss in a
// bundle stands in the developer log.
Ref<Asset> Load(std::string_view strPath, std::string_view strName, eLoadType type);
Ref<Asset> LoadResource(std::string_view strAssetName, std::string_view strBundleName,
                        AssetTest fits = IsKind<Asset>);

// A new object made from a template; none, with a line in the developer log, when there is no such template.
Ref<Object> Instantiate(std::string_view strPath, std::string_view strName, eLoadType type);

// Loads it while the game goes on. Load finds it at once from then on, for as long as its bundle is loaded.
Task LoadAsync(std::string strPath, std::string strName, eLoadType type);

// From here on this bundle's assets are found, under a name in lower case. It takes the place of an earlier
// one, which is unloaded.
void AddBundle(std::string_view bundleName, const Ref<Bundle>& bundle);
// Unloads the bundle and all that came from it. The name must be the very one that it was added under.
void DestroyAssetBundle(std::string_view strBundleName);
void DestroyAllBundles();

// The built-in folder for a path.
std::string MakePath(std::string_view strPath);

}
