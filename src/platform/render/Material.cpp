/*
 * Describes how triangles are coloured and blended, and draws them so. Shaders come from a fixed
 * table; materials are read from XML files or made at run time by Make and CopyOf, which hand them
 * to Keep. A material stores its properties by name: getters go through Find, which adds nothing,
 * and setters through Change, which creates what is missing. Draw combines the shader's blending
 * with the main colour and texture, and adds a second pass for shaders whose colour glows.
 */
#include "platform/render/Material.h"

#include "platform/assets/AssetKind.h"
#include "platform/base/ReadValue.h"
#include "platform/scene/FieldKind.h"
#include "platform/tasks/Clock.h"

#include <pugixml.hpp>

namespace {

std::span<Shader> Shaders() {
    using enum Shader::ColorUse;
    // The array is static because Shader::Find hands out pointers to its entries, which materials
    // keep. The last value, where given, marks shaders that shine by themselves.
    static Shader all[] = {
        // Heroes and monsters
        {"Custom/BRDF", Blend2D::Alpha, Glow},
        {"Custom/RimLight", Blend2D::Alpha, Glow},
        {"Custom/SelfIllumin", Blend2D::Alpha, Glow, true},
        {"Custom/Transparent", Blend2D::Alpha, Tint},
        // Effects
        {"Custom/Particles", Blend2D::Add, Tint, true},
        {"Particles/Alpha Blended", Blend2D::Alpha, Tint, true},
        {"Mobile/Alpha Blended", Blend2D::Alpha, Tint, true},
        // Windows and scenery
        {"GUI/Text Shader", Blend2D::Alpha, Tint},
        {"Unlit/Transparent Colored", Blend2D::Alpha, Tint},
        {"Unlit/Cutout", Blend2D::Alpha, Tint},
        {"Unlit/Opaque", Blend2D::Opaque, Tint},
        {"Mobile/Opaque", Blend2D::Opaque, Tint},
    };
    return all;
}

// Those made at run time. In each frame that makes new ones, the ones that nobody refers to any more go.
List<std::unique_ptr<Material>> made;

// The list owns the material, and the returned reference is what keeps it from being tidied away.
// Tidying runs at most once a frame and must come before the new one is added: nobody refers to
// that one yet, so it would be erased at once.
Ref<Material> Keep(std::unique_ptr<Material> material) {
    static std::int64_t tidied = 0;
    if (std::exchange(tidied, Clock::Frame()) != Clock::Frame())
        std::erase_if(made, [](const std::unique_ptr<Material>& old) { return old->References() == 0; });
    made.push_back(std::move(material));
    return made.back().get();
}

// <Material shader="Custom/Transparent" _MainTex="Scenes/Oak" _Color="FFFFFF80"/>
std::unique_ptr<Asset> ReadMaterial(const AssetSource& source) {
    // Returns nullptr, which becomes the empty result, so that each failure can be logged and left
    // in one statement.
    auto refuse = [&](std::string_view why, std::string_view what) {
        Log::Error(fmt::format("Material {}: {} {}", source.name, why, what));
        return nullptr;
    };
    pugi::xml_document file;
    pugi::xml_parse_result parsed = file.load_buffer(source.bytes.data(), source.bytes.size());
    pugi::xml_node root = file.child("Material");
    // A file can parse well and still lack the root; the parser has no error to describe then, so
    // the message names the missing element.
    if (!parsed || !root) return refuse("no sound file:", parsed ? "no <Material>" : parsed.description());
    Ref<Shader> shader = Shader::Find(root.attribute("shader").value());
    if (!shader) return refuse("there is no shader", root.attribute("shader").value());

    auto material = std::make_unique<Material>(source.name, shader);
    // The shader has to be known before this loop, because Has asks it which names are allowed.
    // For example, _Shininess is refused with "Custom/Transparent", which doesn't glow, and one
    // refused attribute discards the whole material.
    for (const pugi::xml_attribute& attribute : root.attributes()) {
        std::string_view name = attribute.name(), text = attribute.value();
        if (name == "shader") continue;
        Color color;
        Vec2 pair;
        float number = 0;
        int queue = 0;
        if (name == Material::MainTexture)
            material->SetTexture(name, As<Texture>(AssetForField(text, IsKind<Texture>)));
        else if (name == Material::MainColor && ReadValue(text, color))
            material->SetColor(name, color);
        else if (name == "offset" && ReadValue(text, pair))
            material->SetOffset(Material::MainTexture, pair);
        else if (name == "scale" && ReadValue(text, pair))
            material->SetScale(Material::MainTexture, pair);
        else if (name == "queue" && ReadValue(text, queue))
            material->SetDrawQueue(queue);
        else if (material->Has(name) && ReadValue(text, number))
            material->SetNumber(name, number);
        else
            return refuse("wrong attribute", name);
    }
    return material;
}
ASSET_KIND(".material", ReadMaterial)

}

Ref<Shader> Shader::Find(std::string_view name) {
    for (Shader& shader : Shaders()) {
        if (shader.Name() == name) return &shader;
    }
    return {};
}

bool Shader::Has(std::string_view property) const {
    return property == Material::MainColor || property == Material::MainTexture ||
           (property == "_Shininess" && m_colorUse == ColorUse::Glow);
}

Ref<Material> Material::Make(const Ref<Shader>& shader) {
    if (!shader) return {};
    return Keep(std::make_unique<Material>(std::string(shader->Name()), shader));
}

// The copy takes over shader, drawing place and properties, so later changes to its colours leave
// the original as it was.
Ref<Material> Material::CopyOf(const Ref<Material>& original) {
    if (!original) return {};
    return Keep(std::make_unique<Material>(*original));
}

// Has, ColorOf and Draw use the shader without checking it, so none must not get in here.
// Properties stay when the shader changes, but the default of an unset main colour follows the new
// one.
void Material::SetShader(const Ref<Shader>& shader) {
    if (!shader) RaiseMissing(TypeName<Shader>());
    m_shader = shader;
}

// All unset names share one constant property with the defaults, so that asking for a property
// doesn't add it to the map.
const Material::Property& Material::Find(std::string_view name) const {
    static const Property unset;
    const Property* found = m_properties.Find(name);
    return found ? *found : unset;
}

Material::Property& Material::Change(std::string_view name) { return m_properties[std::string(name)]; }

Color Material::ColorOf(std::string_view property) const {
    // What nobody has coloured yet doesn't glow.
    bool glows = property == MainColor && m_shader->UseOfColor() == Shader::ColorUse::Glow;
    // Unset under "Custom/RimLight" gives alpha 0, and Draw leaves out the glow; under
    // "Unlit/Opaque" it gives plain white, which changes nothing when multiplied.
    return Find(property).color.value_or(Color{1, 1, 1, glows ? 0.0f : 1.0f});
}
void Material::SetColor(std::string_view property, const Color& color) { Change(property).color = color; }

float Material::NumberOf(std::string_view property) const { return Find(property).number; }
void Material::SetNumber(std::string_view property, float number) { Change(property).number = number; }

Ref<Texture> Material::TextureOf(std::string_view property) const { return Find(property).texture; }
void Material::SetTexture(std::string_view property, const Ref<Texture>& texture) {
    Change(property).texture = texture;
}

Vec2 Material::OffsetOf(std::string_view property) const { return Find(property).offset; }
void Material::SetOffset(std::string_view property, Vec2 offset) { Change(property).offset = offset; }

Vec2 Material::ScaleOf(std::string_view property) const { return Find(property).scale; }
void Material::SetScale(std::string_view property, Vec2 scale) { Change(property).scale = scale; }

// The vertices are taken by value because both passes change them in place.
void Material::Draw(Canvas& canvas, std::vector<Vertex> vertices, std::span<const int> indices,
                    const Ref<Texture>& instead) const {
    const Property& main = Find(MainTexture);
    Color color = ColorOf();
    bool glows = m_shader->UseOfColor() == Shader::ColorUse::Glow;
    for (Vertex& vertex : vertices) {
        if (!instead) {
            // With another texture the uv already counts within that one, so offset and scale
            // would move it to a wrong part.
            vertex.uv.x = main.offset.x + vertex.uv.x * main.scale.x;
            // The offset counts from the lower edge but uv.y runs downward, hence the two
            // reversals. With offset 0 and scale 0.5, y from 0 to 1 becomes 0.5 to 1, the lower
            // half.
            vertex.uv.y = 1 - main.offset.y - (1 - vertex.uv.y) * main.scale.y;
        }
        if (!glows) vertex.color = vertex.color * color;
    }
    const Ref<Texture>& texture = instead ? instead : main.texture;
    canvas.Draw(texture, vertices, indices, m_shader->Blend());
    // What shines by itself is seen as it is; more light would bleach it.
    if (!glows || m_shader->Shines() || color.a <= 0) return;
    constexpr float MostGlow = 0.35f; // under more of it the picture couldn't be recognised
    color.a = std::min(color.a, MostGlow);
    // The vertex colours weigh the glow too: a main alpha of 0.8 is cut to 0.35, and a vertex with
    // alpha 0.5 then glows with 0.175.
    for (Vertex& vertex : vertices) vertex.color = vertex.color * color;
    canvas.Draw(texture, vertices, indices, Blend2D::Add);
}
