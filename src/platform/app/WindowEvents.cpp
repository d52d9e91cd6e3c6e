/*
 * Empties SDL's event queue into Input, then brings the screen size, the keyboard and the focused
 * and paused states in line with the window. Those states are compared with what was last known,
 * so a change is told once however many events belong to it. The components' callbacks come last,
 * when input and size are up to date.
 */
#include "platform/app/WindowEvents.h"

#include "platform/app/App.h"
#include "platform/input/Input.h"
#include "platform/render/Canvas.h"
#include "platform/scene/Scene.h"

#include <SDL2/SDL.h>

namespace {

// The mouse is handed on as one more finger, under this number.
constexpr int MouseFinger = -1;

constexpr std::pair<SDL_Keycode, Key> keys[] = {
    {SDLK_F1, Key::F1},       {SDLK_F2, Key::F2},           {SDLK_F3, Key::F3},
    {SDLK_F4, Key::F4},       {SDLK_F5, Key::F5},           {SDLK_F6, Key::F6},
    {SDLK_F7, Key::F7},       {SDLK_F8, Key::F8},           {SDLK_F9, Key::F9},
    {SDLK_F10, Key::F10},     {SDLK_F11, Key::F11},         {SDLK_F12, Key::F12},
    {SDLK_ESCAPE, Key::Back}, {SDLK_AC_BACK, Key::Back},    {SDLK_APPLICATION, Key::Menu},
    {SDLK_MENU, Key::Menu},   {SDLK_RETURN, Key::Enter},    {SDLK_KP_ENTER, Key::Enter},
    {SDLK_TAB, Key::Tab},     {SDLK_BACKSPACE, Key::Erase},
};

bool isHidden = false;
// Starts as true, so the components hear OnFocused(false) if the window has no focus at the first
// Take.
bool hasFocus = true;
bool wasKeyboardShown = false;

// From fractions of the window, counted from its upper left.
Vec2 Place(float x, float y) {
    // Turns y round, as the game counts it from below: on a screen of 1280 by 720, (0.25, 0.25)
    // becomes (320, 540).
    return {x * static_cast<float>(Screen::Width()), (1 - y) * static_cast<float>(Screen::Height())};
}

Vec2 MousePlace(SDL_Window& window, int x, int y) {
    int width = 1, height = 1;
    SDL_GetWindowSize(&window, &width, &height);
    // The half aims at the middle of a pixel: in a window 100 wide, x = 0 gives 0.005 and x = 99
    // gives 0.995.
    return Place((static_cast<float>(x) + 0.5f) / static_cast<float>(width),
                 (static_cast<float>(y) + 0.5f) / static_cast<float>(height));
}

void PressKey(const SDL_KeyboardEvent& event) {
    for (auto [code, key] : keys) {
        // Repeats of a held key are dropped, but for Erase, which goes on erasing.
        if (code == event.keysym.sym && (!event.repeat || key == Key::Erase)) Input::PressKey(key);
    }
}

void TakeEvent(SDL_Window& window, const SDL_Event& event) {
    const SDL_TouchFingerEvent& finger = event.tfinger;
    switch (event.type) {
    case SDL_QUIT: App::Quit(); break;
    case SDL_FINGERDOWN:
        Input::FingerDown(static_cast<int>(finger.fingerId), Place(finger.x, finger.y));
        break;
    case SDL_FINGERMOTION:
        Input::FingerMove(static_cast<int>(finger.fingerId), Place(finger.x, finger.y));
        break;
    case SDL_FINGERUP: Input::FingerUp(static_cast<int>(finger.fingerId)); break;
    case SDL_MOUSEBUTTONDOWN:
        if (event.button.button == SDL_BUTTON_LEFT)
            Input::FingerDown(MouseFinger, MousePlace(window, event.button.x, event.button.y));
        break;
    case SDL_MOUSEMOTION:
        Input::FingerMove(MouseFinger, MousePlace(window, event.motion.x, event.motion.y));
        break;
    case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT) Input::FingerUp(MouseFinger);
        break;
    case SDL_MOUSEWHEEL: Input::TurnWheel(event.wheel.preciseY); break;
    case SDL_KEYDOWN: PressKey(event.key); break;
    case SDL_TEXTINPUT: Input::Type(event.text.text); break;
    case SDL_RENDER_DEVICE_RESET: Screen::ShowIn(&window); break;
    default: break;
    }
}

// The game is never taller than wide; a window that is shows it narrowed.
void TakeSize(SDL_Window& window) {
    int width = 0, height = 0;
    SDL_GetWindowSizeInPixels(&window, &width, &height);
    // A window of 600 by 900 gets a screen of 900 by 900. Place multiplies by this same width, so
    // touches still fit the narrowed picture.
    width = std::max(width, height);
    if (width > 0 && (width != Screen::Width() || height != Screen::Height())) Screen::SetSize(width, height);
}

// On a phone this also shows and hides the keys on the screen. There the player can put them away, too.
void ShowKeyboard() {
    bool isShown = SDL_IsTextInputActive() == SDL_TRUE;
    // Input was wanted at the last call and is off now, so the player put the keys away. If the
    // wish stayed, the lines below would bring them back at once.
    if (wasKeyboardShown && !isShown) Input::WantKeyboard({});
    wasKeyboardShown = Input::WantedKeyboard().has_value();
    if (wasKeyboardShown == isShown) return;
    if (wasKeyboardShown)
        SDL_StartTextInput();
    else
        SDL_StopTextInput();
}

bool TellChange(bool& known, bool value, const char* callback, void (Component::*call)(bool)) {
    if (known == value) return false;
    // Stored before the calls, so a component that asks IsHidden in its callback gets the new
    // answer.
    known = value;
    Scene::ForEachRunning(callback, [=](Component& component) { (component.*call)(value); });
    return true;
}

}

namespace WindowEvents {

bool Take(SDL_Window& window) {
    SDL_Event event;
    while (SDL_PollEvent(&event)) TakeEvent(window, event);
    TakeSize(window);
    ShowKeyboard();

    std::uint32_t state = SDL_GetWindowFlags(&window);
    bool focus = TellChange(hasFocus, state & SDL_WINDOW_INPUT_FOCUS, "OnFocused", &Component::OnFocused);
    // A statement of its own, because joining both calls with || would skip this one after a
    // change of focus.
    bool paused = TellChange(isHidden, state & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN), "OnPaused",
                             &Component::OnPaused);
    return focus || paused || App::HasQuit();
}

bool IsHidden() { return isHidden; }

}
