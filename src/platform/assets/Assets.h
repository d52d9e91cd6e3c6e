#pragma once

#include "platform/assets/Asset.h"

// The assets that ship inside the application, by their path without extension: "Prefabs/LogIn/Patch". Those
// that are downloaded come from bundles, see Bundle.h.

// An asset that is being loaded in the background; a task can wait for it.
class AssetLoading {
public:
    bool Done() const { return m_state->done; }
    // None before it is done, and when there is no such asset.
    Ref<Asset> Result() const { return m_state->result; }

    struct State {
        bool done = false;
        Ref<Asset> result;
    };
    explicit AssetLoading(std::shared_ptr<State> state) : m_state(std::move(state)) {}

private:
    std::shared_ptr<State> m_state;
};

namespace Assets {

// None when there is no such asset, or when it is of another kind. A miss is not logged.
Ref<Asset> Load(std::string_view path, AssetTest fits = IsKind<Asset>);
template <class T> Ref<T> Load(std::string_view path) { return As<T>(Load(path, IsKind<T>)); }
// Reads and unpacks the file while the game goes on.
AssetLoading LoadInBackground(std::string_view path);

// Keeps an asset that was made in code.
Ref<Asset> Add(std::unique_ptr<Asset> asset);

// Frees what no reference and no object uses.
void UnloadUnused();

}

// A template from its XML text; content/README.md tells how to write one. What is wrong in it is logged and
// left out; a text that is no XML gives none.
Ref<Template> ReadTemplate(std::string name, std::string text);

// A new object made from a template; none for none or for an asset of another kind.
Ref<Object> Copy(const Ref<Asset>& asset);
