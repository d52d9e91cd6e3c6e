#pragma once

// What the game is made of beside code: templates of windows and heroes, pictures, sounds, texts, fonts. An
// asset is loaded once and shared; it is kept as long as somebody refers to it or its bundle is loaded.

class Object;

class Asset : public Referable {
public:
    virtual ~Asset() = default;

    const std::string& Name() const { return m_name; }

protected:
    explicit Asset(std::string name) : m_name(std::move(name)) {}

private:
    friend struct AssetStore; // lets go of unloaded assets

    std::string m_name;
};

// Says whether an asset is of the kind that is asked for.
using AssetTest = bool (*)(const Asset& asset);
template <class T> bool IsKind(const Asset& asset) {
    if constexpr (std::same_as<T, Asset>)
        return true;
    else
        return dynamic_cast<const T*>(&asset) != nullptr;
}

// An object with all that is below it, of which the game makes copies. Changing the root changes later
// copies.
class Template : public Asset {
public:
    Template(std::string name, std::unique_ptr<Object> root);
    ~Template() override;

    Ref<Object> Root() const;

private:
    std::unique_ptr<Object> m_root;
};

// Bytes, or a UTF-8 text.
class TextAsset : public Asset {
public:
    TextAsset(std::string name, std::string bytes) : Asset(std::move(name)), m_bytes(std::move(bytes)) {}

    const std::string& Bytes() const { return m_bytes; }
    // Without a leading byte order mark.
    std::string_view Text() const;

private:
    std::string m_bytes;
};
