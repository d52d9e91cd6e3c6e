/*
 * Finds the zoom and shift with which the fighters fill the part of the screen that the interface
 * leaves free. Update measures them with the framing taken off, Fit compares their box with
 * FreeArea, and the picture moves from the present framing towards the result. Outside a battle,
 * during a close-up or with nobody in view the plain picture is wished for. Boxes are counted from
 * the middle of the screen in screen heights, so its upper and lower edges lie at 0.5 and -0.5.
 */
#include "battle/presentation/Framing.h"

#include "battle/Stage.h"
#include "battle/presentation/CCamera.h"
#include "battle/stage/Highlight.h"
#include "battle/units/CpActCtrl.h"
#include "battle/units/UnitMgr.h"
#include "platform/render/Canvas.h"
#include "platform/scene/Collider.h"
#include "platform/tasks/Clock.h"

namespace {

constexpr float Farthest = std::numeric_limits<float>::max();

// What buttons and bars take at the edges of the battle's window, in units of the interface.
struct Edges {
    eStageType type;
    float fLeft, fRight, fTop, fBottom;
};
// The row of CNT ends the search in FreeArea and serves the stages that have no row, so it must
// stay the last.
constexpr Edges edges[] = {
    {eStageType::BattleArena, 90, 110, 120, 215}, {eStageType::GuildWar, 90, 110, 120, 215},
    {eStageType::GuildRaid, 20, 300, 90, 30},     {eStageType::DefenseDungeon, 40, 100, 90, 120},
    {eStageType::RealTimeRaid, 320, 100, 90, 60}, {eStageType::CNT, 90, 110, 90, 215},
};

// From the middle of the screen, in heights of it.
struct Area {
    // Starts inside out, so that the first Add sets both corners. While low.x is above high.x
    // nobody has been added, which Update tests.
    Vec2 low{Farthest}, high{-Farthest};

    void Add(Vec2 from, Vec2 to) {
        low = glm::min(low, from);
        high = glm::max(high, to);
    }
    Vec2 Size() const { return high - low; }
    Vec2 Middle() const { return (low + high) / 2.0f; }
};

Vec2 FromMiddle(Vec2 pixels) {
    return (pixels - Vec2(Screen::Width(), Screen::Height()) / 2.0f) / static_cast<float>(Screen::Height());
}

Area FreeArea() {
    constexpr Vec2 Window{1280, 720};
    const Edges* found = edges;
    while (found->type != eStageType::CNT && found->type != Stage::StageType()) ++found;
    // On a screen of 1920 x 1080 this is 1/720 on both axes. The last row of edges then leaves
    // -0.76 to 0.74 across and -0.20 to 0.375 upwards.
    Vec2 unit = FromMiddle(Vec2(Screen::Width(), Screen::Height())) * 2.0f / Window; // it fills the screen
    Area area;
    area.Add((Vec2(found->fLeft, found->fBottom) - Window / 2.0f) * unit,
             (Window / 2.0f - Vec2(found->fRight, found->fTop)) * unit);
    return area;
}

// Of those who fight and the bars above them, as the camera sees them by itself. Who is still on his way from
// far outside is waited for, but a giant's head isn't.
Area FightersOn(const Camera& camera) {
    constexpr float Bar = 0.05f, Outside = 0.1f, GiantsOutside = 0.6f;
    Vec2 corner = FromMiddle(Vec2(Screen::Width(), Screen::Height()));
    Vec3 right = glm::normalize(camera.Owner().WorldRotation() * Vec3(1, 0, 0));
    Area area;
    for (const Ref<CUnit>& unit : UnitMgr::Units()) {
        Ref<Collider> body = unit->m_ActCtrl ? unit->m_ActCtrl->Owner().Get<Collider>() : nullptr;
        if (!unit->m_bValid || !unit->CanBattle() || !body) continue;
        Vec3 feet = camera.ToScreen(unit->Position());
        // Behind the camera, where a place on the screen means nothing.
        if (feet.z <= 0) continue;
        // The pixels that one step to the camera's right covers at this unit's distance; they turn
        // the body's size into a size on the screen.
        float fUnit = camera.ToScreen(unit->Position() + right).x - feet.x;
        Vec2 size = Vec2(body->Size()) * unit->m_GameObject->Scale().y * fUnit;
        Vec2 edge = corner + (unit->IsGiant() ? GiantsOutside : Outside);
        area.Add(glm::max(FromMiddle(Vec2(feet) - Vec2(size.x / 2, 0)), -edge),
                 glm::min(FromMiddle(Vec2(feet) + Vec2(size.x / 2, size.y)) + Vec2(0, Bar), edge));
    }
    return area;
}

Camera::Framing Fit(const Area& fighters, const Area& free) {
    constexpr float Smallest = 0.55f, Largest = 1.4f;
    Vec2 room = free.Size() / glm::max(fighters.Size(), Vec2(0.01f));
    // The tighter direction decides. The 0.01 above keeps a box without width or height from
    // dividing by zero.
    float fZoom = std::clamp(std::min(room.x, room.y), Smallest, Largest);
    // Between least and most the fighters lie wholly inside, and the shift nearest to 0 is taken.
    // If they reach from -0.9 to 0.5 in a free -0.76 to 0.74, these are 0.14 and 0.24, so the
    // picture moves by 0.14. When least exceeds most they don't fit, and are put in the middle.
    Vec2 least = free.low - fighters.low * fZoom, most = free.high - fighters.high * fZoom;
    Vec2 middle = free.Middle() - fighters.Middle() * fZoom;
    auto shift = [&](int i) { return least[i] > most[i] ? middle[i] : std::clamp(0.0f, least[i], most[i]); };
    return {fZoom, {shift(0), shift(1)}};
}

}

void Framing::Update() {
    constexpr float PerSecond = 4, Cut = 0.5f;
    const Ref<Camera>& camera = Stage::m_ActorCamera.cam;
    if (!camera) return;
    Vec3 from = camera->Owner().WorldPosition(), ahead = camera->Owner().Forward();
    // A jump of the camera between two frames is a cut; easing the old framing into the new view
    // would show as a slide.
    bool bCut = glm::distance(from, m_vFrom) > Cut || glm::distance(ahead, m_vAhead) > Cut / 5;
    m_vFrom = from;
    m_vAhead = ahead;

    Camera::Framing now = camera->Frame(), wished;
    // The fighters have to be measured without last frame's zoom and shift, or the result would
    // feed on itself.
    camera->SetFrame({});
    bool bCloseUp = Stage::m_eHighlight != eHighlight::CNT;
    if (Stage::m_eState == Stage::eState::Battle && !bCloseUp)
        if (Area fighters = FightersOn(*camera); fighters.low.x <= fighters.high.x)
            wished = Fit(fighters, FreeArea());
    // At 60 frames a second this goes 4/60, about 7%, of the remaining way; the limit of 1 keeps a
    // long frame from overshooting.
    float fStep = bCut || bCloseUp ? 1 : std::min(1.0f, PerSecond * Clock::Delta());
    camera->SetFrame({Blend(now.zoom, wished.zoom, fStep), glm::mix(now.shift, wished.shift, fStep)});
}
