#pragma once

#include "platform/render/ScenePicture.h"

// What places are made of: scenery that never ends, however far somebody walks.

// The same picture side by side: a road, a hedge, a row of houses. The first stands at its place and the
// others to its right. Without a count they go on to both sides as far as the camera sees.
class PictureRow : public ScenePicture {
public:
    void Draw(Canvas& canvas, const Camera& camera) override;

    int m_count = 0;
    FIELDS(Inherited<ScenePicture>(this), m_count)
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
