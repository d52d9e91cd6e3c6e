/*
 * Carries the patcher from the opening scene to OnReady as a chain of tasks: version file, list of
 * bundles, comparison with the cache, loading. Each step awaits the next; one that can't go on
 * leaves its text in m_Question and returns, and Run shows it once the chain has unwound. With a
 * full package the chain goes round twice, first with m_bDownload false, then with it true. The
 * flags m_bPatching and m_bReady keep a second run out, and the two lists outlive a run so that
 * scDownloadPatch can go on from the question.
 */
#include "patch/PatchManager.h"

#include "core/Build.h"
#include "core/StartTimes.h"
#include "core/debug/CpDebug.h"
#include "core/resources/SoundMgr.h"
#include "patch/BundleList.h"
#include "patch/CpUI_Patch.h"
#include "platform/app/Folders.h"
#include "platform/assets/BundleCache.h"
#include "platform/assets/Transfer.h"
#include "platform/render/ParticleEffect.h"
#include "platform/settings/Settings.h"
#include "ui/MsgBox.h"
#include "ui/commands/Commands.h"

REGISTER(PatchManager)

// While one of these lives, no other run of the patcher begins.
struct PatchManager::Patching {
    // Bound to a scope, so the flag is cleared whichever co_return ends the run.
    Patching() { m_bPatching = true; }
    ~Patching() {
        m_bPatching = false;
        CpDebug::Log("[PATCH END]");
    }
};

static void OpenBox(std::string_view strText, eCmd command) {
    MsgBox::Open(eMsgBoxType::OneButton, strText, "default", command, eCmd::CloseMsgBox,
                 PatchManager::KWOK());
}

void PatchManager::ShowNetworkCheck() { OpenBox(KWNetworkCheck(), eCmd::CloseMsgBox); }
void PatchManager::ShowNoRoom() { OpenBox(KWNoRoom(), eCmd::CloseMsgBox); }
// Once the list of bundles has arrived the network did work, so the trouble is put down to the
// device. Without a manager, or before a list was read, the network gets the blame.
std::string_view PatchManager::KWNoContent() {
    return m_This && m_This->m_bControlFileRead ? KWUnreadable() : KWNetworkCheck();
}

void PatchManager::ShowUnreadable() { OpenBox(KWUnreadable(), eCmd::CloseMsgBox); }

static void ShowRetryButton(bool bShow) {
    if (CpUI_Patch::m_This) CpUI_Patch::m_This->m_goPatchOK->SetActive(bShow);
}

Task PatchManager::Run(Task work) {
    m_Question = {};
    {
        // The inner scope ends before the box opens. Were m_bPatching still set when the player
        // answers, scDownloadPatch would return at IsBusy and nothing would happen.
        Patching patching;
        co_await work;
    }
    // A step that has nothing to tell leaves the text empty, so an empty text means no box and no
    // retry button.
    if (m_Question.strText.empty()) co_return;
    // The button lies behind the box, for the player who closes that without an answer.
    ShowRetryButton(true);
    OpenBox(m_Question.strText, m_Question.command);
}

// Addresses

namespace {

bool IsTester() {
    return Build::TYPE() == eClientBuildType::TEST_SERVER || Build::TYPE() == eClientBuildType::TEST_BRAZIL;
}

// The result ends in a slash, which the callers rely on when they append names: "host/a" and
// "host/a/" both give "host/a/". With no address set it is the folder "server" next to the
// built-in one, as an absolute path.
std::string BaseAddress() {
    const std::string& strSet =
        Build::IsBrazilian() ? PatchManager::STR_VRQ_CDN_URL : PatchManager::STR_CDN_URL;
    if (!strSet.empty()) return strSet.ends_with('/') ? strSet : strSet + '/';
    return (std::filesystem::absolute(Folders::BuiltIn()).parent_path() / "server").string() + "/";
}

// Of this version of the game, so that each finds its own content.
std::string PackageKey() { return fmt::format("Patch{}", Build::VERSION()); }
std::string CacheClearedKey() { return fmt::format("PatchCacheCleared{}", Build::VERSION()); }

}

std::string PatchManager::VERSION_URL() {
    return fmt::format("{}Version_{}_{}.txt", BaseAddress(), IsTester() ? "TEST" : "ANDROID",
                       Build::VERSION());
}

// Testers are split once more here, while VERSION_URL has one "TEST" file for both kinds. Version
// 12 gives "KVM_ANDROID_12/" for players, and "KVM_TEST_SERVER_12/" for testers if INSIDETEST is
// 1.
std::string PatchManager::STR_PATCH_URL() {
    std::string_view strKind = !IsTester()                ? "ANDROID"
                               : Build::INSIDETEST() == 1 ? "TEST_SERVER"
                                                          : "TEST_ANDROID";
    return fmt::format("{}KVM_{}_{}/", BaseAddress(), strKind, Build::VERSION());
}

std::string PatchManager::STR_CONTROL_FILE_FULL_BUILD_URL() {
    return fmt::format("{}KVM_ANDROID_FULL_{}/", BaseAddress(), Build::VERSION());
}

// The opening

void PatchManager::OnCreated() {
    if (m_This) CpDebug::Log("오류: PatchManager 가 두개 생성되었습니다.");
    m_This = this;
    Owner().SurviveLevelLoads();
    // An address set before the manager is created wins over the build's setting.
    if (STR_CDN_URL.empty()) STR_CDN_URL = Build::Setting("CDN_URL");
    if (STR_VRQ_CDN_URL.empty()) STR_VRQ_CDN_URL = Build::Setting("VRQ_CDN_URL");
}

// Nothing here sets m_bReady back, so after a success no further run begins.
bool PatchManager::IsBusy() { return m_bPatching || m_bReady; }

// The manager must exist by now. m_bPatching stays false during the opening, so m_Opening is what
// stops a second call in those seconds.
void PatchManager::Begin() {
    if (!IsBusy() && !m_This->m_Opening) m_This->m_Opening = m_This->Start(m_This->ProcStartPatch());
}

Task PatchManager::ProcStartPatch() {
    // Not awaited, so that it works while the opening plays; CompareVersionInfo awaits an
    // inspection before it relies on the cache.
    BundleCache::Inspect(); // is over before the opening
    UIMgr::Show(eUI::Patch, CpUI_Patch::eUIState::CNT);
    SoundMgr::PlayBGM("05_Quorrin", 0.5f, eLoadType::Resource);
    co_await Seconds(1);
    SoundMgr::PlayUIEffectSound("EndlessEvent", 0, 1, -1, eLoadType::Resource);
    SoundMgr::PlayGameEffectSound("Sivra0_Skill_Hit", 1, 1, 1.5f, eLoadType::Resource);
    SoundMgr::PlayGameEffectSound("Keld0_Skill2_Hit", 2, 1, 1.5f, eLoadType::Resource);
    CpUI_Patch::Show(true, CpUI_Patch::eUIState::DownLoadAssetBundleVersionInfo);
    co_await Seconds(4);
    if (CpUI_Patch::m_This)
        for (const auto& effect : CpUI_Patch::m_This->m_goPatchEffect->GetAllBelow<ParticleEffect>())
            effect->Pause();
    StartTimes::Passed("opening");
    Start(StartPatch());
}

// What the server has

void PatchManager::ProcReStartPatch() { Start(StartPatch()); }

// The first start of a full package begins with what that brings along.
void PatchManager::LookForPackage() {
    // A retry must not look again. LoadCaching may have set m_bDownload to true without storing
    // the package key, and a second look would turn it back to false.
    if (std::exchange(m_bPackageLookedFor, true)) return;
    m_bDownload = Build::FULLPACKAGE() != 1 || Settings::Has(PackageKey());
    if (m_bDownload || Settings::Has(CacheClearedKey())) return;
    // Cleared once for each version, so a package pass that is broken off keeps what it has
    // stored. The key is written after the clearing; if the game ends in between, the next start
    // clears again.
    BundleCache::Clear();
    Settings::Set(CacheClearedKey(), 1);
}

Task PatchManager::StartPatch() {
    // 4 << 30 is 4294967296 bytes, more than a 32-bit int holds, hence the 64-bit type.
    constexpr std::int64_t GreatestCache = std::int64_t(4) << 30;
    if (IsBusy()) co_return;
    LookForPackage();
    CpDebug::Log("[PATCH START]");
    // CompareVersionInfo appends to m_aLoad, so a retry would list the same bundles twice if they
    // stayed.
    m_aBundleInfo.clear();
    m_aLoad.clear();
    BundleCache::SetGreatestSize(GreatestCache);
    co_await Run(ClientVersionCheck());
}

Task PatchManager::ClientVersionCheck() {
    if (!BundleCache::Ready()) {
        m_Question = {KWNoRoom()};
        co_return;
    }
    Log::Write("[ClientVersionCheck]:" + VERSION_URL());
    TextTransfer file = FetchText(VERSION_URL());
    co_await file;
    if (!file.Error().empty()) {
        Log::Warn("[ClientVersionCheck ERROR]:" + file.Error());
        co_await Seconds(2);
        m_Question = {KWNetworkCheck()};
        co_return;
    }
    if (!ReadVersionFile(file.Text())) {
        m_Question = {KWNetworkCheck()};
        co_return;
    }
    CpDebug::Log("DownLoad Comtplete : ClientVersionCheck");
    // A difference in either direction leads to the store: a build 12 is sent there by 13 and by
    // 11 alike.
    if (m_nVersion != Build::VERSION()) {
        m_Question = {KWStoreUpdate(), eCmd::GoogleStore};
        co_return;
    }
    CpDebug::Log("[EXE] [DownLoadControlFileInfo] From [ClientVersionCheck()]");
    co_await DownLoadControlFileInfo();
}

// The first number counts.
bool PatchManager::ReadVersionFile(std::string_view strFile) {
    // Lines without a number are passed over. If none has one, the result is still true and
    // m_nVersion keeps its earlier value, 0 at the start.
    for (const CBundleEntry& entry : ReadBundleList(strFile, "BundleName")) {
        if (entry.strVersion) return entry.ReadVersion(m_nVersion);
        CpDebug::Log("PatchManager: Error reading bundle control file! - Delete the current control file to "
                     "start over");
    }
    return true;
}

// Runs once for each pass, with m_bDownload choosing the folder. A failed fetch doesn't end the
// run: both callers come with empty lists, so the comparison finds nothing to load. A list that
// arrives with an unreadable number does end it.
Task PatchManager::DownLoadControlFileInfo() {
    TextTransfer file = FetchText((m_bDownload ? STR_PATCH_URL() : STR_CONTROL_FILE_FULL_BUILD_URL()) +
                                  std::string(STR_BUNDLE_CONTROL_FILE_NAME));
    co_await file;
    m_bControlFileRead = file.Error().empty();
    if (!m_bControlFileRead) {
        CpDebug::Log("[ERROR] DownLoadControlFileInfo :" + file.Error());
    } else if (!ReadControlFile(file.Text())) {
        m_Question = {KWNetworkCheck()};
        co_return;
    } else {
        Log::Write("DownLoad Comtplete : ControlFileInfo");
    }
    StartTimes::Passed("lists of the server");
    co_await CompareVersionInfo();
}

// An entry without a version is kept as version 0, one with an unreadable version ends the
// reading, and one whose name is shorter than EndingLength is left out.
bool PatchManager::ReadControlFile(std::string_view strFile) {
    m_aBundleInfo.clear();
    for (const CBundleEntry& entry : ReadBundleList(strFile, "BundleName:")) {
        int nVersion = 0;
        if (!entry.strVersion)
            Log::Warn(
                "CreateAssetBundles: Error reading bundle control file! - Delete the current control file "
                "to start over");
        else if (!entry.ReadVersion(nVersion))
            return false;
        if (entry.strAssetName.size() < AssetBundleInfo::EndingLength)
            Log::Warn(fmt::format("\"{}\" is no file of a bundle", entry.strAssetName));
        else
            m_aBundleInfo.emplace_back(entry.strAssetName, nVersion);
    }
    return true;
}

Task PatchManager::CompareVersionInfo() {
    CpUI_Patch::Show(true, CpUI_Patch::eUIState::CompareAssetBundleVersion);
    CpDebug::Log("CompareVersionInfo - Start");
    co_await BundleCache::Inspect();
    if (m_bDownload)
        for (const AssetBundleInfo& info : m_aBundleInfo)
            ResourceMgr::DestroyAssetBundle(info.m_strAssetBundleName);
    // The predicate also sorts: what isn't stored is copied to m_aLoad before it is erased here.
    // Of 12 bundles with 3 missing, 9 stay and 3 are to be fetched, none in both lists.
    std::erase_if(m_aBundleInfo, [this](const AssetBundleInfo& info) {
        bool bStored = BundleCache::IsStored(info.ServerAddress(), info.m_nVersion);
        if (bStored)
            BundleCache::MarkUsed(info.ServerAddress(), info.m_nVersion);
        else
            m_aLoad.push_back(info);
        return !bStored;
    });
    // The package pass asks nothing, as it doesn't load from the server. Otherwise the run ends
    // here and m_aLoad waits for the player's consent.
    if (!m_aLoad.empty() && m_bDownload) {
        m_Question = {KWResourceDown(), eCmd::PatchStart};
        co_return;
    }
    co_await LoadFromCacheOrDownload();
}

// Bringing it here

Task PatchManager::scDownloadPatch() {
    // Unlike StartPatch this leaves the lists alone, for they hold what the comparison found. A
    // second answer during the download ends here.
    if (IsBusy()) co_return;
    CpDebug::Log("[DOWNLOAD START]");
    ShowRetryButton(false);
    co_await Run(LoadFromCacheOrDownload());
}

Task PatchManager::LoadFromCacheOrDownload() {
    if (!m_aLoad.empty()) {
        CpUI_Patch::Show(true, CpUI_Patch::eUIState::AssetBundleDownLoading);
        co_await LoadAll(&m_aLoad, m_bDownload ? "DownLoad" : "Checking", m_bDownload);
    }
    CpUI_Patch::Show(true, CpUI_Patch::eUIState::LoadCaching);
    co_await LoadCaching();
}

// info refers into the list across the awaits, so the list must not grow or be cleared meanwhile;
// the busy flag keeps other runs from doing so. When m_bDownload is true, a bundle is tried until
// it is complete.
Task PatchManager::LoadAll(List<AssetBundleInfo>* aInfo, std::string_view strMsg, bool bDownLoad) {
    int nCount = static_cast<int>(aInfo->size());
    for (int i = 0; i < nCount; ++i) {
        AssetBundleInfo& info = (*aInfo)[i];
        bool bFromServer = bDownLoad;
        for (int nFailures = 0; !info.m_bLoadComplete;) {
            CpUI_Patch::SetProgressStep(info.m_strAssetBundleName, i + 1, nCount, strMsg);
            // What is in the cache is there at once, and the next one needn't wait for another frame.
            Task attempt = Start(info.LoadFromCacheOrDownload(bFromServer));
            if (!info.m_bLoadComplete) co_await attempt;
            if (info.m_bLoadComplete) break;
            // What the package lacks comes from the server, in the pass for that.
            if (!m_bDownload) break;
            // After one failure the cache isn't relied on again, even in the "VersionCheck" pass,
            // which begins with it.
            bFromServer = true;
            // A connection that breaks again and again is nothing to keep quiet about.
            constexpr int QuietFailures = 3;
            // Failures while a box is open aren't counted, and the count starts anew with each
            // bundle. The box comes at the 3rd, 6th and 9th failure.
            if (!MsgBox::bShow() && ++nFailures % QuietFailures == 0) ShowNetworkCheck();
        }
    }
}

// Ends the chain if m_bDownload is true, else sends it round once more. What was in m_aLoad has
// been loaded already, so the bundles found in the cache are left for this pass.
Task PatchManager::LoadCaching() {
    co_await LoadAll(&m_aBundleInfo, "VersionCheck", false);
    ShowGauges(false);
    if (m_bDownload) {
        StartTimes::Passed("bundles");
        // Set before OnReady, so that IsBusy stays true without a gap when Patching ends and
        // clears its own flag.
        m_bReady = true;
        OnReady();
        CpDebug::Log("LoadCaching - End");
        co_return;
    }

    // The package is in the cache. Now for what has changed since it was made.
    if (m_bControlFileRead) Settings::Set(PackageKey(), Build::VERSION());
    // Has to come before the next DownLoadControlFileInfo, which would otherwise fetch the
    // package's list again and go round without end. The package key above is stored only if the
    // list was read; without it the next start repeats the package pass.
    m_bDownload = true;
    m_aBundleInfo.clear();
    m_aLoad.clear();
    CpUI_Patch::Show(true, CpUI_Patch::eUIState::DownLoadAssetBundleVersionInfo);
    ShowGauges(true);
    CpDebug::Log("[EXE] [DownLoadControlFileInfo] From [LoadCaching()]");
    co_await DownLoadControlFileInfo();
}

void PatchManager::ShowGauges(bool bShow) {
    if (!CpUI_Patch::m_This) return;
    CpUI_Patch::m_This->m_usCurrentAssetBundleGauge->SetActive(bShow);
    CpUI_Patch::m_This->m_usDataGauge->SetActive(bShow);
}

void Cmd_LI_StartPatch() { PatchManager::Begin(); }
