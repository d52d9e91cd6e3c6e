#include "battle/presentation/CCamera.h"

#include "platform/render/Canvas.h"

// On whole pixels, where thin bars stay sharp.
Vec2 CCamera::PlaceOnScreen(const Vec3& world) const {
    Vec3 pixels = cam->ToScreen(world);
    return pixels.z > 0 ? glm::round(Vec2(pixels)) / Vec2(Screen::Width(), Screen::Height()) : Vec2(-1);
}
