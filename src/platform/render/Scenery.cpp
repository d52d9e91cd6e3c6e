#include "platform/render/Scenery.h"

#include "platform/render/Camera.h"

REGISTER(EndlessPicture)
REGISTER(Panorama)

void EndlessPicture::Draw(Canvas& canvas, const Camera& camera) {
    constexpr float reach = 100; // nobody tells what lies farther from the horizon
    Mat4 world = Owner().WorldMatrix();
    float width = Size().x * glm::length(Vec3(world[0]));
    if (!(width > 0)) return;
    float start = world[3].x, eye = camera.Owner().WorldPosition().x;
    float first = std::ceil((eye - reach - start) / width), last = (eye + reach - start) / width;
    for (float copy = first; copy <= last; ++copy) {
        world[3].x = start + copy * width;
        DrawAt(world, canvas, camera);
    }
}

DrawOrder Panorama::OrderIn(const Camera& camera) const {
    DrawOrder order = Renderer::OrderIn(camera);
    order.distance = camera.Far();
    return order;
}

void Panorama::Draw(Canvas& canvas, const Camera& camera) {
    // Straight lines between so many points look round.
    constexpr int columns = 16, rows = 9;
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
            float aside = std::remainder(glm::degrees(std::atan2(way.x, way.z)) - ahead, 360.0f);
            float height = glm::degrees(std::asin(std::clamp(way.y, -1.0f, 1.0f)));
            float down = std::clamp((m_highest - height) / (m_highest - m_lowest), edge, 1 - edge);
            vertices.push_back({place, {(ahead + aside) / m_width, down}, color});
            if (row == 0 || column == 0) continue;
            int here = static_cast<int>(vertices.size()) - 1, above = here - columns - 1;
            indices.insert(indices.end(), {above - 1, above, here, above - 1, here, here - 1});
        }
    }
    Look()->Draw(canvas, std::move(vertices), indices);
}
