#include "platform/render/Renderer.h"

#include "platform/render/Camera.h"

namespace {

List<Ref<Material>> CopiesOf(const List<Ref<Material>>& materials) {
    List<Ref<Material>> copies;
    for (const Ref<Material>& material : materials) copies.push_back(Material::CopyOf(material));
    return copies;
}

// The panel of the window in which an object stands.
const Drawable* PanelAbove(const Object& object) {
    for (Ref<Object> above = object.Parent(); above; above = above->Parent()) {
        for (const Component* component : above->Components()) {
            auto* drawable = dynamic_cast<const Drawable*>(component);
            if (drawable && !dynamic_cast<const Renderer*>(component)) return drawable;
        }
    }
    return nullptr;
}

}

Renderer::Renderer(const Renderer& original)
    : Fadeable(original), Drawable(original),
      m_materials(original.m_ownsMaterials ? CopiesOf(original.m_materials) : original.m_materials),
      m_sortingOrder(original.m_sortingOrder), m_ownsMaterials(original.m_ownsMaterials) {}

void Renderer::SetMaterials(List<Ref<Material>> materials) {
    m_materials = std::move(materials);
    m_ownsMaterials = false;
}

const List<Ref<Material>>& Renderer::OwnMaterials() {
    if (!m_ownsMaterials) m_materials = CopiesOf(m_materials);
    m_ownsMaterials = true;
    return m_materials;
}

Ref<Material> Renderer::OwnMaterial() { return m_materials.empty() ? nullptr : OwnMaterials().front(); }

float Renderer::Alpha() const {
    for (const Ref<Material>& material : m_materials) {
        if (material) return material->ColorOf().a;
    }
    return 1;
}

void Renderer::SetAlpha(float alpha) {
    for (const Ref<Material>& material : OwnMaterials()) {
        if (!material) continue;
        Color color = material->ColorOf();
        color.a = alpha;
        material->SetColor(Material::MainColor, color);
    }
}

DrawOrder Renderer::OrderIn(const Camera& camera) const {
    DrawOrder order{.sorting = m_sortingOrder, .distance = camera.DistanceTo(Owner().WorldPosition())};
    for (const Ref<Material>& material : m_materials) {
        if (!material || !material->DrawQueue()) continue;
        order.queue = *material->DrawQueue();
        return order;
    }
    // In a window, what has no place of its own stands just before the panel that it belongs to.
    const Drawable* panel = camera.FlatHeight() > 0 && !m_sortingOrder ? PanelAbove(Owner()) : nullptr;
    if (!panel) return order;
    DrawOrder behind = panel->OrderIn(camera);
    return {behind.sorting, behind.queue + 1, order.distance};
}
