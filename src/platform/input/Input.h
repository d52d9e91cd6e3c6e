#pragma once

// Fingers, mouse and keys as they stand in this frame. Pixels count from the lower left.

enum class Key { F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12, Back, Menu, Enter, Tab, Erase };

enum class Device { Phone, Desktop };

// The keys that the screen of a phone shows to an input field.
enum class Keyboard { Standard = 0, Numbers = 4 };

struct Finger {
    int id = 0;
    Vec2 place{0};
    Vec2 start{0};        // where it went down
    bool pressed = false; // went down in this frame
    bool held = false;
    bool released = false; // went up in this frame, perhaps the same in which it went down
};

namespace Input {

// The first finger, or the mouse.
const Finger& Pointer();
// All that are on the screen or left it in this frame.
const List<Finger>& Fingers();
float Wheel();

bool IsPressed(Key key);
// Any key or button went down in this frame.
bool AnythingPressed();
// What was typed in this frame, for the input field that has the keyboard. Erase, Tab and Enter stand among
// the letters, in the order in which they came.
constexpr char Erased = '\b';
constexpr char Tabbed = '\t';
constexpr char Entered = '\n';
const std::string& Typed();

// A phone unless somebody says otherwise: on a desktop the stage gets no drags and Back does nothing.
Device DeviceKind();
void SetDeviceKind(Device device);

// What the window shows to the player who is typing; none while nobody is.
std::optional<Keyboard> WantedKeyboard();
void WantKeyboard(std::optional<Keyboard> keyboard);

// What happens in the next frame: the window's events, or a test's script.
void FingerDown(int id, Vec2 place);
void FingerMove(int id, Vec2 place);
void FingerUp(int id);
void TurnWheel(float steps);
void PressKey(Key key);
void Type(std::string_view text);

// For the frame function alone.
void Sample();

}
