/*
 * Keeps the enabled cameras in a list sorted by depth and converts places between the world, the
 * screen and the canvas. Screen places count y upward from the lower left, canvas places downward
 * from the upper left, so y is flipped on the way. ToCanvas builds its matrix from Centre and
 * PixelsPerUnit; ToScreen and Sees use that matrix, while ToWorld undoes the same steps by hand,
 * so a change to the projection has to be made in both.
 */
#include "platform/render/Camera.h"

#include "platform/render/Canvas.h"

REGISTER(Camera)

namespace {

List<Camera*> running;

void SortByDepth() {
    // Stable, so that cameras of equal depth keep their order from one sort to the next.
    std::stable_sort(running.begin(), running.end(),
                     [](const Camera* a, const Camera* b) { return a->Depth() < b->Depth(); });
}

// What lies in the plane of the lens is nowhere on the screen; it gives a place far outside, never a division
// by 0.
float Divisor(float w) { return std::abs(w) < 1e-6f ? std::copysign(1e-6f, w) : w; }

}

Ref<Camera> Camera::Main() {
    for (const Ref<Camera>& camera : InOrder()) {
        if (camera->Owner().Tag() == "MainCamera") return camera;
    }
    return {};
}

List<Ref<Camera>> Camera::InOrder() {
    List<Ref<Camera>> cameras;
    for (Camera* camera : running) {
        if (!camera->IsGone()) cameras.push_back(camera);
    }
    return cameras;
}

Ref<Camera> Camera::Showing(int layer) {
    auto showing =
        std::ranges::find_if(running, [=](const Camera* one) { return !one->IsGone() && one->Shows(layer); });
    return showing == running.end() ? nullptr : *showing;
}

void Camera::OnEnabled() {
    running.push_back(this);
    SortByDepth();
}

void Camera::OnDisabled() { running.Remove(this); }

void Camera::SetDepth(float depth) {
    m_depth = depth;
    SortByDepth();
}

Rect Camera::CanvasPart() const {
    auto width = static_cast<float>(Screen::Width()), height = static_cast<float>(Screen::Height());
    // The lower half of a screen 720 high, with y 0 and height 0.5, begins at (1 - 0 - 0.5) * 720
    // = 360.
    return {m_screenPart.x * width, (1 - m_screenPart.y - m_screenPart.height) * height,
            m_screenPart.width * width, m_screenPart.height * height};
}

float Camera::PixelsPerUnit() const {
    float units = m_flatHeight > 0 ? m_flatHeight : 2 * std::tan(glm::radians(m_fieldOfView) / 2);
    Rect part = CanvasPart();
    // A part too narrow for the shape lowers the scale: at 600 by 800 and shape 1.5 the height
    // counts as min(800, 600 / 1.5) = 400.
    return (m_shape > 0 ? std::min(part.height, part.width / m_shape) : part.height) / units * m_frame.zoom;
}

Vec2 Camera::Centre() const {
    Rect part = CanvasPart();
    return Vec2(part.x + part.width / 2, part.y + part.height / 2) +
           m_frame.shift * Vec2(part.height, -part.height);
}

Mat4 Camera::ToCanvas() const {
    Vec2 centre = Centre();
    float scale = PixelsPerUnit();
    Mat4 lens(0);
    lens[0][0] = scale;
    lens[1][1] = -scale;
    lens[2][2] = 1;
    int divisor = m_flatHeight > 0 ? 3 : 2; // the column that becomes w: 1, or the distance
    // In perspective the centre is multiplied by the distance here, and the division by w takes
    // that out again.
    lens[divisor][0] = centre.x;
    lens[divisor][1] = centre.y;
    lens[divisor][3] = 1;

    Mat4 view = glm::mat4_cast(glm::inverse(Owner().WorldRotation()));
    view[3] = view * Vec4(-Owner().WorldPosition(), 1);
    return lens * view;
}

float Camera::DistanceTo(const Vec3& world) const {
    return glm::dot(world - Owner().WorldPosition(), Owner().Forward());
}

Vec3 Camera::ToScreen(const Vec3& world) const {
    Vec4 pixels = ToCanvas() * Vec4(world, 1);
    float w = Divisor(pixels.w);
    return {pixels.x / w, static_cast<float>(Screen::Height()) - pixels.y / w, pixels.z};
}

Vec3 Camera::ToWorld(const Vec3& screen) const {
    Vec2 fromCentre = Vec2(screen.x, static_cast<float>(Screen::Height()) - screen.y) - Centre();
    Vec2 place = fromCentre * (m_flatHeight > 0 ? 1 : screen.z) / PixelsPerUnit();
    return Owner().WorldPosition() + Owner().DirectionToWorld({place.x, -place.y, screen.z});
}

Ray Camera::RayThrough(Vec2 screen) const {
    Vec3 origin = ToWorld({screen, Near()});
    return {origin, Normalized(ToWorld({screen, m_far}) - origin)};
}

bool Camera::Sees(const Vec3& centre, const Vec3& size) const {
    // Each row gives one coordinate of a place on the canvas; a side of the view volume is where two of them
    // meet.
    Mat4 rows = glm::transpose(ToCanvas());
    Rect part = CanvasPart();
    // Each product is at least 0 for a place inside. Comparing with multiples of w needs no
    // division, so it also works at and behind the lens.
    const Vec4 inward[] = {
        rows[0] - part.x * rows[3],      (part.x + part.width) * rows[3] - rows[0],
        rows[1] - part.y * rows[3],      (part.y + part.height) * rows[3] - rows[1],
        rows[2] - Vec4(0, 0, 0, Near()), Vec4(0, 0, 0, m_far) - rows[2],
    };
    return std::none_of(std::begin(inward), std::end(inward), [&](const Vec4& side) {
        // Half of the box's extent along this side's normal. Only a box wholly outside one side is
        // rejected, so one beyond a corner may still pass.
        float reach = glm::dot(glm::abs(Vec3(side)), size) / 2;
        return glm::dot(side, Vec4(centre, 1)) + reach < 0;
    });
}
