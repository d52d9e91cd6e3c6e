#include "platform/input/Input.h"

namespace {

struct Event {
    enum class Kind { Down, Move, Up, Wheel, Key, Text } kind;
    int finger = 0;
    Vec2 place{0};
    float wheel = 0;
    Key key{};
    std::string text;
};

List<Event> coming;
List<Finger> fingers;
Finger pointer;
float wheel = 0;
std::set<Key> pressedKeys;
std::string typed;
Device device = Device::Phone;

Finger& FingerWith(int id) {
    for (Finger& finger : fingers) {
        if (finger.id == id) return finger;
    }
    fingers.push_back({.id = id});
    return fingers.back();
}

void Take(const Event& event) {
    switch (event.kind) {
    case Event::Kind::Down:
        FingerWith(event.finger).place = event.place;
        FingerWith(event.finger).pressed = FingerWith(event.finger).held = true;
        break;
    case Event::Kind::Move: FingerWith(event.finger).place = event.place; break;
    case Event::Kind::Up:
        FingerWith(event.finger).released = true;
        FingerWith(event.finger).held = false;
        break;
    case Event::Kind::Wheel: wheel += event.wheel; break;
    case Event::Kind::Key: pressedKeys.insert(event.key); break;
    case Event::Kind::Text: typed += event.text; break;
    }
}

}

namespace Input {

const Finger& Pointer() { return pointer; }
const List<Finger>& Fingers() { return fingers; }
float Wheel() { return wheel; }
bool IsPressed(Key key) { return pressedKeys.contains(key); }
const std::string& Typed() { return typed; }

bool AnythingPressed() {
    return !pressedKeys.empty() || !typed.empty() ||
           std::any_of(fingers.begin(), fingers.end(), [](const Finger& finger) { return finger.pressed; });
}

Device DeviceKind() { return device; }
void SetDeviceKind(Device kind) { device = kind; }

void FingerDown(int id, Vec2 place) {
    coming.push_back({.kind = Event::Kind::Down, .finger = id, .place = place});
}
void FingerMove(int id, Vec2 place) {
    coming.push_back({.kind = Event::Kind::Move, .finger = id, .place = place});
}
void FingerUp(int id) { coming.push_back({.kind = Event::Kind::Up, .finger = id}); }
void TurnWheel(float steps) { coming.push_back({.kind = Event::Kind::Wheel, .wheel = steps}); }
void PressKey(Key key) { coming.push_back({.kind = Event::Kind::Key, .key = key}); }
void Type(std::string_view text) { coming.push_back({.kind = Event::Kind::Text, .text = std::string(text)}); }

void Sample() {
    std::erase_if(fingers, [](const Finger& finger) { return finger.released; });
    for (Finger& finger : fingers) finger.pressed = false;
    pressedKeys.clear();
    typed.clear();
    wheel = 0;

    List<Event> events;
    events.swap(coming);
    for (std::size_t i = 0; i < events.size(); ++i) {
        // A finger that comes down again in the frame in which it went up does so in the next one.
        bool again = events[i].kind == Event::Kind::Down && FingerWith(events[i].finger).released;
        if (again) {
            coming.insert(coming.begin(), events.begin() + static_cast<std::ptrdiff_t>(i), events.end());
            break;
        }
        Take(events[i]);
    }
    if (fingers.empty())
        pointer = {.place = pointer.place};
    else
        pointer = fingers.front();
}

}
