#include "platform/ui/Touch.h"

#include "platform/input/Input.h"
#include "platform/render/Camera.h"
#include "platform/render/Canvas.h"
#include "platform/ui/FrontOrder.h"
#include "platform/ui/Panel.h"
#include "platform/ui/Tapping.h"
#include "platform/ui/TouchedBySight.h"

namespace {

// Further than this, in fractions of the screen's height, a finger has been moved on purpose.
constexpr float Tremble = 1.0f / 48;

// Whoever heard of a press also hears of its end, even if it is disabled or destroyed by then.
struct Hearer {
    Ref<Component> component;
    TouchListener* listener; // lives as long as the component's memory
    bool isAbove;            // the touched object

    bool Hears() const { return component && component->IsRunning(); }
};

bool CanBeTouched(const Ref<Object>& object) {
    Ref<Collider> collider = object ? object->Get<Collider>() : nullptr;
    return collider && collider->IsRunning();
}

struct HeldTouch {
    TouchInfo info;
    Vec2 start{0};
    Ref<Object> object;
    std::size_t subject = 0; // what it was about then
    List<Hearer> hearers;
    bool onlyInPlace = false;
    bool isStray = false; // no click, see IsStray
};

// A touch is found by its finger, for a listener may let others begin and end.
std::map<int, HeldTouch> touches;
HeldTouch none;
HeldTouch* current = &none;

struct {
    Ref<Object> object;
    Ref<Component> list; // on which that lies
    Vec2 place{0};
    float time = -1000;
} lastClick;

struct Hit {
    Ref<Object> object;
    Vec3 place{0};
    Ref<Camera> camera;
};

// Its edges belong to it.
bool Holds(const Rect& area, Vec2 point) {
    return point.x >= area.x && point.x <= area.x + area.width && point.y >= area.y &&
           point.y <= area.y + area.height;
}

bool IsCutOff(const Object& object, const Vec3& world) {
    for (const Object* at = &object; at; at = at->Parent().Get()) {
        Ref<Panel> panel = at->Get<Panel>();
        if (panel && panel->Clips() && !Holds(panel->ClipArea(), at->ToLocal(world))) return true;
    }
    return false;
}

Hit FrontmostOf(const Ref<Camera>& camera, Vec2 screen) {
    Ray ray = camera->RayThrough(screen);
    Hit frontmost;
    FrontPlace front;
    float nearest = 0;
    for (Collider* collider : Collider::All()) {
        Object& object = collider->Owner();
        if (!camera->Shows(object.Layer())) continue;
        std::optional<float> distance = collider->Hit(ray);
        if (!distance) continue;
        Vec3 place = ray.origin + ray.direction * *distance;
        if (IsCutOff(object, place)) continue;
        // Windows lie flat on top of each other; in the world, distance decides.
        Ref<TouchedBySight> figure = object.Get<TouchedBySight>();
        std::optional<FrontPlace> at = figure ? figure->At(place) : FrontPlace(object);
        bool isFlat = camera->FlatHeight() > 0;
        if (!at || (frontmost.object && !(isFlat ? IsInFront(*at, front) : *distance < nearest))) continue;
        frontmost = {&object, place, camera};
        front = *at;
        nearest = *distance;
    }
    return frontmost;
}

Hit FrontmostAt(Vec2 screen) {
    List<Ref<Camera>> cameras = Camera::InOrder();
    Vec2 part = screen / Vec2(Screen::Width(), Screen::Height());
    for (auto camera = cameras.rbegin(); camera != cameras.rend(); ++camera) {
        if (!Holds((*camera)->ScreenPart(), part)) continue;
        if (Hit hit = FrontmostOf(*camera, screen); hit.object) return hit;
    }
    return {};
}

// The components of the touched object, and the nearest list that it lies on: one within another moves alone.
List<Hearer> HearersOf(Object& touched) {
    List<Hearer> hearers;
    bool isListFound = false;
    for (Object* at = &touched; at && !isListFound; at = at->Parent().Get()) {
        for (Component* component : at->Components()) {
            auto* listener = dynamic_cast<TouchListener*>(component);
            if (!listener || !component->IsRunning()) continue;
            isListFound = isListFound || listener->HearsTouchesBelow();
            if (at == &touched || listener->HearsTouchesBelow())
                hearers.push_back({component, listener, at != &touched});
        }
    }
    return hearers;
}

template <class Call> void Tell(HeldTouch& touch, const Hearer& hearer, const Call& call) {
    HeldTouch* before = std::exchange(current, &touch);
    Guard("touch", [&] { call(*hearer.listener); });
    current = before;
}

// One that hears of it may hide or destroy the next.
template <class Call> void TellAll(HeldTouch& touch, const List<Hearer>& hearers, const Call& call) {
    for (const Hearer& hearer : hearers) {
        if (hearer.Hears()) Tell(touch, hearer, call);
    }
}

Ref<Component> ListOf(const List<Hearer>& hearers) {
    auto list = std::ranges::find(hearers, true, &Hearer::isAbove);
    return list == hearers.end() ? nullptr : list->component;
}

// Whoever touches again quickly means what lay there the first time. When a list has closed up, that holds
// for all of it, and a little longer, for it looks much the same. What lay beneath a window that has closed
// is only seen when that has faded.
bool IsStray(const Hit& hit, const Ref<Component>& list, Vec2 place) {
    constexpr float Quick = 0.5f, Noticed = 0.6f, Fade = 0.4f, Near = 1.0f / 12; // of the screen's height
    if (hit.camera->FlatHeight() <= 0) return false;
    if (Tapping::IsLeftOver()) return true;
    float pause = Clock::RealTime() - lastClick.time;
    const Collider& touched = *hit.object->Get<Collider>();
    bool isNew = touched.Since() >= lastClick.time;
    if (isNew && touched.Subject() && list && list == lastClick.list) return pause < Noticed;
    bool isNear = glm::distance(place, lastClick.place) < Near * static_cast<float>(Screen::Height());
    if (!isNear || (!isNew && hit.object == lastClick.object)) return false;
    bool layBeneath = !isNew && !CanBeTouched(lastClick.object);
    return pause < (layBeneath ? Fade + Quick : Quick);
}

// Within a long frame it may have moved on already.
void Press(HeldTouch& touch, const Finger& finger) {
    Tapping::NotePress();
    Hit hit = FrontmostAt(finger.start);
    touch.info = {.finger = finger.id, .place = finger.start, .hit = hit.place, .camera = hit.camera};
    touch.start = finger.start;
    touch.object = hit.object;
    if (!hit.object) return;
    touch.subject = hit.object->Get<Collider>()->Subject();
    touch.hearers = HearersOf(*hit.object);
    touch.isStray = IsStray(hit, ListOf(touch.hearers), finger.start);
    TellAll(touch, touch.hearers, [&](TouchListener& listener) { listener.OnPress(touch.info); });
}

void Drag(HeldTouch& touch, const Finger& finger) {
    touch.info.moved = finger.place - touch.info.place;
    if (touch.info.moved == Vec2(0)) return;
    touch.info.place = finger.place;
    auto height = static_cast<float>(Screen::Height());
    touch.info.hasMoved = touch.info.hasMoved || glm::distance(touch.start, finger.place) > Tremble * height;
    TellAll(touch, touch.hearers, [&](TouchListener& listener) { listener.OnDrag(touch.info); });
}

void Release(HeldTouch& touch, const List<Hearer>& hearers) {
    for (const Hearer& hearer : hearers)
        Tell(touch, hearer, [&](TouchListener& listener) { listener.OnRelease(touch.info); });
}

// What is hidden, disabled or destroyed loses the finger. A list above it goes on following.
void ReleaseLost(HeldTouch& touch) {
    if (!CanBeTouched(touch.object)) touch.object = nullptr;
    List<Hearer> lost;
    std::erase_if(touch.hearers, [&](const Hearer& hearer) {
        bool hears = hearer.Hears() && (hearer.isAbove || touch.object);
        if (!hears) lost.push_back(hearer);
        return !hears;
    });
    Release(touch, lost);
}

// Where the finger would click if it went up now; nowhere when it wouldn't, or when the row has another entry
// by now than the one that was pressed.
Hit ClickedBy(const HeldTouch& touch) {
    if (!touch.object || touch.isStray || (touch.onlyInPlace && touch.info.hasMoved)) return {};
    Hit hit = FrontmostAt(touch.info.place);
    bool isSame = hit.object == touch.object && hit.object->Get<Collider>()->Subject() == touch.subject;
    return isSame ? hit : Hit();
}

void Click(HeldTouch& touch, List<Hearer> hearers) {
    Hit hit = ClickedBy(touch);
    if (!hit.object) return;
    touch.info.hit = hit.place;
    lastClick = {hit.object, ListOf(hearers), touch.info.place, Clock::RealTime()};
    std::erase_if(hearers, [](const Hearer& hearer) { return hearer.isAbove; });
    TellAll(touch, hearers, [&](TouchListener& listener) { listener.OnClick(touch.info); });
}

void TurnWheel(float steps) {
    HeldTouch turning;
    turning.info.place = Input::Pointer().place;
    Hit hit = FrontmostAt(turning.info.place);
    if (!hit.object) return;
    turning.info.hit = hit.place;
    turning.info.camera = hit.camera;
    TellAll(turning, HearersOf(*hit.object), [&](TouchListener& listener) { listener.OnWheel(steps); });
}

void Follow(const Finger& finger) {
    HeldTouch& touch = touches[finger.id];
    if (finger.pressed) Press(touch, finger);
    ReleaseLost(touch);
    Drag(touch, finger);
    if (!finger.released) return;
    List<Hearer> hearers = std::exchange(touch.hearers, {});
    Release(touch, hearers);
    Click(touch, hearers);
    touches.erase(finger.id);
}

}

Vec2 TouchInfo::WayWithin(const Ref<Object>& space) const {
    auto at = [&](Vec2 screen) {
        Vec3 world = camera->RayThrough(screen).origin;
        return Vec2(space ? space->ToLocal(world) : world);
    };
    return at(place) - at(place - moved);
}

namespace Touch {

const TouchInfo& Current() { return current->info; }
void ClickOnlyInPlace() { current->onlyInPlace = true; }
bool WouldClick() { return static_cast<bool>(ClickedBy(*current).object); }
Ref<Object> At(Vec2 screen) { return FrontmostAt(screen).object; }

void SendEvents() {
    for (const Finger& finger : List<Finger>(Input::Fingers())) Follow(finger);
    if (Input::Wheel() != 0) TurnWheel(Input::Wheel());
}

void ReleaseDestroyed() {
    for (auto& [finger, touch] : touches) ReleaseLost(touch);
}

}
