#pragma once

#include "platform/tasks/Task.h"

// One bundle of the server's list.

class AssetBundleInfo {
public:
    // A bundle is called after its file, without the ending of eight characters.
    static constexpr std::size_t EndingLength = 8;

    AssetBundleInfo(std::string strAssetName, int nVersion);

    // From the content server or, without bDownLoad, from the application's package; but always from the
    // cache when that has it. Tries once. m_bLoadComplete says whether the game has the bundle now.
    Task LoadFromCacheOrDownload(bool bDownLoad);

    std::string ServerAddress() const;

    int m_nVersion;
    std::string m_strAssetName;
    std::string m_strAssetBundleName;
    bool m_bLoadComplete = false;
};
