/*
 * Draws one texture as a single rectangle over the widget's area. A material, if there is one,
 * shifts and scales the part shown, colours it and sets the blending.
 */
#include "platform/ui/Picture.h"

#include "platform/ui/WidgetLook.h"

REGISTER(Picture)

void Picture::SetTexture(const Ref<Texture>& texture) {
    m_texture = texture;
    Changed();
}

void Picture::SetMaterial(const Ref<Material>& material) {
    m_material = material;
    Changed();
}

void Picture::SetPart(const Rect& part) {
    m_part = part;
    Changed();
}

// Null when neither the material nor the picture has a texture; then nothing is drawn and
// SetNaturalSize leaves the size alone.
Ref<Texture> Picture::Shown() const {
    Ref<Texture> texture = m_material ? m_material->TextureOf() : nullptr;
    return texture ? texture : m_texture;
}

void Picture::SetNaturalSize() {
    Ref<Texture> texture = Shown();
    if (!texture) return;
    SetWidth(static_cast<float>(texture->Width()));
    SetHeight(static_cast<float>(texture->Height()));
}

void Picture::Fill(WidgetLook& look) const {
    Ref<Texture> texture = Shown();
    if (!texture) return;
    Rect part = m_part;
    Color color = Tint();
    Blend2D blend = Blend2D::Alpha;
    if (m_material) {
        Vec2 offset = m_material->OffsetOf(), scale = m_material->ScaleOf();
        // The part lies within the material's own: with offset 0.5 and scale 0.5, an x of 0.2
        // becomes 0.6 and a width of 0.4 becomes 0.2.
        part = {offset.x + part.x * scale.x, offset.y + part.y * scale.y, part.width * scale.x,
                part.height * scale.y};
        color = color * m_material->ColorOf();
        blend = m_material->UsedShader()->Blend();
    }
    // The part counts from the lower edge, the look from the upper one: y 0 with height 0.25
    // becomes 0.75.
    look.Add(texture, LocalArea(), {part.x, 1 - part.y - part.height, part.width, part.height}, color, blend);
}
