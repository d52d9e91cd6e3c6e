/*
 * Draws scenery that can go on without end by following the camera. A row without a count works
 * out which copies lie around the eye, in widths of the picture, and leaves them to DrawRow. A
 * panorama covers the camera's part of the canvas with a grid and takes the texture coordinates
 * from the direction in which each point is seen.
 */
#include "platform/render/Scenery.h"

#include "platform/render/Camera.h"

REGISTER(PictureRow)
REGISTER(Panorama)

void PictureRow::Draw(Canvas& canvas, const Camera& camera) {
    if (m_count > 0) return DrawRow(canvas, camera, 0, m_count);
    constexpr float reach = 100; // nobody tells what lies farther from the horizon
    constexpr float most = 500;  // copies to either side
    float width = Size().x, eye = Owner().ToLocal(camera.Owner().WorldPosition()).x / width;
    // A width of 0 also makes the division infinite or not a number, and no copies could be
    // counted from that.
    if (!(width > 0) || !std::isfinite(eye)) return;
    float aside = std::min(reach / width, most);
    // With a width of 10 and the eye at 3.5 widths, ten copies to either side reach from -6.5 to
    // 13.5, so 21 are drawn from number -7 on.
    int first = ToWhole<int>(std::floor(eye - aside));
    DrawRow(canvas, camera, first, ToWhole<int>(std::ceil(eye + aside)) - first);
}

DrawOrder Panorama::OrderIn(const Camera& camera) const {
    DrawOrder order = Renderer::OrderIn(camera);
    order.distance = camera.Far();
    return order;
}

void Panorama::Draw(Canvas& canvas, const Camera& camera) {
    // Straight lines between so many points look round.
    constexpr int columns = 12, rows = 7;
    constexpr float edge = 0.002f; // of the picture, which also goes on above and below
    if (!Look()) return;
    Rect part = camera.CanvasPart();
    float ahead = glm::degrees(std::atan2(camera.Owner().Forward().x, camera.Owner().Forward().z));
    Color color = LightFor(camera);

    std::vector<Vertex> vertices;
    std::vector<int> indices;
    for (int row = 0; row <= rows; ++row) {
        for (int column = 0; column <= columns; ++column) {
            Vec2 place(part.x + part.width * static_cast<float>(column) / columns,
                       part.y + part.height * static_cast<float>(row) / rows);
            Vec3 way = camera.RayThrough({place.x, static_cast<float>(Screen::Height()) - place.y}).direction;
            // Measured from straight ahead, the angle doesn't leap where atan2 goes from 180 to
            // -180: ahead at 170, a point at -175 is 15 aside and not -345.
            float aside = std::remainder(glm::degrees(std::atan2(way.x, way.z)) - ahead, 360.0f);
            float height = glm::degrees(std::asin(std::clamp(way.y, -1.0f, 1.0f)));
            float down = std::clamp((m_highest - height) / (m_highest - m_lowest), edge, 1 - edge);
            vertices.push_back({place, {(ahead + aside) / m_width, down}, color});
            if (row == 0 || column == 0) continue;
            // A row has 13 points, so the one above lies 13 back.
            int here = static_cast<int>(vertices.size()) - 1, above = here - columns - 1;
            indices.insert(indices.end(), {above - 1, above, here, above - 1, here, here - 1});
        }
    }
    Look()->Draw(canvas, std::move(vertices), indices);
}
