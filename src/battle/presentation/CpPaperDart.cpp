#include "battle/presentation/CpPaperDart.h"

#include "platform/render/Camera.h"

REGISTER(CpPaperDart)

void CpPaperDart::ShowFlatSide() {
    Ref<Camera> camera = Camera::Showing(Owner().Layer());
    Ref<Object> bullet = Owner().Parent();
    if (!camera || !bullet) return;
    constexpr Vec3 way{0, 0, 1};
    glm::mat3 world(bullet->WorldMatrix());
    Vec3 view = glm::inverse(world) * (camera->Owner().WorldRotation() * Vec3(0, 0, 1));
    Vec3 across(view.x, view.y, 0);
    // Who sees it fly straight at him sees it from the side all the same.
    if (glm::length(across) < 0.01f) across = {1, 0, 0};
    Vec3 up = glm::cross(glm::normalize(across), way);
    Owner().SetRotation(LookAlong(glm::normalize(across), up));
    Owner().SetScale({1, (world * up).y < 0 ? -1 : 1, 1});
}
