#pragma once

#include "platform/render/Material.h"
#include "platform/ui/Widget.h"

// A texture of its own in a window: portraits, maps, item icons. A material can say how it is drawn.

class Picture : public Widget {
public:
    // A material with a texture of its own shows that one instead.
    Ref<Texture> UsedTexture() const { return m_texture; }
    void SetTexture(const Ref<Texture>& texture);
    Ref<Material> UsedMaterial() const { return m_material; }
    void SetMaterial(const Ref<Material>& material);
    // The part of the texture that is shown, 0 to 1 from its lower left corner. Beyond that the texture
    // repeats.
    Rect Part() const { return m_part; }
    void SetPart(const Rect& part);
    // Takes the size of the texture.
    void SetNaturalSize();

    FIELDS(Inherited<Widget>(this), m_texture, m_material, m_part)

protected:
    void Fill(WidgetLook& look) const override;

private:
    Ref<Texture> Shown() const;

    Ref<Texture> m_texture;
    Ref<Material> m_material;
    Rect m_part{0, 0, 1, 1};
};
