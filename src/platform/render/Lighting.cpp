#include "platform/render/Lighting.h"

REGISTER(LevelLight)
REGISTER(Light)

namespace {

std::optional<Color> baked = Color();
Color surrounding;
Color tint;
List<Light*> shining;
const LevelLight* current = nullptr;

// Whenever something changes, so that a picture only reads it.
void FindTint() {
    constexpr float strongest = 0.4f; // in more of one colour, heroes could not be told apart
    tint = baked.value_or(surrounding);
    if (baked)
        for (const Light* light : shining)
            tint = tint * Blend(Color(), light->Tint(), std::min(light->Intensity(), strongest));
    tint.a = 1;
}

}

std::optional<Color> Lighting::Baked() { return baked; }
void Lighting::SetBaked(const std::optional<Color>& light) {
    baked = light;
    FindTint();
}

Color Lighting::Surrounding() { return surrounding; }
void Lighting::SetSurrounding(const Color& light) {
    surrounding = light;
    FindTint();
}

const Color& Lighting::Tint() { return tint; }

void LevelLight::OnEnabled() {
    current = this;
    Lighting::SetBaked(m_baked);
    Lighting::SetSurrounding(m_surrounding);
}

void LevelLight::OnDisabled() {
    // The next level's is there before this one goes.
    if (current != this) return;
    current = nullptr;
    Lighting::SetBaked(Color());
    Lighting::SetSurrounding(Color());
}

void Light::SetTint(const Color& color) {
    m_color = color;
    FindTint();
}
void Light::SetIntensity(float intensity) {
    m_intensity = intensity;
    FindTint();
}

void Light::OnEnabled() {
    shining.push_back(this);
    FindTint();
}
void Light::OnDisabled() {
    shining.Remove(this);
    FindTint();
}
