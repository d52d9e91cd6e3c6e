#pragma once

#include "platform/render/Renderer.h"

// A flat picture in the world: a backdrop, a tree, a shadow on the ground. It shows a picture of an atlas or,
// without an atlas, the texture of its material. It faces along its object's z axis and turns, mirrors and
// grows with it.

class ScenePicture : public Renderer {
public:
    // An empty or unknown name draws nothing.
    void SetPicture(Ref<Atlas> atlas, std::string name);
    const std::string& PictureName() const { return m_picture; }

    Color Tint() const { return m_color; }
    void SetTint(const Color& color) { m_color = color; }
    float Alpha() const override { return m_color.a; }
    void SetAlpha(float alpha) override { m_color.a = alpha; }
    Kind FadeKind() const override { return Kind::Picture; }

    // In units of its object; without a size of its own a hundredth of the picture's.
    Vec2 Size() const;
    void SetSize(Vec2 size) { m_size = size; }
    // Isn't there for whoever stands behind it, where it would be mirrored: a wall that hides no fight.
    void SetOneSided(bool oneSided) { m_oneSided = oneSided; }

    void Draw(Canvas& canvas, const Camera& camera) override;

    FIELDS(Inherited<Renderer>(this), m_atlas, m_picture, m_color, m_size, m_pivot, m_oneSided)

protected:
    // So many times side by side, the first one so many widths to the right of its place.
    void DrawRow(Canvas& canvas, const Camera& camera, int first, int count) const;

private:
    // What is shown of which texture, in pixels from the upper left; none when there is nothing to show.
    struct Source {
        Ref<Texture> texture;
        Rect area;
        Vec2 size; // natural, a hundred to a unit of its object
    };
    std::optional<Source> Shown() const;

    Ref<Atlas> m_atlas;
    std::string m_picture;
    Color m_color;
    Vec2 m_size{0};
    Vec2 m_pivot{0.5f}; // the point that lies on the object, in fractions from the lower left
    bool m_oneSided = false;
};
