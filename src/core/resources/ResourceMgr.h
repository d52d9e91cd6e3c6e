#pragma once

#include "platform/assets/Bundle.h"

// Where the game gets its assets: from the folders that ship with it or from the bundles that the patcher has
// downloaded.

enum class eLoadType { Resource, AssetBundle, CNT };

namespace ResourceMgr {

// In a bundle, the path is the bundle's name in any case. None when there is no such asset.
Ref<Asset> Load(std::string_view strPath, std::string_view strName, eLoadType type);

// A new object made from a template; none, with a line in the developer log, when there is no such template.
Ref<Object> Instantiate(std::string_view strPath, std::string_view strName, eLoadType type);

// From here on this bundle's assets are found.
void AddBundle(std::string_view bundleName, const Ref<Bundle>& bundle);

}
