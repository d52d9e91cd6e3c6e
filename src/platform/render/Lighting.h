#pragma once

#include "platform/scene/Object.h"

// The light of the place that the game is in. Scenery and figures are multiplied by it; the interface,
// effects and what shines by itself ("Custom/SelfIllumin") are not. A level brings its own as a LevelLight; a
// battle switches the baked light off to darken everything around a hero, and puts it back.

namespace Lighting {

// What the level's sun and lamps give, also called its light maps; none while it is switched off.
std::optional<Color> Baked();
void SetBaked(const std::optional<Color>& light);
// Counts only without the baked light.
Color Surrounding();
void SetSurrounding(const Color& light);

// What a picture in the world is multiplied by.
const Color& Tint();

}

// On a level's root, it is there as long as the level. Without one all is shown in its own colours.
class LevelLight : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;

    Color m_baked, m_surrounding;
    FIELDS(m_baked, m_surrounding)
};

// Colours the baked light, the more the stronger it is, but everybody keeps colours of his own. It shines
// along its object.
class Light : public Component {
public:
    Color Tint() const { return m_color; }
    void SetTint(const Color& color);
    float Intensity() const { return m_intensity; }
    void SetIntensity(float intensity);

    void OnEnabled() override;
    void OnDisabled() override;

    FIELDS(m_color, m_intensity)

private:
    Color m_color;
    float m_intensity = 1;
};
