#pragma once

#include "content/OpenContent.h"
#include "platform/app/Folders.h"
#include "platform/app/Frame.h"
#include "platform/render/Canvas.h"
#include "practice/Enter.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"

#include <SDL2/SDL.h>
#include <benchmark/benchmark.h>

// For what is measured on a display: the sample player in his lobby, as after the start of the game.

inline constexpr float FrameLength = 1.0f / 60;

// False without a display.
inline bool GoToLobby(benchmark::State& state) {
    static bool bEntered = false;
    if (!std::exchange(bEntered, true)) {
        OpenContent(Folders::BuiltIn().parent_path(), Tables::All);
        EnterAsSamplePlayer();
        SDL_Window* window = nullptr;
        if (SDL_Init(SDL_INIT_VIDEO) == 0)
            window = SDL_CreateWindow("bench", 0, 0, Screen::Width(), Screen::Height(), SDL_WINDOW_OPENGL);
        if (!window) {
            state.SkipWithError("there is no display");
            return false;
        }
        Screen::ShowIn(window);
        UIMgr::Instance()->Start(UIMgr::StartPreAsynLoad()); // as every start of the game does
        for (int i = 0; i < 300; ++i) Frame::AdvanceUnseen(FrameLength);
    }
    SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, false, 0);
    do Frame::Advance(FrameLength);
    while (SceneMgr::CurScene() != eScene::Lobby || CpUI_Loading::IsShow());
    return true;
}
