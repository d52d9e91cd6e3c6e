#pragma once

#include "Display.h"
#include "content/OpenContent.h"
#include "platform/app/Folders.h"
#include "platform/app/Frame.h"
#include "practice/Enter.h"
#include "scenes/CpUI_Loading.h"
#include "scenes/SceneMgr.h"

// For what is measured on a display: the sample player in his lobby, as after the start of the game.

inline constexpr float FrameLength = 1.0f / 60;

// False without a display.
inline bool GoToLobby(benchmark::State& state) {
    static bool bEntered = false;
    if (!std::exchange(bEntered, true)) {
        OpenContent(Folders::BuiltIn().parent_path(), Tables::All);
        EnterAsSamplePlayer();
        if (!OpenDisplay(state)) return false;
        UIMgr::Instance()->Start(UIMgr::StartPreAsynLoad()); // as every start of the game does
        for (int i = 0; i < 300; ++i) Frame::AdvanceUnseen(FrameLength);
    }
    SceneMgr::ChangeScene(eScene::Lobby, eUI::Lobby, false, 0);
    do Frame::Advance(FrameLength);
    while (SceneMgr::CurScene() != eScene::Lobby || CpUI_Loading::IsShow());
    return true;
}
