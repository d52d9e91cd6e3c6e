/*
 * Moves an object to where it covers no button, nothing marked by CpInSight and no other
 * CpPassing. The enabled components of both kinds register in two lists. OnAfterUpdate has TakenOf
 * gather what lies in the object's place, and only when something does, or its size has changed,
 * does FreePlace look for another one.
 */
#include "ui/CpPassing.h"

#include "platform/render/Camera.h"
#include "platform/tasks/Clock.h"
#include "platform/ui/Panel.h"
#include "platform/ui/Touch.h"
#include "platform/ui/Widget.h"
#include "ui/UIMgr.h"
#include "ui/commands/CpCmd.h"

REGISTER(CpPassing)
REGISTER(CpInSight)

namespace {

List<Ref<CpPassing>> all;
List<Ref<CpInSight>> inSight;

// Drops references that have become empty as well.
template <class T> void Forget(List<Ref<T>>& list, const T* gone) {
    std::erase_if(list, [=](const Ref<T>& each) { return !each || each.Get() == gone; });
}

// A rectangle from its lower left to its upper right corner. Areas that only touch don't meet: 0
// to 10 and 10 to 20 have 10 to 10 in common, which isn't there.
struct Area {
    Vec2 low{0}, high{0};

    bool IsThere() const { return low.x < high.x && low.y < high.y; }
    bool Meets(const Area& other) const { return Common(other).IsThere(); }
    Area Common(const Area& other) const { return {glm::max(low, other.low), glm::min(high, other.high)}; }
};
Area Around(const Vec2& centre, const Vec2& size) { return {centre - size / 2.0f, centre + size / 2.0f}; }

// All areas are in the space of the windows.
Area Between(const Vec3& low, const Vec3& high) {
    const Object& space = *UIMgr::UINormal();
    return {Vec2(space.ToLocal(low)), Vec2(space.ToLocal(high))};
}

Area Screen() {
    constexpr float Margin = 10;
    // At a rate of 1 the screen reaches from -630, -350 to 630, 350, margin included.
    Vec2 half{640 * UIMgr::fResRate(), 360};
    return {Vec2(Margin) - half, half - Vec2(Margin)};
}

Area WidgetsOf(const Object& object) {
    Rect widgets = AreaOfWidgetsBelow(object);
    return Between(object.ToWorld({widgets.x, widgets.y, 0}),
                   object.ToWorld({widgets.x + widgets.width, widgets.y + widgets.height, 0}));
}

// Where it can be touched and what it shows, as far as that can be seen: lists cut off their first and last
// rows.
Area AreaOf(const Collider& collider) {
    const Object& button = collider.Owner();
    Collider::Bounds bounds = collider.WorldBounds();
    Area area = Between(bounds.centre - bounds.size / 2.0f, bounds.centre + bounds.size / 2.0f);
    Area widgets = WidgetsOf(button);
    // Without widgets the collider counts alone; an empty area would only distort the union.
    if (widgets.IsThere()) area = {glm::min(area.low, widgets.low), glm::max(area.high, widgets.high)};
    // Every clipping panel above cuts off its part. A row that is scrolled out of view ends up
    // with an empty area, which IsButton turns down.
    for (const Object* at = &button; at; at = at->Parent().Get())
        if (Ref<Panel> panel = at->Get<Panel>(); panel && panel->Clips()) {
            Array<Vec3, 4> corners = panel->WorldCorners();
            area = area.Common(Between(corners[0], corners[2]));
        }
    return area;
}

// Not so what a window covers. Badges and the like may lie over a part of it.
bool CanBePressed(const Object& button, const Area& area) {
    Ref<Camera> camera = UIMgr::UICamera()->Get<Camera>();
    // Nine points, the middle first; one where a touch finds this very button is enough.
    for (float x : {0.5f, 0.1f, 0.9f})
        for (float y : {0.5f, 0.1f, 0.9f}) {
            Vec2 place = glm::mix(area.low, area.high, Vec2(x, y));
            if (Touch::At(Vec2(camera->ToScreen(UIMgr::UINormal()->ToWorld({place, 0})))).Get() == &button)
                return true;
        }
    return false;
}

// Whoever touches anywhere to go on isn't kept from it.
bool IsButton(const Area& area) {
    constexpr Vec2 Largest{1000, 500};
    Vec2 size = area.high - area.low;
    // Only what reaches both limits is no button: a bar of 1200 by 100 still is one.
    return area.IsThere() && (size.x < Largest.x || size.y < Largest.y);
}

List<Area> TakenOf(const Area& part, const CpPassing& except) {
    List<Area> taken;
    for (Collider* collider : Collider::All()) {
        const Object& button = collider->Owner();
        if (!button.Get<CpCmd>()) continue;
        Area area = AreaOf(*collider);
        // The plain comparisons stand first, because CanBePressed looks up as many as nine
        // touches.
        if (IsButton(area) && area.Meets(part) && CanBePressed(button, area)) taken.push_back(area);
    }
    for (const Ref<CpInSight>& read : inSight)
        if (Area area = read ? WidgetsOf(read->Owner()) : Area(); area.Meets(part)) taken.push_back(area);
    for (const Ref<CpPassing>& other : all) {
        // The object asking would otherwise find itself in its own way.
        if (!other || other.Get() == &except) continue;
        if (Area area = WidgetsOf(other->Owner()); area.Meets(part)) taken.push_back(area);
    }
    return taken;
}

// The free place in a row that is nearest to x.
std::optional<float> FreeIn(const Area& row, float fWidth, const List<Area>& taken, float x) {
    // The nearest free place is either x itself or right beside something taken. For a width of
    // 100, x = 50 and an area from 0 to 200, the candidates are 50, -50 and 250. The first
    // overlaps, the second only touches, so it is -50.
    List<float> candidates{x};
    for (const Area& area : taken)
        if (area.Meets(row))
            candidates.insert(candidates.end(), {area.low.x - fWidth / 2, area.high.x + fWidth / 2});
    std::ranges::sort(candidates, {}, [=](float fCentre) { return std::abs(fCentre - x); });
    for (float fCentre : candidates) {
        Area place{{fCentre - fWidth / 2, row.low.y}, {fCentre + fWidth / 2, row.high.y}};
        bool bInside = place.low.x >= row.low.x && place.high.x <= row.high.x;
        if (bInside && std::ranges::none_of(taken, [&](const Area& area) { return area.Meets(place); }))
            return fCentre;
    }
    return {};
}

// Just below the top bar.
Vec2 OwnPlace(const Vec2& size, float fBeside) {
    constexpr float BelowBar = 272;
    // Keeps the whole width on the screen: at a rate of 1, a width of 200 leaves the centre 530 to
    // either side.
    float fRoom = Screen().high.x - size.x / 2;
    return {std::clamp(fBeside, -fRoom, fRoom), BelowBar - size.y / 2};
}

// From its own place up into the bar, then downwards.
std::optional<Vec2> FreePlace(const Vec2& size, const Vec2& own, const CpPassing& passing) {
    constexpr float Step = 6;
    Area screen = Screen();
    // Gathered once for the whole screen, as the rows below differ only in their height on it.
    List<Area> taken = TakenOf(screen, passing);
    float fTop = screen.high.y - size.y / 2, fLast = screen.low.y + size.y / 2;
    auto look = [&](float y) {
        Area row{{screen.low.x, y - size.y / 2}, {screen.high.x, y + size.y / 2}};
        return FreeIn(row, size.x, taken, own.x);
    };
    // For a height of 60 this goes from 242 up to 320 in steps of 6, and the next loop from 236
    // down to -320. The first row with room wins, even if a later one has a place nearer to x.
    for (float y = own.y; y <= fTop; y += Step)
        if (std::optional<float> found = look(y)) return Vec2(*found, y);
    for (float y = own.y - Step; y >= fLast; y -= Step)
        if (std::optional<float> found = look(y)) return Vec2(*found, y);
    return {};
}

}

void CpInSight::OnEnabled() { inSight.push_back(this); }
void CpInSight::OnDisabled() { Forget(inSight, this); }

void CpPassing::OnEnabled() { all.push_back(this); }
void CpPassing::OnDisabled() {
    Forget(all, this);
    // No real size equals 0 with the distance added, so it looks for a place at once when it is
    // enabled again.
    m_vSize = Vec2(0);
}

void CpPassing::OnAfterUpdate() {
    constexpr float Pause = 0.1f, Distance = 4; // a look at everything takes time
    Rect widgets = AreaOfWidgetsBelow(Owner());
    Vec2 size(widgets.width + 2 * Distance, widgets.height + 2 * Distance), place(Owner().Position());
    // A new size is dealt with in the same frame; otherwise it waits for the pause to end.
    if (size == m_vSize && Clock::RealTime() < m_fNextLook) return;
    m_fNextLook = Clock::RealTime() + Pause;
    // It stays while its place is free, even if its own place has become free again, and so
    // doesn't jump back and forth.
    if (size == m_vSize && TakenOf(Around(place, size), *this).empty()) return;
    m_vSize = size;
    Vec2 own = OwnPlace(size, m_fBeside);
    std::optional<Vec2> free = FreePlace(size, own, *this);
    // When nothing is free it stands in its own place all the same, and m_bFree tells that it
    // covers something there.
    m_bFree = free.has_value();
    Owner().SetPosition({free.value_or(own), Owner().Position().z});
}
