#include "platform/app/App.h"
#include "platform/input/Input.h"
#include "platform/render/Canvas.h"
#include "support/GameTest.h"

#include <SDL2/SDL.h>

namespace {

// Hears what the program tells its components, and does something of the test's in each frame.
class Listener : public Component {
public:
    // Shared by all listeners, so a call that reaches two of them shows up twice.
    static inline List<std::string> heard;
    static inline std::function<void(int frame)> then;

    void OnUpdate() override {
        if (then) then(m_frame++);
    }
    void OnPaused(bool paused) override { heard.push_back(paused ? "paused" : "resumed"); }
    void OnFocused(bool focused) override { heard.push_back(focused ? "focus" : "no focus"); }
    void OnQuit() override { heard.push_back("quit"); }

private:
    int m_frame = 0;
};

// SDL copies the event into its queue, so a local one will do.
void Happen(SDL_Event event) { SDL_PushEvent(&event); }

}

TEST_F(GameTest, QuitIsToldOnceToWhatRuns) {
    Object::Make("a")->Add<Listener>();
    Ref<Object> hidden = Object::Make("b");
    hidden->Add<Listener>();
    hidden->SetActive(false);
    // One "quit" in the list shows two things: the second call isn't passed on, and the inactive
    // listener isn't told.
    App::Quit();
    App::Quit();
    EXPECT_TRUE(App::HasQuit());
    EXPECT_EQ(Listener::heard, (List<std::string>{"quit"}));
}

TEST_F(GameTest, WithoutADisplayTheGameCanGoOn) {
    // SDL takes its video driver by this name and fails to start when it knows none of that name.
    setenv("SDL_VIDEODRIVER", "none such", 1);
    EXPECT_FALSE(App::Run("game"));
    EXPECT_TRUE(Logged("no display"));
    Advance();
}

// The window system's stand-in has no picture and no devices, but windows and events like any other.
TEST_F(GameTest, WindowPassesOnWhatHappensToIt) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    Object::Make("a")->Add<Listener>();
    SDL_Window* window = nullptr;
    List<std::string> seen;
    // Input is looked at before the switch, so the click and the key pushed in frame 1 are noted
    // in the next frame.
    Listener::then = [&](int frame) {
        if (Input::Pointer().pressed)
            seen.push_back(fmt::format("press {} {}", Input::Pointer().place.x, Input::Pointer().place.y));
        if (Input::IsPressed(Key::Back)) seen.push_back("back");
        switch (frame) {
        case 0:
            window = SDL_GetWindowFromID(1);
            EXPECT_EQ(Screen::Width(), 1280);
            SDL_SetWindowSize(window, 1000, 500);
            break;
        case 1:
            EXPECT_EQ(Screen::Width(), 1000);
            // The place is the middle of the pixel, counted from the bottom: x is 10 + 0.5, and y
            // is 500 - 20.5 = 479.5.
            Happen({.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_LEFT, .x = 10, .y = 20}});
            Happen({.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_ESCAPE}}});
            break;
        case 2:
            // The window is taller than wide, so the game swaps its sides and sees a width of 600.
            SDL_SetWindowSize(window, 300, 600);
            SDL_HideWindow(window);
            break;
        case 3: // the last one before the pause
            EXPECT_EQ(Screen::Width(), 600) << "the game is never taller than wide";
            // No update runs while the game is paused, so the window has to be shown again from
            // another thread.
            std::thread([=] {
                std::this_thread::sleep_for(std::chrono::milliseconds(300));
                SDL_ShowWindow(window);
            }).detach();
            break;
        case 4:
            // The pause counts in the real time but not in the length of the frame after it.
            EXPECT_LT(Clock::RealDelta(), 0.3f);
            EXPECT_GT(Clock::RealTime(), 0.3f);
            // One more frame follows, number 5, in which HasQuit() already holds; then Run returns
            // and the window is gone.
            Happen({.type = SDL_QUIT});
            break;
        default: EXPECT_EQ(frame, 5); EXPECT_TRUE(App::HasQuit());
        }
    };
    EXPECT_TRUE(App::Run("game"));
    EXPECT_EQ(seen, (List<std::string>{"press 10.5 479.5", "back"}));
    EXPECT_EQ(Listener::heard, (List<std::string>{"no focus", "paused", "resumed", "quit"}));
    EXPECT_FALSE(App::HasWindow());
}
