#pragma once

#include "platform/render/Canvas.h"

// A flat picture in the world as the triangles in which a camera sees it.

class Camera;

struct FlatShape {
    std::vector<Vertex> vertices; // white; uv goes from 0 to 1 across the picture
    std::vector<int> indices;

    // The area lies in the space that `world` puts into the world, y upward.
    FlatShape(const Rect& area, const Mat4& world, const Camera& camera);
};
