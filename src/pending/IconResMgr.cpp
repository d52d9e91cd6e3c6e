/*
 * Loads an icon from its asset bundle by code and returns it as a texture.
 */
#include "core/resources/IconResMgr.h"

#include "core/resources/ResourceMgr.h"

Ref<Texture> IconResMgr::GetData(std::string_view bundleName, std::string_view Code) {
    return As<Texture>(ResourceMgr::Load(bundleName, Code, eLoadType::AssetBundle));
}
