#include "battle/presentation/StandApart.h"

#include "battle/Stage.h"
#include "battle/presentation/CCamera.h"
#include "battle/presentation/CpBlow.h"
#include "battle/stage/Highlight.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "platform/render/Canvas.h"
#include "platform/render/PictureGroup.h"
#include "platform/scene/Collider.h"
#include "platform/tasks/Clock.h"

namespace {

// In the world. Around a giant there is more room.
float Farthest() {
    return std::ranges::any_of(UnitMgr::Enemies(), [](const Ref<CUnit>& enemy) { return enemy->IsGiant(); })
               ? 1.2f
               : 0.8f;
}

// One of those who make room for each other. Lengths are in pixels.
struct Figure {
    Ref<CUnit> unit;
    Vec2 feet;      // on the screen
    Vec2 size;      // of what must be seen of it
    float fDrawn;   // where it is now, from left to right
    float fWished;  // and where it would be better
    float fUnit;    // what a step to the right makes there
    bool bInvolved; // strikes or is struck
};

Vec3 RightOf(const CCamera& camera) {
    return FromAngles({0, ToAngles(camera.cam->Owner().WorldRotation()).y, 0}) * Vec3(1, 0, 0);
}

bool MakesRoom(const CUnit& unit) {
    return unit.CanBattle() && !unit.IsGiant() && unit.m_ActCtrl && unit.m_eUnitType != eUnitType::RaidObject;
}

List<Figure> FindFigures(const CCamera& camera, const Vec3& right) {
    constexpr float WithArms = 1.3f;
    List<Figure> figures;
    for (const Ref<CUnit>& unit : UnitMgr::Units()) {
        if (!unit->m_bValid || !MakesRoom(*unit)) continue;
        Vec3 feet = camera.cam->ToScreen(unit->Position());
        Ref<Collider> body = unit->m_ActCtrl->Owner().Get<Collider>();
        if (feet.z <= 0 || !body) continue;
        float fUnit = camera.cam->ToScreen(unit->Position() + right).x - feet.x;
        Vec2 size = Vec2(body->Size()) * unit->m_GameObject->Scale().y * fUnit;
        figures.push_back({unit, Vec2(feet), size * Vec2(WithArms, 1),
                           feet.x + glm::dot(unit->m_vAside, right) * fUnit, feet.x, fUnit,
                           CpBlow::Involves(unit)});
    }
    return figures;
}

// How far apart two must be to be seen both: the less, the farther the one behind stands above the nearer
// one.
float RoomBetween(const Figure& a, const Figure& b) {
    const Figure& nearer = a.feet.y < b.feet.y ? a : b;
    float fAbove = std::abs(a.feet.y - b.feet.y) / std::max(1.0f, nearer.size.y);
    return fAbove >= 1 ? 0 : (a.size.x + b.size.x) / 2 * std::sqrt(1 - fAbove * fAbove);
}

void MakeRoom(Figure& left, Figure& right) {
    float fLacks = RoomBetween(left, right) - (right.fWished - left.fWished);
    if (fLacks <= 0) return;
    left.fWished -= fLacks / 2;
    right.fWished += fLacks / 2;
}

// Nor does anybody step out of the picture or behind the buttons at its right edge.
void KeepNear(Figure& figure, float fFarthest) {
    constexpr float LeftEdge = 0.07f, Buttons = 0.87f;
    float fWidth = static_cast<float>(Screen::Width()),
          fFar = fFarthest * figure.fUnit * std::max(1.0f, figure.unit->m_fDrawnSize);
    figure.fWished = std::clamp(figure.fWished, LeftEdge * fWidth, Buttons * fWidth);
    figure.fWished = std::clamp(figure.fWished, figure.feet.x - fFar, figure.feet.x + fFar);
}

void FindRoom(List<Figure>& figures) {
    constexpr int Rounds = 8;
    float fFarthest = Farthest();
    // Where they are drawn counts, too, or two who stand in line would change places for ever.
    std::ranges::stable_sort(figures, {},
                             [](const Figure& one) { return glm::mix(one.feet.x, one.fDrawn, 0.3f); });
    for (int i = 0; i < Rounds; ++i) {
        for (std::size_t right = 1; right < figures.size(); ++right)
            for (std::size_t left = 0; left < right; ++left) MakeRoom(figures[left], figures[right]);
        for (Figure& figure : figures) KeepNear(figure, fFarthest);
    }
}

void Draw(CUnit& unit, const Vec3& aside) {
    constexpr float PerSecond = 1.5f;
    Vec3 way = aside - unit.m_vAside;
    float fStep = PerSecond * Clock::Delta(), fLeft = glm::length(way);
    unit.m_vAside = fLeft <= fStep ? aside : unit.m_vAside + way * (fStep / fLeft);
    Object& body = unit.m_ActCtrl->Owner();
    if (unit.m_GameObject.Get() == &body) return;
    body.SetWorldPosition(unit.DrawnPosition());
    if (const Ref<Object>& aura = unit.m_ActCtrl->Effect_Transcendence)
        aura->SetWorldPosition(unit.DrawnPosition());
}

// Whoever stands near the camera would hide the others, and nobody could make out who is far from it.
void DrawAlike(const List<Figure>& figures, bool bFight) {
    constexpr float Alike = 0.7f, Smallest = 0.45f, Largest = 1.7f, PerSecond = 2;
    float fMiddle = 0;
    for (const Figure& figure : figures) fMiddle += figure.fUnit / static_cast<float>(figures.size());
    bool bCloseUp = Stage::m_eHighlight != eHighlight::CNT;
    float fStep = bCloseUp ? Largest : PerSecond * Clock::Delta();
    for (const Figure& figure : figures) {
        CUnit& unit = *figure.unit;
        float fWished =
            bFight ? std::clamp(std::pow(fMiddle / figure.fUnit, Alike), Smallest, Largest) : 1.0f;
        float fSize = std::clamp(fWished, unit.m_fDrawnSize - fStep, unit.m_fDrawnSize + fStep);
        unit.m_GameObject->SetScale(unit.m_GameObject->Scale() * (fSize / unit.m_fDrawnSize));
        unit.m_fDrawnSize = fSize;
    }
}

bool Hides(const Figure& nearer, const Figure& other) {
    constexpr float Beside = 0.35f, Above = 0.7f;
    float fAbove = other.feet.y - nearer.feet.y;
    return fAbove > 0 && fAbove < Above * nearer.size.y &&
           std::abs(other.fDrawn - nearer.fDrawn) < Beside * (nearer.size.x + other.size.x);
}

// Whoever has no part in a blow is see-through before those who have.
void ShowInvolved(const List<Figure>& figures, bool bFight) {
    constexpr float SeeThrough = 0.5f, PerSecond = 4;
    for (const Figure& figure : figures) {
        const Ref<PictureGroup>& pictures = figure.unit->m_Figure;
        if (!pictures) continue;
        bool bHides = bFight && !figure.bInvolved && std::ranges::any_of(figures, [&](const Figure& other) {
                          return other.bInvolved && Hides(figure, other);
                      });
        float fStep = PerSecond * Clock::Delta(), &fOpacity = pictures->m_opacity;
        fOpacity = std::clamp(bHides ? SeeThrough : 1.0f, fOpacity - fStep, fOpacity + fStep);
    }
}

}

void StandApart() {
    const CCamera& camera = Stage::m_ActorCamera;
    if (!camera.cam) return;
    bool bFight = Stage::m_eState == Stage::eState::Battle && Stage::m_eHighlight == eHighlight::CNT;
    Vec3 right = RightOf(camera);
    List<Figure> figures = FindFigures(camera, right);
    DrawAlike(figures, bFight);
    if (bFight) FindRoom(figures);
    for (const Figure& figure : figures)
        Draw(*figure.unit, right * ((figure.fWished - figure.feet.x) / figure.fUnit));
    ShowInvolved(figures, bFight);
}
