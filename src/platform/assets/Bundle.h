#pragma once

#include "platform/assets/Assets.h"

// A package of assets that the game has downloaded. Unloading it also unloads every asset that came from it.

class Bundle : public Referable {
public:
    virtual ~Bundle() = default;

    virtual const std::string& Name() const = 0;

    // By name without extension. None when there is none, or when it is of another kind.
    virtual Ref<Asset> Load(std::string_view name) = 0;
    template <class T> Ref<T> Load(std::string_view name) { return As<T>(Load(name)); }
    virtual AssetLoading LoadInBackground(std::string_view name) = 0;

    // This bundle and all its assets read as none from here on.
    virtual void Unload() = 0;
};

// Opens a bundle from its bytes; none, with a log line, when they are no sound bundle.
Ref<Bundle> OpenBundle(std::string name, std::string bytes);

// A level's template, from the built-in folder "Levels" or from any loaded bundle.
Ref<Template> FindLevel(std::string_view name);
