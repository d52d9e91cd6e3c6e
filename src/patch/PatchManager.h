#pragma once

#include "patch/AssetBundleInfo.h"
#include "platform/scene/Object.h"
#include "ui/commands/eCmd.h"

// Sees to it that this device has all content that the server lists, before the game starts: it asks before a
// download, shows how far it is in CpUI_Patch, and then lets the game go on.

class PatchManager : public Component {
public:
    // Where the content servers are: settings of the edition, unless the game was started with another one.
    // The second one is Brazil's. Empty stands for the folder that the content builder fills.
    static inline std::string STR_CDN_URL, STR_VRQ_CDN_URL;

    static Ref<PatchManager> Instance() { return m_This; }
    // Where the game goes on when all content is there; Main says it.
    static inline void (*OnReady)() = [] {};

    // After the splash. Nothing happens while it is at work, or once the game is initialised.
    static void Begin();
    // After a failure that the player was told of.
    void ProcReStartPatch();
    // The player has agreed.
    Task scDownloadPatch();

    // The file that says which version of the game the server's content is for.
    static std::string VERSION_URL();
    // The folder of the bundles, and that of those that a full package was made from.
    static std::string STR_PATCH_URL();
    static std::string STR_CONTROL_FILE_FULL_BUILD_URL();
    static constexpr std::string_view STR_BUNDLE_CONTROL_FILE_NAME = "bundleControlFile.txt";

    // Its own texts, for the game's aren't there yet.
    static std::string_view KWResourceDown();
    static std::string_view KWStoreUpdate();
    static std::string_view KWNetworkCheck();
    static std::string_view KWNoRoom();
    static std::string_view KWUnreadable();
    static std::string_view KWNoContent(); // one of both, by what has failed
    static std::string_view KWOK();
    static std::string_view KWLoading(); // empty where each step has its own words
    static std::string_view KWOnlyOnce();
    // Tell the player that the network fails, that the device is full, or that it can't give back what the
    // game has stored there.
    static void ShowNetworkCheck();
    static void ShowNoRoom();
    static void ShowUnreadable();

    void OnCreated() override;

private:
    struct Patching;
    // What the player is told when a run of the patcher has ended before its aim.
    struct Question {
        std::string_view strText;
        eCmd command = eCmd::CloseMsgBox;
    };

    // The question comes when all is over, so that its answer can begin the next run.
    Task Run(Task work);

    Task ProcStartPatch();
    Task StartPatch();
    Task ClientVersionCheck();
    Task DownLoadControlFileInfo();
    Task CompareVersionInfo();
    Task LoadFromCacheOrDownload();
    Task LoadCaching();
    Task LoadAll(List<AssetBundleInfo>* aInfo, std::string_view strMsg, bool bDownLoad);

    static bool IsBusy();
    void LookForPackage();
    static void ShowGauges(bool bShow);
    static bool ReadVersionFile(std::string_view strFile);
    bool ReadControlFile(std::string_view strFile);

    static inline Ref<PatchManager> m_This;
    static inline bool m_bPatching = false;
    static inline bool m_bReady = false; // all content is there, and the game goes on
    static inline int m_nVersion = 0;
    // False while the bundles that came with the application go into the cache.
    static inline bool m_bDownload = true;

    Question m_Question;
    bool m_bPackageLookedFor = false;
    bool m_bControlFileRead = false;
    Task m_Opening;
    List<AssetBundleInfo> m_aBundleInfo; // in the cache, once they have been compared
    List<AssetBundleInfo> m_aLoad;       // to be fetched
};
