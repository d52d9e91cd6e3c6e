/*
 * Keeps a renderer's materials shared until somebody wants to change them, and works out how a
 * drawn thing is sorted, faded and lit. Enabling looks up the picture group above and puts the
 * object on the screen's list; for each camera the screen then asks OrderIn before it calls Draw.
 * SetAlpha goes through OwnMaterials, so fading one renderer leaves others with the same materials
 * as they were.
 */
#include "platform/render/Renderer.h"

#include "platform/render/Camera.h"
#include "platform/render/Lighting.h"
#include "platform/render/PictureGroup.h"

namespace {

List<Ref<Material>> CopiesOf(const List<Ref<Material>>& materials) {
    List<Ref<Material>> copies;
    for (const Ref<Material>& material : materials) copies.push_back(Material::CopyOf(material));
    return copies;
}

}

// Copies of an owner's materials are made again, so that neither renderer changes the other's. The
// group isn't taken along, as OnEnabled looks it up for the new object's own place.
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

void Renderer::OnEnabled() {
    m_group = Owner().GetAbove<PictureGroup>();
    Screen::Add(*this);
}

float Renderer::Opacity() const {
    bool fades = Look() && Look()->UsedShader()->UseOfColor() == Shader::ColorUse::Tint;
    return fades ? Look()->ColorOf().a : 1;
}

DrawOrder Renderer::OrderIn(const Camera& camera) const {
    DrawOrder order{.sorting = m_sortingOrder, .distance = camera.DistanceTo(Owner().WorldPosition())};
    if (m_group) {
        // Against everything else the parts sort by the distance of their group; their own
        // distance moves to distanceInGroup and decides among them alone.
        order.group = m_group.Get();
        order.groupOpacity = Opacity();
        order.distanceInGroup =
            std::exchange(order.distance, camera.DistanceTo(m_group->Owner().WorldPosition()));
    }
    if (camera.FlatHeight() > 0) order.queue = DrawOrder::NoQueue;
    // This comes after the rule for flat cameras, so a queue set in a material wins there too; of
    // several, the last counts.
    for (const Ref<Material>& material : m_materials) {
        if (material && material->DrawQueue()) order.queue = *material->DrawQueue();
    }
    return order;
}

Color Renderer::LightFor(const Camera& camera) const {
    bool isInterface = camera.FlatHeight() > 0;
    if (isInterface || (Look() && Look()->UsedShader()->Shines())) return Color();
    return Lighting::Tint();
}
