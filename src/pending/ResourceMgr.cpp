#include "core/resources/ResourceMgr.h"

#include "core/debug/CpDebug.h"

static Map<std::string, Ref<Bundle>> bundles;

Ref<Asset> ResourceMgr::Load(std::string_view strPath, std::string_view strName, eLoadType) {
    const Ref<Bundle>* bundle = bundles.Find(ToLower(strPath));
    if (!bundle) {
        CpDebug::Log(fmt::format("Cant Find Resource >> {} - {}", strPath, strName));
        return {};
    }
    Ref<Asset> asset = (*bundle)->Load(strName);
    if (!asset) CpDebug::Log(fmt::format("LoadResource Fail : {}", strName));
    return asset;
}

void ResourceMgr::AddBundle(std::string_view bundleName, const Ref<Bundle>& bundle) {
    bundles.insert_or_assign(std::string(bundleName), bundle);
}
