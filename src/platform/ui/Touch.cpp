#include "platform/ui/Touch.h"

#include "platform/input/Input.h"
#include "platform/render/Camera.h"
#include "platform/render/Canvas.h"
#include "platform/ui/FrontOrder.h"
#include "platform/ui/Panel.h"

namespace {

// Further than this, in fractions of the screen's height, a finger has been moved on purpose.
constexpr float Tremble = 1.0f / 48;

// Whoever heard of a press also hears of its end, even if it is disabled or destroyed by then.
struct Hearer {
    Ref<Component> component;
    TouchListener* listener; // lives as long as the component's memory
    bool isAbove;            // the touched object
};

struct HeldTouch {
    TouchInfo info;
    Vec2 start{0};
    Ref<Object> object;
    List<Hearer> hearers;
    bool onlyInPlace = false;

    bool CanBeTouched() const {
        Ref<Collider> collider = object ? object->Get<Collider>() : nullptr;
        return collider && collider->IsRunning();
    }
};

// A touch is found by its finger, for a listener may let others begin and end.
std::map<int, HeldTouch> touches;
HeldTouch none;
HeldTouch* current = &none;

struct Hit {
    Ref<Object> object;
    Vec3 place{0};
    Ref<Camera> camera;
};

bool IsCutOff(const Object& object, const Vec3& world) {
    for (const Object* at = &object; at; at = at->Parent().Get()) {
        Ref<Panel> panel = at->Get<Panel>();
        if (!panel || !panel->Clips()) continue;
        Vec3 place = at->ToLocal(world);
        Rect shown = panel->ClipArea();
        if (place.x < shown.x || place.x > shown.x + shown.width || place.y < shown.y ||
            place.y > shown.y + shown.height)
            return true;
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
        FrontPlace at(object);
        bool isFlat = camera->FlatHeight() > 0;
        if (frontmost.object && !(isFlat ? IsInFront(at, front) : *distance < nearest)) continue;
        frontmost = {&object, place, camera};
        front = at;
        nearest = *distance;
    }
    return frontmost;
}

Hit FrontmostAt(Vec2 screen) {
    List<Ref<Camera>> cameras = Camera::InOrder();
    Vec2 part = screen / Vec2(Screen::Width(), Screen::Height());
    for (auto camera = cameras.rbegin(); camera != cameras.rend(); ++camera) {
        Rect seen = (*camera)->ScreenPart();
        if (part.x < seen.x || part.x > seen.x + seen.width || part.y < seen.y ||
            part.y > seen.y + seen.height)
            continue;
        if (Hit hit = FrontmostOf(*camera, screen); hit.object) return hit;
    }
    return {};
}

List<Hearer> HearersOf(Object& touched) {
    List<Hearer> hearers;
    for (Object* at = &touched; at; at = at->Parent().Get()) {
        for (Component* component : at->Components()) {
            auto* listener = dynamic_cast<TouchListener*>(component);
            if (listener && component->IsRunning() && (at == &touched || listener->HearsTouchesBelow()))
                hearers.push_back({component, listener, at != &touched});
        }
    }
    return hearers;
}

template <class Call> void Tell(HeldTouch& touch, const List<Hearer>& hearers, const Call& call) {
    HeldTouch* before = std::exchange(current, &touch);
    for (const Hearer& hearer : hearers) Guard("touch", [&] { call(*hearer.listener); });
    current = before;
}

void Press(HeldTouch& touch, const Finger& finger) {
    Hit hit = FrontmostAt(finger.place);
    touch.info = {finger.id, finger.place, Vec2(0), hit.place, hit.camera};
    touch.start = finger.place;
    touch.object = hit.object;
    if (!hit.object) return;
    touch.hearers = HearersOf(*hit.object);
    Tell(touch, touch.hearers, [&](TouchListener& listener) { listener.OnPress(touch.info); });
}

void Drag(HeldTouch& touch, const Finger& finger) {
    touch.info.moved = finger.place - touch.info.place;
    if (touch.info.moved == Vec2(0)) return;
    touch.info.place = finger.place;
    auto height = static_cast<float>(Screen::Height());
    touch.info.hasMoved = touch.info.hasMoved || glm::distance(touch.start, finger.place) > Tremble * height;
    Tell(touch, touch.hearers, [&](TouchListener& listener) { listener.OnDrag(touch.info); });
}

void Release(HeldTouch& touch, const List<Hearer>& hearers) {
    Tell(touch, hearers, [&](TouchListener& listener) { listener.OnRelease(touch.info); });
}

// What is hidden, disabled or destroyed loses the finger. A list above it goes on following.
void ReleaseLost(HeldTouch& touch) {
    if (!touch.CanBeTouched()) touch.object = nullptr;
    List<Hearer> lost;
    std::erase_if(touch.hearers, [&](const Hearer& hearer) {
        bool hears = hearer.component && hearer.component->IsRunning() && (hearer.isAbove || touch.object);
        if (!hears) lost.push_back(hearer);
        return !hears;
    });
    Release(touch, lost);
}

void Click(HeldTouch& touch) {
    if (touch.onlyInPlace && touch.info.hasMoved) return;
    Hit hit = FrontmostAt(touch.info.place);
    if (!hit.object || hit.object != touch.object) return;
    touch.info.hit = hit.place;
    List<Hearer> hearers = HearersOf(*touch.object);
    std::erase_if(hearers, [](const Hearer& hearer) { return hearer.isAbove; });
    Tell(touch, hearers, [&](TouchListener& listener) { listener.OnClick(touch.info); });
}

void Follow(const Finger& finger) {
    HeldTouch& touch = touches[finger.id];
    if (finger.pressed) Press(touch, finger);
    ReleaseLost(touch);
    Drag(touch, finger);
    if (!finger.released) return;
    Release(touch, std::exchange(touch.hearers, {}));
    Click(touch);
    touches.erase(finger.id);
}

}

namespace Touch {

const TouchInfo& Current() { return current->info; }
void ClickOnlyInPlace() { current->onlyInPlace = true; }
Ref<Object> At(Vec2 screen) { return FrontmostAt(screen).object; }

void SendEvents() {
    for (const Finger& finger : List<Finger>(Input::Fingers())) Follow(finger);
    if (Input::Wheel() == 0) return;
    if (Ref<Object> object = At(Input::Pointer().place)) {
        HeldTouch turning;
        Tell(turning, HearersOf(*object), [](TouchListener& listener) { listener.OnWheel(Input::Wheel()); });
    }
}

void ReleaseDestroyed() {
    for (auto& [finger, touch] : touches) ReleaseLost(touch);
}

}
