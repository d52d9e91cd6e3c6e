#pragma once

#include "ui/UIMgr.h"

// Changes between the lobby and battles.

enum class eScene { Lobby, Battle };

namespace SceneMgr {

eScene CurScene();
// Shows a screen on arrival. Without bMustLoad, a scene that is there already isn't loaded again.
void ChangeScene(eScene eType, eUI ui, bool bMustLoad, int nSubState);

}
