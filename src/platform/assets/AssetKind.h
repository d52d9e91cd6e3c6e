#pragma once

#include "platform/assets/Asset.h"

// How the files of one ending become assets. Each module that has a kind of asset registers it:
//
//     ASSET_KIND(".png", ReadTexture)

struct AssetSource {
    std::string name; // without folder and ending
    std::string bytes;
    // Another file that lies beside this one, by its full name; none when there is none.
    std::function<std::optional<std::string>(std::string_view fileName)> beside;
};

// None, with a log line, for bytes that are no such asset. Nothing here may raise or hang on hostile bytes.
using AssetReader = std::unique_ptr<Asset> (*)(const AssetSource& source);

bool RegisterAssetKind(std::string_view ending, AssetReader reader);

#define ASSET_KIND(Ending, Reader)                                                                           \
    [[maybe_unused]] static const bool registered##Reader = RegisterAssetKind(Ending, Reader);
