#pragma once

#include "platform/render/ScenePicture.h"

// Scenery that never ends, however far somebody walks: what places are made of.

// The same picture side by side along the x axis: a road, a hedge, a row of hills. It is drawn as far as the
// camera sees.
class EndlessPicture : public ScenePicture {
public:
    void Draw(Canvas& canvas, const Camera& camera) override;

    FIELDS(Inherited<ScenePicture>(this))
};

// What is too far away to come nearer: sky and horizon. The texture of its material is bent around the
// camera, as often as it takes.
class Panorama : public Renderer {
public:
    DrawOrder OrderIn(const Camera& camera) const override;
    void Draw(Canvas& canvas, const Camera& camera) override;

    // In degrees. Beyond its lowest and highest line the picture goes on in the colours of its edges.
    float m_width = 90, m_lowest = -30, m_highest = 60;
    FIELDS(Inherited<Renderer>(this), m_width, m_lowest, m_highest)
};
