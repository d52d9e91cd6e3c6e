#include "platform/app/App.h"

#include "platform/app/Frame.h"
#include "platform/app/Movie.h"
#include "platform/app/WindowEvents.h"
#include "platform/audio/Speaker.h"
#include "platform/render/Canvas.h"
#include "platform/scene/Scene.h"
#include "platform/tasks/Clock.h"

#include <SDL2/SDL.h>

#include <ctime>

namespace {

using Moment = std::chrono::steady_clock::time_point;
using FloatSeconds = std::chrono::duration<float>;

// After a longer wait, heroes would leap and clips would be over before anybody saw them.
constexpr float LongestFrame = 0.25f;

SDL_Window* window = nullptr;
bool hasQuit = false;
int frameRate = 60;

// Without a display the system may still offer windows that nobody sees.
bool HasDisplay() {
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) < 0) return false;
    SDL_ClearError();
    return std::string_view(SDL_GetCurrentVideoDriver()) != "offscreen";
}

bool OpenWindow(const std::string& title) {
    SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight");
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"); // a finger is not a mouse as well
    if (HasDisplay())
        window =
            SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, Screen::Width(),
                             Screen::Height(), SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (!window) {
        Log::Warn(fmt::format("There is no display for a window. {}", SDL_GetError()));
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        return false;
    }
    Log::Write(fmt::format("Window opened ({})", SDL_GetCurrentVideoDriver()));
    Screen::ShowIn(window);
    return true;
}

void CloseWindow() {
    Screen::ShowIn(nullptr);
    SDL_DestroyWindow(std::exchange(window, nullptr));
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

void AdvanceBy(float seconds) {
    float frame = std::min(seconds, LongestFrame);
    Clock::PassBetweenFrames(seconds - frame);
    if (WindowEvents::IsHidden())
        Frame::AdvanceUnseen(frame);
    else
        Frame::Advance(frame);
}

// In seconds. Goes on while the device sleeps, as the server's clock does.
double Now() {
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) * 1e-9;
}

void Play() {
    double last = Now();
    Moment due = std::chrono::steady_clock::now();
    while (!hasQuit) {
        // What the components heard gets a whole frame, at whose end their settings are saved.
        bool heard = WindowEvents::Take(*window);
        Speaker::SetSilent(WindowEvents::IsHidden() || Movie::IsPlaying());
        if (WindowEvents::IsHidden() && !heard) {
            SDL_WaitEvent(nullptr);
            continue;
        }
        double now = Now();
        AdvanceBy(static_cast<float>(now - std::exchange(last, now)));

        due +=
            std::chrono::duration_cast<Moment::duration>(FloatSeconds(1.0f / static_cast<float>(frameRate)));
        due = std::max(due, std::chrono::steady_clock::now());
        std::this_thread::sleep_until(due);
    }
}

}

namespace App {

bool Run(const std::string& title) {
    if (!OpenWindow(title)) return false;
    Speaker::Open();
    Play();
    Scene::End();
    Speaker::Close();
    CloseWindow();
    return true;
}

bool HasWindow() { return window != nullptr; }

void Quit() {
    if (std::exchange(hasQuit, true)) return;
    Scene::ForEachRunning("OnQuit", [](Component& component) { component.OnQuit(); });
}

bool HasQuit() { return hasQuit; }

int FrameRate() { return frameRate; }
void SetFrameRate(int frames) { frameRate = std::max(frames, 1); }

}
