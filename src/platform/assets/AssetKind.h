#pragma once

#include "platform/assets/Asset.h"

// How the files of one ending become assets. Each module that has a kind of asset registers it; every other
// file is a text asset.
//
//     ASSET_KIND(".png", ReadTexture)

struct AssetSource {
    std::string name; // without folder and ending
    std::string file; // for log lines
    std::string bytes;
    // Another file that lies beside this one, by its full name; none when there is none.
    std::function<std::optional<std::string>(std::string_view fileName)> beside;
};

// An asset that another one names, in a template's field or in its own file. It is looked for beside the file
// that is being read, which means in the same bundle, then by its whole built-in path, then among the shared
// looks. None when there is none; raises for one that is itself waiting for this file.
Ref<Asset> AssetForField(std::string_view path, AssetTest fits = IsKind<Asset>);

// Raises for bytes that are no such asset: the reason is logged with the file's name, and there is none. Must
// not hang or take endless memory, whatever the bytes are.
using AssetReader = std::unique_ptr<Asset> (*)(const AssetSource& source);

// In place of the reader that the ending had.
bool RegisterAssetKind(std::string_view ending, AssetReader reader);

#define ASSET_KIND(Ending, Reader)                                                                           \
    [[maybe_unused]] static const bool registered##Reader = RegisterAssetKind(Ending, Reader);
