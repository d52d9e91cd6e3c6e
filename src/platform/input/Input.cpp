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
std::optional<Keyboard> keyboard;

Finger* FingerWith(int id) {
    auto found =
        std::find_if(fingers.begin(), fingers.end(), [&](const Finger& finger) { return finger.id == id; });
    return found == fingers.end() ? nullptr : &*found;
}

void Lift(Finger& finger) {
    finger.held = false;
    finger.released = true;
}

// False for what has no room in this frame any more.
bool Take(const Event& event) {
    Finger* finger = FingerWith(event.finger);
    switch (event.kind) {
    case Event::Kind::Down:
        // One that comes down again is up for a frame at least, also when its going up was never reported.
        if (finger) {
            Lift(*finger);
            return false;
        }
        fingers.push_back({event.finger, event.place, event.place, true, true});
        break;
    case Event::Kind::Move:
        if (finger && finger->held)
            finger->place = event.place;
        else if (!pointer.held)
            pointer.place = event.place;
        break;
    case Event::Kind::Up:
        if (finger) Lift(*finger);
        break;
    case Event::Kind::Wheel: wheel += event.wheel; break;
    case Event::Kind::Key:
        pressedKeys.insert(event.key);
        if (event.key == Key::Erase) typed += Input::Erased;
        if (event.key == Key::Tab) typed += Input::Tabbed;
        if (event.key == Key::Enter) typed += Input::Entered;
        break;
    case Event::Kind::Text: typed += event.text; break;
    }
    return true;
}

// The pointer stays with the finger that came first; once that is gone, the next one to come down takes over.
void MovePointer() {
    const Finger* first = pointer.held ? FingerWith(pointer.id) : nullptr;
    for (const Finger& finger : fingers) {
        if (!first && finger.pressed) first = &finger;
    }
    pointer = first ? *first : Finger{.place = pointer.place};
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

std::optional<Keyboard> WantedKeyboard() { return keyboard; }
void WantKeyboard(std::optional<Keyboard> wanted) { keyboard = wanted; }

void FingerDown(int id, Vec2 place) {
    coming.push_back({.kind = Event::Kind::Down, .finger = id, .place = place});
}
void FingerMove(int id, Vec2 place) {
    coming.push_back({.kind = Event::Kind::Move, .finger = id, .place = place});
}
void FingerUp(int id) { coming.push_back({.kind = Event::Kind::Up, .finger = id}); }
void TurnWheel(float steps) { coming.push_back({.kind = Event::Kind::Wheel, .wheel = steps}); }
void PressKey(Key key) { coming.push_back({.kind = Event::Kind::Key, .key = key}); }

void Type(std::string_view text) {
    Event event{.kind = Event::Kind::Text, .text = std::string(text)};
    // A pasted line break is no Enter.
    std::replace_if(
        event.text.begin(), event.text.end(), [](char c) { return c >= 0 && c < ' '; }, ' ');
    coming.push_back(std::move(event));
}

void Sample() {
    std::erase_if(fingers, [](const Finger& finger) { return finger.released; });
    for (Finger& finger : fingers) finger.pressed = false;
    pressedKeys.clear();
    typed.clear();
    wheel = 0;

    auto waiting = std::find_if_not(coming.begin(), coming.end(), Take);
    coming.erase(coming.begin(), waiting);
    MovePointer();
}

}
