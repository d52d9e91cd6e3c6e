#pragma once

#include "platform/render/Canvas.h"

// A flat picture in the world as the triangles in which a camera sees it.

class Camera;

struct FlatShape {
    std::vector<Vertex> vertices; // white; uv goes from 0 to 1 across the picture
    std::vector<int> indices;

    // The area lies in the space that `world` puts into the world, y upward. The picture can stand there many
    // times side by side: `first` says how many widths to the right it begins.
    FlatShape(const Rect& area, const Mat4& world, const Camera& camera, int first = 0, int count = 1);
};
