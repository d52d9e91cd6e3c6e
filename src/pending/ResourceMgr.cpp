/*
 * Finds assets by bundle and name, and makes copies of them on request. AddBundle fills a table
 * private to this file and Load searches it, so a bundle has to be added before its contents are
 * asked for. A failed Load is logged and gives an empty Ref, which the caller must check.
 */
#include "core/resources/ResourceMgr.h"

#include "core/debug/CpDebug.h"

static Map<std::string, Ref<Bundle>> bundles;

Ref<Asset> ResourceMgr::Load(std::string_view strPath, std::string_view strName, eLoadType) {
    // The path is lowered here while AddBundle keeps a name as given, so bundles must be added in
    // lower case: "UI/Icons" is looked up as "ui/icons".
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
    // Adding a name a second time replaces the earlier bundle.
    bundles.insert_or_assign(std::string(bundleName), bundle);
}

Ref<Object> ResourceMgr::Instantiate(std::string_view strPath, std::string_view strName, eLoadType type) {
    // The Resource type passes by the bundle table and asks Assets for one joined path, so "ui"
    // and "icon" become "ui/icon".
    Ref<Object> made = Copy(type == eLoadType::Resource ? Assets::Load(fmt::format("{}/{}", strPath, strName))
                                                        : Load(strPath, strName, type));
    if (!made) CpDebug::Log(fmt::format("[RESOURCE LOAD FAIL]: {}/{}", strPath, strName));
    return made;
}
