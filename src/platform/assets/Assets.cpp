#include "platform/assets/Assets.h"

#include "platform/assets/AssetKind.h"
#include "platform/assets/Bundle.h"
#include "platform/scene/Object.h"

Template::Template(std::string name, std::unique_ptr<Object> root)
    : Asset(std::move(name)), m_root(std::move(root)) {}
std::string_view TextAsset::Text() const {
    std::string_view text = m_bytes;
    if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);
    return text;
}

Template::~Template() = default;
Ref<Object> Template::Root() const { return m_root.get(); }

bool RegisterAssetKind(std::string_view, AssetReader) { return true; }

Ref<Asset> AssetForField(std::string_view path) { return Assets::Load(path); }

Ref<Object> Copy(const Ref<Asset>& asset) {
    Ref<Template> made = As<Template>(asset);
    return made ? Copy(made->Root()) : nullptr;
}

Ref<Template> FindLevel(std::string_view name) {
    return Assets::Load<Template>("Levels/" + std::string(name));
}

namespace Assets {

Ref<Asset> Load(std::string_view) { return {}; }

}
