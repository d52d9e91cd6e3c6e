/*
 * Fetches one bundle through the cache, from the server or out of the package, and registers it
 * with ResourceMgr. A failure is logged and does not set m_bLoadComplete, so the caller decides
 * about another try.
 */
#include "patch/AssetBundleInfo.h"

#include "core/resources/ResourceMgr.h"
#include "patch/CpUI_Patch.h"
#include "patch/PatchManager.h"
#include "platform/app/Folders.h"
#include "platform/assets/BundleCache.h"
#include "ui/MsgBox.h"

// The name must have at least eight characters: "ui.archive" has ten and becomes "ui".
// m_strAssetName is declared before m_strAssetBundleName, so it is already filled when that one is
// cut from it.
AssetBundleInfo::AssetBundleInfo(std::string strAssetName, int nVersion)
    : m_nVersion(nVersion), m_strAssetName(std::move(strAssetName)),
      m_strAssetBundleName(m_strAssetName, 0, m_strAssetName.size() - EndingLength) {}

std::string AssetBundleInfo::ServerAddress() const { return PatchManager::STR_PATCH_URL() + m_strAssetName; }

static std::string PackageAddress(std::string_view strAssetName) {
    return fmt::format("jar:file://{}!/assets/{}", Folders::Package().string(), strAssetName);
}

Task AssetBundleInfo::LoadFromCacheOrDownload(bool bDownLoad) {
    constexpr float LongestStandstill = 7;
    // A box tells of the last failure, and the player may first do something about it.
    while (MsgBox::bShow()) co_await NextFrame();

    std::string strAddress = bDownLoad ? ServerAddress() : PackageAddress(m_strAssetName);
    BundleFetch fetch = BundleCache::Fetch(strAddress, m_nVersion);
    float fProgress = 0, fStandstill = 0;
    bool bConnected = true;
    // A download that is done but stands still below 1, as after a failure, stays in the loop
    // until more than seven seconds are over and the network box comes up. Loading from the
    // package has no such clock and ends with Done.
    while (!fetch.Done() || !bConnected) {
        if (bDownLoad) {
            bConnected = fetch.Progress() != fProgress || fetch.Progress() >= 1;
            fProgress = fetch.Progress();
            fStandstill = bConnected ? 0 : fStandstill + Clock::Delta();
            if (fStandstill > LongestStandstill) {
                PatchManager::ShowNetworkCheck();
                break;
            }
        }
        CpUI_Patch::SetCurrentAssetBundleProgress(fetch.Progress());
        co_await NextFrame();
    }

    if (!fetch.Result()) {
        Log::Warn("[ERROR]" + fetch.Error());
        if (bDownLoad && fetch.LacksRoom()) PatchManager::ShowNoRoom();
        co_return;
    }
    BundleCache::MarkUsed(strAddress, m_nVersion);
    ResourceMgr::AddBundle(m_strAssetBundleName, fetch.Result());
    m_bLoadComplete = true;
}
