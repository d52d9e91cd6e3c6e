#include "battle/presentation/CpPaperFigure.h"

#include "platform/render/Camera.h"
#include "platform/tasks/Clock.h"

REGISTER(CpPaperFigure)

// A hero in a window has a camera of his own, which sees nobody else.
static Ref<Camera> WhoSees(const Object& figure) {
    constexpr Vec3 Size{3};
    Ref<Camera> first = Camera::Showing(figure.Layer());
    if (!first || first->Sees(figure.WorldPosition(), Size)) return first;
    for (const Ref<Camera>& camera : Camera::InOrder())
        if (camera->Shows(figure.Layer()) && camera->Sees(figure.WorldPosition(), Size)) return camera;
    return first;
}

void CpPaperFigure::OnEnabled() {
    m_fSide = 0;
    StandTowardsCamera(2);
}

void CpPaperFigure::OnAfterUpdate() {
    constexpr float TurnsASecond = 8;
    StandTowardsCamera(2 * TurnsASecond * Clock::Delta());
}

void CpPaperFigure::StandTowardsCamera(float fTurn) {
    // Seen from above it leans back by half, or it would be too short.
    constexpr float Lean = 0.5f, Thinnest = 0.05f;
    Ref<Camera> camera = WhoSees(Owner());
    Ref<Object> body = Owner().Parent();
    if (!camera || !body) return;
    const Mat4& world = body->WorldMatrix();
    Vec3 looks(world[2]), view = ToAngles(camera->Owner().WorldRotation());
    Vec3 right = FromAngles({0, view.y, 0}) * Vec3(1, 0, 0);
    float fAim = glm::dot(looks, right) < 0 ? -1.0f : 1.0f;
    m_fSide += std::clamp(fAim - m_fSide, -fTurn, fTurn);

    // Below a mirrored body the other way round is the same way.
    float fMirrored = glm::determinant(glm::mat3(world)) < 0 ? -1.0f : 1.0f;
    float fPitch = view.x > 180 ? view.x - 360 : view.x;
    float fBody = glm::degrees(std::atan2(looks.x, looks.z));
    Owner().SetAngles({fPitch * Lean, (view.y - fBody) * fMirrored, 0});
    float fWidth = std::abs(m_fSide) < Thinnest ? Thinnest : m_fSide;
    Owner().SetScale({fWidth * fMirrored, 1, 1});
}
