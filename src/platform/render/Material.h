#pragma once

#include "platform/render/Canvas.h"

// The look of what is drawn in the world and of pictures in windows: a shader, found by its name, and the
// colours, numbers and textures that it uses, found by theirs. Heroes glow, fade and turn to shadows by them.

// How something is drawn. There is one for every name that the game asks for.
class Shader : public Referable {
public:
    // What the material's colour does.
    enum class ColorUse {
        Tint, // multiplies the picture, and its alpha makes it transparent
        Glow, // shines over the picture, by its alpha; the picture stays as solid as it is
    };

    // None for an unknown name.
    static Ref<Shader> Find(std::string_view name);

    Shader(std::string_view name, Blend2D blend, ColorUse colorUse, bool shines = false)
        : m_name(name), m_blend(blend), m_colorUse(colorUse), m_shines(shines) {}

    std::string_view Name() const { return m_name; }
    Blend2D Blend() const { return m_blend; }
    ColorUse UseOfColor() const { return m_colorUse; }
    // The light of the place makes no difference to it.
    bool Shines() const { return m_shines; }
    bool Has(std::string_view property) const;

private:
    std::string_view m_name;
    Blend2D m_blend;
    ColorUse m_colorUse;
    bool m_shines;
};

class Material : public Asset {
public:
    static constexpr std::string_view MainColor = "_Color";
    static constexpr std::string_view MainTexture = "_MainTex";

    // New ones live as long as somebody refers to them. None for none.
    static Ref<Material> Make(const Ref<Shader>& shader);
    static Ref<Material> CopyOf(const Ref<Material>& original);

    Material(std::string name, const Ref<Shader>& shader) : Asset(std::move(name)), m_shader(shader) {}

    Ref<Shader> UsedShader() const { return m_shader; }
    void SetShader(const Ref<Shader>& shader);

    // Its place in the drawing order, see DrawOrder; none when whoever draws it decides.
    std::optional<int> DrawQueue() const { return m_drawQueue; }
    void SetDrawQueue(int queue) { m_drawQueue = queue; }

    // Whether the shader uses it. A property that was never set is white, 0 or none.
    bool Has(std::string_view property) const { return m_shader->Has(property); }
    Color ColorOf(std::string_view property = MainColor) const;
    void SetColor(std::string_view property, const Color& color);
    float NumberOf(std::string_view property) const;
    void SetNumber(std::string_view property, float number);
    Ref<Texture> TextureOf(std::string_view property = MainTexture) const;
    void SetTexture(std::string_view property, const Ref<Texture>& texture);
    // Which part of the texture is shown: its lower left corner and its size, in widths and heights of the
    // texture.
    Vec2 OffsetOf(std::string_view property = MainTexture) const;
    void SetOffset(std::string_view property, Vec2 offset);
    Vec2 ScaleOf(std::string_view property = MainTexture) const;
    void SetScale(std::string_view property, Vec2 scale);

    // Draws triangles with this look; uv counts within the shown part of the texture. Another texture, such
    // as an atlas, can take the place of its own.
    void Draw(Canvas& canvas, std::vector<Vertex> vertices, std::span<const int> indices,
              const Ref<Texture>& instead = {}) const;

private:
    struct Property {
        std::optional<Color> color;
        float number = 0;
        Ref<Texture> texture;
        Vec2 offset{0};
        Vec2 scale{1};
    };
    const Property& Find(std::string_view name) const;
    Property& Change(std::string_view name);

    Ref<Shader> m_shader;
    std::optional<int> m_drawQueue;
    Map<std::string, Property> m_properties;
};
