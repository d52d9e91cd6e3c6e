#pragma once

#include "platform/render/Drawable.h"
#include "platform/render/Fadeable.h"
#include "platform/render/Material.h"

// Whatever is drawn outside of the widgets: pictures in the world, figures made of such, and effects.
// Each kind is a class of its own, so object.Get<ScenePicture>() tells them apart.

class Renderer : public Fadeable, public Drawable {
public:
    // Entries may be none. They are shared with other renderers until OwnMaterials is called.
    const List<Ref<Material>>& Materials() const { return m_materials; }
    void SetMaterials(List<Ref<Material>> materials);
    // The way to change them for this renderer alone: the first call replaces them with copies.
    const List<Ref<Material>>& OwnMaterials();
    // The first of them; none when there is none.
    Ref<Material> OwnMaterial();

    // Greater is nearer, whatever the distance.
    int SortingOrder() const { return m_sortingOrder; }
    void SetSortingOrder(int order) { m_sortingOrder = order; }

    // Those of the materials' colours.
    float Alpha() const override;
    void SetAlpha(float alpha) override;
    Kind FadeKind() const override { return Kind::Material; }

    int DrawnLayer() const override { return Owner().Layer(); }
    DrawOrder OrderIn(const Camera& camera) const override;

    void OnEnabled() override;
    void OnDisabled() override { Screen::Remove(*this); }

    FIELDS(m_materials, m_sortingOrder)

protected:
    Renderer() = default;
    Renderer(const Renderer& original);
    // The first material, which is all that a flat picture needs; may be none.
    Ref<Material> Look() const { return m_materials.empty() ? nullptr : m_materials.front(); }
    // What the light of the place makes of white; the colours of what is drawn are multiplied by it.
    Color LightFor(const Camera& camera) const;

private:
    // How solid it is drawn, 1 for wholly.
    float Opacity() const;

    List<Ref<Material>> m_materials;
    int m_sortingOrder = 0;
    bool m_ownsMaterials = false;
    Ref<PictureGroup> m_group; // may be none
};
