#pragma once

#include "ui/UIMgr.h"

// Changes between the lobby and battles. All windows and all that was kept of pictures, sounds and bodies go
// with the scene that is left, while CpUI_Loading covers the screen.

enum class eScene { Lobby, Battle, CNT }; // CNT: before the first change

namespace SceneMgr {

eScene CurScene();
// Shows a screen on arrival, and stops a change that is on its way. Without bMustLoad, a scene that is there
// already isn't loaded again.
void ChangeScene(eScene eType, eUI ui, bool bMustLoad, SubState nSubState);

}
