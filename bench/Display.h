#pragma once

#include "platform/render/Canvas.h"

#include <SDL2/SDL.h>
#include <benchmark/benchmark.h>

// A window that shows what the game draws. None without a display; the benchmark is skipped then.
inline SDL_Window* OpenDisplay(benchmark::State& state) {
    SDL_Window* window = nullptr;
    if (SDL_Init(SDL_INIT_VIDEO) == 0)
        window = SDL_CreateWindow("bench", 0, 0, Screen::Width(), Screen::Height(), SDL_WINDOW_OPENGL);
    if (window)
        Screen::ShowIn(window);
    else
        state.SkipWithError("there is no display");
    return window;
}
