/*
 * Finds which part of which texture to show, from the atlas or else from the first material, and
 * lays it as a flat shape into the object's space. Draw is a row of one. DrawRow makes the
 * corners, tints them and gives them to the material or, without one, straight to the canvas.
 */
#include "platform/render/ScenePicture.h"

#include "platform/render/Camera.h"
#include "platform/render/FlatShape.h"

REGISTER(ScenePicture)

void ScenePicture::SetPicture(Ref<Atlas> atlas, std::string name) {
    m_atlas = std::move(atlas);
    m_picture = std::move(name);
}

std::optional<ScenePicture::Source> ScenePicture::Shown() const {
    if (m_atlas) {
        const AtlasPicture* picture = m_atlas->Find(m_picture);
        if (!picture || !m_atlas->Page()) return {};
        return Source{m_atlas->Page(), picture->area, picture->NaturalSize()};
    }
    Ref<Texture> texture = Look() ? Look()->TextureOf() : nullptr;
    if (!texture) return {};
    Vec2 size(texture->Width(), texture->Height());
    return Source{texture, {0, 0, size.x, size.y}, size};
}

Vec2 ScenePicture::Size() const {
    constexpr float pixelsPerUnit = 100;
    if (m_size != Vec2(0)) return m_size;
    std::optional<Source> shown = Shown();
    return shown ? shown->size / pixelsPerUnit : Vec2(0);
}

void ScenePicture::Draw(Canvas& canvas, const Camera& camera) { DrawRow(canvas, camera, 0, 1); }

void ScenePicture::DrawRow(Canvas& canvas, const Camera& camera, int first, int count) const {
    std::optional<Source> shown = Shown();
    if (!shown || m_color.a <= 0) return;
    if (m_oneSided && Owner().ToLocal(camera.Owner().WorldPosition()).z > 0) return;
    // With the pivot at 0.5 and a size of 4 by 2 the corner lies at -2, -1, which puts the object
    // in the middle.
    Vec2 size = Size(), corner = -m_pivot * size;
    FlatShape shape({corner.x, corner.y, size.x, size.y}, Owner().WorldMatrix(), camera, first, count);

    Color color = m_color * LightFor(camera);
    Vec2 page(shown->texture->Width(), shown->texture->Height());
    for (Vertex& vertex : shape.vertices) {
        // From fractions of the picture to fractions of the page: one that starts at 128 and is 64
        // wide on a page of 512 runs from 0.25 to 0.375.
        vertex.uv =
            (Vec2(shown->area.x, shown->area.y) + vertex.uv * Vec2(shown->area.width, shown->area.height)) /
            page;
        vertex.color = color;
    }
    if (Look())
        Look()->Draw(canvas, std::move(shape.vertices), shape.indices, m_atlas ? shown->texture : nullptr);
    else
        canvas.Draw(shown->texture, shape.vertices, shape.indices, Blend2D::Alpha);
}
