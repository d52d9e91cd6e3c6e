/*
 * Puts the patch screen into its different states: checking versions, downloading, loading tables,
 * failing, choosing a language. The entries all go through Open, and whatever a state needs beyond
 * that, such as progress or a button, is set on the screen once it is up.
 */
#include "patch/CpUI_Patch.h"
#include "patch/PatchManager.h"
#include "tour/Windows.h"

using enum CpUI_Patch::eUIState;

// As the start does it.
static void Open(CpUI_Patch::eUIState state) {
    UIMgr::Show(eUI::Patch, CNT);
    // The version check comes first and the wanted state on top of it, so title-check shows the
    // same state twice.
    for (auto each : {DownLoadAssetBundleVersionInfo, state}) CpUI_Patch::Show(true, each);
}

static void ShowDownload() {
    Open(AssetBundleDownLoading);
    CpUI_Patch::SetProgressStep("uitexture_icon_item", 3, 12, "DownLoad");
    CpUI_Patch::SetCurrentAssetBundleProgress(0.6f);
}

static void ShowTables() {
    Open(AssetBundleDownLoading);
    // Loading tables borrows the downloading state, less the gauge of the current bundle.
    CpUI_Patch::m_This->m_usCurrentAssetBundleGauge->SetActive(false);
    CpUI_Patch::SetProgressStep("", 20, 36, "DataLoading");
}

static void ShowFailure() {
    Open(CompareAssetBundleVersion);
    CpUI_Patch::m_This->m_goPatchOK->SetActive(true);
}

static const Windows title{
    {"title-check", [] { Open(DownLoadAssetBundleVersionInfo); }},
    {"title-download", ShowDownload},
    {"title-tables", ShowTables},
    {"title-failure", ShowFailure},
    {"title-failure-told", [] { ShowFailure(), PatchManager::ShowNetworkCheck(); }},
    {"title-languages", [] { Open(Language), CpUI_Patch::OpenLanguage(); }},
};
static const OnScreen beforeAllElse{eUI::Patch, {"title"}};
static const BackLeads nowhere{{"title"}, {CpUI_Patch::IsShow}};
